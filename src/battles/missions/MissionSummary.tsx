import { Star, Zap } from "lucide-react";
import type { CSSProperties, ReactNode } from "react";
import { useTranslation } from "react-i18next";
import type { Mission, MissionTier } from "../../core/api/missions/types";
import { BattleCover } from "../card/BattleCover";
import { defaultCover, MISSION_TIER_COLORS, MISSION_TIER_LABELS } from "./missionTiers";
import "../card/BattleCard.css";
import "./MissionCard.css";

interface MissionSummaryProps {
  title: string;
  tier: MissionTier | null | undefined;
  picture: Pick<Mission, "mission_cover" | "cover_position">;
  /** What the picture shows, where it adds to the title. */
  alt?: string;
  /** Above the title. */
  status?: ReactNode;
  /** Below the title. */
  children?: ReactNode;
}

/** The picture of a mission with its tier, and its title. */
export function MissionSummary({ title, tier, picture, alt = "", status, children }: MissionSummaryProps) {
  const fallback = defaultCover(tier);
  const cover = picture.mission_cover || fallback;
  const label = tier && MISSION_TIER_LABELS[tier];
  const style = {
    "--position": picture.cover_position || "center",
    "--tier": tier && MISSION_TIER_COLORS[tier],
  };
  return (
    <>
      <div className="mission-card__cover" style={style as CSSProperties}>
        {cover && <BattleCover src={cover} fallback={fallback ?? ""} alt={alt} />}
        {label && <span className="mission-card__tier dark">{label}</span>}
      </div>
      <div className="battle-card__heading">
        {status}
        <h3 title={title}>
          <bdi>{title}</bdi>
        </h3>
        {children}
      </div>
    </>
  );
}

interface MissionMetaProps {
  /** Which attempt this is or would be; not shown for the first one at a new mission. */
  attempt?: number;
  points: Pick<Mission, "exp_points" | "reward_points">;
}

/** The number of the attempt and what passing it earns. */
export function MissionMeta({ attempt, points: { exp_points, reward_points } }: MissionMetaProps) {
  const { t } = useTranslation();
  if (!attempt && !exp_points && !reward_points) return null;
  return (
    <p className="mission-card__meta">
      {attempt && <span>{t("missions.attempt", { number: attempt })}</span>}
      {exp_points ? (
        <span className="figure">
          <Zap className="icon" role="img" aria-label={t("missions.card.experience")} aria-hidden={false} />+
          {exp_points}
        </span>
      ) : null}
      {reward_points ? (
        <span className="figure mission-card__reward">
          <Star className="icon" role="img" aria-label={t("missions.card.rewards")} aria-hidden={false} />+
          {reward_points}
        </span>
      ) : null}
    </p>
  );
}
