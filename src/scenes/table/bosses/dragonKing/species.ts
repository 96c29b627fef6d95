// The record of the dragon king, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 17,
  look: { skin: 'dragonKing', size: 320, glow: '255,196,60', pace: 0.5 },
  pays: '800-5000: 3',
  rank: '33: 3',
  layer: 'large',
  isUpright: true,
  ownLook: true,
  clears: true,
  sea: { background: 'bg19', code: 2, isHeard: true },
  isCounted: true,
  isUnfrozen: true,
  wheels: [
    [150, 3000, 500, 2000, 1000, 4500, 300, 1500, 800, 5000, 200, 2500, 600, 3500, 400, 4000],
    [1, 1.8, 2.5, 1.5, 2, 1.2, 3],
  ],
  isMighty: true,
  isWanted: true,
  cry: 'room12_dead_17',
  sounds: 'room12_appear_17 room12_dead_17 room12_normal_17_2 room12_normal_17_3 room12_quit_17 Boss17_BGM',
} satisfies Species;
