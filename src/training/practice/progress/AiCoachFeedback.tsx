import { Sparkles } from "lucide-react";
import { useEffect, useEffectEvent } from "react";
import { useTranslation } from "react-i18next";
import { useJourneyAnalysis } from "../../../core/api/training/trainingQueries";
import type { ScenarioJourneyAnalysis } from "../../../core/api/training/types";
import { LoadFailure } from "../../../ui/LoadFailure/LoadFailure";
import { Spinner } from "../../../ui/Spinner/Spinner";
import { CoachAnalysis } from "./CoachAnalysis";
import "./AiCoachFeedback.css";

interface AiCoachFeedbackProps {
  hasCompletedAttempts: boolean;
  completedAttemptsCount: number;
  /** The analysis of just these attempts, if it was loaded before. */
  cachedAnalysis: ScenarioJourneyAnalysis | null;
  onAnalysisLoaded: (analysis: ScenarioJourneyAnalysis) => void;
}

/** What the coach makes of all attempts so far. Asked for only when attempts have been added. */
export function AiCoachFeedback({
  hasCompletedAttempts,
  completedAttemptsCount,
  cachedAnalysis,
  onAnalysisLoaded,
}: AiCoachFeedbackProps) {
  const { t } = useTranslation();
  const { data, error, isPending, variables, mutate, mutateAsync } = useJourneyAnalysis();
  const analysis = cachedAnalysis ?? data;

  const load = useEffectEvent(() => {
    // The answer is dropped when the panel has gone or has asked again meanwhile.
    if (!cachedAnalysis) mutate("visit", { onSuccess: onAnalysisLoaded });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another number of attempts asks for another analysis.
  useEffect(() => {
    if (hasCompletedAttempts) load();
  }, [hasCompletedAttempts, completedAttemptsCount]);

  if (!hasCompletedAttempts) return null;
  if (analysis && !isPending && !error) return <CoachAnalysis analysis={analysis} />;
  return (
    <section className="ai-coach-feedback">
      <header className="ai-coach-feedback__header">
        <Sparkles className="icon" />
        <h2>{t("provingGrounds.aiCoach.title")}</h2>
      </header>
      {error ? (
        <LoadFailure
          message={
            variables === "retry"
              ? t("provingGrounds.aiCoach.loadError")
              : "Failed to load analysis. Please try again."
          }
          retryLabel={t("common.retry")}
          // Whoever asked for it gets it, also after a look at another tab.
          onRetry={() => mutateAsync("retry").then(onAnalysisLoaded, () => {})}
        />
      ) : (
        <p className="ai-coach-feedback__waiting" role="status">
          <Spinner />
          {t("provingGrounds.aiCoach.analyzing")}
        </p>
      )}
    </section>
  );
}
