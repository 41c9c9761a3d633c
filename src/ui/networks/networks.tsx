/*
 * Holds the table of share targets, pairing each network value with a display name and a
 * ready-made icon element. Four icons are shapes drawn inside the shared Mark frame, the last two
 * come from lucide-react; all carry the icon class, so one style rule can reach them.
 */
import { PhoneCall, Send } from "lucide-react";
import type { ReactNode } from "react";
import type { ShareNetwork } from "../../core/platform/shareToNetwork";

/**
 * Shapes are placed on a 24 by 24 grid, and what lies outside it may be cut off. The drawing is
 * hidden from screen readers, so the name must reach them another way.
 */
function Mark({ children }: { children: ReactNode }) {
  return (
    <svg className="icon" viewBox="0 0 24 24" aria-hidden="true">
      {children}
    </svg>
  );
}

/** The social networks in the order of their buttons. */
export const NETWORKS: { network: ShareNetwork; name: string; icon: ReactNode }[] = [
  {
    network: "TWITTER",
    name: "Twitter",
    icon: (
      <Mark>
        <path d="M4 4h4l12 16h-4zM19.5 4l-6.7 7M11 13.5 4.5 20" />
      </Mark>
    ),
  },
  {
    network: "FACEBOOK",
    name: "Facebook",
    icon: (
      <Mark>
        <path d="M18 2h-3a5 5 0 0 0-5 5v3H7v4h3v8h4v-8h3l1-4h-4V7a1 1 0 0 1 1-1h3z" />
      </Mark>
    ),
  },
  {
    network: "LINKEDIN",
    name: "LinkedIn",
    icon: (
      <Mark>
        <path d="M16 8a6 6 0 0 1 6 6v7h-4v-7a2 2 0 0 0-4 0v7h-4v-7a6 6 0 0 1 6-6z" />
        <path d="M2 9h4v12H2z" />
        <circle cx="4" cy="4" r="2" />
      </Mark>
    ),
  },
  {
    network: "WHATSAPP",
    name: "WhatsApp",
    icon: (
      <Mark>
        <path d="M7.9 20A9 9 0 1 0 4 16.1L2 22Z" />
        <path d="M9 8.5c0 4 2.5 6.5 6.5 6.5l.5-2-2.2-.8-.9.9c-1-.5-1.6-1.1-2.1-2.1l.9-.9-.8-2.1z" />
      </Mark>
    ),
  },
  { network: "TELEGRAM", name: "Telegram", icon: <Send className="icon" /> },
  { network: "VIBER", name: "Viber", icon: <PhoneCall className="icon" /> },
];
