/*
 * Renders an attempt that is over: verdict, end time, trades, points, tier and, where there is
 * one, the reason for failure. What is shown is derived from the attempt in one pass, with the
 * status deciding the colours, the points and the reason. Feedback is separate: it has its own
 * query and opens a form in a modal that is loaded on demand.
 */
import { ArrowLeftRight, Check, Flag, Layers, type LucideIcon, Star, Timer } from "lucide-react";
import { type CSSProperties, type ReactNode, useState } from "react";
import { useTranslation } from "react-i18next";
import { useMissionFeedback } from "../../core/api/missions/missionQueries";
import type { MissionAttempt } from "../../core/api/missions/types";
import { lazyPart } from "../../core/lazyPart";
import { Button } from "../../ui/Button/Button";
import { LazyModal } from "../../ui/ModalWrapper/LazyModal";
import { failureReasonText } from "./failureReason";
import { MissionSummary } from "./MissionSummary";
import { formatEndedAt, missionStatusKey } from "./missionFigures";
import { MISSION_TIER_COLORS, MISSION_TIER_LABELS } from "./missionTiers";
import "../../ui/caption.css";
import "../card/BattleCard.css";
import "./MissionCard.css";

/**
 * Imported dynamically, so the form's code stays out of the bundle that holds the cards.
 */
const MissionFeedbackModal = lazyPart(() => import("./MissionFeedbackModal"));

/** An attempt that is over: how it ended and what it earned. */
export function CompletedMissionCard({ attempt }: { attempt: MissionAttempt }) {
  const { t } = useTranslation();
  // The defaults apply only to undefined, and keep the sum of wins and losses a number when an
  // attempt comes without them.
  const { status, mission_tier: tier, total_trades, winning_trades = 0, losing_trades = 0 } = attempt;
  // Only PASS counts as success; every other status gets the loss look and no points.
  const isPassed = status === "PASS";
  const verdict = t(missionStatusKey(status));
  const look = isPassed ? "figure--profit" : "figure--loss";
  // An abandoned attempt has no reason to explain, so only FAIL and TIMED_OUT ask for the text. An
  // empty string leaves the paragraph out.
  const reason =
    status === "FAIL" || status === "TIMED_OUT" ? failureReasonText(attempt.failure_reason, t) : "";
  // Amounts that are 0 or missing are dropped by the filter. With 50 experience points and 0
  // reward points one entry remains; with none the card shows "-" and the figure loses its colour.
  const points = isPassed
    ? [
        attempt.exp_points && t("missions.stats.expPoints", { points: attempt.exp_points }),
        attempt.reward_points && t("missions.stats.rewardPoints", { points: attempt.reward_points }),
      ].filter(Boolean)
    : [];
  // The status in lower case becomes part of a class name, TIMED_OUT giving
  // "mission-variant--timed_out", so the style sheet must use the same spelling.
  const classes = [
    "battle-card-container battle-card mission-card mission-variant mission-variant--completed",
    `mission-variant--${status.toLowerCase()}`,
    isPassed ? "active" : "",
  ];

  // The bar under the trades gets the share of wins among decided trades: 6 wins and 2 losses give
  // 6 / 8 = 0.75. It is left out when both are 0, since 0 / 0 would give NaN. A tier without a
  // label is shown as "-".
  return (
    <article className={classes.join(" ")}>
      <div className="battle-card__time">
        <Timer className={isPassed ? "icon active" : "icon"} />
        <span className="mission-card__verdict">{verdict}</span>
        <span className="mission-card__ended">{formatEndedAt(attempt.ended_at)}</span>
      </div>
      <div className="battle-card__body">
        <MissionSummary
          title={attempt.mission_name || t("missions.untitled")}
          tier={tier}
          picture={attempt}
        />
        <dl className="mission-card__result">
          <Detail Icon={ArrowLeftRight} label={t("missions.stats.trades")}>
            {total_trades > 0
              ? t("missions.stats.winsLosses", { wins: winning_trades, losses: losing_trades })
              : "0"}
            {total_trades > 0 && winning_trades + losing_trades > 0 && (
              <div
                className="mission-card__share"
                style={{ "--wins": winning_trades / (winning_trades + losing_trades) } as CSSProperties}
              />
            )}
          </Detail>
          <Detail Icon={Flag} label={t("missions.stats.result")} look={look}>
            {verdict}
          </Detail>
          <Detail Icon={Star} label={t("missions.stats.points")} look={points.length > 0 ? look : ""}>
            {points.join(" · ") || "-"}
          </Detail>
          <Detail Icon={Layers} label={t("missions.stats.tier")}>
            {tier && MISSION_TIER_LABELS[tier] ? (
              <span
                className="mission-card__tier-name"
                style={{ "--tier": MISSION_TIER_COLORS[tier] } as CSSProperties}
              >
                {MISSION_TIER_LABELS[tier]}
              </span>
            ) : (
              "-"
            )}
          </Detail>
        </dl>
        {reason && <p className="mission-card__reason">{reason}</p>}
      </div>
      <div className="battle-card__actions">
        <Feedback attempt={attempt} />
      </div>
    </article>
  );
}

interface DetailProps {
  Icon: LucideIcon;
  label: string;
  /**
   * Class for the value, such as the profit or loss colour; without it the value is plain.
   */
  look?: string;
  children: ReactNode;
}

function Detail({ Icon, label, look, children }: DetailProps) {
  return (
    <div>
      <dt className="caption">
        <Icon className="icon" />
        {label}
      </dt>
      <dd className={look}>{children}</dd>
    </div>
  );
}

/**
 * Shows an empty placeholder while the query is pending, so the button does not flash up for an
 * attempt that already has feedback. A query that failed without data counts as no feedback, and
 * the button appears.
 */
function Feedback({ attempt }: { attempt: MissionAttempt }) {
  const { t } = useTranslation();
  const { data: feedback, isPending } = useMissionFeedback(attempt.id);
  const [isOpen, setOpen] = useState(false);

  // The modal stands outside the three-way choice: it stays mounted when arriving feedback
  // replaces the button that opened it.
  return (
    <>
      {isPending ? (
        <span className="mission-card__sent" />
      ) : feedback ? (
        <span className="mission-card__sent">
          <Check className="icon" />
          {t("missions.feedback.submitted")}
        </span>
      ) : (
        <Button size="md" variant="quiet" onPress={() => setOpen(true)}>
          {t("missions.feedback.leave")}
        </Button>
      )}
      <LazyModal isOpen={isOpen}>
        <MissionFeedbackModal isOpen={isOpen} attempt={attempt} onDismiss={() => setOpen(false)} />
      </LazyModal>
    </>
  );
}
