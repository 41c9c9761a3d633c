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

/** To be named: every field that holds a record or a list, and those that may not be null or absent. */
type Fields<Item> = { [Name in keyof Item]?: Field<Item[Name]> } & {
  [Name in keyof Item as NonNullable<Item[Name]> extends object
    ? Name
    : null extends Item[Name]
      ? never
      : undefined extends Item[Name]
        ? never
        : Name]-?: Field<Item[Name]>;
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
    return Object.fromEntries([...plain, ...checked]);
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

/** A text or figure without which its record is of no use, such as an id. */
export function required<Value extends string | number>(value: unknown): Value {
  if (typeof value === "number" || (typeof value === "string" && value)) return value as Value;
  throw unreadable("a field that is needed");
}

/** For lists of texts: `listOf(text)`. */
export function text<Value extends string>(value: unknown): Value {
  if (typeof value === "string") return value as Value;
  throw unreadable("a text");
}

/** A figure, also one that came as a text. For those that may be missing: `optional(figure)`. */
export function figure(value: unknown): number {
  const number = typeof value === "string" && value.trim() ? Number(value) : value;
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
  if (typeof value === typeof standIn) return value;
  if (typeof standIn === "string" && typeof value === "number") return String(value);
  if (typeof standIn === "number" && typeof value === "string" && value.trim()) {
    return Number.isNaN(Number(value)) ? standIn : Number(value);
  }
  return standIn;
}

function unreadable(expected: string): Error {
  return new Error(`Unreadable answer: ${expected} is missing`);
}
