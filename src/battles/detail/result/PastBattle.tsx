/*
 * Puts together the page of a finished battle: header with actions menu, the user's result, the
 * facts and the ranking. Only the result has its own query here, so its waiting and failure states
 * leave the other sections in place.
 */
import { useTranslation } from "react-i18next";
import { useBattleResults } from "../../../core/api/battles/battleQueries";
import type { Battle } from "../../../core/api/battles/types";
import { LoadFailure } from "../../../ui/LoadFailure/LoadFailure";
import { useFreshRanking } from "../../ranking/useFreshRanking";
import type { BattleFlags } from "../battleFlags";
import { BattleActionsMenu } from "../header/BattleActionsMenu";
import { BattleHeader } from "../header/BattleHeader";
import { RankingSection } from "../RankingSection";
import { PastBattleInfo } from "./PastBattleInfo";
import { PastBattleResult, Podium } from "./PastBattleResult";
import "./PastBattleResult.css";

/** A battle that is over, which everybody may look at. */
export function PastBattle({ battle, flags }: { battle: Battle; flags: BattleFlags }) {
  return (
    <>
      <BattleHeader battle={battle}>
        <BattleActionsMenu battle={battle} flags={flags} />
      </BattleHeader>
      <Result battleId={battle.id} isJoined={flags.isJoined} />
      <PastBattleInfo battle={battle} />
      <RankingSection battle={battle} flags={flags} />
    </>
  );
}

function Result({ battleId, isJoined }: { battleId: string; isJoined: boolean }) {
  const { t } = useTranslation();
  const { data, isPending, isError, refetch } = useBattleResults(battleId);
  // The second argument stays undefined while the results are pending. Once they arrive it is the
  // data, and after a failure a fixed text, so the hook also gets a defined value when there are
  // no results.
  useFreshRanking(battleId, data ?? (isError ? "none yet" : undefined));
  // Data is checked before the error, so results already at hand stay on screen even if a later
  // request fails.
  if (data) return <PastBattleResult results={data} />;
  if (isPending) {
    return (
      <section className="result" role="status" aria-label={t("common.loading")}>
        <Podium />
        <span className="skeleton result__waiting" />
      </section>
    );
  }
  // Who has fought must not read of a defeat that may be none. Everybody else has no result to miss.
  if (!isJoined) return <PastBattleResult results={{}} />;
  return <LoadFailure message={t("battleDetail.battleError")} onRetry={refetch} />;
}
