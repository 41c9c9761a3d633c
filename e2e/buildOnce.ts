import { join } from "node:path";
import { build } from "vite";
import { buildClients } from "../scripts/clientBuild";

/** Both builds are made once and shared by all workers. Each gets the page that signs journeys in. */
export default async function buildOnce() {
  const builds = await buildClients("web", "phone");
  for (const variant of ["web", "phone"]) {
    await build({
      configFile: false,
      root: "e2e",
      logLevel: "warn",
      build: {
        outDir: join(builds, variant),
        emptyOutDir: false,
        rolldownOptions: { input: "e2e/signed-in.html" },
      },
    });
  }
  process.env.CLIENT_BUILDS = builds;
}
