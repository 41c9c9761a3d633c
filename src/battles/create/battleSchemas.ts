/*
 * Builds the validation schema for one wizard step, with translated messages. The step picks a
 * builder, and a step without one gets an empty object schema that accepts whatever the form
 * holds. The schedule schema also depends on values in the form, so it has to be built anew when
 * the battle type, duration, late joining or start changes.
 */
import type { TFunction } from "i18next";
import * as z from "zod/mini";
import type { InviteCandidate } from "../../core/api/battles/types";
import { BattleType } from "../../core/api/enums";
import { type Moment, parseMoment } from "../../core/format/date";
import type { BattleForm } from "./battleForm";
import { isCoverFile } from "./coverFile";
import type { WizardStep } from "./wizardSteps";

/** With the quotation marks and dashes that phones write by themselves. */
const ENGLISH_ONLY_PATTERN = /^[\x20-\x7e\s‘’“”–—…€£]*$/;

/**
 * Both ends are allowed, and the same numbers fill the placeholders of the message.
 */
const FEE = { min: 10, max: 1_000_000 };
const PARTICIPANTS = { min: 2, max: 100 };

/** The rules of what is on screen: the later steps ask nothing. The first rule broken gives the message. */
export function selectCreateBattleSchema(step: WizardStep, form: BattleForm, t: TFunction) {
  switch (step) {
    case "info":
      return buildBattleInfoSchema(t);
    case "schedule":
      return buildScheduleSchema(t, form);
    case "markets":
      return buildMarketsCoverSchema(t);
    default:
      return z.object({});
  }
}

function buildBattleInfoSchema(t: TFunction) {
  // Trimming turns a text of spaces into an empty, falsy one. Without this rule four spaces would
  // pass the minimum length of three.
  const required = z.refine<string>((text) => text.trim(), t("validation.fieldRequired"));
  const english = z.regex(ENGLISH_ONLY_PATTERN, t("validation.mustBeEnglish"));
  return z.object({
    battle_name: z.string().check(required, z.minLength(3, t("validation.mustBeThreeCharacters")), english),
    entry_fee: numberField(t, FEE),
    description: z
      .string()
      .check(required, z.maxLength(200, t("validation.mustBeNoMoreCharacters")), english),
  });
}

/**
 * Conditional fields are spread in only when they apply, so a leftover value in a field that is
 * not shown cannot block the step. Spreading `false` adds nothing.
 */
function buildScheduleSchema(t: TFunction, { battle_type, duration, late_join, start_date }: BattleForm) {
  const required = t("validation.fieldRequired");
  // A missing date breaks the first rule, and a text that yields no time becomes 0 in timeOf and
  // breaks the second.
  const moment = z.unknown().check(
    z.refine(Boolean, required),
    z.refine((date) => timeOf(date), t("validation.invalidDate")),
  );
  // The comparison is strict: an end equal to the start is refused, one a minute later passes.
  const isLaterThanStart = (end: unknown) => timeOf(end) > timeOf(start_date);

  return z.object({
    ...(battle_type === BattleType.DUAL
      ? { quellors_name: z.unknown().check(z.refine(isOpponent, required)) }
      : {
          max_participants: numberField(t, PARTICIPANTS).check(
            z.refine(isWhole, t("validation.mustBeInteger")),
          ),
        }),
    start_date: moment,
    ...(duration === "custom" && {
      end_date: moment.check(z.refine(isLaterThanStart, t("validation.endDateMustBeAfterStartDate"))),
    }),
    ...(late_join && { late_entry_fee: numberField(t, FEE) }),
  });
}

/**
 * The cover is either an address or a File, and each rule lets the other kind through: a blank
 * address is reported as missing, a File of the wrong type or size as an upload error.
 */
function buildMarketsCoverSchema(t: TFunction) {
  const required = t("validation.required");
  return z.object({
    market_type: z
      .unknown()
      .check(
        z.refine((markets) => Array.isArray(markets) && markets.length > 0, t("validation.fieldRequired")),
      ),
    battle_cover: z.unknown().check(
      z.refine((cover) => cover instanceof File || String(cover ?? "").trim(), required),
      z.refine((cover) => !(cover instanceof File) || isCoverFile(cover), t("validation.uploadPhotoError")),
    ),
    terms: z.boolean().check(z.refine(Boolean, required)),
  });
}

/** A typed number. One that was emptied is no number, one never filled in is missing. */
function numberField(t: TFunction, { min, max }: { min: number; max: number }) {
  // The order keeps the cases apart. Undefined passes the first rule so that the second reports it
  // as missing, while "" fails the first as no number. "9.99" passes both and fails the range of a
  // fee.
  return z.unknown().check(
    z.refine((typed) => typed === undefined || !Number.isNaN(numberOf(typed)), t("validation.mustBeNumber")),
    z.refine((typed) => typed !== undefined, t("validation.fieldRequired")),
    z.refine(
      (typed) => numberOf(typed) >= min && numberOf(typed) <= max,
      t("validation.mustBeBetween", { min, max }),
    ),
  );
}

/**
 * Number("") would be 0, so blank texts are turned into NaN explicitly.
 */
const numberOf = (typed: unknown) => (String(typed ?? "").trim() ? Number(typed) : Number.NaN);
const isWhole = (typed: unknown) => Number.isInteger(numberOf(typed));
const timeOf = (date: unknown) => parseMoment(date as Moment)?.getTime() ?? 0;

/**
 * A text that is still being typed has neither property, so "ann" is refused until a candidate
 * with both an id and an email is chosen.
 */
function isOpponent(value: unknown): boolean {
  const { user_id, email } = (value ?? {}) as Partial<InviteCandidate>;
  return Boolean(user_id && email);
}
