/*
 * Renders the profile form's username input and, below it, the line that reports the service's
 * answer. Each edit is cleaned first, then resets the check, starts a new one or leaves it alone,
 * and the cleaned text is returned to the input. The form's control holds the value, while the
 * check object comes from the parent.
 */
import { type Control, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import type { useUsernameCheck } from "../../core/api/account/usernameQueries";
import type { FieldProblem } from "../../ui/Field/Field";
import { FormInput } from "../../ui/FormInput/FormInput";
import { UsernameAvailability } from "../prompts/UsernameAvailability";
import { isNewUsername, type ProfileValues, toUsername } from "./profileRules";

interface UsernameFieldProps {
  control: Control<ProfileValues>;
  error?: FieldProblem;
  /** The username that the account has. */
  saved: string | null;
  check: ReturnType<typeof useUsernameCheck>;
  onSuggestionTaken: (username: string) => void;
}

/** The username with the service's word on whether it is free. */
export function UsernameField({ control, error, saved, check, onSuggestionTaken }: UsernameFieldProps) {
  const { t, i18n } = useTranslation();
  const username = useWatch({ control, name: "username" });
  const { checkUsername, reset } = check;

  function edit(text: string): string {
    const username = toUsername(text, i18n.language);
    // Back at the saved name there is nothing to ask, so the check is reset. With "anna" saved,
    // typing "ann" asks the service, while "an" does neither, being under three characters.
    if (username === saved) reset();
    else if (isNewUsername(username, saved)) checkUsername(username);
    return username;
  }

  return (
    <div className="profile__username">
      <FormInput
        control={control}
        name="username"
        label={t("accountSettings.username")}
        placeholder={t("accountSettings.username")}
        // Not "username": a password manager would fill in the login.
        autoComplete="nickname"
        error={error}
        onInputChange={edit}
      />
      <UsernameAvailability
        check={check}
        texts="accountSettings.validation"
        suggestionsLabel={t("accountSettings.validation.usernameSuggestions")}
        isRelevant={isNewUsername(username, saved)}
        onSuggestionTaken={onSuggestionTaken}
      />
    </div>
  );
}
