/*
 * Shows a battle's participants in a modal that is opened and closed through the battle modal
 * store. The store gives the battle's id, the query loads the battle, and the list in the body
 * takes it from there. The refresh button in the header and the list below both read the ranking
 * query of this battle, so a press on the one renews the figures in the other without any callback
 * between them.
 */
import { useTranslation } from "react-i18next";
import QUELLORS_MODAL_BACKGROUND from "../../assets/quellors-modal.svg";
import { useBattle } from "../../core/api/battles/battleQueries";
import { BattleStatus } from "../../core/api/enums";
import { useSessionStore } from "../../core/session/sessionStore";
import { useBattleModalStore } from "../../core/stores/battleModalStore";
import { Answer } from "../../ui/Answer/Answer";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { codeOf } from "../codeOf";
import { battleFlags } from "../detail/battleFlags";
import { QuellorsList } from "./QuellorsList";
import { RankingRefreshButton } from "./RankingRefreshButton";
import "./BattleParticipantsModal.css";

/** Who takes part in a battle, told from its card. */
export function BattleParticipantsModal() {
  const { t } = useTranslation();
  const { isShow, battleId } = useBattleModalStore((modals) => modals.battleParticipantsModal);
  const close = useBattleModalStore((modals) => modals.closeBattleParticipantsModal);
  // Undefined without a signed-in user; it serves to find out whether the viewer has joined.
  const userId = useSessionStore(({ user }) => user?.userId);
  const answer = useBattle(battleId, { staysOnPage: true });
  // The header stands outside Answer and has to cope with a battle that is not there yet: it shows
  // "..." for the code and no refresh button. An upcoming battle gets no button either.
  const battle = answer.data;

  return (
    <ModalWrapper
      modalName="battle-participants"
      forceTheme="dark"
      backgroundImage={QUELLORS_MODAL_BACKGROUND}
      isOpen={isShow}
      onDismiss={close}
      title={t("battleDetail.info.quellors")}
      SubHeader={
        <div className="battle-participants__header">
          <p>
            {t("battles.modals.battleId")} <bdi>{battle ? codeOf(battle) : "..."}</bdi>
          </p>
          {battle && battle.battle_status !== BattleStatus.UPCOMING && (
            <RankingRefreshButton battle={battle} />
          )}
        </div>
      }
    >
      <Answer of={answer} failure={t("battleDetail.battleError")}>
        {(battle) => (
          <QuellorsList battle={battle} element="modal" isJoined={battleFlags(battle, userId).isJoined} />
        )}
      </Answer>
    </ModalWrapper>
  );
}
