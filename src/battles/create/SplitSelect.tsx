/*
 * Shows the possible prize splits in a dropdown whose value the parent holds. Every split is
 * written as a text, which serves as the option's key, id and label and as the selected value. On
 * a choice the text is matched against the splits again, and the array found goes to onChange.
 */
import { Check, ChevronDown } from "lucide-react";
import { Button } from "react-aria-components/Button";
import { ListBox, ListBoxItem } from "react-aria-components/ListBox";
import { Popover } from "react-aria-components/Popover";
import { Select } from "react-aria-components/Select";
import { useTranslation } from "react-i18next";
import "./PrizeDistribution.css";

interface SplitSelectProps {
  splits: number[][];
  /**
   * Marked as selected only if an offered split has the same percentages in the same order.
   */
  value: number[];
  onChange: (split: number[]) => void;
}

/**
 * For example, [75, 5] becomes "75% - 5%". Comparing texts works even when the arrays are
 * different objects.
 */
const textOf = (split: number[]) => split.map((percent) => `${percent}%`).join(" - ");

/** How the paid places share the prize. Closed, it shows the first place's part. */
export function SplitSelect({ splits, value, onChange }: SplitSelectProps) {
  const { t } = useTranslation();
  return (
    <Select
      className="split-select"
      aria-label={t("createBattle.firstPlace")}
      value={textOf(value)}
      onChange={(text) => {
        const split = splits.find((offered) => textOf(offered) === text);
        // A selection that matches no offered split is ignored.
        if (split) onChange(split);
      }}
    >
      <Button className="split-select__button">
        {value[0]}%<ChevronDown className="icon" />
      </Button>
      <Popover className="popover" placement="bottom start">
        <ListBox>
          {splits.map((split) => (
            <ListBoxItem
              key={textOf(split)}
              id={textOf(split)}
              textValue={textOf(split)}
              className="menu__item"
            >
              {({ isSelected }) => (
                <>
                  <span className="figure">{textOf(split)}</span>
                  {isSelected && <Check className="icon menu__check" />}
                </>
              )}
            </ListBoxItem>
          ))}
        </ListBox>
      </Popover>
    </Select>
  );
}
