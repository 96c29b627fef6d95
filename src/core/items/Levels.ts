// The ladder of player levels. It comes from the server at each login; until then it is empty.

export interface LevelRow {
  level: number;
  /** What it takes from here to the next level; 0 at the top. */
  exp: number;
}

export const Levels = {
  /** By level. */
  data: {} as Record<string, LevelRow>,
};
