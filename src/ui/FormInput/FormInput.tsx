/*
 * Binds one text-like control to react-hook-form and draws it inside the shared field frame. The
 * form's value is the source of the shown text; an edit in the input box runs through
 * `handleInput`, which picks a text rule by `type`, and ends in `store`, which marks the field as
 * edited and writes to the form. A textarea goes straight to `store`. The time picker is a second
 * way in: it stores its time and then closes.
 */
import {
  type ChangeEvent,
  type ReactNode,
  type Ref,
  Suspense,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import {
  type Control,
  type FieldPath,
  type FieldValues,
  type RegisterOptions,
  useController,
} from "react-hook-form";
import { useTranslation } from "react-i18next";
import { lazyPart } from "../../core/lazyPart";
import { enterLatinDigits } from "../Field/enterLatinDigits";
import { describeControl, Field, type FieldProblem } from "../Field/Field";
import { useRuledText } from "../Field/useRuledText";
import { IconButton } from "../IconButton/IconButton";
import "../Field/Field.css";
import "./FormInput.css";
import { normaliseDecimal, normaliseTelephone, normaliseTime } from "./textRules";

// Its selects would weigh on every page with a text field, the login page first.
const TimePicker = lazyPart(() => import("./TimePicker"));

interface FormInputProps<Values extends FieldValues> {
  name: FieldPath<Values>;
  control: Control<Values>;
  /**
   * The omitted options would convert or disable the value, while the code below counts on text
   * that it can show and write back as it is.
   */
  rules?: Omit<
    RegisterOptions<Values, FieldPath<Values>>,
    "valueAsNumber" | "valueAsDate" | "setValueAs" | "disabled"
  >;
  label?: ReactNode;
  /** Name for screen readers when there is no label; the placeholder by default. */
  ariaLabel?: string;
  required?: boolean;
  placeholder?: string;
  /** "decimal", "textarea" or any type of the browser's input element. */
  type?: string;
  error?: FieldProblem;
  className?: string;
  rows?: number;
  autoGrow?: boolean;
  maxLength?: number;
  readonly?: boolean;
  autoComplete?: string;
  /** For the one field that a modal asks for. */
  autoFocus?: boolean;
  /** Shown until the field has a value or the user edits it. */
  defaultValue?: string;
  /** Told of each new text; a text that it returns is stored instead, once no keyboard composes it any more. */
  // biome-ignore lint/suspicious/noConfusingVoidType: callers that only listen return nothing
  onInputChange?: (text: string) => string | void;
  /**
   * Stands at the end of the frame. With `type="time"` and `showTimePicker` it becomes the content
   * of the button that opens the picker.
   */
  iconEnd?: ReactNode;
  use24HourFormat?: boolean;
  showTimePicker?: boolean;
  forceTheme?: string;
  ref?: Ref<HTMLInputElement>;
}

/**
 * A type that is not listed gives undefined, which leaves the attribute out. "decimal" needs its
 * entry because it is drawn as a plain text box, which would otherwise bring up the full keyboard.
 */
const INPUT_MODES: Record<string, "decimal" | "numeric" | "tel"> = {
  decimal: "decimal",
  number: "numeric",
  tel: "tel",
};

export function FormInput<Values extends FieldValues>({
  name,
  control,
  rules,
  label,
  ariaLabel,
  required = false,
  placeholder = "",
  type = "text",
  error,
  className,
  rows,
  autoGrow = false,
  maxLength,
  readonly = false,
  autoComplete,
  autoFocus,
  defaultValue = "",
  onInputChange,
  iconEnd,
  use24HourFormat = false,
  showTimePicker = false,
  forceTheme,
  ref,
}: FormInputProps<Values>) {
  const { t } = useTranslation();
  const id = useId();
  const { field, fieldState } = useController({ name, control, rules });
  const [isEdited, setEdited] = useState(false);
  const [isPickerOpen, setPickerOpen] = useState(false);
  const input = useRef<HTMLInputElement>(null);
  useImperativeHandle(ref, () => input.current as HTMLInputElement);

  // The default is only shown, not written to the form. With an empty value and the default "Ann"
  // the box reads "Ann"; once `isEdited` is set, the same empty value reads as empty.
  const text = String(field.value || (isEdited ? "" : defaultValue));
  const isTypedTime = type === "time" && use24HourFormat;
  const hasTimePicker = type === "time" && showTimePicker;

  // Both steps belong together: without `setEdited`, deleting the last character would bring the
  // default text back.
  function store(value: string) {
    setEdited(true);
    field.onChange(value);
  }

  function handleInput(typed: string, event?: ChangeEvent<HTMLInputElement>) {
    if (isTypedTime) return store(normaliseTime(typed));
    if (type === "tel") {
      // The caller hears of the number as it is stored: "+49 (30) 1x" arrives as "+49301".
      const number = normaliseTelephone(typed);
      store(number);
      onInputChange?.(number);
      return;
    }
    // With `??` a caller that returns nothing keeps the typed text, while one that returns an
    // empty text clears the field. The decimal rule runs last, so it also covers what the caller
    // returned.
    const replaced = onInputChange?.(typed) ?? typed;
    // A form that is sent meanwhile must not hold less than the box shows.
    const text = (event?.nativeEvent as InputEvent | undefined)?.isComposing ? typed : replaced;
    store(type === "decimal" ? normaliseDecimal(text) : text);
  }

  // Only the input box uses the result, but a hook has to run on every render, so the call stands
  // before the textarea's early return.
  const ruledText = useRuledText<HTMLInputElement>(text, handleInput);

  const shared = {
    ...describeControl(id, required, error),
    "aria-label": label ? undefined : ariaLabel || placeholder || undefined,
    className: "field__input",
    name,
    "data-typed": fieldState.isDirty || undefined,
    readOnly: readonly,
    onBlur: field.onBlur,
  };

  if (type === "textarea") {
    const area = (
      <textarea
        {...shared}
        ref={field.ref}
        rows={rows}
        placeholder={placeholder}
        value={text}
        onChange={(event) => store(event.target.value)}
      />
    );
    return (
      <Field id={id} label={label} required={required} error={error} className={className}>
        <div className="field__frame">
          {autoGrow ? (
            <div className="field__grow" data-text={text}>
              {area}
            </div>
          ) : (
            area
          )}
        </div>
      </Field>
    );
  }

  // Decimals and 24-hour times are plain text boxes, so that the rules see each character, a comma
  // included. The browser's own time box would follow the user's locale instead of
  // `use24HourFormat`. Five characters are the length of "hh:mm".
  return (
    <Field id={id} label={label} required={required} error={error} className={className}>
      <div className="field__frame">
        <input
          {...shared}
          {...ruledText}
          ref={(element) => {
            // Two sides need the element: `input.current` feeds the caller's `ref`, and
            // `field.ref` lets the form focus the box when validation fails.
            input.current = element;
            field.ref(element);
          }}
          type={type === "decimal" || isTypedTime ? "text" : type}
          inputMode={INPUT_MODES[type]}
          placeholder={isTypedTime ? "hh:mm" : placeholder}
          maxLength={isTypedTime ? 5 : maxLength}
          autoComplete={autoComplete}
          // biome-ignore lint/a11y/noAutofocus: where the caller opens a question
          autoFocus={autoFocus}
          onBeforeInput={type === "number" ? enterLatinDigits : undefined}
        />
        {hasTimePicker ? (
          <IconButton
            label={t("common.select")}
            aria-expanded={isPickerOpen}
            disabled={readonly}
            onPress={() => setPickerOpen(!isPickerOpen)}
          >
            {iconEnd}
          </IconButton>
        ) : (
          iconEnd
        )}
      </div>
      {isPickerOpen && (
        <Suspense>
          <TimePicker
            time={text}
            use24HourFormat={use24HourFormat}
            forceTheme={forceTheme}
            onSet={(time) => {
              // The picked time skips `handleInput` and is stored as handed over. Closing unmounts
              // the picker, so the next opening starts from the stored text.
              store(time);
              onInputChange?.(time);
              setPickerOpen(false);
            }}
          />
        </Suspense>
      )}
    </Field>
  );
}
