// The record of the treasure bowl, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 25,
  look: { skin: 'treasureBowl', size: 210, glow: '255,196,60', pace: 0.5 },
  pays: '300-500: 1 2 13',
  rank: '37: 1 13, 42: 2',
  layer: 'small',
  isUpright: true,
  comes: 'along',
  tide: 'stays',
  banner: '320',
  isMighty: true,
  isWanted: true,
  knockedBack: '50 F: 1 2',
  cry: 'ma_bd',
  sounds: 'rb_effect_bg rb_effect_results rb_effect_rolling explosion',
} satisfies Species;
