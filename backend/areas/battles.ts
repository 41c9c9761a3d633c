/*
 * Serves lists and details of battles and the steps people take around them: searching for
 * opponents, inviting, requesting, joining, declining and creating. Battles are live objects taken
 * from battles() or findBattle and changed in place, and battleRecord turns them into the client's
 * format with fields that depend on who is asking. Changes of invitation status go through
 * setInvitation, which keeps one invitation per user and battle and publishes updates to existing
 * ones. Joining or creating also moves money, with the balance checked before the charge. Control
 * commands shift a battle's times or fields directly, without the rules that bind the ordinary
 * routes.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type {
  BattleCover,
  BattleInvitation,
  BattleParticipant,
  Battle as BattleRecord,
  BattleResults,
  InviteCandidate,
  ParticipantMetrics,
} from "../../src/core/api/battles/types";
import { changeBalance } from "../balance";
import {
  type Battle,
  battles,
  coverUrl,
  durationText,
  findBattle,
  invitation,
  joinStatusOf,
  MARKETS,
  paceFor,
  participantsOf,
  STARTING_EQUITY,
  statusOf,
  takesPart,
} from "../battles/battles";
import { invitationStatus, notify } from "../battles/notifications";
import { announceChanges } from "../battles/reminders";
import { closedDeals, dealRecord, rankingOf, resultOf, rewardOf } from "../battles/trading";
import { DAY, HOUR, now } from "../clock";
import { command } from "../control";
import { endpoint, pageOf, texts, upload, wholeNumber } from "../endpoint";
import { fail, failPlain, found } from "../errors";
import { publish } from "../live";
import type { Random } from "../random";
import { DEMO_EMAIL, findUser, tierOf, type User, users } from "../users";
import { seeded } from "../world";

/**
 * One random generator shared by invitations, battle ids and the random opponent, so each draw
 * affects the ones that follow.
 */
const draw = seeded("new battles", (random: Random) => random);

/**
 * A filter left out doesn't restrict the list. Strictness means a misspelt one is rejected rather
 * than silently ignored.
 */
const filters = z.strictObject({
  upcoming: z.boolean().optional(),
  active: z.boolean().optional(),
  joined: z.boolean().optional(),
  name: z.string().optional(),
  startDateFrom: z.iso.datetime({ offset: true }).optional(),
  startDateTo: z.iso.datetime({ offset: true }).optional(),
  marketTypes: z.array(z.enum(["all", ...MARKETS])).optional(),
  durations: z.array(z.enum(["MID", "SLOW", "LONG_TERM"])).optional(),
  entryFeeFrom: z.number().optional(),
  entryFeeTo: z.number().optional(),
  participantsFrom: z.number().optional(),
  participantsTo: z.number().optional(),
  lateJoin: z.boolean().optional(),
});

