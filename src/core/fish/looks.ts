// What each fish looks like, in words: the look (src/ui) knows the figures. Small ones pay little and are plain; who is golden
// counts as golden fish; the great ones are kings.

import { speciesWith } from './species';

export interface Look {
  /** A figure by name, in one of its colours: `shark`, `sharkGold`. */
  readonly skin: string;
  /** Width in units. */
  readonly size: number;
  /** Light around it, "red,green,blue". */
  readonly glow?: string;
  /** Small ones that swim along. */
  readonly company?: number;
  /** Has a fish of that type inside it, which may be another one in the sea. */
  readonly holds?: number;
  /** Speed of its strokes. */
  readonly pace?: number;
  /** Something on its back. */
  readonly carries?: string;
}

const GOLD = '255,196,60';
const RED = '255,90,70';
const VIOLET = '190,120,255';
const ICE = '150,230,255';

/** By type: all the fish that there are. */
export const LOOKS: Readonly<Record<number, Look>> = {
  // two to nine times the shot
  87: { skin: 'fishGreen', size: 36, pace: 1.3 },
  84: { skin: 'fish', size: 38, pace: 1.3 },
  85: { skin: 'clownfish', size: 50, pace: 1.2 },
  86: { skin: 'tropicalFish', size: 50, pace: 1.2 },
  82: { skin: 'tropicalFishPink', size: 54, pace: 1.2 },
  64: { skin: 'angelfish', size: 58, pace: 1.1 },
  4: { skin: 'tropicalFishViolet', size: 64 },
  28: { skin: 'shrimp', size: 66, pace: 1.3 },
  12: { skin: 'jellyfish', size: 68, pace: 0.8 },
  // ten to forty-five
  2: { skin: 'blowfish', size: 76, pace: 0.8 },
  22: { skin: 'squid', size: 86 },
  61: { skin: 'lanternfish', size: 92, pace: 0.9 },
  56: { skin: 'lionfish', size: 92, pace: 0.8 },
  57: { skin: 'lobster', size: 96 },
  15: { skin: 'crab', size: 98, pace: 1.2 },
  33: { skin: 'octopus', size: 108, glow: GOLD },
  5: { skin: 'turtle', size: 118, pace: 0.8 },
  7: { skin: 'seal', size: 124 },
  18: { skin: 'dolphin', size: 138, pace: 1.1 },
  201: { skin: 'tropicalFishGold', size: 124, glow: GOLD },
  // fifty to two hundred and fifty: the golden fish that tasks and prize draws ask for
  200: { skin: 'lobsterGold', size: 140, glow: GOLD, pace: 0.8 },
  48: { skin: 'blowfishGold', size: 144, glow: GOLD, pace: 0.7 },
  51: { skin: 'turtleGold', size: 164, glow: GOLD, pace: 0.7 },
  66: { skin: 'jellyfishGold', size: 152, glow: GOLD, pace: 0.6 },
  202: { skin: 'dolphinGold', size: 170, glow: GOLD },
  23: { skin: 'sharkFaceGold', size: 224, glow: GOLD, pace: 0.8 },
  27: { skin: 'crocodileGold', size: 196, glow: GOLD, pace: 0.7 },
  52: { skin: 'octopusGold', size: 184, glow: GOLD, pace: 0.7 },
  19: { skin: 'squidGold', size: 182, glow: GOLD, pace: 0.8 },
  39: { skin: 'sealGold', size: 184, glow: GOLD, pace: 0.7 },
  31: { skin: 'crabGold', size: 190, glow: GOLD, pace: 0.8 },
  32: { skin: 'spoutingWhaleGold', size: 238, glow: GOLD, pace: 0.6 },
  203: { skin: 'dragon', size: 238, glow: GOLD, pace: 0.7 },
  // each with a power of its own
  53: { skin: 'blowfishRage', size: 126, glow: RED, carries: 'bomb' },
  70: { skin: 'dragonIce', size: 236, glow: ICE, pace: 0.8 },
  204: { skin: 'fishGold', size: 118, glow: GOLD, carries: 'ticket' },
  // bosses
  16: { skin: 'octopusKing', size: 250, glow: GOLD, pace: 0.7 },
  30: { skin: 'whaleFace', size: 310, glow: ICE, pace: 0.5 },
  40: { skin: 'crocodileKing', size: 290, glow: VIOLET, pace: 0.6 },
  41: {
    skin: 'sharkFace',
    size: 320,

    glow: VIOLET,
    pace: 0.6,
  },
  42: { skin: 'lordTurtle', size: 270, glow: GOLD, pace: 0.5 },
  43: { skin: 'marshalPrawn', size: 280, glow: RED, pace: 0.6 },
  58: { skin: 'crabFace', size: 280, glow: GOLD, pace: 0.6 },
  77: { skin: 'crabFaceViolet', size: 280, glow: VIOLET, pace: 0.6 },
  ...speciesWith('look'),
};

/** Lists that were put in order by hand may name some that have been taken out of the game. */
export const isKnown = (type: number | string) => type in LOOKS;

/** They are seen from the front or from above, or carry a crown: they never tilt, they only turn round. */
const FACING =
  /^(squid|jellyfish|lobster|crab|seal|octopus|crocodile|blowfish|catchAll|treasureBowl|totem|goblin|thief|mermaid|furnace|seaGod|pirateShip|egyptQueen|abyssQueen|thunderBear|snowman|orangutan|chief|unicorn|sharkFace|whaleFace|lordTurtle|marshalPrawn)/;

export const isFacing = (type: number) => FACING.test(LOOKS[type]?.skin ?? '');
