/*
 * Builds the opened part of a history card: sections for times, trades, profit and loss, and risk,
 * then the failure reason and the coach's feedback where there are any. The figures come from the
 * attempt as they are; what happens here is formatting and the choice of a verdict that marks a
 * figure as good or bad. Section provides the list element and Row the pairs of term and value
 * within it, so a Row belongs inside a Section.
 */
import {
  BicepsFlexed,
  Clock,
  ShieldCheck,
  Sparkles,
  TrendingDown,
  TrendingUp,
  TriangleAlert,
} from "lucide-react";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import type { ScenarioAttempt } from "../../../core/api/training/types";
import { useDateFormat } from "../../../i18n/useDateFormat";
import { formatSignedUsd } from "../trainingFigures";
import "./AttemptDetails.css";

/**
 * The time of day alone, since the card's header already shows the day on which the attempt
 * started.
 */
const TIME = "hh:mm a";

/**
 * Undefined is the neutral verdict: Row then adds no class beyond "figure".
 */
type Verdict = "success" | "error" | undefined;

/** How an attempt went, figure by figure, and what the coach says of it. */
export function AttemptDetails({ id, attempt }: { id: string; attempt: ScenarioAttempt }) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  // Turns undefined into null, so that one test against null below covers both. A rate of 0 passes
  // that test and is shown as "0%"; a test for truthiness would hide the row.
  const stopLoss = attempt.stop_loss_compliance_rate ?? null;
  const takeProfit = attempt.take_profit_compliance_rate ?? null;
  const riskReward = attempt.avg_risk_reward_ratio ?? null;
  // The icon follows total_pnl, where a missing value counts as 0 and so as rising. The closed
  // figure in the same section has a verdict of its own, taken from closed_pnl.
  const PnlIcon = (attempt.total_pnl ?? 0) >= 0 ? TrendingUp : TrendingDown;
  return (
    <div id={id} className="attempt-details">
      <Section icon={<Clock className="icon" />} title={t("provingGrounds.history.timeDetails")}>
        <Row label={t("provingGrounds.history.startTime")}>{formatDate(attempt.started_at, TIME)}</Row>
        {attempt.ended_at && (
          <Row label={t("provingGrounds.history.endTime")}>{formatDate(attempt.ended_at, TIME)}</Row>
        )}
        <Row label={t("provingGrounds.history.attemptNumber")}>{attempt.attempt_number}</Row>
      </Section>
      <Section icon={<TrendingUp className="icon" />} title={t("provingGrounds.history.tradingStats")}>
        <Row label={t("provingGrounds.history.totalTrades")}>{attempt.total_trades}</Row>
        <Row label={t("provingGrounds.history.winningTrades")} verdict="success">
          {attempt.winning_trades}
        </Row>
        <Row label={t("provingGrounds.history.losingTrades")} verdict="error">
          {attempt.losing_trades}
        </Row>
        <Row
          label={t("provingGrounds.history.winRate")}
          verdict={attempt.win_rate_percent >= 50 ? "success" : undefined}
        >
          {attempt.win_rate_percent.toFixed(1)}%
        </Row>
      </Section>
      <Section icon={<PnlIcon className="icon" />} title={t("provingGrounds.history.pnlBreakdown")}>
        <Row label={t("provingGrounds.history.startingEquity")}>
          ${attempt.starting_equity.toLocaleString("en-US")}
        </Row>
        <Row label={t("provingGrounds.history.currentEquity")}>
          ${attempt.current_equity.toLocaleString("en-US")}
        </Row>
        <Row
          label={t("provingGrounds.history.closedPnl")}
          verdict={attempt.closed_pnl >= 0 ? "success" : "error"}
        >
          {formatSignedUsd(attempt.closed_pnl)}
        </Row>
        <Row
          label={t("provingGrounds.history.maxDrawdown")}
          verdict={attempt.max_drawdown_reached > 5 ? "error" : undefined}
        >
          {attempt.max_drawdown_reached.toFixed(2)}%
        </Row>
      </Section>
      <Section icon={<ShieldCheck className="icon" />} title={t("provingGrounds.history.riskManagement")}>
        {stopLoss !== null && (
          <Row label={t("provingGrounds.history.slCompliance")} verdict={stopLossVerdict(stopLoss)}>
            {stopLoss.toFixed(0)}%
          </Row>
        )}
        {takeProfit !== null && (
          <Row
            label={t("provingGrounds.history.tpCompliance")}
            verdict={takeProfit >= 90 ? "success" : undefined}
          >
            {takeProfit.toFixed(0)}%
          </Row>
        )}
        <Row
          label={t("provingGrounds.history.violations")}
          verdict={attempt.total_violations === 0 ? "success" : "error"}
        >
          {attempt.total_violations}
          {attempt.high_priority_violations > 0 && (
            <span className="scenario-history-card__violations-severe">
              {" "}
              ({attempt.high_priority_violations} severe)
            </span>
          )}
        </Row>
        {riskReward !== null && (
          <Row label={t("provingGrounds.history.avgRR")}>1:{riskReward.toFixed(2)}</Row>
        )}
      </Section>
      {attempt.failure_reason && (
        <p className="attempt-details__reason">
          <TriangleAlert className="icon" />
          {attempt.failure_reason}
        </p>
      )}
      <CoachFeedback feedback={attempt.ai_feedback} />
    </div>
  );
}

