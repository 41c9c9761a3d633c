/*
 * Renders a form's title, its submit button and the message of the last failed save. The button
 * has no press handler, so the header must sit inside the form whose onSubmit does the saving.
 */
import { useTranslation } from "react-i18next";
import { failureText } from "../../i18n/serverMessages";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import "./AccountSettingsPage.css";

/**
 * A caller clears the message by passing undefined; any other value, even null, is turned into a
 * text.
 */
interface SettingsHeaderProps {
  title: string;
  canSave: boolean;
  isSaving: boolean;
  /** Why the last save failed. */
  failure: unknown;
}

/** The name of a settings form and its one action. */
export function SettingsHeader({ title, canSave, isSaving, failure }: SettingsHeaderProps) {
  const { t } = useTranslation();
  return (
    <header className="settings__header">
      <h2>{title}</h2>
      <ActionButton type="submit" disabled={!canSave} pending={isSaving}>
        {t("accountSettings.saveChanges")}
      </ActionButton>
      {failure !== undefined && <FieldMessage>{failureText(failure, t)}</FieldMessage>}
    </header>
  );
}
