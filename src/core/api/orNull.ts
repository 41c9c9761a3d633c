/** For answers that may not exist: a failure and an empty answer both mean "none". */
export async function orNull<Answer>(call: Promise<Answer>): Promise<Answer | null> {
  try {
    return (await call) || null;
  } catch {
    return null;
  }
}
