import type { FastifyInstance } from "fastify";
import { z } from "zod";
import { bearerToken, createSession, refreshSession } from "../auth";
import { endpoint, openEndpoint } from "../endpoint";
import { fail } from "../errors";
import { findUser, ownProfile } from "../users";

export default function signIn(app: FastifyInstance): void {
  openEndpoint(
    app,
    "POST auth/login",
    {
      body: z.strictObject({
        email: z.string(),
        password: z.string(),
        rememberMe: z.boolean(),
        captchaToken: z.string(),
      }),
    },
    ({ body }) => {
      const user = findUser(body.email);
      if (!user || user.password !== body.password) return fail(400, "Invalid login credentials");
      if (user.isBlocked) return fail(423, "Login was blocked by admin");
      return { ...createSession(user, body.rememberMe), user: ownProfile(user) };
    },
  );
  openEndpoint(app, "POST auth/refresh", {}, ({ request }) => {
    const { user, ...session } = refreshSession(bearerToken(request));
    return { ...session, user: ownProfile(user) };
  });
  endpoint(app, "GET profiles", {}, ({ user }) => ownProfile(user));
}
