// The unicorn leaves two digits to be rolled by its seal.

import { bus } from '../../../engine/events';
import { fishIdOf } from '../../../fish/FishDataTransfer';
import { AudioManager } from '../../../sound/AudioManager';
import { CENTRE } from '../../effects/heights';
import type { Prize } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { lift } from '../curtain';
import { GreatWin } from '../GreatWin';
import { spinner } from '../spinner';
import { factorOf } from '../WheelGame';
import { DuJiaoShou } from './DuJiaoShou';
import { BELOW, SealRoller } from './SealRoller';
import { species } from './species';

const PLACE = { x: CENTRE.x, y: CENTRE.y - BELOW };
const FOLDER = 'game/haibao/haibao_appear_disappear';

async function showSealRoller(prize: Prize) {
  const { fish } = prize;
  const roller = await prize.open('game/haibao/haibao_roller/haibao_roller', SealRoller, PLACE);
  await roller?.roll(prize);
  prize.settle();
  if (roller) lift(roller.node);
  AudioManager.instance.playEffect(AudioManager.mer_awd_get);
  const win = await prize.open('game/haibao/haibao_bigwin/haibao_bigwin', GreatWin);
  await win?.show(prize, { below: `${fish.fishExtraMul} x ${factorOf(fish)} = ${fish.fishDeadMultiple}` });
}

export default {
  type: species.type,
  Fish: DuJiaoShou,
  music: AudioManager.bgm_critfish,
  countDown: 'game/renyu/SealCountDown',
  enter: (fish) => bus.emit('showBossPassing', `${FOLDER}/haibao_appear`, undefined, fishIdOf(fish)),
  sayings: [AudioManager.crit_prov],
  end: (_sea, _fish, isSeen) => void (isSeen && bus.emit('showBossPassing', `${FOLDER}/haibao_disappear`)),
  prize: [{ after: 1.6, play: showSealRoller, watch: spinner('djs'), fromFish: true }],
} satisfies Boss;
