/** Battles to join, in all, until a level opens. */
export const BATTLES_TO_UNLOCK = { beginner: 0, intermediate: 5, advanced: 10 };
