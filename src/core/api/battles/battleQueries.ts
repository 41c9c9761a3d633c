/*
 * Builds the query keys, query options and React hooks through which battles are read and changed,
 * with battleService making the requests. Answers are cached in queryClient under the keys of
 * battleKeys; changes are mutations, some of which invalidate such keys so that what they made out
 * of date is fetched again. Plain and endless lists sit under separate keys, so a change that
 * concerns both has to name both. Queries that cannot do without an id stay disabled until there
 * is one.
 */
import {
  infiniteQueryOptions,
  queryOptions,
  useInfiniteQuery,
  useMutation,
  useQuery,
} from "@tanstack/react-query";
import { PRACTICE_BATTLE_ID } from "../../../settings";
import { describeError } from "../../describeError";
import type { RequestConfig } from "../../http/httpService";
import { haptics } from "../../platform/haptics";
import { queryClient } from "../../queryClient";
import { accountKeys } from "../account/accountQueries";
import { invalidate } from "../invalidate";
import { walletKeys } from "../wallet/walletQueries";
import { battleService } from "./battleService";
import { pagesAtOnce } from "./pagesAtOnce";
import { sortBattles } from "./sortBattles";
import type {
  Battle,
  BattleHistoryFilter,
  BattleListQuery,
  ChartRequest,
  CreateBattlePayload,
  DisputePayload,
  InviteCandidate,
  PinRequest,
  ReminderRequest,
} from "./types";

type Id = string | number;
type MaybeId = Id | null | undefined;
interface Options {
  enabled?: boolean;
}

const MINUTE = 60_000;
/**
 * Milliseconds between two polls of a single battle or of its results.
 */
const LIVE = 5000;

/**
 * Keys are matched by their beginning, element by element: invalidating lists reaches every
 * ["battles", query] but not ["battles-infinite", ...]. Whatever changes an answer belongs in its
 * key, or two different answers would share one cache entry. The number 5 and the text "5" make
 * different keys.
 */
export const battleKeys = {
  battle: (id: MaybeId) => ["battle", id],
  lists: ["battles"],
  endlessLists: ["battles-infinite"],
  participants: (id: MaybeId) => ["battle-participants", id],
  results: (id: MaybeId) => ["battle-results", id],
  metrics: (id: MaybeId) => ["participant-metrics", id],
  ranking: (id: Id) => ["battle-ranking", id],
  orders: (id: MaybeId, accountId: MaybeId, status?: string) => ["participant-orders", id, accountId, status],
  userSearch: (text: string) => ["battle_players", text],
  covers: ["battle_covers"],
  performance: (accountId?: Id) => ["overall_performance", accountId],
  markets: (accountId?: Id) => ["overall_markets", accountId],
  topByPrize: (limit: number) => ["top_active_battles_by_prize", limit],
  practice: ["practice-battle", PRACTICE_BATTLE_ID],
  history: (filter: BattleHistoryFilter, accountId?: Id) => ["battles-history", filter, accountId],
  playedChart: (request: ChartRequest) => ["battles-played-chart", request],
  profitChart: (request: ChartRequest) => ["battles-profit-chart", request],
};

/** A disabled query can still be fetched by hand; without its id that must fail, not ask for "null". */
function given<Value>(value: Value, message: string): NonNullable<Value> {
  // Tests for any falsy value, so 0 and an empty text are refused as well, in line with the
  // Boolean(id) that enables the queries.
  if (!value) throw new Error(message);
  return value;
}

/**
 * The config is not part of the key: callers that differ only in it share one cached battle and
 * one request under way.
 */
function battleQuery(id: MaybeId, config?: RequestConfig) {
  return queryOptions({
    queryKey: battleKeys.battle(id),
    // Given up with its page: a late refusal would show over the next one.
    queryFn: ({ signal }) =>
      battleService.getBattleById(given(id, "Battle ID is missing"), { ...config, signal }),
    enabled: Boolean(id),
    refetchInterval: LIVE,
  });
}

