import type { ReactNode } from "react";
import type { Battle } from "../../../core/api/battles/types";
import { Breadcrumbs } from "../../breadcrumbs/Breadcrumbs";
import "../BattleDetailPage.css";

/** The trail to the battle, and at its end what belongs to the whole page. */
export function BattleHeader({ battle, children }: { battle?: Battle; children?: ReactNode }) {
  return (
    <div className="battle-page__top">
      <Breadcrumbs
        dynamicNames={battle && { [battle.id]: battle.name }}
        battleStatus={battle?.battle_status}
      />
      {children}
    </div>
  );
}
