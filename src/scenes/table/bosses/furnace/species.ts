// The record of the treasure furnace, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 44,
  look: { skin: 'furnace', size: 230, glow: '255,90,70', pace: 0.3 },
  pays: '600-1000: 2 3 4 11',
  rank: '38: 2, 34: 3, 39: 4, 33: 11',
  layer: 'large: 2 4 11',
  isUpright: true,
  entrance: 2,
  isCounted: true,
  tide: 'stays',
  isUnfrozen: true,
  isMighty: true,
  isWanted: true,
  cry: 'deadfish_12',
  prize: 'heap',
  sounds:
    'furnace_appear furnace_hit_0 furnace_hit_1 furnace_dead furnace_leaves furnace_fish_appear furnace_fish_drop_prop bgm_furnace bigwin_01 bigwin_effect_loop bigwin_music_loop',
} satisfies Species;
