import { readFileSync } from "node:fs";
import type { FastifyInstance } from "fastify";
import { CAPTCHA_LIFETIME, issueCaptchaToken } from "../captcha";
import { ORIGIN } from "../origin";

const SCRIPT = new URL("../pages/captcha.js", import.meta.url);

/** The captcha service: the script that pages load, and the answer to a solved challenge. */
export default function captcha(app: FastifyInstance): void {
  app.get("/captcha/api.js", async (_request, reply) =>
    reply
      .type("text/javascript; charset=utf-8")
      .send(readFileSync(SCRIPT, "utf8").replaceAll("%ORIGIN%", ORIGIN)),
  );
  app.post("/captcha/solve", async () => ({ token: issueCaptchaToken(), lifetime: CAPTCHA_LIFETIME }));
}
