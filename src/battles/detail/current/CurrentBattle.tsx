/*
 * Lays out the page of a battle that is not over: header, description and clock, arena, ranking.
 * It keeps no state of its own; the flags decide which parts appear. The entry is made further up
 * and goes to both the preview and the action button, which keeps the two in step.
 */
import { useTranslation } from "react-i18next";
import { battleDisplayName } from "../../../core/api/battles/battleDisplayName";
import type { Battle } from "../../../core/api/battles/types";
import { useIsMobile } from "../../../core/useIsMobile";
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
import type { BattleEntry } from "./useBattleEntry";
import "../BattleDetailPage.css";

interface CurrentBattleProps {
  battle: Battle;
  flags: BattleFlags;
  /**
   * Has to be the one BattleDetailPage made. A second call of useBattleEntry would hold its own
   * isArenaOpened, and the preview would miss a press on the floating button.
   */
  entry: BattleEntry;
}

/** A battle that is running or still to come. */
export function CurrentBattle({ battle, flags, entry }: CurrentBattleProps) {
  const { t } = useTranslation();
  // On mobile the action button is left out below, because BattleDetailPage puts it in BattleFloat
  // under the opposite condition. Change both together, or the button shows twice or not at all.
  const isMobile = useIsMobile();
  const { goToArena, isArenaOpened, showPreview } = entry;
  // BattleDetailPage keeps signed-in users who have not joined away from here, so under it
  // isJoined is false only when there is no user. Such a visitor reads that registration is closed
  // once the battle is full.
  const { isActive, isJoined, isPracticeArena, hasAvailableSpot } = flags;

  return (
    <>
      <BattleHeader battle={battle}>
        {isJoined && <BattleSwitcher currentBattleId={battle.id} />}
      </BattleHeader>
      <div className="battle-page__main">
        <section className="battle-page__about">
          <div className="battle-page__title">
            <h1>{battleDisplayName(battle.name, t)}</h1>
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
          {!isMobile && <BattleActionButton battle={battle} flags={flags} entry={entry} />}
        </section>
      </div>
      <RankingSection battle={battle} flags={flags} />
    </>
  );
}
