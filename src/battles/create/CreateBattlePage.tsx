/*
 * Holds the current step, info at first, so that the progress bar and the form work from one
 * value, which the form changes through onStepChange.
 */
import { useState } from "react";
import { Breadcrumbs } from "../breadcrumbs/Breadcrumbs";
import { BattleCreationForm } from "./BattleCreationForm";
import "./CreateBattlePage.css";
import { CreateBattleProgressBar } from "./CreateBattleProgressBar";
import type { WizardStep } from "./wizardSteps";

export function CreateBattlePage() {
  const [step, setStep] = useState<WizardStep>("info");
  return (
    <div className="create-battle">
      <Breadcrumbs />
      <CreateBattleProgressBar step={step} />
      <BattleCreationForm step={step} onStepChange={setStep} />
    </div>
  );
}
