/*
 * Edits the saved profile: username, names, country and language, with the picture card beside the
 * form and the deletion of the account below it. The form starts from the saved profile and
 * follows it when it changes, without touching fields the user has edited. Saving first fetches
 * the profile again, lays the edited fields over it and sends the whole, so that changes made
 * elsewhere are not undone. The same save function serves the form and the handling of unsaved
 * changes, and it reports whether it succeeded.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { useEffect, useId, useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useUpdateProfileSettings } from "../../core/api/account/accountQueries";
import { accountService } from "../../core/api/account/accountService";
import type { SettingsProfile } from "../../core/api/account/types";
import { useUsernameCheck } from "../../core/api/account/usernameQueries";
import { describeError } from "../../core/describeError";
import { useGeoCountry } from "../../core/geoCountry";
import { failureMessage } from "../../core/http/serverMessage";
import { useAuth } from "../../core/session/AuthProvider";
import { LANGUAGE_NAMES } from "../../i18n/languageNames";
import { SUPPORTED_LANGUAGES } from "../../i18n/languages";
import { localiseServerMessage } from "../../i18n/serverMessages";
import { useErrorsInLanguage } from "../../i18n/useErrorsInLanguage";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { CountrySelect } from "../../ui/CountrySelect/CountrySelect";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import { FormInput } from "../../ui/FormInput/FormInput";
import { FormSelect } from "../../ui/FormSelect/FormSelect";
import { NAME_MAX_GRAPHEMES, truncateGraphemes } from "../prompts/nameRules";
import { tellSaved } from "../tellSaved";
import { useUnsavedChanges } from "../useUnsavedChanges";
import { DeleteAccountModal } from "./DeleteAccountModal";
import { ProfileCard } from "./ProfileCard";
import { profileSchema, toProfileValues } from "./profileRules";
import { UsernameField } from "./UsernameField";
import "../../ui/actionBar.css";
import "./ProfilePage.css";

/** Stands where no address is known. */
const SAMPLE_EMAIL = "name@example.com";

const LANGUAGE_OPTIONS = SUPPORTED_LANGUAGES.map((code) => ({ value: code, label: LANGUAGE_NAMES[code] }));

