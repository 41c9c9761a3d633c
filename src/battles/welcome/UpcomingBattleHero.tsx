/*
 * Presents one upcoming battle in large form: picture, name, countdown, a list of facts and three
 * actions. It reads the battle's raw fields directly, without the card conversion that the list
 * rows use. Joining and opening go to the handlers of the parent, while the rules open through the
 * battle modal store.
 */
import { useTranslation } from "react-i18next";
import { FULL_STAMP_IMAGE, UPCOMING_BATTLE_IMAGE } from "../../assets/battlePictures";
import { battleDisplayName } from "../../core/api/battles/battleDisplayName";
import { detailGrandPrize } from "../../core/api/battles/grandPrize";
import type { Battle } from "../../core/api/battles/types";
import { useBattleModalStore } from "../../core/stores/battleModalStore";
import { useDateFormat } from "../../i18n/useDateFormat";
import { Button } from "../../ui/Button/Button";
import { TimeRail } from "../../ui/CountdownTimer/TimeRail";
import { JoinButton } from "../card/JoinButton";
import { formatBattleDuration } from "../duration";
import { SmallTimer } from "../SmallTimer";
import { FreeBattleTag } from "./FreeBattleTag";
import type { WelcomeHandlers } from "./useWelcomeHandlers";
import "./UpcomingBattleHero.css";

interface UpcomingBattleHeroProps extends WelcomeHandlers {
  battle: Battle;
  /**
   * Already translated by the caller and shown as it is.
   */
  description: string;
}

/** The next battle worth waiting for, led by its clock. */
export function UpcomingBattleHero({ battle, description, onJoin, onOpen }: UpcomingBattleHeroProps) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  // The selector takes just the one action, so other changes in the store do not draw the hero
  // again.
  const openRules = useBattleModalStore((modals) => modals.openBattleRulesModal);
  // A battle without a participant list counts as having no traders.
  const traders = battle.participants?.length ?? 0;
  // A missing or zero maximum means no limit, so such a battle never gets the stamp. With a
  // maximum of 8, 7 traders leave it open and 8 fill it. The second fallback to 0 satisfies the
  // type; the first test has already ruled out null.
  const isFull = Boolean(battle.max_participants) && traders >= (battle.max_participants ?? 0);

  // Pairs of label and value, in the order of display. The label is also the key of its entry, so
  // two facts must not share one. A free battle swaps the entry fee for a "free" pair, which keeps
  // the number of facts at five; otherwise a missing fee reads as $0. A start date that formats to
  // an empty text shows "-".
  const facts = [
    [t("upcomingBattle.grandPrize"), `$${detailGrandPrize(battle).toLocaleString("en-US")}`],
    battle.is_free_battle
      ? [t("battleCard.freeEntry"), t("battleCard.free")]
      : [t("upcomingBattle.entryFee"), `$${battle.entry_fee ?? 0}`],
    [t("upcomingBattle.traders"), traders],
    [t("upcomingBattle.starts"), formatDate(battle.start_date, "MMM d, yyyy, h:mm a") || "-"],
    [t("upcomingBattle.duration"), formatBattleDuration(battle, t)],
  ];

  // The clock counts to the start, while the rail also needs the end to span the battle's whole
  // time. Learn more passes the whole battle to onOpen, whereas the rules modal needs just the id.
  return (
    <article className="welcome-hero">
      <img className="welcome-hero__picture" src={UPCOMING_BATTLE_IMAGE} alt="Battle Background" />
      {isFull && <img className="welcome-hero__full" src={FULL_STAMP_IMAGE} alt="Battle Full" />}
      <div className="welcome-hero__label">
        <span className="status">{t("upcomingBattle.label")}</span>
        {battle.is_free_battle && <FreeBattleTag />}
      </div>
      <h1>
        <bdi>{battleDisplayName(battle.name, t)}</bdi>
      </h1>
      <p className="welcome-hero__description">{description}</p>

      <div className="welcome-hero__clock">
        <span>{t("upcomingBattle.startsIn")}</span>
        <SmallTimer startDate={battle.start_date} battleId={battle.id} />
        <TimeRail start={battle.start_date} end={battle.end_date} />
      </div>

      <dl className="welcome-hero__facts">
        {facts.map(([label, value]) => (
          <div key={label}>
            <dt>{label}</dt>
            <dd>{value}</dd>
          </div>
        ))}
      </dl>
      <div className="welcome-hero__actions">
        <JoinButton battle={battle} onJoin={onJoin} />
        <Button size="md" variant="quiet" onPress={() => onOpen(battle)}>
          {t("upcomingBattle.learnMore")}
        </Button>
        <Button size="md" variant="quiet" onPress={() => openRules(battle.id)}>
          {t("battleRules.button")}
        </Button>
      </div>
    </article>
  );
}
