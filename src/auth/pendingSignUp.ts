const EMAIL = "signup_email";
const REFERRAL_CODE = "referral_code";

/** What is still needed of a sign-up until its address is confirmed. It outlives a reload of the tab. */
export const pendingSignUp = {
  email: () => sessionStorage.getItem(EMAIL) ?? "",
  referralCode: () => sessionStorage.getItem(REFERRAL_CODE) ?? "",
  keepEmail: (email: string) => sessionStorage.setItem(EMAIL, email),
  keepReferralCode: (code: string) => sessionStorage.setItem(REFERRAL_CODE, code),
  forget() {
    sessionStorage.removeItem(EMAIL);
    sessionStorage.removeItem(REFERRAL_CODE);
  },
};
