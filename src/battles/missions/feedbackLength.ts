export const FEEDBACK_MIN_LENGTH = 20;
export const FEEDBACK_MAX_LENGTH = 300;

/** What keeps a feedback from being sent. Blanks around it do not count. */
export function feedbackProblem(text: string): "tooShort" | "tooLong" | undefined {
  const { length } = text.trim();
  if (length < FEEDBACK_MIN_LENGTH) return "tooShort";
  return length > FEEDBACK_MAX_LENGTH ? "tooLong" : undefined;
}
