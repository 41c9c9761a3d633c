import { useTranslation } from "react-i18next";
import { invalidate } from "../../../core/api/invalidate";
import { supportKeys } from "../../../core/api/support/supportQueries";
import { useSupportModalStore } from "../../../core/stores/supportModalStore";
import { ModalWrapper } from "../../../ui/ModalWrapper/ModalWrapper";
import { RequestDetails } from "./RequestDetails";
import "./SupportRequestDetailModal.css";

/** One support request: beside the list where there is room, over it elsewhere. */
export function SupportRequestDetailModal() {
  const { t } = useTranslation();
  const { isShow, request } = useSupportModalStore((state) => state.requestDetailModal);
  const closeRequestDetailModal = useSupportModalStore((state) => state.closeRequestDetailModal);
  if (!request) return null;

  function close() {
    closeRequestDetailModal();
    // The discussion may have changed what the list says.
    invalidate(supportKeys.tickets);
  }

  return (
    <ModalWrapper
      isOpen={isShow}
      onDismiss={close}
      title={t("customerSupport.requestDetails")}
      modalName="request-detail"
    >
      <RequestDetails key={request.id} clicked={request} />
    </ModalWrapper>
  );
}
