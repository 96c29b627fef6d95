import type { Species } from '../species';

export const species = {
  type: 42,
  look: { skin: 'lordTurtle', size: 270, glow: '255,196,60', pace: 0.5 },
  pays: '600: 3 4',
  rank: '32: 3 4',
  layer: 'large: 3',
  isUpright: true,
  ownLook: true,
  isMighty: true,
  isWanted: true,
  hasName: '3: 3, 4: 4',
  dies: 'hurrying',
  knockedBack: '50 F: 3',
  cry: 'deadfish_13',
} satisfies Species;
