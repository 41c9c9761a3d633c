/*
 * Ties the request form, the sending and the modal store together. A valid submit goes to send,
 * which maps the form's values to the names the request uses; the state of the mutation then
 * decides between form, success and failure. Closing clears the form and the outcome together,
 * unless a request is pending. The user's name and email are filled in from the session and follow
 * it.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { CircleAlert, CircleCheck } from "lucide-react";
import { useEffect } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import SUPPORT_REQUEST_IMAGE from "../../../assets/submit-new-request.svg";
import { useSubmitSupportRequest } from "../../../core/api/support/supportQueries";
import { useAuth } from "../../../core/session/AuthProvider";
import { useSupportModalStore } from "../../../core/stores/supportModalStore";
import { useSendOnce } from "../../../core/useSendOnce";
import { ActionButton } from "../../../ui/ActionButton/ActionButton";
import { ModalWrapper } from "../../../ui/ModalWrapper/ModalWrapper";
import { Outcome } from "../../../ui/Outcome/Outcome";
import { RequestForm } from "./RequestForm";
import { getSupportRequestSchema, type SupportRequestForm } from "./supportRequestSchema";

/**
 * Asks support for help. The form belongs to the modal, not to what it shows: a failed request
 * leads back to it as it was. Who closes the modal while a request is sent finds it there, or its outcome.
 */
export function SupportRequestModal() {
  const { t } = useTranslation();
  const isShow = useSupportModalStore((state) => state.supportModal.isShow);
  const closeSupportModal = useSupportModalStore((state) => state.closeSupportModal);
  const { user } = useAuth();
  // Without a user the fields start as empty text, not undefined, which keeps the inputs
  // controlled from the start.
  const name = user?.username ?? "";
  const email = user?.email ?? "";
  const empty: SupportRequestForm = {
    category: "TECHNICAL_ISSUES",
    name,
    email,
    description: "",
    attachment: undefined,
  };
  // The default values count on the first render only. A user who arrives or changes later reaches
  // the form through the effects below.
  const form = useForm({ resolver: zodResolver(getSupportRequestSchema(t)), defaultValues: empty });
  const { setValue } = form;
  const { mutateAsync, isPending, isSuccess, isError, reset: forgetOutcome } = useSubmitSupportRequest();
  const submit = useSendOnce(mutateAsync);

  // Each only when it changes itself: the user's record is renewed while somebody types.
  useEffect(() => setValue("name", name), [name, setValue]);
  useEffect(() => setValue("email", email), [email, setValue]);

  function close() {
    closeSupportModal();
    // A reset now would take the values away from under the running request, and forgetting the
    // mutation would lose its outcome.
    if (isPending) return;
    // Built anew in each render, so the reset fills in the name and email the user has now, not
    // those from when the modal was mounted.
    form.reset(empty);
    forgetOutcome();
  }

  function send(values: SupportRequestForm) {
    // Nobody waits for the promise here: the mutation's own flags bring the outcome to content().
    void submit({
      quelorName: values.name,
      emailAddress: values.email,
      requestCategory: values.category,
      description: values.description,
      attachment: values.attachment,
    });
  }

  function content() {
    if (isSuccess) {
      return (
        <Outcome icon={<CircleCheck />} title={t("customerSupport.success.title")}>
          <p>{t("customerSupport.success.description")}</p>
          <ActionButton onPress={close}>{t("common.ok")}</ActionButton>
        </Outcome>
      );
    }
    // Trying again sends nothing by itself. It only forgets the error, which brings the form back
    // with its values for another submit.
    if (isError) {
      return (
        <Outcome icon={<CircleAlert />} isFailure title={t("dispute.error.somethingWrong")}>
          <ActionButton onPress={forgetOutcome}>{t("dispute.error.tryAgain")}</ActionButton>
        </Outcome>
      );
    }
    return <RequestForm form={form} isSubmitting={isPending} onSubmit={send} />;
  }

  return (
    <ModalWrapper
      isOpen={isShow}
      onDismiss={close}
      title={t("customerSupport.submitNewRequest")}
      modalName="support"
      forceTheme="dark"
      backgroundImage={SUPPORT_REQUEST_IMAGE}
    >
      {content()}
    </ModalWrapper>
  );
}
