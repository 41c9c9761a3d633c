/*
 * Exercises the phone field through a small form that hands each reported number back as the
 * value, as a real owner would. That round trip matters, because the field must tell its own
 * number coming back from one set from outside. Typing, pasting, stored numbers, the country
 * search, the country tables and the flag are covered.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { expect, test, vi } from "vitest";
import "../../i18n/translator";
import { CountryFlag } from "../CountryFlag/CountryFlag";
import { COUNTRIES, COUNTRY_CODE_BY_NAME, DIAL_COUNTRIES } from "./countries";
import { PhoneInput } from "./PhoneInput";

/**
 * Shared by the tests and not reset between them, which is why they look at the last call only.
 */
const onChange = vi.fn();

/**
 * Reset puts the initial value back without going through the field, so the change reaches it from
 * outside.
 */
function Form({ initial = "", country }: { initial?: string; country?: string }) {
  const [value, setValue] = useState(initial);
  return (
    <>
      <PhoneInput
        value={value}
        defaultCountryCode={country}
        onChange={(number, isValid) => {
          // The spy sees number and validity, while only the number is stored.
          onChange(number, isValid);
          setValue(number);
        }}
      />
      <button type="button" onClick={() => setValue(initial)}>
        reset
      </button>
    </>
  );
}

const numberBox = () => screen.getByRole<HTMLInputElement>("textbox");
const countryButton = () => screen.getByRole("button", { name: /Select country/ });

test.each([
  ["US", "4155552671", "+1", "+14155552671"],
  ["GB", "2079460958", "+44", "+442079460958"],
  ["GB", "07911123456", "+44", "+447911123456"],
  ["CA", "4165550123", "+1", "+14165550123"],
  ["AG", "4601234", "+1268", "+12684601234"],
])("a number of %s typed digit by digit: %s", async (country, digits, dialCode, number) => {
  render(<Form country={country} />);
  await userEvent.type(numberBox(), digits);
  // The box keeps what was typed even where the reported number differs: "07911123456" keeps its
  // zero, though the form holds "+447911123456".
  expect(numberBox().value).toBe(digits);
  expect(countryButton().textContent).toBe(dialCode);
  expect(onChange).toHaveBeenLastCalledWith(number, true);
});

// The longer dialling code has to win: "+12684601234" belongs to +1268 and not to +1. The zero in
// "0669812345" is part of the Italian number and stays.
test.each([
  ["+442079460958", "+44", "2079460958"],
  ["+12684601234", "+1268", "4601234"],
  ["+447911123456", "+44", "7911123456"],
  ["+1415", "+1", "415"],
  ["+390669812345", "+39", "0669812345"],
])("a stored number %s is shown as %s and %s", (stored, dialCode, national) => {
  render(<Form initial={stored} />);
  expect(countryButton().textContent).toBe(dialCode);
  expect(numberBox().value).toBe(national);
});

// A number pasted with its country replaces France; "12/३4" has none, so its digits, the
// Devanagari 3 among them, follow +33. Typed key by key, the plus is dropped and 49 becomes part
// of the French number.
test.each([
  ["pasted", "+49 1512 3456789", "+4915123456789"],
  ["pasted", "0049 1512 3456789", "+4915123456789"],
  ["pasted", "\u202a+49 1512 3456789\u202c", "+4915123456789"],
  ["pasted", "Tel. (+44) 7911 123456", "+447911123456"],
  ["pasted", "tel:+49-1512-3456789", "+4915123456789"],
  ["pasted", "12/३4", "+331234"],
  ["typed", "+491512", "+33491512"],
])("%s into a French box, %s becomes %s", async (how, text, number) => {
  render(<Form country="FR" />);
  await userEvent.click(numberBox());
  await (how === "typed" ? userEvent.keyboard(text) : userEvent.paste(text));
  // Validity is left open here, since anything() accepts true as well as false.
  expect(onChange).toHaveBeenLastCalledWith(number, expect.anything());
});

test("the form can put back the number it began with", async () => {
  render(<Form initial="" />);
  await userEvent.type(numberBox(), "a41");
  expect(numberBox().value).toBe("41");
  await userEvent.click(screen.getByText("reset"));
  expect(numberBox().value).toBe("");
});

test("a country is found by name, dialling code or code, and stays chosen", async () => {
  const { rerender } = render(<Form country="DE" />);
  await userEvent.click(countryButton());
  const search = screen.getByRole("searchbox");
  expect(document.activeElement).toBe(search);
  await userEvent.paste("44");
  // The search looks anywhere in the text, so "44" finds +244 too.
  expect(screen.getAllByRole("option").map((option) => option.textContent)).toEqual([
    "Angola+244",
    "United Kingdom+44",
  ]);
  await userEvent.clear(search);
  await userEvent.paste("zz");
  expect(screen.getByText("No results found")).toBeTruthy();
  await userEvent.clear(search);
  await userEvent.paste("franc");
  await userEvent.click(screen.getByRole("option"));
  // With no digits in the box a new country reports an empty, valid number instead of a bare
  // "+33".
  expect(onChange).toHaveBeenLastCalledWith("", true);
  rerender(<Form country="PL" />);
  // The chosen country outlasts a later change of the default.
  expect(countryButton().textContent).toBe("+33");
});

test("the country tables are complete and in order", () => {
  expect([COUNTRIES.length, DIAL_COUNTRIES.length, COUNTRY_CODE_BY_NAME.size]).toEqual([197, 199, 195]);
  const names = DIAL_COUNTRIES.map(({ name }) => name);
  // The two Koreas stand together among the names with K, so plain order by name would fail here.
  expect(names.slice(names.indexOf("Kiribati"), names.indexOf("Kuwait") + 1)).toEqual([
    "Kiribati",
    "North Korea",
    "South Korea",
    "Kuwait",
  ]);
});

test("CountryFlag shows the flag of a stored country name, else nothing", () => {
  const { container, rerender } = render(<CountryFlag countryName="USA" />);
  expect(container.querySelector("img")?.src).toContain("US");
  rerender(<CountryFlag countryName="Atlantis" />);
  expect(container.innerHTML).toBe("");
});
