interface ErrorBody {
  errors?: { message?: string; code?: number }[];
}

/** The first message of the server's error body, or the body itself where it is a text. */
export function serverMessage(data: unknown): string | undefined {
  if (typeof data === "string") return data;
  return (data as ErrorBody | null | undefined)?.errors?.[0]?.message;
}

/** The server's message of a failed request; none when it gave no answer. */
export function failureMessage(error: unknown): string | undefined {
  return serverMessage(answerTo(error));
}

/** The first code of the server's error body. */
export function failureCode(error: unknown): number | undefined {
  return (answerTo(error) as ErrorBody | null | undefined)?.errors?.[0]?.code;
}

function answerTo(error: unknown): unknown {
  return (error as { response?: { data?: unknown } } | null)?.response?.data;
}
