/*
 * Gathers the targets of all dynamic imports under `src`, tests aside, then counts what each
 * target exports besides types. Any count but one is reported and makes the exit code 1.
 */
import { existsSync, readdirSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { parseSync } from "vite";

/*
 * What loads on demand takes the one component that its file exports. A second export could silently
 * take that one's place.
 */

const read = (file: string) => {
  const text = readFileSync(file, "utf8");
  return { text, module: parseSync(file, text).module };
};

const lazyFiles = new Set<string>();
for (const name of readdirSync("src", { recursive: true, encoding: "utf8" })) {
  if (!/(?<!\.test)\.tsx?$/.test(name)) continue;
  const file = join("src", name);
  const { text, module } = read(file);
  for (const { moduleRequest } of module.dynamicImports) {
    // The range includes the quotes: `"./Foo"` in `src/a/B.tsx` becomes `src/a/Foo.tsx`.
    const address = text.slice(moduleRequest.start + 1, moduleRequest.end - 1);
    lazyFiles.add(join(dirname(file), `${address}.tsx`));
  }
}

// Packages and other addresses that lead to no `.tsx` file drop out here.
for (const file of [...lazyFiles].filter(existsSync)) {
  const exported = read(file).module.staticExports.flatMap(({ entries }) => entries);
  if (exported.filter(({ isType }) => !isType).length === 1) continue;
  console.error(`${file} loads on demand, so it must export one component and nothing else.`);
  process.exitCode = 1;
}
