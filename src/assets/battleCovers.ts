export { default as BATTLE_COVER_1 } from "./battle-1.svg";
export { default as BATTLE_COVER_2 } from "./battle-2.svg";
export { default as BATTLE_COVER_3 } from "./battle-3.svg";
export { default as BATTLE_COVER_4 } from "./battle-4.svg";
