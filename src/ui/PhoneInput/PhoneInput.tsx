/*
 * Edits a phone number as a country and the digits after its dialling code, while the owner sees
 * one full number. Input passes through the text rule into change, which stores the entry, writes
 * the full number and reports it with its validity. The owner's value then comes back as a prop
 * and is compared during render: the number just reported leaves the entry alone, any other is
 * read anew. A country picked from the list takes the same way if there are digits.
 */
import { Check, ChevronDown } from "lucide-react";
import { useId, useState } from "react";
import { Autocomplete } from "react-aria-components/Autocomplete";
import { Button } from "react-aria-components/Button";
import { Group } from "react-aria-components/Group";
import { Input } from "react-aria-components/Input";
import { ListBox, ListBoxItem } from "react-aria-components/ListBox";
import { Popover } from "react-aria-components/Popover";
import { SearchField } from "react-aria-components/SearchField";
import { Select, SelectValue } from "react-aria-components/Select";
import { useTranslation } from "react-i18next";
import { digitsOf } from "../../core/format/digits";
import { Flag } from "../CountryFlag/Flag";
import { FieldMessage } from "../Field/FieldMessage";
import { useRuledText } from "../Field/useRuledText";
import { DEFAULT_PHONE_COUNTRY, DIAL_COUNTRIES, type DialCountry, findDialCountry } from "./countries";
import { type PhoneEntry, readFullNumber, readPhoneNumber, writePhoneNumber } from "./phoneNumber";
import "../Field/Field.css";
import "./PhoneInput.css";

interface PhoneInputProps {
  /** The full number, beginning with "+". */
  value?: string;
  onChange: (number: string, isValid: boolean) => void;
  placeholder?: string;
  error?: string;
  disabled?: boolean;
  /** Selected until the user or a number says otherwise. */
  defaultCountryCode?: string;
}

export function PhoneInput({
  value = "",
  onChange,
  placeholder,
  error,
  disabled = false,
  defaultCountryCode,
}: PhoneInputProps) {
  const { t } = useTranslation();
  const errorId = useId();
  // Country and digits may both be missing; as long as the country is, the default code decides.
  const [entry, setEntry] = useState<Partial<PhoneEntry>>({});
  // Starts empty, so a number present from the beginning is read during the first render.
  const [lastValue, setLastValue] = useState("");
  // What the entry stands for. A half-typed number that comes back from the form must not be read
  // anew: it can mean another country.
  const [entryValue, setEntryValue] = useState("");

  // An entered or chosen country goes first, then the owner's default, then the general one, which
  // also catches an unknown code.
  const country = entry.country ?? findDialCountry(defaultCountryCode) ?? defaultCountry;
  const national = entry.national ?? "";

  // State is set while rendering, so React renders again before the old digits are painted.
  // Storing lastValue makes the condition false the next time; without it this would loop.
  if (value !== lastValue) {
    setLastValue(value);
    // For +44 and "07911123456" the number reported is "+447911123456". It returns equal to
    // entryValue and is not read, otherwise the zero would vanish from the box under the user's
    // hands.
    if (value !== entryValue) {
      setEntryValue(value);
      // An emptied value drops the digits but keeps a chosen country. A number is read with the
      // present country as a hint, for codes that several countries share.
      setEntry(value ? readPhoneNumber(value, country) : { country: entry.country });
    }
  }

  // Keeps the entry as typed, even where the number written from it is normalized.
  function change(next: PhoneEntry) {
    setEntry(next);
    const { number, isValid } = writePhoneNumber(next);
    report(number, isValid);
  }

  // Only text put in at once may bring its own country: pasting "+49 1512 3456789" over France
  // selects +49 and leaves "15123456789". A call without an event is handled like typing.
  const ruledText = useRuledText<HTMLInputElement>(national, (typed, event) => {
    const full =
      event && isPutInAtOnce(event.nativeEvent as InputEvent) ? readFullNumber(typed, country) : null;
    // Typed text, or pasted text without a valid full number, keeps the country and is reduced to
    // its digits.
    change(full ?? { country, national: digitsOf(typed) });
  });

  // The number is remembered before the owner hears of it, so that its return as the value is
  // recognized. This also holds for the empty number reported on leaving an empty box.
  function report(number: string, isValid: boolean) {
    setEntryValue(number);
    onChange(number, isValid);
  }

  function chooseCountry(next: DialCountry) {
    // The digits stay and get the new dialling code: "1512" under +33 becomes "+491512" under +49.
    if (national) return change({ country: next, national });
    setEntry({ country: next });
    // Going through change would report the bare dialling code as an invalid number; an untouched
    // box has to count as no number.
    report("", true);
  }

  return (
    <div className="field">
      <Group className="field__frame phone-input" isInvalid={Boolean(error)} isDisabled={disabled}>
        <CountrySelect country={country} onChange={chooseCountry} disabled={disabled} />
        <Input
          className="field__input"
          type="tel"
          autoComplete="tel-national"
          aria-label={t("accountSettings.phoneNumber")}
          aria-invalid={Boolean(error)}
          aria-describedby={error ? errorId : undefined}
          placeholder={placeholder ?? t("accountSettings.enterPhoneNumber")}
          disabled={disabled}
          {...ruledText}
          // Left empty, the box means no number, not half of one.
          onBlur={() => value === country.dialCode && report("", true)}
        />
      </Group>
      {error && <FieldMessage id={errorId}>{error}</FieldMessage>}
    </div>
  );
}