/** Asks for a battle while the page that shows it is still on its way. */
export async function askForBattle(id: MaybeId): Promise<void> {
  // Uses the same key as useBattle, so the page finds the answer or joins the running request.
  // prefetchQuery does not reject: a failure shows up only when the page itself asks.
  await queryClient.prefetchQuery(battleQuery(id));
}

/** One battle, kept up to date while it is shown. */
export function useBattle(id: MaybeId, config?: RequestConfig) {
  return useQuery(battleQuery(id, config));
}

function battlesQuery(query: BattleListQuery = {}) {
  return queryOptions({
    queryKey: [...battleKeys.lists, query],
    // Shown beside other things: the lobby itself opens with the endless lists.
    queryFn: () => battleService.getBattles(query, { staysOnPage: true }),
    // Sorting happens on reading, and a page without content counts as an empty list.
    select: (page) => ({ ...page, content: sortBattles(page.content ?? [], query.sort) }),
    staleTime: MINUTE / 2,
    gcTime: MINUTE,
    retry: 2,
  });
}

/**
 * The query stays off when either side is missing its turn: with enabled false, a list already in
 * the cache is still returned, but nothing new is requested.
 */
export function useBattles(query: BattleListQuery = {}, { enabled = true }: Options = {}) {
  const { data, isLoading: loading, error } = useQuery({ ...battlesQuery(query), enabled });
  return { data, loading, error };
}

export function endlessBattlesQuery(query: BattleListQuery = {}) {
  // The query is written out as text, so the order of its properties counts: the same filter built
  // in another order is a separate list.
  const queryKey = [...battleKeys.endlessLists, JSON.stringify(query)];
  const getPage = pagesAtOnce(query);
  return infiniteQueryOptions({
    queryKey,
    // On a refetch the pages are asked for again from page 0, while the old ones are still in the
    // cache. Their number tells getPage how much is to be renewed: with three pages of two battles
    // held, it can ask for six at once. On the first load nothing is held and the number is 0.
    queryFn: ({ pageParam }) => {
      const held = queryClient.getQueryData<{ pages: unknown[] }>(queryKey);
      return getPage(pageParam, held?.pages.length ?? 0);
    },
    initialPageParam: 0,
    // Pages count from 0, so the number of loaded pages is also the index of the next one. With
    // two of three loaded the next is 2; with all three the result is undefined, which turns
    // hasNextPage off. An answer without totalPages ends the list too.
    getNextPageParam: (lastPage, pages) =>
      pages.length < (lastPage?.totalPages ?? 0) ? pages.length : undefined,
    // Joins the pages first, then drops repeats, then sorts, so that the order holds for the whole
    // list and not page by page.
    select: ({ pages }) => sortBattles(eachOnce(pages.flatMap((page) => page?.content ?? [])), query.sort),
  });
}

/** A battle that moves from page to page while they load arrives twice. */
function eachOnce(battles: Battle[]): Battle[] {
  const known = new Set<string>();
  // Set.add returns the set itself, which is truthy, so the first battle with an id is kept and
  // remembered while later ones with that id are dropped.
  return battles.filter(({ id }) => !known.has(id) && known.add(id));
}

/**
 * One shared array, so that data keeps its identity between renders while nothing is loaded; a new
 * [] each time would set off effects that depend on it.
 */
const NO_BATTLES: Battle[] = [];

/** A list of battles that grows page by page. */
export function useInfiniteBattles(query: BattleListQuery = {}, { enabled = true }: Options = {}) {
  const options = endlessBattlesQuery(query);
  const {
    data = NO_BATTLES,
    isLoading: loading,
    error,
    hasNextPage: hasMore,
    isFetchingNextPage: isLoadingMore,
    fetchNextPage,
  } = useInfiniteQuery({ ...options, enabled });
  return {
    data,
    loading,
    error,
    hasMore,
    isLoadingMore,
    loadMore: () => {
      // Makes repeated calls harmless, for instance from a scroll handler: nothing is sent after
      // the last page or while the next one is loading.
      if (hasMore && !isLoadingMore) void fetchNextPage();
    },
    // Removes the cached pages altogether instead of marking them stale, so the next load starts
    // from page 0 with nothing held.
    reset: () => queryClient.removeQueries({ queryKey: options.queryKey }),
  };
}

