/*
 * Shows a maintenance picture, a heading and two buttons that run the same recovery. The caller
 * may supply that recovery and switch the wording to a restart message. The texts are written out
 * here and the plain buttons take their look from the imported style sheets, so neither
 * translations nor button components are involved.
 */
import { useState } from "react";
import { AppRoute } from "../../core/routes";
import "../../ui/textLink.css";
import "./ErrorPages.css";
import "../../ui/Button/BaseButton.css";
import "../../ui/Button/Button.css";

/** Pictures of the maintenance screen; each visit shows one of them. */
const MAINTENANCE_IMAGES = [
  "/service-images/main.jpg",
  "/service-images/1296a3c8-3159-4662-8db3-0a0c1f8e9da3.jpg",
  "/service-images/6670df15-a3d3-42ee-80b0-ec86ef475f15.jpg",
  "/service-images/8767a45b-10c2-44bb-843e-54657d1151c1.jpg",
  "/service-images/d85ea195-9b60-4764-8722-daa1757b0d19.jpg",
  "/service-images/f7dc08cc-3c34-4566-9a88-d267c749e575.jpg",
];

/**
 * Math.random stays below 1, so the index stays below the length: with six pictures 0.99 gives
 * 5.94 and so index 5.
 */
function pickMaintenanceImage(): string | undefined {
  return MAINTENANCE_IMAGES[Math.floor(Math.random() * MAINTENANCE_IMAGES.length)];
}

/**
 * Both are optional, because the route renders the page without props.
 */
interface ServiceErrorPageProps {
  onRecover?: () => void;
  showRestartMessage?: boolean;
}

/**
 * The maintenance screen. It also stands in for a crashed client, so it is in English and
 * leans on nothing that may have crashed.
 */
export function ServiceErrorPage({ onRecover, showRestartMessage = false }: ServiceErrorPageProps) {
  // React calls the function once, on mount. Picking during each render would change the picture
  // under the user's eyes.
  const [image] = useState(pickMaintenanceImage);
  // Loads the whole client again, so nothing of the failed one's memory is carried over.
  const recover = onRecover ?? (() => window.location.assign(AppRoute.LOGIN));
  return (
    <main className="error-page">
      <img
        className="error-page__picture error-page__maintenance"
        src={image}
        alt="Service maintenance"
        width={320}
        height={200}
      />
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
        <button type="button" className="text-link" onClick={recover}>
          Try logging in again
        </button>
      </p>
    </main>
  );
}
