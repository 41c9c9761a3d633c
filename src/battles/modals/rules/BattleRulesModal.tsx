/*
 * Shows the rules of a battle in a dark modal opened through the battle modal store. Visibility
 * follows the live state, while the battle id comes from what useOpening returns. The id may be
 * null, which BattleRules accepts and passes on to its query.
 */
import { useTranslation } from "react-i18next";
import { useBattleModalStore } from "../../../core/stores/battleModalStore";
import { ModalWrapper } from "../../../ui/ModalWrapper/ModalWrapper";
import { BattleMoment } from "../BattleMoment";
import { useOpening } from "../useOpening";
import { BattleRules } from "./BattleRules";

export function BattleRulesModal() {
  const { t } = useTranslation();
  const state = useBattleModalStore(({ battleRulesModal }) => battleRulesModal);
  const close = useBattleModalStore(({ closeBattleRulesModal }) => closeBattleRulesModal);
  const { opened } = useOpening(state);
  return (
    <ModalWrapper
      isOpen={state.isShow}
      onDismiss={close}
      title={t("battleRules.title")}
      modalName="battle-rules-modal"
      forceTheme="dark"
      SubHeader={<BattleMoment phase="during" />}
    >
      <BattleRules battleId={opened.battleId} />
    </ModalWrapper>
  );
}
