import { encodeText, type ShareNetwork, sharePage } from "../../core/platform/shareToNetwork";

const to = (network: ShareNetwork) => (link: string, text: string) => sharePage(network, link, text);

/** Ways to share where neither the phone nor the browser has a share sheet. Labels are names. */
export const SHARE_TARGETS = [
  { id: "whatsapp", label: "WhatsApp", address: to("WHATSAPP") },
  { id: "twitter", label: "X / Twitter", address: to("TWITTER") },
  { id: "linkedin", label: "LinkedIn", address: to("LINKEDIN") },
  { id: "facebook", label: "Facebook", address: to("FACEBOOK") },
  {
    id: "email",
    label: "Email",
    address: (link: string, text: string) => `mailto:?subject=${encodeText(text)}&body=${encodeText(link)}`,
  },
];
