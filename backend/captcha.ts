/*
 * Keeps each issued token with its expiry in the seeded state, so that it can be taken once,
 * within two minutes on the world's clock.
 */
import { MINUTE, now } from "./clock";
import type { Random } from "./random";
import { seeded } from "./world";

export const CAPTCHA_LIFETIME = 2 * MINUTE;

const state = seeded("captcha", (random: Random) => ({ random, solved: new Map<string, number>() }));

export function issueCaptchaToken(): string {
  const token = `P1_${state().random.uuid()}`;
  state().solved.set(token, now() + CAPTCHA_LIFETIME);
  return token;
}

/** Every token counts once. */
export function takeCaptchaToken(token: string): boolean {
  // An unknown token gets expiry 0 and fails like an old one.
  const expiresAt = state().solved.get(token) ?? 0;
  state().solved.delete(token);
  return expiresAt > now();
}
