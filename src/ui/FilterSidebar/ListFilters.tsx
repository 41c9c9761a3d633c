/*
 * Holds whether the panel is open and ties the button to it, while the filters themselves stay
 * with the owner.
 */
import { useState } from "react";
import { lazyPart } from "../../core/lazyPart";
import { LazyModal } from "../ModalWrapper/LazyModal";
import { FilterButton } from "./FilterButton";
import type { FilterSidebarProps } from "./FilterSidebar";

/**
 * Loaded by a dynamic import; the import above is for types only, since a plain one would bundle
 * the panel with the button.
 */
const FilterSidebar = lazyPart(() => import("./FilterSidebar"));

type ListFiltersProps = Pick<FilterSidebarProps, "filters" | "onFiltersChange" | "config">;

/** A list's filter button and the panel that it opens. Applying and clearing close the panel. */
export function ListFilters(props: ListFiltersProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <FilterButton onPress={() => setOpen(true)} />
      <LazyModal isOpen={isOpen}>
        <FilterSidebar
          {...props}
          isOpen={isOpen}
          onClose={close}
          onApplyFilters={close}
          onClearFilters={() => {
            // An empty record is enough, as the sidebar fills the gaps with the defaults.
            props.onFiltersChange({});
            close();
          }}
        />
      </LazyModal>
    </>
  );
}