/** Lists of battles, one battle, and what people do with it before it starts. */
export default function battlesArea(app: FastifyInstance): void {
  endpoint(
    app,
    "POST battles",
    {
      query: z.strictObject({
        page: wholeNumber.optional(),
        size: wholeNumber.optional(),
        sort: texts.optional(),
      }),
      body: filters,
    },
    ({ user, query: { page, size = 20, sort }, body }) => {
      // The filter makes a new array, which sorted may then reorder without touching the shared
      // list of battles.
      const chosen = battles().filter((battle) => matches(battle, user, body));
      // Sorting comes before paging, so pages follow one another in the order asked for. Only the
      // first sort entry is used.
      return pageOf(
        sorted(chosen, sort?.[0]).map((battle) => battleRecord(battle, user)),
        page,
        size,
      );
    },
  );
  endpoint(
    app,
    "GET battles/top-active-by-prize",
    { query: z.strictObject({ limit: wholeNumber }) },
    ({ user, query }) =>
      battles()
        .filter((battle) => statusOf(battle) === "ACTIVE" && battle.type === "PUBLIC")
        .sort((a, b) => b.prizeAmount - a.prizeAmount)
        .slice(0, query.limit)
        .map((battle) => battleRecord(battle, user)),
  );

  endpoint(app, "GET battles/:id", {}, ({ user, params }) => {
    const battle = findBattle(params.id);
    // Battles that aren't public open up to everybody once they are over. Until then only users
    // with some join status may see them; others get a 409 with the battle's type, so the answer
    // tells what kind of battle was refused.
    const isOpen = battle.type === "PUBLIC" || statusOf(battle) === "PAST";
    if (!isOpen && joinStatusOf(battle, user) === "NOT_JOINED") failPlain(409, battle.type);
    return battleRecord(battle, user);
  });
  endpoint(app, "GET battles/:id/participants", {}, ({ params }) =>
    participantsOf(findBattle(params.id)).map(
      (user): BattleParticipant => ({
        userId: user.userId,
        accountId: user.accountId,
        email: user.email,
        username: user.username,
        avatarUrl: user.avatarUrl,
        country: user.country,
        rank: tierOf(user.tierPoints).tier,
      }),
    ),
  );
  endpoint(app, "GET battles/:id/participant-metrics", {}, ({ params }): ParticipantMetrics[] => {
    const battle = findBattle(params.id);
    // The ranking is in order of place, so the index plus 1 is the place that rewardOf needs.
    // Taking user out of the result keeps the whole user record from being spread into the
    // response; userInfo picks the fields to show.
    return rankingOf(battle).map(({ user, ...result }, index) => {
      const { money, expPoints, rewPoints } = rewardOf(battle, index + 1);
      return {
        pzqUserId: user.userId,
        isCreator: user.userId === battle.createdBy,
        ...result,
        userInfo: {
          online: user.online,
          username: user.username ?? "",
          country: user.country,
          countryCode: user.countryCode,
          avatarUrl: user.avatarUrl,
          rank: tierOf(user.tierPoints).tier,
          expPoints,
          rewPoints,
          battleReward: money,
          profit: result.closedPnl,
        },
      };
    });
  });
  endpoint(app, "GET battles/:id/results", {}, ({ user, params }): BattleResults => {
    const battle = findBattle(params.id);
    const ranking = rankingOf(battle);
    // Someone who didn't take part gets index -1: result is undefined, the place becomes null, and
    // equity and profit fall back to 0.
    const index = ranking.findIndex((one) => one.user === user);
    const result = ranking[index];
    const { money, expPoints, rewPoints } = rewardOf(battle, index + 1);
    return {
      place: result ? index + 1 : null,
      totalWining: money,
      equity: result?.equity ?? 0,
      closedPnl: result?.closedPnl ?? 0,
      expPoints,
      rewPoints,
    };
  });
  endpoint(
    app,
    "GET battles/:id/orders",
    { query: z.strictObject({ accountId: wholeNumber, status: z.literal("closed").optional() }) },
    ({ params, query }) => {
      const battle = findBattle(params.id);
      // The search covers only this battle's participants, so an account that exists but didn't
      // take part fails like an unknown one.
      const trader = participantsOf(battle).find((user) => user.accountId === query.accountId);
      return closedDeals(battle, found(trader, "Account").userId).map(dealRecord);
    },
  );
  endpoint(
    app,
    "GET battles/is_user_creator/:id",
    {},
    ({ user, params }) => findBattle(params.id).createdBy === user.userId,
  );

  endpoint(app, "GET covers/defaults", {}, (): BattleCover[] =>
    Array.from({ length: 12 }, (_, index) => ({ url: coverUrl(index + 1) })),
  );
  endpoint(
    app,
    "POST covers/upload/:id",
    { multipart: true, body: z.strictObject({ file: upload }) },
    ({ params, body }) => {
      findBattle(params.id).cover = body.file.url;
    },
  );

  addInvitations(app);
  addCreation(app);
  addCommands(app);
}

