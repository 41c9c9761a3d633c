/*
 * Shows one button for each overlay and opens the chosen one: three forms of the modal, a bottom
 * sheet or a filter sidebar. A single state value names the open overlay, so two can't be open at
 * once, and one shared function closes whichever it is. The filter values are kept apart from that
 * state, so they outlast the sidebar's closing and stay printed as JSON under the buttons.
 */
import { useState } from "react";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { BottomSheet } from "../../ui/BottomSheet/BottomSheet";
import { Button } from "../../ui/Button/Button";
import { FilterSidebar } from "../../ui/FilterSidebar/FilterSidebar";
import type { FilterConfig, FilterValues } from "../../ui/FilterSidebar/filterConfig";
import { FormSelect } from "../../ui/FormSelect/FormSelect";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { MARKETS } from "./sampleOptions";
import "../../ui/ModalWrapper/ModalWrapper.css";
import "./ControlsPage.css";

/**
 * The default fees repeat the ends of the fee section's range, 10 and 10000: whoever changes the
 * range must change them too if they are still to span it.
 */
const FILTERS: FilterConfig = {
  sections: [
    {
      id: "markets",
      title: "marketType",
      type: "checkbox-grid",
      options: [{ value: "all", label: "All" }, ...MARKETS],
    },
    { id: "start", title: "startingDate", type: "date-range" },
    { id: "fee", title: "entryFee", type: "range", range: { min: 10, max: 10000, step: 50, unit: "$" } },
    {
      id: "other",
      title: "other",
      type: "single-checkbox",
      singleCheckbox: { key: "late", label: "Late join" },
    },
  ],
  defaultValues: { feeFrom: 10, feeTo: 10000 },
};

/**
 * A name is both the caption of a button and the value that the overlays compare with. One added
 * here also needs a place in the list of buttons, which the compiler does not demand.
 */
type OverlayName = "modal" | "compact" | "dark" | "sheet" | "filters";

export function Overlays() {
  // Undefined means that nothing is open.
  const [open, setOpen] = useState<OverlayName>();
  // Starts empty and not with the default values of the config, so {} is printed until the sidebar
  // reports a change, and again after clearing.
  const [filters, setFilters] = useState<FilterValues>({});
  const close = () => setOpen(undefined);
  return (
    <>
      <div className="controls__row">
        {(["modal", "compact", "dark", "sheet", "filters"] as const).map((name) => (
          <Button key={name} variant="quiet" size="md" onPress={() => setOpen(name)}>
            Open {name}
          </Button>
        ))}
      </div>
      <p>Applied filters: {JSON.stringify(filters)}</p>
      <ModalWrapper isOpen={open === "modal"} onDismiss={close} title="Battle rules">
        <p>Fills the screen on a phone.</p>
        <FormSelect label="Market" value="Crypto" options={MARKETS} />
      </ModalWrapper>
      <ModalWrapper
        isOpen={open === "compact"}
        onDismiss={close}
        title="Unsaved changes"
        modalName="compact"
        canDismiss={false}
      >
        <p>You have unsaved changes on this page. Do you want to save them before leaving?</p>
        <div className="modal__actions">
          <ActionButton variant="secondary" onPress={close}>
            No
          </ActionButton>
          <ActionButton onPress={close}>Yes</ActionButton>
        </div>
      </ModalWrapper>
      <ModalWrapper isOpen={open === "dark"} onDismiss={close} title="Always dark" forceTheme="dark">
        <FormSelect label="Market" value="Crypto" options={MARKETS} forceTheme="dark" />
      </ModalWrapper>
      <BottomSheet isOpen={open === "sheet"} onClose={close} label="Sheet">
        <p>Drag it down to close it.</p>
      </BottomSheet>
      <FilterSidebar
        isOpen={open === "filters"}
        onClose={close}
        filters={filters}
        onFiltersChange={setFilters}
        onApplyFilters={close}
        onClearFilters={() => setFilters({})}
        config={FILTERS}
      />
    </>
  );
}
