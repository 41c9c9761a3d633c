import { zodResolver } from "@hookform/resolvers/zod";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useCreateUserName, useUsernameCheck } from "../../core/api/account/usernameQueries";
import { failureMessage } from "../../core/http/serverMessage";
import { useAuth } from "../../core/session/AuthProvider";
import { useUserStore } from "../../core/stores/userStore";
import { localiseServerMessage } from "../../i18n/serverMessages";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { Button } from "../../ui/Button/Button";
import { FormInput } from "../../ui/FormInput/FormInput";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { Spinner } from "../../ui/Spinner/Spinner";
import USERNAME_MODAL_IMAGE from "./usernameModal.svg";
import { USERNAME_DEFAULTS, usernameSchema } from "./usernameRules";
import "./promptForm.css";

/** Nobody enters a battle without a public name, so this question only goes away with its answer. */
export function UsernameModal() {
  const { t } = useTranslation();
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
  const resolveUserNameModal = useUserStore((state) => state.resolveUserNameModal);
  const { isChecking, result, checkUsername } = useUsernameCheck(user?.email);
  const { mutateAsync: createUserName } = useCreateUserName();
  const { control, handleSubmit, setError, setValue, formState } = useForm({
    resolver: zodResolver(usernameSchema(t)),
    mode: "onChange",
    defaultValues: USERNAME_DEFAULTS,
  });
  const { errors, isSubmitting } = formState;

  function takeSuggestion(userName: string) {
    setValue("userName", userName, { shouldValidate: true });
    checkUsername(userName);
  }

  const submit = handleSubmit(async ({ userName }) => {
    try {
      await createUserName(userName);
      resolveUserNameModal(true);
      // Every page begins anew with the name.
      window.location.reload();
    } catch (error) {
      const message = localiseServerMessage(failureMessage(error), t);
      setError("userName", { message }, { shouldFocus: true });
    }
  });

  return (
    <form className="prompt-form" noValidate onSubmit={submit}>
      <div>
        <p>{t("profile.welcomeToArena")}</p>
        <p className="username-prompt__hint">{t("profile.welcomeToArenaHint")}</p>
      </div>
      <div className="username-prompt__field">
        <FormInput
          control={control}
          name="userName"
          label={t("profile.userName")}
          placeholder={t("profile.userNamePlaceholder")}
          // Not "username": a password manager would fill in the login.
          autoComplete="nickname"
          error={errors.userName}
          onInputChange={(text) => checkUsername(text)}
        />
        <Availability isChecking={isChecking} isAvailable={isChecking ? undefined : result?.available} />
      </div>
      {result?.available === false && Boolean(result.suggestions?.length) && (
        <div className="username-prompt__suggestions">
          <p>{t("profile.trySuggestions")}</p>
          {result.suggestions?.map((suggestion) => (
            <Button key={suggestion} variant="quiet" size="md" onClick={() => takeSuggestion(suggestion)}>
              {suggestion}
            </Button>
          ))}
        </div>
      )}
      <ActionButton
        type="submit"
        disabled={Boolean(errors.userName) || !result?.available || isChecking}
        pending={isSubmitting}
      >
        {t("common.submit")}
      </ActionButton>
    </form>
  );
}

function Availability({ isChecking, isAvailable }: { isChecking: boolean; isAvailable?: boolean }) {
  const { t } = useTranslation();
  return (
    <p role="status" className="username-prompt__availability" data-available={isAvailable}>
      {isChecking && <Spinner />}
      {isChecking && t("profile.checkingUsername")}
      {isAvailable === true && `✓ ${t("profile.usernameAvailable")}`}
      {isAvailable === false && `✗ ${t("profile.usernameTaken")}`}
    </p>
  );
}
