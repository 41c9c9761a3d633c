/*
 * Renders a loaded analysis from top to bottom: counts and assessment, statistics, trends, lists
 * of points and the closing words. It holds no state and loads nothing; AiCoachFeedback shows it
 * once there is an analysis and no request is pending or has failed. Classes and icons come from
 * coachClasses, while the pass rate and the rank of the grade reach the style sheet as CSS
 * variables. Empty lists and missing optional parts vanish together with their headings.
 */
import { BicepsFlexed, Lightbulb, ShieldCheck, Signpost, Sparkles, TriangleAlert } from "lucide-react";
import type { CSSProperties, ReactNode } from "react";
import { useTranslation } from "react-i18next";
import type { ScenarioJourneyAnalysis } from "../../../core/api/training/types";
import { gradeRank } from "../gradeRank";
import { passRateClassName, skillRatingClassName, trendClassName, trendIcon } from "./coachClasses";
import "./AiCoachFeedback.css";
import "../../Drawing.css";

/** The coach's words, each verdict with its drawing. */
export function CoachAnalysis({ analysis }: { analysis: ScenarioJourneyAnalysis }) {
  const { t } = useTranslation();
  // The pass rate is a percentage used in three ways: 69.6 sets --lit to "69.6%", prints as 70%
  // and gets no colour class, because the class is chosen before rounding. The grade is reduced to
  // its first letter for the drawing: "B+" has rank 4 of 5. Without a grade its box is left out.
  const { pass_rate_percent: passRate, progress_trends: trends, avg_grade_letter: grade } = analysis;
  // The casts to CSSProperties below are needed because that type does not list custom properties
  // such as --lit and --rank.
  return (
    <section className="ai-coach-feedback">
      <header className="ai-coach-feedback__header">
        <Sparkles className="icon" />
        <h2>{t("provingGrounds.aiCoach.title")}</h2>
        <p>
          {t("provingGrounds.aiCoach.scenariosAnalyzed", {
            completed: analysis.scenarios_completed,
            attempts: analysis.total_attempts,
          })}
        </p>
      </header>
      {analysis.overall_assessment && (
        <p className="ai-coach-feedback__assessment">{analysis.overall_assessment}</p>
      )}
      <dl className="ai-coach-feedback__stats">
        <div
          className={`ai-coach-feedback__skill-rating drawing drawing--stairs ${skillRatingClassName(
            analysis.current_skill_rating,
          )}`}
        >
          <dt>{t("provingGrounds.aiCoach.skillLevel")}</dt>
          <dd>{analysis.current_skill_rating}</dd>
        </div>
        <div className="drawing" style={{ "--lit": `${passRate}%` } as CSSProperties}>
          <dt>{t("provingGrounds.aiCoach.passRate")}</dt>
          <dd className={`figure ${passRateClassName(passRate)}`}>{passRate.toFixed(0)}%</dd>
        </div>
        {grade && (
          <div className="drawing drawing--stairs" style={{ "--rank": gradeRank(grade) } as CSSProperties}>
            <dt>{t("provingGrounds.aiCoach.avgGrade")}</dt>
            <dd>{grade}</dd>
          </div>
        )}
      </dl>
      {trends && (
        <section className="ai-coach-feedback__trends">
          <h3>{t("provingGrounds.aiCoach.progressTrends")}</h3>
          <dl>
            <Trend label={t("provingGrounds.aiCoach.grades")} trend={trends.grade_trend} />
            <Trend label={t("provingGrounds.aiCoach.passRate")} trend={trends.pass_rate_trend} />
            <Trend
              icon={<ShieldCheck className="icon" />}
              label={t("provingGrounds.aiCoach.riskManagement")}
              trend={trends.risk_management_trend}
            />
          </dl>
        </section>
      )}
      <TextList
        icon={<BicepsFlexed className="icon" />}
        title={t("provingGrounds.aiCoach.strengths")}
        texts={analysis.key_strengths}
      />
      <TextList
        icon={<TriangleAlert className="icon" />}
        title={t("provingGrounds.aiCoach.focusAreas")}
        texts={analysis.focus_areas}
      />
      {analysis.next_scenario_recommendation && (
        <section className="ai-coach-feedback__next">
          <h3>
            <Signpost className="icon" />
            {t("provingGrounds.aiCoach.nextScenario")}
          </h3>
          <p>{analysis.next_scenario_recommendation}</p>
        </section>
      )}
      <TextList
        className="ai-coach-feedback__tips"
        icon={<Lightbulb className="icon" />}
        title={t("provingGrounds.aiCoach.tips")}
        texts={analysis.personalized_tips}
        marker={<Lightbulb className="icon" />}
      />
      {analysis.encouragement && (
        <p className="ai-coach-feedback__encouragement">
          <Sparkles className="icon" />
          {analysis.encouragement}
        </p>
      )}
    </section>
  );
}

/**
 * Shows one trend inside a dl. The word picks both icon and class, but is itself printed as it was
 * sent, untranslated. A word that trendClassName does not know, such as "Improving" with a
 * capital, gets the stable look and still shows its own text.
 */
function Trend({ icon, label, trend }: { icon?: ReactNode; label: string; trend: string }) {
  const TrendIcon = trendIcon(trend);
  return (
    <div className={`ai-coach-feedback__trend drawing ${trendClassName(trend)}`}>
      <dt>
        {icon}
        {label}
      </dt>
      <dd>
        <TrendIcon className="icon icon--directional" />
        {trend}
      </dd>
    </div>
  );
}

/**
 * The title has to come translated, while the texts are the coach's own and are shown as they are.
 */
interface TextListProps {
  icon: ReactNode;
  title: string;
  /**
   * Has to be an array, as its length is read at once. Each text is also its React key, so the
   * texts of one list should differ.
   */
  texts: string[];
  /** Before each text. */
  marker?: ReactNode;
  /**
   * Takes the place of the default class and is not added to it: the tips carry only
   * "ai-coach-feedback__tips".
   */
  className?: string;
}

function TextList({ icon, title, texts, marker, className = "ai-coach-feedback__list" }: TextListProps) {
  // Without this an empty list would leave its heading standing over nothing.
  if (texts.length === 0) return null;
  // The same marker element is placed before every text; React allows this, since an element only
  // describes what to render.
  return (
    <section className={className}>
      <h3>
        {icon}
        {title}
      </h3>
      <ul>
        {texts.map((text) => (
          <li key={text}>
            {marker}
            {text}
          </li>
        ))}
      </ul>
    </section>
  );
}
