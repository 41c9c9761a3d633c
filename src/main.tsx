import { StrictMode } from "react";
import { createRoot } from "react-dom/client";
import "@fontsource-variable/rubik/wght.css";
import "./ui/tokens.css";
import "./ui/base.css";
import { initLanguage } from "./i18n/language";
import { App } from "./shell/App";

const root = createRoot(document.getElementById("root") as HTMLElement);

// The first page already speaks the user's language.
await initLanguage();

root.render(
  <StrictMode>
    <App />
  </StrictMode>,
);
