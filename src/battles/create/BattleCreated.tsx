/*
 * Confirms a creation once the battle exists and offers the next moves: open its page, set a
 * reminder, invite others or go to the list of battles. What is shown of the battle comes from the
 * object passed in; the only state kept here is whether the invite dialog is open. The timer and
 * the reminder take the battle's id, while the path of its page is built from what codeOf gives. A
 * DUAL battle gets no invite block, so for it the dialog isn't mounted at all.
 */
import { Bell, CircleCheck, UserPlus } from "lucide-react";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import type { Battle } from "../../core/api/battles/types";
import { BattleType } from "../../core/api/enums";
import { formatCurrency } from "../../core/format/money";
import { AppRoute, battlePath } from "../../core/routes";
import { useReminderModalStore } from "../../core/stores/reminderModalStore";
import { Button } from "../../ui/Button/Button";
import { codeOf } from "../codeOf";
import { SmallTimer } from "../SmallTimer";
import "./StepFrame.css";
import "./BattleCreated.css";
import { BattleInviteDialog } from "./BattleInviteDialog";
import { StepTitle } from "./StepFrame";

/** The new battle, and what its creator may want to do next. */
export function BattleCreated({ battle }: { battle: Battle }) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const openReminderModal = useReminderModalStore((store) => store.openReminderModal);
  // Drives the dialog through its isOpen prop, not by mounting it: for types other than DUAL the
  // dialog stays in the tree, so the candidates chosen in it survive closing.
  const [isInviting, setInviting] = useState(false);
  // The name goes to the reminder alone, which takes it beside the id.
  const { id, name, type, start_date, prize_amount } = battle;
  return (
    <section className="create-step battle-created">
      <StepTitle>{t("createBattle.battleCreated")}</StepTitle>
      <p className="battle-created__paid">
        <CircleCheck className="icon" />
        {t("createBattle.paymentConfirmed")}
      </p>
      <p>{t("createBattle.congratulations")}</p>
      <SmallTimer startDate={start_date} battleId={id} />
      <dl className="battle-created__prize">
        <dt>{t("upcomingBattle.grandPrize")}</dt>
        <dd className="figure">{formatCurrency({ value: prize_amount })}</dd>
      </dl>
      {type !== BattleType.DUAL && (
        <div className="battle-created__invite">
          <p>{t("createBattle.inviteFriends")}</p>
          <Button
            variant="transparent"
            size="md"
            icon={<UserPlus className="icon" />}
            onPress={() => setInviting(true)}
          >
            {t("common.invite")}
          </Button>
          <BattleInviteDialog isOpen={isInviting} battle={battle} onClose={() => setInviting(false)} />
        </div>
      )}
      <footer className="battle-created__actions">
        <Button size="lg" onPress={() => void navigate(battlePath(codeOf(battle)))}>
          {t("createBattle.goBattleScreen")}
        </Button>
        <Button
          variant="tertiary"
          size="lg"
          icon={<Bell className="icon" />}
          onPress={() => openReminderModal(id, name, true)}
        >
          {t("createBattle.setNotification")}
        </Button>
        <Button variant="tertiary" size="lg" onPress={() => void navigate(AppRoute.BATTLES)}>
          {t("common.close")}
        </Button>
      </footer>
    </section>
  );
}
