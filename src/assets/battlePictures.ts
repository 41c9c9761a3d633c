export { default as CREATE_BATTLE_IMAGE } from "./create-battle.svg";
export { default as FULL_STAMP_IMAGE } from "./full-stamp.svg";
export { default as NO_SEARCH_RESULTS_IMAGE } from "./no-search-results.svg";
export { default as UPCOMING_BATTLE_IMAGE } from "./upcoming-battle.svg";
