/*
 * A button that fetches a battle's ranking again and then counts down before it can be pressed
 * once more. It uses the same query as the list, so the new figures reach the list through the
 * shared cache. The count lives in this component and starts afresh when it is mounted again.
 */
import { useQuery } from "@tanstack/react-query";
import { RefreshCw } from "lucide-react";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { rankingQuery } from "../../core/api/battles/battleRanking";
import type { Battle } from "../../core/api/battles/types";
import { showToast } from "../../core/stores/toastStore";
import { Button } from "../../ui/Button/Button";
import "./RankingRefreshButton.css";

/** Seconds between two refreshes of the figures. */
const PARTICIPANTS_REFRESH_COOLDOWN = 20;

export function RankingRefreshButton({ battle }: { battle: Battle }) {
  const { t } = useTranslation();
  const { isFetching, refetch } = useQuery(rankingQuery(battle));
  const [wait, setWait] = useState(0);

  // Each tick sets a new count, which runs the effect again and plans the next tick: 20, 19 and so
  // on until 0 plans none. The cleanup stops a pending tick when the button goes away.
  useEffect(() => {
    if (wait === 0) return;
    const timer = setTimeout(() => setWait(wait - 1), 1000);
    return () => clearTimeout(timer);
  }, [wait]);

  async function refresh() {
    // Set before the request, so a failed refresh has to wait as well. A request that outlasts the
    // count keeps the button disabled through isFetching.
    setWait(PARTICIPANTS_REFRESH_COOLDOWN);
    // refetch does not throw on failure by default; the outcome has to be read from its result.
    const { isError } = await refetch();
    if (isError) showToast({ header: t("common.error"), message: t("battleDetail.battleErrorText") });
  }

  return (
    <Button
      className="ranking-refresh"
      size="md"
      variant="quiet"
      disabled={wait > 0 || isFetching}
      icon={<RefreshCw className={`icon ${isFetching ? "ranking-refresh__icon--busy" : ""}`} aria-hidden />}
      onPress={refresh}
    >
      {wait > 0 ? <span className="figure">{wait}s</span> : t("common.refresh")}
    </Button>
  );
}
