// The free gun flies from its turtle to the seat that has won it. Above that seat, a panel counts what the gun wins.

import { ConstantVals } from '#core/base/ConstantVals';
import { TableConfig } from '#core/fish/TableConfig';
import { askFor } from '#core/net/requests';
import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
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
import { nameAt } from '../seats/playerAt';
import { keepApart, sumAt } from '../seats/runningSums';
import { BulletLayer } from '../shots/BulletLayer';
import type { EffectLayer } from './EffectLayer';
import { clearBesideBalance } from './GainNumbers';
import { CENTRE, zIndexLevel0 } from './heights';
import { prizeRoad } from './prizeRoad';
import { goldReturnEffectToPosition } from './rings';

declare module '#engine/events' {
  interface Payloads {
    SWITCH_TO_GATLING: [chairId: number, reply: GatlingReply];
  }
}

declare module '#core/proto/messages' {
  interface Requests {
    /** The player has finished his prize games, and can use the free gun that he has won meanwhile. */
    'freeGun.take': { asks: object; gets: { comes: boolean } };
  }
}

export type GatlingReply = Answer<ClientCmd.KILL_FREEBULLET_FISH>;

const GUN = 'game/table/GatlingFish/gun_barrel';
const PANEL = 'game/table/GatlingFish/gatlingScorePanel';

/** Seconds in which the gun flies to its seat. */
const FLIGHT = 0.5;
/** It flies before the words about its turtle. */
const BEFORE_WORDS = zIndexLevel0 + 1;
/** Seconds after which the gun comes from the middle of the sea, because this client has not seen the turtle die. */
const UNSEEN = 3;

/** Size of the player's own panel, and how far it moves to the right to leave the turtle's head room at the edge. */
const OWN = { size: 0.76, right: 12 };
/** Size of the panels at the other seats. */
const SMALL = 0.64;

/**
 * The server announces the run of a free gun after the catch, and the run waits here until the gun flies. If the winner
 * still plays for a prize, the run comes later, and the gun waits for it.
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
  if (needsGun) fireStops.hold(GUN, { isPlain: true });
  if (gun)
    this.node
      .put(gun.at(from.x, from.y, { z: BEFORE_WORDS }))
      .run(parallel(moveTo(FLIGHT, to.x, to.y, sineIn), scaleTo(FLIGHT, 0.8)));
  await this.pause(FLIGHT);
  if (needsGun) fireStops.release(GUN);
  gun?.destroy();
  goldReturnEffectToPosition.call(this, to);
  await addPanel(this, chairId, reply.freeBullet!.gotScore);
  bus.emit(ConstantVals.SWITCH_TO_GATLING, chairId, reply);
}

/** The gun waits where the turtle died, because its run has not been announced yet. */
function leaveGun(hub: EffectLayer, from: Point, chairId: number) {
  hub.gunsLeft.set(chairId, from);
  if (!isOwn(chairId)) return;
  if (!BulletLayer.instance.isFreeBullet) {
    BulletLayer.instance.hurry(false);
    bus.emit(ConstantVals.NOTICE_GATLING_END); // Spare: nobody listens
  }
  prizeRoad.afterGames(chairId, () => void takeGun(hub, chairId));
}

async function takeGun(hub: EffectLayer, chairId: number) {
  const leaveScreen = turns.takeScreen();
  const answer = await askFor('freeGun.take', {});
  if (answer?.comes) {
    await hub.pause(2 * FLIGHT); // by then the gun has arrived and blocks pop-ups itself
  } else {
    // nothing is wrong if the server has sent the gun by itself meanwhile, or if the player has left the table
    const isLost = hub.gunsLeft.delete(chairId) && hub.isValid;
    if (isLost) console.error('打死加特林龟没收到killFreeBulletFishResp');
  }
  leaveScreen();
}

/**
 * Opens the panel without a flying gun: for a run that began before this player sat down, or right after another run.
 */
export function showGatlingScorePanel(this: EffectLayer, chairId: number, gotScore: number) {
  void addPanel(this, chairId, gotScore);
}

/** Opens the panel of a seat. If there still is one, the new run has not begun yet. */
async function addPanel(hub: EffectLayer, chairId: number, gotScore: number) {
  const name = `gatlingScorePanel${chairId}`;
  const node = await hub.create(PANEL);
  if (!node || hub.node.find(name)) return node?.destroy();
  const { x, y } = sumAt(chairId);
  hub.node.put(node.at(x, y, { name, z: zIndexLevel0 }));
  const panel = node.get(GatlingScorePanel)!;
  panel.initParams(gotScore, chairId);
  const { body } = panel;
  if (isOwn(chairId)) {
    clearBesideBalance(hub.node);
    return void body.at(OWN.right, 0, { scale: OWN.size });
  }
  body.scale = SMALL;
  panel.tellWhose(nameAt(chairId));
  keepApart(body, chairId);
}
