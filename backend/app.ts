/*
 * Builds the Fastify application that serves the backend. Plugins are awaited before any route is
 * added, because the websocket plugin only handles routes declared after it; then the body parser,
 * failure handling and control routes follow, and last the area modules add their routes.
 */
import { readdirSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import cors from "@fastify/cors";
import multipart from "@fastify/multipart";
import websocket from "@fastify/websocket";
import fastify, { type FastifyInstance } from "fastify";
import { addControl } from "./control";
import { answerFailures } from "./errors";

type Area = { default: (app: FastifyInstance) => void };

export async function createApp(): Promise<FastifyInstance> {
  const app = fastify({ forceCloseConnections: true, routerOptions: { ignoreTrailingSlash: true } });
  await app.register(cors, {
    methods: ["GET", "POST", "PUT", "PATCH", "DELETE"],
    exposedHeaders: ["Content-Disposition"],
  });
  await app.register(multipart, { limits: { fileSize: 25_000_000 } });
  await app.register(websocket);
  app.removeContentTypeParser("application/json");
  // An empty JSON body becomes undefined, where JSON.parse would throw on the empty string.
  app.addContentTypeParser(
    "application/json",
    { parseAs: "string" },
    async (_request: unknown, text: string) => (text ? JSON.parse(text) : undefined),
  );
  answerFailures(app);
  addControl(app);

  const areas = join(import.meta.dirname, "areas");
  // One dot only: "account.ts" is loaded, "account.test.ts" is not.
  for (const file of readdirSync(areas).filter((name) => /^[^.]+\.ts$/.test(name))) {
    const area: Area = await import(pathToFileURL(join(areas, file)).href);
    area.default(app);
  }
  return app;
}
