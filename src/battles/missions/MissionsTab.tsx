/*
 * Shows two rows of missions, the current ones and those that are over, fed by three separate
 * queries. Free and active missions are merged into the first row once neither is pending;
 * completed ones fill the second on their own. Joining from a card stores the mission's id here,
 * so the attempt's card can be recognised when the lists change. Each row handles its own
 * failures: behind its cards if it has some, in place of them if not.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import {
  useActiveMissions,
  useCompletedMissions,
  useFreeMissions,
} from "../../core/api/missions/missionQueries";
import type { Id } from "../../core/api/missions/types";
import { Answer } from "../../ui/Answer/Answer";
import { StackCarousel } from "../../ui/StackCarousel/StackCarousel";
import { ActiveMissionCard } from "./ActiveMissionCard";
import { AvailableMissionCard } from "./AvailableMissionCard";
import { CompletedMissionCard } from "./CompletedMissionCard";
import { currentMissions } from "./currentMissions";
import { WaitingMissions } from "./WaitingMissions";
import "./MissionCard.css";

/** Missions to take, those under way, and the latest that are over. */
export function MissionsTab() {
  const { t } = useTranslation();
  const free = useFreeMissions();
  const active = useActiveMissions();
  const completed = useCompletedMissions();
  // Holds the latest join only, and is compared with the mission_id of an attempt, not with the
  // attempt's own id.
  const [joined, setJoined] = useState<Id>();

  // One list without the other could offer a mission that the user is already in.
  const isWaiting = free.isPending || active.isPending;
  // A failed list is no longer pending, so its data may be undefined here; the missions of the
  // other list can still be shown.
  const current = isWaiting ? [] : currentMissions(free.data, active.data);
  const finished = completed.data ?? [];
  // All three lists must have succeeded: a list that failed does not prove that the user has no
  // missions.
  const hasNothing =
    [free, active, completed].every(({ isSuccess }) => isSuccess) && current.length + finished.length === 0;

  return (
    <>
      <StackCarousel
        title={t("missions.active")}
        items={current}
        keyExtractor={({ key }) => key}
        renderItem={({ mission, attempt }) =>
          attempt ? (
            <ActiveMissionCard attempt={attempt} isJustJoined={attempt.mission_id === joined} />
          ) : (
            <AvailableMissionCard mission={mission} onJoin={setJoined} />
          )
        }
        {...retryAtEnd([free, active])}
      >
        <NoMissions queries={[free, active]} emptyMessage={t("missions.noActive")} />
      </StackCarousel>
      <StackCarousel
        title={t("missions.completed")}
        items={finished}
        keyExtractor={({ id }) => id}
        renderItem={(attempt) => <CompletedMissionCard attempt={attempt} />}
        {...retryAtEnd([completed])}
      >
        <NoMissions queries={[completed]} emptyMessage={t("missions.noCompleted")} />
      </StackCarousel>
      {hasNothing && <p className="missions-prompt">{t("missions.joinFromWebPrompt")}</p>}
    </>
  );
}

type List = Pick<UseQueryResult, "isPending" | "isSuccess" | "isError" | "isFetching" | "refetch">;

/**
 * Only lists that failed are asked again; the others put a plain false into Promise.all, which
 * accepts it.
 */
function retry(lists: List[]): Promise<unknown> {
  return Promise.all(lists.map(({ isError, refetch }) => isError && refetch()));
}

/** A row that lacks the missions of a failed list says so behind its last card. */
function retryAtEnd(lists: List[]) {
  // One failed list is enough. hasMore is then true although no further page exists, because it is
  // what lets the row offer onLoadMore, here used as the retry.
  const hasFailed = lists.some(({ isError }) => isError);
  return {
    hasMore: hasFailed,
    hasFailed,
    isLoadingMore: lists.some(({ isError, isFetching }) => isError && isFetching),
    onLoadMore: () => void retry(lists),
  };
}

interface NoMissionsProps {
  /** The lists whose missions would stand here. */
  queries: List[];
  emptyMessage: string;
}

/**
 * Joins several queries into a single answer for a row without cards. The message for an empty row
 * needs every list to have succeeded, so a failed one is not mistaken for no missions.
 */
function NoMissions({ queries, emptyMessage }: NoMissionsProps) {
  const { t } = useTranslation();
  // isError is true once nothing is pending, even after full success, so it means failure only
  // where data is undefined. If one list has failed and the other is still pending, neither is set
  // and the row goes on waiting.
  const together = {
    data: queries.every(({ isSuccess }) => isSuccess) ? [] : undefined,
    isError: queries.every(({ isPending }) => !isPending),
    refetch: () => retry(queries),
  };
  return (
    <Answer
      of={together}
      waiting={<WaitingMissions />}
      failure={t("missions.failedToLoadMissions")}
      empty={<p className="notice">{emptyMessage}</p>}
    />
  );
}