/**
 * Three bands: success from 90, error below 70, neutral between them. So 95 is a success and 70 is
 * neutral. The rate is compared before rounding: 69.9 is an error although its row prints 70%. The
 * take-profit rate is judged in its row instead and has no error band.
 */
function stopLossVerdict(rate: number): Verdict {
  if (rate >= 90) return "success";
  return rate < 70 ? "error" : undefined;
}

/**
 * The coach's summary with the strengths and improvements below it. Points drops an empty list
 * together with its heading, so a summary alone leaves no bare titles behind.
 */
function CoachFeedback({ feedback }: { feedback: ScenarioAttempt["ai_feedback"] }) {
  const { t } = useTranslation();
  // Missing feedback becomes an empty object and missing lists become empty arrays, so the lengths
  // below can be read without further tests.
  const { summary, strengths = [], improvements = [] } = feedback ?? {};
  // One point is enough to show the section: with no summary, no strengths and one improvement the
  // sum is 1 and the heading appears. Only when all three are empty is nothing rendered.
  if (!summary && strengths.length + improvements.length === 0) return null;
  return (
    <section className="attempt-details__coach">
      <h3>
        <Sparkles className="icon" />
        {t("provingGrounds.history.aiFeedback")}
      </h3>
      {summary && <p>{summary}</p>}
      <Points
        icon={<BicepsFlexed className="icon" />}
        title={t("provingGrounds.history.strengths")}
        texts={strengths}
      />
      <Points
        icon={<TriangleAlert className="icon" />}
        title={t("provingGrounds.history.toImprove")}
        texts={improvements}
      />
    </section>
  );
}

/**
 * What Points and Section have in common. The title has to come translated, as neither of them
 * translates it.
 */
interface TitledProps {
  icon: ReactNode;
  title: string;
}

/**
 * Shows the first two texts at most: of three strengths the third is dropped. The text itself is
 * the React key, so the texts of one list should differ.
 */
function Points({ icon, title, texts }: TitledProps & { texts: string[] }) {
  if (texts.length === 0) return null;
  return (
    <div>
      <h4>
        {icon}
        {title}
      </h4>
      <ul>
        {texts.slice(0, 2).map((text) => (
          <li key={text}>{text}</li>
        ))}
      </ul>
    </div>
  );
}

/**
 * The children land directly in a dl, which is why they have to be Rows or nothing at all, such as
 * the false that a condition leaves behind.
 */
function Section({ icon, title, children }: TitledProps & { children: ReactNode }) {
  return (
    <section>
      <h3>
        {icon}
        {title}
      </h3>
      <dl>{children}</dl>
    </section>
  );
}

/**
 * The div holds a dt and its dd together, a grouping that HTML allows within a dl. The verdict
 * becomes the end of a class name: "error" gives "figure
 * scenario-history-card__detail-value--error", so a new verdict needs a style of that name.
 */
function Row({ label, verdict, children }: { label: string; verdict?: Verdict; children: ReactNode }) {
  return (
    <div>
      <dt>{label}</dt>
      <dd className={verdict ? `figure scenario-history-card__detail-value--${verdict}` : "figure"}>
        {children}
      </dd>
    </div>
  );
}
