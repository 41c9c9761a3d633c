/*
 * Shows the share link of a profile in a modal that has its own store, with the band and the modal
 * name of the invite modal. Visibility follows the live state, while the link comes from what
 * useOpening returns. The share text names the signed-in user and stays empty without a username.
 */
import { useTranslation } from "react-i18next";
import { useAuth } from "../../../core/session/AuthProvider";
import { useProfileShareStore } from "../../../core/stores/profileShareStore";
import { ActionButton } from "../../../ui/ActionButton/ActionButton";
import { ModalWrapper } from "../../../ui/ModalWrapper/ModalWrapper";
import { useOpening } from "../useOpening";
import { InviteBand } from "./InviteBand";
import { ShareLink } from "./ShareLink";

export function ProfileShareModal() {
  const { t } = useTranslation();
  const username = useAuth().user?.username;
  const state = useProfileShareStore(({ profileShareModal }) => profileShareModal);
  const close = useProfileShareStore(({ closeProfileShareModal }) => closeProfileShareModal);
  // A shareUrl of null or undefined gives way to the address of the page being viewed.
  const { opened } = useOpening(state);
  return (
    <ModalWrapper
      isOpen={state.isShow}
      onDismiss={close}
      title={t("profile.shareProfile")}
      modalName="invite-modal"
      SubHeader={<InviteBand />}
    >
      <ShareLink
        hint={t("profile.copyTheLink")}
        url={opened.shareUrl ?? window.location.href}
        text={username ? t("profile.shareText", { username }) : ""}
      />
      <ActionButton onPress={close}>{t("common.ok")}</ActionButton>
    </ModalWrapper>
  );
}
