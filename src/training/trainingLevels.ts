import {
  ADVANCED_LEVEL_IMAGE,
  BEGINNER_LEVEL_IMAGE,
  INTERMEDIATE_LEVEL_IMAGE,
} from "../assets/levelPictures";

/** The camp's levels, by their names in its addresses and texts. */
export const VIDEO_LEVELS = [
  { name: "beginner", level: "BEGINNER", picture: BEGINNER_LEVEL_IMAGE },
  { name: "middle", level: "INTERMEDIATE", picture: INTERMEDIATE_LEVEL_IMAGE },
  { name: "experienced", level: "ADVANCED", picture: ADVANCED_LEVEL_IMAGE },
] as const;
