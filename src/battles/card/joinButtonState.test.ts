/*
 * Goes through the join button's states as a table: join status, whether the battle runs, what
 * differs from the defaults, and the expected result. The clock is fixed, because the late-join
 * window is compared with the current time. Several rows combine conditions to pin down which one
 * wins, such as a practice battle that is also closed.
 */
import { expect, test, vi } from "vitest";
import type { JoinStatus } from "../../core/api/enums";
import { translator } from "../../i18n/translator";
import { getJoinButtonState } from "./joinButtonState";

const NOW = new Date("2026-05-01T12:00:00Z");
const room = { tradersCount: 3, maxParticipants: 10 };
const full = { tradersCount: 10, maxParticipants: 10 };
/**
 * The window ends at exactly the current moment and still counts as open; `lateOver` ends a
 * millisecond earlier and is closed. Together they fix the boundary as inclusive.
 */
const late = { isLateJoin: true, lateJoinEndsAt: NOW };
const lateOver = { isLateJoin: true, lateJoinEndsAt: new Date(NOW.getTime() - 1) };
const practice = { isPracticeArena: true };
const closed = { legacyDisabled: true };

/**
 * `situation` is spread last into the input, so it overrides the defaults, including the `room`
 * figures.
 */
type Case = [status: string, running: boolean, situation: object, disabled: boolean, text: string];

// The last row uses a status the types do not know, to cover the default branch; the cast further
// down lets it through.
test.each<Case>([
  ["NOT_JOINED", false, room, false, "Join"],
  ["NOT_JOINED", false, full, true, "Join"],
  ["NOT_JOINED", false, { tradersCount: 0, maxParticipants: 0 }, true, "Join"],
  ["NOT_JOINED", true, room, true, "Registration closed"],
  ["NOT_JOINED", true, { ...room, ...late }, false, "Late Join"],
  ["NOT_JOINED", true, { ...room, ...lateOver }, true, "Registration closed"],
  ["NOT_JOINED", true, { ...full, ...late }, true, "Registration closed"],
  ["NOT_JOINED", true, { ...full, ...practice }, false, "Join"],
  ["NOT_JOINED", true, { ...practice, ...closed }, true, "Registration closed"],
  ["JOINED", false, closed, true, "Joined"],
  ["JOINED", true, closed, false, "Go to arena"],
  ["CREATOR", false, room, true, "Creator"],
  ["CREATOR", true, room, false, "Go to arena"],
  ["INVITED", false, room, false, "Accept"],
  ["INVITED", true, { ...full, ...late }, true, "Accept"],
  ["INVITED", true, { ...room, ...lateOver }, true, "Registration closed"],
  ["REQUESTED", false, room, true, "Pending"],
  ["DECLINED", true, room, true, "Declined"],
  ["CANCELLED", false, room, true, "Cancelled"],
  ["NEWLY_INVENTED", true, full, false, "Go to arena"],
])("%s, running %s, %o: disabled %s, %s", (joinStatus, isActive, situation, disabled, text) => {
  vi.useFakeTimers({ now: NOW });
  // `battleStatus` says "PAST" in every row, so the running ones pass only if `isActive` has the
  // last word.
  const state = getJoinButtonState({
    ...room,
    joinStatus: joinStatus as JoinStatus,
    battleStatus: "PAST",
    isActive,
    isLateJoin: false,
    lateJoinEndsAt: null,
    isPracticeArena: false,
    translate: translator.t,
    ...situation,
  });
  // Real time returns before the check, so a failing row does not leave the fake clock to the
  // next.
  vi.useRealTimers();
  expect(state).toEqual({ disabled, text });
});
