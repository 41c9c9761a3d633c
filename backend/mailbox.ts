import { now } from "./clock";
import { seeded } from "./world";

interface Mail {
  to: string;
  subject: string;
  /** What the reader needs from it: a one-time code, or a link. */
  code?: string;
  link?: string;
  sentAt: string;
}

/** The messages that the service would have sent by e-mail, newest first. */
export const mailbox = seeded<Mail[]>("mail", () => []);

export function sendMail(mail: Omit<Mail, "sentAt">): void {
  mailbox().unshift({ ...mail, sentAt: new Date(now()).toISOString() });
  if (!process.env.VITEST) console.log(`[mail] ${mail.to}: ${mail.subject} ${mail.code ?? mail.link ?? ""}`);
}
