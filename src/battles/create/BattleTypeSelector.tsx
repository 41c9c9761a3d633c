/*
 * Offers the battle types as a row of radio cards and reports the pick to its parent, which holds
 * the value. The cards keep the order of the enum in the markup; only data-position changes with
 * the choice, for the stylesheet to place them.
 */
import { LockKeyhole, Swords, Users } from "lucide-react";
import { Radio, RadioGroup } from "react-aria-components/RadioGroup";
import { useTranslation } from "react-i18next";
import { BattleType } from "../../core/api/enums";
import { formatBattleType } from "../battleLabels";
import "./BattleTypeSelector.css";

/**
 * Keyed by the values of BattleType, like POSITIONS: a new type needs an entry in both.
 */
const PICTURES = { PRIVATE: LockKeyhole, PUBLIC: Users, DUAL: Swords };

/** Where the cards stand, by the chosen type: it is always in the middle. */
const POSITIONS = {
  PRIVATE: { PRIVATE: "center", PUBLIC: "left", DUAL: "right" },
  PUBLIC: { PRIVATE: "left", PUBLIC: "center", DUAL: "right" },
  DUAL: { PRIVATE: "left", PUBLIC: "right", DUAL: "center" },
} as const;

interface BattleTypeSelectorProps {
  value: BattleType;
  onChange: (type: BattleType) => void;
}

export function BattleTypeSelector({ value, onChange }: BattleTypeSelectorProps) {
  const { t } = useTranslation();
  return (
    <RadioGroup
      className="battle-types"
      aria-label={t("createBattle.typeOfBattle")}
      orientation="horizontal"
      value={value}
      onChange={(type) => onChange(type as BattleType)}
    >
      {Object.values(BattleType).map((type) => {
        const Picture = PICTURES[type];
        // With PUBLIC chosen, for example, PRIVATE gets left, PUBLIC center and DUAL right.
        return (
          <Radio key={type} value={type} className="battle-type" data-position={POSITIONS[value][type]}>
            <Picture className="icon" />
            {formatBattleType(type, t).toUpperCase()}
          </Radio>
        );
      })}
    </RadioGroup>
  );
}
