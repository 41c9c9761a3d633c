/*
 * Shows one battle as a card: time left, cover, key figures and actions. `toBattleCard` turns the
 * battle into display values, from which a few flags are derived, and these decide which parts
 * appear. Presses on join, learn more and the trader count go to the page through the handlers,
 * with the battle as it was received; only the rules are opened from here, through the modal
 * store. The countdown and the profit figure are components of their own, given the battle's id.
 */
import { Clock, Timer } from "lucide-react";
import { useTranslation } from "react-i18next";
import { BATTLE_COVER_4 } from "../../assets/battleCovers";
import { FULL_STAMP_IMAGE } from "../../assets/battlePictures";
import { battleDisplayName, PRACTICE_BATTLE_NAME } from "../../core/api/battles/battleDisplayName";
import type { Battle } from "../../core/api/battles/types";
import { useBattleModalStore } from "../../core/stores/battleModalStore";
import { useDateFormat } from "../../i18n/useDateFormat";
import { Button } from "../../ui/Button/Button";
import { TimeRail } from "../../ui/CountdownTimer/TimeRail";
import { cardDuration } from "../duration";
import { SmallTimer } from "../SmallTimer";
import { BattleCover } from "./BattleCover";
import type { BattleHandlers } from "./battleHandlers";
import { JoinButton } from "./JoinButton";
import { NetPnl } from "./NetPnl";
import { toBattleCard } from "./toBattleCard";
import "./BattleCard.css";

/**
 * The handlers are required, since the card does not join or open anything itself.
 */
interface BattleCardProps extends BattleHandlers {
  battle: Battle;
}

export function BattleCard({ battle, onJoin, onOpen, onShowTraders }: BattleCardProps) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  // Picks a single function from the store, so changes to the modals' other state do not render
  // every card again.
  const openRules = useBattleModalStore((modals) => modals.openBattleRulesModal);
  const { isActive, startDate, endDate, tradersCount, maxParticipants, ...card } = toBattleCard(battle);

  // A practice battle is known by its raw title alone. The comparison has to use that, not the
  // translated `name` below.
  const isPractice = card.title === PRACTICE_BATTLE_NAME;
  // Users who are invited, have asked to join or have not joined do not count here. They get no
  // join button on the card, unless it is the practice battle, and reach the battle through "learn
  // more".
  const isMine = card.joinStatus === "JOINED" || card.joinStatus === "CREATOR";
  // 10 traders of 10 is full. A maximum of 0 does not count as full here, and neither does a
  // practice battle, however many are in it.
  const isFull = !isPractice && maxParticipants > 0 && tradersCount >= maxParticipants;
  // The moment that the countdown and the printed date share: the end of a running battle,
  // otherwise its start. A running battle without an end falls back to its start, and with neither
  // both places show "-".
  const target = (isActive && endDate) || startDate;
  const name = battleDisplayName(card.title, t);
  // Practice comes first, so a running practice battle does not get the live look.
  const look = isPractice ? "battle-card--practice" : isActive ? "battle-card--live" : "";
  const Icon = isActive ? Clock : Timer;

  // A practice card leaves out the time row, the date, the free tag and the full stamp, and shows
  // ∞ as its duration. The profit row needs both a running battle and a user who takes part in it,
  // as there is no result to show otherwise.
  return (
    <article className={`battle-card ${look}`}>
      {!isPractice && (
        <div className="battle-card__time">
          <Icon className="icon" />
          <span>{t(isActive ? "battleItem.endsIn" : "battleItem.startsIn")}</span>
          {target ? <SmallTimer startDate={target} variant="battle-card" battleId={card.id} /> : "-"}
          <TimeRail start={startDate} end={endDate} />
        </div>
      )}
      <div className="battle-card__body">
        <div className="battle-card__cover">
          <BattleCover src={card.backgroundImage} fallback={BATTLE_COVER_4} alt={name} />
          {isFull && <img className="battle-card__full" src={FULL_STAMP_IMAGE} alt="Battle Full" />}
        </div>
        <div className="battle-card__heading">
          {card.isFreeBattle && !isPractice && (
            <span className="tag tag--free">{t("battleCard.freeBattle")}</span>
          )}
          <h3 title={name}>
            <bdi>{name}</bdi>
          </h3>
        </div>
        <dl className="battle-card__details">
          {isActive && isMine && (
            <div className="battle-card__pnl">
              <dt>{t("activeBattle.pnl")}</dt>
              <dd>
                <NetPnl battleId={card.id} stored={card.profitLoss} />
              </dd>
            </div>
          )}
          {!isPractice && (
            <div>
              <dt>{t(isActive ? "battleCard.endDate" : "battleCard.startDate")}</dt>
              <dd>{formatDate(target, "MMM dd • hh:mm a") || "-"}</dd>
            </div>
          )}
          <div>
            <dt>{t("upcomingBattle.duration")}</dt>
            <dd>
              {isPractice ? (
                <span className="figure battle-card__endless">∞</span>
              ) : (
                cardDuration(card.duration, t)
              )}
            </dd>
          </div>
          <div>
            <dt>{t("upcomingBattle.traders")}</dt>
            <dd>
              <button
                type="button"
                className="battle-card__traders"
                aria-label={`${t("upcomingBattle.traders")}: ${tradersCount}`}
                onClick={() => onShowTraders(battle)}
              >
                {tradersCount}
              </button>
            </dd>
          </div>
        </dl>
      </div>
      <div className="battle-card__actions">
        {(isMine || isPractice) && <JoinButton battle={battle} onJoin={onJoin} />}
        <Button size="md" variant="quiet" onPress={() => onOpen(battle)}>
          {t("upcomingBattle.learnMore")}
        </Button>
        <Button size="md" variant="quiet" onPress={() => openRules(card.id)}>
          {t("battleRules.button")}
        </Button>
      </div>
    </article>
  );
}