function addInvitations(app: FastifyInstance): void {
  endpoint(
    app,
    "GET profiles/search",
    { query: z.strictObject({ query: z.string() }) },
    ({ user, query }) => {
      const text = query.query.toLowerCase();
      // Usernames match anywhere and e-mail addresses only from their start. A user without a
      // username can still be found by address. Unverified users and the caller are left out, and
      // at most 10 are returned.
      return users()
        .filter((one) => one !== user && one.isVerified)
        .filter((one) => one.username?.toLowerCase().includes(text) || one.email.startsWith(text))
        .slice(0, 10)
        .map(candidate);
    },
  );
  endpoint(app, "GET profiles/random", {}, ({ user }) =>
    candidate(draw().pick(users().filter((one) => one !== user && one.username))),
  );

  endpoint(
    app,
    "POST battles/invitation/:id/send-batch",
    { body: z.strictObject({ userIds: z.array(z.string()).min(1) }) },
    ({ user, params, body }) => {
      const battle = findBattle(params.id);
      // Each guest gets the invitation first and then the notification. Someone invited before
      // keeps the same invitation, with its status set back to INVITED.
      return body.userIds.map((userId) => {
        const guest = found(
          users().find((one) => one.userId === userId),
          "User",
        );
        const sent = setInvitation(battle, guest, "INVITED");
        notify(
          guest,
          "BATTLE_INVITE",
          "You have been invited",
          `${user.username} invites you to "${battle.name}"`,
          battle,
        );
        return invitationRecord(sent);
      });
    },
  );

  endpoint(
    app,
    "POST battles/invitation/:id/request",
    { body: z.strictObject({ promo_code: z.string().optional() }) },
    ({ user, params, body }) => {
      const battle = findBattle(params.id);
      const wasInvited = joinStatusOf(battle, user) === "INVITED";
      // This check has to come before the charge, otherwise a second request would collect the fee
      // again and list the user twice.
      if (takesPart(battle, user)) return fail(400, "You are already participating in this battle");
      if (battle.participants.length >= battle.maxParticipants) return fail(400, "Battle is full");
      const isLate = now() >= battle.startsAt;
      // Joining after the start needs an open late-join window. A battle without one compares with
      // 0, so it is closed as soon as it starts.
      if (isLate && now() > (battle.lateJoin?.endsAt ?? 0)) return fail(400, "Battle already started");
      // Without an invitation, a battle that isn't public only records a request. No money moves
      // and the user isn't a participant yet.
      if (battle.type !== "PUBLIC" && !wasInvited)
        return invitationRecord(setInvitation(battle, user, "REQUESTED"));

      const fee = body.promo_code ? 0 : isLate ? (battle.lateJoin?.fee ?? 0) : battle.entryFee;
      // All refusals lie before this point or on it, so the steps below run together: charge,
      // prize, participant, status. With a fee of 20 and a balance of 50, the user keeps 30 and
      // the prize grows by 20.
      if (fee > user.balance) return fail(400, "Insufficient balance");
      changeBalance(user, -fee);
      battle.prizeAmount += fee;
      battle.participants.push(user.userId);
      return invitationRecord(setInvitation(battle, user, "JOINED"));
    },
  );

  endpoint(app, "POST battles/invitation/:id/decline", {}, ({ user, params }) => {
    const battle = findBattle(params.id);
    // Only an open invitation can be declined; a request or an earlier refusal gets the same error
    // as no invitation.
    if (joinStatusOf(battle, user) !== "INVITED") return fail(400, "Invitation expired");
    return invitationRecord(setInvitation(battle, user, "DECLINED"));
  });
}

function addCreation(app: FastifyInstance): void {
  // Amounts may arrive as text or as numbers; both end up as numbers, which matters below, where
  // adding to a string would join the digits.
  const amount = z.union([z.string(), z.number()]).transform(Number);
  const person = z.object({ user_id: z.string() });
  const body = z.strictObject({
    battle_type: z.enum(["PUBLIC", "PRIVATE", "DUAL"]),
    battle_name: z.string().min(1),
    quellors_name: person.optional(),
    entry_fee: amount,
    description: z.string(),
    start_date: z.string(),
    duration: z.string(),
    end_date: z.string().optional(),
    max_participants: amount.optional(),
    late_join: z.boolean(),
    late_entry_fee: amount.optional(),
    market_type: z.array(z.enum(MARKETS)),
    battle_cover: z.string(),
    terms: z.literal(true),
    prize_distribution: z.array(
      z.strictObject({
        recipient_type: z.enum(["PLACE", "PLATFORM", "CREATOR"]),
        place_number: z.number().optional(),
        percentage: z.number(),
      }),
    ),
  });
  endpoint(app, "POST battles/battle", { body }, ({ user, body: plan }) => {
    // The creator pays their own entry fee plus a fixed 10. With a fee of 25 they are charged 35,
    // while the prize starts at 25.
    const cost = plan.entry_fee + 10;
    if (cost > user.balance) return fail(400, "Insufficient balance");
    changeBalance(user, -cost);
    const startsAt = Date.parse(plan.start_date);
    // Without an end date the battle lasts one hour.
    const endsAt = plan.end_date ? Date.parse(plan.end_date) : startsAt + HOUR;
    const id = draw().uuid();
    // The creator is the first participant, so their own entry takes up one of the places; a DUAL
    // battle has 2, others 10 unless the plan says otherwise. Late joining closes halfway: a
    // battle from 10:00 to 14:00 accepts latecomers until 12:00, at the ordinary fee if no late
    // fee is given.
    const battle: Battle = {
      id,
      code: id.slice(0, 7).toUpperCase(),
      name: plan.battle_name,
      description: plan.description,
      type: plan.battle_type,
      isCancelled: false,
      startsAt,
      endsAt,
      duration: plan.duration || durationText(endsAt - startsAt),
      lateJoin: plan.late_join
        ? { endsAt: startsAt + (endsAt - startsAt) / 2, fee: plan.late_entry_fee ?? plan.entry_fee }
        : null,
      entryFee: plan.entry_fee,
      isFree: false,
      prizeAmount: plan.entry_fee,
      prizes: plan.prize_distribution,
      participants: [user.userId],
      invitations: [],
      maxParticipants: plan.battle_type === "DUAL" ? 2 : (plan.max_participants ?? 10),
      createdBy: user.userId,
      cover: plan.battle_cover || null,
      hasChat: true,
      markets: plan.market_type,
      pace: paceFor(endsAt - startsAt),
      announced: "UPCOMING",
    };
    battles().push(battle);
    // When no opponent is named the id is undefined and matches nobody, so no invitation is made.
    const opponent = users().find((one) => one.userId === plan.quellors_name?.user_id);
    if (opponent) setInvitation(battle, opponent, "INVITED");
    return battleRecord(battle, user);
  });
}

