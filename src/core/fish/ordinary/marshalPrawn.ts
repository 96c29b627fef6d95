import type { Species } from '../species';

export const species = {
  type: 43,
  look: { skin: 'marshalPrawn', size: 280, glow: '255,90,70', pace: 0.6 },
  pays: '800: 3 4 9 10',
  rank: '32: 3, 34: 4, 33: 9 10',
  layer: 'large: 3',
  isUpright: true,
  ownLook: '3 4',
  isGolden: true,
  isMighty: true,
  isWanted: true,
  isTarget: '4',
  hasName: '3: 3, 4: 4',
  dies: 'hurrying',
  knockedBack: '50 F: 3',
  cry: 'deadfish_gold_9',
} satisfies Species;
