import type { UseQueryResult } from "@tanstack/react-query";
import { useTranslation } from "react-i18next";
import {
  useActiveMissions,
  useCompletedMissions,
  useFreeMissions,
} from "../../core/api/missions/missionQueries";
import type { MissionAttempt } from "../../core/api/missions/types";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { StackCarousel } from "../../ui/StackCarousel/StackCarousel";
import "./MissionsTab.css";

const STATUS_KEYS = {
  PURCHASED: "missions.status.readyToStart",
  IN_PROGRESS: "missions.status.inProgress",
  PASS: "missions.status.passed",
  FAIL: "missions.status.failed",
  TIMED_OUT: "missions.status.timedOut",
  ABANDONED: "missions.status.abandoned",
} as const;

export function MissionsTab() {
  const { t } = useTranslation();
  const free = useFreeMissions();
  const active = useActiveMissions();
  const completed = useCompletedMissions();

  const attempts = active.data ?? [];
  const taken = new Set(attempts.map(({ mission_id }) => String(mission_id)));
  const available = (free.data ?? []).filter(({ id }) => !taken.has(String(id)));
  const current = [
    ...available.map(({ id, name, description }) => ({
      key: `mission ${id}`,
      status: t("missions.status.available"),
      name,
      description,
    })),
    ...attempts.map(describeAttempt),
  ];
  const finished = (completed.data ?? []).map(describeAttempt);
  const hasNothing =
    [free, active, completed].every(({ isSuccess }) => isSuccess) && current.length + finished.length === 0;

  function describeAttempt(attempt: MissionAttempt): MissionSummary {
    return {
      key: `attempt ${attempt.id}`,
      status: t(STATUS_KEYS[attempt.status] ?? "missions.status.unknown"),
      name: attempt.mission_name || t("missions.untitled"),
      description: attempt.mission_description,
    };
  }

  return (
    <>
      <StackCarousel
        title={t("missions.active")}
        items={current}
        keyExtractor={({ key }) => key}
        renderItem={(mission) => <MissionCard mission={mission} />}
      >
        <NoMissions queries={[free, active]} emptyMessage={t("missions.noActive")} />
      </StackCarousel>
      <StackCarousel
        title={t("missions.completed")}
        items={finished}
        keyExtractor={({ key }) => key}
        renderItem={(mission) => <MissionCard mission={mission} />}
      >
        <NoMissions queries={[completed]} emptyMessage={t("missions.noCompleted")} />
      </StackCarousel>
      {hasNothing && <p>{t("missions.joinFromWebPrompt")}</p>}
    </>
  );
}

interface NoMissionsProps {
  /** The lists whose missions would stand here. */
  queries: Pick<UseQueryResult, "isLoading" | "isError" | "refetch">[];
  emptyMessage: string;
}

function NoMissions({ queries, emptyMessage }: NoMissionsProps) {
  const { t } = useTranslation();
  const failed = queries.filter(({ isError }) => isError);
  if (queries.some(({ isLoading }) => isLoading)) return <p className="notice">{t("missions.loading")}</p>;
  if (failed.length === 0) return <p className="notice">{emptyMessage}</p>;
  return (
    <LoadFailure
      message={t("missions.failedToLoadMissions")}
      onRetry={() => Promise.all(failed.map(({ refetch }) => refetch()))}
    />
  );
}

interface MissionSummary {
  key: string;
  status: string;
  name: string;
  description?: string | null;
}

function MissionCard({ mission: { status, name, description } }: { mission: MissionSummary }) {
  return (
    <article className="mission-card">
      <span className="tag">{status}</span>
      <h3>{name}</h3>
      <p>{description}</p>
    </article>
  );
}
