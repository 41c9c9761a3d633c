import { once } from "node:events";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { startNode } from "./processes";

/** The back end's address in a build with default settings. */
export const DEFAULT_BACK_END = "localhost:4100";

type Variant = "web" | "phone";

/** Empties every setting, so that a developer's own `.env.local` does not reach the checks. */
export function defaultSettings(): Record<string, string> {
  const names = readFileSync(".env.example", "utf8").match(/QUELLORS_\w+/g) ?? [];
  return Object.fromEntries(names.map((name) => [name, ""]));
}

/** The program that builds the web dashboard into `<folder>/web`, or the phone app into `<folder>/phone`. */
export function buildCommand(variant: Variant, folder: string) {
  // The lock keeps two builds from writing the same files; these have a folder of their own.
  const target = ["--outDir", join(folder, variant), "--emptyOutDir", "--bypass-lock", "--logLevel", "warn"];
  return {
    args: ["node_modules/vite/bin/vite.js", "build", ...target],
    env: {
      ...defaultSettings(),
      QUELLORS_PHONE_APP: String(variant === "phone"),
      QUELLORS_CONTROLS_PAGE: "true",
    },
  };
}

/** `CLIENT_BUILDS` names a folder that holds the builds already; else they are made in a passing one. */
export async function buildClients(...variants: Variant[]): Promise<string> {
  if (process.env.CLIENT_BUILDS) return process.env.CLIENT_BUILDS;
  const folder = mkdtempSync(join(tmpdir(), "client-"));
  process.once("exit", () => rmSync(folder, { recursive: true, force: true }));
  const builds = variants.map(async (variant) => {
    const { args, env } = buildCommand(variant, folder);
    const [code] = await once(startNode(args, { env }), "exit");
    if (code !== 0) throw new Error(`The ${variant} build failed.`);
  });
  await Promise.all(builds);
  return folder;
}
