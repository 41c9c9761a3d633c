import { useTranslation } from "react-i18next";
import { Button } from "../Button/Button";

interface LoadFailureProps {
  /** What could not be loaded, in the user's words. */
  message: string;
  /** The button is busy while a promise from here runs. */
  onRetry: () => unknown;
  retryLabel?: string;
}

/** Stands where content could not be loaded, so that it never looks as if there were none. */
export function LoadFailure({ message, onRetry, retryLabel }: LoadFailureProps) {
  const { t } = useTranslation();
  return (
    <div className="notice notice--error" role="alert">
      <p>{message}</p>
      <Button variant="quiet" size="md" action={async () => onRetry()}>
        {retryLabel ?? t("common.tryAgain")}
      </Button>
    </div>
  );
}
