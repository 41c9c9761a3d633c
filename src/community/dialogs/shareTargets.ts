import { SHARE_PAGES } from "../../settings";

/** Ways to share where neither the phone nor the browser has a share sheet. Labels are names. */
export const SHARE_TARGETS = [
  {
    id: "whatsapp",
    label: "WhatsApp",
    address: (link: string, text: string) => `${SHARE_PAGES.whatsapp}/?text=${encode(`${text} ${link}`)}`,
  },
  {
    id: "twitter",
    label: "X / Twitter",
    address: (link: string, text: string) =>
      `${SHARE_PAGES.twitter}/intent/tweet?url=${encode(link)}&text=${encode(text)}`,
  },
  {
    id: "linkedin",
    label: "LinkedIn",
    address: (link: string) => `${SHARE_PAGES.linkedin}/sharing/share-offsite/?url=${encode(link)}`,
  },
  {
    id: "facebook",
    label: "Facebook",
    address: (link: string) => `${SHARE_PAGES.facebook}/sharer/sharer.php?u=${encode(link)}`,
  },
  {
    id: "email",
    label: "Email",
    address: (link: string, text: string) => `mailto:?subject=${encode(text)}&body=${encode(link)}`,
  },
];

/** A text that was cut in the middle of an emoji would make the encoder throw. */
function encode(value: string): string {
  return encodeURIComponent(value.replace(/\p{Surrogate}/gu, ""));
}
