export default function OverallTab(_: { accountId?: number }) {
  return null;
}
