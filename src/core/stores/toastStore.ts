import { create } from "zustand";
import { onCrashRecovery } from "../crashRecovery";
import { haptics } from "../platform/haptics";

interface ToastOptions {
  header: string;
  message: string;
  /** How the user's own action ended, or news from elsewhere; "done" by default. */
  kind?: "done" | "failed" | "news";
  /** In milliseconds. */
  duration?: number;
}

export interface Toast extends ToastOptions {
  id: number;
}

let lastId = 0;

/** The toasts on screen, in the order in which they were shown. */
export const useToastStore = create<{ toasts: Toast[] }>()(() => ({ toasts: [] }));

onCrashRecovery(() => useToastStore.setState({ toasts: [] }));

/** Gives the id by which `hideToast` takes it away early. */
export function showToast(options: ToastOptions): number {
  const toast = { ...options, id: ++lastId };
  useToastStore.setState(({ toasts }) => ({ toasts: [...toasts, toast] }));
  void haptics.warning();
  return toast.id;
}

export function hideToast(id: number): void {
  useToastStore.setState(({ toasts }) => ({ toasts: toasts.filter((toast) => toast.id !== id) }));
}
