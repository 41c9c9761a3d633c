/*
 * Shows the action button in its variants and states side by side. No button has a press handler,
 * so the samples are only there to look at.
 */
import { Plus } from "lucide-react";
import { ActionButton } from "../../ui/ActionButton/ActionButton";

export function ActionButtons() {
  return (
    <>
      <ActionButton>primary</ActionButton>
      <ActionButton variant="secondary">secondary</ActionButton>
      <ActionButton variant="transparent">transparent</ActionButton>
      <ActionButton variant="social" icon={<Plus className="icon" />}>
        social
      </ActionButton>
      <ActionButton pending>pending</ActionButton>
      <ActionButton disabled>disabled</ActionButton>
    </>
  );
}
