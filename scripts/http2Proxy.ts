/*
 * Opens a TLS server on a port the system picks and repeats requests over plain HTTP to the local
 * port it is given. Textual answers are collected whole and gzipped on the way back, scripts after
 * `rewrite`; other answers are streamed. Upgraded connections skip all this and become a raw
 * tunnel between two sockets.
 */
import { execFileSync } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { request } from "node:http";
import { createSecureServer, type ServerHttp2Session } from "node:http2";
import { connect } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { gzipSync } from "node:zlib";

/** A passing certificate; browsers speak HTTP/2 only over TLS. */
function certificate() {
  const folder = mkdtempSync(join(tmpdir(), "certificate-"));
  const [key, cert] = [join(folder, "key"), join(folder, "cert")];
  const options = ["-newkey", "rsa:2048", "-nodes", "-subj", "/CN=localhost", "-keyout", key, "-out", cert];
  execFileSync("openssl", ["req", "-x509", ...options], { stdio: "ignore" });
  // Both files must be in memory before the folder goes.
  const pair = { key: readFileSync(key), cert: readFileSync(cert) };
  rmSync(folder, { recursive: true });
  return pair;
}

/**
 * HTTP/2 forbids the first three, and the length no longer fits a body that was rewritten or
 * gzipped.
 */
const OF_THE_CONNECTION = new Set(["connection", "keep-alive", "transfer-encoding", "content-length"]);

/**
 * Stands in front of a server on this machine as a web host does: HTTP/2 and compressed
 * texts. `rewrite` changes scripts on their way.
 */
export async function http2Proxy(port: number, rewrite = (script: string) => script) {
  const server = createSecureServer({ ...certificate(), allowHTTP1: true }, (asked, answer) => {
    // HTTP/2 pseudo-headers such as `:path` are not valid header names in HTTP/1.1.
    const headers = Object.fromEntries(Object.entries(asked.headers).filter(([name]) => name[0] !== ":"));
    const { url: path, method } = asked;
    const forwarded = request({ port, path, method, headers, agent: false }, async (given) => {
      for (const [name, value] of Object.entries(given.headers)) {
        if (value && !OF_THE_CONNECTION.has(name)) answer.setHeader(name, value);
      }
      answer.statusCode = given.statusCode ?? 500;
      const type = given.headers["content-type"] ?? "";
      // `text/event-stream` fails the lookahead and is piped: `toArray()` would hold its events
      // back until the stream ended.
      if (!/text\/(?!event)|json|svg/.test(type)) return given.pipe(answer);
      answer.setHeader("content-encoding", "gzip");
      const body = Buffer.concat(await given.toArray());
      answer.end(gzipSync(type.includes("javascript") ? rewrite(body.toString()) : body));
    });
    forwarded.on("error", () => answer.destroy());
    asked.pipe(forwarded);
  });
  const sessions = new Set<ServerHttp2Session>();
  server.on("session", (session) => {
    sessions.add(session);
    session.once("close", () => sessions.delete(session));
  });
  // Live channels pass through as they are.
  server.on("upgrade", ({ method, url, rawHeaders }, client) => {
    const back = connect(port, "localhost", () => {
      // Names and values alternate: ["Host", "a", "Upgrade", "websocket"] becomes "Host: a" and
      // "Upgrade: websocket".
      const lines = rawHeaders.flatMap((name: string, i: number) =>
        i % 2 ? [] : `${name}: ${rawHeaders[i + 1]}`,
      );
      back.write(`${[`${method} ${url} HTTP/1.1`, ...lines].join("\r\n")}\r\n\r\n`);
      back.pipe(client).pipe(back);
    });
    // Either socket's error closes both; `destroy()` returns the socket, so `&&` goes on to the
    // client.
    for (const end of [back, client]) end.on("error", () => back.destroy() && client.destroy());
  });
  server.listen(0);
  await once(server, "listening");
  return {
    origin: `https://localhost:${(server.address() as { port: number }).port}`,
    /** The next request opens a connection of its own, as a new visitor's does. */
    disconnect: () => {
      // Connections over HTTP/1.1 have no session here and stay open.
      for (const session of sessions) session.destroy();
    },
  };
}
