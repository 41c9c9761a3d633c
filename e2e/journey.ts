import { readFileSync } from "node:fs";
import { join } from "node:path";
import { type APIRequestContext, test as base, expect } from "@playwright/test";
import type { mailbox } from "../backend/mailbox";
import { startOwnBackEnd, stop } from "../scripts/processes";
import { serveBuild } from "../scripts/serveBuild";
import { openSignedIn } from "./signIn";

export { expect };

const PHONE_SHELL = readFileSync("scripts/phoneShell.js", "utf8");

interface Phone {
  platform: "ios" | "android";
  /** First settings of the phone: see `settings` in scripts/phoneShell.js. */
  [setting: string]: unknown;
}

interface Options {
  /** Runs the client inside this phone's native shell; `window.phone` steers it. */
  phone: "ios" | "android" | Phone | undefined;
  /** Shows the phone app's set of pages. */
  phoneApp: boolean;
}

interface SentRequest {
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  headers: Record<string, string>;
  body?: unknown;
  status?: number;
}

/** Steers this worker's back end; `GET /control/` on a running one lists the commands. */
class BackEnd {
  readonly origin: string;
  private readonly request: APIRequestContext;

  constructor(origin: string, request: APIRequestContext) {
    this.origin = origin;
    this.request = request;
  }

  async command(name: string, body: object = {}) {
    const answer = await this.request.post(`${this.origin}/control/${name}`, { data: body });
    if (!answer.ok()) throw new Error(`/control/${name}: ${await answer.text()}`);
    return answer.json();
  }

  /** What the client has sent to this path, or to those below it, since the test began. */
  async requests(path = ""): Promise<SentRequest[]> {
    return (await this.request.get(`${this.origin}/control/requests`, { params: { path } })).json();
  }

  /** The messages sent to this address, newest first. */
  async mail(email = ""): Promise<ReturnType<typeof mailbox>> {
    return (await this.request.get(`${this.origin}/control/mail`, { params: { email } })).json();
  }
}

interface Servers {
  servers: { backEnd: string; web: string; phone: string };
}

interface Tools {
  backEnd: BackEnd;
  /** Opens the lobby signed in, as the demo user unless told otherwise. */
  signIn: (email?: string) => Promise<void>;
}

export const test = base.extend<Options & Tools, Servers>({
  phone: [undefined, { option: true }],
  phoneApp: [false, { option: true }],

  // Journeys steer the back end, so each worker has its own.
  servers: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads the fixtures asked for from the pattern
    async ({}, use) => {
      const builds = process.env.CLIENT_BUILDS ?? "";
      const { port, backEnd } = await startOwnBackEnd();
      const web = await serveBuild(join(builds, "web"), port);
      const phone = await serveBuild(join(builds, "phone"), port);
      await use({ backEnd: `http://localhost:${port}`, web: web.origin, phone: phone.origin });
      web.close();
      phone.close();
      await stop(backEnd);
    },
    { scope: "worker" },
  ],

  backEnd: [
    async ({ servers, playwright }, use) => {
      const request = await playwright.request.newContext();
      const backEnd = new BackEnd(servers.backEnd, request);
      await backEnd.command("reset");
      await use(backEnd);
      await request.dispose();
    },
    { auto: true },
  ],

  signIn: async ({ page }, use) => {
    await use((email) => openSignedIn(page, "/battles", email));
  },

  baseURL: ({ servers, phoneApp }, use) => use(phoneApp ? servers.phone : servers.web),
  viewport: ({ phone, phoneApp }, use) =>
    use(phone || phoneApp ? { width: 390, height: 844 } : { width: 1280, height: 800 }),
  hasTouch: ({ phone }, use) => use(Boolean(phone)),

  context: async ({ context, phone }, use) => {
    if (phone) {
      await context.addInitScript(`window.__PHONE__ = ${JSON.stringify(phone)};\n${PHONE_SHELL}`);
    }
    await use(context);
  },
});
