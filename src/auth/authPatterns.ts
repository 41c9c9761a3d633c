/** What a password needs, each under the key of its text. */
export const PASSWORD_RULES = {
  "auth.minimum8characters": /.{8}/u,
  "auth.atLeastOneUpper": /\p{Lu}/u,
  "auth.atLeastOneLower": /\p{Ll}/u,
  "auth.atLeastOneNumeral": /\d/u,
  "auth.atLeastOneSymbol": /[^\p{L}\d\s]/u,
} as const;

const meetsAllRules = Object.values(PASSWORD_RULES).map(({ source }) => `(?=.*${source})`);

export const AUTH_PATTERNS = {
  email: /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/,
  password: new RegExp(`^${meetsAllRules.join("")}`, "u"),
};

/** The server's text for an address that was never confirmed. */
export const EMAIL_NOT_VERIFIED_MESSAGE =
  "This users email is not verified. Please check your email for the activation link.";
