/**
 * The stand-in back end: everything the client talks to, in memory, filled from a seed.
 *
 * To add an area, add one file `areas/<area>.ts`; it is found by itself:
 *
 *     const topics = seeded("topics", (random) => [...]);            // the area's records
 *
 *     export default function community(app: FastifyInstance) {
 *       endpoint(app, "GET community/topics", { query: z.strictObject({ page: wholeNumber }) },
 *         ({ user, query }) => pageOf(topics(), query.page, 10));
 *     }
 *
 * `endpoint` answers under /api/ to signed-in users, `openEndpoint` to everybody. Both refuse
 * whatever the request holds beyond the schemas given (`body`, `query`) and say so on the console.
 * `fail(404, "No such topic")` answers with an error. `GET /control/` lists what steers a running server.
 */
import { createApp } from "./app";
import { PORT } from "./origin";

const app = await createApp();
await app.listen({ port: PORT, host: "0.0.0.0" });
console.log(`Back end ready on http://localhost:${PORT} (sign in as demo@quellors.example / Arena!2026)`);
process.send?.("ready");

for (const signal of ["SIGINT", "SIGTERM"] as const) process.once(signal, () => process.exit(0));
