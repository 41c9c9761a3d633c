/*
 * Shows a post's category, on request its instrument, and its bias with an arrow and a colour. The
 * category tag is there even without a category, reading "GENERAL"; the bias tag disappears when
 * there is no bias.
 */
import { MoveRight, TrendingDown, TrendingUp } from "lucide-react";
import type { CSSProperties } from "react";
import { useTranslation } from "react-i18next";
import type { ContentPost } from "../../core/api/content/types";
import { biasColor, categoryColor } from "./marketColors";
import "./MarketTags.css";

const BIAS_ICONS = new Map([
  ["BULLISH", TrendingUp],
  ["BEARISH", TrendingDown],
]);

interface MarketTagsProps {
  post: ContentPost;
  /**
   * Even when set, an instrument named "GENERAL" is not shown.
   */
  hasInstrument?: boolean;
}

/** What a post is about, and where its writer sees the market go. */
export function MarketTags({ post, hasInstrument }: MarketTagsProps) {
  const { t } = useTranslation();
  const { instrument_category: category, instrument_name: instrument, bias } = post;
  // The match is exact: "BULLISH" gets the rising arrow, while "NEUTRAL" or "bullish" gets the
  // level one, just as `biasColor` gives them grey.
  const BiasIcon = BIAS_ICONS.get(bias ?? "") ?? MoveRight;
  return (
    <span className="market-tags">
      <span
        className="tag market-tags__category"
        style={{ "--colour": categoryColor(category) } as CSSProperties}
      >
        {category || "GENERAL"}
      </span>
      {hasInstrument && instrument && instrument !== "GENERAL" && <strong>{instrument}</strong>}
      {bias && (
        <span className="tag market-tags__bias" style={{ "--colour": biasColor(bias) } as CSSProperties}>
          <BiasIcon className="icon icon--directional" />
          {t(`trainingCamp.marketAnalysis.bias.${bias.toLowerCase()}` as never, bias)}
        </span>
      )}
    </span>
  );
}
