import type { ContentPost } from "../../core/api/content/types";

const TIME = { day: "numeric", hour: "2-digit", minute: "2-digit" } as const;

/** When the post was written, as this device writes dates. */
export function shortPostDate({ generated_at }: ContentPost): string {
  return new Date(generated_at).toLocaleString(undefined, { ...TIME, month: "short" });
}

export function longPostDate({ generated_at }: ContentPost): string {
  return new Date(generated_at).toLocaleString(undefined, { ...TIME, month: "long", year: "numeric" });
}
