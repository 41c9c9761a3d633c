/*
 * Builds a dropdown in a battle's header from two queries of joined battles, the active ones and
 * the upcoming ones, which `switcherRows` merges into one ordered list. Picking a row navigates to
 * that battle's path, so the choice lives in the address and no state is kept here. Each row shows
 * its own countdown, which turns from start to end as the clock passes the start date.
 */
import { ChevronDown } from "lucide-react";
import { Button } from "react-aria-components/Button";
import { ListBox, ListBoxItem } from "react-aria-components/ListBox";
import { Popover } from "react-aria-components/Popover";
import { Select } from "react-aria-components/Select";
import { useNavigate } from "react-router";
import { useBattles } from "../../../core/api/battles/battleQueries";
import type { Battle } from "../../../core/api/battles/types";
import { useClock } from "../../../core/clock";
import { parseMoment } from "../../../core/format/date";
import { battlePath } from "../../../core/routes";
import { codeOf } from "../../codeOf";
import { RowTimer } from "./RowTimer";
import { switcherRows } from "./switcherRows";
import "../../../ui/Button/BaseButton.css";
import "../../../ui/Button/Button.css";
import "./BattleSwitcher.css";

/** Leads from one of the user's running and coming battles to another. */
export function BattleSwitcher({ currentBattleId }: { currentBattleId: string }) {
  const navigate = useNavigate();
  const active = useBattles({ active: true, joined: true });
  const upcoming = useBattles({ upcoming: true, joined: true });
  const rows = switcherRows(active.data?.content, upcoming.data?.content);
  // Nothing is drawn until at least one list has a battle. The return has to stay below the hooks,
  // which must run in the same order on each render.
  if (!rows.length) return null;

  // The address may carry either the id or the battle code, so both are compared. A battle outside
  // the user's lists finds no row: nothing is selected, and the button shows the first seven
  // characters of the address's value.
  const current = rows.find(
    ({ id, battle_code }) => id === currentBattleId || battle_code === currentBattleId,
  );
  return (
    <Select
      className="battle-switcher"
      aria-label="Battle Code"
      value={current?.id ?? null}
      onChange={(id) => {
        const chosen = rows.find((battle) => battle.id === id);
        // Both values come from the same `rows` array, so comparing references is enough to ignore
        // a choice of the battle already open.
        if (chosen && chosen !== current) void navigate(battlePath(codeOf(chosen)));
      }}
    >
      <Button className="button button--quiet">
        <span className="battle-switcher__label">Battle Code</span>
        <bdi>{shortCode(current ?? { id: currentBattleId })}</bdi>
        <ChevronDown className="icon" aria-hidden />
      </Button>
      <Popover className="popover battle-switcher__popover" placement="bottom end">
        <div className="battle-switcher__row battle-switcher__heading" aria-hidden>
          <span>Code</span>
          <span>Name</span>
          <span>Type</span>
          <span>Time</span>
        </div>
        <ListBox className="battle-switcher__list" items={rows}>
          {(battle) => (
            <ListBoxItem className="menu__item battle-switcher__row" textValue={battle.name}>
              <bdi>{shortCode(battle)}</bdi>
              <bdi className="battle-switcher__name">{battle.name}</bdi>
              <span>{battle.type}</span>
              <Time battle={battle} />
            </ListBoxItem>
          )}
        </ListBox>
      </Popover>
    </Select>
  );
}

function Time({ battle: { start_date, end_date } }: { battle: Battle }) {
  // A start date that cannot be read counts as 0, which lies in the past, so such a row counts
  // down to its end.
  const isUpcoming = useClock(() => (parseMoment(start_date)?.getTime() ?? 0) > Date.now());
  return (
    <span className="battle-switcher__time">
      <small>{isUpcoming ? "Starts In:" : "Ends In:"}</small>{" "}
      <RowTimer startDate={start_date} endDate={end_date} isUpcoming={isUpcoming} />
    </span>
  );
}

function shortCode({ battle_code, id }: Pick<Battle, "battle_code" | "id">): string {
  return battle_code || id.slice(0, 7);
}
