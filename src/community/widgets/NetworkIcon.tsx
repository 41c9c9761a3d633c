/*
 * Draws the outline that belongs to a social network as an inline icon. The table is typed by the
 * keys of SOCIAL_LINKS, so a network added to the settings without an outline here fails the type
 * check.
 */
import type { SOCIAL_LINKS } from "../../settings";

/** Outlines in the manner of the other icons. */
const OUTLINES: Record<keyof typeof SOCIAL_LINKS, string> = {
  discord:
    "M8 6.5c2.6-.8 5.4-.8 8 0l.7-1.5c1.4.3 2.6.8 3.7 1.5 1.4 2.9 2 5.9 1.8 9.2-1.3 1-2.7 1.7-4.2 2.1l-1.1-1.8c-3.2.9-6.6.9-9.8 0L6 17.8c-1.5-.4-2.9-1.1-4.2-2.1-.2-3.3.4-6.3 1.8-9.2 1.1-.7 2.3-1.2 3.7-1.5zM7.8 11.8a1 1 0 1 0 2 0a1 1 0 1 0-2 0M14.2 11.8a1 1 0 1 0 2 0a1 1 0 1 0-2 0",
  tiktok: "M13 3v12.5A4 4 0 1 1 9 11.5M13 3c.3 3 2.3 5 5.5 5.2",
  instagram:
    "M7 2h10a5 5 0 0 1 5 5v10a5 5 0 0 1-5 5H7a5 5 0 0 1-5-5V7a5 5 0 0 1 5-5zM8 12a4 4 0 1 0 8 0a4 4 0 1 0-8 0M17.5 6.5h.01",
  x: "M4 4h4l12 16h-4zM19.5 4l-6.7 7M11 13.5 4.5 20",
  facebook: "M18 2h-3a5 5 0 0 0-5 5v3H7v4h3v8h4v-8h3l1-4h-4V7a1 1 0 0 1 1-1h3z",
  youtube:
    "M2.5 17a24 24 0 0 1 0-10 2 2 0 0 1 1.4-1.4 49.6 49.6 0 0 1 16.2 0A2 2 0 0 1 21.5 7a24 24 0 0 1 0 10 2 2 0 0 1-1.4 1.4 49.6 49.6 0 0 1-16.2 0A2 2 0 0 1 2.5 17M10 15l5-3-5-3z",
};

export function NetworkIcon({ network }: { network: keyof typeof SOCIAL_LINKS }) {
  // Hidden from screen readers, so whatever holds the icon must name the network in text, as
  // SocialWidget does. The paths are drawn for a box of 24 by 24.
  return (
    <svg className="icon" viewBox="0 0 24 24" aria-hidden="true">
      <path d={OUTLINES[network]} />
    </svg>
  );
}
