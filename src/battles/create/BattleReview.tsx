/*
 * Draws a read-only summary of the form. It watches all values, formats the start date and lets
 * reviewGroups sort the items into groups for the top and groups below, which also depends on the
 * width of the screen. The cover may be an uploaded file or an address, and both end up as one
 * image source.
 */
import { type Control, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useFileAddress } from "../../core/useFileAddress";
import { useIsMobile } from "../../core/useIsMobile";
import { useDateFormat } from "../../i18n/useDateFormat";
import type { BattleForm } from "./battleForm";
import "./BattleReview.css";
import { type ReviewItem, reviewGroups } from "./reviewItems";

/** The battle as it will be created. */
export function BattleReview({ control }: { control: Control<BattleForm> }) {
  const { t } = useTranslation();
  const format = useDateFormat();
  const isNarrow = useIsMobile();
  // For a whole form useWatch gives a partial type, which the cast removes. The values read below,
  // such as start_date, must therefore be filled in before this step is shown.
  const form = useWatch({ control }) as BattleForm;
  const { battle_name, battle_cover, start_date } = form;
  // A hook can't be called conditionally, so a cover that isn't a file is passed as undefined.
  const ownCover = useFileAddress(battle_cover instanceof File ? battle_cover : undefined);
  const cover = typeof battle_cover === "string" ? battle_cover : ownCover;
  const { top, below } = reviewGroups(form, format(start_date, "MMMM d, yyyy - hh:mm:ss a"), isNarrow, t);
  return (
    <article className="battle-review">
      <h2>
        <bdi>{battle_name}</bdi>
      </h2>
      {cover && <img src={cover} alt={t("createBattle.battleReview")} />}
      {top.length > 0 && (
        <div className="battle-review__top">
          {top.map((items, index) => (
            <ReviewItemGroup key={index} items={items} />
          ))}
        </div>
      )}
      {below.map((items, index) => (
        <ReviewItemGroup key={index} items={items} />
      ))}
    </article>
  );
}

/**
 * Labels serve as keys, so they have to differ within a group.
 */
function ReviewItemGroup({ items }: { items: ReviewItem[] }) {
  return (
    <dl className="battle-review__group">
      {items.map(({ label, info }) => (
        <div key={label}>
          <dt>{label}</dt>
          <dd>{info}</dd>
        </div>
      ))}
    </dl>
  );
}
