import { StrictMode } from "react";
import { createRoot } from "react-dom/client";
import "@fontsource-variable/rubik/wght.css";
import "./ui/tokens.css";
import "./ui/base.css";
import { startSession } from "./core/session/session";
import { initLanguage } from "./i18n/language";
import { App } from "./shell/App";
import { firstPageLoaded } from "./shell/router";

const root = createRoot(document.getElementById("root") as HTMLElement);

void startSession();

/*
 * The first page stands in one go and already speaks the user's language. No `await` of the module
 * itself: what it loads meanwhile leans on this module's chunk, and would wait for it in turn.
 */
void Promise.all([initLanguage(), firstPageLoaded]).then(() =>
  root.render(
    <StrictMode>
      <App />
    </StrictMode>,
  ),
);
