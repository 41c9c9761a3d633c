import { X } from "lucide-react";
import { type ReactNode, useState } from "react";
import { Dialog, Heading } from "react-aria-components/Dialog";
import { Modal } from "react-aria-components/Modal";
import { useTranslation } from "react-i18next";
import { useIsMobile } from "../../core/useIsMobile";
import { Button } from "../Button/Button";
import { IconButton } from "../IconButton/IconButton";
import { ModalOverlay } from "../ModalOverlay/ModalOverlay";
import "./FilterPanel.css";
import "../ModalWrapper/ModalWrapper.css";

interface FilterPanelProps<Values> {
  isOpen: boolean;
  onClose: () => void;
  /** The applied filters. */
  filters: Values;
  /** What clearing leads back to. */
  defaults: Values;
  /** Always a new object: applying what is applied already asks for the list anew. */
  onApply: (filters: Values) => void;
  onClear?: () => void;
  /** Edits that were not applied are gone at the next opening; else they wait for it. */
  forgetsEdits?: boolean;
  /** The sections, which show and change a working copy. */
  children: (draft: Values, change: (changes: Partial<Values>) => void) => ReactNode;
}

/**
 * Filters at the side of a list: the panel slides in over a backdrop that closes it, and hands over its
 * working copy on "Apply". Other filters applied meanwhile replace the copy.
 */
export function FilterPanel<Values extends object>({
  isOpen,
  onClose,
  filters,
  defaults,
  onApply,
  onClear,
  forgetsEdits = false,
  children,
}: FilterPanelProps<Values>) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  const applied = JSON.stringify(filters);
  const [draft, setDraft] = useState(filters);
  const [timesCleared, setTimesCleared] = useState(0);
  const [before, setBefore] = useState({ applied, isOpen });
  if (applied !== before.applied || isOpen !== before.isOpen) {
    setBefore({ applied, isOpen });
    if (applied !== before.applied || (forgetsEdits && isOpen)) setDraft(filters);
  }

  const actions = (
    <div className="filter-panel__actions">
      <Button
        size="md"
        variant="tertiary"
        onPress={() => {
          setDraft(defaults);
          setTimesCleared(timesCleared + 1);
          onClear?.();
        }}
      >
        {t("common.clearAllFilters")}
      </Button>
      <Button size="md" onPress={() => onApply({ ...draft })}>
        {t("common.apply")}
      </Button>
    </div>
  );

  return (
    <ModalOverlay
      className="modal-backdrop filter-backdrop"
      isOpen={isOpen}
      onOpenChange={(open) => !open && onClose()}
      isDismissable
    >
      <Modal className="filter-panel">
        {({ isExiting }) => (
          <Dialog className="filter-panel__dialog" inert={isExiting}>
            <header className="filter-panel__header">
              <Heading slot="title" level={2}>
                {t("common.filters")}
              </Heading>
              {!isMobile && actions}
              <IconButton label={t("common.close")} onPress={onClose}>
                <X className="icon" />
              </IconButton>
            </header>
            {/* Clearing also takes what a control keeps to itself: half a range of days, say. */}
            <div key={timesCleared} className="filter-panel__sections">
              {children(draft, (changes) => setDraft((current) => ({ ...current, ...changes })))}
            </div>
            {isMobile && <footer className="filter-panel__footer">{actions}</footer>}
          </Dialog>
        )}
      </Modal>
    </ModalOverlay>
  );
}
