// The greatest banner of the table: everything goes dark, light and coins burst out, and the sum counts up below whoever has
// paid it.

import { BulletPause } from '../../../core/popups/BulletPause';
import { AudioManager } from '../../../core/sound/AudioManager';
import { bring } from '../../../engine/bring';
import { type Item, Node, nodeOf } from '../../../engine/node';
import { text } from '../../../ui';
import type { EffectLayer } from './EffectLayer';
import { CENTRE } from './heights';
import { greatSum } from './winnings';

export type Greatness = 'bigwin' | 'megawin' | 'superwin';

const TITLES: Readonly<Record<Greatness, string>> = {
  bigwin: 'bigWin_big',
  megawin: 'bigWin_mega',
  superwin: 'bigWin_super',
};

export interface WinLook {
  /** Stands above the title: whoever has paid. */
  readonly figure?: Item;
  /** How the sum came about; it stands below. */
  readonly formula?: string;
}

export class SuperWinAnim extends BulletPause {
  initParam(score: number, kind: Greatness, { figure, formula }: WinLook = {}) {
    AudioManager.instance.playEffect(AudioManager.EXCELLENT_NUM_SCROLL);
    const above = new Node();
    if (figure) above.add(nodeOf(figure).at(0, 128));
    above.add(text(TITLES[kind], 68, { style: 'banner', maxWidth: 620 }).at(0, figure ? -36 : 60));
    this.node.put(greatSum(score, { above, below: formula }));
  }
}

/** Shows it for so many seconds, and goes on then; at once if there is none. */
export async function showSuperWin(
  hub: EffectLayer,
  into: Node,
  seconds: number,
  ...win: Parameters<SuperWinAnim['initParam']>
) {
  const sum = await bring<SuperWinAnim>('game/egyptQueen/big_mega_super_win', into, {
    at: CENTRE,
    name: 'excellentNode',
  });
  if (!sum) return;
  sum.initParam(...win);
  await hub.pause(seconds);
  sum.node.destroy();
}
