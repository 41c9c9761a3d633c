import type { LoadPage } from "../lazyPage";

/**
 * Screens and modals that no address leads to, one line each: "wallet" shows its page signed in, in
 * the page frame, at /controls/wallet. The file exports one component; for a modal that is a small
 * one here, such as `ReminderPreview.tsx`, that opens it.
 */
export const previews: [name: string, load: LoadPage][] = [
  ["battle-reminder", () => import("./ReminderPreview")],
  ["wallet", () => import("../../account/wallet/WalletPage")],
  ["create-battle", () => import("./CreateBattlePreview")],
  ["history-tabs", () => import("./HistoryTabsPreview")],
  ["welcome", () => import("./WelcomePreview")],
];
