/*
 * Exercises the form fields inside a real react-hook-form form instead of a mocked control. A test
 * renders `Form` with a function that builds fields from its `control`, acts as the user would,
 * and then checks either the DOM or the module variable `values`, in which `Form` leaves what it
 * holds.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import type { ReactNode } from "react";
import { type Control, useForm, useWatch } from "react-hook-form";
import { afterEach, expect, test, vi } from "vitest";
import "../../i18n/translator";
import { FormCheckbox } from "../FormCheckbox/FormCheckbox";
import { FormSelect } from "../FormSelect/FormSelect";
import { FormInput } from "./FormInput";

interface Values {
  text: string;
  times: string[];
  agreed: boolean;
}

/**
 * Overwritten on each render of `Form`, so read it only after the user's action has been awaited.
 */
let values: Values;

function Form({
  fields,
  start,
}: {
  fields: (control: Control<Values>) => ReactNode;
  start?: Partial<Values>;
}) {
  const { control } = useForm<Values>({
    defaultValues: { text: "", times: [], agreed: false, ...start },
  });
  // `useWatch` renders `Form` again on each change of a field, which is what keeps `values`
  // current.
  values = useWatch({ control }) as Values;
  return <form>{fields(control)}</form>;
}

/**
 * Call it before rendering: the stub sends no resize event, so a mounted component would not hear
 * of the new width.
 */
function setWindowWidth(width: number) {
  vi.stubGlobal("innerWidth", width);
}

// Otherwise the width and `matchMedia` stubs of one test would decide which select the next one
// gets.
afterEach(() => vi.unstubAllGlobals());

// Typing goes key by key, so a rule meets its own earlier result. For "1,2,3" the box holds "1",
// "1.", "1.2", again "1.2" because the second comma is dropped, and then "1.23". Only the "text"
// row has a listener, whose returned text is stored in place of the typed one.
test.each([
  ["decimal", "1,2,3", "1.23"],
  ["tel", "+49 (30) 1x", "+49301"],
  ["textarea", "two words", "two words"],
  ["text", "two words", "TWO WORDS"],
])("a %s input stores %j as %j", async (type, typed, stored) => {
  render(
    <Form
      fields={(control) => (
        <FormInput
          name="text"
          label="Field"
          control={control}
          type={type}
          onInputChange={type === "text" ? (text) => text.toUpperCase() : undefined}
        />
      )}
    />,
  );
  await userEvent.type(screen.getByLabelText("Field"), typed);
  expect(values.text).toBe(stored);
});

test("the default text goes away for good once the user deletes it", async () => {
  render(
    <Form
      fields={(control) => <FormInput name="text" label="Name" control={control} defaultValue="Ann" />}
    />,
  );
  const input = screen.getByLabelText<HTMLInputElement>("Name");
  expect(input.value).toBe("Ann");
  // The form's value is empty before and after this, so only the field's memory of having been
  // edited keeps "Ann" away.
  await userEvent.clear(input);
  expect(input.value).toBe("");
});

test("the inline time picker opens at 12:00 and sets the field", async () => {
  render(
    <Form
      fields={(control) => (
        <FormInput name="text" label="Time" control={control} type="time" use24HourFormat showTimePicker />
      )}
    />,
  );
  await userEvent.click(screen.getByRole("button", { name: "Select" }));
  // The picker's code arrives through a lazy import, so its button has to be waited for. The field
  // is empty, which makes the picker start at 12:00.
  await userEvent.click(await screen.findByRole("button", { name: "Set" }));
  expect(values.text).toBe("12:00");
  expect(screen.queryByRole("button", { name: "Set" })).toBeNull();
});

/**
 * The value "Select" marks the entry that stands for no choice; `Select` drops it once something
 * is chosen.
 */
const TIMES = [
  { value: "Select", label: "Choose" },
  { value: "15", label: "15 mins" },
  { value: "60", label: "1 hour" },
];

