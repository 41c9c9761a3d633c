import type { User } from "../api/account/types";

/** Who is signed in, as far as it is known. The balance, which moves, is in the user store. */
export type SessionUser = Omit<Partial<User>, "balance">;

type MaybeUser = Partial<User> | null | undefined;

/** What tells users apart, the surest first: an e-mail address can be changed. */
const IDENTITY = ["userId", "id", "email"] as const;

/** Either record may know only a part; the surest that both know decides. */
export function isSameUser(one: MaybeUser, other: MaybeUser): boolean {
  const key = IDENTITY.find((field) => one?.[field] && other?.[field]);
  return key !== undefined && String(one?.[key]) === String(other?.[key]);
}

/** What is known of a user with a later answer over it. Fields that the answer lacks stay. */
export function withNews<Known extends Partial<User>>(known: Known | null | undefined, answer: unknown) {
  const news = answer && typeof answer === "object" ? (answer as Partial<User>) : {};
  const identity = Object.fromEntries(IDENTITY.map((field) => [field, news[field] || known?.[field]]));
  return { ...known, ...news, ...identity } as Known & Partial<User>;
}

export function withoutBalance(user: MaybeUser): SessionUser | null {
  if (!user) return null;
  const { balance: _, ...rest } = user;
  return rest;
}
