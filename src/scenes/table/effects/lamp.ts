// The lamp that calls a fish: it flies from the player's seat to where the fish will appear, and opens there.

import { ConstantVals } from '#core/base/ConstantVals';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import { moveTo, parallel, rotateTo } from '#engine/motion';
import { HEIGHT, WIDTH } from '#engine/stage';
import { FishUtil } from '../sea/FishUtil';
import type { EffectLayer } from './EffectLayer';

declare module '#engine/events' {
  interface Payloads {
    LAMP_FISH: [reply: Answer<ClientCmd.GAMESERVER_CALL_SD_FISH>];
  }
}

/** Seconds in which the lamp flies. */
const FLIES = 1;

/**
 * `start` is the first point of the fish's track, in the server's coordinates. The fish comes even if the lamp can't be
 * shown.
 */
export async function lamp(
  this: EffectLayer,
  start: Point,
  chairId: number,
  reply: Answer<ClientCmd.GAMESERVER_CALL_SD_FISH>,
) {
  AudioManager.instance.playEffect(AudioManager.GODLAMP_BEGIN);
  const turned = GameUtil.instance.myChairId > 1;
  const to = turned ? { x: WIDTH - start.x, y: HEIGHT - start.y } : start;
  const from = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(chairId)]!;
  const node = await this.create('game/lamp/lamp/lampStar');
  if (node) {
    this.node.put(node.at(from.x, from.y));
    node.run(parallel(moveTo(FLIES, to.x, to.y), rotateTo(FLIES, 720)));
  }
  await this.pause(FLIES);
  await this.show('game/lamp/lamp/lamp1', to);
  node?.destroy();
  bus.emit(ConstantVals.LAMP_FISH, reply);
  AudioManager.instance.playEffect(AudioManager.GODLAMP_END);
}
