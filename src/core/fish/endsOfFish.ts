// How a caught fish goes: pushed away, spinning, exploding; whom it takes along; and what is a boss. Those that have a record
// say so themselves.
import { type Species, speciesWith, typesOf } from './species';
import { type ByRoom, byRoom, spread } from './spread';

/**
 * Fish that a bullet knocks back: how far, and how. C: they struggle; F: their strokes are six times as fast; A: they turn
 * along the shot.
 */
const KNOCKED_BACK: Record<number, string> = {
  2: '50 FA: 1 2 4 14 15, 40 FA: 3 13',
  4: '70 C: 1 2 4, 30 C: 13, 50 C: 14 15',
  5: '100 C: 1 2 4, 100 FA: 3 13 14 15',
  7: '100 C: 1 2, 100 F: 3 4 13 14 15',
  12: '50 F: 1 2 3 4 13, 70 F: 14 15',
  15: '50 C: 1 2 4, 60 F: 3 13 14 15',
  18: '100 C: 1 2, 100 F: 3 4 13 14 15',
  19: '30 FA: 3',
  22: '70 FA: 1 2 4, 30 FA: 3 13, 50 FA: 14 15',
  23: '100 F: 1 2 3 4 13 14 15',
  27: '100 F: 1 2 3 4 13 14 15',
  28: '50 C: 1 2 14 15, 30 F: 3, 50 F: 4, 30 C: 13',
  31: '100 F: 1 2 4, 50 F: 3',
  32: '100 F: 1 2 4, 50 F: 3',
  33: '70 F: 1 2 4 14 15, 50 F: 3 13',
  39: '50 F: 3',
  42: '50 F: 3',
  43: '50 F: 3',
  48: '50 F: 3',
  51: '50 F: 3',
  52: '50 F: 3',
  56: '70 FA: 1 2 4 14 15, 50 FA: 3 13',
  57: '70 FA: 1 2 4 14 15, 50 FA: 3 13',
  58: '70 CA: 1 2 4',
  61: '70 C: 1 2 4, 50 FA: 3 13, 70 FA: 14 15',
  64: '70 CA: 1 2 4, 50 FA: 13, 70 FA: 14 15',
  66: '50 FA: 3',
  82: '50 FA: 1 2 4 14 15, 30 FA: 13',
  84: '70 C: 1 2 4, 20 C: 13, 50 C: 14 15',
  85: '70 FA: 1 2 4 14, 50 FA: 13 15',
  86: '70 C: 1 2 4, 20 C: 13, 50 C: 14 15',
  87: '70 C: 1 2 4, 20 C: 13, 50 C: 14 15',
  200: '100 F: 1 2 4 13 14 15',
  201: '100 F: 1 2 4 13 14 15',
  202: '100 F: 1 2 4 13 14 15',
  203: '100 FA: 1 2 4 13 14 15',
  ...speciesWith('knockedBack'),
};

type KnockBack = readonly [distance: number, struggles: boolean, hurries: boolean, aligns: boolean];

export const bulletDieTypes1 = byRoom(KNOCKED_BACK, (row) => {
  const knock = (text: string): KnockBack => [
    Number.parseInt(text, 10),
    text.includes('C'),
    text.includes('F'),
    text.includes('A'),
  ];
  return Object.fromEntries(Object.entries(spread(row)).map(([room, text]) => [room, knock(text)]));
});

/** Ways to die, with the fish that choose them. Those from 5 on belong to single rooms; `deaths.ts` knows them all. */
export const fishAnimationTypes: Record<number, readonly number[]> = {
  1: [
    7,
    8,
    9,
    10,
    11,
    13,
    18,
    20,
    21,
    23,
    24,
    39,
    48,
    51,
    52,
    60,
    77,
    200,
    201,
    202,
    203,
    ...typesOf(({ dies }) => dies === 'spinning'),
  ],
  2: [
    5,
    12,
    15,
    16,
    22,
    27,
    30,
    31,
    33,
    34,
    35,
    36,
    37,
    38,
    40,
    41,
    42,
    43,
    53,
    55,
    56,
    57,
    58,
    61,
    62,
    63,
    64,
    73,
    79,
    82,
    ...typesOf(({ dies }) => dies === 'hurrying'),
  ],
  3: [
    2,
    4,
    28,
    32,
    66,
    71,
    72,
    74,
    78,
    81,
    84,
    85,
    86,
    87,
    88,
    89,
    90,
    91,
    92,
    93,
    94,
    95,
    96,
    97,
    98,
    99,
    ...typesOf(({ dies }) => dies === 'rolling'),
  ],
  4: [19, 33, 41, 42, 43, 54, 59, 70],
  5: [32, 66],
  6: [2, 7, 23, 51, 52],
  13: [19, 31, 32, 58, 70],
  14: [19],
  15: [19],
  1401: [19, 31],
};

