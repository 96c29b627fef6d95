// The records of the big piranha and the small ones, for client and server.
import type { Species } from '#core/fish/species';

export const piranha = {
  type: 3,
  look: { skin: 'greatPiranha', size: 300, glow: '255,90,70', pace: 0.8 },
  pays: '1000: 4',
  rank: '35: 4',
  isUpright: true,
  ownLook: true,
  comes: 'called',
  clears: true,
  isCounted: true,
  isUnfrozen: true,
  isMighty: true,
  dies: 'spinning',
  isWanted: true,
  sounds: 'piranha_bg piranha_bite_gold piranha_boss_speak piranha_call',
} satisfies Species;

export const smallPiranha = {
  type: 6,
  look: { skin: 'piranha', size: 96, pace: 1.6 },
  pays: '40: 4',
  rank: '8: 4',
  ownLook: true,
  comes: 'called',
  dies: 'hurrying',
  bursts: 1,
  isAtSeat: true,
} satisfies Species;

export const goldenPiranha = {
  type: 101,
  look: { skin: 'piranhaGold', size: 104, glow: '255,196,60', pace: 1.6 },
  pays: '45: 4',
  rank: '20: 4',
  ownLook: true,
  comes: 'called',
  dies: 'hurrying',
  bursts: 2,
  isAtSeat: true,
} satisfies Species;
