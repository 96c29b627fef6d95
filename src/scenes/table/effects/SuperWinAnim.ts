// The largest banner for a win: the screen turns dark, light and coins burst out, and the sum counts up.

import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import type { Item, Node } from '#engine/node';
import type { EffectLayer } from './EffectLayer';
import { CENTRE } from './heights';
import { greatSum } from './winnings';

export interface WinLook {
  /** Figure above the title: the boss that has paid. */
  readonly figure?: Item;
  /** The multiples behind the sum, shown below it. */
  readonly formula?: string;
  /** How many times the shot it is. */
  readonly times?: number;
}

export class SuperWinAnim extends BulletPause {
  /** Counts up to the sum in so many seconds. */
  initParam(seconds: number, score: number, { figure, formula, times }: WinLook = {}) {
    AudioManager.instance.playEffect(AudioManager.EXCELLENT_NUM_SCROLL);
    this.node.put(greatSum(score, { seconds, figure, below: formula }, times));
  }
}

/** Shows the banner and resolves after so many seconds, of which it counts for half; at once if there is no such prefab. */
export async function showSuperWin(hub: EffectLayer, into: Node, seconds: number, score: number, look?: WinLook) {
  const sum = await bring<SuperWinAnim>('game/egyptQueen/big_mega_super_win', into, {
    at: CENTRE,
    name: 'excellentNode',
  });
  if (!sum) return;
  sum.initParam(seconds / 2, score, look);
  await hub.pause(seconds);
  sum.node.destroy();
}
