/*
 * Shows the points directory as cards, each with one event and its points in the selected tier.
 * The pills above only report a choice through onSelectTier; the selected tier comes back as a
 * prop and decides which column of each row is read.
 */
import { Star } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Pill } from "../../ui/Pill/Pill";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import { tierName } from "../../ui/TierIcon/tierName";
import type { DirectoryProps } from "./DirectoryTable";
import { DirectoryEvent, DirectoryPoints } from "./directoryCells";
import { TIER_COLUMNS } from "./directoryTiers";
import "./directoryCells.css";
import "./DirectoryCards.css";

/** One tier at a time. */
export function DirectoryCards({ kind, rows, selectedTier, onSelectTier }: DirectoryProps) {
  // Tiers count from 1 and TIER_COLUMNS from 0, hence the + 1 in the pills and in the icon: the
  // third column is tier 3.
  const { t } = useTranslation();
  return (
    <>
      <div className="directory-tiers">
        {TIER_COLUMNS.map((column, index) => (
          <Pill key={column} isSelected={column === selectedTier} onChange={() => onSelectTier(column)}>
            {tierName(index + 1, t)}
          </Pill>
        ))}
      </div>
      <ul>
        {rows.map((row) => (
          <li key={row.eventType} className="directory-row directory-card">
            {kind === "tier" ? (
              <TierIcon tier={TIER_COLUMNS.indexOf(selectedTier) + 1} />
            ) : (
              <Star className="icon" />
            )}
            <span>
              <DirectoryEvent row={row} kind={kind} />
            </span>
            <DirectoryPoints points={row[selectedTier]} />
          </li>
        ))}
      </ul>
    </>
  );
}
