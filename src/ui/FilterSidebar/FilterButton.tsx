/*
 * Shows the same button in two shapes: a bare icon on mobile, where the count must go into the
 * accessible label, and a button with visible text elsewhere.
 */
import { SlidersHorizontal } from "lucide-react";
import { useTranslation } from "react-i18next";
import { useIsMobile } from "../../core/useIsMobile";
import { Button } from "../Button/Button";
import { IconButton } from "../IconButton/IconButton";
import "../IconButton/IconButton.css";

interface FilterButtonProps {
  /** How many choices narrow the list, where that is counted. */
  count?: number;
  onPress: () => void;
}

/** Opens a list's filters. */
export function FilterButton({ count = 0, onPress }: FilterButtonProps) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  const icon = <SlidersHorizontal className="icon" />;
  // Zero gives `false`, so neither shape draws a badge.
  const badge = count > 0 && <span className="count">{count}</span>;
  if (isMobile) {
    // A count of 3 is read out after the word for filters; a count of 0 turns into an empty text,
    // whose joining space `trim` removes.
    return (
      <IconButton label={[t("common.filters"), count || ""].join(" ").trim()} onPress={onPress}>
        {icon}
        {badge && <span className="icon-button__count">{badge}</span>}
      </IconButton>
    );
  }
  return (
    <Button variant="tertiary" size="md" icon={icon} onPress={onPress}>
      {badge}
      {t("common.filters")}
    </Button>
  );
}
