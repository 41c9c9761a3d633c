import { battleService } from "../../core/api/battles/battleService";
import { missionService } from "../../core/api/missions/missionService";
import { openArenaPath } from "../../core/arena/openArenaPath";

const ARENA_TOUR_PATH = "/arena/tour";

/** Opens the arena where the user has something to do: a running battle, a mission, else the tour. */
export function openArena(): Promise<void> {
  return openArenaPath(mostRelevantPath());
}

async function mostRelevantPath(): Promise<string> {
  const code = (await runningBattle().catch(() => null)) ?? (await openMission().catch(() => null));
  return code ? `/arena/${code}` : ARENA_TOUR_PATH;
}

async function runningBattle() {
  const { content } = await battleService.getBattles({
    active: true,
    joined: true,
    size: 1,
    sort: ["endDate,asc"],
  });
  const battle = content[0];
  return battle?.battle_code || battle?.id;
}

/** The mission under way, else a bought one, which starts with this. */
async function openMission() {
  const missions = await missionService.getActiveMissions();
  const running = missions.find(({ status, battle_code }) => status === "IN_PROGRESS" && battle_code);
  if (running) return running.battle_code;
  const bought = missions.find(({ status }) => status === "PURCHASED");
  return bought && (await missionService.startMission(bought.id)).battle_code;
}
