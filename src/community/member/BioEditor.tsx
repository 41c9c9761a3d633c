/*
 * Edits the bio in a field with a counter and saves it by button or by Ctrl or Cmd with Enter. The
 * text is a local draft until save sends it trimmed; then onSaved tells the parent, while a
 * failure stays under the field with the draft kept.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { saveBio } from "../../core/api/community/saveBio";
import { describeError } from "../../core/describeError";
import { failureText } from "../../i18n/serverMessages";
import { Button } from "../../ui/Button/Button";
import { CountedText } from "../../ui/CountedText/CountedText";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import { BIO_MAX_LENGTH } from "../limits";
import "./MyProfileHeader.css";

interface BioEditorProps {
  bio: string;
  onCancel: () => void;
  onSaved: () => void;
}

export function BioEditor({ bio, onCancel, onSaved }: BioEditorProps) {
  const { t } = useTranslation();
  // The bio is only the starting value; a later change of the prop does not touch the draft.
  const [text, setText] = useState(bio);
  const [isSaving, setIsSaving] = useState(false);
  const [failure, setFailure] = useState<unknown>();
  const isTooLong = text.length > BIO_MAX_LENGTH;

  async function save() {
    // The shortcut does not pass through the button, so its pending and disabled states cannot
    // stop a second or too long save.
    if (isSaving || text.trim().length > BIO_MAX_LENGTH) return;
    setIsSaving(true);
    setFailure(undefined);
    try {
      await saveBio(text.trim());
      onSaved();
    } catch (error) {
      console.error("Failed to update bio:", describeError(error));
      setFailure(error);
      // Reset only after a failure. After success the parent is expected to take the editor away
      // in onSaved, as MyProfileHeader does.
      setIsSaving(false);
    }
  }

  return (
    <div className="bio-editor">
      <CountedText
        ref={focusAtEnd}
        rows={3}
        placeholder={t("community.profile.bioPlaceholder")}
        value={text}
        readOnly={isSaving}
        onChange={setText}
        limit={BIO_MAX_LENGTH}
        beyond="refuse"
        onKeyDown={(event) => {
          if (event.key === "Escape" && !isSaving) onCancel();
          if (event.key === "Enter" && (event.ctrlKey || event.metaKey)) void save();
        }}
      />
      {failure !== undefined && <FieldMessage>{failureText(failure, t)}</FieldMessage>}
      <footer>
        <Button variant="quiet" size="md" disabled={isSaving} onPress={onCancel}>
          {t("common.cancel")}
        </Button>
        <Button size="md" pending={isSaving} disabled={isTooLong} onPress={() => void save()}>
          {t("reminder.save")}
        </Button>
      </footer>
    </div>
  );
}

/**
 * Defined outside the component so that the ref stays the same function. A new one at each render
 * would be called again each time and throw the caret to the end while typing. React may pass null
 * on unmounting.
 */
function focusAtEnd(field: HTMLInputElement | HTMLTextAreaElement | null): void {
  field?.focus();
  field?.setSelectionRange(field.value.length, field.value.length);
}