function addCommands(app: FastifyInstance): void {
  const empty = z.strictObject({});
  command(
    app,
    "battles/:id/start",
    "the battle (id or code) starts now and keeps its length",
    empty,
    (_, params) => {
      const battle = findBattle(params.id);
      // The end has to move first, because the shift is measured from the old start. A battle
      // planned for 12:00 to 15:00 and started at 10:00 moves by minus two hours and ends at
      // 13:00.
      battle.endsAt += now() - battle.startsAt;
      battle.startsAt = now();
    },
  );
  command(app, "battles/:id/end", "the battle ends now", empty, (_, params) => {
    const battle = findBattle(params.id);
    // The start is pulled back to at least an hour ago, so that a battle that hadn't begun still
    // starts before it ends. One that has run longer keeps its start.
    battle.startsAt = Math.min(battle.startsAt, now() - HOUR);
    battle.endsAt = now();
    // Called after both times are set, so that it sees the battle as ended.
    announceChanges();
  });
  command(
    app,
    "battles/:id/change",
    "{ ...fields }: changes the battle's record, as backend/battles/battles.ts names the fields",
    z.record(z.string(), z.unknown()),
    (changes, params) => {
      // The merge is shallow: a nested value such as lateJoin is replaced as a whole, so it must
      // be sent complete.
      Object.assign(findBattle(params.id), changes);
    },
  );
  command(
    app,
    "battles/:id/invite",
    "{ email? }: somebody invites the user (the demo account) to the battle",
    z.strictObject({ email: z.string().default(DEMO_EMAIL) }),
    ({ email }, params) => {
      const battle = findBattle(params.id);
      const guest = found(findUser(email), "User");
      // The guest is removed as a participant first, since the request route refuses anyone
      // already taking part. This lets the same account be invited and join again.
      battle.participants = battle.participants.filter((userId) => userId !== guest.userId);
      setInvitation(battle, guest, "INVITED");
      notify(guest, "BATTLE_INVITE", "You have been invited", `Join "${battle.name}"`, battle);
    },
  );
  // Lists battles in their internal form, with the number of participants in place of their ids
  // and the computed status added.
  app.get("/control/battles", async () =>
    battles().map((battle) => ({
      ...battle,
      participants: battle.participants.length,
      status: statusOf(battle),
    })),
  );
}

function setInvitation(battle: Battle, user: User, status: "INVITED" | "REQUESTED" | "JOINED" | "DECLINED") {
  // At most one invitation exists per user and battle. A first one is added and returned without
  // publishing; a later change updates the stored object, so its id stays the same, and publishes
  // the new status on the user's presence channel.
  const known = battle.invitations.find((one) => one.userId === user.userId);
  if (!known) {
    const created = invitation(draw(), user.userId, status);
    battle.invitations.push(created);
    return created;
  }
  Object.assign(known, { status, updatedAt: now() });
  publish(`presence:${user.userId}`, {
    type: "battle_invitation_update",
    invitationId: known.id,
    status: invitationStatus(status),
    updatedAt: new Date(known.updatedAt).toISOString(),
  });
  return known;
}

function invitationRecord({ id, status, updatedAt }: ReturnType<typeof setInvitation>): BattleInvitation {
  return { id, status, updated_at: new Date(updatedAt).toISOString() };
}

