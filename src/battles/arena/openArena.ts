import { battleService } from "../../core/api/battles/battleService";
import { missionService } from "../../core/api/missions/missionService";
import { openArenaPath } from "../../core/arena/openArenaPath";
import { codeOf } from "../codeOf";

const ARENA_TOUR_PATH = "/arena/tour";

/**
 * Opens the arena where the user has something to do: a running battle, a mission under way, else
 * the tour. A bought mission is not started here: its clock would run unasked.
 */
export function openArena(): Promise<void> {
  return openArenaPath(mostRelevantPath());
}

async function mostRelevantPath(): Promise<string> {
  const code = (await runningBattle().catch(() => null)) ?? (await runningMission().catch(() => null));
  return code ? `/arena/${code}` : ARENA_TOUR_PATH;
}

async function runningBattle() {
  const { content } = await battleService.getBattles(
    { active: true, joined: true, size: 1, sort: ["endDate,asc"] },
    { staysOnPage: true },
  );
  const battle = content[0];
  return battle && codeOf(battle);
}

async function runningMission() {
  const missions = await missionService.getActiveMissions({ staysOnPage: true });
  return missions.find(({ status, battle_code }) => status === "IN_PROGRESS" && battle_code)?.battle_code;
}
