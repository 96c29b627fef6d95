// What the level table says.
import { Levels } from './Levels';

export const LevelManager = {
  /** Experience that the whole of a level takes; 0 at the top. */
  getLevelExp: (level: number) => Levels.data[level]?.exp ?? 0,
};
