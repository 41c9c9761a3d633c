import { CircleAlert, CircleCheck } from "lucide-react";
import type { ReactNode } from "react";
import { ActionButton } from "../ui/ActionButton/ActionButton";
import { AuthContainer } from "./AuthContainer";
import "./signIn.css";

interface AuthResultScreenProps {
  type: "success" | "error";
  title: string;
  icon?: ReactNode;
  firstButtonText?: string;
  onFirstButtonClick?: () => void;
  secondButtonText?: string;
  onSecondButtonClick?: () => void;
}

const ICONS = { success: CircleCheck, error: CircleAlert };

/** The last screen of a flow: how it ended, and where to go from there. */
export function AuthResultScreen({
  type,
  title,
  icon,
  firstButtonText,
  onFirstButtonClick,
  secondButtonText,
  onSecondButtonClick,
}: AuthResultScreenProps) {
  const Icon = ICONS[type];
  return (
    <AuthContainer title={title}>
      {icon ?? <Icon className={`icon sign-in__result sign-in__result--${type}`} aria-hidden />}
      {firstButtonText && onFirstButtonClick && (
        // The screen may take the place of a form: the focus goes on here, and the title is read with it.
        <ActionButton autoFocus aria-describedby="sign-in-title" onPress={onFirstButtonClick}>
          {firstButtonText}
        </ActionButton>
      )}
      {secondButtonText && onSecondButtonClick && (
        <ActionButton variant="transparent" onPress={onSecondButtonClick}>
          {secondButtonText}
        </ActionButton>
      )}
    </AuthContainer>
  );
}
