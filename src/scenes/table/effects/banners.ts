// Banners for the player's own big wins, in the middle of the screen. Their sum counts up.

import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { turns } from '#core/popups/turns';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { greatWinAlone, preyWords, type Story, sumWith } from '../bosses/GreatWin';
import type { EffectLayer } from './EffectLayer';
import { ExcellentAnim } from './ExcellentAnim';
import { CENTRE, zIndexLevel3 } from './heights';

type Then = () => void;

/** Seconds after which a banner is dropped: by then, the player would not know what the sum is for. */
const READ_LATE = 8;

/** Banners by what they celebrate. */
const SUMS = {
  bomb: poolManager.ENUM_RES.EXCELLENT,
  piranha: 'game/excellent/excellent2',
  dragonKing: 'game/excellent/excellent3',
  totem: 'game/excellent/excellent3_ice',
} as const;

/** Shows a banner and resolves when it has gone; at once if there is no such prefab. */
function playBanner(hub: EffectLayer, path: string, score: number) {
  const place = { x: CENTRE.x, y: CENTRE.y + 50 };
  return hub.show(path, place, {
    name: 'excellentNode',
    z: zIndexLevel3,
    prepare: (node) => node.get(ExcellentAnim)!.initParam(score),
  });
}

/** Shows a banner in its turn. `then` is called once, when the banner is over or was dropped. */
async function play(hub: EffectLayer, path: string, score: number, then?: Then) {
  await turns.take(() => playBanner(hub, path, score), { patience: READ_LATE });
  then?.();
}

/** The same above all buttons, for what a boss has paid or a weapon has won, which may be `isCounted` already. */
async function playGreat(hub: EffectLayer, path: string, score: number, story: Story, then?: Then) {
  const show = async () => {
    const leaveScreen = turns.takeScreen(0); // it covers the table: nothing that can wait lies across it
    await greatWinAlone(hub, path, score, story);
    leaveScreen();
  };
  await turns.take(show, { patience: READ_LATE, isUrgent: true });
  then?.();
}

/** For the bombs of the bag. */
export function playExcellent(this: EffectLayer, score: number, then?: Then) {
  void play(this, SUMS.bomb, score, then);
}

/** For the big piranha with its small ones. */
export function playPrizeWon(this: EffectLayer, score: number, then?: Then, story: Story = {}) {
  void playGreat(this, SUMS.piranha, score, story, then);
}

/** For the dragon king. Spare: his wheel shows the great win at present. */
export function playGotRich(this: EffectLayer, score: number, then?: Then) {
  void play(this, SUMS.dragonKing, score, then);
}

/** What a weapon's sum is for: fish, and what its end has brought. The line between them is in the first slice of the font. */
const preyOf = (prey = 0, end = ''): Story => ({
  below: [prey && preyWords(prey), end].filter(Boolean).join(' | '),
  isCounted: true,
});

/** Tells what a drill, a hammer or lightning has won at its end, with all the power that was left. */
export const blastWords = (gold = 0) => (gold ? wordsOf('weapon_blast', [formatNum(gold)]) : '');

/** For the totem, whose hammer has caught so many fish. */
export function playBurst(this: EffectLayer, score: number, prey: number, blast?: number) {
  void playGreat(this, SUMS.totem, score, preyOf(prey, blastWords(blast)));
}

/** For the free gun, the drill and the eel's lightning, by the type of the fish that has brought them. `end`: what tells of that. */
export function playWeaponWon(hub: EffectLayer, score: number, fishType: number, prey?: number, end?: string) {
  void playGreat(hub, sumWith(fishType), score, preyOf(prey, end));
}

/** Height above the player's seat, so that the badge of the last catch stays visible below. */
const ABOVE_SEAT = 250;
/** The fountain of coins is as large as for this much gold. */
const FOUNTAIN = 6000;

interface Unlocked {
  readonly cannon: number;
  /** In diamonds. */
  readonly price: number;
  /** The player has not pressed anything. */
  readonly isAutomatic: boolean;
}

/** Shows which cannon the player has unlocked, the gold that comes with it, whose coins fill his balance, and what it has cost. */
export function recvCollectGoldAct(
  this: EffectLayer,
  amount: number,
  skip: boolean,
  { cannon, price, isAutomatic }: Unlocked,
) {
  if (skip) return;
  const gain = heldBack.hold(GameUtil.instance.myChairId, { [ITEM.gold]: amount });
  const { x, y } = TableConfig.CHAIRS_CIRCLE_POS[GameUtil.instance.myRelativeChairId]!;
  const prepare = (node: Node) => {
    (node.find('title') as Label).text = wordsOf('cannon_isUnlocked', [cannon]);
    (node.find('wordNode/number') as Label).text = `+${formatNum(amount)}`;
    (node.find('price') as Label).text = wordsOf(isAutomatic ? 'cannon_rewardAuto' : 'cannon_reward', [price]);
  };
  const place = { x, y: y + ABOVE_SEAT };
  void turns.take(() => {
    bus.emit(ConstantVals.COLLECT_EFFECT, FOUNTAIN, gain);
    return this.show('game/unlock_battery_reward/unlock_battery_reward', place, { prepare });
  });
}
