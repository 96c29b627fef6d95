// What each fish looks like, in words: `skins.ts` of the table's prefabs knows the pictures. Small ones pay little and are
// plain; who is golden counts as golden fish; bosses have faces.

import { speciesWith } from './species';

export interface Look {
  /** A picture by name, or a character. */
  readonly skin: string;
  /** Width in units. */
  readonly size: number;
  /** Degrees by which the colours are turned. */
  readonly hue?: number;
  readonly saturation?: number;
  readonly brightness?: number;
  /** Cast in gold. */
  readonly gold?: boolean;
  /** Light around it, "red,green,blue". */
  readonly glow?: string;
  readonly crown?: boolean;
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
  87: { skin: 'fish', size: 36, hue: 290, pace: 1.3 },
  84: { skin: 'fish', size: 38, pace: 1.3 },
  85: { skin: 'clownfish', size: 50, pace: 1.2 },
  86: { skin: 'tropicalFish', size: 50, pace: 1.2 },
  82: { skin: 'tropicalFish', size: 54, hue: 100, brightness: 1.05, pace: 1.2 },
  64: { skin: 'angelfish', size: 58, pace: 1.1 },
  4: { skin: 'tropicalFish', size: 64, hue: 60, saturation: 0.9 },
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
  201: { skin: 'tropicalFish', size: 124, gold: true, glow: GOLD },
  // fifty to two hundred and fifty: the golden fish that tasks and prize draws ask for
  200: { skin: 'lobster', size: 140, gold: true, glow: GOLD, pace: 0.8 },
  48: { skin: 'blowfish', size: 144, gold: true, glow: GOLD, pace: 0.7 },
  51: { skin: 'turtle', size: 164, gold: true, glow: GOLD, pace: 0.7 },
  66: { skin: 'jellyfish', size: 152, gold: true, glow: GOLD, pace: 0.6 },
  202: { skin: 'dolphin', size: 170, gold: true, glow: GOLD },
  23: { skin: 'sharkFace', size: 224, gold: true, glow: GOLD, pace: 0.8 },
  27: { skin: 'crocodile', size: 196, gold: true, glow: GOLD, pace: 0.7 },
  52: { skin: 'octopus', size: 184, gold: true, glow: GOLD, crown: true, pace: 0.7 },
  19: { skin: 'squid', size: 182, gold: true, glow: GOLD, pace: 0.8 },
  39: { skin: 'seal', size: 184, gold: true, glow: GOLD, pace: 0.7 },
  31: { skin: 'crab', size: 190, gold: true, glow: GOLD, pace: 0.8 },
  32: { skin: 'spoutingWhale', size: 238, gold: true, glow: GOLD, pace: 0.6 },
  203: { skin: 'dragon', size: 238, gold: true, glow: GOLD, pace: 0.7 },
  // each with a power of its own
  53: { skin: 'blowfish', size: 126, hue: 330, saturation: 1.6, glow: RED, carries: 'bomb' },
  70: { skin: 'dragon', size: 236, glow: ICE, pace: 0.8 },
  204: { skin: 'fish', size: 118, gold: true, glow: GOLD, carries: 'ticket' },
  // bosses
  16: { skin: 'octopusKing', size: 250, gold: true, glow: GOLD, pace: 0.7 },
  30: { skin: 'whaleFace', size: 310, glow: ICE, crown: true, pace: 0.5 },
  40: { skin: 'crocodileKing', size: 290, glow: VIOLET, pace: 0.6 },
  41: {
    skin: 'sharkFace',
    size: 320,
    hue: 10,
    saturation: 2.6,
    brightness: 0.72,
    crown: true,
    glow: VIOLET,
    pace: 0.6,
  },
  42: { skin: 'lordTurtle', size: 270, glow: GOLD, pace: 0.5 },
  43: { skin: 'marshalPrawn', size: 280, glow: RED, pace: 0.6 },
  58: { skin: 'crabFace', size: 280, crown: true, glow: GOLD, pace: 0.6 },
  77: { skin: 'crabFace', size: 280, hue: 290, glow: VIOLET, crown: true, pace: 0.6 },
  ...speciesWith('look'),
};

/** Lists that were put in order by hand may name some that have been taken out of the game. */
export const isKnown = (type: number | string) => type in LOOKS;

/** Pictures from the front or from above: their fish never tilt, they only turn round. */
const FACING = new Set(
  (
    'fishCircle squid jellyfish lobster crab seal octopus crocodile crocodileKing treasureBowl blowfish octopusKing crabFace totem ' +
    'goblin thief mermaid furnace seaGod pirateShip twoDragons queen snakeKing thunderBear snowMan jungleKing chief unicorn'
  ).split(' '),
);

export const isFacing = (type: number) => FACING.has(LOOKS[type]?.skin ?? '');
