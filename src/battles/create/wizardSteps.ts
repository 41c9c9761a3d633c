/** The creation of a battle, screen by screen. */
export const WIZARD_STEPS = ["info", "schedule", "markets", "breakdown", "review", "payment"] as const;
export type WizardStep = (typeof WIZARD_STEPS)[number];

export function stepBeside(step: WizardStep, distance: 1 | -1): WizardStep {
  return WIZARD_STEPS[WIZARD_STEPS.indexOf(step) + distance] ?? step;
}
