import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { useNavigate, useParams } from "react-router";
import { useBattle } from "../../core/api/battles/battleQueries";
import type { Battle } from "../../core/api/battles/types";
import { invalidate } from "../../core/api/invalidate";
import { walletKeys } from "../../core/api/wallet/walletQueries";
import { AppRoute } from "../../core/routes";
import { useSessionStore } from "../../core/session/sessionStore";
import { useIsMobile } from "../../core/useIsMobile";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { BattleChat } from "../chat/BattleChat";
import { useHideLiveChatWidget } from "../chat/useHideLiveChatWidget";
import { BattleFloat } from "./BattleFloat";
import { battleFlags } from "./battleFlags";
import { BattleActionButton } from "./current/BattleActionButton";
import { CurrentBattle } from "./current/CurrentBattle";
import { useBattleEntry } from "./current/useBattleEntry";
import { PastBattle } from "./result/PastBattle";
import { useBattleErrorParam, usePayParamCleanup } from "./useBattleAddress";
import { WaitingBattle } from "./WaitingBattle";
import "./BattleDetailPage.css";

export function BattleDetailPage() {
  const { id } = useParams();
  useHideLiveChatWidget();
  // What belongs to one battle is forgotten on the way to the next.
  return <BattleOfAddress key={id} id={id} />;
}

function BattleOfAddress({ id }: { id: string | undefined }) {
  const { t } = useTranslation();
  const [openedAt] = useState(Date.now);
  const { data: battle, dataUpdatedAt, isError, refetch } = useBattle(id);
  const isCancelled = useBattleErrorParam(battle);
  usePayParamCleanup(battle);

  if (battle && !isCancelled)
    return <LoadedBattle battle={battle} isCurrent={dataUpdatedAt >= openedAt} refetch={refetch} />;
  if (!isError) return <WaitingBattle />;
  return <LoadFailure message={t("battleDetail.battleError")} onRetry={refetch} />;
}

interface LoadedBattleProps {
  battle: Battle;
  /** False while the record is one from before the page opened. */
  isCurrent: boolean;
  refetch: () => unknown;
}

function LoadedBattle({ battle, isCurrent, refetch }: LoadedBattleProps) {
  const navigate = useNavigate();
  const userId = useSessionStore(({ user }) => user?.userId);
  const flags = battleFlags(battle, userId);
  const { isPast, isJoined } = flags;
  const isMobile = useIsMobile();
  const entry = useBattleEntry(battle, flags);

  // Until it is over, a battle is for those who take part. An earlier record may not know them yet.
  const isClosedToUser = userId !== undefined && !isPast && !isJoined;
  useEffect(() => {
    if (!isClosedToUser) return;
    if (isCurrent) void navigate(AppRoute.BATTLES, { replace: true });
    else void refetch();
  }, [isClosedToUser, isCurrent, refetch, navigate]);

  // The end of a battle pays out its prizes.
  useEffect(() => {
    if (isPast) invalidate(walletKeys.stats);
  }, [isPast]);

  if (isClosedToUser) return <WaitingBattle />;
  return (
    <>
      {isPast ? (
        <PastBattle battle={battle} flags={flags} />
      ) : (
        <CurrentBattle battle={battle} flags={flags} entry={entry} />
      )}
      {/* Outside both, so that the end of a battle interrupts nobody who is writing. */}
      <BattleFloat>
        {isMobile && !isPast && <BattleActionButton battle={battle} flags={flags} entry={entry} />}
        {(isPast || isJoined) && battle.has_chat && <BattleChat battle={battle} />}
      </BattleFloat>
    </>
  );
}
