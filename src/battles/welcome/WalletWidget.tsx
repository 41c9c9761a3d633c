/*
 * Shows the wallet balance with its actions, then the profit and the loss over a selectable
 * period. Balance and results come from two separate queries, so one can be shown while the other
 * is still missing. Withdrawing goes through a modal store, depositing through a shared hook, and
 * the history is a page of its own. Each PeriodResult keeps its own period, so profit for one
 * period can stand beside loss for another.
 */
import { ArrowDown, ArrowDownToLine, ArrowUp, Ellipsis } from "lucide-react";
import { useState } from "react";
import { Menu, MenuItem, MenuTrigger } from "react-aria-components/Menu";
import { Popover } from "react-aria-components/Popover";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { StatsPeriod } from "../../core/api/enums";
import { useWalletProfitLoss, useWalletStats } from "../../core/api/wallet/walletQueries";
import { formatCurrency } from "../../core/format/money";
import { AppRoute } from "../../core/routes";
import { useWalletModalStore } from "../../core/stores/walletModalStore";
import { useDeposit } from "../../core/useDeposit";
import { Button } from "../../ui/Button/Button";
import { DollarAmount } from "../../ui/DollarAmount/DollarAmount";
import { IconButton } from "../../ui/IconButton/IconButton";
import { PeriodMenu } from "./PeriodMenu";
import "./WalletWidget.css";

export function WalletWidget() {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const { stats, loading } = useWalletStats();
  const deposit = useDeposit();
  // The modal is given the balance at the moment of the choice.
  const openWithdrawalModal = useWalletModalStore((state) => state.openWithdrawalModal);

  // Withdraw stays in the menu at all times, but with missing stats or a balance of 0 the short
  // circuit stops before the modal. The balance shows the loading text as long as there are no
  // stats, even when loading has ended.
  return (
    <div className="welcome-wallet">
      <div className="welcome-wallet__balance">
        <div className="welcome-wallet__label">
          {t("wallet.balance")}
          <MenuTrigger>
            <IconButton label={t("welcome.myWallet")}>
              <Ellipsis className="icon" />
            </IconButton>
            <Popover className="popover" placement="bottom end">
              <Menu aria-label={t("welcome.myWallet")}>
                <MenuItem
                  className="menu__item"
                  onAction={() => stats?.balance && openWithdrawalModal(stats.balance)}
                >
                  {t("wallet.withdraw")}
                </MenuItem>
                <MenuItem className="menu__item" onAction={() => void navigate(AppRoute.WALLET)}>
                  {t("wallet.history")}
                </MenuItem>
              </Menu>
            </Popover>
          </MenuTrigger>
        </div>
        {loading || !stats ? (
          <span className="welcome-wallet__waiting">{t("common.loading")}</span>
        ) : (
          <p className="welcome-wallet__amount">
            <DollarAmount value={stats.balance} />
          </p>
        )}
        <Button
          variant="transparent"
          size="md"
          icon={<ArrowDownToLine className="icon" aria-hidden />}
          onPress={deposit}
        >
          {t("wallet.deposit")}
        </Button>
      </div>
      <PeriodResult kind="profit" />
      <PeriodResult kind="loss" />
    </div>
  );
}

/**
 * Stands in while the results load and for a period without an entry, so the figures read 0 and
 * the layout does not jump.
 */
const NOTHING = { profit: 0, profitPercent: 0, loss: 0, lossPercent: 0 };

/** What the user gained or lost in a period of their choice. */
function PeriodResult({ kind }: { kind: "profit" | "loss" }) {
  const { t } = useTranslation();
  // Local to this instance: the profit and the loss side each start at MONTH and change
  // separately.
  const [period, setPeriod] = useState<StatsPeriod>(StatsPeriod.MONTH);
  // Both instances call the same query, and the answer holds entries for several periods, so
  // changing the period just picks another entry.
  const { data } = useWalletProfitLoss();
  const result = data?.find((entry) => entry.period === period) ?? NOTHING;
  // Builds the field name from the kind: "loss" reads lossPercent. The two kinds must therefore
  // match the field names of the result.
  const percent = result[`${kind}Percent`];
  const isProfit = kind === "profit";
  const Arrow = isProfit ? ArrowUp : ArrowDown;
  // A loss amount is shown without its sign, as the arrow and the class already tell the
  // direction: a loss of -25 appears as 25. The percentage is not treated this way. A plus sign is
  // added for a profit above zero, so 0 stays bare.
  return (
    <div>
      <PeriodMenu label={t(`wallet.${kind}`)} period={period} onChange={setPeriod} />
      <p className="welcome-wallet__amount">
        <DollarAmount value={isProfit ? result.profit : Math.abs(result.loss)} />
      </p>
      <span className={`welcome-wallet__change figure figure--${kind}`}>
        <Arrow className="icon" aria-hidden />
        {isProfit && percent > 0 && "+"}
        {formatCurrency({ value: percent, showCurrency: false })}%
      </span>
    </div>
  );
}
