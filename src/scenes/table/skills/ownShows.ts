// What the player's own skills and unlocked cannons show above the sea.

import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Point } from '#engine/geometry';
import type { EffectLayer } from '../effects/EffectLayer';
import { LockGuideLine } from '../effects/LockGuideLine';

const ownSeat = () => TableConfig.CHAIRS_CIRCLE_POS[GameUtil.instance.myRelativeChairId]!;

/** The word that appears above the seat for each skill. */
const WORDS: Readonly<Record<string, string>> = {
  [GameUtil.FROZEN_SKILL]: 'game/skill/word_frozen',
  [GameUtil.FISH_LOCK]: 'game/skill/word_lock',
  [GameUtil.CRAZY_SKILL]: 'game/skill/word_rage',
};
/** How far above the seat it appears. */
const ABOVE_SEAT = 120;

/** `_alsoLocks`: crazy fire keeps the lock busy as well. */
export function useSkill(this: EffectLayer, { id }: { readonly id: string }, _alsoLocks?: 1) {
  const { x, y } = ownSeat();
  if (WORDS[id]) void this.show(WORDS[id], { x, y: y + ABOVE_SEAT });
}

/** Shows the line from the cannon to its locked fish. Each seat has one line, which then moves by itself. */
export async function addGuideLine(this: EffectLayer, { x, y }: Point, angle: number, length: number, chairId: number) {
  const name = `guideLine${chairId}`;
  if (this.node.find(name)) return;
  const node = await this.create('game/lockGuideLine');
  const { isInLockTime, isInRageTime } = GameUtil.instance;
  const isOver = !isInLockTime && !isInRageTime;
  if (!node || isOver || this.node.find(name)) return node?.destroy();
  const line = node.get(LockGuideLine)!;
  line.initGuideLine(chairId);
  line.aim(angle, length);
  this.node.put(node.at(x, y, { name }));
}

export function playUnlock(this: EffectLayer) {
  void this.show('game/table/battery_level_up', ownSeat());
}

/** Cannons that are unlocked automatically (`directUp`) show no flash. */
export function unLockCannonListener(
  this: EffectLayer,
  { directUp, userid }: Answer<ClientCmd.GAMESERVER_UNLOCK_CANNON>,
) {
  if (!directUp && userid === PlayerData.userId) playUnlock.call(this);
}
