// Banners for the player's own big wins, in the middle of the screen. Their sum counts up.

import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import type { Label } from '#engine/text/label';
import type { EffectLayer } from './EffectLayer';
import { ExcellentAnim } from './ExcellentAnim';
import { CENTRE, zIndexLevel3 } from './heights';

type Then = () => void;

/** Banners by what they celebrate. */
const SUMS = {
  chain: poolManager.ENUM_RES.EXCELLENT,
  piranha: 'game/excellent/excellent2',
  dragonKing: 'game/excellent/excellent3',
  totem: 'game/excellent/excellent3_ice',
} as const;

/** Shows a banner and resolves when it has gone; at once if there is no such prefab. */
export function playBanner(hub: EffectLayer, path: string, score: number) {
  const place = { x: CENTRE.x, y: CENTRE.y + 50 };
  return hub.show(path, place, {
    name: 'excellentNode',
    z: zIndexLevel3,
    prepare: (node) => node.get(ExcellentAnim)!.initParam(score),
  });
}

/** `then` is called once, when the banner has gone. */
const play = (hub: EffectLayer, path: string, score: number, then?: Then) =>
  void playBanner(hub, path, score).then(then);

/** For chains and nuclear bombs. */
export function playExcellent(this: EffectLayer, score: number, then?: Then) {
  play(this, SUMS.chain, score, then);
}

/** For the piranha with its small ones. */
export function playPrizeWon(this: EffectLayer, score: number, then?: Then) {
  play(this, SUMS.piranha, score, then);
}

/** For the dragon king. */
export function playGotRich(this: EffectLayer, score: number, then?: Then) {
  play(this, SUMS.dragonKing, score, then);
}

/** For the totem. */
export function playBurst(this: EffectLayer, score: number, then?: Then) {
  play(this, SUMS.totem, score, then);
}

/** Height above the player's seat. */
const ABOVE_SEAT = 200;

/** Shows the gold that comes with an unlocked cannon. */
export function recvCollectGoldAct(this: EffectLayer, amount: number, skip?: boolean) {
  if (skip) return;
  const { x, y } = TableConfig.CHAIRS_CIRCLE_POS[GameUtil.instance.myRelativeChairId]!;
  void this.show(
    'game/unlock_battery_reward/unlock_battery_reward',
    { x, y: y + ABOVE_SEAT },
    { prepare: (node) => void ((node.find('wordNode/number') as Label).text = amount) },
  );
}
