import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative, sep } from "node:path";
import { parseSync, Visitor } from "vite";

/*
 * Style sheets load with the components that import them. A component that uses another one's class
 * and not its sheet looks right only as long as something else on the page brings the sheet along.
 */

const files = readdirSync("src", { recursive: true, encoding: "utf8" }).map((file) => join("src", file));
const onEveryPage = readModule("src/main.tsx").imports;

/** The sheets with a rule of its own for each class. */
const sheetsOf = new Map<string, string[]>();
for (const sheet of files.filter((file) => file.endsWith(".css") && !onEveryPage.has(file))) {
  // Rules of their own begin right inside a layer; what stands deeper adjusts a class to its place.
  for (const [, selectors = ""] of readFileSync(sheet, "utf8").matchAll(/^ {2}(\.[^{}]+) \{$/gm)) {
    for (const [, name = ""] of selectors.matchAll(/^\s*\.([\w-]+),?$/gm)) {
      sheetsOf.set(name, [...(sheetsOf.get(name) ?? []), sheet]);
    }
  }
}

let isComplete = true;
for (const file of files.filter((file) => /(?<!\.test)\.tsx$/.test(file))) {
  const { classes, imports } = readModule(file);
  const missing = new Map<string, string>();
  for (const name of classes) {
    for (const sheet of sheetsOf.get(name) ?? []) if (!imports.has(sheet)) missing.set(sheet, name);
  }
  for (const [sheet, name] of missing) {
    const path = relative(dirname(file), sheet).split(sep).join("/");
    console.error(`${file} uses "${name}". Add: import "${path.startsWith(".") ? path : `./${path}`}";`);
    isComplete = false;
  }
}
process.exit(isComplete ? 0 : 1);

function readModule(file: string) {
  const { program, module } = parseSync(file, readFileSync(file, "utf8"));
  const imports = new Set(
    module.staticImports.map(({ moduleRequest }) => join(dirname(file), moduleRequest.value)),
  );
  const classes = new Set<string>();
  const attributes: { start: number; end: number }[] = [];
  /** Elsewhere than in `className`, only names such as `post__title` are surely classes. */
  function collect(text: string, at: number) {
    const isClassName = attributes.some(({ start, end }) => start < at && at < end);
    for (const word of text.split(/\s+/)) if (isClassName || /__|--/.test(word)) classes.add(word);
  }
  new Visitor({
    JSXAttribute(node) {
      if (/class/i.test(String(node.name.name))) attributes.push(node);
    },
    Literal({ value, start }) {
      if (typeof value === "string") collect(value, start);
    },
    TemplateElement({ value, start }) {
      collect(value.raw, start);
    },
  }).visit(program);
  return { classes, imports };
}
