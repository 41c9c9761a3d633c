import type { FastifyInstance, FastifyReply, FastifyRequest, HTTPMethods } from "fastify";
import { z } from "zod";
import { requireUser } from "./auth";
import { DAY, MINUTE, now } from "./clock";
import { describe, refuse } from "./errors";
import type { User } from "./users";

interface Rules<Query, Body> {
  /** Use `z.strictObject`, so that unknown entries are refused. Without a schema nothing is accepted. */
  query?: z.ZodType<Query>;
  body?: z.ZodType<Body>;
  /** The body is a form: an object of its parts, documents already read, files as `Upload`. */
  multipart?: boolean;
}

interface OpenCall<Query, Body> {
  params: Record<string, string>;
  query: Query;
  body: Body;
  request: FastifyRequest;
  reply: FastifyReply;
}

interface Call<Query, Body> extends OpenCall<Query, Body> {
  user: User;
}

/** An object or list is answered as JSON, a text as plain text, nothing as an empty answer. */
type Answer = unknown;

export class Upload {
  name: string;
  type: string;
  bytes: Buffer;

  constructor(name: string, type: string, bytes: Buffer) {
    this.name = name;
    this.type = type;
    this.bytes = bytes;
  }

  /** The picture as an address that can stand in an answer. */
  get url(): string {
    return `data:${this.type};base64,${this.bytes.toString("base64")}`;
  }
}

export const upload = z.instanceof(Upload);
export const nothing = z.strictObject({});
export const wholeNumber = z.coerce.number().int();
export const flag = z.enum(["true", "false"]).transform((value) => value === "true");
/** A parameter that may stand several times in the address. */
export const texts = z.union([z.string().transform((value) => [value]), z.array(z.string())]);

/** `route` is a verb and a path under /api/, for example "GET battles/:id". */
export function endpoint<Query = Record<string, never>, Body = Record<string, never>>(
  app: FastifyInstance,
  route: string,
  rules: Rules<Query, Body>,
  handler: (call: Call<Query, Body>) => Answer,
): void {
  openEndpoint<Query, Body>(
    app,
    route,
    rules,
    handler as (call: OpenCall<Query, Body>) => Answer,
    requireUser,
  );
}

export function openEndpoint<Query = Record<string, never>, Body = Record<string, never>>(
  app: FastifyInstance,
  route: string,
  rules: Rules<Query, Body>,
  handler: (call: OpenCall<Query, Body>) => Answer,
  authenticate?: (request: FastifyRequest) => User,
): void {
  const [method, path] = route.split(" ") as [HTTPMethods, string];
  app.route({
    method,
    url: `/api/${path}`,
    handler: async (request, reply) => {
      const user = authenticate?.(request);
      if (rules.multipart) request.body = await readForm(request);
      const call = {
        user,
        params: request.params as Record<string, string>,
        query: check(request, "query", rules.query, request.query),
        body: check(request, "body", rules.body, request.body ?? {}),
        request,
        reply,
      };
      const answer = await handler(call);
      if (reply.sent || answer === reply) return reply;
      if (answer === undefined) return reply.send();
      if (typeof answer === "string") return reply.type("text/plain; charset=utf-8").send(answer);
      if (Buffer.isBuffer(answer)) return reply.send(answer);
      return reply.type("application/json; charset=utf-8").send(JSON.stringify(answer));
    },
  });
}

function check<T>(
  request: FastifyRequest,
  place: string,
  schema: z.ZodType<T> | undefined,
  value: unknown,
): T {
  const result = (schema ?? (nothing as unknown as z.ZodType<T>)).safeParse(value);
  if (!result.success) throw refuse(request, describe(result.error, place));
  return result.data;
}

async function readForm(request: FastifyRequest): Promise<Record<string, unknown>> {
  if (!request.isMultipart()) throw refuse(request, "body: expected multipart/form-data");
  const form: Record<string, unknown> = {};
  for await (const part of request.parts()) {
    let value: unknown;
    if (part.type === "field")
      value = part.mimetype === "application/json" ? readDocument(part.value) : part.value;
    else {
      const bytes = await part.toBuffer();
      value =
        part.mimetype === "application/json"
          ? JSON.parse(bytes.toString())
          : new Upload(part.filename, part.mimetype, bytes);
    }
    form[part.fieldname] = part.fieldname in form ? [form[part.fieldname], value].flat() : value;
  }
  return form;
}

function readDocument(value: unknown): unknown {
  return typeof value === "string" ? JSON.parse(value) : value;
}

/** One page of a list, as every paged answer is shaped. */
export function pageOf<T>(items: readonly T[], page = 0, size = 10) {
  return {
    content: items.slice(page * size, (page + 1) * size),
    totalPages: Math.ceil(items.length / size),
    totalElements: items.length,
    number: page,
    size,
    first: page === 0,
    last: (page + 1) * size >= items.length,
  };
}

export function sortBy<T>(rows: T[], field: keyof T, order: "asc" | "desc"): T[] {
  const direction = order === "asc" ? 1 : -1;
  return [...rows].sort((a, b) => {
    if (a[field] === b[field]) return 0;
    return a[field] > b[field] ? direction : -direction;
  });
}

/** A bound without a time means the whole day. */
export function isWithin(moment: string, from?: string, to?: string): boolean {
  const time = Date.parse(moment);
  const end = to === undefined ? now() + MINUTE : Date.parse(to) + (to.length <= 10 ? DAY - 1 : 0);
  return time >= (from === undefined ? 0 : Date.parse(from)) && time <= end;
}
