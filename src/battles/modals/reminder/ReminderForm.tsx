/*
 * Lets the user switch a reminder on, choose lead times and channels, and save them for one
 * battle. The choices live in the control passed in and are watched here. Together with the
 * battle's start and the minutes left until then, they decide which times are on offer, which
 * errors show and which minutes are sent. Saving goes through the mutation passed in, whose
 * pending state and error are shown at the bottom.
 */
import { Clock } from "lucide-react";
import { useState } from "react";
import { type Control, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useBattle, type useSaveNotification } from "../../../core/api/battles/battleQueries";
import type { ReminderChannel } from "../../../core/api/battles/types";
import { useClock } from "../../../core/clock";
import { describeError } from "../../../core/describeError";
import { parseMoment } from "../../../core/format/date";
import { failureText } from "../../../i18n/serverMessages";
import { ActionButton } from "../../../ui/ActionButton/ActionButton";
import { FieldMessage } from "../../../ui/Field/FieldMessage";
import { FormInput } from "../../../ui/FormInput/FormInput";
import { FormSelect } from "../../../ui/FormSelect/FormSelect";
import { Switch } from "../../../ui/Switch/Switch";
import "../../../ui/ModalWrapper/ModalWrapper.css";
import "./ReminderForm.css";
import { customLead, minutesUntil, offeredTimes, type ReminderTime, reminderMinutes } from "./reminderTimes";

export interface ReminderChoices {
  /**
   * The order counts: it is also the order of the minutes in the request.
   */
  timeTypes: ReminderTime[];
  /** "HH:mm" */
  customTime: string;
  notificationTypes: ReminderChannel[];
}

interface ReminderFormProps {
  battleId: string | null;
  battleName: string;
  control: Control<ReminderChoices>;
  /**
   * While off, the fields are hidden and a press of save sends nothing.
   */
  isEnabled: boolean;
  onEnabledChange: (isEnabled: boolean) => void;
  /** Belongs to the modal, so that its answer also reaches who has closed the form. */
  saving: ReturnType<typeof useSaveNotification>;
  onSaved: () => void;
}

/**
 * The satisfies clause makes the compiler ask for a label whenever ReminderTime gains a member,
 * while the keys keep their literal types for t.
 */
const TIME_LABELS = {
  "15_mins": "reminder.15mins",
  "1_hour": "reminder.1hour",
  "24_hours": "reminder.24hours",
  custom: "reminder.custom",
} as const satisfies Record<ReminderTime, string>;

/**
 * A list and not a record, because its order is the order of the options. A new channel has to be
 * added by hand.
 */
const CHANNEL_LABELS = [
  ["PUSH", "reminder.pushNotification"],
  ["EMAIL", "reminder.emailReminder"],
  ["PLATFORM", "reminder.inPlatformNotification"],
  ["TELEGRAM", "reminder.telegramNotification"],
] as const satisfies [ReminderChannel, string][];

export function ReminderForm({
  battleId,
  battleName,
  control,
  isEnabled,
  onEnabledChange,
  saving,
  onSaved,
}: ReminderFormProps) {
  const { t } = useTranslation();
  // May be missing, so the lines below guard against that: without a start nothing is refused and
  // nothing is sent.
  const start = parseMoment(useBattle(battleId, { staysOnPage: true }).data?.start_date);
  // Zero without a start, which leaves "custom" as the only time on offer.
  const minutesLeft = useClock(() => (start ? minutesUntil(start) : 0));
  const { mutate: save, isPending, error } = saving;
  // Set by the first press of save and not reset here, so errors held back until then stay visible
  // as long as they apply. A remount starts over.
  const [wasSaved, setWasSaved] = useState(false);
  // Watching renders the form again on a change, which keeps the checks and minutes below in step
  // with the fields.
  const [timeTypes, customTime, notificationTypes] = useWatch({
    control,
    name: ["timeTypes", "customTime", "notificationTypes"],
  });

  const hasCustomTime = timeTypes.includes("custom");
  const lead = start && customLead(customTime, start);
  // Refuses a custom time whose moment has passed: with 90 minutes left, a lead of 120 is half an
  // hour too late. An incomplete time such as "17:" has no lead, counts as Infinity and is refused
  // as well. An empty one is let through, since reminderMinutes puts 60 in its place.
  const isRefused = Boolean(start && hasCustomTime && customTime) && (lead ?? Infinity) > minutesLeft;
  // A time is not judged while it is still being typed.
  const isRefusalShown = isRefused && (lead !== undefined || wasSaved);
  // With 120 minutes left, "1_hour" and "24_hours" give [60], while "24_hours" alone gives an
  // empty list and so counts as too late. A choice with "custom" in it is not too late by this
  // measure, as that time is always on offer.
  const minutes = start ? reminderMinutes(timeTypes, customTime, start, minutesLeft) : [];
  // The times kept from an earlier battle may all have passed for this one.
  const isTooLate = Boolean(start && timeTypes.length > 0 && minutes.length === 0);

  function submit() {
    // Comes before the checks, so that a press that sends nothing still brings up the errors held
    // back so far.
    setWasSaved(true);
    if (!battleId || !start || !isEnabled || isRefused || isTooLate) return;
    save(
      {
        battle_id: battleId,
        minutes_before_start: minutes,
        notification_types: notificationTypes,
      },
      {
        onSuccess: onSaved,
        // Only for the console; the user reads the failure above the save button, from the
        // mutation's error.
        onError: (problem) => console.error("Failed to save notification:", describeError(problem)),
      },
    );
  }

  return (
    <div className="modal__form">
      <div>
        <h3 className="reminder__battle">
          <bdi>{battleName}</bdi>
        </h3>
        <p>{t("reminder.description")}</p>
      </div>
      <Switch isSelected={isEnabled} onChange={onEnabledChange}>
        {t("reminder.enableReminder")}
      </Switch>
      {isEnabled && (
        <>
          <FormSelect
            control={control}
            name="timeTypes"
            label={t("reminder.time")}
            placeholder={t("reminder.selectTime")}
            options={offeredTimes(minutesLeft).map((value) => ({ value, label: t(TIME_LABELS[value]) }))}
            multiple
            error={wasSaved && isTooLate ? { message: t("reminder.selectTime") } : undefined}
            forceTheme="dark"
          />
          {hasCustomTime && (
            <FormInput
              control={control}
              name="customTime"
              type="time"
              label={t("reminder.selectTime")}
              use24HourFormat
              showTimePicker
              iconEnd={<Clock className="icon" />}
              error={isRefusalShown ? { message: t("reminder.customTimeError") } : undefined}
              forceTheme="dark"
            />
          )}
          <FormSelect
            control={control}
            name="notificationTypes"
            label={t("reminder.notificationType")}
            placeholder={t("common.select")}
            options={CHANNEL_LABELS.map(([value, key]) => ({ value, label: t(key) }))}
            multiple
            forceTheme="dark"
          />
        </>
      )}
      {error && <FieldMessage>{failureText(error, t)}</FieldMessage>}
      <div className="modal__actions">
        <ActionButton pending={isPending} onPress={submit}>
          {t(isPending ? "common.loading" : "reminder.save")}
        </ActionButton>
      </div>
    </div>
  );
}
