/*
 * Turns failures into HTTP answers. Code throws a Failure through fail, failPlain or found, or
 * throws the one that refuse logs and returns. The error handler set by answerFailures passes what
 * it catches through toFailure, so it has one shape to send: a status and a body.
 */
import type { FastifyError, FastifyInstance, FastifyRequest } from "fastify";
import type { ZodError } from "zod";

/** An answer that is a failure: `{ errors: [{ message }] }`, or a plain text such as "DUAL". */
export class Failure extends Error {
  status: number;
  body: unknown;

  constructor(status: number, body: unknown) {
    super(`Answered with ${status}`);
    this.status = status;
    this.body = body;
  }
}

export function fail(status: number, message: string): never {
  throw new Failure(status, { errors: [{ message }] });
}

export function failPlain(status: number, text: string): never {
  throw new Failure(status, text);
}

/** The record, or the answer 404. */
export function found<T>(record: T | undefined | null, what: string): T {
  // Only null and undefined lead to the 404; 0, false and an empty text are returned as records.
  return record ?? fail(404, `${what} not found`);
}

/** Tells the developer what the client asked for wrongly; the answer says it too. */
export function refuse(request: FastifyRequest, reason: string): Failure {
  console.warn(`[backend] refused ${request.method} ${request.url.split("?")[0]}: ${reason}`);
  return new Failure(400, { errors: [{ message: reason }] });
}

export function describe(error: ZodError, place: string): string {
  // Joins place and path with dots: an issue at ["items", 0, "name"] in "body" reads
  // "body.items.0.name: ...". Several issues are separated by semicolons.
  return error.issues.map((issue) => `${[place, ...issue.path].join(".")}: ${issue.message}`).join("; ");
}

export function answerFailures(app: FastifyInstance): void {
  app.setErrorHandler((error: FastifyError | Failure | ZodError, request, reply) => {
    const failure = toFailure(error, request);
    if (typeof failure.body === "string") reply.type("text/plain; charset=utf-8");
    return reply.code(failure.status).send(failure.body);
  });
  app.setNotFoundHandler((request, reply) => {
    console.warn(`[backend] no such address: ${request.method} ${request.url.split("?")[0]}`);
    return reply.code(404).send({ errors: [{ message: "Not found" }] });
  });
}

function toFailure(error: FastifyError | Failure | ZodError, request: FastifyRequest): Failure {
  if (error instanceof Failure) return error;
  // Fastify's own client errors, such as malformed JSON, go through refuse and so come out as 400
  // whatever their own status. Anything else is logged in full, while the client gets only a
  // general 500.
  if ("statusCode" in error && error.statusCode && error.statusCode < 500)
    return refuse(request, error.message);
  console.error(`[backend] ${request.method} ${request.url.split("?")[0]} failed:`, error);
  return new Failure(500, { errors: [{ message: "Internal server error" }] });
}
