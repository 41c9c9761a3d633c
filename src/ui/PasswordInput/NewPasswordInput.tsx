/*
 * Puts a password box above a list of rules that are ticked off while the user types. The box
 * writes into the form, the form's value is watched here, and each rule is tested against it anew
 * on every change. The list's id goes to the box as its description, so that screen readers tie
 * the two together.
 */
import { Check, Dot } from "lucide-react";
import { type ComponentProps, useId } from "react";
import { type FieldValues, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { PASSWORD_RULES } from "./passwordRules";
import "./NewPasswordInput.css";
import { PasswordInput } from "./PasswordInput";

type PasswordInputProps<Values extends FieldValues> = ComponentProps<typeof PasswordInput<Values>>;

/** A password to be chosen, with what it needs and already has. */
export function NewPasswordInput<Values extends FieldValues>(
  props: Omit<PasswordInputProps<Values>, "type" | "autoComplete" | "describedBy">,
) {
  const { t } = useTranslation();
  const rulesId = useId();
  const password: string = useWatch({ control: props.control, name: props.name });
  return (
    <div className="new-password">
      <PasswordInput {...props} type="password" autoComplete="new-password" describedBy={rulesId} />
      <ul id={rulesId} className="new-password__rules">
        {Object.entries(PASSWORD_RULES).map(([text, rule]) => {
          // The patterns have no "g" flag, so test keeps no position between renders. "Abcdefg1"
          // meets length, upper, lower and numeral, but not the symbol rule.
          const isMet = rule.test(password);
          return (
            <li key={text} data-met={isMet || undefined}>
              {isMet ? <Check className="icon" /> : <Dot className="icon" />}
              {t(text as keyof typeof PASSWORD_RULES)}
            </li>
          );
        })}
      </ul>
    </div>
  );
}
