import { useEffect, useEffectEvent } from "react";
import { type FieldPath, type FieldValues, type UseFormReturn, useFormState } from "react-hook-form";
import { useLanguage } from "./language";

/** Checks the fields that show an error once more when the language changes, as errors hold their text. */
export function useErrorsInLanguage<Values extends FieldValues>({
  control,
  trigger,
}: Pick<UseFormReturn<Values>, "control" | "trigger">): void {
  const { language } = useLanguage();
  const { errors } = useFormState({ control });
  const checkAgain = useEffectEvent(() => {
    const { root, ...fields } = errors;
    const names = Object.keys(fields) as FieldPath<Values>[];
    if (names.length > 0) void trigger(names);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the language is what the texts depend on
  useEffect(() => checkAgain(), [language]);
}
