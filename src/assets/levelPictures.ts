export { default as BEGINNER_LEVEL_IMAGE } from "./level-1.svg";
export { default as INTERMEDIATE_LEVEL_IMAGE } from "./level-2.svg";
export { default as ADVANCED_LEVEL_IMAGE } from "./level-3.svg";
