/*
 * Draws the translated label that marks a battle as free; whether it applies is up to the caller.
 */
import { Trophy } from "lucide-react";
import { useTranslation } from "react-i18next";
import "./FreeBattleTag.css";

export function FreeBattleTag() {
  const { t } = useTranslation();
  return (
    <span className="tag tag--free free-battle-tag">
      <Trophy className="icon" aria-hidden />
      {t("battleCard.freeBattle")}
    </span>
  );
}
