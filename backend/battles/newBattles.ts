/*
 * Tops up the battles that the demo account sees, so that enough are running and to come however
 * far the clock has moved. For each wanted mix of status and relation it counts what exists,
 * builds the difference and adds it to the shared list. A new invitation is also sent out as a
 * notification. Battles are only added here, so calling it again without a change in between adds
 * nothing.
 */
import type { BattleStatus, JoinStatus } from "../../src/core/api/enums";
import { DAY, HOUR, MINUTE } from "../clock";
import type { Random } from "../random";
import { DEMO_EMAIL, findUser } from "../users";
import { seeded } from "../world";
import { battles, buildBattle, joinStatusOf, statusOf } from "./battles";
import { notify } from "./notifications";
import { FURTHER_NAMES } from "./plans";

/** What the demo account always finds, however long the server has been running. */
const WANTED: { status: BattleStatus; relation: JoinStatus; atLeast: number }[] = [
  { status: "ACTIVE", relation: "JOINED", atLeast: 3 },
  { status: "ACTIVE", relation: "NOT_JOINED", atLeast: 3 },
  { status: "UPCOMING", relation: "JOINED", atLeast: 9 },
  { status: "UPCOMING", relation: "NOT_JOINED", atLeast: 2 },
  { status: "UPCOMING", relation: "INVITED", atLeast: 1 },
];

/**
 * The generator itself is the kept state, so each call goes on in the sequence where the last one
 * stopped instead of drawing the same battles again.
 */
const draw = seeded("later battles", (random: Random) => random);

/** Battles end, so new ones take their place. */
export function keepBattlesComing(): void {
  const demo = findUser(DEMO_EMAIL);
  if (!demo) return;
  const random = draw();
  for (const { status, relation, atLeast } of WANTED) {
    // Asks for the exact relation: a battle that the demo account created does not count as
    // joined.
    const isWanted = (battle: ReturnType<typeof buildBattle>) =>
      statusOf(battle) === status && joinStatusOf(battle, demo) === relation;
    // The existing battles are counted once and each round adds one. The plan below must therefore
    // produce a battle that fits the wanted pair.
    for (let count = battles().filter(isWanted).length; count < atLeast; count++) {
      const lasts = random.pick([HOUR, 6 * HOUR, DAY, 3 * DAY]);
      // A running battle gets 10 to 40 per cent of its length behind it, while late entry lasts
      // until half. One of 6 hours began at most 2.4 hours ago and can be joined until hour 3. The
      // list's length in the name tells apart battles that drew the same name; the first one added
      // to the 74 of a new world is "No. 74".
      const plan = {
        name: `${random.pick(FURTHER_NAMES)} No. ${battles().length}`,
        starts: status === "ACTIVE" ? -random.number(0.1, 0.4) * lasts : random.number(20 * MINUTE, 2 * DAY),
        lasts,
        relation,
        lateJoin: lasts / 2,
      };
      const battle = buildBattle(random, plan, demo);
      battles().push(battle);
      // The battle already holds its invitation at this point, which the notification looks up to
      // send along.
      if (relation === "INVITED")
        notify(demo, "BATTLE_INVITE", "You have been invited", `Join "${battle.name}"`, battle);
    }
  }
}
