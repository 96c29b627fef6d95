// The unicorn. Whoever catches it rolls two digits for the factor of the prize.

import { EVERYWHERE } from '#core/popups/noticePieces';
import { AudioManager } from '#core/sound/AudioManager';
import type { Node } from '#engine/node';
import { group } from '#ui';
import { ExcellentAnim } from '../../effects/ExcellentAnim';
import { CENTRE, zIndexLevel0 } from '../../effects/heights';
import type { Prize } from '../../effects/Prize';
import type { Boss } from '../Boss';
import { FORMULA, showBossRollerOther } from '../BossRollerOther';
import { gameForSum, payFromFish } from '../prizeGames';
import { species } from './species';
import { UnicornFish } from './UnicornFish';
import { UnicornRoller } from './UnicornRoller';

function showSum({ hub, fish }: Prize) {
  AudioManager.instance.playEffect(AudioManager.mermaid_award_comes);
  const prepare = (panel: Node) => {
    panel.get(ExcellentAnim)!.numLabel.text = fish.fishScore;
    panel.put(group(EVERYWHERE)).blocks(); // touches don't reach the sea
  };
  return hub.show('game/unicorn/unicorn_bigwin/unicorn_bigwin', CENTRE, { z: zIndexLevel0, prepare });
}

export default {
  type: species.type,
  Fish: UnicornFish,
  needsTime: true,
  music: AudioManager.bgm_unicorn,
  sayings: [AudioManager.unicorn_taunts],
  prize: [
    gameForSum({
      after: 1.6,
      opens: 'game/unicorn/unicorn_roller/unicorn_roller',
      Game: UnicornRoller,
      sum: showSum,
      watch: showBossRollerOther(FORMULA.factorFirst),
      pay: payFromFish,
    }),
  ],
} satisfies Boss;
