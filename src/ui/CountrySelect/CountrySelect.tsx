/*
 * Joins a searchable react-aria select to a react-hook-form field. The form stores a country's
 * English name, while the list shows and searches the translated label. Picking an option passes
 * its id, which is that name, to `field.onChange`, and a validation error travels back from
 * `fieldState` to the field and its button.
 */
import { Check, ChevronDown } from "lucide-react";
import { useId } from "react";
import { Autocomplete, useFilter } from "react-aria-components/Autocomplete";
import { Button } from "react-aria-components/Button";
import { ListBox, ListBoxItem } from "react-aria-components/ListBox";
import { Popover } from "react-aria-components/Popover";
import { Input, SearchField } from "react-aria-components/SearchField";
import { Select, SelectValue } from "react-aria-components/Select";
import { type Control, type FieldPath, type FieldValues, useController } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { describeControl, Field } from "../Field/Field";
import { COUNTRIES } from "../PhoneInput/countries";
import "../Field/Field.css";
import "./CountrySelect.css";

interface CountrySelectProps<Values extends FieldValues> {
  control: Control<Values>;
  name: FieldPath<Values>;
  label: string;
  placeholder: string;
}

/** The countries by their names in the user's language; the value is the English name. */
export function CountrySelect<Values extends FieldValues>({
  control,
  name,
  label,
  placeholder,
}: CountrySelectProps<Values>) {
  const { t } = useTranslation();
  const id = useId();
  // Base sensitivity ignores case and accents, so "aland" finds "Åland". The search text is
  // trimmed before it gets here, so stray spaces around it do not hide a match.
  const { contains } = useFilter({ sensitivity: "base" });
  const { field, fieldState } = useController({ control, name });
  const { error } = fieldState;
  // Rebuilt on each render, so the labels follow the language. A country without a translation
  // falls back to its English name.
  const options = COUNTRIES.map((country) => ({
    id: country.name,
    // The catalogues know the countries by their codes.
    label: t(`countries.${country.code}` as "countries.MT", country.name),
  }));
  // Older records name some countries otherwise.
  if (field.value && !options.some(({ id }) => id === field.value))
    options.unshift({ id: field.value, label: field.value });

  // An empty value is passed to the select as null, its sign for no selection, which brings up the
  // placeholder. `field.ref` sits on the button, so the form can move focus there when validation
  // fails.
  return (
    <Field id={id} label={label} error={error}>
      <Select
        className="select"
        aria-labelledby={`${id}-label`}
        name={field.name}
        autoComplete="country-name"
        placeholder={placeholder}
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
