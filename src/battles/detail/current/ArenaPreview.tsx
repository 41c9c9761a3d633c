/*
 * Chooses what fills the arena area by early returns, whose order matters: the cover unless the
 * user takes part in a running battle, then a notice on native platforms, then a notice while the
 * arena counts as opened, and otherwise the arena itself in a frame. It keeps no state; whether
 * the arena is open comes from the props, and the callbacks lead in and back.
 */
import { ExternalLink, Swords } from "lucide-react";
import { useTranslation } from "react-i18next";
import { BATTLE_COVER_4 } from "../../../assets/battleCovers";
import { FULL_STAMP_IMAGE } from "../../../assets/battlePictures";
import type { Battle } from "../../../core/api/battles/types";
import { IS_NATIVE_PLATFORM, TRADE_BASE_URL } from "../../../settings";
import { Button } from "../../../ui/Button/Button";
import { BattleCover } from "../../card/BattleCover";
import { codeOf } from "../../codeOf";
import type { BattleFlags } from "../battleFlags";
import "./ArenaPreview.css";

interface ArenaPreviewProps {
  battle: Battle;
  flags: BattleFlags;
  isArenaOpened: boolean;
  onGoToArena: () => Promise<void>;
  onShowPreview: () => void;
}

/** The arena as seen from outside; before the start, the battle's cover. */
export function ArenaPreview({
  battle,
  flags,
  isArenaOpened,
  onGoToArena,
  onShowPreview,
}: ArenaPreviewProps) {
  const { t } = useTranslation();
  const { isJoined, isActive, hasAvailableSpot } = flags;

  // From here on the user has joined and the battle runs. An empty battle_cover falls back to the
  // default picture just as a missing one does, and the stamp is only for those left outside a
  // full battle.
  if (!isJoined || !isActive) {
    return (
      <div className="arena-preview">
        <BattleCover
          src={battle.battle_cover || BATTLE_COVER_4}
          fallback={BATTLE_COVER_4}
          alt="Battle cover"
        />
        {!hasAvailableSpot && !isJoined && (
          <img className="arena-preview__stamp" src={FULL_STAMP_IMAGE} alt="Battle Full" />
        )}
      </div>
    );
  }
  // Asked before isArenaOpened, so on native platforms the notice stays the same after the arena
  // was opened and no frame is loaded.
  if (IS_NATIVE_PLATFORM) {
    return (
      <div className="arena-preview arena-preview__notice">
        <Swords className="icon" aria-hidden />
        <p>{t("battleDetail.battleIsLive" as never, "Battle is LIVE")}</p>
        <Button size="md" variant="secondary" onPress={onGoToArena}>
          {t("battleDetail.openArena" as never, "Open Arena")}
        </Button>
      </div>
    );
  }
  // Takes the place of the frame, which is unmounted until a press calls onShowPreview.
  if (isArenaOpened) {
    return (
      <button type="button" className="arena-preview arena-preview__notice" onClick={onShowPreview}>
        <ExternalLink className="icon" aria-hidden />
        <span>{t("battleDetail.arenaOpenInTab" as never, "Arena open in another tab")}</span>
        <small>{t("battleDetail.clickToShowPreview" as never, "Click to show preview")}</small>
      </button>
    );
  }
  // The frame is kept out of the tab order, so the keyboard reaches the labelled button instead.
  // Encoding keeps the code within one segment of the path.
  return (
    <div className="arena-preview">
      {/* Only to look at: nobody is signed in there, and every press opens the real one. */}
      <iframe
        className="arena-preview__frame"
        src={`${TRADE_BASE_URL}/arena/${encodeURIComponent(codeOf(battle))}`}
        title="Quellors - Trading Platform"
        tabIndex={-1}
      />
      <button
        type="button"
        className="arena-preview__cover"
        aria-label={t("battleDetail.goToArena")}
        onClick={() => void onGoToArena()}
      />
    </div>
  );
}
