// The largest banner for a win: the screen turns dark, light and coins burst out, and the sum counts up.

import { MyComponent } from '#core/base/MyComponent';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { Node } from '#engine/node';
import { text } from '#ui';
import { character } from '#ui/table';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel5 } from './heights';
import { greatSum } from './winnings';

export type Greatness = 'bigwin' | 'megawin' | 'superwin';

const TITLES: Readonly<Record<Greatness, string>> = {
  bigwin: 'bigWin_big',
  megawin: 'bigWin_mega',
  superwin: 'bigWin_super',
};

/** A figure above the title: the boss that has paid. */
export type Payer = Parameters<typeof character>[0];

export class SuperWinAnim extends MyComponent {
  /** Counts up to the sum in so many seconds. */
  initParam(seconds: number, score: number, kind: Greatness, payer?: Payer) {
    AudioManager.instance.playEffect(AudioManager.EXCELLENT_NUM_SCROLL);
    const above = new Node();
    if (payer) above.add(character(payer, 250).at(0, 128));
    above.add(text(TITLES[kind], 68, { style: 'banner', maxWidth: 620 }).at(0, payer ? -36 : 60));
    this.node.put(greatSum(score, { seconds, above }));
  }
}

interface Shown {
  /** Seconds for which the banner stays. It counts for half of them. */
  readonly stays: number;
  /** How far above the middle of the sea it stands. */
  readonly above?: number;
  readonly payer?: Payer;
}

/** Shows the banner and resolves when it has gone; at once if there is no such prefab. */
export async function showSuperWin(
  hub: EffectLayer,
  score: number,
  kind: Greatness,
  { stays, above = 0, payer }: Shown,
) {
  const at = { x: CENTRE.x, y: CENTRE.y + above };
  const look = { at, name: 'excellentNode', z: zIndexLevel5 };
  const sum = await bring<SuperWinAnim>('game/egyptQueen/big_mega_super_win', hub.node, look);
  if (!sum) return;
  sum.initParam(stays / 2, score, kind, payer);
  await hub.pause(stays);
  sum.node.destroy();
}
