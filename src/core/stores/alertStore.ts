import { create } from "zustand";

interface BlockingAlert {
  header: string;
  message: string;
}

/** Alerts waiting for the user, the oldest first; the shell shows one at a time. */
export const useAlertStore = create<{ alerts: BlockingAlert[] }>()(() => ({ alerts: [] }));

/** An alert over the current page. Texts are plain text, wherever they come from. */
export function showBlockingAlert(alert: BlockingAlert): void {
  useAlertStore.setState(({ alerts }) => ({ alerts: [...alerts, alert] }));
}

export function dismissAlert(): void {
  useAlertStore.setState(({ alerts }) => ({ alerts: alerts.slice(1) }));
}
