/*
 * Lets the user change the profile picture, either to one of the default avatars or to an uploaded
 * image. Both ways produce a promise of a file and end in the same function, which waits for the
 * file, sends it and reports the outcome. Success tells the parent and then closes the modal; a
 * failure keeps it open with a message. While one picture is being saved, the default avatars are
 * disabled and the upload button shows as pending.
 */
import { useState } from "react";
import { Button as PictureButton } from "react-aria-components/Button";
import { FileTrigger } from "react-aria-components/FileTrigger";
import { useTranslation } from "react-i18next";
import { useDefaultAvatars, useUpdateProfileSettings } from "../../core/api/account/accountQueries";
import { describeError } from "../../core/describeError";
import { failureText } from "../../i18n/serverMessages";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { downloadPicture, squarePicture } from "./pictureFile";
import "../../ui/Avatar/Avatar.css";
import "./AvatarPickerModal.css";

interface AvatarPickerModalProps {
  isOpen: boolean;
  onDismiss: () => void;
  /**
   * Called before onDismiss, and only once the update has succeeded.
   */
  onSuccess: () => void;
}

export function AvatarPickerModal({ isOpen, onDismiss, onSuccess }: AvatarPickerModalProps) {
  const { t } = useTranslation();
  return (
    <ModalWrapper isOpen={isOpen} onDismiss={onDismiss} title={t("accountSettings.selectProfilePicture")}>
      <AvatarPicker
        onPicked={() => {
          onSuccess();
          onDismiss();
        }}
      />
    </ModalWrapper>
  );
}

/**
 * Holds the saving state and the last failure, and leaves the closing to its parent through
 * onPicked.
 */
function AvatarPicker({ onPicked }: { onPicked: () => void }) {
  const { t } = useTranslation();
  // Until the avatars load, or if they do not, the list is empty and its section is left out;
  // uploading still works.
  const { data: avatars = [] } = useDefaultAvatars();
  const { mutateAsync: updateProfile } = useUpdateProfileSettings();
  const [isSaving, setIsSaving] = useState(false);
  const [problem, setProblem] = useState("");

  // Takes a promise, not a file, so that a picture that cannot be downloaded or squared is caught
  // below just like a failed update.
  async function pick(picture: Promise<File>) {
    setIsSaving(true);
    // Clears the last failure, so that an old message does not stand beside a new attempt.
    setProblem("");
    try {
      await updateProfile({ file: await picture });
      onPicked();
    } catch (error) {
      console.error("Failed to change the picture:", describeError(error));
      setProblem(failureText(error, t));
    }
    // Reached after success and failure alike, since the catch does not throw again; without it
    // the choices would stay disabled.
    setIsSaving(false);
  }

  return (
    <>
      <p>{t("accountSettings.selectProfilePictureDescription")}</p>
      {avatars.length > 0 && (
        <section>
          <h3>{t("accountSettings.defaultAvatars")}</h3>
          <div className="avatar-picker__choices">
            {avatars.map((url, index) => (
              <PictureButton
                key={url}
                className="avatar-picker__choice"
                aria-label={`${t("accountSettings.selectTheImage")} ${index + 1}`}
                isDisabled={isSaving}
                onPress={() => pick(downloadPicture(url))}
              >
                <img className="avatar" src={url} alt="" />
              </PictureButton>
            ))}
          </div>
        </section>
      )}
      {problem && <FieldMessage>{problem}</FieldMessage>}
      <FileTrigger
        acceptedFileTypes={["image/*"]}
        onSelect={(files) => files?.[0] && pick(squarePicture(files[0]))}
      >
        <ActionButton pending={isSaving}>{t("accountSettings.uploadYourOwn")}</ActionButton>
      </FileTrigger>
    </>
  );
}
