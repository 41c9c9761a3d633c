import { tabStorage } from "../core/storage/browserStorage";

const EMAIL = "signup_email";
const REFERRAL_CODE = "referral_code";

/** What is still needed of a sign-up until its address is confirmed. It outlives a reload of the tab. */
export const pendingSignUp = {
  email: () => tabStorage.get(EMAIL) ?? "",
  referralCode: () => tabStorage.get(REFERRAL_CODE) ?? "",
  keepEmail: (email: string) => tabStorage.set(EMAIL, email),
  keepReferralCode: (code: string) => tabStorage.set(REFERRAL_CODE, code),
  forget() {
    tabStorage.remove(EMAIL);
    tabStorage.remove(REFERRAL_CODE);
  },
};
