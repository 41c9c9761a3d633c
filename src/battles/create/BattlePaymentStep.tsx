/*
 * Sets the costs against the wallet balance and offers to pay, deposit or cancel. It creates
 * nothing itself: its button submits the form around it, and the outcome comes back through
 * isPending and error. While a creation is pending, a spinner replaces the costs and the buttons,
 * so there is no button to submit with a second time. Cancelling first opens a dialog, which is
 * rendered outside that switch and stays mounted in both views.
 */
import { ArrowLeft } from "lucide-react";
import { useState } from "react";
import { type Control, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useWalletStats } from "../../core/api/wallet/walletQueries";
import { formatCurrency, parseAmount } from "../../core/format/money";
import { useWalletModalStore } from "../../core/stores/walletModalStore";
import { failureText } from "../../i18n/serverMessages";
import { Button } from "../../ui/Button/Button";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import { Spinner } from "../../ui/Spinner/Spinner";
import { BalanceCard } from "./BalanceCard";
import "../../ui/actionBar.css";
import "./StepFrame.css";
import "./BattlePaymentStep.css";
import type { BattleForm } from "./battleForm";
import { CancelCreationDialog } from "./CancelCreationDialog";
import { CREATION_FEE } from "./prizeSplit";
import { StepTitle } from "./StepFrame";

interface BattlePaymentStepProps {
  control: Control<BattleForm>;
  isPending: boolean;
  /** Why the last try failed. */
  error: unknown;
  /**
   * Called from the cancel dialog. The parent clears the failure and shows the first step, which
   * unmounts this step together with its dialog.
   */
  onStartAgain: () => void;
}

/** What the battle costs, against the balance where that is known. Its button submits the form. */
export function BattlePaymentStep({ control, isPending, error, onStartAgain }: BattlePaymentStepProps) {
  const { t } = useTranslation();
  // Watched, so that the costs follow the form's value.
  const entryFee = useWatch({ control, name: "entry_fee" });
  const { stats } = useWalletStats();
  const openDepositModal = useWalletModalStore((store) => store.openDepositModal);
  const [isCancelling, setCancelling] = useState(false);
  // The fee is parsed to a number first, so that the two amounts are added and not joined as text.
  // An entry fee of 25 gives 25 plus CREATION_FEE.
  const total = parseAmount(entryFee) + CREATION_FEE;
  // An unknown balance doesn't count as a short one: until the stats are there, the costs are
  // hidden and the button stays enabled. The comparison is strict, so a balance equal to the total
  // is enough: a total of 30 passes against 30, while 30.01 doesn't.
  const isNotEnough = stats !== undefined && total > stats.balance;

  return (
    <section className="create-step">
      <StepTitle>{t("createBattle.battlePayment")}</StepTitle>
      {isPending ? (
        <div className="battle-payment__pending">
          <Spinner label={t("common.loading")} />
        </div>
      ) : (
        <>
          {stats && (
            <>
              <BalanceCard
                balance={stats.balance}
                isNotEnough={isNotEnough}
                onDeposit={() => openDepositModal(true)}
              />
              <dl className="battle-payment__costs">
                <Cost label={t("createBattle.modal.creationHeader")} amount={`$${CREATION_FEE}`} />
                <Cost label={t("createBattle.entryFee")} amount={formatCurrency({ value: entryFee })} />
                <Cost label={t("common.total")} amount={formatCurrency({ value: total })} />
              </dl>
            </>
          )}
          {error && (
            <FieldMessage>{failureText(error, t, t("createBattle.somethingWentWrong"))}</FieldMessage>
          )}
          <footer className="create-step__actions action-bar">
            <Button
              variant="tertiary"
              size="lg"
              icon={<ArrowLeft className="icon icon--directional" />}
              onPress={() => setCancelling(true)}
            >
              {t("common.cancel")}
            </Button>
            <Button type="submit" size="lg" className="create-step__next" disabled={isNotEnough}>
              {t("common.payJoin")}
            </Button>
          </footer>
        </>
      )}
      <CancelCreationDialog
        isOpen={isCancelling}
        onDismiss={() => setCancelling(false)}
        onStartAgain={onStartAgain}
      />
    </section>
  );
}

/**
 * One row of the cost list. The amount arrives as finished text, so the caller decides on its
 * format: the creation fee is written as a dollar sign and the constant, the other two go through
 * formatCurrency.
 */
function Cost({ label, amount }: { label: string; amount: string }) {
  return (
    <div>
      <dt>{label}</dt>
      <dd className="figure">{amount}</dd>
    </div>
  );
}
