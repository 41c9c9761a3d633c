import { useTranslation } from "react-i18next";
import {
  useActiveMissions,
  useCompletedMissions,
  useFreeMissions,
} from "../../core/api/missions/missionQueries";
import type { MissionAttempt } from "../../core/api/missions/types";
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
  const isLoading = free.isLoading || active.isLoading;
  const hasNothing = !isLoading && !completed.isLoading && current.length + finished.length === 0;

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
        <p className="notice">{t(isLoading ? "missions.loading" : "missions.noActive")}</p>
      </StackCarousel>
      <StackCarousel
        title={t("missions.completed")}
        items={finished}
        keyExtractor={({ key }) => key}
        renderItem={(mission) => <MissionCard mission={mission} />}
      >
        <p className="notice">{t(completed.isLoading ? "missions.loading" : "missions.noCompleted")}</p>
      </StackCarousel>
      {hasNothing && <p>{t("missions.joinFromWebPrompt")}</p>}
    </>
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
