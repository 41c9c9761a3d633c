/*
 * Turns the state of a username check into a status line and a list of suggestions to press. It
 * holds no state: the check comes from the caller, which also receives the suggestion taken.
 */
import { useTranslation } from "react-i18next";
import type { useUsernameCheck } from "../../core/api/account/usernameQueries";
import { Button } from "../../ui/Button/Button";
import { Spinner } from "../../ui/Spinner/Spinner";
import "./UsernameAvailability.css";

interface UsernameAvailabilityProps {
  check: ReturnType<typeof useUsernameCheck>;
  /** Where the catalogue holds the texts. */
  texts: "profile" | "accountSettings.validation";
  suggestionsLabel: string;
  /** False while the answer says nothing about what the field holds. */
  isRelevant?: boolean;
  onSuggestionTaken: (username: string) => void;
}

/** The service's word on whether the typed username is free, and what it proposes instead. */
export function UsernameAvailability({
  check: { isChecking, result, checkUsername },
  texts,
  suggestionsLabel,
  isRelevant = true,
  onSuggestionTaken,
}: UsernameAvailabilityProps) {
  const { t } = useTranslation();
  // Has three values: true for free, false for taken, and undefined for no verdict, which covers a
  // running check, no result yet and an answer that is not relevant. The texts compare with true
  // and false for that reason.
  const isAvailable = isRelevant && !isChecking ? result?.available : undefined;
  // Does not depend on isRelevant: after "anna" was found taken, shortening the text to "an" hides
  // the verdict but keeps the proposals.
  const suggestions = !isChecking && result?.available === false ? (result.suggestions ?? []) : [];

  function take(username: string) {
    onSuggestionTaken(username);
    // The caller only puts the name into its field, so the check on it is started here.
    checkUsername(username);
  }

  return (
    <>
      <p role="status" className="username-availability" data-available={isAvailable}>
        {isRelevant && isChecking && (
          <>
            <Spinner />
            {t(`${texts}.checkingUsername`)}
          </>
        )}
        {isAvailable !== undefined && <span aria-hidden="true">{isAvailable ? "✓ " : "✗ "}</span>}
        {isAvailable === true && t(`${texts}.usernameAvailable`)}
        {isAvailable === false && t(`${texts}.usernameTaken`)}
      </p>
      {suggestions.length > 0 && (
        <div className="username-availability__suggestions">
          <p>{suggestionsLabel}</p>
          {suggestions.map((suggestion) => (
            <Button key={suggestion} variant="quiet" size="md" onPress={() => take(suggestion)}>
              {suggestion}
            </Button>
          ))}
        </div>
      )}
    </>
  );
}
