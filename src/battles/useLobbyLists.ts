import { useBattles, useInfiniteBattles, usePracticeBattle } from "../core/api/battles/battleQueries";
import { IS_PHONE_APP } from "../settings";

const PAGE_SIZE = 9;
const MY_UPCOMING = { sort: ["startDate,asc"], upcoming: true, joined: true, size: PAGE_SIZE };
const MY_ACTIVE = { sort: ["endDate,asc"], active: true, joined: true };

/**
 * The user's battles, as rows that grow and as pages. Both are kept at hand, since the width of
 * the window decides which of them is shown.
 */
export function useLobbyLists(page: number) {
  const upcoming = useInfiniteBattles(MY_UPCOMING);
  const active = useInfiniteBattles({ ...MY_ACTIVE, size: PAGE_SIZE });
  const upcomingPage = useBattles({ ...MY_UPCOMING, page });
  const activePage = useBattles({ ...MY_ACTIVE, page });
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
