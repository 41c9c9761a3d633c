import { useState } from "react";
import { AppRoute } from "../../core/routes";
import "./ErrorPages.css";
import "../../ui/Button/BaseButton.css";
import "../../ui/Button/Button.css";

/** Pictures of the maintenance screen; each visit shows one of them. */
const MAINTENANCE_IMAGES = ["main", "chart", "clock", "candles", "scales", "tools"].map(
  (name) => `/service-images/${name}.svg`,
);

function pickMaintenanceImage(): string | undefined {
  return MAINTENANCE_IMAGES[Math.floor(Math.random() * MAINTENANCE_IMAGES.length)];
}

interface ServiceErrorPageProps {
  onRecover?: () => void;
  showRestartMessage?: boolean;
}

/**
 * The maintenance screen. It also stands in for a crashed client, so it is in English and
 * leans on nothing that may have crashed.
 */
export function ServiceErrorPage({ onRecover, showRestartMessage = false }: ServiceErrorPageProps) {
  const [image] = useState(pickMaintenanceImage);
  const recover = onRecover ?? (() => window.location.assign(AppRoute.LOGIN));
  return (
    <main className="error-page">
      <img className="error-page__picture" src={image} alt="Service maintenance" width={320} height={200} />
      <h1>
        {showRestartMessage
          ? "Something keeps going wrong. Please restart the app."
          : "Hold on Quellors, We are Fixing few things, will be back in few minutes"}
      </h1>
      <button type="button" className="button button--primary button--lg" onClick={recover}>
        {showRestartMessage ? "Restart App" : "Try Again"}
      </button>
      <p>
        Having issues?{" "}
        <button type="button" className="error-page__link" onClick={recover}>
          Try logging in again
        </button>
      </p>
    </main>
  );
}
