/*
 * Drives the field as a user would: opens it by its label, picks a day or an hour, presses "Set"
 * or "Cancel", then reads what reached the form. The clock stands still at `NOW`, so expected
 * moments can be written out in full.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useForm, useWatch } from "react-hook-form";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import "../../i18n/translator";
import { ControlsLocale } from "../ControlsLocale";
import { DateTimeField } from "./DateTimeField";
import { formatPickerDate, mergeDateAndTime } from "./dateTime";

const NOW = new Date(2024, 2, 2, 14, 55, 20);

// Only `Date` is faked. Real timers keep running, as user-event and the components may wait on
// them.
beforeEach(() => {
  vi.useFakeTimers({ now: NOW, toFake: ["Date"] });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The form's current value, written on each render of `Form` for the tests to read.
 */
let value: string;

function Form({ start = "", ...rest }: { start?: string; timeLimitDate?: Date; disable?: boolean }) {
  const { control } = useForm({ defaultValues: { start } });
  value = useWatch({ control, name: "start" });
  return (
    <ControlsLocale>
      <DateTimeField control={control} name="start" label="Starts" timeLimit {...rest} />
    </ControlsLocale>
  );
}

const press = (name: string | RegExp) => userEvent.click(screen.getByRole("button", { name }));

// The date part comes from the first argument and the time from the second, whose own day is
// ignored.
test("a day and a time merge into one moment", () => {
  expect(mergeDateAndTime(new Date(2024, 2, 2), new Date(2000, 0, 1, 14, 5))).toBe(
    new Date(2024, 2, 2, 14, 5).toISOString(),
  );
  expect(mergeDateAndTime("no date", new Date())).toBeUndefined();
  expect(formatPickerDate(new Date(2024, 0, 5, 9, 3, 9).toISOString())).toBe("01/05/24 - 09:03:09");
});

// Ten minutes after 14:55:20 is 15:05:20, which goes up to the full minute 15:06. Above 768 px the
// hours must be opened before their options can be found.
test.each([390, 1440])("at %i px it opens ten minutes from now and offers nothing earlier", async (width) => {
  vi.stubGlobal("innerWidth", width);
  render(<Form />);
  await press(/Starts/);
  expect(screen.getByRole("button", { name: / 1 March/ }).getAttribute("aria-disabled")).toBe("true");
  if (width > 768) await press(/Hours/);
  const [earliest] = screen.getAllByRole("option");
  expect(earliest?.textContent).toBe("15");
  if (earliest && width > 768) await userEvent.click(earliest);
  await press("Set");
  expect(value).toBe(new Date(2024, 2, 2, 15, 6).toISOString());
});

// 9:30 survives the move from 3 to 5 March.
test("keeps the chosen moment when only the day changes", async () => {
  render(<Form start={new Date(2024, 2, 3, 9, 30).toISOString()} />);
  await press(/Starts/);
  await press(/ 5 March/);
  await press("Set");
  expect(value).toBe(new Date(2024, 2, 5, 9, 30).toISOString());
});

// 9:30 on 4 March would lie before the limit of 18:00 that day, so the time becomes 18:00.
test("the time moves up when its day becomes the first one allowed", async () => {
  render(
    <Form start={new Date(2024, 2, 6, 9, 30).toISOString()} timeLimitDate={new Date(2024, 2, 4, 18, 0)} />,
  );
  await press(/Starts/);
  await press(/ 4 March/);
  await press("Set");
  expect(value).toBe(new Date(2024, 2, 4, 18, 0).toISOString());
});

// Pressing the disabled field must bring up no dialog.
test("leaves the field alone on cancel and does not open while disabled", async () => {
  const { rerender } = render(<Form />);
  await press(/Starts/);
  await press("Cancel");
  expect(value).toBe("");
  rerender(<Form disable />);
  await press(/Starts/);
  expect(screen.queryByRole("dialog")).toBeNull();
});
