import { isAxiosError } from "axios";
import { CircleAlert, CircleCheck } from "lucide-react";
import { useTranslation } from "react-i18next";
import { useSubmitDispute } from "../../../core/api/battles/battleQueries";
import { useSendOnce } from "../../../core/useSendOnce";
import { ActionButton } from "../../../ui/ActionButton/ActionButton";
import { Outcome } from "../../../ui/Outcome/Outcome";
import { type DisputedBattle, DisputeForm } from "./DisputeForm";

interface DisputeProps {
  about: DisputedBattle;
  onClose: () => void;
}

/** The form, then what became of it. Whoever closes the modal no longer hears of the answer. */
export function Dispute({ about, onClose }: DisputeProps) {
  const { t } = useTranslation();
  const { mutateAsync, isPending, isSuccess, error } = useSubmitDispute();
  const submit = useSendOnce(mutateAsync);
  const ok = <ActionButton onPress={onClose}>{t("common.ok")}</ActionButton>;

  if (isSuccess) {
    return (
      <Outcome icon={<CircleCheck />} title={t("dispute.success.title")}>
        <p>{t("dispute.success.description")}</p>
        {ok}
      </Outcome>
    );
  }
  if (isAxiosError(error) && error.response?.status === 409) {
    return (
      <Outcome icon={<CircleAlert />} isFailure title={t("dispute.error.duplicateTitle")}>
        {ok}
      </Outcome>
    );
  }
  if (error) {
    return (
      <Outcome icon={<CircleAlert />} isFailure title={t("dispute.error.somethingWrong")}>
        <p>{t("dispute.error.tryAgain")}</p>
      </Outcome>
    );
  }
  return <DisputeForm about={about} isSubmitting={isPending} onSubmit={submit} />;
}