export function useBattleParticipants(id: MaybeId) {
  return useQuery({
    queryKey: battleKeys.participants(id),
    queryFn: () => battleService.getBattleParticipants(given(id, "Battle Id is missing")),
    enabled: Boolean(id),
  });
}

export function useBattleResults(id: MaybeId) {
  return useQuery({
    queryKey: battleKeys.results(id),
    queryFn: () => battleService.getBattleResults(given(id, "Battle ID is missing")),
    enabled: Boolean(id),
    refetchInterval: LIVE,
  });
}

export function useParticipantMetrics(battleId: MaybeId) {
  return useQuery({
    queryKey: battleKeys.metrics(battleId),
    queryFn: () => battleService.getParticipantMetrics(given(battleId, "Missing battleId")),
    enabled: Boolean(battleId),
  });
}

/**
 * Both ids are needed before anything is fetched. The status is part of the key, so closed orders
 * and orders of every status are cached apart.
 */
export function useParticipantOrders(battleId: MaybeId, accountId: MaybeId, status?: string) {
  return useQuery({
    queryKey: battleKeys.orders(battleId, accountId, status),
    queryFn: () =>
      battleService.getParticipantOrders(
        given(battleId, "Missing parameters"),
        given(accountId, "Missing parameters"),
        status,
      ),
    enabled: Boolean(battleId && accountId),
    staleTime: MINUTE / 2,
  });
}

/** Users to invite or to challenge, by name or e-mail address. */
export function useBattleUserSearch(text: string) {
  const {
    data,
    isLoading: loading,
    error,
  } = useQuery({
    queryKey: battleKeys.userSearch(text),
    // The key holds the exact text, so each change of it is a search of its own; an empty text
    // sends none.
    queryFn: () => battleService.getBattleUsers(text),
    enabled: text !== "",
  });
  return { data, loading, error };
}

export function useBattleCovers() {
  const {
    data,
    isLoading: loading,
    error,
  } = useQuery({
    queryKey: battleKeys.covers,
    queryFn: () => battleService.getDefaultBattleCovers(),
  });
  return { data, loading, error };
}

/**
 * Works without an account id too, so there is no check for one: the key then ends in undefined
 * and keeps this answer apart from those of named accounts.
 */
export function useOverallPerformance(accountId?: Id) {
  return useQuery({
    queryKey: battleKeys.performance(accountId),
    queryFn: () => battleService.getOverallPerformance(accountId),
  });
}

export function useOverallMarkets(accountId?: Id) {
  return useQuery({
    queryKey: battleKeys.markets(accountId),
    queryFn: () => battleService.getOverallMarkets(accountId),
  });
}

/** The running battles with the largest prizes. Not fetched for now: the list stays empty. */
export function useTopBattlesByPrize(limit = 3) {
  return useQuery({
    queryKey: battleKeys.topByPrize(limit),
    queryFn: () => battleService.getTopActiveBattlesByPrize(limit),
    initialData: NO_BATTLES,
    enabled: false,
    staleTime: MINUTE / 2,
    gcTime: MINUTE,
    retry: 2,
  });
}

/** The free practice battle. */
export function usePracticeBattle({ enabled = true }: Options = {}) {
  // Cached under a key of its own, which invalidating battle(id) does not reach, even for the same
  // battle. A change that touches it has to name battleKeys.practice, as useJoinBattle does.
  return useQuery({
    queryKey: battleKeys.practice,
    queryFn: () => battleService.getBattleById(PRACTICE_BATTLE_ID, { staysOnPage: true }),
    enabled,
    staleTime: MINUTE / 2,
    gcTime: 5 * MINUTE,
  });
}

/** What a change of the user's battles and balance puts out of date. */
function invalidateAfterPayment(battleId: Id): void {
  const { battle, lists, endlessLists } = battleKeys;
  // The bare list keys cover every filter and sort order held in the cache.
  invalidate(lists, endlessLists, battle(battleId), walletKeys.stats, walletKeys.balance);
}

