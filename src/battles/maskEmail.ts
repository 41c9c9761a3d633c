/** An e-mail address that can be shown to others: "joh***@mail.example". */
export function maskEmail(email: string | null | undefined): string {
  const [name = "", domain] = (email ?? "").split("@");
  return domain ? `${name.slice(0, 3)}***@${domain}` : (email ?? "");
}
