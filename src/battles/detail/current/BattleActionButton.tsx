/*
 * Shows the main control of a battle's page, as battleAction chooses it from the flags and the end
 * of late join. Presses go to the entry handed in from above, which the arena preview shares, so
 * opening the arena here changes the preview too.
 */
import { Swords } from "lucide-react";
import { useTranslation } from "react-i18next";
import type { Battle } from "../../../core/api/battles/types";
import { Button } from "../../../ui/Button/Button";
import { type BattleFlags, battleAction } from "../battleFlags";
import { JoinedUpcomingCountdown } from "./BattleCountdown";
import type { BattleEntry } from "./useBattleEntry";
import "../BattleDetailPage.css";

interface BattleActionButtonProps {
  battle: Battle;
  flags: BattleFlags;
  entry: BattleEntry;
}

export function BattleActionButton({ battle, flags, entry }: BattleActionButtonProps) {
  const { t } = useTranslation();
  const action = battleAction(flags, battle.late_join_ends_at);

  switch (action) {
    case "goToArena":
      return (
        <Button size="lg" variant="secondary" action={entry.goToArena}>
          {t("battleDetail.goToArena")}
        </Button>
      );
    // A creator who takes part in the battle sees only the countdown, without the mark of having
    // joined.
    case "waitForStart":
      return (
        <div className="battle-joined">
          {!flags.isMyBattle && (
            <p className="battle-joined__mark">
              <Swords className="icon" aria-hidden />
              {t("battleDetail.uHaveJoined")}
            </p>
          )}
          <p>
            {t("battleDetail.uCanGoToArena")}{" "}
            <JoinedUpcomingCountdown battle={battle} isActive={flags.isActive} />
          </p>
        </div>
      );
    case "closed":
      return (
        <Button size="lg" variant="secondary" disabled>
          {t("battleDetail.registrationClosed")}
        </Button>
      );
    // Serves both "join" and "lateJoin", which differ only in their label. An action added to
    // battleAction without a case of its own would end up here as a join button.
    default:
      return (
        <Button size="lg" action={entry.join}>
          {t(action === "lateJoin" ? "battleItem.lateJoin" : "common.join")}
        </Button>
      );
  }
}
