/*
 * Renders the country field of the sign-up form as a select whose popover holds a search box above
 * the list. The form control supplies the value and the error, and picking an option writes its id
 * back through onChange. What the user reads and searches is the translated label, while the form
 * stores the English name, so the stored value does not depend on the language.
 */
import { Check, ChevronDown } from "lucide-react";
import { useId } from "react";
import { Autocomplete, useFilter } from "react-aria-components/Autocomplete";
import { Button } from "react-aria-components/Button";
import { ListBox, ListBoxItem } from "react-aria-components/ListBox";
import { Popover } from "react-aria-components/Popover";
import { Input, SearchField } from "react-aria-components/SearchField";
import { Select, SelectValue } from "react-aria-components/Select";
import { type Control, useController } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { describeControl, Field } from "../ui/Field/Field";
import { COUNTRIES } from "../ui/PhoneInput/countries";
import type { SIGN_UP_DEFAULTS } from "./authSchemas";
import "./CountrySelect.css";

/**
 * Taken from the defaults of the sign-up form, so that the field name "country" is checked against
 * them.
 */
type SignUpControl = Control<typeof SIGN_UP_DEFAULTS>;

/** The countries by their names in the user's language; the value is the English name. */
export function CountrySelect({ control }: { control: SignUpControl }) {
  const { t } = useTranslation();
  const id = useId();
  // Base sensitivity ignores case and accents, so typing "cote" also finds "Côte".
  const { contains } = useFilter({ sensitivity: "base" });
  const { field, fieldState } = useController({ control, name: "country" });
  // The error both marks the select as invalid and is handed to the field and its button.
  const { error } = fieldState;
  // The id becomes the selected key and thus the form value. A country the catalogue lacks falls
  // back to its English name as the label.
  const options = COUNTRIES.map((country) => ({
    id: country.name,
    // The catalogues know the countries by their codes.
    label: t(`countries.${country.code}` as "countries.MT", country.name),
  }));

  // An empty form value becomes null, which the select takes as nothing chosen, so the placeholder
  // shows. The form's ref sits on the button, which lets the form focus it on an error. The search
  // text is trimmed before matching, so a stray space at either end does not empty the list.
  return (
    <Field id={id} label={t("auth.form.label.country")} error={error}>
      <Select
        className="select"
        aria-labelledby={`${id}-label`}
        name={field.name}
        autoComplete="country-name"
        placeholder={t("auth.form.placeholder.country")}
        value={field.value || null}
        onChange={field.onChange}
        onBlur={field.onBlur}
        isInvalid={Boolean(error)}
      >
        <Button {...describeControl(id, true, error)} ref={field.ref} className="field__frame">
          <SelectValue className="field__input" />
          <ChevronDown className="icon" />
        </Button>
        <Popover className="popover country-select" placement="bottom start">
          <Autocomplete filter={(text, search) => contains(text, search.trim())}>
            <SearchField aria-label={t("common.searchCountry")} autoFocus className="field__frame">
              <Input className="field__input" placeholder={t("common.searchCountry")} />
            </SearchField>
            <ListBox
              className="country-select__list"
              items={options}
              renderEmptyState={() => <p className="country-select__empty">{t("common.noResultsFound")}</p>}
            >
              {(option) => (
                <ListBoxItem textValue={option.label} className="menu__item">
                  {({ isSelected }) => (
                    <>
                      {option.label}
                      {isSelected && <Check className="icon menu__check" />}
                    </>
                  )}
                </ListBoxItem>
              )}
            </ListBox>
          </Autocomplete>
        </Popover>
      </Select>
    </Field>
  );
}
