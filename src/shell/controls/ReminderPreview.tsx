/*
 * Lists the names of up to nine upcoming battles, earliest start first, as buttons. Pressing one
 * opens the reminder for that battle through the shared store, so no modal is rendered here.
 */
import { useBattles } from "../../core/api/battles/battleQueries";
import { useReminderModalStore } from "../../core/stores/reminderModalStore";
import { Button } from "../../ui/Button/Button";
import "./ControlsPage.css";

/** The reminder's own opener is the creation of a battle. */
export function ReminderPreview() {
  const openReminderModal = useReminderModalStore((state) => state.openReminderModal);
  // Until the data is there the row stays empty.
  const { data } = useBattles({ upcoming: true, sort: ["startDate,asc"], size: 9 });
  return (
    <div className="controls__row">
      {data?.content.map(({ id, name }) => (
        <Button key={id} variant="quiet" size="md" onPress={() => openReminderModal(id, name, true)}>
          {name}
        </Button>
      ))}
    </div>
  );
}
