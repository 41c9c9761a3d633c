/*
 * Turns the filled form into labelled texts, arranged in groups for display. Each value first
 * becomes an item, then the battle type and, unless it is dual, the width decide which items
 * appear and how they are grouped. The duration comes from durationText, which can also be called
 * separately.
 */
import { addDays } from "date-fns/addDays";
import { addHours } from "date-fns/addHours";
import { differenceInDays } from "date-fns/differenceInDays";
import { differenceInHours } from "date-fns/differenceInHours";
import { differenceInMinutes } from "date-fns/differenceInMinutes";
import type { TFunction } from "i18next";
import { BattleType } from "../../core/api/enums";
import { parseMoment } from "../../core/format/date";
import { formatBattleType } from "../battleLabels";
import { durationUnit, formatBattleDuration } from "../duration";
import { maskEmail } from "../maskEmail";
import type { BattleForm } from "./battleForm";

export interface ReviewItem {
  label: string;
  info: string;
}

interface ReviewGroups {
  /** Side by side. */
  top: ReviewItem[][];
  /**
   * The outer array holds the groups, the inner ones their items in display order.
   */
  below: ReviewItem[][];
}

/** What the creator looks over before paying, in groups. `startText` is the start in the user's language. */
export function reviewGroups(
  form: BattleForm,
  startText: string,
  isNarrow: boolean,
  t: TFunction,
): ReviewGroups {
  const { entry_fee, max_participants, market_type, late_entry_fee, quellors_name } = form;
  // A missing or blank value is shown as a dash, so no row is left without text.
  const item = (label: string, info: string | undefined): ReviewItem => ({
    label,
    info: info?.trim() || "-",
  });

  const type = item(t("createBattle.type"), formatBattleType(form.battle_type, t));
  // The `&&` keeps a missing fee from becoming "$undefined"; the item then shows a dash.
  const entryFee = item(t("createBattle.entryFee"), entry_fee && `$${entry_fee}`);
  const participants = item(t("createBattle.nOfParticipants"), max_participants);
  const duration = item(t("createBattle.duration"), durationText(form, t));
  const start = item(t("createBattle.startDay"), startText);
  const markets = item(
    t("createBattle.battleTradingMarket"),
    market_type?.map((market) => t(`market.${market}`)).join(", "),
  );
  const lateFee = item(t("createBattle.lateJoinEntryFee"), late_entry_fee && `$${late_entry_fee}`);
  const description = item(t("createBattle.description"), form.description);

  if (form.battle_type === BattleType.DUAL) {
    // While the user is still searching, the field holds plain text, which does not count as an
    // opponent.
    const rival = typeof quellors_name === "object" ? quellors_name : undefined;
    const opponent = item(
      t("createBattle.quellorsName"),
      `${rival?.username ?? ""} ${maskEmail(rival?.email)}`,
    );
    // Returned before the width is looked at, so a dual battle is grouped the same way on narrow
    // screens. It lists neither participants nor a late fee.
    return { top: [[type], [entryFee]], below: [[opponent, start], [duration, markets], [description]] };
  }
  if (isNarrow) {
    // On narrow screens participants and duration move from a group of their own to the end of
    // this one.
    const terms = [start, markets, lateFee, participants, duration];
    return { top: [], below: [[type, entryFee], terms, [description]] };
  }
  return {
    top: [
      [type, entryFee],
      [participants, duration],
    ],
    below: [[start, markets, lateFee], [description]],
  };
}

/** A preset as it was chosen; a custom one in whole days, hours and minutes. */
export function durationText({ duration, start_date, end_date }: BattleForm, t: TFunction): string {
  if (duration !== "custom") return formatBattleDuration({ duration }, t);
  const start = parseMoment(start_date);
  const end = parseMoment(end_date);
  // Without two valid moments in the right order there is no length to count.
  if (!start || !end || end <= start) return "-";
  const days = differenceInDays(end, start);
  // Each unit is measured from where the larger one ended. From 1 March 09:15 to 2 March 11:45
  // there is 1 day, then 2 hours from 2 March 09:15, then 30 minutes from 11:15.
  const afterDays = addDays(start, days);
  const hours = differenceInHours(end, afterDays);
  const minutes = differenceInMinutes(end, addHours(afterDays, hours));
  // Units that count zero are left out, and a count of one takes the singular.
  const parts = Object.entries({ day: days, hour: hours, minute: minutes }).flatMap(([unit, count]) =>
    count > 0 ? `${count} ${durationUnit(count === 1 ? unit : `${unit}s`, t)}` : [],
  );
  // An end less than a minute after the start leaves no parts, so zero minutes are stated instead
  // of an empty text.
  return parts.join(" ") || `0 ${durationUnit("minute", t)}`;
}
