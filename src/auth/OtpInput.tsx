/*
 * Takes a one-time code through one real input and mirrors it in a row of boxes, one per digit.
 * The form holds the whole code as a single string. Both ruled typing and pasting hand their text
 * to `enter`, which filters and shortens it before the form sees it, and the boxes are then drawn
 * from the form's value. Below them a countdown runs towards a stored moment and gives way to a
 * resend button when that moment has come.
 */
import { useId, useRef, useState } from "react";
import { type Control, type FieldPath, type FieldValues, useController } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useClock } from "../core/clock";
import { digitsOf } from "../core/format/digits";
import { Button } from "../ui/Button/Button";
import { describeControl, Field } from "../ui/Field/Field";
import { useRuledText } from "../ui/Field/useRuledText";
import "./OtpInput.css";

interface OtpInputProps<Values extends FieldValues> {
  control: Control<Values>;
  name: FieldPath<Values>;
  length?: number;
  /** Seconds until another code can be asked for. */
  resendTimeout?: number;
  /** Empties the field and sends another code. */
  onResend: () => void;
}

/** A one-time code, a box for each digit. */
export function OtpInput<Values extends FieldValues>({
  control,
  name,
  length = 6,
  resendTimeout = 60,
  onResend,
}: OtpInputProps<Values>) {
  const { t } = useTranslation();
  const id = useId();
  const input = useRef<HTMLInputElement>(null);
  const { field, fieldState } = useController({ control, name });
  const code: string = field.value;

  const soon = () => Date.now() + resendTimeout * 1000;
  // `soon` is passed uncalled, so React runs it for the first render only; the first wait
  // therefore begins when the field appears.
  const [resendAt, setResendAt] = useState(soon);
  // Rounding up keeps the button back until the moment has passed: 200 ms left still shows as 1s.
  // The lower bound of 0 holds however long the button then stays unused.
  const secondsLeft = useClock(() => Math.max(0, Math.ceil((resendAt - Date.now()) / 1000)));

  // The cut comes after the filtering, so characters that `digitsOf` drops do not use up places in
  // the code.
  const enter = (text: string) => field.onChange(digitsOf(text).slice(0, length));
  const ruledText = useRuledText<HTMLInputElement>(code, enter);

  // The new wait starts before the request and whatever its outcome. Focus moves to the input
  // because the pressed button is replaced by the countdown on the next render.
  function resend() {
    setResendAt(soon());
    input.current?.focus();
    onResend();
  }

  return (
    <div>
      <Field id={id} error={fieldState.error}>
        <div className="otp">
          <input
            {...describeControl(id, true, fieldState.error)}
            {...ruledText}
            ref={(element) => {
              // Two holders need the element: `resend` focuses it through `input`, and the form
              // does so through `field.ref` when an error is set with `shouldFocus`.
              input.current = element;
              field.ref(element);
            }}
            className="otp__input"
            name={name}
            aria-label={t("auth.form.label.otpCode")}
            inputMode="numeric"
            pattern="[0-9]*"
            autoComplete="one-time-code"
            maxLength={length}
            // biome-ignore lint/a11y/noAutofocus: the code is all that the screen asks for
            autoFocus
            onPaste={(event) => {
              // A pasted code may come with blanks and replaces what was typed.
              event.preventDefault();
              // Reading the clipboard directly gets round `maxLength`, which counts blanks too:
              // "123 456" has seven characters and would lose its last digit at a length of 6.
              enter(event.clipboardData.getData("text"));
            }}
            onSelect={({ currentTarget: { selectionStart, selectionEnd }, currentTarget }) => {
              // The caret is drawn after the last digit, so that is where it has to be.
              if (selectionStart === selectionEnd && selectionEnd !== code.length)
                currentTarget.setSelectionRange(code.length, code.length);
            }}
            onBlur={field.onBlur}
          />
          {Array.from({ length }, (_, index) => (
            <span key={index} className="otp__box" data-next={index === code.length || undefined} aria-hidden>
              {code[index]}
            </span>
          ))}
        </div>
      </Field>
      <div className="otp__resend">
        {t("auth.didntGetOtp")}{" "}
        {secondsLeft > 0 ? (
          <span>
            {t("auth.resendIn")} <span className="figure">{secondsLeft}s</span>
          </span>
        ) : (
          <Button variant="tertiary" onPress={resend}>
            {t("auth.resend")}
          </Button>
        )}
      </div>
    </div>
  );
}
