/*
 * Loads the user's referral link and offers it for copying or for sharing through a row of social
 * networks. Until the link arrives it is an empty string, which disables the share buttons; if the
 * query fails in that state, a retry message appears. Copying has two paths: the button, which
 * confirms with a toast, and the read-only field, which selects its text on focus.
 */
import { useId, useRef } from "react";
import { useTranslation } from "react-i18next";
import { useReferralLink } from "../../../core/api/account/accountQueries";
import { shareInWindow, type WindowNetwork } from "../../../core/platform/shareToNetwork";
import { showToast } from "../../../core/stores/toastStore";
import { CopyButton } from "../../../ui/CopyButton/CopyButton";
import { Field } from "../../../ui/Field/Field";
import { IconButton } from "../../../ui/IconButton/IconButton";
import { LoadFailure } from "../../../ui/LoadFailure/LoadFailure";
import { NETWORKS } from "../../../ui/networks/networks";
import "../../../ui/Field/Field.css";
import "./ReferralLink.css";

/**
 * Goes to each network as it stands, whatever the language of the labels around it.
 */
const SHARE_TEXT = "Join me on Qeullors! Use my referral link:";

/**
 * The order here is the order of the buttons. The type admits only networks that shareInWindow
 * accepts.
 */
const SHARE_NETWORKS: readonly WindowNetwork[] = ["TWITTER", "FACEBOOK", "LINKEDIN"];

/** The link that brings members, and the ways to pass it on. */
export function ReferralLink() {
  const { t } = useTranslation();
  const id = useId();
  // Lets a refused copy focus the input, whose onFocus handler then selects the whole link.
  const field = useRef<HTMLInputElement>(null);
  // The default keeps the input controlled while there is no data, as React treats an undefined
  // value as uncontrolled. An error that comes while a link is already in hand stays hidden,
  // because the link can still be used.
  const { data: link = "", isError, refetch } = useReferralLink();
  return (
    <section className="referral-link">
      <div>
        <h2>{t("accountSettings.referral.title")}</h2>
        <p>{t("accountSettings.referral.description")}</p>
      </div>
      <div className="referral-link__ways">
        {isError && !link && <LoadFailure message={t("common.unknownError")} onRetry={refetch} />}
        <Field id={id} label={t("accountSettings.referral.referralLink")}>
          <div className="field__frame">
            <input
              ref={field}
              id={id}
              className="field__input"
              readOnly
              value={link}
              onFocus={({ target }) => target.select()}
            />
            <CopyButton
              text={link}
              onCopied={() =>
                showToast({
                  header: t("dispute.copy.title"),
                  message: t("accountSettings.referral.linkCopied"),
                })
              }
              // Selected, it can be copied by hand.
              onRefused={() => field.current?.focus()}
            />
          </div>
        </Field>
        <div className="divider">{t("accountSettings.referral.or")}</div>
        <div className="referral-link__networks">
          <h3>{t("accountSettings.referral.shareInSocial")}</h3>
          {SHARE_NETWORKS.map((network) => {
            // A network without an entry gets an empty label and no icon; without the empty
            // object, destructuring the undefined result of find would throw.
            const { name = "", icon } = NETWORKS.find((one) => one.network === network) ?? {};
            return (
              <IconButton
                key={network}
                label={name}
                disabled={!link}
                onPress={() => shareInWindow(network, link, SHARE_TEXT)}
              >
                {icon}
              </IconButton>
            );
          })}
        </div>
      </div>
    </section>
  );
}
