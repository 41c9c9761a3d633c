import type { Battle } from "../../core/api/battles/types";

/** What the page does when a card or a row of a battle is used. */
export interface BattleHandlers {
  onJoin: (battle: Battle) => Promise<void>;
  onOpen: (battle: Battle) => void;
  onShowTraders: (battle: Battle) => void;
}