test("the wide select offers its placeholder entry only while nothing is chosen", async () => {
  setWindowWidth(1440);
  render(
    <Form fields={(control) => <FormSelect name="text" label="Lead" control={control} options={TIMES} />} />,
  );
  // A function, because the options have to be read afresh each time the list opens.
  const names = () => screen.getAllByRole("option").map((option) => option.textContent);
  await userEvent.click(screen.getByRole("button", { name: /Lead/ }));
  expect(names()).toEqual(["Choose", "15 mins", "1 hour"]);
  await userEvent.click(screen.getByRole("option", { name: "1 hour" }));
  expect(values.text).toBe("60");
  // A single choice closes the list, and the button is now found by the chosen label.
  await userEvent.click(screen.getByRole("button", { name: /1 hour/ }));
  expect(names()).toEqual(["15 mins", "1 hour"]);
});

// Width alone does not decide for a multiple select: only the narrow window with a touch pointer
// gets the browser's own list, the other two get the popover.
test.each([
  ["a phone", 390, true],
  ["a narrow window", 390, false],
  ["a wide window", 1440, false],
])("a multiple select in %s stores a list", async (_, width, isTouch) => {
  setWindowWidth(width);
  // Answers every media query alike, so `isTouch` stands for a coarse pointer here.
  vi.stubGlobal("matchMedia", () => ({ matches: isTouch }));
  render(
    <Form
      fields={(control) => (
        <FormSelect name="times" label="Times" control={control} options={TIMES} multiple />
      )}
    />,
  );
  if (!isTouch) {
    await userEvent.click(screen.getByRole("button", { name: /Times/ }));
    // With several choices the popover stays open, so the second option can be pressed without
    // opening it again.
    await userEvent.click(screen.getByRole("option", { name: "15 mins" }));
    await userEvent.click(screen.getByRole("option", { name: "1 hour" }));
  } else {
    await userEvent.selectOptions(screen.getByLabelText("Times"), ["15", "60"]);
  }
  expect(values.times).toEqual(["15", "60"]);
});

test("a message is tied to its field", () => {
  render(
    <Form
      fields={(control) => (
        <>
          <FormInput name="text" label="Fee" control={control} error={{ message: "Too low" }} />
          <FormSelect
            name="times"
            label="Times"
            control={control}
            options={[]}
            multiple
            error={{ message: "None" }}
          />
          <FormCheckbox name="agreed" text="Agree" control={control} error={{ message: "Needed" }} />
        </>
      )}
    />,
  );
  // Follows `aria-describedby` to the element it names. A missing attribute or target gives
  // undefined, which equals none of the messages.
  const description = (element: HTMLElement) =>
    document.getElementById(element.getAttribute("aria-describedby") ?? "")?.textContent;
  expect(description(screen.getByLabelText("Fee"))).toBe("Too low");
  expect(description(screen.getByRole("button", { name: /Times/ }))).toBe("None");
  expect(description(screen.getByRole("checkbox"))).toBe("Needed");
});

test("the check box toggles on its text, not on its link nor while disabled", async () => {
  const onValueChange = vi.fn();
  const box = (disabled: boolean) => (
    <Form
      fields={(control) => (
        <FormCheckbox
          name="agreed"
          text="I accept the"
          linkText="rules"
          link="https://rules.example"
          control={control}
          disabled={disabled}
          onValueChange={onValueChange}
        />
      )}
    />
  );
  const { rerender } = render(box(false));
  await userEvent.click(screen.getByRole("link", { name: "rules*" }));
  expect(values.agreed).toBe(false);
  await userEvent.click(screen.getByText("I accept the"));
  expect(values.agreed).toBe(true);
  // Rendering again keeps the mounted form and its ticked box. A fresh render would start unticked
  // and could not show that the disabled click left the value alone.
  rerender(box(true));
  await userEvent.click(screen.getByText("I accept the"));
  expect(values.agreed).toBe(true);
  // One call in all: neither the link nor the disabled text reported a change.
  expect(onValueChange.mock.calls).toEqual([[true]]);
});
