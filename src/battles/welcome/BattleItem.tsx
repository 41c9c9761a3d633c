/*
 * Draws one battle as a list row: cover, linked name, prize, countdown, join button and time rail.
 * The fields come from toBattleCard, while the link and the JoinButton work on the battle itself.
 * The parent decides whether the row counts as active or closed, and nothing here checks this
 * against the dates. A practice battle drops the free tag, the prize, the countdown and the rail.
 */
import { Trophy } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { BATTLE_COVER_4 } from "../../assets/battleCovers";
import { FULL_STAMP_IMAGE } from "../../assets/battlePictures";
import { battleDisplayName, PRACTICE_BATTLE_NAME } from "../../core/api/battles/battleDisplayName";
import type { Battle } from "../../core/api/battles/types";
import { battlePath } from "../../core/routes";
import { TimeRail } from "../../ui/CountdownTimer/TimeRail";
import { BattleCover } from "../card/BattleCover";
import { JoinButton } from "../card/JoinButton";
import { toBattleCard } from "../card/toBattleCard";
import { codeOf } from "../codeOf";
import { SmallTimer } from "../SmallTimer";
import { FreeBattleTag } from "./FreeBattleTag";
import type { WelcomeHandlers } from "./useWelcomeHandlers";
import "./BattleItem.css";

interface BattleItemProps extends Pick<WelcomeHandlers, "onJoin"> {
  battle: Battle;
  isActive: boolean;
  isClosed: boolean;
}

/** A battle on one line; the rail under it is the time it has. */
export function BattleItem({ battle, isActive, isClosed, onJoin }: BattleItemProps) {
  const { t } = useTranslation();
  // The rest object keeps the remaining card fields, of which the cover image and the free flag
  // are read below.
  const { title, startDate, endDate, grandPrize, tradersCount, maxParticipants, ...card } =
    toBattleCard(battle);
  // Compares the raw title, before battleDisplayName turns it into the text on screen, so the
  // check does not depend on the language.
  const isPractice = title === PRACTICE_BATTLE_NAME;
  // A maximum of 0 sets no limit here: 10 of 10 traders is full, while 0 of 0 is not, although 0
  // >= 0 holds.
  const isFull = maxParticipants > 0 && tradersCount >= maxParticipants;
  // An active battle counts down to its end, one that is not active to its start. An empty result
  // makes the row show "-" in place of the timer.
  const target = (isActive && endDate) || startDate;

  return (
    <li className="welcome-battle">
      <div className="welcome-battle__cover">
        <BattleCover src={card.backgroundImage} fallback={BATTLE_COVER_4} alt="" />
        {isFull && <img src={FULL_STAMP_IMAGE} alt="Battle Full" />}
      </div>
      <div className="welcome-battle__about">
        <h3>
          <Link className="row-link" to={battlePath(codeOf(battle))}>
            <bdi>{battleDisplayName(title, t)}</bdi>
          </Link>
        </h3>
        {card.isFreeBattle && !isPractice && <FreeBattleTag />}
        {!isPractice && (
          <span className="welcome-battle__prize">
            <Trophy className="icon" aria-hidden />
            <span className="figure">${grandPrize.toLocaleString("en-US")}</span>
          </span>
        )}
      </div>
      {!isPractice && (
        <div className="welcome-battle__time">
          <span>{t(isActive ? "battleItem.endsIn" : "battleItem.startsIn")}</span>
          {target ? <SmallTimer startDate={target} variant="battle-card" /> : "-"}
        </div>
      )}
      <div className="welcome-battle__action">
        <JoinButton battle={battle} onJoin={onJoin} isClosed={isClosed} />
      </div>
      {!isPractice && <TimeRail start={startDate} end={endDate} />}
    </li>
  );
}
