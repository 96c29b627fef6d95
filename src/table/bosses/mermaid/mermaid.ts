// The mermaid hides behind a shield, and leaves four digits to be rolled.

import { bus } from '../../../engine/events';
import { fishIdOf } from '../../../fish/FishDataTransfer';
import { AudioManager } from '../../../sound/AudioManager';
import type { Prize } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { greatWin } from '../GreatWin';
import { spinner } from '../spinner';
import { BossMermaid } from './BossMermaid';
import { MermaidRoller } from './MermaidRoller';
import { species } from './species';

const sound = (clip: string) => AudioManager.instance.playEffect(clip);

async function showMermaidRoller(prize: Prize) {
  const roller = await prize.open('game/mermaid/mermaid_roller/mermaid_roller', MermaidRoller);
  if (roller) for (const clip of [AudioManager.mer_scrollX, AudioManager.mer_show_awd]) sound(clip);
  await roller?.roll(prize);
  prize.settle();
  await roller?.shrink(prize);
  sound(AudioManager.mer_awd_get);
  await greatWin(prize);
}

export default {
  type: species.type,
  Fish: BossMermaid,
  music: AudioManager.bgm_mermaid,
  greeting: AudioManager.mer_chat_1,
  enter: (fish) =>
    bus.emit('showBossPassing', 'game/mermaid/mermaid_appear/mermaid_appear', AudioManager.mer_appear, fishIdOf(fish)),
  sayings: [AudioManager.mer_chat_0, AudioManager.mer_chat_1, AudioManager.mer_chat_2],
  isShielded: true,
  end: (_sea, _fish, isSeen) => {
    if (isSeen) for (const clip of [AudioManager.mer_ds, AudioManager.mer_chat_ds]) sound(clip);
  },
  prize: [{ after: 3.2, play: showMermaidRoller, watch: spinner }],
} satisfies Boss;
