/*
 * Lays out the wallet page: a summary with the balance and the period profit, and the transaction
 * history beneath. The parts pass nothing to each other; each gets its own data from queries or
 * stores.
 */
import { ArrowDownToLine, ArrowUpFromLine } from "lucide-react";
import { useTranslation } from "react-i18next";
import { useWalletStats } from "../../core/api/wallet/walletQueries";
import { useWalletModalStore } from "../../core/stores/walletModalStore";
import { useDeposit } from "../../core/useDeposit";
import { useIsMobile } from "../../core/useIsMobile";
import { Button } from "../../ui/Button/Button";
import { DollarAmount } from "../../ui/DollarAmount/DollarAmount";
import { PeriodProfitFigures } from "./PeriodProfitFigures";
import { WalletHistory } from "./WalletHistory";
import "./WalletPage.css";

/** What the user has, what it earned, and where it came from and went. */
export function WalletPage() {
  // Decides whether the balance comes before or after the profit. It moves in the document itself,
  // so the reading and tab order match what is seen; crossing the breakpoint mounts it anew.
  const isMobile = useIsMobile();
  return (
    <div className="wallet">
      <div className="wallet__summary">
        {isMobile && <Balance />}
        <PeriodProfitFigures />
        {!isMobile && <Balance />}
      </div>
      <WalletHistory />
    </div>
  );
}

function Balance() {
  const { t } = useTranslation();
  // An unknown balance and a real zero both end up as 0 and show no total, while the buttons work
  // regardless. A negative balance does show: -0.5 reads "$-0.50".
  const balance = useWalletStats().stats?.balance ?? 0;
  const deposit = useDeposit();
  // Selecting the action alone keeps this from rendering again when a modal's state changes in the
  // store. The balance goes along as the argument when the button is pressed.
  const openWithdrawalModal = useWalletModalStore((state) => state.openWithdrawalModal);

  return (
    <section className="wallet__balance">
      <div>
        <h2>{t("wallet.balance")}</h2>
        {balance !== 0 && (
          <p className="wallet__total">
            <DollarAmount value={balance} />
          </p>
        )}
      </div>
      <div className="wallet__actions">
        <Button
          variant="transparent"
          size="md"
          icon={<ArrowUpFromLine className="icon" />}
          onPress={() => openWithdrawalModal(balance)}
        >
          {t("wallet.withdraw")}
        </Button>
        <Button size="md" icon={<ArrowDownToLine className="icon" />} onPress={deposit}>
          {t("wallet.deposit")}
        </Button>
      </div>
    </section>
  );
}
