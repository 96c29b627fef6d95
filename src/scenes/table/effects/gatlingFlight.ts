// The free gun on its way from the turtle to the seat that has won it, and the panel above that seat which counts what it wins.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { TableConfig } from '../../../core/fish/TableConfig';
import { askFor } from '../../../core/net/requests';
import { fireStops } from '../../../core/popups/fireStops';
import { turns } from '../../../core/popups/turns';
import type { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import { sineIn } from '../../../engine/ease';
import { bus } from '../../../engine/events';
import { frame } from '../../../engine/frame';
import type { Point } from '../../../engine/geometry';
import { moveTo, parallel, scaleTo } from '../../../engine/motion';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { GatlingScorePanel } from '../seats/GatlingScorePanel';
import { makeRoom } from '../seats/runningSums';
import { BulletLayer } from '../shots/BulletLayer';
import { badgeAt } from './badges';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel0 } from './heights';
import { prizeRoad } from './prizeRoad';
import { goldReturnEffectToPosition } from './rings';

declare module '../../../engine/events' {
  interface Payloads {
    SWITCH_TO_GATLING: [chairId: number, reply: GatlingReply];
  }
}

declare module '../../../core/proto/messages' {
  interface Requests {
    /** Who has won a gun while he played for a prize has the time for it now. */
    'freeGun.take': { asks: object; gets: { comes: boolean } };
  }
}

export type GatlingReply = Answer<ClientCmd.KILL_FREEBULLET_FISH>;

const [GUN, PANEL] = ['game/table/GatlingFish/gun_barrel', 'game/table/GatlingFish/gatlingScorePanel'];

/** Seconds. */
const FLIGHT = 0.5;
/** Then the gun comes out of the middle of the sea, because nobody here has seen its turtle die. */
const UNSEEN = 3;

/** Above the place of the seat's badge: after a catch, and for who sits down later. */
const RAISED = 20;
const RAISED_LATE = 25;
/** What is seen of it makes room for the badge itself, towards the middle of the sea. */
const BESIDE = 90;
/** The own panel is a little smaller, and lies right above the buttons: higher up, it would hide the faces of bosses. */
const [OWN_SIZE, LOWERED] = [0.9, 96];

/**
 * What the server says about a run follows the catch, and waits here for its gun, which uses it up. That of a player with a
 * prize game in hand comes after it: then the gun waits for the run.
 */
export function catchGatlingResp(this: EffectLayer, reply: GatlingReply) {
  console.debug('打死加特林龟收到killFreeBulletFishResp', JSON.stringify(reply));
  const { killFreeBulletFishResp: waiting, gunsLeft } = this;
  const { chairId } = reply.freeBullet!;
  waiting.push(reply);
  const from = gunsLeft.get(chairId);
  if (from) return void playGatlingAnimation.call(this, from, chairId);
  frame.after(UNSEEN, () => waiting.includes(reply) && playGatlingAnimation.call(this, CENTRE, chairId), this);
}

export async function playGatlingAnimation(this: EffectLayer, from: Point, chairId: number) {
  const { killFreeBulletFishResp: waiting } = this;
  const place = waiting.findIndex(({ freeBullet }) => freeBullet!.chairId === chairId);
  const [reply] = place < 0 ? [] : waiting.splice(place, 1);
  if (!reply) return leaveGun(this, from, chairId);
  this.gunsLeft.delete(chairId);
  const gun = await this.create(GUN);
  const to = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
  const needsGun = isOwn(chairId) && !BulletLayer.instance.isFreeBullet;
  if (needsGun) fireStops.hold(GUN);
  if (gun)
    this.node.put(gun.at(from.x, from.y)).run(parallel(moveTo(FLIGHT, to.x, to.y, sineIn), scaleTo(FLIGHT, 0.8)));
  await this.pause(FLIGHT);
  if (needsGun) fireStops.release(GUN);
  gun?.destroy();
  goldReturnEffectToPosition.call(this, to);
  await addPanel(this, chairId, reply.freeBullet!.gotScore, RAISED);
  bus.emit(ConstantVals.SWITCH_TO_GATLING, chairId, reply);
}

/** Its run is still to come. */
function leaveGun(hub: EffectLayer, from: Point, chairId: number) {
  hub.gunsLeft.set(chairId, from);
  if (!isOwn(chairId)) return;
  if (!BulletLayer.instance.isFreeBullet) {
    BulletLayer.instance.hurry(false);
    bus.emit(ConstantVals.NOTICE_GATLING_END);
  }
  prizeRoad.afterGames(chairId, () => void takeGun(hub, chairId));
}

async function takeGun(hub: EffectLayer, chairId: number) {
  const leaveScreen = turns.takeShot();
  const answer = await askFor('freeGun.take', {});
  if (answer?.comes)
    await hub.pause(2 * FLIGHT); // then it is there, and has the screen itself
  // the server may have sent it unasked meanwhile: then none is left
  else if (hub.gunsLeft.delete(chairId)) console.error('打死加特林龟没收到killFreeBulletFishResp');
  leaveScreen();
}

/** A run that has begun before its seat could be seen, or after another one. */
export function showGatlingScorePanel(this: EffectLayer, chairId: number, gotScore: number) {
  void addPanel(this, chairId, gotScore, RAISED_LATE);
}

/** One for each seat: while it is there, the next run is still to come. */
async function addPanel(hub: EffectLayer, chairId: number, gotScore: number, raised: number) {
  const name = `gatlingScorePanel${chairId}`;
  const node = await hub.create(PANEL);
  if (!node || hub.node.find(name)) return node?.destroy();
  const { x, y } = badgeAt(chairId);
  hub.node.put(node.at(x, y + raised, { name, z: zIndexLevel0 }));
  const panel = node.get(GatlingScorePanel)!;
  panel.initParams(gotScore, chairId);
  const { body } = panel;
  if (!isOwn(chairId)) {
    const isAcross = FishUtil.isAcross(chairId);
    body.y = isAcross ? -BESIDE - 2 * raised : BESIDE;
    makeRoom(body, isAcross);
    return;
  }
  panel.standAbove(hub.isFunctionAreaUp);
  body.at(0, -LOWERED, { scale: OWN_SIZE });
}
