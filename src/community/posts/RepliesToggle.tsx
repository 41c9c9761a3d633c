/*
 * Draws the button that folds and unfolds replies. It keeps no state: the caller has to change
 * `isExpanded` on a press, and the text follows. While `isLoading` is set, the button is disabled
 * and shows the loading text instead.
 */
import { useTranslation } from "react-i18next";
import { Button } from "../../ui/Button/Button";
import "./PostCard.css";

interface RepliesToggleProps {
  isExpanded: boolean;
  count: number;
  isLoading?: boolean;
  onPress: () => void;
}

/** Folds and unfolds the replies to a post or to a reply. */
export function RepliesToggle({ isExpanded, count, isLoading = false, onPress }: RepliesToggleProps) {
  const { t } = useTranslation();
  const text = t(isExpanded ? "community.topic.hideAllReplies" : "community.topic.showAllReplies", { count });
  return (
    <Button
      variant="tertiary"
      className="post__toggle"
      disabled={isLoading}
      aria-expanded={isExpanded}
      onPress={onPress}
    >
      {isLoading ? t("community.profile.loading") : text}
    </Button>
  );
}
