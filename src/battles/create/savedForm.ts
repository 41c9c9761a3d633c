/*
 * Takes a half-finished battle out of device storage, checks it against a schema and turns it into
 * values the form can start from. Parsing, filling in the defaults and rebuilding the picture
 * happen inside one try, so a failure in any of them gives undefined rather than half a form.
 */
import * as z from "zod/mini";
import { BattleType, Market, PrizeRecipientType } from "../../core/api/enums";
import { deviceStorage } from "../../core/storage/browserStorage";
import { type BattleForm, CREATE_BATTLE_DEFAULTS } from "./battleForm";
import { isCoverFile } from "./coverFile";

const SAVED_FORM_KEY = "battleFormState";

const text = z.optional(z.string());
/**
 * Text and numbers both come out as text, so 50 and "50" give the same "50", while a value that is
 * not set stays undefined.
 */
const typedNumber = z.optional(z.pipe(z.union([z.string(), z.number()]), z.transform(String)));

const savedForm = z.object({
  formValues: z.object({
    battle_type: z.enum(BattleType),
    battle_name: z.string(),
    description: z.string(),
    duration: z.string(),
    late_join: z.boolean(),
    terms: z.boolean(),
    quellors_name: z.optional(
      z.object({
        user_id: z.string(),
        email: z.string(),
        username: z.nullish(z.string()),
        avatar_url: z.nullish(z.string()),
      }),
    ),
    entry_fee: typedNumber,
    late_entry_fee: typedNumber,
    max_participants: typedNumber,
    start_date: text,
    end_date: text,
    market_type: z.optional(z.array(z.enum(Market))),
    // A picture of the user's own leaves an empty object here.
    battle_cover: z.catch(text, undefined),
    prize_distribution: z.optional(
      z.array(
        z.object({
          recipient_type: z.enum(PrizeRecipientType),
          place_number: z.optional(z.number()),
          percentage: z.number(),
        }),
      ),
    ),
  }),
  coverBase64: text,
  coverName: text,
  coverType: text,
});

/**
 * A battle that was filled in before and only waits for its payment. It is there once: what cannot
 * be read would otherwise stand in the way at every visit.
 */
export function takeSavedForm(): BattleForm | undefined {
  const saved = deviceStorage.get(SAVED_FORM_KEY);
  if (!saved) return undefined;
  // Removed before it is parsed, so a record that makes the parser throw is gone as well.
  deviceStorage.remove(SAVED_FORM_KEY);
  try {
    const { formValues, coverBase64, coverName, coverType } = savedForm.parse(JSON.parse(saved, nullAsUnset));
    // The order matters: saved values win, and the defaults fill in what the record lacks.
    const form = { ...CREATE_BATTLE_DEFAULTS, ...formValues };
    if (!coverBase64) return form;
    const cover = dataUrlToFile(coverBase64, coverName ?? "cover", coverType ?? "");
    // A picture that is turned down gives up the whole form, not just its cover.
    return isCoverFile(cover) ? { ...form, battle_cover: cover } : undefined;
  } catch {
    return undefined;
  }
}

function nullAsUnset(_key: string, value: unknown): unknown {
  // JSON.parse drops a property whose reviver returns undefined, so a field saved as null passes
  // the schema's optional fields as if it had never been set.
  return value ?? undefined;
}

function dataUrlToFile(dataUrl: string, name: string, type: string): File {
  // atob gives one character per byte, so each char code is a byte from 0 to 255. Text without a
  // comma has no second part and ends as zero bytes, which the next line refuses; atob itself
  // throws on text such as "%%%".
  const bytes = Uint8Array.from(atob(dataUrl.split(",")[1] ?? ""), (letter) => letter.charCodeAt(0));
  if (bytes.length === 0) throw new Error("The picture is empty");
  return new File([bytes], name, { type });
}
