import { useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { useLocation, useSearchParams } from "react-router";
import { showToast } from "../core/stores/toastStore";
import { analytics } from "../core/tracking";
import { withoutParameter } from "../core/withoutParameter";

const MESSAGE_KEYS = new Map([
  ["success", "battlePayment.paymentSuccess"],
  ["failed", "battlePayment.paymentFailed"],
] as const);

/** Tells how a payment ended when it leads back to the client, and takes that out of the address. */
export function PaymentResultHandler() {
  const { t } = useTranslation();
  const { key } = useLocation();
  const [parameters, setParameters] = useSearchParams();
  const status = parameters.get("paymentStatus");
  const handledLocation = useRef<string>(undefined);

  useEffect(() => {
    // The address changes a moment later; until then the same return must not count again.
    if (status === null || handledLocation.current === key) return;
    handledLocation.current = key;
    const amount = Number.parseFloat(parameters.get("amount") ?? "");
    if (status === "success" && amount > 0) {
      void analytics.trackAllPurchase(amount, parameters.get("transactionId") || undefined);
    }
    const messageKey = MESSAGE_KEYS.get(status as "success" | "failed");
    if (messageKey) {
      showToast({
        header: t("battlePayment.payment"),
        message: t(messageKey),
        kind: status === "success" ? "done" : "failed",
      });
    }
    setParameters(withoutParameter("paymentStatus"), { replace: true });
  }, [status, parameters, key, t, setParameters]);

  return null;
}
