import { MINUTE, now } from "./clock";
import { sendMail } from "./mailbox";
import type { Random } from "./random";
import type { User } from "./users";
import { seeded } from "./world";

const LIFETIME = 15 * MINUTE;

type Purpose = "sign-up" | "deletion" | "e-mail change";

interface State {
  random: Random;
  codes: Map<string, { code: string; expiresAt: number }>;
}

const state = seeded<State>("codes", (random) => ({ random, codes: new Map() }));

/** Sends a six-digit code; an earlier one for the same purpose no longer counts. */
export function sendCode(user: User, purpose: Purpose, to = user.email): void {
  const code = String(state().random.whole(100_000, 999_999));
  state().codes.set(`${purpose}:${user.userId}`, { code, expiresAt: now() + LIFETIME });
  sendMail({ to, subject: `Your ${purpose} code`, code });
}

/** Whether the code is right and fresh. A right code counts once. */
export function takeCode(user: User, purpose: Purpose, code: string): boolean {
  const sent = state().codes.get(`${purpose}:${user.userId}`);
  if (!sent || sent.code !== code || sent.expiresAt < now()) return false;
  return state().codes.delete(`${purpose}:${user.userId}`);
}
