import type { Plugin } from "vite";

/**
 * Firefox remembers a file that failed to load, and never asks for it again at that address. So in a
 * build each `import()` is a call of `importFile` below, whose next try has another address.
 */
export function importAgain(): Plugin {
  return {
    name: "import-again",
    apply: "build",
    transformIndexHtml: () => [{ tag: "script", injectTo: "head", children: importFile }],
    transform: {
      filter: { id: /vite\/preload-helper/ },
      handler: (code) => code.replace('"modulepreload"', "preloadRel"),
    },
    // Late: Vite looks for each `import()` to note what the file needs.
    generateBundle: {
      order: "post",
      handler(_, bundle) {
        const chunks = Object.values(bundle).filter((file) => file.type === "chunk");
        for (const chunk of chunks) {
          chunk.code = chunk.code.replace(/\bimport\((?=[`"']\.\/)/g, "importFile(");
        }
        for (const name of ["importFile(", "preloadRel"]) {
          if (!chunks.some(({ code }) => code.includes(name)))
            this.error(`Nothing in the build uses ${name}`);
        }
      },
    },
  };
}

/**
 * Runs in the host page. Once an address has failed, every import of its file takes the same way through
 * the next ones: there is never a second copy with a state of its own. Hence a file that others import
 * statically comes with a reload only, and Firefox may not ask for it ahead as a module.
 */
const importFile = `const preloadRel = /Firefox/.test(navigator.userAgent) ? "preload" : "modulepreload";
const lostFiles = new Set();
function importFile(file) {
  const { href } = new URL(file, location.origin + "/assets/");
  return import(href).catch((error) => {
    if (error.message !== "error loading dynamically imported module: " + href) throw error;
    if (lostFiles.has(href)) return importFile(href + "?again");
    lostFiles.add(href);
    throw error;
  });
}`.replace(/\n\s*/g, " ");
