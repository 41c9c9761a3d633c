import { once } from "node:events";
import { readdirSync, readFileSync } from "node:fs";
import { createServer } from "node:http";
import { extname, join, relative, sep } from "node:path";
import { DEFAULT_BACK_END } from "./clientBuild";

const TYPES: Record<string, string> = {
  ".css": "text/css",
  ".html": "text/html",
  ".js": "text/javascript",
  ".json": "application/json",
  ".svg": "image/svg+xml",
  ".jpg": "image/jpeg",
  ".png": "image/png",
  ".webp": "image/webp",
  ".woff2": "font/woff2",
};

/**
 * Serves a built client on a free port, every unknown path as its host page. The
 * address of the back end, fixed at build time, is exchanged for the given one, so
 * that one build serves any number of back ends.
 */
export async function serveBuild(folder: string, backEndPort: number) {
  const files = new Map<string, { type: string; body: Buffer | string }>();
  for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile()) continue;
    const path = join(entry.parentPath, entry.name);
    const type = TYPES[extname(path)] ?? "application/octet-stream";
    const body = /\.(js|html)$/.test(path)
      ? readFileSync(path, "utf8").replaceAll(DEFAULT_BACK_END, `localhost:${backEndPort}`)
      : readFileSync(path);
    files.set(`/${relative(folder, path).split(sep).join("/")}`, { type, body });
  }

  const server = createServer((request, response) => {
    const path = new URL(request.url ?? "/", "http://localhost").pathname;
    const file = files.get(path) ?? (extname(path) ? undefined : files.get("/index.html"));
    if (!file) return response.writeHead(404).end();
    // Their names change with their content.
    const caching = path.startsWith("/assets/") ? "max-age=31536000, immutable" : "no-cache";
    response.writeHead(200, { "content-type": file.type, "cache-control": caching }).end(file.body);
  }).listen(0);
  await once(server, "listening");
  return {
    origin: `http://localhost:${(server.address() as { port: number }).port}`,
    close: () => {
      server.close();
      server.closeAllConnections();
    },
  };
}