const bursting = (size: Species['bursts']) => typesOf(({ bursts }) => bursts === size);

/** Explosions by size: 0 to 3 in ordinary rooms, 4 to 7 in the energy room, 8 to 11 in the glacier room. */
export const boomFishes: Record<number, readonly number[]> = {
  0: [2, 4, 12, 22, 28, 56, 57, 61, 64, 82, 84, 85, 86, 87],
  1: [5, 15, 33, ...bursting(1)],
  2: [7, 18, 23, 48, 51, 52, 66, 200, 201, 202, ...bursting(2)],
  3: [204],
  4: [5, 7, 18, 23, 27, 33, 202, ...bursting(1)],
  5: [39, 48, 51, 66, 200, 201, ...bursting(2)],
  6: [19, 31, 32, 52, 58, 70, 204, ...bursting(3)],
  7: [2, 4, 12, 15, 22, 28, 56, 57, 61, 64, 82, 84, 85, 86, 87],
  8: [5, 33, ...bursting(1)],
  9: [7, 18, 19, 39, 48, 51, 52, 66, 200, 201, ...bursting(2)],
  10: [31, 32, 203, 204, ...bursting(3)],
  11: [2, 4, 12, 15, 22, 28, 56, 57, 61, 64, 82, 84, 85, 86, 87],
};

/** Fish that burst a second time, slowly: in a small and in a large way. */
export const boomSlow = [
  [5, 7, 15, 18, 57, 61],
  [1, 51, 52, 1004, 1015, 1022, 1028, 1082, 1084, 1085, 1086, 1087],
] as const;

const MIGHTY = typesOf(({ isMighty }) => isMighty);

const SHAKING: ByRoom<readonly number[]> = {
  1: [16, 23, 27, 31, 32, 51, 52, 53, 70, 200, 201, 202, 203, 204],
  2: [19, 23, 27, 30, 31, 32, 40, 51, 52, 53, 58, 70, 200, 201, 202, 203, 204],
  3: [19, 23, 27, 31, 32, 39, 42, 43, 48, 51, 52, 66, 204],
  4: [23, 27, 31, 32, 39, 41, 42, 43, 51, 52, 53, 70, 77, 200, 201, 202, 203],
  9: [23, 27, 31, 32, 39, 41, 43, 48, 51, 52, 66, 70],
  11: [23, 27, 39, 48, 51, 52, 53, 66, 70],
  12: [23, 27, 31, 32, 51, 52, 53, 70, 200, 201, 202, 203],
};
SHAKING[13] = SHAKING[1]!;
SHAKING[10] = SHAKING[9]!;

/** Seconds for which the catcher's phone vibrates. */
export const shakeFishList: ByRoom<Record<number, number>> = Object.fromEntries(
  Object.entries(SHAKING).map(([room, types]) => [
    room,
    Object.fromEntries([...types, ...MIGHTY].map((type) => [type, 0.03])),
  ]),
);

/** Fish that a bomb fish does not take along. */
export const boomLinkFishes: ByRoom<readonly number[]> = {
  1: [16, 19, 23, 27, 31, 32, 48, 51, 52, 66, 70, ...MIGHTY],
  2: [19, 23, 27, 30, 31, 32, 40, 48, 51, 52, 58, 66, 70, ...MIGHTY],
  3: [19, 23, 27, 31, 32, 39, 42, 43, 48, 51, 52, 66, ...MIGHTY],
  4: [23, 27, 31, 32, 39, 41, 42, 43, 48, 51, 52, 66, 70, 77, ...MIGHTY],
  12: [16, 19, 23, 27, 31, 32, 48, 51, 52, 66, 70, ...MIGHTY],
};
for (const room of [9, 10, 11, 13, 14, 15]) boomLinkFishes[room] = boomLinkFishes[1]!;

/** Fish that a thunder dragon does not take along. */
export const dragonLinkFishExcept = [53];
/** Fish that no blast and no lightning of a special fish takes. */
export const totemExclusiveFishes = new Set([204, ...typesOf(({ paysShots, isEvasive }) => paysShots || isEvasive)]);

/** The bosses that an ordinary room knows: they have a banner and music, but no prize game. */
export const normalBosses: ByRoom<readonly number[]> = { 1: [16], 2: [58, 30, 40], 3: [42, 43], 4: [77, 41, 42, 43] };
/** In whatever room they turn up. */
export const roomBosses = new Set(Object.values(normalBosses).flat());

/** The banners of the bosses, by room and type. */
export const warningFishes = 'r1_16 r2_58 r2_30 r2_40 r3_42 r3_43 r4_77 r4_41 r4_42 r4_43 r4_3 r12_16 r4_77'.split(' ');
