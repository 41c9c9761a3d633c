import { Check } from "lucide-react";
import { type Control, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import type { useUsernameCheck } from "../../core/api/account/usernameQueries";
import { Button } from "../../ui/Button/Button";
import type { FieldProblem } from "../../ui/Field/Field";
import { FormInput } from "../../ui/FormInput/FormInput";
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
  const { isChecking, result, checkUsername, reset } = check;

  function edit(text: string): string {
    const username = toUsername(text, i18n.language);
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
      <p role="status" className="profile__availability" data-available={result?.available}>
        {isNewUsername(username, saved) && <Availability isChecking={isChecking} result={result} />}
      </p>
      {result?.available === false && Boolean(result.suggestions?.length) && (
        <div className="profile__suggestions">
          <p>{t("accountSettings.validation.usernameSuggestions")}</p>
          {result.suggestions?.map((suggestion) => (
            <Button
              key={suggestion}
              variant="quiet"
              size="md"
              onClick={() => {
                checkUsername(suggestion);
                onSuggestionTaken(suggestion);
              }}
            >
              {suggestion}
            </Button>
          ))}
        </div>
      )}
    </div>
  );
}

function Availability({
  isChecking,
  result,
}: Pick<ReturnType<typeof useUsernameCheck>, "isChecking" | "result">) {
  const { t } = useTranslation();
  if (isChecking) return t("accountSettings.validation.checkingUsername");
  if (!result) return null;
  if (!result.available) return t("accountSettings.validation.usernameTaken");
  return (
    <>
      <Check className="icon" />
      {t("accountSettings.validation.usernameAvailable")}
    </>
  );
}