/** Pasted or filled in by the browser, not typed key by key. */
function isPutInAtOnce({ inputType = "", data }: InputEvent): boolean {
  // One inserted character counts as a key press, so a single pasted digit does too. Missing data
  // or longer text counts as put in at once, a deletion never.
  return !inputType.startsWith("delete") && data?.length !== 1;
}

/**
 * The cast holds only while the default code is in the country table; without an entry, reading
 * its dialCode would fail. It is read at render time, after the module has loaded, so it may stand
 * below the component.
 */
const defaultCountry = findDialCountry(DEFAULT_PHONE_COUNTRY) as DialCountry;

interface CountrySelectProps {
  country: DialCountry;
  onChange: (country: DialCountry) => void;
  disabled: boolean;
}

/**
 * Offers the countries in a searchable list and reports the picked one as a whole table entry.
 * Each option's text joins name, dialling code and country code, and the filter finds the trimmed
 * search in it regardless of case.
 */
function CountrySelect({ country, onChange, disabled }: CountrySelectProps) {
  const { t } = useTranslation();
  return (
    <Select
      aria-label={t("auth.selectCountry")}
      isDisabled={disabled}
      value={country.code}
      onChange={(code) => {
        // The list hands back a key, which is looked up in the table again; one that is not found
        // changes nothing.
        const chosen = findDialCountry(String(code));
        if (chosen) onChange(chosen);
      }}
    >
      <Button className="phone-input__country">
        <SelectValue className="phone-input__country-value">
          <Flag code={country.code} alt={country.name} />
          <span className="figure">{country.dialCode}</span>
        </SelectValue>
        <ChevronDown className="icon" aria-hidden />
      </Button>
      <Popover className="popover phone-input__popover" placement="bottom start">
        <Autocomplete filter={(text, search) => text.toLowerCase().includes(search.trim().toLowerCase())}>
          <SearchField aria-label={t("common.searchCountry")} autoFocus className="field__frame">
            <Input className="field__input" placeholder={t("common.searchCountry")} />
          </SearchField>
          <ListBox
            className="phone-input__list"
            items={DIAL_COUNTRIES}
            renderEmptyState={() => <p className="phone-input__empty">{t("common.noResultsFound")}</p>}
          >
            {({ code, name, dialCode }) => (
              <ListBoxItem id={code} textValue={`${name} ${dialCode} ${code}`} className="menu__item">
                {({ isSelected }) => (
                  <>
                    <Flag code={code} />
                    {name}
                    <span className="figure phone-input__dial-code">{dialCode}</span>
                    {isSelected && <Check className="icon" aria-hidden />}
                  </>
                )}
              </ListBoxItem>
            )}
          </ListBox>
        </Autocomplete>
      </Popover>
    </Select>
  );
}
