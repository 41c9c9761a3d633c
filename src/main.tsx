import { StrictMode } from "react";
import { createRoot } from "react-dom/client";
import "@fontsource-variable/rubik/wght.css";
import "./ui/tokens.css";
import "./ui/base.css";
import { initLanguage } from "./i18n/language";
import { App } from "./shell/App";

const root = createRoot(document.getElementById("root") as HTMLElement);

/*
 * The first page already speaks the user's language. No `await` of the module itself: what it
 * loads meanwhile leans on this module's chunk, and would wait for it in turn.
 */
void initLanguage().then(() =>
  root.render(
    <StrictMode>
      <App />
    </StrictMode>,
  ),
);
