import { useState } from "react";
import { Breadcrumbs } from "../breadcrumbs/Breadcrumbs";
import { BattleCreationForm } from "./BattleCreationForm";
import { CreateBattleNotices } from "./CreateBattleNotices";
import "./CreateBattlePage.css";
import { CreateBattleProgressBar } from "./CreateBattleProgressBar";
import type { WizardStep } from "./wizardSteps";

export function CreateBattlePage() {
  const [step, setStep] = useState<WizardStep>("info");
  const [notices, setNotices] = useState({ accept: false, creation: true });
  return (
    <div className="create-battle">
      <Breadcrumbs />
      <CreateBattleProgressBar step={step} />
      <CreateBattleNotices
        notices={notices}
        onClose={(notice) => setNotices((shown) => ({ ...shown, [notice]: false }))}
      />
      <BattleCreationForm
        step={step}
        onStepChange={setStep}
        onTermsChecked={(areAccepted) => setNotices((shown) => ({ ...shown, accept: !areAccepted }))}
      />
    </div>
  );
}
