import { useQuery } from "@tanstack/react-query";
import { authService } from "../core/api/auth/authService";
import { useDebouncedValue } from "../core/useDebouncedValue";
import { AUTH_PATTERNS } from "./authPatterns";

/** What the back end has against a new account's address; nothing where it does not answer. */
async function judgeEmail(email: string) {
  const known = await authService.checkEmail(email).catch(() => null);
  if (known?.exists) return "auth.formError.emailAlreadyExists";
  const answer = await authService.validateEmail(email).catch(() => null);
  return answer?.verdict === "Invalid" ? "auth.formError.invalidEmail" : null;
}

/** The text key of what is wrong with the typed address, asked once the typing rests. */
export function useEmailCheck(typed: string) {
  const email = typed.trim();
  const settled = useDebouncedValue(email, 200);
  const { data } = useQuery({
    queryKey: ["email-check", settled],
    queryFn: () => judgeEmail(settled),
    enabled: AUTH_PATTERNS.email.test(settled),
  });
  // What is known of an earlier text says nothing about the present one.
  return email === settled ? data : null;
}
