// The free gun flies from its turtle to the seat that has won it. Above that seat, a panel counts what the gun wins.

import { ConstantVals } from '#core/base/ConstantVals';
import { TableConfig } from '#core/fish/TableConfig';
import { askFor } from '#core/net/requests';
import { isOwn } from '#core/player/GameUtil';
import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { backOut, sineIn, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { delay, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import { weaponOf } from '#ui/table';
import { WORDS_END } from '../bosses/caughtTitle';
import { FishUtil } from '../sea/FishUtil';
import { GatlingScorePanel } from '../seats/GatlingScorePanel';
import { sumAt } from '../seats/runningSums';
import { BulletLayer } from '../shots/BulletLayer';
import type { EffectLayer } from './EffectLayer';
import { clearBesideBalance } from './GainNumbers';
import { CENTRE, zIndexLevel0, zIndexLevel5 } from './heights';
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

/** Seconds for which the gun is shown where its turtle was: the winner still reads what he has got. */
export const SHOWN = 0.6;
/** Seconds in which it then flies to its seat. */
const FLIGHT = 0.5;
/** How large it is then. The player's own turns above the words. */
const LARGE = { own: 1.7, neighbours: 1.2 };
/** Seconds after which the gun comes from the middle of the sea, because this client has not seen the turtle die. */
const UNSEEN = 3;

/** Size of the player's own panel, and how far it moves to the left to end at the edge of the screen. */
const OWN = { size: 0.92, left: 11 };
/**
 * The panels at the other seats: from the gun outwards, and from the purse into the sea. There they fill the corner between the two, where
 * nobody aims, and need no name. The turtle's head stands out at their left: they move away from what is there, the menu's
 * button or the gun.
 */
const BESIDE = { size: 0.68, outwards: 141, head: 9, fromPurse: 56 };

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
  const z = isOwn(chairId) ? zIndexLevel0 : zIndexLevel5; // a neighbour's badge still tells whose it is
  if (gun) this.node.put(gun.at(from.x, from.y, { scale: 0, z })).run(wayHome(from, to, isOwn(chairId)));
  await this.pause(SHOWN + FLIGHT);
  if (needsGun) fireStops.release(GUN);
  gun?.destroy();
  goldReturnEffectToPosition.call(this, to);
  await addPanel(this, chairId, reply.freeBullet!.gotScore);
  bus.emit(ConstantVals.SWITCH_TO_GATLING, chairId, reply);
}

/** It is shown first. */
function wayHome({ x, y }: Point, to: Point, isMine: boolean) {
  const large = isMine ? LARGE.own : LARGE.neighbours;
  const high = isMine ? Math.max(y, WORDS_END + weaponOf('gatling').reach * large) : y;
  return sequence(
    parallel(scaleTo(SHOWN / 2, large, large, backOut), moveTo(SHOWN / 2, x, high, sineOut)),
    delay(SHOWN / 2),
    parallel(moveTo(FLIGHT, to.x, to.y, sineIn), scaleTo(FLIGHT, 0.8)),
  );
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
    await hub.pause(SHOWN + 2 * FLIGHT); // by then the gun has arrived and blocks pop-ups itself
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
  const { x, y } = isOwn(chairId) ? sumAt(chairId) : besideGun(chairId);
  hub.node.put(node.at(x, y, { name, z: zIndexLevel0 }));
  const panel = node.get(GatlingScorePanel)!;
  panel.initParams(gotScore, chairId);
  const { body } = panel;
  if (isOwn(chairId)) {
    clearBesideBalance(hub.node);
    return void body.at(-OWN.left, 0, { scale: OWN.size });
  }
  body.scale = BESIDE.size;
}

function besideGun(chairId: number): Point {
  const seat = FishUtil.getRelativeChairId(chairId);
  const [gun, purse] = [TableConfig.BULLETS_POS[seat]!, TableConfig.PLAYERS_POS[seat]!];
  return {
    x: gun.x + Math.sign(purse.x - gun.x) * BESIDE.outwards + BESIDE.head,
    y: purse.y + (FishUtil.isAcross(chairId) ? -BESIDE.fromPurse : BESIDE.fromPurse),
  };
}
