/** A plain page of one of the outside services. */
export function page(title: string, content: string): string {
  // The title is escaped in both places, but the content goes in as markup. Callers have to pass
  // any outside text in it through escapeHtml first.
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  :root { color-scheme: light dark; font: 15px/1.5 system-ui, sans-serif; }
  body { max-width: 32rem; margin: 12vh auto; padding: 0 1.5rem; }
  h1 { font-size: 1.5rem; line-height: 1.25; }
  form, .actions { display: grid; gap: 0.75rem; margin-block: 1.5rem; }
  label { display: grid; gap: 0.25rem; }
  input, button, a.button { box-sizing: border-box; font: inherit; min-height: 2.75rem; padding: 0.5rem 1rem; border: 1px solid #748075; border-radius: 8px; }
  button, a.button { border-color: transparent; background: #2a3fd0; color: #fff; cursor: pointer; text-align: center; text-decoration: none; }
  .quiet { background: none; border-color: #748075; color: inherit; }
  dl { display: grid; grid-template-columns: auto 1fr; gap: 0.25rem 1rem; }
  dt { opacity: 0.7; }
  dd { margin: 0; overflow-wrap: anywhere; }
</style>
</head>
<body>
<h1>${escapeHtml(title)}</h1>
${content}
</body>
</html>`;
}

export function escapeHtml(text: string): string {
  // Writes each character as a numeric reference: "<b>" becomes "&#60;b&#62;". A single pass means
  // the & of a new reference is not escaped again, and with both quotes covered the result also
  // fits inside a quoted attribute.
  return text.replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`);
}
