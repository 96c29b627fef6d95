// Which sea is painted for each background of a room or a boss.
import type { MoodName } from '#ui/sea/moods';
import { MATCH_BGMAP } from './prizeFish';
import { speciesWith } from './species';

const MOODS: Readonly<Record<string, MoodName>> = {
  bg13: 'blue',
  bg18: 'reef',
  bg10: 'coral',
  bg6: 'wreck',
  bg21: 'grotto',
  bg12: 'dusk',
  bg23: 'pearl',
  bg7: 'dawn',
  bg3: 'abyss',
  bg5: 'vents',
  bg9: 'glow',
  bg22: 'arena',
  bg17: 'storm',
  bg1: 'desert',
  bg20: 'glacier',
  bg80: 'jungle',
  // bosses: the dragon king, the snowman, the Egyptian queen, the tribal chief
  bg19: 'fire',
  bg807: 'aurora',
  queen: 'sundown',
  chief: 'warpath',
};

/** The kind of sea that a background shows. */
export const moodOf = (background: string): MoodName => MOODS[background] ?? 'blue';

/** Names of a room's backgrounds, taken from their paths. */
export const backgroundsOf = (room: number) =>
  (MATCH_BGMAP[room] ?? MATCH_BGMAP[1]!).map(({ res }) => res.slice(res.lastIndexOf('/') + 1));

const BOSS_SEAS = Object.entries(speciesWith('sea')).map(([type, sea]) => ({ type: Number(type), ...sea }));

/** The background that a boss brings, by its code in CHANGE_GAME_BG. The world bosses share one. */
export const seaOfBoss = (code: number) => BOSS_SEAS.find((sea) => (sea.code ?? sea.type) === code);
