/** A tag stands at the start of a text or after white space; any other character than these ends it. */
const HASHTAG_REGEX = /(^|\s)(#\w+)/g;

interface TextPart {
  text: string;
  /** Where the part begins in the whole text. */
  start: number;
  isHashtag: boolean;
}

export function splitHashtags(text: string): TextPart[] {
  const parts: TextPart[] = [];
  let end = 0;
  for (const match of text.matchAll(HASHTAG_REGEX)) {
    const [, space = "", tag = ""] = match;
    const start = match.index + space.length;
    if (start > end) parts.push({ text: text.slice(end, start), start: end, isHashtag: false });
    parts.push({ text: tag, start, isHashtag: true });
    end = start + tag.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end), start: end, isHashtag: false });
  return parts;
}

/** The tag as it is looked up: without its "#", in lower case. */
export function hashtagName(tag: string): string {
  return tag.replace(/^#/, "").toLowerCase();
}
