/*
 * Mounts the modals that can open over any signed-in page, next to the handler of payment results.
 * A table is turned into components once, when the module loads, and each of them watches one flag
 * in one store and loads its content lazily. Some time after mounting, the parts that may be
 * needed without warning are fetched ahead.
 */
import { useEffect } from "react";
import { type StoreApi, useStore } from "zustand";
import { lazyPart } from "../core/lazyPart";
import { Queries } from "../core/Queries";
import { useBattleModalStore } from "../core/stores/battleModalStore";
import { useLeavingAppStore } from "../core/stores/leavingAppStore";
import { useNotificationPermissionModalStore } from "../core/stores/notificationPermissionStore";
import { useProfileShareStore } from "../core/stores/profileShareStore";
import { useReminderModalStore } from "../core/stores/reminderModalStore";
import { useSupportModalStore } from "../core/stores/supportModalStore";
import { useUserStore } from "../core/stores/userStore";
import { ControlsLocale } from "../ui/ControlsLocale";
import { LazyModal } from "../ui/ModalWrapper/LazyModal";
import type { LoadPage } from "./lazyPage";
import { PaymentResultHandler } from "./PaymentResultHandler";

/**
 * The modals that any screen can open, a line each: the store that opens it, what in it says
 * that it is open, and the file that exports it. The file loads when the modal first opens.
 */
const MODALS = [
  modal(
    useBattleModalStore,
    (state) => state.battleErrorModal.isShow,
    () => import("./BattleErrorModal"),
  ),
  modal(
    useBattleModalStore,
    (state) => state.battleParticipantsModal.isShow,
    () => import("../battles/ranking/BattleParticipantsModal"),
  ),
  modal(
    useBattleModalStore,
    (state) => state.battleRulesModal.isShow,
    () => import("../battles/modals/rules/BattleRulesModal"),
  ),
  modal(
    useBattleModalStore,
    (state) => state.inviteModal.isShow,
    () => import("../battles/modals/invite/InviteModal"),
  ),
  modal(
    useBattleModalStore,
    (state) => state.disputeModal.isShow,
    () => import("../battles/modals/dispute/DisputeModal"),
  ),
  modal(
    useReminderModalStore,
    (state) => state.reminderModal.isShow,
    () => import("../battles/modals/reminder/BattleReminderModal"),
  ),
  modal(
    useProfileShareStore,
    (state) => state.profileShareModal.isShow,
    () => import("../battles/modals/invite/ProfileShareModal"),
  ),
  modal(
    useLeavingAppStore,
    (state) => state.leavingAppModal.isOpen,
    () => import("../account/prompts/LeavingAppModal"),
  ),
  modal(
    useNotificationPermissionModalStore,
    (state) => state.notificationPermissionModal.isOpen,
    () => import("../account/prompts/NotificationPermissionModal"),
  ),
  modal(
    useUserStore,
    (state) => state.userNameModal,
    () => import("../account/prompts/UsernameModal"),
  ),
  modal(
    useUserStore,
    (state) => state.nameModal,
    () => import("../account/prompts/NameRequiredModal"),
  ),
  modal(
    useSupportModalStore,
    (state) => state.supportModal.isShow,
    () => import("../account/support/newRequest/SupportRequestModal"),
  ),
  modal(
    useSupportModalStore,
    (state) => state.requestDetailModal.isShow,
    () => import("../account/support/details/SupportRequestDetailModal"),
  ),
];

/** By then the first page has had the line to itself. */
const FIRST_PAGE_MS = 3000;

/** What comes unasked, or before something is lost. It loads early: a release may take its files away. */
async function loadUnasked(): Promise<void> {
  // This only fetches the modules and renders nothing. A later import of the same module gets the
  // one already loaded. One failed import rejects the whole promise, but the others go on loading.
  await Promise.all([
    import("./Toasts/Toasts"),
    import("./BlockingAlerts"),
    import("./NotificationsPanel/NotificationsPanel"),
    import("./UnsavedChanges/UnsavedChangesModal"),
  ]);
}

/** What stands over every signed-in page. */
export default function GlobalModals() {
  useEffect(() => {
    // A failed early load is ignored here, as it would otherwise be an unhandled rejection;
    // nothing on the screen depends on it yet. The cleanup stops the timer if the component goes
    // within the three seconds.
    const timer = setTimeout(() => loadUnasked().catch(() => {}), FIRST_PAGE_MS);
    return () => clearTimeout(timer);
  }, []);
  // The index can serve as the key because MODALS is built once and keeps its order.
  return (
    <ControlsLocale>
      <Queries>
        {MODALS.map((Modal, index) => (
          <Modal key={index} />
        ))}
        <PaymentResultHandler />
      </Queries>
    </ControlsLocale>
  );
}

/**
 * Builds the component for one entry of MODALS. As a function declaration it is hoisted, so the
 * table above can call it while the module loads. The type parameter ties the selector to the
 * state of the store it is given with.
 */
function modal<State>(store: StoreApi<State>, isOpen: (state: State) => boolean, load: LoadPage) {
  // The lazy component is made here, once for each entry. Made inside GlobalModal it would be a
  // new component type at every render, and React would unmount the open modal and lose its state.
  const Content = lazyPart(load);
  // Each modal subscribes to its own flag. Five entries share the battle modal store, yet opening
  // the invite modal re-renders only that one, since the other four selectors still return the
  // same value.
  return function GlobalModal() {
    return (
      <LazyModal isOpen={useStore(store, isOpen)}>
        <Content />
      </LazyModal>
    );
  };
}
