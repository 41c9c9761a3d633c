import { queryOptions, useMutation, useQueries, useQuery } from "@tanstack/react-query";
import { IS_PHONE_APP } from "../../../settings";
import { describeError } from "../../describeError";
import { queryClient } from "../../queryClient";
import { trainingService } from "./trainingService";
import type { Id, SkillLevel } from "./types";

const trainingKeys = {
  record: (userId: Id | undefined) => ["training", "record", userId],
  scenarios: ["training", "scenarios"],
  videos: (level: SkillLevel, language: string) => ["training", "videos", level, language],
};

/** An attempt ends in the arena, unseen by this client: each visit asks anew, and once. */
const EACH_VISIT = { staleTime: Number.POSITIVE_INFINITY, gcTime: 0, retry: false };

/** The latest attempts of the user, and how far they have led. */
export function useTrainingRecord(userId: Id | undefined) {
  return useQuery({
    ...EACH_VISIT,
    queryKey: trainingKeys.record(userId),
    queryFn: () =>
      logged(
        "Failed to load scenario data:",
        Promise.all([trainingService.getScenarioAttemptHistory(20), trainingService.getProgression()]),
      ).then(([attempts, progression]) => ({ attempts, progression })),
    enabled: userId !== undefined,
  });
}

/** The scenarios, and what decides which of them the user can start. */
export function useScenarios() {
  return useQuery({
    ...EACH_VISIT,
    queryKey: trainingKeys.scenarios,
    // Whoever comes back from the arena may have ended the attempt there.
    refetchOnWindowFocus: "always",
    queryFn: async () => {
      const [scenarios, progression, activeAttempt, session, levelAccess] = await logged(
        "Failed to load scenario data:",
        Promise.all([
          trainingService.listScenarios(),
          trainingService.getProgression(),
          trainingService.getActiveAttempt(),
          trainingService.getActiveSession(),
          // Nothing is sold in the phone app, levels included.
          IS_PHONE_APP ? null : trainingService.getLevelAccessStatus(),
        ]),
      );
      return { scenarios, progression, activeAttempt, battleCode: session?.battle_code, levelAccess };
    },
  });
}

/** After a start, whatever came of it: which attempt runs now decides what can be started next. */
export async function askForScenariosAnew(): Promise<void> {
  await queryClient.invalidateQueries({ queryKey: trainingKeys.scenarios });
}

/** The videos of a level. The list of before shows at once, while a newer one is asked for. */
function videosQuery(level: SkillLevel, language: string) {
  return queryOptions({
    queryKey: trainingKeys.videos(level, language),
    queryFn: () => trainingService.getVideos(level, language),
    staleTime: 0,
    retry: false,
  });
}

export function useVideos(level: SkillLevel, language: string) {
  return useQuery(videosQuery(level, language));
}

/** How many videos each of the levels has; nothing until all are counted. */
export function useVideoCounts(levels: SkillLevel[], language: string): number[] | undefined {
  return useQueries({
    queries: levels.map((level) => videosQuery(level, language)),
    combine: (lists) => {
      const counts = lists.flatMap(({ data }) => data?.length ?? []);
      return counts.length === levels.length ? counts : undefined;
    },
  });
}

/** The coach's look back. It takes its time, so whoever asks keeps the answer. */
export function useJourneyAnalysis() {
  return useMutation({
    mutationFn: (_occasion: "visit" | "retry") =>
      logged("Failed to load scenario journey analysis:", trainingService.getScenarioJourneyAnalysis()),
  });
}

function logged<Answer>(failure: string, answer: Promise<Answer>): Promise<Answer> {
  return answer.catch((error) => {
    console.error(failure, describeError(error));
    throw error;
  });
}
