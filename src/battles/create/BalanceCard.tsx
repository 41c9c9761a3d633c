import { useTranslation } from "react-i18next";
import { formatCurrency } from "../../core/format/money";
import { Button } from "../../ui/Button/Button";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import "./BalanceCard.css";

interface BalanceCardProps {
  balance: number;
  isNotEnough: boolean;
  onDeposit: () => void;
}

export function BalanceCard({ balance, isNotEnough, onDeposit }: BalanceCardProps) {
  const { t } = useTranslation();
  return (
    <div className="balance-card" data-invalid={isNotEnough || undefined}>
      <div>
        <h2>{t("createBattle.myBalance")}</h2>
        <p className="balance-card__amount figure">{formatCurrency({ value: balance })}</p>
        {isNotEnough && <FieldMessage>{t("createBattle.notEnoughCredits")}</FieldMessage>}
      </div>
      <Button variant={isNotEnough ? "primary" : "quiet"} size="lg" onPress={onDeposit}>
        {t("wallet.deposit")}
      </Button>
    </div>
  );
}
