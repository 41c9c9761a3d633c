/*
 * Shows one battle's result, with its profit or loss, place, participant count and points, and a
 * link to the battle's page. HistoryDetails draws the content alone and leaves the surrounding
 * frame to its caller, which also supplies onClose for the close button. Nearly everything comes
 * straight from the battle passed in. The place is the exception: usePlace may replace the stored
 * one with a place worked out from participants and metrics, so it can differ from the history
 * row's own number.
 */
import { Star, Trophy, Users, X } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { battleDisplayName } from "../../core/api/battles/battleDisplayName";
import { useBattleParticipants, useParticipantMetrics } from "../../core/api/battles/battleQueries";
import type { BattleHistoryItem } from "../../core/api/battles/types";
import { useRankingProfile } from "../../core/api/ranking/rankingQueries";
import { splitAmount } from "../../core/format/money";
import { formatOrdinal } from "../../core/format/ordinal";
import { AppRoute } from "../../core/routes";
import { useAuth } from "../../core/session/AuthProvider";
import { IconButton } from "../../ui/IconButton/IconButton";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import { livePlace } from "./livePlace";
import { pagePath } from "./pagePath";
import "../../ui/Button/BaseButton.css";
import "../../ui/Button/Button.css";
import "./HistoryDetails.css";

export interface HistoryDetailsProps {
  battle: BattleHistoryItem;
  /** Whose history it is, when not the signed-in user's. */
  accountId?: number;
  onClose: () => void;
}

/** One battle of the history, in its panel or its sheet. */
export function HistoryDetails({ battle, accountId, onClose }: HistoryDetailsProps) {
  const { t } = useTranslation();
  // Until the profile has loaded, or when it carries no tier, the icon is drawn for tier 1.
  const tier = useRankingProfile().data?.levelTier ?? 1;
  const place = usePlace(battle, accountId);
  const { intPart, decPart } = splitAmount(battle.pnl);
  return (
    <>
      <div className="history-details__heading">
        <h2>
          <bdi>{battleDisplayName(battle.battleName, t)}</bdi>
        </h2>
        <IconButton label={t("common.close")} onPress={onClose}>
          <X className="icon" />
        </IconButton>
      </div>
      <dl>
        <div className="history-details__total">
          <dt>{t("tableHeaders.pnl")}</dt>
          <dd className="figure">
            {intPart}
            <small>.{decPart}</small>
          </dd>
        </div>
        <div>
          <dt>
            <Trophy className="icon" />
            <bdi>{t("battlesHistory.rank")}</bdi>
          </dt>
          <dd className="figure">{place ? formatOrdinal(place) : "-"}</dd>
        </div>
        <div>
          <dt>
            <Users className="icon" />
            <bdi>{t("battlesHistory.quellors")}</bdi>
          </dt>
          <dd className="figure">{battle.participantCount || "-"}</dd>
        </div>
      </dl>
      <div className="history-details__points">
        <Link to={AppRoute.POINTS_AND_REWARDS}>
          <span>
            <TierIcon tier={tier} />
            <bdi>{t("battlesHistory.experiencePoints")}</bdi>
          </span>
          <span className="figure figure--profit">{battle.expPoints ?? "-"}</span>
        </Link>
        <Link to={AppRoute.POINTS_AND_REWARDS}>
          <span>
            <Star className="icon" />
            <bdi>{t("battlesHistory.rewardPoints")}</bdi>
          </span>
          <span className="figure figure--profit">{battle.rewPoints ?? "-"}</span>
        </Link>
      </div>
      <Link className="button button--primary" to={pagePath(battle)}>
        {t("battlesHistory.goBattlePage")}
      </Link>
    </>
  );
}

/** The signed-in user's place follows the battle; of another account only the final one is known. */
function usePlace(battle: BattleHistoryItem, accountId?: number) {
  const { user } = useAuth();
  // A given accountId leaves userId undefined, which also empties battleKey and skips livePlace
  // below. An accountId of 0 counts as not given, so the signed-in user's id is used then.
  const userId = accountId ? undefined : user?.userId || user?.id;
  // The battle's code goes before its id as the key, and both queries must get the same key so
  // that participants and metrics describe one battle.
  const battleKey = userId && (battle.battleCode || battle.battleId);
  const { data: participants } = useBattleParticipants(battleKey);
  const { data: metrics } = useParticipantMetrics(battleKey);
  // A live place wins once livePlace returns one; before that, or for another account, the stored
  // placeNumber is used. If livePlace gives 3 and placeNumber is 5, the panel shows third; with
  // accountId set it shows fifth. When neither exists the caller prints a dash.
  return (userId && livePlace(userId, participants, metrics)) || battle.placeNumber;
}