export function useCreateBattle() {
  return useMutation({
    mutationFn: (payload: CreateBattlePayload) => battleService.createBattle(payload),
    // The id exists only in the answer, since the back end gives it to the new battle.
    onSuccess: ({ id }) => {
      void haptics.success();
      invalidateAfterPayment(id);
    },
  });
}

export function useJoinBattle() {
  return useMutation({
    mutationFn: ({ battleId, promoCode }: { battleId: Id; promoCode?: string }) =>
      battleService.joinBattle(battleId, promoCode),
    onSuccess: (_answer, { battleId }) => {
      void haptics.success();
      invalidateAfterPayment(battleId);
      // Joining may concern the practice battle, which has its own key, and the user's profile;
      // neither is covered by the call above.
      invalidate(battleKeys.practice, accountKeys.profile);
    },
  });
}

export function useInviteUsers(battleId: Id) {
  return useMutation({
    // What became of an invitation says nothing about the next battle's.
    mutationKey: ["invite-users", battleId],
    mutationFn: (candidates: InviteCandidate[]) =>
      battleService.inviteUsersToBattle(
        battleId,
        candidates.map((candidate) => candidate.user_id),
      ),
    // Only the list of participants is marked out of date; the battle itself and the lists are
    // left as they are.
    onSuccess: () => invalidate(battleKeys.participants(battleId)),
  });
}

export function useRandomUser() {
  // A mutation and not a query, so a user is drawn only on demand and each call asks again instead
  // of reading the cache.
  return useMutation({ mutationFn: () => battleService.getRandomUser() });
}

/** Each question is asked anew, once; answers to earlier ones are dropped. */
const ASKED_ANEW = { staleTime: 0, gcTime: 0, retry: false };

/**
 * Logs a failure and throws it again: without the second step the query would count as successful
 * and its error state would never be set.
 */
async function logged<Answer>(problem: string, answer: Promise<Answer>): Promise<Answer> {
  try {
    return await answer;
  } catch (error) {
    console.error(problem, describeError(error));
    throw error;
  }
}

export function useBattlesHistory(filter: BattleHistoryFilter, accountId?: Id) {
  return useQuery({
    queryKey: battleKeys.history(filter, accountId),
    // The account id is spread in last, so it wins over one that the filter might carry.
    queryFn: () =>
      logged(
        "Error occurred while retrieving the list of battles",
        battleService.battlesHistory({ ...filter, accountId }),
      ),
    ...ASKED_ANEW,
  });
}

export function useBattlesPlayedChart(request: ChartRequest) {
  return useQuery({
    queryKey: battleKeys.playedChart(request),
    queryFn: () =>
      logged(
        "Error occurred while retrieving chartData for the battles.",
        battleService.battlesChart(request),
      ),
    ...ASKED_ANEW,
  });
}

export function useProfitBattlesChart(request: ChartRequest) {
  return useQuery({
    queryKey: battleKeys.profitChart(request),
    queryFn: () =>
      logged(
        "Error occurred while retrieving profit chartData for the battles.",
        battleService.profitBattlesChart(request),
      ),
    ...ASKED_ANEW,
  });
}

export function usePinMessage() {
  return useMutation({
    mutationFn: (request: PinRequest) => battleService.pinMessage(request),
    // The failure is only logged here; the mutation still ends in its error state for the caller
    // to read.
    onError: (error) => console.error("pin message", describeError(error)),
  });
}

export function useSubmitDispute() {
  return useMutation({ mutationFn: (dispute: DisputePayload) => battleService.submitDispute(dispute) });
}

export function useUploadBattleCover() {
  return useMutation({
    // The form is handed over as it is, and no cached battle is invalidated afterwards.
    mutationFn: ({ formData, battleId }: { formData: FormData; battleId: Id }) =>
      battleService.uploadBattleCover(formData, battleId),
  });
}

export function useSaveNotification() {
  return useMutation({ mutationFn: (reminder: ReminderRequest) => battleService.saveNotification(reminder) });
}
