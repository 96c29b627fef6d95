// The free gun flies from its turtle to the seat that has won it. Above that seat, a panel counts what the gun wins.

import { ConstantVals } from '#core/base/ConstantVals';
import { TableConfig } from '#core/fish/TableConfig';
import { fireStops } from '#core/popups/fireStops';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { sineIn } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { moveTo, parallel, scaleTo } from '#engine/motion';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { GatlingScorePanel } from '../seats/GatlingScorePanel';
import { BulletLayer } from '../shots/BulletLayer';
import { badgeAt } from './badges';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel0 } from './heights';

declare module '#engine/events' {
  interface Payloads {
    SWITCH_TO_GATLING: [chairId: number, reply: GatlingReply];
  }
}

export type GatlingReply = Answer<ClientCmd.KILL_FREEBULLET_FISH>;

const GUN = 'game/table/GatlingFish/gun_barrel';
const PANEL = 'game/table/GatlingFish/gatlingScorePanel';

/** Seconds in which the gun flies to its seat. */
const FLIGHT = 0.5;
/** Seconds after which the gun comes from the middle of the sea, because this client has not seen the turtle die. */
const UNSEEN = 3;

/** How far above the badge's place the panel stands. */
const RAISED = 20;
/** The same if it opens without a flying gun. */
const RAISED_LATE = 25;

/** The server announces the run of a free gun after the catch, and the run waits here until the gun flies. */
export function catchGatlingResp(this: EffectLayer, reply: GatlingReply) {
  console.debug('打死加特林龟收到killFreeBulletFishResp', JSON.stringify(reply));
  const { killFreeBulletFishResp: waiting } = this;
  waiting.push(reply);
  const fly = () => playGatlingAnimation.call(this, CENTRE, reply.freeBullet!.chairId);
  frame.after(UNSEEN, () => waiting.includes(reply) && fly(), this);
}

export async function playGatlingAnimation(this: EffectLayer, from: Point, chairId: number) {
  const { killFreeBulletFishResp: waiting } = this;
  const place = waiting.findIndex(({ freeBullet }) => freeBullet!.chairId === chairId);
  const [reply] = place < 0 ? [] : waiting.splice(place, 1);
  if (!reply) return missGun(chairId);
  const gun = await this.create(GUN);
  const to = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
  const needsGun = isOwn(chairId) && !BulletLayer.instance.isFreeBullet;
  if (needsGun) fireStops.hold(GUN);
  if (gun)
    this.node.put(gun.at(from.x, from.y)).run(parallel(moveTo(FLIGHT, to.x, to.y, sineIn), scaleTo(FLIGHT, 0.8)));
  await this.pause(FLIGHT);
  if (needsGun) fireStops.release(GUN);
  gun?.destroy();
  bus.emit(ConstantVals.SWITCH_TO_GATLING, chairId, reply);
  await addPanel(this, chairId, reply.freeBullet!.gotScore, RAISED);
}

/** Without a run, the player's own cannon fires as before. */
function missGun(chairId: number) {
  console.error('打死加特林龟没收到killFreeBulletFishResp');
  if (!isOwn(chairId) || BulletLayer.instance.isFreeBullet) return;
  BulletLayer.instance.hurry(false);
  bus.emit(ConstantVals.NOTICE_GATLING_END); // Spare: nobody listens
}

/**
 * Opens the panel without a flying gun: for a run that began before this player sat down, or right after another run.
 */
export function showGatlingScorePanel(this: EffectLayer, chairId: number, gotScore: number) {
  void addPanel(this, chairId, gotScore, RAISED_LATE);
}

/** Opens the panel of a seat, unless its gun has gone meanwhile. If there still is one, the new run has not begun yet. */
async function addPanel(hub: EffectLayer, chairId: number, gotScore: number, raised: number) {
  const name = `gatlingScorePanel${chairId}`;
  const node = await hub.create(PANEL);
  const hasGun = BulletLayer.instance.seatLayer.cannonOf(chairId)?.gatling.isInGatling;
  if (!node || !hasGun || hub.node.find(name)) return node?.destroy();
  const { x, y } = badgeAt(chairId);
  hub.node.put(node.at(x, y + raised, { name, z: zIndexLevel0 }));
  const panel = node.get(GatlingScorePanel)!;
  panel.initParams(gotScore, chairId);
  if (isOwn(chairId)) panel.standAbove(hub.isFunctionAreaUp);
}
