/*
 * Lays out one month of a calendar: a header with the title between two arrows, and below it the
 * weekdays and days. It holds no state and takes no props; the React Aria calendar around it
 * supplies the month, the selection and the days to draw.
 */
import { ChevronLeft, ChevronRight } from "lucide-react";
import { Button } from "react-aria-components/Button";
import {
  CalendarCell,
  CalendarGrid,
  CalendarGridBody,
  CalendarGridHeader,
  CalendarHeaderCell,
  CalendarHeading,
} from "react-aria-components/Calendar";
import "./Month.css";
import "../Button/BaseButton.css";
import "../IconButton/IconButton.css";

/** The inside of a calendar, for one day or a range alike: month, arrows and days. */
export function Month() {
  // The slot names tie the arrows to that calendar, which gives them their press handling and
  // labels. Without them the buttons would not turn the month.
  return (
    <>
      <header className="month__header">
        <Button slot="previous" className="icon-button">
          <ChevronLeft className="icon icon--directional" />
        </Button>
        <CalendarHeading className="month__title" />
        <Button slot="next" className="icon-button">
          <ChevronRight className="icon icon--directional" />
        </Button>
      </header>
      <CalendarGrid className="month__grid" weekdayStyle="short">
        <CalendarGridHeader>
          {(day) => <CalendarHeaderCell className="month__weekday">{day}</CalendarHeaderCell>}
        </CalendarGridHeader>
        <CalendarGridBody>{(date) => <CalendarCell date={date} className="month__day" />}</CalendarGridBody>
      </CalendarGrid>
    </>
  );
}
