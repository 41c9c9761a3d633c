/*
 * Draws how far the creation has come, worked out from the step alone. The stage that contains the
 * step decides which stages and markers count as done or active. The position of the step among
 * all wizard steps decides which numbered circles of the first stage are filled.
 */
import { Check } from "lucide-react";
import { useTranslation } from "react-i18next";
import "./CreateBattleProgressBar.css";
import { WIZARD_STEPS, type WizardStep } from "./wizardSteps";

/**
 * Each wizard step has to belong to a stage: for one that is missing, findIndex gives -1 and no
 * stage is active.
 */
const STAGES = [
  { label: "header.createBattlePage", steps: ["info", "schedule", "markets"] },
  { label: "createBattle.estimationOverview", steps: ["breakdown"] },
  { label: "createBattle.detailsReview", steps: ["review"] },
  { label: "createBattle.payment", steps: ["payment"] },
] as const satisfies { label: string; steps: WizardStep[] }[];

/** The four stages of a creation. The first is filled in on three screens, numbered. */
export function CreateBattleProgressBar({ step }: { step: WizardStep }) {
  const { t } = useTranslation();
  const current = STAGES.findIndex(({ steps }) => (steps as WizardStep[]).includes(step));
  // Circles compare their own index with this one, so the steps of the first stage must also come
  // first in WIZARD_STEPS. When it is 1, circles 1 and 2 are reached and 3 isn't.
  const reached = WIZARD_STEPS.indexOf(step);
  // The "|| undefined" below drops the attribute altogether, because React would write false out
  // as data-reached="false", which a selector for the bare attribute still matches.
  return (
    <ol className="create-progress">
      {STAGES.map(({ label, steps }, index) => (
        <li
          key={label}
          className="create-progress__stage"
          data-state={index < current ? "done" : index === current ? "active" : undefined}
          aria-current={index === current ? "step" : undefined}
        >
          <span className="create-progress__track" aria-hidden="true">
            {steps.length > 1 &&
              steps.map((_, number) => (
                <span
                  key={number}
                  className="create-progress__circle"
                  data-reached={number <= reached || undefined}
                >
                  {number + 1}
                </span>
              ))}
            {index < STAGES.length - 1 && (
              <span className="create-progress__marker" data-reached={index < current || undefined}>
                {index === 0 && index < current && <Check className="icon" />}
              </span>
            )}
          </span>
          <span className="create-progress__label">{t(label)}</span>
        </li>
      ))}
    </ol>
  );
}
