export function CustomerSupportPage() {
  return null;
}
