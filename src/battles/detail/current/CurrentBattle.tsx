import { useTranslation } from "react-i18next";
import { battleDisplayName } from "../../../core/api/battles/battleDisplayName";
import type { Battle } from "../../../core/api/battles/types";
import { useIsMobile } from "../../../core/useIsMobile";
import { BattleFloat } from "../BattleFloat";
import type { BattleFlags } from "../battleFlags";
import { BattleActionsMenu } from "../header/BattleActionsMenu";
import { BattleHeader } from "../header/BattleHeader";
import { BattleSwitcher } from "../header/BattleSwitcher";
import { RankingSection } from "../RankingSection";
import { ArenaPreview } from "./ArenaPreview";
import { BattleActionButton } from "./BattleActionButton";
import { BattleCountdown } from "./BattleCountdown";
import { BattleInfoIcons } from "./BattleInfoIcons";
import { PageGuide } from "./PageGuide";
import { useBattleEntry } from "./useBattleEntry";

/** A battle that is running or still to come. */
export function CurrentBattle({ battle, flags }: { battle: Battle; flags: BattleFlags }) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  const { goToArena, join, isArenaOpened, showPreview } = useBattleEntry(battle, flags);
  const { isActive, isJoined, isPracticeArena, hasAvailableSpot } = flags;

  const action = <BattleActionButton battle={battle} flags={flags} onGoToArena={goToArena} onJoin={join} />;
  return (
    <>
      <BattleHeader battle={battle}>
        {isJoined && <BattleSwitcher currentBattleId={battle.id} />}
      </BattleHeader>
      <div className="battle-page__main">
        <section className="battle-page__about">
          <div className="battle-page__title">
            <h1>
              <bdi>{battleDisplayName(battle.name, t)}</bdi>
            </h1>
            <BattleActionsMenu battle={battle} flags={flags} />
          </div>
          <p className="battle-page__description">{battle.description || "-"}</p>
          {!hasAvailableSpot && !isJoined && <p>{t("battleDetail.registrationClosed")}</p>}
          {!isPracticeArena && <BattleCountdown battle={battle} isActive={isActive} />}
          <BattleInfoIcons battle={battle} isPracticeArena={isPracticeArena} />
        </section>
        <section className="battle-page__arena">
          <ArenaPreview
            battle={battle}
            flags={flags}
            isArenaOpened={isArenaOpened}
            onGoToArena={goToArena}
            onShowPreview={showPreview}
          />
          <PageGuide />
          {!isMobile && action}
        </section>
      </div>
      <RankingSection battle={battle} flags={flags} />
      {isMobile && <BattleFloat>{action}</BattleFloat>}
    </>
  );
}