function candidate(user: User): InviteCandidate {
  return { user_id: user.userId, username: user.username, email: user.email, avatar_url: user.avatarUrl };
}

export function lengthClass(battle: Battle): "MID" | "SLOW" | "LONG_TERM" {
  const length = battle.endsAt - battle.startsAt;
  // Limits belong to the longer class: exactly 5 hours is SLOW, a full day is LONG_TERM, and
  // anything under 5 hours is MID.
  return length >= DAY ? "LONG_TERM" : length >= 5 * HOUR ? "SLOW" : "MID";
}

function matches(battle: Battle, user: User, filter: z.infer<typeof filters>): boolean {
  const status = statusOf(battle);
  const { marketTypes, durations, participantsFrom = 0, participantsTo = Infinity } = filter;
  const traders = battle.participants.length;
  // All conditions must hold. For upcoming, active and lateJoin, false means the same as absent,
  // but joined has three states: false selects battles the user is not part of. Battles that
  // aren't public appear only to users with a join status. For markets one match is enough, and
  // "all" or an empty list lets every battle pass.
  return (
    (!filter.upcoming || status === "UPCOMING") &&
    (!filter.active || status === "ACTIVE") &&
    (filter.joined === undefined || filter.joined === takesPart(battle, user)) &&
    (battle.type === "PUBLIC" || joinStatusOf(battle, user) !== "NOT_JOINED") &&
    battle.name.toLowerCase().includes((filter.name ?? "").toLowerCase()) &&
    battle.startsAt >= Date.parse(filter.startDateFrom ?? "1970-01-01") &&
    battle.startsAt <= Date.parse(filter.startDateTo ?? "9999-01-01") &&
    (!marketTypes?.length ||
      battle.markets.some((market) => marketTypes.includes(market)) ||
      marketTypes.includes("all")) &&
    (!durations?.length || durations.includes(lengthClass(battle))) &&
    battle.entryFee >= (filter.entryFeeFrom ?? 0) &&
    battle.entryFee <= (filter.entryFeeTo ?? Infinity) &&
    traders >= participantsFrom &&
    traders <= participantsTo &&
    (!filter.lateJoin || battle.lateJoin !== null)
  );
}

function sorted(list: Battle[], sort = "startDate,asc"): Battle[] {
  const [field, order] = sort.split(",");
  // Only "endDate" sorts by the end; other field names fall back to the start. Likewise, any
  // direction but "desc" is ascending. The list passed in is reordered itself, so callers should
  // hand over a copy.
  const key = field === "endDate" ? "endsAt" : "startsAt";
  return list.sort((a, b) => (order === "desc" ? b[key] - a[key] : a[key] - b[key]));
}

function battleRecord(battle: Battle, user: User): BattleRecord {
  const time = (value: number) => new Date(value).toISOString();
  const isMine = takesPart(battle, user);
  // Results are worked out only for participants; others see a profit of 0. For participants,
  // closed and open profit are added and then rounded to two decimals: 10.126 and 2.5 give 12.63.
  const result = isMine ? resultOf(battle, user) : undefined;
  // The battle_state field knows no finished value: a battle that is over still reads ACTIVE
  // there, and battle_status tells that it is PAST. Cancellation shows only in battle_state here
  // and takes precedence over the times.
  return {
    id: battle.id,
    battle_code: battle.code,
    name: battle.name,
    description: battle.description,
    type: battle.type,
    battle_status: statusOf(battle),
    battle_state: battle.isCancelled ? "CANCELLED" : statusOf(battle) === "UPCOMING" ? "PENDING" : "ACTIVE",
    join_status: joinStatusOf(battle, user),
    start_date: time(battle.startsAt),
    end_date: time(battle.endsAt),
    duration: battle.duration,
    late_join: battle.lateJoin !== null,
    late_join_ends_at: battle.lateJoin && time(battle.lateJoin.endsAt),
    late_join_fee: battle.lateJoin?.fee ?? 0,
    entry_fee: battle.entryFee,
    is_free_battle: battle.isFree,
    prize_amount: battle.prizeAmount,
    prize_distribution: battle.prizes,
    participants: battle.participants.map((userId) => ({ user_id: userId })),
    max_participants: battle.maxParticipants,
    created_by: battle.createdBy,
    battle_cover: battle.cover,
    has_chat: battle.hasChat,
    market_type: battle.markets,
    profit_loss: result ? Math.round((result.closedPnl + result.openPnl) * 100) / 100 : 0,
    stating_equity: STARTING_EQUITY,
  };
}
