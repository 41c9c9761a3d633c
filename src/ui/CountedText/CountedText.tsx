import type { ComponentProps } from "react";
import { type FieldValues, useWatch } from "react-hook-form";
import { FormInput } from "../FormInput/FormInput";
import "./CountedText.css";

type InputProps<Values extends FieldValues> = ComponentProps<typeof FormInput<Values>>;

interface CountedTextProps<Values extends FieldValues>
  extends Pick<InputProps<Values>, "name" | "control" | "label" | "placeholder" | "error"> {
  /** Only shown: a longer text can be typed, and the form's rules refuse it. */
  limit: number;
}

/** A text of several lines with its length below. */
export function CountedText<Values extends FieldValues>({ limit, ...input }: CountedTextProps<Values>) {
  const text: string = useWatch({ control: input.control, name: input.name });
  return (
    <div>
      <FormInput {...input} type="textarea" rows={4} autoGrow />
      <p className="counted-text__count figure">
        {text.length}/{limit}
      </p>
    </div>
  );
}
