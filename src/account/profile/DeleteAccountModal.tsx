/*
 * Leads the user through deleting the account in two modals, of which at most one is open. The
 * first asks for confirmation and requests a code; when the request succeeds, the second takes
 * over and asks for that code. Cancelling the second returns to the first, while dismissing it
 * ends the whole flow. The parent owns whether the flow is open, and the step is kept here.
 */
import type { TFunction } from "i18next";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useRequestDeletionCode } from "../../core/api/account/accountQueries";
import { failureCode, failureMessage } from "../../core/http/serverMessage";
import { failureText } from "../../i18n/serverMessages";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { DeleteAccountCodeModal } from "./DeleteAccountCodeModal";
import "../../ui/ModalWrapper/ModalWrapper.css";

interface DeleteAccountModalProps {
  isOpen: boolean;
  onDismiss: () => void;
}

/** Asks whether the account is to go, then for the code that the service sends by e-mail. */
export function DeleteAccountModal({ isOpen, onDismiss }: DeleteAccountModalProps) {
  const { t } = useTranslation();
  // This state outlives the closing of the modals, since the component itself stays mounted. Both
  // isOpen conditions depend on it, which keeps the two from showing together.
  const [isCodeStep, setIsCodeStep] = useState(false);

  return (
    <>
      <ModalWrapper
        modalName="compact"
        isOpen={isOpen && !isCodeStep}
        onDismiss={onDismiss}
        title={t("accountSettings.deleteAccount")}
      >
        <Confirmation onCancel={onDismiss} onCodeSent={() => setIsCodeStep(true)} />
      </ModalWrapper>
      <DeleteAccountCodeModal
        isOpen={isOpen && isCodeStep}
        onBack={() => setIsCodeStep(false)}
        onDismiss={() => {
          // Goes back to the first step before closing; otherwise the next opening would start at
          // the code without having requested one.
          setIsCodeStep(false);
          onDismiss();
        }}
      />
    </>
  );
}

/**
 * Requests the code and moves on only when that succeeds. After a failure the confirmation stays,
 * with the reason above the buttons.
 */
function Confirmation({ onCancel, onCodeSent }: { onCancel: () => void; onCodeSent: () => void }) {
  const { t } = useTranslation();
  const { mutateAsync: requestCode, error } = useRequestDeletionCode();
  return (
    <>
      <p>
        {t("accountSettings.confirmDeleteAccount")}
        <br />
        {t("accountSettings.deleteWarning")}
      </p>
      {error && <FieldMessage>{codeRequestProblem(error, t)}</FieldMessage>}
      <div className="modal__actions">
        <ActionButton variant="secondary" onPress={onCancel}>
          {t("common.cancel")}
        </ActionButton>
        <ActionButton
          variant="danger"
          // Success is not told to a closed modal, which begins anew when it opens. A failure shows above.
          action={() => requestCode(undefined, { onSuccess: onCodeSent }).catch(() => {})}
        >
          {t("accountSettings.deleteAccount")}
        </ActionButton>
      </div>
    </>
  );
}

/**
 * Picks the text for a failed request, with a message of its own for battles that are still
 * active.
 */
function codeRequestProblem(error: unknown, t: TFunction): string {
  const message = failureMessage(error);
  // Either sign is enough: the code 409, or a message that contains "battles" in lower case.
  if (failureCode(error) === 409 || message?.includes("battles"))
    return t("accountSettings.deleteErrorBattlesActive");
  // Other failures go through the shared translation, which is also given the general deletion
  // error.
  return failureText(error, t, t("accountSettings.deleteError"));
}
