/*
 * Asks for first and last name in a modal and settles the promise of whoever opened it through the
 * user store. Dismissing resolves it with false; a save that succeeds resolves it with true. The
 * form cuts and checks the names by the shared name rules, sends them, copies them into the stored
 * user and only then reports back.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { useForm, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useUpdateProfileSettings } from "../../core/api/account/accountQueries";
import { useUserStore } from "../../core/stores/userStore";
import { failureText } from "../../i18n/serverMessages";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import { FormInput } from "../../ui/FormInput/FormInput";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { NAME_MAX_GRAPHEMES, namesSchema, truncateGraphemes } from "./nameRules";
import "../../ui/ModalWrapper/ModalWrapper.css";

/** Asks for the user's real name where something cannot go on without it. */
export function NameRequiredModal() {
  const { t } = useTranslation();
  const isOpen = useUserStore((state) => state.nameModal);
  const resolveNameModal = useUserStore((state) => state.resolveNameModal);
  return (
    <ModalWrapper
      modalName="compact"
      isOpen={isOpen}
      onDismiss={() => resolveNameModal(false)}
      title={t("wallet.profileIncomplete")}
    >
      <p>{t("wallet.profileIncompleteMessage")}</p>
      <NameForm onSaved={() => resolveNameModal(true)} />
    </ModalWrapper>
  );
}

function NameForm({ onSaved }: { onSaved: () => void }) {
  const { t, i18n } = useTranslation();
  const language = i18n.language || "en";
  const user = useUserStore((state) => state.user);
  const { mutateAsync: saveProfile } = useUpdateProfileSettings();
  const { control, handleSubmit, setError, formState } = useForm({
    resolver: zodResolver(namesSchema(t, language)),
    mode: "onChange",
    // Read once: a newer profile does not overwrite what is being typed.
    defaultValues: { firstName: user?.firstName ?? "", lastName: user?.lastName ?? "" },
  });
  const { errors, isSubmitting } = formState;
  // The button needs this besides the errors: validation runs on change, so a name that was
  // missing from the start has no error yet. A name of spaces counts as empty.
  const isFilled = useWatch({ control, name: ["firstName", "lastName"] }).every((name) => name.trim());
  // Cuts only what is edited. A longer stored name, such as "Maximilian", appears whole, and the
  // schema then refuses it.
  const cut = (text: string) => truncateGraphemes(text, NAME_MAX_GRAPHEMES, language);

  const submit = handleSubmit(async (names) => {
    try {
      await saveProfile({ profileData: names });
      // Read afresh from the store, as the user of this render may have been replaced while the
      // request ran. Only the two names are overwritten.
      const { user, setUser } = useUserStore.getState();
      if (user) setUser({ ...user, ...names });
      // Comes after the store update, so a caller that waited for true finds the new names there.
      onSaved();
    } catch (error) {
      // Kept under "root" and not under a field: the button looks only at the field errors, so the
      // same names can be sent again after a failure.
      setError("root", { message: failureText(error, t) });
    }
  });

  return (
    <form className="modal__form" noValidate onSubmit={submit}>
      <FormInput
        control={control}
        name="firstName"
        label={t("accountSettings.firstName")}
        placeholder={t("accountSettings.firstName")}
        autoComplete="given-name"
        error={errors.firstName}
        onInputChange={cut}
      />
      <FormInput
        control={control}
        name="lastName"
        label={t("accountSettings.lastName")}
        placeholder={t("accountSettings.lastName")}
        autoComplete="family-name"
        error={errors.lastName}
        onInputChange={cut}
      />
      {errors.root && <FieldMessage>{errors.root.message}</FieldMessage>}
      <div className="modal__actions">
        <ActionButton
          type="submit"
          disabled={!isFilled || Boolean(errors.firstName ?? errors.lastName)}
          pending={isSubmitting}
        >
          {t("common.submit")}
        </ActionButton>
      </div>
    </form>
  );
}
