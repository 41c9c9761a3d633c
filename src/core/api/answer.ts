/**
 * What the back end sends is checked here, once, before anything else sees it. A service says what
 * it needs of a record and passes the answer through:
 *
 *     const faqItem = recordOf<FaqItem>({ question: required, answer: "", type: "" });
 *
 *     getFaq() {
 *       return this.http.get("support/faq").then(listOf(faqItem));
 *     }
 *
 * Screens can then rely on the type. An answer that cannot be read fails like a refused request.
 */
export type Check<Value> = (value: unknown) => Value;

type Field<Value> = NonNullable<Value> extends object ? Check<Value> : Value | Check<Value>;

/** What is told of a record where anything may be left out. */
export type News<Item> = { [Name in keyof Item]?: Item[Name] | null };

/**
 * To be named: every field but the figures and switches that may be missing. No text can then be
 * forgotten and turn out to be a figure, which takes down the screen that cuts or searches it.
 */
type Fields<Item> = { [Name in keyof Item]?: Field<Item[Name]> } & {
  [Name in keyof Item as Extract<Item[Name], null | undefined> extends never
    ? Name
    : Extract<Item[Name], number | boolean> extends never
      ? Name
      : never]-?: Field<Item[Name]>;
};

/**
 * A record. Each field has the value that stands in for a missing or unusable one, or its own check.
 * Fields not named stay as they are; an object where a text or a figure belongs is left out.
 */
export function recordOf<Item>(fields: Fields<Item>): Check<Item> {
  return (answer) => {
    if (!answer || typeof answer !== "object" || Array.isArray(answer)) throw unreadable("a record");
    const record = answer as Record<string, unknown>;
    const plain = Object.entries(record).filter(([, value]) => value === null || typeof value !== "object");
    const checked = Object.entries(fields).map(([name, field]) => [
      name,
      typeof field === "function" ? field(record[name]) : likeDefault(record[name], field),
    ]);
    // What is absent stays absent: an answer may be laid over what is known already.
    return Object.fromEntries([...plain, ...checked.filter(([, value]) => value !== undefined)]);
  };
}

/** A list, empty when the answer is. Entries that cannot be read are left out. */
export function listOf<Item>(item: Check<Item>): Check<Item[]> {
  return (answer) => {
    if (answer === null || answer === undefined || answer === "") return [];
    if (!Array.isArray(answer)) throw unreadable("a list");
    return answer.flatMap((entry) => {
      try {
        return [item(entry)];
      } catch (error) {
        console.warn("[API] Entry left out:", (error as Error).message);
        return [];
      }
    });
  };
}

/** For what may be null or absent: it stays so, and what cannot be read becomes null. */
export function optional<Value>(check: Check<Value>): Check<Value | null> {
  return (value) => {
    if (value === null || value === undefined) return value as null;
    try {
      return check(value);
    } catch {
      return null;
    }
  };
}

/** A text. A figure in its place becomes one. */
export function text<Value extends string>(value: unknown): Value {
  if (typeof value === "string") return value as Value;
  if (typeof value === "number") return String(value) as Value;
  throw unreadable("a text");
}

/** A text that may be missing. */
export function maybeText<Value extends string>(value: unknown): Value | null {
  return optional(text<Value>)(value);
}

/** A text without which its record is of no use, such as an id. */
export function required<Value extends string>(value: unknown): Value {
  const found = text<Value>(value);
  if (!found) throw unreadable("a field that is needed");
  return found;
}

/** An id that some records write as a text and others as a figure. It stays as it came. */
export function textOrFigure(value: unknown): string | number {
  return typeof value === "number" ? value : required(value);
}

/** An id that may be missing, and is then empty. */
export function idOrNone(value: unknown): string | number {
  return optional(textOrFigure)(value) ?? "";
}

/** A figure, also one that came as a text, perhaps with grouping commas. For those that may be missing: `optional(figure)`. */
export function figure(value: unknown): number {
  const number = typeof value === "string" && value.trim() ? Number(value.replaceAll(",", "")) : value;
  if (typeof number === "number" && Number.isFinite(number)) return number;
  throw unreadable("a figure");
}

/** An address on the web. One that begins with "javascript:" would run in the reader's session. */
export function webAddress<Value extends string>(value: unknown): Value {
  const address = text<Value>(value);
  if (/^https?:\/\//i.test(address)) return address;
  throw unreadable("an address on the web");
}

function likeDefault(value: unknown, standIn: unknown): unknown {
  if (typeof standIn === "boolean") return typeof value === "boolean" ? value : standIn;
  const check: Check<unknown> = typeof standIn === "number" ? figure : text;
  return optional(check)(value) ?? standIn;
}

function unreadable(expected: string): Error {
  return new Error(`Unreadable answer: ${expected} is missing`);
}
