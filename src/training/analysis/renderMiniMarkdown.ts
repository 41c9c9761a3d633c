const ENTITIES: Record<string, string> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  '"': "&quot;",
  "'": "&#039;",
};

export function escapeHtml(text: string): string {
  return text.replace(/[&<>"']/g, (letter) => ENTITIES[letter] ?? letter);
}

/**
 * The HTML of a post: paragraphs, headings ("#" to "###") and bold spans ("**"). Everything is
 * escaped before any of these is made, so no markup within the text ever reaches the page.
 */
export function renderMiniMarkdown(text?: string | null): string {
  let html = "";
  let isInParagraph = false;
  const closeParagraph = () => {
    if (isInParagraph) html += "</p>";
    isInParagraph = false;
  };

  for (const line of escapeHtml(text ?? "").split("\n")) {
    const content = line.trim();
    const [, hashes, heading] = /^(#{1,3})\s+(.+)$/.exec(content) ?? [];
    if (!content) closeParagraph();
    else if (hashes && heading) {
      closeParagraph();
      const tag = hashes === "###" ? "h4" : "h3";
      html += `<${tag}>${withBold(heading)}</${tag}>`;
    } else {
      html += (isInParagraph ? "<br/>" : "<p>") + withBold(content);
      isInParagraph = true;
    }
  }
  closeParagraph();
  return html;
}

function withBold(line: string): string {
  return line.replace(/\*\*(.+?)\*\*/g, "<strong>$1</strong>");
}
