import { STRONG_PASSWORD } from "../ui/PasswordInput/passwordRules";

export const AUTH_PATTERNS = {
  email: /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/,
  password: STRONG_PASSWORD,
};

/** The server's text for an address that was never confirmed. */
export const EMAIL_NOT_VERIFIED_MESSAGE =
  "This users email is not verified. Please check your email for the activation link.";
