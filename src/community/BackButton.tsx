import { ArrowLeft } from "lucide-react";
import { AppRoute } from "../core/routes";
import { useGoBack } from "../core/useGoBack";
import { Button } from "../ui/Button/Button";
import "./BackButton.css";

interface BackButtonProps {
  disabled?: boolean;
  /** Where the page has no other heading, its title. */
  children: string;
}

/** One step back; to the community for those who began on this page. */
export function BackButton({ disabled, children }: BackButtonProps) {
  const goBack = useGoBack(AppRoute.COMMUNITY);
  return (
    <Button
      variant="tertiary"
      size="md"
      className="community-back"
      icon={<ArrowLeft className="icon icon--directional" />}
      disabled={disabled}
      onPress={goBack}
    >
      {children}
    </Button>
  );
}
