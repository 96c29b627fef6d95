// The mermaid, a boss with a shield. Whoever catches her rolls four digits.

import { AudioManager } from '#core/sound/AudioManager';
import type { Prize } from '../../effects/Prize';
import type { Boss } from '../Boss';
import { greatWin } from '../GreatWin';
import { gameForSum } from '../prizeGames';
import { BossMermaid, DIES } from './BossMermaid';
import { MermaidRoller } from './MermaidRoller';
import { species } from './species';

const sound = (clip: string) => AudioManager.instance.playEffect(clip);

function showSum(prize: Prize) {
  sound(AudioManager.mermaid_award_comes);
  return greatWin(prize);
}

export default {
  type: species.type,
  Fish: BossMermaid,
  music: AudioManager.bgm_mermaid,
  greeting: AudioManager.mermaid_chat_1,
  sayings: [AudioManager.mermaid_chat_0, AudioManager.mermaid_chat_1, AudioManager.mermaid_chat_2],
  isShielded: true,
  paidLayer: 'shell',
  end: (_sea, _fish, isSeen) => {
    if (!isSeen) return;
    sound(AudioManager.mermaid_leaves);
    sound(AudioManager.mermaid_chat_leaves);
  },
  prize: [
    gameForSum({
      after: DIES,
      opens: 'game/mermaid/mermaid_roller/mermaid_roller',
      Game: MermaidRoller,
      sum: showSum,
    }),
  ],
} satisfies Boss;
