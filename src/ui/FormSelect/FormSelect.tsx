/*
 * Connects `Select` to react-hook-form. With a `control`, `useController` supplies the value, the
 * handlers and the name; without one the props reach `Select` unchanged.
 */
import type { ComponentProps } from "react";
import { type Control, type FieldPath, type FieldValues, useController } from "react-hook-form";
import { Select } from "./Select";

type SelectProps<Multiple extends boolean> = ComponentProps<typeof Select<Multiple>>;

interface BoundSelectProps<Values extends FieldValues, Multiple extends boolean>
  extends Omit<SelectProps<Multiple>, "value" | "onChange" | "onBlur" | "name"> {
  name: FieldPath<Values>;
  control: Control<Values>;
}

/** A select bound to a form through `name` and `control`, or controlled by `value` and `onChange`. */
export function FormSelect<Values extends FieldValues, Multiple extends boolean = false>(
  props: BoundSelectProps<Values, Multiple> | (SelectProps<Multiple> & { control?: undefined }),
) {
  // The bound case is a component of its own because `useController` is a hook and must not be
  // called conditionally.
  return props.control ? <BoundSelect {...props} /> : <Select {...props} />;
}

function BoundSelect<Values extends FieldValues, Multiple extends boolean>({
  name,
  control,
  ...rest
}: BoundSelectProps<Values, Multiple>) {
  const { field } = useController({ name, control });
  // `Select` takes the form's ref as `focusRef`. The binding is spread after the caller's props,
  // so the form's value and handlers win.
  const { ref, ...binding } = field;
  return <Select {...(rest as unknown as SelectProps<Multiple>)} {...binding} focusRef={ref} />;
}
