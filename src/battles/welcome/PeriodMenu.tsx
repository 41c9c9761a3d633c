/*
 * A dropdown for choosing a statistics period. The chosen period belongs to the parent: picking an
 * item calls onChange, and the new choice comes back as a prop. The menu itself holds just its
 * open state.
 */
import { ChevronDown, ChevronUp } from "lucide-react";
import { useState } from "react";
import { Button } from "react-aria-components/Button";
import { Menu, MenuItem, MenuTrigger } from "react-aria-components/Menu";
import { Popover } from "react-aria-components/Popover";
import { useTranslation } from "react-i18next";
import { StatsPeriod } from "../../core/api/enums";
import "./WalletWidget.css";

interface PeriodMenuProps {
  label: string;
  period: StatsPeriod;
  /**
   * Receives a period that differs from the current one, since the current one is not on offer.
   */
  onChange: (period: StatsPeriod) => void;
}

/** Names the chosen period and offers the others. */
export function PeriodMenu({ label, period, onChange }: PeriodMenuProps) {
  const { t } = useTranslation();
  // The open state is held here, not left to MenuTrigger, because the chevron has to turn with it.
  const [isOpen, setOpen] = useState(false);
  const Chevron = isOpen ? ChevronUp : ChevronDown;
  // With MONTH chosen, the button names it and the menu lists the remaining values of StatsPeriod
  // in their declared order. Each value is also the end of a translation key under "wallet.", so a
  // new period needs a text there.
  const others = Object.values(StatsPeriod).filter((other) => other !== period);
  return (
    <MenuTrigger isOpen={isOpen} onOpenChange={setOpen}>
      <Button className="welcome-wallet__period">
        <span>{label} /</span>
        <span>{t(`wallet.${period}`)}</span>
        <Chevron className="icon" aria-hidden />
      </Button>
      <Popover className="popover" placement="bottom start">
        <Menu aria-label={label}>
          {others.map((other) => (
            <MenuItem key={other} className="menu__item" onAction={() => onChange(other)}>
              {t(`wallet.${other}`)}
            </MenuItem>
          ))}
        </Menu>
      </Popover>
    </MenuTrigger>
  );
}
