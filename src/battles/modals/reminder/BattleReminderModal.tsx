/*
 * Holds what must outlast one opening of the reminder form: the switch, the form control with its
 * choices, and the saving mutation. The form itself is keyed and gets all three as props.
 * Dismissing the modal and a successful save both go through leave, the latter only if its opening
 * is still the current one.
 */
import { useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { useSaveNotification } from "../../../core/api/battles/battleQueries";
import { battlePath } from "../../../core/routes";
import { useBattleModalStore } from "../../../core/stores/battleModalStore";
import { useReminderModalStore } from "../../../core/stores/reminderModalStore";
import { showToast } from "../../../core/stores/toastStore";
import { ModalWrapper } from "../../../ui/ModalWrapper/ModalWrapper";
import { BattleMoment } from "../BattleMoment";
import { useOpening } from "../useOpening";
import { type ReminderChoices, ReminderForm } from "./ReminderForm";

/** Asks when and how to be reminded of a battle's start. The choices stay for the next battle. */
export function BattleReminderModal() {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const state = useReminderModalStore(({ reminderModal }) => reminderModal);
  const close = useReminderModalStore(({ closeReminderModal }) => closeReminderModal);
  const { key, opened } = useOpening(state);
  const saving = useSaveNotification();
  const [isEnabled, setEnabled] = useState(false);
  // Created here and not in the form, since a remount there would bring these defaults back. The
  // empty custom time means that none has been entered.
  const { control } = useForm<ReminderChoices>({
    defaultValues: { timeTypes: ["1_hour"], customTime: "", notificationTypes: ["EMAIL"] },
  });

  /** Whoever came from joining a battle goes back to its last step. */
  function leave() {
    close();
    // Taken from the opening this render knows, not from the store, which close has just updated.
    // For a created battle, or without an id, closing is all that happens.
    const { battleId, isCreatedBattle } = opened;
    if (isCreatedBattle || !battleId) return;
    // Reads the actions once, without subscribing this modal to the battle modal store.
    const { openBattleFlowModal, closeBattleFlowModal } = useBattleModalStore.getState();
    openBattleFlowModal(battleId, {
      initialStep: "success",
      // The navigation is not awaited, so the flow modal closes right after it has been started.
      onGoToBattle: () => {
        void navigate(battlePath(battleId));
        closeBattleFlowModal();
      },
    });
  }

  return (
    <ModalWrapper
      isOpen={state.isShow}
      onDismiss={leave}
      title={t("reminder.title")}
      modalName="reminder-modal"
      forceTheme="dark"
      keepsText
      SubHeader={<BattleMoment phase="soon" />}
    >
      <ReminderForm
        key={key}
        battleId={opened.battleId}
        battleName={opened.battleName}
        control={control}
        isEnabled={isEnabled}
        onEnabledChange={setEnabled}
        saving={saving}
        onSaved={() => {
          // The answer may come after the modal was closed or opened for another battle. Leaving
          // then would act on the wrong opening, so only the toast is shown.
          if (useReminderModalStore.getState().reminderModal === opened) leave();
          showToast({ header: t("reminder.title"), message: t("reminder.successMessage") });
        }}
      />
    </ModalWrapper>
  );
}
