/*
 * Draws the toasts of the store as a list and lets each one remove itself. The store owns the
 * list: both the timer and the close button only call hideToast with the id, and the toast
 * disappears when the store changes.
 */
import { Bell, Check, CircleAlert, X } from "lucide-react";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { useBiometricLock } from "../../core/session/biometricLock";
import { hideToast, type Toast, useToastStore } from "../../core/stores/toastStore";
import { IconButton } from "../../ui/IconButton/IconButton";
import "../../ui/toasts.css";

/**
 * Used only when a toast brings no duration of its own; a duration of 0 counts as given.
 */
const DEFAULT_DURATION_MS = 3000;
/**
 * The keys are the kinds of toast, which also end up in the class name, so a new kind needs an
 * icon here and a style.
 */
const ICONS = { done: Check, failed: CircleAlert, news: Bell };

export default function Toasts() {
  const toasts = useToastStore((state) => state.toasts);
  // The list is there even when empty, since screen readers announce what is added to a live
  // region they already know.
  return (
    <ol className="toasts" aria-live="polite">
      {toasts.map((toast) => (
        <AppToast key={toast.id} toast={toast} />
      ))}
    </ol>
  );
}

/** Goes by itself, but not while the user reads it under the pointer or with the keyboard, nor unseen. */
function AppToast({ toast }: { toast: Toast }) {
  const { t } = useTranslation();
  const { kind = "done" } = toast;
  const Icon = ICONS[kind];
  const isLocked = useBiometricLock((lock) => lock.isLocked);
  const [isHeld, setIsHeld] = useState(false);
  // Holding or locking clears the timer, and release starts it again from the full duration. A
  // 3000 ms toast hovered after 2000 ms gets another 3000 ms once the pointer has left.
  useEffect(() => {
    if (isHeld || isLocked) return;
    const timer = setTimeout(() => hideToast(toast.id), toast.duration ?? DEFAULT_DURATION_MS);
    return () => clearTimeout(timer);
  }, [toast.id, toast.duration, isHeld, isLocked]);

  return (
    <li
      className={`toast toast--${kind}`}
      onPointerEnter={() => setIsHeld(true)}
      onPointerLeave={() => setIsHeld(false)}
      onFocus={() => setIsHeld(true)}
      onBlur={() => setIsHeld(false)}
    >
      <Icon className="icon" aria-hidden />
      <div className="toast__text">
        <strong>{toast.header}</strong>
        <p>{toast.message}</p>
      </div>
      <IconButton className="toast__close" label={t("common.close")} onPress={() => hideToast(toast.id)}>
        <X className="icon" />
      </IconButton>
    </li>
  );
}
