/*
 * Shows one attempt that is still running, with figures from two sources. The attempt passed in
 * supplies first values, so the card can be drawn before the progress query has answered. Each
 * figure the query then brings takes the place of the attempt's own, and the refresh button runs
 * that same query again. The helpers beside this component turn the merged figures into signed
 * text, a bar length and the arena path, while the caller hands in the summary ready-made.
 */
import { ArrowUpRight, RefreshCw } from "lucide-react";
import type { CSSProperties, ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { useMissionProgress } from "../../core/api/missions/missionQueries";
import type { MissionAttempt } from "../../core/api/missions/types";
import { openArenaPath } from "../../core/arena/openArenaPath";
import { Button } from "../../ui/Button/Button";
import { IconButton } from "../../ui/IconButton/IconButton";
import { MissionClock } from "./MissionClock";
import { missionArenaPath } from "./missionArenaPath";
import { equityFill, formatSignedAmount } from "./missionFigures";
import "../card/BattleCard.css";
import "./MissionCard.css";

interface RunningMissionProps {
  attempt: MissionAttempt;
  summary: ReactNode;
}

/** The card of an attempt under way: the time left above, the money below. */
export function RunningMission({ attempt, summary }: RunningMissionProps) {
  const { t } = useTranslation();
  const { data: progress, isFetching, refetch } = useMissionProgress(attempt.id);
  // When neither source knows an end, this stays undefined and the card is drawn without its
  // clock.
  const endsAt = progress?.endsAt ?? attempt.endsAt;
  // The fallbacks use ?? because 0 is a real figure: a fresh total of 0 must win over an older 35
  // on the attempt, which || would bring back.
  const pnl = progress?.total_pnl ?? attempt.total_pnl;
  // The attempt is not asked for a percentage, so before progress arrives there is no percent
  // text, the bar has length 0 and the empty span takes the profit class.
  const pnlPercent = progress?.pnl_percent;
  const trades = progress?.total_trades ?? attempt.total_trades;
  const winRate = progress?.win_rate_percent ?? attempt.win_rate_percent;
  const drawdown = progress?.max_drawdown_reached ?? attempt.max_drawdown_reached;
  // Formatted ahead of the markup because the stylesheet also receives its number of characters as
  // --length: 1234.5 becomes "+1,234.50", which is 9.
  const amount = formatSignedAmount(pnl);
  // Null for an attempt without a battle code, which disables the button below; the check in its
  // handler also keeps null from openArenaPath.
  const arenaPath = missionArenaPath(attempt);

  return (
    <article className="battle-card battle-card--live mission-card">
      {endsAt !== undefined && <MissionClock attempt={attempt} endsAt={endsAt} />}
      <div className="battle-card__body">
        {summary}
        <div className="mission-card__pnl">
          <span className="mission-card__label">{t("missions.stats.pnl")}</span>
          <span className={`mission-card__percent figure ${gainOrLoss(pnlPercent ?? 0)}`}>
            {typeof pnlPercent === "number" && `${pnlPercent >= 0 ? "+" : ""}${pnlPercent.toFixed(2)}%`}
          </span>
          <IconButton
            label={t("missions.activeMission.refreshStats")}
            isPending={isFetching}
            onPress={() => void refetch()}
          >
            <RefreshCw className="icon" />
          </IconButton>
          <span
            className={`mission-card__amount figure ${gainOrLoss(pnl)}`}
            style={{ "--length": amount.length } as CSSProperties}
          >
            {amount}
          </span>
          <div
            className={pnl >= 0 ? "equity-rail" : "equity-rail equity-rail--loss"}
            style={{ "--fill": `${equityFill(pnlPercent)}%` } as CSSProperties}
            aria-hidden
          />
        </div>
        <dl className="battle-card__details">
          <div>
            <dt>{t("missions.stats.trades")}</dt>
            <dd className="figure">{trades}</dd>
          </div>
          <div>
            <dt>{t("missions.detail.winRate")}</dt>
            <dd className="figure">{Math.round(winRate)}%</dd>
          </div>
          <div>
            <dt>{t("missions.stats.drawdown")}</dt>
            <dd className={drawdown > 0 ? "figure mission-card__drawdown" : "figure"}>
              {drawdown.toFixed(1)}%
            </dd>
          </div>
        </dl>
      </div>
      <div className="battle-card__actions">
        <Button
          size="md"
          variant="secondary"
          disabled={!arenaPath}
          onPress={() => void (arenaPath && openArenaPath(arenaPath))}
        >
          {t("missions.actions.openArena")}
          <ArrowUpRight className="icon icon--directional" />
        </Button>
      </div>
    </article>
  );
}

/**
 * Zero counts as a gain, in step with the pnl >= 0 test that picks the class of the equity rail.
 */
function gainOrLoss(amount: number): string {
  return amount >= 0 ? "figure--profit" : "figure--loss";
}
