/*
 * Lets the creator set one opponent by typing, by picking from the results of a search or by a
 * random draw. A single form value, quellors_name, carries it all: text while someone types, a
 * candidate object once one is picked or drawn. The input's text, the query and the selected key
 * are derived from that value, so typing over a chosen opponent turns it back into text and clears
 * the selection.
 */
import { Shuffle } from "lucide-react";
import { useId, useRef, useState } from "react";
import { ComboBox } from "react-aria-components/ComboBox";
import { Input } from "react-aria-components/Input";
import { type Control, useController } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useRandomUser } from "../../core/api/battles/battleQueries";
import type { InviteCandidate } from "../../core/api/battles/types";
import { Button } from "../../ui/Button/Button";
import { describeControl, Field, type FieldProblem } from "../../ui/Field/Field";
import { CandidateList } from "../candidates/CandidateList";
import { useCandidateSearch } from "../candidates/useCandidateSearch";
import { maskEmail } from "../maskEmail";
import type { BattleForm } from "./battleForm";
import "../../ui/Field/Field.css";
import "./DualOpponentField.css";

interface DualOpponentFieldProps {
  control: Control<BattleForm>;
  error?: FieldProblem;
}

/** The one opponent of a dual battle: searched for, or drawn by lot. */
export function DualOpponentField({ control, error }: DualOpponentFieldProps) {
  const { t } = useTranslation();
  const id = useId();
  const frame = useRef<HTMLDivElement>(null);
  const { field } = useController({ control, name: "quellors_name" });
  const { value } = field;
  const [isOpen, setOpen] = useState(false);
  const { mutate: drawUser, isPending, isError } = useRandomUser();
  const opponent = typeof value === "object" ? value : undefined;
  // For a chosen opponent the query is the bare username or email, not the text in the input,
  // which may join the name with a masked email.
  const query = opponent ? opponent.username || opponent.email : opponentText(value).trim();
  // The query is passed on only while the list is open; a closed list hands over an empty one.
  const { found, isSearching } = useCandidateSearch(isOpen ? query : "");
  // An error from the form goes first. A failed draw is reported only while the field is empty, so
  // its message gives way as soon as something is typed.
  const problem = error ?? (isError && !value ? { message: t("common.notFound") } : undefined);

  return (
    <Field
      id={id}
      label={t("createBattle.quellorsName")}
      required
      error={problem}
      className="create-step__wide"
    >
      <div className="dual-opponent">
        <ComboBox
          aria-labelledby={`${id}-label`}
          value={opponent?.user_id ?? null}
          onChange={(userId) => {
            // React Aria reports null when the text matches no option, which allowsCustomValue
            // permits. Nobody is found for it then, and the form keeps what was typed instead of
            // being overwritten.
            const chosen = found.find(({ user_id }) => user_id === userId);
            if (chosen) field.onChange(chosen);
          }}
          items={found}
          inputValue={opponentText(value)}
          onOpenChange={setOpen}
          allowsCustomValue
          menuTrigger={query ? "focus" : "input"}
          allowsEmptyCollection={query !== ""}
        >
          <div ref={frame} className="field__frame" data-invalid={problem ? true : undefined}>
            <Input
              {...describeControl(id, true, problem)}
              ref={field.ref}
              className="field__input"
              placeholder={isPending ? `${t("common.search")}...` : t("createBattle.quellorsName")}
              onChange={(event) => field.onChange(event.target.value.trimStart())}
              onFocus={(event) => event.target.select()}
              onBlur={field.onBlur}
            />
          </div>
          <CandidateList field={frame} isSearching={isSearching} />
        </ComboBox>
        <Button
          variant="quiet"
          size="lg"
          icon={<Shuffle className="icon" />}
          pending={isPending}
          onPress={() => drawUser(undefined, { onSuccess: field.onChange })}
        >
          {t("common.random")}
        </Button>
      </div>
    </Field>
  );
}

/**
 * The text for the input. A string passes unchanged and a missing value becomes an empty string. A
 * candidate gives the username with the masked email in brackets, or whichever of the two there
 * is: ann without an email stays ann.
 */
function opponentText(value: InviteCandidate | string | undefined): string {
  if (typeof value !== "object") return value ?? "";
  const email = maskEmail(value.email);
  return value.username && email ? `${value.username} (${email})` : value.username || email;
}