export function ProfileEditor({ profile }: { profile: SettingsProfile }) {
  const { t, i18n } = useTranslation();
  // Also used for the validation rules and for cutting names to length, so it must not be empty.
  const language = i18n.language || "en";
  const { user } = useAuth();
  // The first address that is not empty wins: the profile's, then the session's, then the sample.
  const email = profile.email || user?.email || SAMPLE_EMAIL;
  // Ties the save button to the form, since the button stands in the header, outside the form
  // element.
  const formId = useId();
  const [isDeleting, setIsDeleting] = useState(false);
  const { mutateAsync: updateProfile } = useUpdateProfileSettings();
  // True only where the profile has no country; the result then goes into the form's values as a
  // suggestion.
  const { data: geoCountry } = useGeoCountry(!profile.country);
  const usernameCheck = useUsernameCheck(profile.email);
  // The mode "all" validates on change and on blur, so errors show before the first attempt to
  // save. The default values fill the first render, and the values option brings later profiles
  // into the form.
  const { control, formState, getValues, handleSubmit, reset, setError, setValue, trigger } = useForm({
    resolver: zodResolver(profileSchema(t, language)),
    mode: "all",
    defaultValues: toProfileValues(profile, geoCountry),
    // A profile that arrives anew leaves alone what the user has edited, and what is wrong with it.
    values: toProfileValues(profile, geoCountry),
    resetOptions: { keepDirtyValues: true, keepErrors: true },
  });
  // Reading these fields here is also what subscribes the component to them; react-hook-form does
  // not announce changes to parts of the state that nobody reads.
  const { dirtyFields, errors, isDirty, isSubmitting } = formState;
  useErrorsInLanguage(errors, trigger);
  // Only a definite "no" counts as taken. Without a result yet, the name is not treated as taken.
  const isUsernameTaken = usernameCheck.result?.available === false;
  // The root error is left out on purpose: it comes from a failed save, and counting it would
  // block the next attempt.
  const hasFieldError = Boolean(errors.username ?? errors.firstName ?? errors.lastName);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new profile is checked at once
  useEffect(() => {
    // Shows at once if a saved name breaks the rules, before the user has touched the field.
    void trigger(["firstName", "lastName"]);
  }, [profile, trigger]);

  // Resolves to true only if the server took the update. An invalid form, a taken username and a
  // failed request all give false, and none of them throws.
  async function save(): Promise<boolean> {
    // Checked here as well as on the button, because useUnsavedChanges can call this without the
    // button.
    if (isUsernameTaken) return false;
    // handleSubmit does not pass on what its callback returns, so the outcome is carried out
    // through this variable. It stays false when validation fails, as the callback then does not
    // run.
    let isSaved = false;
    await handleSubmit(async (values) => {
      // A snapshot from before the first await. It becomes the new baseline after saving: if "Ann"
      // was sent and the user has typed "Anna" since, "Anna" stays in the field and counts as
      // unsaved.
      const entered = getValues();
      try {
        // Keeps only the fields the user changed. With just the first name edited, that is a
        // single pair, and the other fields come from the profile fetched below.
        const edited = Object.entries(values).filter(([field]) => dirtyFields[field as keyof typeof values]);
        // The rest goes along as it is by now: it may have been changed elsewhere since the page opened.
        const current = await accountService.getSettingsProfile({ staysOnPage: true });
        // The edited fields are spread last so that they win over the fetched ones. The language
        // is taken out because the request carries it under another name; inside this block it
        // hides the outer variable.
        const { language, ...rest } = {
          ...toProfileValues(current, geoCountry),
          ...Object.fromEntries(edited),
        };
        // The phone number has no field in this form, so the fetched one is sent back, or an empty
        // text where there is none.
        await updateProfile({
          profileData: { ...rest, notificationLanguage: language, phoneNumber: current.phoneNumber ?? "" },
        });
        // What was typed meanwhile stays, as the next change.
        reset(entered, { keepValues: true });
        // Comes after the reset, so the success is announced only once the form has its new
        // baseline.
        tellSaved(t);
        isSaved = true;
      } catch (error) {
        console.error("Failed to update profile:", describeError(error));
        // Keeps the server's own message and leaves translating it to the rendering, so the text
        // can follow a change of language. The next submission clears it.
        setError("root", { message: failureMessage(error) });
      }
    })();
    return isSaved;
  }

  useUnsavedChanges(isDirty, save);

  // A plain function that returns an element, not a component. A component defined in here would
  // be a new type on each render, and its input would be remounted and lose focus while typing.
  const nameField = (name: "firstName" | "lastName", autoComplete: string) => (
    <FormInput
      control={control}
      name={name}
      label={t(`accountSettings.${name}`)}
      placeholder={t(`accountSettings.${name}`)}
      autoComplete={autoComplete}
      error={errors[name]}
      onInputChange={(text) => truncateGraphemes(text, NAME_MAX_GRAPHEMES, language)}
    />
  );

  return (
    <div className="profile">
      <header className="profile__header">
        <h1>{t("accountSettings.profileInformation")}</h1>
        <div className="profile__save action-bar">
          {errors.root && <FieldMessage>{localiseServerMessage(errors.root.message, t)}</FieldMessage>}
          <ActionButton
            type="submit"
            form={formId}
            disabled={!isDirty || hasFieldError || isUsernameTaken || usernameCheck.isChecking}
            pending={isSubmitting}
          >
            {t("accountSettings.saveChanges")}
          </ActionButton>
        </div>
      </header>

      <div className="profile__columns">
        <ProfileCard profile={profile} email={email} onPictureChanged={() => tellSaved(t)} />

        <div className="profile__sections">
          <form
            id={formId}
            noValidate
            onSubmit={(event) => {
              // Needed here because save calls handleSubmit without the event, so nothing else
              // would stop the browser from submitting the form.
              event.preventDefault();
              void save();
            }}
          >
            <section className="profile__section">
              <h2>{t("accountSettings.personalData")}</h2>
              <div className="profile__fields">
                <UsernameField
                  control={control}
                  error={errors.username}
                  saved={profile.username}
                  check={usernameCheck}
                  onSuggestionTaken={(username) =>
                    setValue("username", username, { shouldDirty: true, shouldValidate: true })
                  }
                />
                {nameField("firstName", "given-name")}
                {nameField("lastName", "family-name")}
              </div>
            </section>
            <section className="profile__section">
              <h2>{t("accountSettings.country")}</h2>
              <CountrySelect
                control={control}
                name="country"
                label={t("accountSettings.country")}
                placeholder={t("accountSettings.country")}
              />
            </section>
            <section className="profile__section">
              <h2>{t("accountSettings.preferredLanguage")}</h2>
              <FormSelect
                control={control}
                name="language"
                label={t("accountSettings.language")}
                placeholder="English"
                options={LANGUAGE_OPTIONS}
              />
            </section>
          </form>
          <section className="profile__section">
            <h2>{t("accountSettings.emailAddress")}</h2>
            <p className="profile__text">
              <bdi>{email}</bdi>
            </p>
          </section>
          <section className="profile__section">
            <h2>{t("accountSettings.deleteAccount")}</h2>
            <div className="profile__deletion">
              <p>
                {t("accountSettings.deleteDescription")}
                <br />
                {t("accountSettings.deleteDescriptionNote")}
              </p>
              <ActionButton variant="danger" onPress={() => setIsDeleting(true)}>
                {t("accountSettings.deleteAccount")}
              </ActionButton>
            </div>
          </section>
        </div>
      </div>
      <DeleteAccountModal isOpen={isDeleting} onDismiss={() => setIsDeleting(false)} />
    </div>
  );
}
