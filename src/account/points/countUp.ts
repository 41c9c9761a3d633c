export const COUNT_STEPS = 30;
export const COUNT_STEP_MS = 40;

/** The share counted at a step: quick at first, then ever slower. */
export function countedShare(step: number): number {
  return 1 - (1 - step / COUNT_STEPS) ** 3;
}

export function countedPoints(target: number, step: number): number {
  return step >= COUNT_STEPS ? target : Math.round(target * countedShare(step));
}
