/*
 * Draws the messages of the community toast store through a portal into the document's body, each
 * with its icon, its text and a button that closes it. It holds no state of its own: the store
 * adds messages and times them out, and the list follows.
 */
import { CircleAlert, CircleCheck, TriangleAlert, X } from "lucide-react";
import { createPortal } from "react-dom";
import { useTranslation } from "react-i18next";
import { IconButton } from "../ui/IconButton/IconButton";
import { hideCommunityToast, useCommunityToasts } from "./communityToastStore";
import "../ui/toasts.css";
import "./CommunityToasts.css";

const ICONS = { success: CircleCheck, danger: CircleAlert, warning: TriangleAlert };

/** Every community page shows them once. */
export function CommunityToasts() {
  const { t } = useTranslation();
  // Oldest first, so `app-toast-stack-0` is the oldest toast; when it goes, each of the others
  // moves one class down.
  const toasts = useCommunityToasts((state) => state.toasts);
  return createPortal(
    // Above open dialogs, whose failures are told here, and never hidden from screen readers by them.
    <ol className="toasts community-toasts" aria-live="polite" data-react-aria-top-layer="true">
      {toasts.map(({ id, message, type }, index) => {
        const Icon = ICONS[type];
        return (
          <li key={id} className={`toast app-toast-${type} app-toast-stack-${index}`}>
            <Icon className="icon" aria-hidden />
            <p className="toast__text">{message}</p>
            <IconButton
              className="toast__close"
              label={t("common.close")}
              onPress={() => hideCommunityToast(id)}
            >
              <X className="icon" />
            </IconButton>
          </li>
        );
      })}
    </ol>,
    document.body,
  );
}
