/*
 * Makes a user without a name choose one in a modal that cannot be dismissed. Each input starts a
 * check with the service while the form applies its own rules, and the submit button waits until
 * both agree. A created name reloads the page; a failure is shown at the field.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useCreateUserName, useUsernameCheck } from "../../core/api/account/usernameQueries";
import { useAuth } from "../../core/session/AuthProvider";
import { useUserStore } from "../../core/stores/userStore";
import { failureText } from "../../i18n/serverMessages";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { FormInput } from "../../ui/FormInput/FormInput";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { UsernameAvailability } from "./UsernameAvailability";
import USERNAME_MODAL_IMAGE from "./usernameModal.svg";
import { USERNAME_DEFAULTS, usernameSchema } from "./usernameRules";
import "../../ui/ModalWrapper/ModalWrapper.css";
import "./UsernameModal.css";

/** Nobody enters a battle without a public name, so this question only goes away with its answer. */
export function UsernameModal() {
  const { t } = useTranslation();
  // Nothing here sets this to false: after a success it is the reload that ends the modal.
  const isOpen = useUserStore((state) => state.userNameModal);
  return (
    <ModalWrapper
      isOpen={isOpen}
      canDismiss={false}
      forceTheme="dark"
      backgroundImage={USERNAME_MODAL_IMAGE}
      title={t("profile.userNameModalTitle")}
    >
      <UsernameForm />
    </ModalWrapper>
  );
}

function UsernameForm() {
  const { t } = useTranslation();
  const { user } = useAuth();
  // One check serves the input, the status line and the button, so all three go by the same
  // answer.
  const check = useUsernameCheck(user?.email);
  const { mutateAsync: createUserName } = useCreateUserName();
  const { control, handleSubmit, setError, setValue, formState } = useForm({
    resolver: zodResolver(usernameSchema(t)),
    mode: "onChange",
    defaultValues: USERNAME_DEFAULTS,
  });
  // The button needs no field error, a result that says the name is free, and no check still
  // running. At the start there is no result, so it is disabled; "ab" keeps it so by the length
  // rule whatever the service says.
  const { errors, isSubmitting } = formState;

  const submit = handleSubmit(async ({ userName }) => {
    try {
      // A refusal throws here, so the reload is skipped and the typed name stays in the form.
      await createUserName(userName);
      // Every page begins anew with the name. Whoever waited for it is gone then, and gets no
      // answer: what it did next would be cut off half-way.
      window.location.reload();
    } catch (error) {
      const message = failureText(error, t);
      // Being a field error, this also disables the button. The next change to the text validates
      // the field anew and so clears it, which keeps the refused name from being sent again
      // unchanged.
      setError("userName", { message }, { shouldFocus: true });
    }
  });

  return (
    <form className="modal__form" noValidate onSubmit={submit}>
      <div>
        <p>{t("profile.welcomeToArena")}</p>
        <p className="username-modal__hint">{t("profile.welcomeToArenaHint")}</p>
      </div>
      <div>
        <FormInput
          control={control}
          name="userName"
          label={t("profile.userName")}
          placeholder={t("profile.userNamePlaceholder")}
          // Not "username": a password manager would fill in the login.
          autoComplete="nickname"
          autoFocus
          error={errors.userName}
          onInputChange={(text) => check.checkUsername(text)}
        />
        <UsernameAvailability
          check={check}
          texts="profile"
          suggestionsLabel={t("profile.trySuggestions")}
          onSuggestionTaken={(userName) => setValue("userName", userName, { shouldValidate: true })}
        />
      </div>
      <div className="modal__actions">
        <ActionButton
          type="submit"
          disabled={Boolean(errors.userName) || !check.result?.available || check.isChecking}
          pending={isSubmitting}
        >
          {t("common.submit")}
        </ActionButton>
      </div>
    </form>
  );
}
