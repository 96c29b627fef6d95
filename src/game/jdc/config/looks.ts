// What each fish looks like, in words: the pictures themselves are known to resources/game/jdc. Small ones pay little and
// are plain; from fifty times the shot on, fish are golden; bosses have faces.

export interface Look {
  /** A picture by name, or a character. */
  readonly skin: string;
  /** Width in units. */
  readonly size: number;
  /** Degrees by which the colours are turned. */
  readonly hue?: number;
  readonly saturation?: number;
  readonly brightness?: number;
  /** Light around it, "red,green,blue". */
  readonly glow?: string;
  readonly crown?: boolean;
  /** Small ones that swim along. */
  readonly company?: number;
  /** Speed of its strokes. */
  readonly pace?: number;
  /** Something on its back. */
  readonly carries?: string;
}

const GOLD = '255,196,60';
const RED = '255,90,70';
const VIOLET = '190,120,255';
const ICE = '150,230,255';

/** By type. */
export const LOOKS: Readonly<Record<number, Look>> = {
  // two to nine times the shot
  87: { skin: 'fish', size: 44, pace: 1.3 },
  84: { skin: 'fish', size: 48, hue: 170, saturation: 1.3, brightness: 1.2, pace: 1.3 },
  85: { skin: 'fish', size: 52, hue: 265, saturation: 1.1, pace: 1.2 },
  86: { skin: 'tropicalFish', size: 56, pace: 1.2 },
  82: { skin: 'tropicalFish', size: 60, hue: 110, brightness: 1.1, pace: 1.2 },
  64: { skin: 'shrimp', size: 64, pace: 1.3 },
  4: { skin: 'tropicalFish', size: 70, hue: 230, brightness: 1.1 },
  28: { skin: 'jellyfish', size: 66, pace: 0.8 },
  12: { skin: 'frog', size: 70, pace: 0.9 },
  // ten to forty-five
  2: { skin: 'squid', size: 82 },
  22: { skin: 'lobster', size: 84 },
  61: { skin: 'turtle', size: 96, pace: 0.8 },
  56: { skin: 'penguin', size: 88 },
  57: { skin: 'crab', size: 98, pace: 1.2 },
  15: { skin: 'seal', size: 108 },
  33: { skin: 'blowfish', size: 104, glow: GOLD, pace: 0.8 },
  5: { skin: 'dolphin', size: 122, pace: 1.1 },
  7: { skin: 'octopus', size: 124 },
  18: { skin: 'otter', size: 134 },
  201: { skin: 'crocodile', size: 146, pace: 0.8 },
  // fifty to two hundred and fifty: golden
  200: { skin: 'snake', size: 150, hue: 285, saturation: 1.4, brightness: 1.2, pace: 0.9 },
  48: { skin: 'turtle', size: 158, hue: 300, saturation: 1.3, brightness: 1.3, glow: GOLD, pace: 0.7 },
  51: { skin: 'shark', size: 172, pace: 0.9 },
  66: { skin: 'dolphin', size: 168, hue: 210, saturation: 1.2, brightness: 1.15, glow: GOLD },
  202: { skin: 'squid', size: 164, hue: 90, saturation: 1.1, brightness: 1.2, glow: GOLD, pace: 0.8 },
  23: { skin: 'lobster', size: 172, hue: 40, saturation: 1.4, brightness: 1.25, glow: GOLD, pace: 0.8 },
  27: { skin: 'whale', size: 196, pace: 0.7 },
  52: { skin: 'octopus', size: 186, crown: true, glow: GOLD, pace: 0.7 },
  19: { skin: 'crocodile', size: 206, hue: 290, saturation: 1.5, brightness: 1.25, glow: GOLD, pace: 0.7 },
  39: { skin: 'jellyfish', size: 190, hue: 170, saturation: 1.2, brightness: 1.3, glow: GOLD, pace: 0.6 },
  31: { skin: 'penguin', size: 200, glow: GOLD, carries: 'crown', pace: 0.7 },
  32: { skin: 'spoutingWhale', size: 236, pace: 0.6 },
  203: { skin: 'sharkFace', size: 250, crown: true, glow: GOLD, pace: 0.7 },
  // each with a power of its own
  1: { skin: 'fishCircle', size: 130, glow: ICE, pace: 0 },
  53: { skin: 'blowfish', size: 126, hue: 330, saturation: 1.6, glow: RED, carries: 'bomb' },
  70: { skin: 'dragon', size: 250, glow: ICE, pace: 0.8 },
  25: { skin: 'shell', size: 150, hue: 20, saturation: 1.5, glow: GOLD, carries: 'moneyBag', pace: 0.5 },
  26: { skin: 'octopusKing', size: 196, glow: GOLD, pace: 0.7 },
  204: { skin: 'fish', size: 118, hue: 190, saturation: 1.5, brightness: 1.2, glow: GOLD, carries: 'ticket' },
  205: { skin: 'totem', size: 180, glow: ICE, pace: 0.4 },
  206: { skin: 'crab', size: 160, hue: 220, saturation: 1.1, glow: ICE, carries: 'rocket' },
  207: { skin: 'tropicalFish', size: 108, hue: 300, saturation: 1.3, brightness: 1.2, glow: GOLD, carries: 'hibiscus' },
  208: {
    skin: 'turtle',
    size: 162,
    hue: 320,
    saturation: 1.4,
    brightness: 1.3,
    glow: GOLD,
    carries: 'hibiscus',
    pace: 0.7,
  },
  209: { skin: 'goblin', size: 134, glow: GOLD },
  210: { skin: 'gunTurtle', size: 168, glow: RED, pace: 0.7 },
  211: { skin: 'eel', size: 190, glow: VIOLET },
  805: { skin: 'thief', size: 150, glow: GOLD },
  // the big piranha's company
  6: { skin: 'sharkFace', size: 96, hue: 130, saturation: 2, pace: 1.6 },
  101: { skin: 'sharkFace', size: 104, hue: 190, saturation: 3, brightness: 1.2, glow: GOLD, pace: 1.6 },
  // bosses
  16: { skin: 'crabFace', size: 250, crown: true, glow: GOLD, pace: 0.7 },
  30: { skin: 'sharkFace', size: 310, glow: RED, pace: 0.6 },
  40: { skin: 'octopusKing', size: 270, hue: 250, glow: VIOLET, pace: 0.6 },
  41: { skin: 'whaleFace', size: 300, hue: 100, glow: VIOLET, crown: true, pace: 0.5 },
  42: { skin: 'sharkFace', size: 300, hue: 60, saturation: 1.8, crown: true, glow: VIOLET, pace: 0.6 },
  43: { skin: 'whaleFace', size: 310, hue: 300, glow: GOLD, crown: true, pace: 0.5 },
  58: { skin: 'whaleFace', size: 280, glow: ICE, pace: 0.5 },
  77: { skin: 'crabFace', size: 280, hue: 240, glow: VIOLET, crown: true, pace: 0.6 },
  3: { skin: 'sharkFace', size: 330, hue: 140, saturation: 3, glow: RED, pace: 0.8 },
  14: { skin: 'mermaid', size: 250, glow: ICE, pace: 0.5 },
  17: { skin: 'dragonKing', size: 320, glow: GOLD, pace: 0.5 },
  29: { skin: 'pirateShip', size: 380, pace: 0.3 },
  44: { skin: 'furnace', size: 230, glow: RED, pace: 0.3 },
  65: { skin: 'unicorn', size: 260, glow: VIOLET, pace: 0.5 },
  80: { skin: 'seaGod', size: 330, glow: GOLD, pace: 0.4 },
  801: { skin: 'queen', size: 270, hue: 250, glow: VIOLET, pace: 0.4 },
  802: { skin: 'twoDragons', size: 360, glow: RED, pace: 0.5 },
  803: { skin: 'snakeKing', size: 290, glow: GOLD, pace: 0.5 },
  804: { skin: 'queen', size: 250, glow: GOLD, pace: 0.3 },
  806: { skin: 'thunderBear', size: 270, glow: ICE, pace: 0.4 },
  807: { skin: 'snowMan', size: 270, glow: ICE, pace: 0.4 },
  808: { skin: 'jungleKing', size: 270, glow: GOLD, pace: 0.4 },
  809: { skin: 'chief', size: 290, glow: GOLD, pace: 0.4 },
};

/** Pictures from the front or from above: their fish never tilt, they only turn round. */
const FACING = new Set(
  (
    'fishCircle frog squid jellyfish penguin lobster crab seal octopus otter crocodile shell blowfish octopusKing crabFace totem ' +
    'goblin thief mermaid furnace seaGod pirateShip twoDragons queen snakeKing thunderBear snowMan jungleKing chief unicorn'
  ).split(' '),
);

export const isFacing = (type: number) => FACING.has(LOOKS[type]?.skin ?? '');
