/*
 * Loads a battle and lists its rules, filling in its starting equity and prizes. Answer gets the
 * query with a waiting text, a failure text and a function that renders Rules for a loaded battle.
 * The wording that depends on the battle comes from the functions in rulesTexts.
 */
import type { CSSProperties } from "react";
import { useTranslation } from "react-i18next";
import { useBattle } from "../../../core/api/battles/battleQueries";
import type { Battle } from "../../../core/api/battles/types";
import { Answer } from "../../../ui/Answer/Answer";
import { isFreeOfCharge, prizeShares, splitPolicy, startingEquity } from "./rulesTexts";
import "./BattleRules.css";

export function BattleRules({ battleId }: { battleId: string | number | null }) {
  const { t } = useTranslation();
  return (
    <Answer
      of={useBattle(battleId, { staysOnPage: true })}
      waiting={<p role="status">{t("common.loading")}</p>}
      failure={t("battles.error")}
    >
      {(battle) => <Rules battle={battle} />}
    </Answer>
  );
}

/**
 * The text of a prize share is also its list key, so the texts must differ within a battle. The
 * cast is there because CSSProperties does not know the custom property --size.
 */
function Rules({ battle }: { battle: Battle }) {
  const { t } = useTranslation();
  // Splits off a leading label to be set in bold: "Policy: Fees: none." gives "Policy:" and the
  // rest. Without one the label is empty and the body is the whole text.
  const policy = splitPolicy(t("battleRules.rule8"));
  return (
    <ul className="battle-rules" dir="auto">
      <li>{t("battleRules.rule1", { startingEquity: startingEquity(battle) })}</li>
      <li>{t("battleRules.rule2")}</li>
      <li>{t("battleRules.rule3")}</li>
      <li>{t("battleRules.rule4")}</li>
      <li>{t("battleRules.rule5")}</li>
      <li>{t("battleRules.rule6")}</li>
      <li>
        {t(isFreeOfCharge(battle) ? "battleRules.rule7FixedPrefix" : "battleRules.rule7Prefix")}
        <ul className="battle-rules__split">
          {prizeShares(battle, t).map(({ text, size }) => (
            <li key={text} style={{ "--size": size } as CSSProperties}>
              {text}
            </li>
          ))}
        </ul>
      </li>
      <li>
        {policy.label && <strong>{policy.label} </strong>}
        {policy.body}
      </li>
    </ul>
  );
}
