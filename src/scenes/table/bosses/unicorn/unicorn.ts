// The unicorn. Whoever catches it rolls two digits for the factor of the prize.

import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { CENTRE } from '../../effects/heights';
import type { Prize } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { watchGame } from '../bossBadge';
import { lift } from '../curtain';
import { greatWin } from '../GreatWin';
import { species } from './species';
import { UnicornFish } from './UnicornFish';
import { BELOW, UnicornRoller } from './UnicornRoller';

const GAME = 'game/unicorn/unicorn_roller/unicorn_roller';

/** Where the middle of the game is. */
const PLACE = { x: CENTRE.x, y: CENTRE.y - BELOW };
const FOLDER = 'game/unicorn/unicorn_appear_disappear';

async function showUnicornRoller(prize: Prize) {
  const roller = await prize.open(GAME, UnicornRoller, PLACE);
  await roller?.roll(prize);
  prize.settle();
  if (roller) lift(roller.node);
  AudioManager.instance.playEffect(AudioManager.mermaid_award_comes);
  await greatWin(prize, 'game/unicorn/unicorn_bigwin/unicorn_bigwin');
}

export default {
  type: species.type,
  Fish: UnicornFish,
  music: AudioManager.bgm_unicorn,
  entrance: `${FOLDER}/unicorn_appear`,
  sayings: [AudioManager.unicorn_taunts],
  end: (_sea, _fish, isSeen) => void (isSeen && bus.emit('showBossPassing', `${FOLDER}/unicorn_disappear`)),
  prize: [{ after: 1.6, opens: GAME, play: showUnicornRoller, watch: watchGame }],
} satisfies Boss;
