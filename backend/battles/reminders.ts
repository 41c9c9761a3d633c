/*
 * Turns the passing of time into events: it tells participants that a battle has begun or ended,
 * pays out prizes and gives reminders before the start. Nothing here runs by itself; each call
 * compares the clock with what was last announced and catches up. The announced status on the
 * battle is what keeps a change from being handled twice.
 */
import { changeBalance } from "../balance";
import { MINUTE, now } from "../clock";
import { type User, users } from "../users";
import { seeded } from "../world";
import { type Battle, battles, statusOf } from "./battles";
import { notify } from "./notifications";
import { rankingOf, rewardOf } from "./trading";

interface Reminder {
  user: User;
  battle: Battle;
  minutes: number;
}

const state = seeded("reminders", () => ({ reminders: [] as Reminder[] }));

/**
 * Makes one entry for each number of minutes, so they fall due separately; an empty list adds
 * nothing.
 */
export function remind(user: User, battle: Battle, minutes: number[]): void {
  state().reminders.push(...minutes.map((each) => ({ user, battle, minutes: each })));
}

/** Prizes and points of a battle that is over. */
function payOut(battle: Battle): void {
  for (const [index, { user }] of rankingOf(battle).entries()) {
    // The ranking counts from 0 and places from 1. The reward is nothing while the battle is not
    // over or when it was cancelled, so this must run after the bell.
    const { money, expPoints, rewPoints } = rewardOf(battle, index + 1);
    user.tierPoints += expPoints;
    user.rewardPoints += rewPoints;
    // Skipped at zero, as each change of balance is also published.
    if (money) changeBalance(user, money);
  }
}

/**
 * Tells the participants of battles that have started or ended since last time, pays out those that
 * have ended, and gives due reminders.
 */
export function announceChanges(): void {
  const { reminders } = state();
  for (const battle of battles()) {
    const status = statusOf(battle);
    // A battle that began and ended between two calls only shows its end here: it is paid out, and
    // no start is announced.
    if (battle.announced === status) continue;
    // Set before anything is paid, so the next call finds both statuses equal and passes over this
    // battle.
    battle.announced = status;
    // Paid before the notifications go out, so the new balance is there when the news of the
    // results arrives.
    if (status === "PAST") payOut(battle);
    const [trigger, title, what] =
      status === "PAST"
        ? ["BATTLE_RESULTS", "The results are in", "has ended"]
        : ["BATTLE_START", "The battle is on", "has started"];
    // Goes through the users and not the participants' ids, as the crowd that fills up battles is
    // not told anything. The payout does include them.
    for (const user of users())
      if (battle.participants.includes(user.userId))
        notify(user, trigger, title, `"${battle.name}" ${what}`, battle);
  }

  // Due once the start is no more than the given minutes away: 15 minutes before a start at 12:00
  // means from 11:45 on.
  const due = reminders.filter(({ battle, minutes }) => battle.startsAt - minutes * MINUTE <= now());
  // Due reminders leave the list before they are sent, so each is given once. They are compared as
  // objects, so two alike still count as two.
  state().reminders = reminders.filter((one) => !due.includes(one));
  for (const { user, battle, minutes } of due)
    notify(user, "BATTLE_REMINDER", "Reminder", `"${battle.name}" starts in ${minutes} minutes`, battle);
}
