/*
 * Lays out a mission that can be joined or started: time limit, summary, description, objectives
 * and rules, with the caller's button at the bottom. The terms are turned into text from the
 * conditions; the summary and the button arrive ready made, so this card knows nothing of joining
 * or starting.
 */
import { Timer } from "lucide-react";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import type { MissionConditions } from "../../core/api/missions/types";
import { missionObjectives, missionRules, missionTimeLimit } from "./missionTerms";
import "../../ui/CountdownTimer/TimeRail.css";
import "../../ui/CountdownTimer/CountdownTimer.css";
import "../card/BattleCard.css";
import "./MissionCard.css";

interface PlannedMissionProps {
  /**
   * Either a mission or an attempt at one: the callers pass whichever they have, as both carry the
   * conditions.
   */
  conditions: MissionConditions;
  description: string | null | undefined;
  summary: ReactNode;
  /** The button that takes the mission a step further. */
  children: ReactNode;
}

/** The card of a mission whose clock does not run yet: what it asks for. */
export function PlannedMission({ conditions, description, summary, children }: PlannedMissionProps) {
  const { t } = useTranslation();
  // Without a time limit the whole head of the card is left out, rail included.
  const timeLimit = missionTimeLimit(conditions, t);
  return (
    <article className="battle-card mission-card">
      {timeLimit && (
        <div className="battle-card__time">
          <Timer className="icon" />
          <span>{t("missions.card.timeLimit")}</span>
          <span className="countdown">{timeLimit}</span>
          <div className="time-rail time-rail--upcoming" />
        </div>
      )}
      <div className="battle-card__body">
        {summary}
        {description && (
          <p className="mission-card__text">
            <bdi>{description}</bdi>
          </p>
        )}
        <div className="mission-card__terms">
          <Terms kind="objectives" terms={missionObjectives(conditions, t)} />
          <Terms kind="rules" terms={missionRules(conditions, t)} />
        </div>
      </div>
      <div className="battle-card__actions">{children}</div>
    </article>
  );
}

/**
 * kind picks both the heading's translation key and the class of the list, so "rules" needs
 * missions.card.rules and mission-card__rules. Each text is also its item's key and must be unique
 * within its list.
 */
function Terms({ kind, terms }: { kind: "objectives" | "rules"; terms: string[] }) {
  const { t } = useTranslation();
  // Avoids a heading with nothing under it.
  if (terms.length === 0) return null;
  return (
    <div>
      <h4>{t(`missions.card.${kind}`)}</h4>
      <ul className={`mission-card__${kind}`}>
        {terms.map((term) => (
          <li key={term}>{term}</li>
        ))}
      </ul>
    </div>
  );
}
