/**
 * A settings tab that takes no props and renders nothing, since it returns null.
 */
export default function ReferralTab() {
  return null;
}
