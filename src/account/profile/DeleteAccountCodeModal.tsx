/*
 * Takes the six-digit code that confirms the deletion of the account and sends it to be verified.
 * The form keeps the code as text and submits it only when it is complete and no check is under
 * way; an accepted code closes the modal. A separate part below the field counts down to the
 * moment when another code may be requested. Verifying and requesting each keep their own error,
 * so one failure does not show in the place of the other.
 */
import { CircleAlert } from "lucide-react";
import { type FormEvent, useId, useState } from "react";
import { useTranslation } from "react-i18next";
import { useRequestDeletionCode, useVerifyDeletionCode } from "../../core/api/account/accountQueries";
import { useClock } from "../../core/clock";
import { digitsOf } from "../../core/format/digits";
import { failureText } from "../../i18n/serverMessages";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { Button } from "../../ui/Button/Button";
import { describeControl, Field } from "../../ui/Field/Field";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import { useRuledText } from "../../ui/Field/useRuledText";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "../../ui/ModalWrapper/ModalWrapper.css";
import "../../ui/Field/Field.css";
import "./DeleteAccountCodeModal.css";

/**
 * Limits what the field keeps and is the exact length that submitting requires.
 */
const CODE_LENGTH = 6;
const RESEND_CODE_SECONDS = 60;

interface DeleteAccountCodeModalProps {
  isOpen: boolean;
  /**
   * Called when the user closes the modal and also once the code has been accepted.
   */
  onDismiss: () => void;
  /**
   * Runs on the cancel button, which leads back a step and does not close the whole dialogue.
   */
  onBack: () => void;
}

export function DeleteAccountCodeModal({ isOpen, onDismiss, onBack }: DeleteAccountCodeModalProps) {
  const { t } = useTranslation();
  return (
    <ModalWrapper isOpen={isOpen} onDismiss={onDismiss} title={t("accountSettings.deleteVerification.title")}>
      <CodeForm onDeleted={onDismiss} onBack={onBack} />
    </ModalWrapper>
  );
}

function CodeForm({ onDeleted, onBack }: { onDeleted: () => void; onBack: () => void }) {
  const { t } = useTranslation();
  const id = useId();
  // Text and not a number, so that leading zeros survive: "004210" has to stay six characters
  // long.
  const [code, setCode] = useState("");
  // What is typed or pasted passes through digitsOf and is then cut, so the state never holds more
  // than six characters.
  const ruledText = useRuledText<HTMLInputElement>(code, (typed) =>
    setCode(digitsOf(typed).slice(0, CODE_LENGTH)),
  );
  const { mutate: verify, isPending, error } = useVerifyDeletionCode();
  // Stays undefined without an error. The field and its input get the same value, so the message
  // and the description of the control agree.
  const problem = error
    ? { message: failureText(error, t, t("accountSettings.deleteVerification.invalidCode")) }
    : undefined;

  function submit(event: FormEvent) {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault();
    // The length and the pending state are checked here too, not only on the button, because a
    // form can also be submitted from the keyboard.
    if (code.length === CODE_LENGTH && !isPending) verify(code, { onSuccess: onDeleted });
  }

  return (
    <form className="modal__form" noValidate onSubmit={submit}>
      <p>{t("accountSettings.deleteVerification.description")}</p>
      <Field id={id} label={t("accountSettings.deleteVerification.codeLabel")} error={problem}>
        <div className="field__frame">
          <input
            {...describeControl(id, true, problem)}
            {...ruledText}
            className="field__input"
            inputMode="numeric"
            autoComplete="one-time-code"
            placeholder="000000"
            // biome-ignore lint/a11y/noAutofocus: the code is all that the screen asks for
            autoFocus
          />
        </div>
      </Field>
      <Resend />
      <p className="delete-account__warning">
        <CircleAlert className="icon" />
        {t("accountSettings.deleteVerification.warning")}
      </p>
      <div className="modal__actions">
        <ActionButton variant="secondary" onPress={onBack}>
          {t("common.cancel")}
        </ActionButton>
        <ActionButton variant="danger" type="submit" disabled={code.length < CODE_LENGTH} pending={isPending}>
          {t("accountSettings.deleteVerification.confirmDelete")}
        </ActionButton>
      </div>
    </form>
  );
}

/**
 * Counts the wait from the time of the last code. A failed request leaves that time alone, so the
 * button stays usable for another try.
 */
function Resend() {
  const { t } = useTranslation();
  const { mutateAsync: requestCode, error } = useRequestDeletionCode();
  // Date.now is passed uncalled, so React runs it once on mount. The wait therefore starts at
  // once, as the step before has just had a code sent.
  const [sentAt, setSentAt] = useState(Date.now);
  // Rounding up keeps the button locked until the full minute is over: after 12.3 seconds 48
  // remain, after 59.5 there is still 1, and from 60 on it is 0.
  const seconds = useClock(() => Math.max(0, Math.ceil(RESEND_CODE_SECONDS - (Date.now() - sentAt) / 1000)));

  return (
    <div className="delete-account__resend">
      {t("accountSettings.deleteVerification.didntReceive")}
      <Button
        variant="tertiary"
        size="md"
        disabled={seconds > 0}
        // A failure shows below.
        action={() =>
          requestCode().then(
            () => setSentAt(Date.now()),
            () => {},
          )
        }
      >
        {seconds > 0
          ? t("accountSettings.deleteVerification.resendIn", { seconds })
          : t("accountSettings.deleteVerification.resend")}
      </Button>
      {error && <FieldMessage>{failureText(error, t)}</FieldMessage>}
    </div>
  );
}
