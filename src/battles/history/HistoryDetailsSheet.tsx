/*
 * Puts HistoryDetails into a bottom sheet, taking isOpen for the sheet itself and passing the rest
 * on; the sheet and the close button inside it share one onClose.
 */
import { BottomSheet } from "../../ui/BottomSheet/BottomSheet";
import { HistoryDetails, type HistoryDetailsProps } from "./HistoryDetails";
import "./HistoryDetails.css";

interface HistoryDetailsSheetProps extends HistoryDetailsProps {
  isOpen: boolean;
}

/** Slides up over the cards on a phone. */
export function HistoryDetailsSheet({ isOpen, ...props }: HistoryDetailsSheetProps) {
  return (
    <BottomSheet
      isOpen={isOpen}
      onClose={props.onClose}
      label={props.battle.battleName}
      className="history-details"
    >
      <HistoryDetails {...props} />
    </BottomSheet>
  );
}
