/*
 * Lists who receives which share: two rows with fixed parts, then one row for each paid place
 * found in the form's prize_distribution. Battle type and participant limit decide which splits
 * can be chosen, and if there are some, the first place's row carries a SplitSelect. A choice is
 * expanded by prizeDistribution into a full list of entries and written to the same form field,
 * from which the rows are drawn again.
 */
import { Landmark, Trophy, UserRound } from "lucide-react";
import type { CSSProperties, ReactNode } from "react";
import { type Control, useController, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { PrizeRecipientType } from "../../core/api/enums";
import type { BattleForm } from "./battleForm";
import "./PrizeDistribution.css";
import { CREATOR_SHARE, PLATFORM_SHARE, prizeDistribution, splitsFor } from "./prizeSplit";
import { SplitSelect } from "./SplitSelect";

/**
 * Looked up by the position of a place, so the order matters.
 */
const PLACE_NAMES = [
  "createBattle.firstPlace",
  "createBattle.secondPlace",
  "createBattle.thirdPlace",
] as const;

/** Who gets which part of the total prize. The line under each row is as long as its part. */
export function PrizeDistribution({ control }: { control: Control<BattleForm> }) {
  const { t } = useTranslation();
  const { field } = useController({ control, name: "prize_distribution" });
  const [battleType, participants] = useWatch({ control, name: ["battle_type", "max_participants"] });
  const splits = splitsFor(battleType, participants);
  // While the field is unset there are no place rows. Entries of other recipients are dropped: a
  // distribution with places of 65, 10 and 5 gives [65, 10, 5], the shape that SplitSelect
  // compares with its splits.
  const places = (field.value ?? [])
    .filter(({ recipient_type }) => recipient_type === PrizeRecipientType.PLACE)
    .map(({ percentage }) => percentage);
  const ofTheTotal = t("createBattle.ofTheTotalPrize");

  return (
    <ul className="prize-shares">
      <Share icon={<Landmark className="icon" />} name={t("createBattle.platform")} percent={PLATFORM_SHARE}>
        {PLATFORM_SHARE}% {ofTheTotal}
      </Share>
      <Share
        icon={<UserRound className="icon" />}
        name={t("createBattle.battleCreator")}
        percent={CREATOR_SHARE}
      >
        {CREATOR_SHARE}% {ofTheTotal}
      </Share>
      {places.map((percent, index) => {
        // A single place is shown as the winner, with a trophy instead of a medal. An index past
        // the three names gives undefined, which becomes an empty name below.
        const name = places.length === 1 ? "createBattle.theWinner" : PLACE_NAMES[index];
        return (
          <Share
            key={index}
            icon={
              places.length === 1 ? (
                <Trophy className="icon" />
              ) : (
                <span className={`medal medal--${index + 1}`}>{index + 1}</span>
              )
            }
            name={name ? t(name) : ""}
            percent={percent}
          >
            {index === 0 && splits.length > 0 ? (
              <SplitSelect
                splits={splits}
                value={places}
                onChange={(split) => field.onChange(prizeDistribution(split))}
              />
            ) : (
              `${percent}%`
            )}{" "}
            {ofTheTotal}
          </Share>
        );
      })}
    </ul>
  );
}

interface ShareProps {
  icon: ReactNode;
  name: string;
  percent: number;
  children: ReactNode;
}

/**
 * CSSProperties knows no custom properties, hence the cast around `--share`, which holds a text
 * such as 65%.
 */
function Share({ icon, name, percent, children }: ShareProps) {
  return (
    <li className="prize-share" style={{ "--share": `${percent}%` } as CSSProperties}>
      <span className="prize-share__icon">{icon}</span>
      <span className="prize-share__name">{name}</span>
      <span className="prize-share__value">{children}</span>
    </li>
  );
}
