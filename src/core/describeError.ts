/**
 * What a log may say of a failure: its message and, for a failed request, the status.
 * The error object itself would carry the request with its token.
 */
export function describeError(error: unknown): string {
  if (!(error instanceof Error)) return String(error);
  const status = (error as { response?: { status?: number } }).response?.status;
  return status ? `${error.message} (status: ${status})` : error.message;
}
