// The unicorn. Whoever catches it rolls two digits for the factor of the prize.

import { AudioManager } from '#core/sound/AudioManager';
import type { Prize } from '../../effects/Prize';
import type { Boss } from '../Boss';
import { greatWin } from '../GreatWin';
import { gameForSum } from '../prizeGames';
import { species } from './species';
import { UnicornFish } from './UnicornFish';
import { UnicornRoller } from './UnicornRoller';

function showSum(prize: Prize) {
  AudioManager.instance.playEffect(AudioManager.mermaid_award_comes);
  return greatWin(prize, { path: 'game/unicorn/unicorn_bigwin/unicorn_bigwin' });
}

export default {
  type: species.type,
  Fish: UnicornFish,
  music: AudioManager.bgm_unicorn,
  sayings: [AudioManager.unicorn_taunts],
  prize: [
    gameForSum({
      after: 1.6,
      opens: 'game/unicorn/unicorn_roller/unicorn_roller',
      Game: UnicornRoller,
      sum: showSum,
    }),
  ],
} satisfies Boss;
