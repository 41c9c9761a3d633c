/*
 * Leads a user through disputing a battle, showing one of four views: the form, the success
 * message, the notice of a duplicate, or a general failure. The state of the mutation alone
 * decides which one, so no step is stored separately. The form's state is created here and passed
 * down, because the form component leaves the screen whenever an outcome is shown and the entries
 * have to outlast it.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { isAxiosError } from "axios";
import { CircleAlert, CircleCheck } from "lucide-react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useSubmitDispute } from "../../../core/api/battles/battleQueries";
import type { DisputeCategory } from "../../../core/api/battles/types";
import { useSendOnce } from "../../../core/useSendOnce";
import { ActionButton } from "../../../ui/ActionButton/ActionButton";
import { Outcome } from "../../../ui/Outcome/Outcome";
import { DisputeForm } from "./DisputeForm";
import { type DisputeValues, getDisputeSchema } from "./disputeSchema";

interface DisputedBattle {
  battleId: string | number | null;
  battleCode?: string;
  battleLink?: string;
  userEmail?: string;
  quellorName?: string;
}

interface DisputeProps {
  about: DisputedBattle;
  onClose: () => void;
}

/**
 * The form, then what became of it; a failed dispute leads back to the form as it was. Whoever closes the
 * modal no longer hears of the answer.
 */
export function Dispute({ about, onClose }: DisputeProps) {
  const { t } = useTranslation();
  // A missing id becomes "" here, as String(null) would put the word "null" into the form and the
  // request.
  const battleId = String(about.battleId ?? "");
  // For the code, || lets an empty string fall back to the id too; the other defaults only replace
  // null and undefined.
  const form = useForm<DisputeValues>({
    resolver: zodResolver(getDisputeSchema(t)),
    defaultValues: {
      quellorName: about.quellorName ?? "",
      email: about.userEmail ?? "",
      battleCode: about.battleCode || battleId,
      battleLink: about.battleLink ?? "",
      disputeCategory: "",
      description: "",
      attachment: undefined,
    },
  });
  // This reset clears the mutation, not the form: the error goes, the next render reaches the form
  // again and the entries are still there.
  const { mutateAsync, isPending, isSuccess, error, reset: forgetFailure } = useSubmitDispute();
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
  // Has to come before the general error below, which would also catch a 409 and offer another
  // try. A duplicate can only be closed.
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
        <ActionButton onPress={forgetFailure}>{t("dispute.error.tryAgain")}</ActionButton>
      </Outcome>
    );
  }
  // The request is assembled by hand because its names differ from the form's, down to the
  // spelling of quelorName. The battle code shown in the form is not sent; the id from the props
  // is.
  return (
    <DisputeForm
      form={form}
      isSubmitting={isPending}
      onSubmit={({ quellorName, email, battleLink, disputeCategory, description, attachment }) =>
        submit({
          battleId,
          quelorName: quellorName,
          emailAddress: email,
          battleLink,
          disputeCategory: disputeCategory as DisputeCategory,
          description,
          attachment,
        })
      }
    />
  );
}
