/*
 * Lists the duration of a battle and a way to its rules as pairs of label and value. The rules
 * open through the shared modal store by battle id, so this component neither holds nor renders
 * their dialog. Only the duration depends on isPracticeArena.
 */
import { Hourglass, ScrollText } from "lucide-react";
import { useTranslation } from "react-i18next";
import type { Battle } from "../../../core/api/battles/types";
import { useBattleModalStore } from "../../../core/stores/battleModalStore";
import { formatBattleDuration } from "../../duration";
import "../BattleDetailPage.css";
import "../../../ui/caption.css";
import "../../../ui/textLink.css";

interface BattleInfoIconsProps {
  battle: Battle;
  isPracticeArena: boolean;
}

/** What to know before trading. The practice battle has no end worth telling. */
export function BattleInfoIcons({ battle, isPracticeArena }: BattleInfoIconsProps) {
  const { t } = useTranslation();
  // Selects the one action instead of the whole store, so that other modals opening or closing
  // need not render this again.
  const openRules = useBattleModalStore((modals) => modals.openBattleRulesModal);
  // The icons are hidden from screen readers, since the text beside them already names each row.
  return (
    <dl className="battle-info">
      {!isPracticeArena && (
        <div>
          <dt className="caption">
            <Hourglass className="icon" aria-hidden />
            {t("battleDetail.info.duration")}
          </dt>
          <dd>{formatBattleDuration(battle, t)}</dd>
        </div>
      )}
      <div>
        <dt className="caption">
          <ScrollText className="icon" aria-hidden />
          {t("battleRules.button")}
        </dt>
        <dd>
          <button
            type="button"
            className="text-link battle-info__rules"
            title={t("battleDetail.rulesTooltip")}
            onClick={() => openRules(battle.id)}
          >
            View
          </button>
        </dd>
      </div>
    </dl>
  );
}
