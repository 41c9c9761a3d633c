import { buildClients } from "../scripts/clientBuild";

/** Both builds are made once and shared by all workers. */
export default async function buildOnce() {
  process.env.CLIENT_BUILDS = await buildClients("web", "phone");
}
