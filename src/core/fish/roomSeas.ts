// How the backgrounds of the rooms and of the bosses are painted.
import type { MoodName } from '../../ui/sea/moods';
import { MATCH_BGMAP } from './prizeFish';
import { speciesWith } from './species';

const MOODS: Readonly<Record<string, MoodName>> = {
  bg13: 'blue',
  bg18: 'reef',
  bg10: 'coral',
  bg6: 'lagoon',
  bg21: 'dusk',
  bg12: 'dusk',
  bg23: 'blue',
  bg7: 'coral',
  bg3: 'abyss',
  bg5: 'blue',
  bg9: 'dusk',
  bg22: 'blue',
  bg17: 'fire',
  bg1: 'desert',
  bg20: 'glacier',
  bg80: 'jungle',
  // bosses: the dragon king, the snowman, the queen of the desert, the chief of the tribes
  bg19: 'fire',
  bg807: 'abyss',
  queen: 'sundown',
  chief: 'fire',
};

/** By the name of the background. */
export const moodOf = (background: string): MoodName => MOODS[background] ?? 'blue';

/** Their names, from the paths that the table gives. */
export const backgroundsOf = (room: number) =>
  (MATCH_BGMAP[room] ?? MATCH_BGMAP[1]!).map(({ res }) => res.slice(res.lastIndexOf('/') + 1));

/** The sea of each boss, by the code that announces it. */
export const BOSS_SEAS = Object.fromEntries(
  Object.entries(speciesWith('sea')).map(([type, sea]) => [sea.code ?? type, sea]),
);
