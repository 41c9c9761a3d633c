import { useEffect, useEffectEvent } from "react";
import type { FieldErrors, FieldPath, FieldValues, UseFormTrigger } from "react-hook-form";
import { useLanguage } from "./language";

/** Checks the fields that show an error once more when the language changes, as errors hold their text. */
export function useErrorsInLanguage<Values extends FieldValues>(
  errors: FieldErrors<Values>,
  trigger: UseFormTrigger<Values>,
): void {
  const { language } = useLanguage();
  const checkAgain = useEffectEvent(() => {
    const { root, ...fields } = errors;
    const names = Object.keys(fields) as FieldPath<Values>[];
    if (names.length > 0) void trigger(names);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the language is what the texts depend on
  useEffect(() => checkAgain(), [language]);
}
