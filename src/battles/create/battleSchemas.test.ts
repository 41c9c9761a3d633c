/*
 * Checks the message that each wizard step gives for a single form field. A row of the table names
 * the step, the field, the changes to the default form and the expected message, or undefined
 * where the field must raise none. One parameterised test merges the changes into the defaults,
 * builds the schema from the result and validates that same form.
 */
import { expect, test } from "vitest";
import type { BattleType } from "../../core/api/enums";
import { translator } from "../../i18n/translator";
import { type BattleForm, CREATE_BATTLE_DEFAULTS } from "./battleForm";
import { selectCreateBattleSchema } from "./battleSchemas";
import type { WizardStep } from "./wizardSteps";

/**
 * These are the translator's texts, so a new wording there must be repeated here.
 */
const REQUIRED = "This field is required";
const FEE_RANGE = "Must be between 10 and 1000000";
const PHOTO = "The photo must be in JPEG or PNG format and must not exceed 5 MB in size";

/**
 * Overrides the size of an empty File, so the size limit can be tested without creating megabytes
 * of data, while the object still counts as a File.
 */
const file = (type: string, size = 1) =>
  Object.defineProperty(new File([], "cover", { type }), "size", { value: size });
/**
 * The dual type makes the schema ask for an opponent in place of a participant limit.
 */
const dual = (opponent: BattleForm["quellors_name"]) => ({
  battle_type: "DUAL" as BattleType,
  quellors_name: opponent,
});
/**
 * Only a custom duration brings end_date into the schedule schema. Called without an argument, it
 * leaves the end missing.
 */
const custom = (end_date?: string) => ({ duration: "custom", start_date: "2026-03-02T10:00:00Z", end_date });

/**
 * Limits are tested from both sides: a fee of 1000000 passes and 1000000.01 fails, and a picture
 * of 5,242,880 bytes (5 * 1024 * 1024) passes while one byte more fails. A fee that is absent and
 * one that is an empty text get different messages. Undefined also covers fields the step does not
 * ask about, such as the name in the payment step.
 */
const CASES: [WizardStep, keyof BattleForm, Partial<BattleForm>, string | undefined][] = [
  ["info", "battle_name", {}, REQUIRED],
  ["info", "battle_name", { battle_name: "    " }, REQUIRED],
  ["info", "battle_name", { battle_name: "ab" }, "Must be at least 3 characters"],
  ["info", "battle_name", { battle_name: "Бой" }, "Please use English characters only"],
  ["info", "battle_name", { battle_name: "Ann’s “fight” – 1" }, undefined],
  ["info", "description", { description: "a".repeat(201) }, "Must be no more than 200 characters"],
  ["info", "description", { description: "a\n".repeat(100) }, undefined],
  ["info", "entry_fee", {}, REQUIRED],
  ["info", "entry_fee", { entry_fee: "" }, "Must be number"],
  ["info", "entry_fee", { entry_fee: "ten" }, "Must be number"],
  ["info", "entry_fee", { entry_fee: "9.99" }, FEE_RANGE],
  ["info", "entry_fee", { entry_fee: "1000000.01" }, FEE_RANGE],
  ["info", "entry_fee", { entry_fee: "10.5" }, undefined],
  ["info", "entry_fee", { entry_fee: "1000000" }, undefined],
  ["schedule", "start_date", {}, REQUIRED],
  ["schedule", "end_date", {}, undefined],
  ["schedule", "end_date", custom(), REQUIRED],
  ["schedule", "end_date", custom("2026-03-02T10:00:00Z"), "End date must be after start date"],
  ["schedule", "end_date", custom("2026-03-02T10:01:00Z"), undefined],
  ["schedule", "max_participants", {}, REQUIRED],
  ["schedule", "max_participants", { max_participants: "101" }, "Must be between 2 and 100"],
  ["schedule", "max_participants", { max_participants: "2.5" }, "Must be integer"],
  ["schedule", "max_participants", { max_participants: "2" }, undefined],
  ["schedule", "max_participants", dual(undefined), undefined],
  ["schedule", "quellors_name", {}, undefined],
  ["schedule", "quellors_name", dual(undefined), REQUIRED],
  ["schedule", "quellors_name", dual("ann"), REQUIRED],
  ["schedule", "quellors_name", dual({ user_id: "1", email: "ann@mail.example" }), undefined],
  ["schedule", "late_entry_fee", {}, undefined],
  ["schedule", "late_entry_fee", { late_join: true }, REQUIRED],
  ["schedule", "late_entry_fee", { late_join: true, late_entry_fee: "9" }, FEE_RANGE],
  ["markets", "market_type", {}, REQUIRED],
  ["markets", "market_type", { market_type: [] }, REQUIRED],
  ["markets", "market_type", { market_type: ["CRYPTO"] }, undefined],
  ["markets", "terms", {}, "This is required"],
  ["markets", "battle_cover", {}, "This is required"],
  ["markets", "battle_cover", { battle_cover: " " }, "This is required"],
  ["markets", "battle_cover", { battle_cover: "https://pictures.example/1.png" }, undefined],
  ["markets", "battle_cover", { battle_cover: file("image/gif") }, PHOTO],
  ["markets", "battle_cover", { battle_cover: file("image/png", 5_242_881) }, PHOTO],
  ["markets", "battle_cover", { battle_cover: file("image/jpg", 5_242_880) }, undefined],
  ["payment", "battle_name", {}, undefined],
];

test.each(CASES)("step %s, %s of %j: %s", (step, field, changes, message) => {
  const form = { ...CREATE_BATTLE_DEFAULTS, ...changes };
  // The form is needed twice: the selector reads it to decide which fields exist, then the schema
  // checks it.
  const { error } = selectCreateBattleSchema(step, form, translator.t).safeParse(form);
  // The defaults are incomplete, so other fields of the step may fail as well; only issues of the
  // field in question count. The first of them is compared, which also pins the order of the
  // rules.
  expect(error?.issues.find(({ path }) => path[0] === field)?.message).toBe(message);
});
