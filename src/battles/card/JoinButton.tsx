import { useTranslation } from "react-i18next";
import { PRACTICE_BATTLE_NAME } from "../../core/api/battles/battleDisplayName";
import type { Battle } from "../../core/api/battles/types";
import { Button } from "../../ui/Button/Button";
import { getJoinButtonState } from "./joinButtonState";
import { toBattleCard } from "./toBattleCard";

interface JoinButtonProps {
  battle: Battle;
  /** The button is busy until it is done. */
  onJoin: (battle: Battle) => Promise<void>;
  /** The page has found the battle closed to this user. */
  isClosed?: boolean;
}

/** What the user can do in a battle now: join it, enter its arena, or neither. */
export function JoinButton({ battle, onJoin, isClosed }: JoinButtonProps) {
  const { t } = useTranslation();
  const { disabled, text } = getJoinButtonState({
    ...toBattleCard(battle),
    joinStatus: battle.join_status ?? "NOT_JOINED",
    battleStatus: battle.battle_status,
    isLateJoin: battle.late_join ?? false,
    isPracticeArena: battle.name === PRACTICE_BATTLE_NAME,
    legacyDisabled: isClosed,
    translate: t,
  });
  const leadsToArena = text === t("battleItem.goToBattle");

  return (
    <Button
      size="md"
      variant={disabled ? "quiet" : leadsToArena ? "secondary" : "primary"}
      disabled={disabled}
      action={() => onJoin(battle)}
    >
      {text}
    </Button>
  );
}
