/** A text cut to a length, without halving an emoji. */
export function truncateWithEllipsis(text: string, length: number): string {
  if (text.length <= length) return text;
  return `${text.slice(0, length).replace(/[\uD800-\uDBFF]$/, "")}...`;
}
