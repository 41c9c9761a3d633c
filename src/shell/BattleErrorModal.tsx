/*
 * Shows the battle error that the battle modal store holds, with title and text looked up from its
 * error type. The OK button and the modal's own dismissal share one function, which closes the
 * modal in the store and then clears the address. Opening is left to whoever writes to the store.
 */
import { CircleAlert } from "lucide-react";
import { useTranslation } from "react-i18next";
import { useSearchParams } from "react-router";
import { useBattleModalStore } from "../core/stores/battleModalStore";
import { withoutParameter } from "../core/withoutParameter";
import { ActionButton } from "../ui/ActionButton/ActionButton";
import { ModalWrapper } from "../ui/ModalWrapper/ModalWrapper";
import "../ui/ModalWrapper/ModalWrapper.css";
import { getBattleErrorText, getBattleErrorTitle } from "./battleErrorTexts";
import "./BattleErrorModal.css";

export function BattleErrorModal() {
  const { t } = useTranslation();
  const [searchParams, setSearchParams] = useSearchParams();
  const { isShow, errorType } = useBattleModalStore((state) => state.battleErrorModal);
  const close = useBattleModalStore((state) => state.closeBattleErrorModal);

  /** The page may have opened the modal from its address: it must not open it again. */
  function dismiss() {
    close();
    // Replacing the history entry keeps the back button from returning to the address that still
    // has the error. Without the parameter there is nothing to remove, and no navigation happens.
    if (searchParams.has("error")) setSearchParams(withoutParameter("error"), { replace: true });
  }

  return (
    <ModalWrapper
      modalName="battle-error compact"
      isOpen={isShow}
      onDismiss={dismiss}
      title={getBattleErrorTitle(t, errorType)}
    >
      <p className="battle-error__text">
        <CircleAlert className="icon" aria-hidden />
        {getBattleErrorText(t, errorType)}
      </p>
      <div className="modal__actions">
        <ActionButton onPress={dismiss}>{t("common.ok")}</ActionButton>
      </div>
    </ModalWrapper>
  );
}
