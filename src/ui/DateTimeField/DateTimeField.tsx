/*
 * A form control for one moment: a button shows the chosen text, and pressing it opens a picker,
 * in a sheet on mobile and in a popover elsewhere. The form owns the value, while the picker works
 * on its own copy and hands over a finished text only on "Set", so cancelling or closing leaves
 * the form as it was. The lower bound is worked out here and passed down as the picker's minimum,
 * and also as its start when the form holds no value or one that is too early.
 */
import { addMinutes } from "date-fns/addMinutes";
import { CalendarDays, X } from "lucide-react";
import { type ReactNode, useId, useRef, useState } from "react";
import { Button } from "react-aria-components/Button";
import { Dialog, Popover } from "react-aria-components/Popover";
import { Sheet, SheetBackdrop, SheetContent, SheetOverlay } from "react-aria-components/Sheet";
import { type Control, type FieldPath, type FieldValues, useController } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { parseMoment } from "../../core/format/date";
import { useIsMobile } from "../../core/useIsMobile";
import { describeControl, Field, type FieldProblem } from "../Field/Field";
import { IconButton } from "../IconButton/IconButton";
import "../Field/Field.css";
import "./DateTimeField.css";
import { DateTimePicker } from "./DateTimePicker";
import { formatPickerDate } from "./dateTime";
import "../ModalWrapper/ModalWrapper.css";

/**
 * Counts only when `timeLimit` is on and `timeLimitDate` yields no date.
 */
const LEAD_MINUTES = 10;

interface DateTimeFieldProps<Values extends FieldValues> {
  name: FieldPath<Values>;
  control: Control<Values>;
  label?: ReactNode;
  required?: boolean;
  error?: FieldProblem;
  className?: string;
  /** Offers no moment before `timeLimitDate` or, without one, ten minutes from the first display. */
  timeLimit?: boolean;
  /**
   * Has no effect unless `timeLimit` is true.
   */
  timeLimitDate?: Date | string;
  disable?: boolean;
}

/** The next full minute: the picker knows no seconds. */
function fullMinute(date: Date) {
  // Rounds up so that the result is never before the limit: 10:00:01 becomes 10:01:00, while
  // 10:00:00 stays as it is.
  return new Date(Math.ceil(date.getTime() / 60_000) * 60_000);
}

/** A moment to the minute, kept in the form as an ISO 8601 text in UTC. */
export function DateTimeField<Values extends FieldValues>({
  name,
  control,
  label,
  required,
  error,
  className,
  timeLimit = false,
  timeLimitDate,
  disable = false,
}: DateTimeFieldProps<Values>) {
  const { t } = useTranslation();
  const id = useId();
  const isMobile = useIsMobile();
  const { field } = useController({ name, control });
  // The popover is placed against this button, so the element is kept here as well as given to the
  // form.
  const frame = useRef<HTMLButtonElement>(null);
  const [isOpen, setOpen] = useState(false);
  // Kept in state so that the bound stays put: worked out anew on each render, it would move on
  // while the user is still choosing.
  const [defaultMinimum] = useState(() => addMinutes(new Date(), LEAD_MINUTES));

  const limit = timeLimit ? (parseMoment(timeLimitDate) ?? defaultMinimum) : undefined;
  const minimum = limit && fullMinute(limit);
  const value = parseMoment(field.value);
  const text = formatPickerDate(value);

  // One element for both the sheet and the popover. A stored value below the minimum is not used
  // as the start: with a minimum of 10:01 and a stored 09:30 of the same day, the picker opens at
  // 10:01. The form keeps 09:30 until "Set" is pressed.
  const picker = (
    <DateTimePicker
      start={value && !(minimum && value < minimum) ? value : minimum}
      minimum={minimum}
      onCancel={() => setOpen(false)}
      onSet={(moment) => {
        field.onChange(moment);
        setOpen(false);
      }}
    />
  );

  return (
    <>
      <Field id={id} label={label} required={required} error={error} className={className}>
        <Button
          {...describeControl(id, required, error)}
          ref={(element) => {
            // Two owners need the element: the popover for its position, and react-hook-form,
            // which focuses it when validation fails.
            frame.current = element;
            field.ref(element);
          }}
          aria-labelledby={label ? `${id}-label ${id}` : undefined}
          className="field__frame"
          isDisabled={disable}
          onPress={() => setOpen(true)}
          onBlur={field.onBlur}
        >
          <span className="field__input" data-placeholder={!text || undefined}>
            {text || t("common.placeholderDate")}
          </span>
          <CalendarDays className="icon" />
        </Button>
      </Field>
      {isMobile ? (
        <SheetOverlay className="sheet" isOpen={isOpen} onOpenChange={setOpen}>
          <SheetBackdrop className="sheet__backdrop" swipeAnimation="sheet-backdrop" />
          <Sheet className="sheet__panel">
            <SheetContent
              className="sheet__content"
              aria-label={label ? undefined : t("common.select")}
              aria-labelledby={label ? `${id}-label` : undefined}
            >
              <header className="modal__header">
                <span>{label}</span>
                <IconButton label={t("common.close")} onPress={() => setOpen(false)}>
                  <X className="icon" />
                </IconButton>
              </header>
              {picker}
            </SheetContent>
          </Sheet>
        </SheetOverlay>
      ) : (
        <Popover
          triggerRef={frame}
          isOpen={isOpen}
          onOpenChange={setOpen}
          placement="bottom start"
          className="popover date-time-popover"
        >
          <Dialog
            aria-label={label ? undefined : t("common.select")}
            aria-labelledby={label ? `${id}-label` : undefined}
          >
            {picker}
          </Dialog>
        </Popover>
      )}
    </>
  );
}
