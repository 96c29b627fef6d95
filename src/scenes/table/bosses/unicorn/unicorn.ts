// The unicorn. Whoever catches it rolls two digits for the factor of the prize.

import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { playBanner } from '../../effects/banners';
import type { Prize } from '../../effects/Prize';
import type { Boss } from '../Boss';
import { gameForSum, payFromFish } from '../prizeGames';
import { species } from './species';
import { UnicornFish } from './UnicornFish';
import { UnicornRoller } from './UnicornRoller';

const FOLDER = 'game/unicorn/unicorn_appear_disappear';

function showSum({ hub, fish }: Prize) {
  AudioManager.instance.playEffect(AudioManager.mermaid_award_comes);
  return playBanner(hub, 'game/unicorn/unicorn_bigwin/unicorn_bigwin', fish.fishScore);
}

export default {
  type: species.type,
  Fish: UnicornFish,
  needsTime: true,
  music: AudioManager.bgm_unicorn,
  entrance: `${FOLDER}/unicorn_appear`,
  sayings: [AudioManager.unicorn_taunts],
  end: (_sea, _fish, isSeen) => void (isSeen && bus.emit('showBossPassing', `${FOLDER}/unicorn_disappear`)),
  prize: [
    gameForSum({
      after: 1.6,
      opens: 'game/unicorn/unicorn_roller/unicorn_roller',
      Game: UnicornRoller,
      sum: showSum,
      pay: payFromFish,
    }),
  ],
} satisfies Boss;
