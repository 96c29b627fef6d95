// The mermaid, a boss with a shield. Whoever catches her rolls four digits.

import { AudioManager } from '#core/sound/AudioManager';
import type { Node } from '#engine/node';
import { ExcellentAnim } from '../../effects/ExcellentAnim';
import { CENTRE, zIndexLevel0 } from '../../effects/heights';
import type { Prize } from '../../effects/Prize';
import type { Boss } from '../Boss';
import { FORMULA, showBossRollerOther } from '../BossRollerOther';
import { gameForSum } from '../prizeGames';
import { BossMermaid } from './BossMermaid';
import { MermaidRoller, SHRINKS } from './MermaidRoller';
import { species } from './species';

const sound = (clip: string) => AudioManager.instance.playEffect(clip);

async function showSum({ hub, fish }: Prize) {
  await hub.pause(SHRINKS);
  sound(AudioManager.mermaid_award_comes);
  const prepare = (panel: Node) => void (panel.get(ExcellentAnim)!.numLabel.text = fish.fishScore);
  return hub.show('game/mermaid/mermaid_bigwin/mermaid_bigwin', CENTRE, { z: zIndexLevel0, prepare });
}

export default {
  type: species.type,
  Fish: BossMermaid,
  needsTime: true,
  music: AudioManager.bgm_mermaid,
  greeting: AudioManager.mermaid_chat_1,
  sayings: [AudioManager.mermaid_chat_0, AudioManager.mermaid_chat_1, AudioManager.mermaid_chat_2],
  hasRings: true,
  prize: [
    gameForSum({
      after: 3.2,
      opens: 'game/mermaid/mermaid_roller/mermaid_roller',
      Game: MermaidRoller,
      sum: showSum,
      watch: showBossRollerOther(FORMULA.single),
    }),
  ],
} satisfies Boss;
