// What client and server both know of the world bosses.
import type { Species } from '../../../../core/fish/species';

export const pirateShip = {
  type: 29,
  look: { skin: 'pirateShip', size: 380, pace: 0.3 },
  pays: '5000: 2 3',
  rank: '34: 2, 32: 3',
  comes: 'called',
  entrance: 1,
  tide: 'stays',
  isUnfrozen: true,
  isWorldBoss: true,
  isMighty: true,
  isWanted: true,
  cry: 'deadfish_19',
} satisfies Species;

export const seaGod = {
  type: 80,
  look: { skin: 'seaGod', size: 330, glow: '255,196,60', pace: 0.4 },
  pays: '20000: 4',
  rank: '42: 4',
  comes: 'called',
  tide: 'stays',
  isUnfrozen: true,
  isWorldBoss: true,
  isMighty: true,
} satisfies Species;
