import {
  endlessBattlesQuery,
  useBattles,
  useInfiniteBattles,
  usePracticeBattle,
} from "../../core/api/battles/battleQueries";
import { queryClient } from "../../core/queryClient";
import { useBattleViewStore } from "../../core/stores/battleViewStore";
import { IS_PHONE_APP } from "../../settings";

const PAGE_SIZE = 9;
const MY_UPCOMING = { sort: ["startDate,asc"], upcoming: true, joined: true, size: PAGE_SIZE };
const MY_ACTIVE = { sort: ["endDate,asc"], active: true, joined: true };
const ACTIVE_ROW = { ...MY_ACTIVE, size: PAGE_SIZE };

/** Asks for the rows' battles while the page itself is still on its way. */
export async function askForRows(): Promise<void> {
  if (useBattleViewStore.getState().viewMode === "table") return;
  const rows = [MY_UPCOMING, ACTIVE_ROW].map(endlessBattlesQuery);
  await Promise.all(rows.map((row) => queryClient.prefetchInfiniteQuery(row)));
}

/** The user's battles: as rows that grow, and as the pages of a table where one is shown. */
export function useLobbyLists(page: number, isTable: boolean) {
  const upcoming = useInfiniteBattles(MY_UPCOMING);
  const active = useInfiniteBattles(ACTIVE_ROW);
  const upcomingPage = useBattles({ ...MY_UPCOMING, page }, { enabled: isTable });
  const activePage = useBattles({ ...MY_ACTIVE, page }, { enabled: isTable });
  const { data: practice } = usePracticeBattle({ enabled: IS_PHONE_APP });

  const hasPractice = !practice || active.data.some(({ id }) => id === practice.id);
  const running = hasPractice ? active.data : [practice, ...active.data];
  return {
    upcoming,
    // Only those that end first: the row of running battles does not grow.
    active: { data: running, loading: active.loading, error: active.error },
    upcomingPage,
    activePage,
  };
}
