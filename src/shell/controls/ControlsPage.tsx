import { Button } from "../../ui/Button/Button";
import { ControlsLocale } from "../../ui/ControlsLocale";
import { ActionButtons } from "./ActionButtons";
import { Buttons } from "./Buttons";
import { Choices } from "./Choices";
import "./ControlsPage.css";
import { Fields } from "./Fields";
import { Figures } from "./Figures";
import { Lists } from "./Lists";
import { Overlays } from "./Overlays";
import { Pickers } from "./Pickers";
import { previews } from "./previews";
import { Waiting } from "./Waiting";

const SECTIONS = {
  Buttons,
  "Action buttons": ActionButtons,
  Fields,
  "Dates, search and ranges": Pickers,
  Choices,
  "Modals and panels": Overlays,
  "Figures and status": Figures,
  Lists,
  "Waiting, empty, failed": Waiting,
};

/**
 * Every shared control in its states, for those who build with them. A new control goes into
 * the section that suits it, or into a new one: a file here and a line above. Whole screens and
 * modals without an address of their own go into `previews.ts`.
 */
export function ControlsPage() {
  return (
    <ControlsLocale>
      <main className="controls">
        <header>
          <h1>Controls</h1>
          <Button variant="quiet" size="md" onPress={switchTheme}>
            Switch theme
          </Button>
        </header>
        {Object.entries(SECTIONS).map(([title, Section]) => (
          <section key={title} className="controls__section">
            <h2>{title}</h2>
            <Section />
          </section>
        ))}
        {previews.length > 0 && (
          <section className="controls__section">
            <h2>Screens</h2>
            {previews.map(([name]) => (
              <a key={name} href={`/controls/${name}`}>
                {name}
              </a>
            ))}
          </section>
        )}
      </main>
    </ControlsLocale>
  );
}

function switchTheme() {
  const { classList } = document.documentElement;
  const isDark = classList.contains("dark");
  classList.replace(isDark ? "dark" : "light", isDark ? "light" : "dark");
}
