/*
 * Shows a finished battle's outcome as a podium, a verdict in words and a row of four figures. The
 * results may be partial or empty, and each missing figure then reads as 0. The podium is also
 * drawn alone, without a place, while results are loading.
 */
import { Star } from "lucide-react";
import type { CSSProperties } from "react";
import { useTranslation } from "react-i18next";
import type { BattleResults } from "../../../core/api/battles/types";
import { useRankingProfile } from "../../../core/api/ranking/rankingQueries";
import { TierIcon } from "../../../ui/TierIcon/TierIcon";
import { STARTING_EQUITY } from "../../ranking/rankParticipants";
import { PastStatsRow } from "./PastStatsRow";
import { podiumPlace } from "./podiumPlace";
import "./PastBattleResult.css";

/** How the battle ended for the signed-in user. Without a place they were among the others. */
export function PastBattleResult({ results }: { results: Partial<BattleResults> }) {
  const { t } = useTranslation();
  const tier = useRankingProfile().data?.levelTier ?? 1;
  // A missing place or 0 becomes 4, which `podiumPlace` answers with the text for all others. The
  // podium gets undefined instead, so it draws no step as the user's own and no fourth place.
  const { header, text } = podiumPlace(results.place || 4);
  // Equity counts as a gain only from the starting equity upwards. With neither equity nor PnL the
  // threshold drops to 0, so an empty result of 0 is not coloured as a loss.
  const hasFigures = Boolean(results.equity || results.closedPnl);
  return (
    <section className="result">
      <Podium place={results.place || undefined} />
      <div className="result__verdict">
        <h1>{t(header)}</h1>
        <p>{t(text)}</p>
      </div>
      <PastStatsRow
        items={[
          {
            name: t("battleDetail.battleEquity"),
            value: results.equity ?? 0,
            start: hasFigures ? STARTING_EQUITY : 0,
            kind: "money",
          },
          { name: t("battleDetail.battlePnl"), value: results.closedPnl ?? 0, kind: "money" },
          {
            name: t("battleDetail.expPoints"),
            value: results.expPoints ?? 0,
            kind: "points",
            icon: <TierIcon tier={tier} />,
          },
          {
            name: t("battleDetail.rewPoints"),
            value: results.rewPoints ?? 0,
            kind: "points",
            icon: (
              <span className="result__star">
                <Star className="icon" aria-hidden />
              </span>
            ),
          },
        ]}
      />
      <p className="status status--past result__ended">{t("battleDetail.finished").toUpperCase()}</p>
    </section>
  );
}

/**
 * Built of the clock's spent ticks; the user's own step is solid. To a place below the podium lead as
 * many ticks as there are places between, where there is room.
 */
export function Podium({ place }: { place?: number }) {
  // Places 1 to 3 mark one of the steps. Place 7 is drawn below them with `--places` at 3, and
  // place 4 with 0, since no place lies between it and the podium.
  const isBelow = place !== undefined && place > 3;
  return (
    <div className={`podium podium--${isBelow ? "below" : place}`} aria-hidden>
      {[2, 1, 3].map((step) => (
        <span key={step} className={step === place ? "podium__own" : undefined}>
          {step}
        </span>
      ))}
      {isBelow && (
        <>
          <span className="podium__descent" style={{ "--places": place - 4 } as CSSProperties} />
          <span className="podium__own">{place}</span>
        </>
      )}
    </div>
  );
}
