// The records of the world bosses, for client and server.
import type { Species } from '#core/fish/species';

/** Both come in the same sea. */
const sea = { background: 'bg17', code: 1, isTimed: true, isHeard: true } as const;

export const pirateShip = {
  type: 29,
  look: { skin: 'pirateShip', size: 380, pace: 0.3 },
  pays: '5000: 2 3',
  rank: '34: 2, 32: 3',
  isUpright: true,
  isGolden: true,
  isTarget: true,
  comes: 'called',
  entrance: 1,
  tide: 'stays',
  isUnfrozen: true,
  isWorldBoss: true,
  sea,
  isMighty: true,
  isWanted: true,
  hasName: '2: 1 2 3 4 13 14 15',
  cry: 'deadfish_19',
  sounds:
    'explosion CoinLightMove CoinLightMove_o worldBoss_1 worldBoss_2 worldBoss_calls worldBoss_won worldBoss_speaks bgm_worldBoss bgm_worldBoss2 thunder_fish_dead',
} satisfies Species;

export const seaGod = {
  type: 80,
  look: { skin: 'seaGod', size: 330, glow: '255,196,60', pace: 0.4 },
  pays: '20000: 4',
  rank: '42: 4',
  isUpright: true,
  comes: 'called',
  tide: 'stays',
  isUnfrozen: true,
  isWorldBoss: true,
  sea,
  shakes: true,
  sounds:
    'worldBoss_1 worldBoss_2 worldBoss_calls worldBoss_won worldBoss_appears worldBoss_dies worldBoss_speaks bgm_worldBoss bgm_worldBoss2 thunder_fish_dead',
} satisfies Species;
