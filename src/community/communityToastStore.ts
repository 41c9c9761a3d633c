/*
 * Keeps the community's short messages outside React, so that plain functions such as submitTopic
 * can show one too. A message goes after its time or when closed, and all go when the session
 * ends.
 */
import { create } from "zustand";
import { onSessionEnd } from "../core/session/sessionEnd";

interface CommunityToast {
  id: string;
  message: string;
  type: "success" | "danger" | "warning";
}

const SHOWN_MS = 4000;

/** The community's own messages, oldest first. They outlast the step to another of its pages. */
export const useCommunityToasts = create<{ toasts: CommunityToast[] }>()(() => ({ toasts: [] }));

export function showCommunityToast(message: string, type: CommunityToast["type"] = "success"): void {
  const id = `${Date.now()}-${Math.random().toString(16).slice(2)}`;
  useCommunityToasts.setState(({ toasts }) => ({ toasts: [...toasts, { id, message, type }] }));
  // Not cancelled by an earlier close: the id is then no longer found, and the other messages
  // stay.
  setTimeout(() => hideCommunityToast(id), SHOWN_MS);
}

export function hideCommunityToast(id: string): void {
  useCommunityToasts.setState(({ toasts }) => ({ toasts: toasts.filter((toast) => toast.id !== id) }));
}

onSessionEnd(() => useCommunityToasts.setState({ toasts: [] }));
