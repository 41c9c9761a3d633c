import type { RequestConfig } from "../http/httpService";

/** For answers that may not exist: a failure and an empty answer both mean "none", and nobody leaves the page. */
export async function orNull<Answer>(
  ask: (config: RequestConfig) => Promise<Answer>,
): Promise<Answer | null> {
  try {
    return (await ask({ staysOnPage: true })) || null;
  } catch {
    return null;
  }
}
