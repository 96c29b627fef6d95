// The largest banner for a win: the screen turns dark, light and coins burst out, and the sum counts up.

import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { Node } from '#engine/node';
import { text } from '#ui';
import { character } from '#ui/table';
import type { EffectLayer } from './EffectLayer';
import { CENTRE } from './heights';
import { greatSum } from './winnings';

export type Greatness = 'bigwin' | 'megawin' | 'superwin';

const TITLES: Readonly<Record<Greatness, string>> = {
  bigwin: 'bigWin_big',
  megawin: 'bigWin_mega',
  superwin: 'bigWin_super',
};

/** A figure above the title: the boss that has paid. */
export type Payer = Parameters<typeof character>[0];

export class SuperWinAnim extends BulletPause {
  /** Counts up to the sum in so many seconds. */
  initParam(seconds: number, score: number, kind: Greatness, payer?: Payer) {
    AudioManager.instance.playEffect(AudioManager.EXCELLENT_NUM_SCROLL);
    const above = new Node();
    if (payer) above.add(character(payer, 250).at(0, 128));
    above.add(text(TITLES[kind], 68, { style: 'banner', maxWidth: 620 }).at(0, payer ? -36 : 60));
    this.node.put(greatSum(score, { seconds, above }));
  }
}

/** Shows the banner and resolves after so many seconds, of which it counts for half; at once if there is no such prefab. */
export async function showSuperWin(
  hub: EffectLayer,
  into: Node,
  seconds: number,
  ...[score, kind, payer]: [score: number, kind: Greatness, payer?: Payer]
) {
  const look = { at: CENTRE, name: 'excellentNode' };
  const sum = await bring<SuperWinAnim>('game/egyptQueen/big_mega_super_win', into, look);
  if (!sum) return;
  sum.initParam(seconds / 2, score, kind, payer);
  await hub.pause(seconds);
  sum.node.destroy();
}
