/** What a password needs, each under the key of its text. */
export const PASSWORD_RULES = {
  "auth.minimum8characters": /.{8}/u,
  "auth.atLeastOneUpper": /\p{Lu}/u,
  "auth.atLeastOneLower": /\p{Ll}/u,
  "auth.atLeastOneNumeral": /\d/u,
  "auth.atLeastOneSymbol": /[^\p{L}\d\s]/u,
} as const;

const meetsAllRules = Object.values(PASSWORD_RULES).map(({ source }) => `(?=.*${source})`);

export const STRONG_PASSWORD = new RegExp(`^${meetsAllRules.join("")}`, "u");
