/*
 * Shows one attempt as a card whose header is a button: a press flips a local state, which mounts
 * or removes AttemptDetails below it. Wording, icon and classes for status and grade come from
 * attemptTexts, money and duration from trainingFigures. Each card keeps its own state, so several
 * can be open at once.
 */
import { ChevronDown, Clock } from "lucide-react";
import { useId, useState } from "react";
import { Button } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import type { ScenarioAttempt } from "../../../core/api/training/types";
import { useDateFormat } from "../../../i18n/useDateFormat";
import { GradeRail } from "../GradeRail";
import { formatAttemptDuration, formatSignedUsd } from "../trainingFigures";
import { AttemptDetails } from "./AttemptDetails";
import {
  attemptGradeClassName,
  attemptStatusClassName,
  attemptStatusIcon,
  attemptStatusLabel,
} from "./attemptTexts";
import "./ScenarioHistoryCard.css";

/** A finished attempt: its grade and result, and all the rest once opened. */
export function ScenarioHistoryCard({ attempt }: { attempt: ScenarioAttempt }) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  // Ties the button to the details for assistive technology, with an id that differs from card to
  // card. The button refers to it only while the card is open, because the element does not exist
  // otherwise.
  const detailsId = useId();
  const [isExpanded, setExpanded] = useState(false);
  // A missing total counts as 0, which takes the positive class and reads "$0.00" without a sign.
  const pnl = attempt.total_pnl ?? 0;
  const statusClassName = attemptStatusClassName(attempt.status);
  const StatusIcon = attemptStatusIcon(attempt.status);
  // The filter below drops the false of a closed card and the empty class of an unknown status. A
  // closed card that passed ends up with "scenario-history-card status--pass".
  const classes = ["scenario-history-card", isExpanded && "scenario-history-card--expanded", statusClassName];
  return (
    <article className={classes.filter(Boolean).join(" ")}>
      <Button
        className="scenario-history-card__header"
        aria-expanded={isExpanded}
        aria-controls={isExpanded ? detailsId : undefined}
        onPress={() => setExpanded(!isExpanded)}
      >
        <GradeRail
          grade={attempt.grade}
          className={`scenario-history-card__grade ${attemptGradeClassName(attempt.grade)}`}
        >
          {attempt.grade || "-"}
        </GradeRail>
        <span className="scenario-history-card__name">
          <strong>{attempt.scenario_name}</strong>
          <span>{formatDate(attempt.started_at, "MMM d, yyyy")}</span>
        </span>
        <span className={`scenario-history-card__status ${statusClassName}`}>
          <StatusIcon className="icon" />
          {attemptStatusLabel(attempt.status, t)}
        </span>
        <span
          className={`scenario-history-card__pnl figure scenario-history-card__pnl--${
            pnl >= 0 ? "positive" : "negative"
          }`}
        >
          {formatSignedUsd(pnl)}
        </span>
        <span className="scenario-history-card__duration figure">
          <Clock className="icon" />
          {formatAttemptDuration(attempt.duration_seconds)}
        </span>
        <ChevronDown className="icon scenario-history-card__chevron" />
      </Button>
      {isExpanded && <AttemptDetails id={detailsId} attempt={attempt} />}
    </article>
  );
}
