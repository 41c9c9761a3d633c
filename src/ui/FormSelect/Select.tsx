/*
 * Draws one select in two ways behind the same props. `Select` turns the value into a list and
 * drops empty options, then picks the browser's own control or a react-aria popover. Both report a
 * choice through `select` as a list of strings, and `select` turns that back into the single text
 * or the array that the caller's `onChange` expects.
 */
import { Check, ChevronDown } from "lucide-react";
import { type ReactNode, type Ref, useId } from "react";
import { Button } from "react-aria-components/Button";
import { ListBox, ListBoxItem } from "react-aria-components/ListBox";
import { Popover, type PopoverProps } from "react-aria-components/Popover";
import { Select as AriaSelect, SelectValue } from "react-aria-components/Select";
import { useIsMobile } from "../../core/useIsMobile";
import { describeControl, Field, type FieldProblem } from "../Field/Field";
import "../Field/Field.css";
import "./Select.css";

interface SelectOption {
  /**
   * Has to be unique within a list, as it serves as React key and as the popover item's id.
   */
  value: string;
  label: string;
}

/**
 * Ties the type of the value to `multiple`, so that a caller with several choices deals in arrays
 * and any other in a single text.
 */
type SelectedValue<Multiple extends boolean> = Multiple extends true ? string[] : string;

export interface SelectProps<Multiple extends boolean> {
  label?: ReactNode;
  /** Name for screen readers when there is no label; the placeholder by default. */
  ariaLabel?: string;
  required?: boolean;
  placeholder?: string;
  /**
   * Empty entries are allowed and skipped, so a caller can write an option as a condition inside
   * the array.
   */
  options: readonly (SelectOption | null | undefined)[];
  value?: SelectedValue<Multiple>;
  onChange?: (value: SelectedValue<Multiple>) => void;
  onBlur?: () => void;
  name?: string;
  error?: FieldProblem;
  className?: string;
  disabled?: boolean;
  multiple?: Multiple;
  /** Extra inputs of the popover. */
  interfaceOptions?: Omit<PopoverProps, "children" | "className">;
  /** Extra class of the popover. */
  subClass?: string;
  /** The popover stands outside a themed modal and has to be told its theme. */
  forceTheme?: string;
  /**
   * Receives the select element or the popover's button, whichever is drawn, so that a form can
   * focus the field.
   */
  focusRef?: Ref<HTMLElement>;
}

/**
 * The system's own list on phones, a popover list elsewhere. For several choices a computer has
 * no list that folds, so there a narrow window gets the popover as well.
 */
export function Select<Multiple extends boolean = false>(props: SelectProps<Multiple>) {
  const isMobile = useIsMobile();
  const { value } = props;
  // No value gives an empty list, "60" gives ["60"], and an array stays a list of the same
  // entries. The code below can test `selected.length` in both modes.
  const selected = value === undefined || value === null || value === "" ? [] : [value].flat();
  // The option with the value "Select" acts as a placeholder: it is offered while nothing is
  // selected and left out afterwards.
  const options = props.options.filter(
    (option): option is SelectOption => !!option && !(selected.length > 0 && option.value === "Select"),
  );
  const inner = {
    ...props,
    options,
    selected,
    // A single select passes on the first entry, which is undefined when the list is empty.
    select: (values: string[]) =>
      props.onChange?.((props.multiple ? values : values[0]) as SelectedValue<Multiple>),
  };
  // A single choice needs only the narrow window. Several choices also need a coarse primary
  // pointer, which is asked for at render time and not watched.
  const isNative = isMobile && (!props.multiple || window.matchMedia("(pointer: coarse)").matches);
  return isNative ? <NativeSelect {...inner} /> : <PopoverSelect {...inner} />;
}

/**
 * From here on the value is `selected` and the change handler is `select`, both lists in either
 * mode; the options have no gaps left.
 */
interface InnerProps extends Omit<SelectProps<boolean>, "value" | "onChange" | "options"> {
  options: SelectOption[];
  selected: string[];
  select: (values: string[]) => void;
}

function NativeSelect(props: InnerProps) {
  const { label, placeholder = "", options, selected, select, required, error, multiple } = props;
  const id = useId();
  // While nothing is chosen, a single select has the value "", which matches the hidden
  // placeholder option. Without that option the browser would show the first real one as if it
  // were chosen. A multiple list can show that nothing is selected, so it needs none.
  // `selectedOptions` follows the order of the list, not that of the clicks.
  return (
    <Field id={id} label={label} required={required} error={error} className={props.className}>
      <div className="field__frame" data-disabled={props.disabled || undefined}>
        <select
          {...describeControl(id, required, error)}
          ref={props.focusRef as Ref<HTMLSelectElement>}
          aria-label={label ? undefined : props.ariaLabel || placeholder || undefined}
          className="field__input field__select"
          data-placeholder={selected.length === 0 || undefined}
          name={props.name}
          disabled={props.disabled}
          multiple={multiple}
          value={multiple ? selected : (selected[0] ?? "")}
          onBlur={props.onBlur}
          onChange={(event) => select(Array.from(event.target.selectedOptions, (option) => option.value))}
        >
          {!multiple && selected.length === 0 && (
            <option value="" disabled hidden>
              {placeholder}
            </option>
          )}
          {options.map((option) => (
            <option key={option.value} value={option.value}>
              {option.label}
            </option>
          ))}
        </select>
        <ChevronDown className="icon" />
      </div>
    </Field>
  );
}

function PopoverSelect(props: InnerProps) {
  const { label, placeholder = "", options, selected, select, required, error, multiple } = props;
  const id = useId();
  // Labels come in the order of the options: the value ["60", "15"] reads "15 mins, 1 hour". A
  // value without a matching option adds no label, and if none is left the placeholder shows.
  const chosenLabels = options
    .filter((option) => selected.includes(option.value))
    .map((option) => option.label)
    .join(", ");
  // An empty single value is passed as null, since undefined would make the select uncontrolled.
  // `onChange` may bring one key, an array or null: "60" becomes ["60"] and null becomes an empty
  // list. `interfaceOptions` comes after `placement`, so a caller can move the popover, but before
  // `className`, which keeps the base classes in place.
  return (
    <Field id={id} label={label} required={required} error={error} className={props.className}>
      <AriaSelect
        className="select"
        aria-labelledby={label ? `${id}-label` : undefined}
        aria-label={label ? undefined : props.ariaLabel || placeholder || undefined}
        placeholder={placeholder}
        selectionMode={multiple ? "multiple" : "single"}
        value={multiple ? selected : (selected[0] ?? null)}
        onChange={(keys) => select([keys ?? []].flat().map(String))}
        onBlur={props.onBlur}
        isDisabled={props.disabled}
        isInvalid={!!error}
      >
        <Button
          {...describeControl(id, required, error)}
          ref={props.focusRef as Ref<HTMLButtonElement>}
          className="field__frame"
        >
          <SelectValue className="field__input">{chosenLabels || placeholder}</SelectValue>
          <ChevronDown className="icon" />
        </Button>
        <Popover
          placement="bottom start"
          {...props.interfaceOptions}
          className={["popover select-popover", props.forceTheme, props.subClass].filter(Boolean).join(" ")}
        >
          <ListBox className="select-popover__list" items={options}>
            {(option) => (
              <ListBoxItem id={option.value} textValue={option.label} className="menu__item">
                {({ isSelected }) => (
                  <>
                    {option.label}
                    {isSelected && <Check className="icon menu__check" />}
                  </>
                )}
              </ListBoxItem>
            )}
          </ListBox>
        </Popover>
      </AriaSelect>
    </Field>
  );
}
