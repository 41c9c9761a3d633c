import { X } from "lucide-react";
import type { ReactNode } from "react";
import { Dialog, Heading } from "react-aria-components/Dialog";
import { Modal, ModalOverlay } from "react-aria-components/Modal";
import { useTranslation } from "react-i18next";
import { useIsMobile } from "../../core/useIsMobile";
import { Button } from "../Button/Button";
import { IconButton } from "../IconButton/IconButton";
import "./FilterPanel.css";
import "../ModalWrapper/ModalWrapper.css";

interface FilterPanelProps {
  isOpen: boolean;
  onClose: () => void;
  onClear: () => void;
  onApply: () => void;
  children: ReactNode;
}

/** The frame of every filter panel: slides in at the side, over a backdrop that closes it. */
export function FilterPanel({ isOpen, onClose, onClear, onApply, children }: FilterPanelProps) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  const actions = (
    <div className="filter-panel__actions">
      <Button size="md" variant="tertiary" onPress={onClear}>
        {t("common.clearAllFilters")}
      </Button>
      <Button size="md" onPress={onApply}>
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
        <Dialog className="filter-panel__dialog">
          <header className="filter-panel__header">
            <Heading slot="title" level={2}>
              {t("common.filters")}
            </Heading>
            {!isMobile && actions}
            <IconButton label={t("common.close")} onPress={onClose}>
              <X className="icon" />
            </IconButton>
          </header>
          <div className="filter-panel__sections">{children}</div>
          {isMobile && <footer className="filter-panel__footer">{actions}</footer>}
        </Dialog>
      </Modal>
    </ModalOverlay>
  );
}

export function FilterSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className="filter-panel__section">
      <h3>{title}</h3>
      {children}
    </section>
  );
}
