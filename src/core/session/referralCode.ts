let held = "";

/** The referral code that the page's address brought along; the first one is kept. */
export function referralCode(): string {
  held ||= new URLSearchParams(window.location.search).get("referralCode") ?? "";
  return held;
}
