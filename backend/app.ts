import { readdirSync } from "node:fs";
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
  app.addContentTypeParser(
    "application/json",
    { parseAs: "string" },
    async (_request: unknown, text: string) => (text ? JSON.parse(text) : undefined),
  );
  answerFailures(app);
  addControl(app);

  const areas = new URL("./areas/", import.meta.url);
  for (const file of readdirSync(areas).filter((name) => /^[^.]+\.ts$/.test(name))) {
    const area: Area = await import(new URL(file, areas).href);
    area.default(app);
  }
  return app;
}
