// Gold that flies from a catch to its seat, the numbers that tell how much it is, and the lightning between fish that are
// caught together.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import type { Hold } from '#core/player/heldBack';
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { elasticInOut } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { clamp, DEGREE, distance, type Point } from '#engine/geometry';
import { call, delay, fadeOut, moveBy, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { styled } from '#ui';
import { Flyers } from '#ui/table';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { airTime, FOLLOWS, flightTime, HOP, heapOf, wayHome } from './coinFlights';
import type { EffectLayer } from './EffectLayer';
import { zIndex2Level1, zIndex2Level2, zIndex2Level4 } from './heights';
import { goldReturnEffectToPosition } from './rings';

declare module '#engine/events' {
  interface Payloads {
    COLLECT_GOLD_TO_BATTERY: [from: Point, chairId: number, coins: number, look?: FlightLook, delay?: number];
    SHOW_GOLD_NUMS: [place: Point, gain: number, isMine: boolean];
    addLighting: [from: Point, to: Point, bothDot: boolean, isRed?: boolean];
  }
}

export interface FlightLook {
  /** Gold that went into the prize pool. The number includes it, but no coins fly for it. */
  readonly addToDrawPool?: number;
  /** What the catch pays as a multiple of the shot: the higher, the more coins. */
  readonly multiple: number;
  /** Releases the gold that the shown balance leaves out. Without this, it is released by its amount. */
  readonly hold?: Pick<Hold, 'release'>;
}

interface Flight {
  readonly collisionPos: Point;
  readonly chairId: number;
  readonly coinNum: number;
  readonly obj: FlightLook;
  readonly delayTime: number;
}

interface Gain {
  readonly collisionPos: Point;
  readonly coinNum: number;
  readonly isMine: boolean;
  /** The number stands beside the balance, not where the fish was. */
  readonly isPlayerGold: boolean;
}

interface Line {
  readonly pos1: Point;
  readonly pos2: Point;
  readonly bothDot: boolean;
  readonly isRedLightning: boolean;
}

/** How far below the catch the coins lie. */
const BELOW = 10;
/** How far the middle of the coins stays from both sides of the screen; half as far from its upper and lower edge. */
const ROOM = 150;
/** Seconds until the second sound, besides those of the flight. */
const LANDING_SOUND = 1.8;

/** How far above the catch its number appears, and how far it rises at the end. */
const ABOVE = 20;
/** Least distance of a number from the sides of the screen. */
const EDGE = 8;
/** Name of the gain beside the player's balance. */
const BALANCE_LABEL = 'playerPanelAddLabel';
/** Height of the digits, at the catch and beside a balance. */
const DIGITS = { atCatch: 40, atBalance: 28 };

const { ENUM_RES } = poolManager;

const POP = scaleTo(0.25, 1, 1, elasticInOut(3));
const giveBack = call((node) => poolManager.remove(node));

export class GoldEffect extends MyComponent {
  // one of each is started per frame, however many fish a reply brings
  private readonly _goldEffectQueue: Flight[] = [];
  private readonly _goldNumsQueue: Gain[] = [];
  private readonly _lightQueue: Line[] = [];
  private coins?: Flyers;

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  /** From now on catches are told, and their gold is held back until it has flown. */
  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.COLLECT_GOLD_TO_BATTERY, this.showGoldEffect);
    this.regEvent(ConstantVals.SHOW_GOLD_NUMS, this.showGoldLabel);
    this.regEvent('addLighting', this.addLighting);
  }

  override start() {
    const path = room.checkEnergyGame() ? ENUM_RES.ENERGY_EFFECT_PF : ENUM_RES.GOLD_EFFECT_PF;
    const air = poolManager.getNodeByRes(path)?.place({ z: zIndex2Level2 });
    if (air) this.hub.effectNode2.put(air);
    this.coins = air?.get(Flyers);
  }

  showGoldEffect(collisionPos: Point, chairId: number, coinNum: number, obj?: FlightLook, delayTime = 0) {
    this._goldEffectQueue.push({ collisionPos, chairId, coinNum, obj: obj ?? { multiple: coinNum }, delayTime });
  }

  showGoldLabel(collisionPos: Point, coinNum: number, isMine: boolean, isPlayerGold = false) {
    this._goldNumsQueue.push({ collisionPos, coinNum, isMine, isPlayerGold });
  }

  addLighting(pos1: Point, pos2: Point, bothDot: boolean, isRedLightning = false) {
    this._lightQueue.push({ pos1, pos2, bothDot, isRedLightning });
  }

  override update() {
    const gain = this._goldNumsQueue.shift();
    if (gain) this.showGoldLabelFrame(gain);
    const flight = this._goldEffectQueue.shift();
    if (flight) this.showGoldEffectFrame(flight);
    const line = this._lightQueue.shift();
    if (line) this.addLightingFrame(line);
  }

  // ── coins ──

  private showGoldEffectFrame(flight: Flight) {
    const { collisionPos, chairId, coinNum, obj, delayTime } = flight;
    if (!coinNum) return obj.hold?.release();
    const isMine = isOwn(chairId);
    // coins stay on the screen even if the fish was caught at the edge
    const from = {
      x: clamp(collisionPos.x, ROOM, WIDTH - ROOM),
      y: clamp(collisionPos.y - BELOW, ROOM / 2, HEIGHT - HOP - ROOM / 2),
    };
    const to = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
    const seconds = flightTime(distance(from, to));
    const leftmost = { x: from.x + heapOf(obj.multiple)[0]![0]!.x, y: from.y };
    this.showGoldLabel(leftmost, coinNum + (obj.addToDrawPool ?? 0), isMine);
    this.throwCoins(flight, from, to, seconds);
    if (!isMine) return;
    const { instance: sounds } = AudioManager;
    frame.after(delayTime, () => sounds.playEffect(AudioManager.DROP_GOLD), this);
    frame.after(LANDING_SOUND + seconds, () => sounds.playEffect(AudioManager.COLLECT_GOLD), this);
  }

  /** `seconds` are those of the way to the seat. */
  private throwCoins(flight: Flight, from: Point, to: Point, seconds: number) {
    const { chairId, obj, delayTime } = flight;
    const heap = heapOf(obj.multiple);
    const inAir = airTime(seconds);
    for (const [column, coins] of heap.entries()) {
      const starts = delayTime + FOLLOWS * column;
      for (const { x, y } of coins)
        this.coins?.throw(starts, inAir, wayHome({ x: from.x + x, y: from.y + y }, to, seconds));
      if (isOwn(chairId) && column % 2 === 0)
        frame.after(starts + inAir, () => goldReturnEffectToPosition.call(this.hub, to), this);
    }
    // the gain is counted even if no coins can be shown
    frame.after(delayTime + FOLLOWS * (heap.length - 1) + inAir, () => this.landed(flight), this);
  }

  private landed({ chairId, coinNum, obj }: Flight) {
    const isMine = isOwn(chairId);
    if (obj.hold) obj.hold.release();
    else if (isMine) bus.emit(ConstantVals.RESERVE_ITEM_SUB, { [paidIn()]: coinNum });
    if (!isMine) return;
    this.showGoldLabel(TableConfig.PLAYERS_GOLD_POS[FishUtil.getRelativeChairId(chairId)]!, coinNum, true, true);
  }

  // ── numbers ──

  private showGoldLabelFrame({ collisionPos, coinNum, isMine, isPlayerGold }: Gain) {
    if (!coinNum) return;
    if (isPlayerGold && (room.checkAllPeopleArena() || room.checkBigAwardArena())) return;
    const path = isMine ? ENUM_RES.GOLD_MINE_LABEL : ENUM_RES.GOLD_OTHER_LABEL;
    const label = poolManager.getNodeByRes(path) as Label | undefined;
    if (!label) return;
    label.style = styled(isMine ? 'bigWin' : 'silver', isPlayerGold ? DIGITS.atBalance : DIGITS.atCatch);
    label.text = `+${coinNum}`;
    if (isPlayerGold) this.showAtBalance(label, collisionPos);
    else this.showAtCatch(label, collisionPos);
  }

  /** It replaces the last one. */
  private showAtBalance(label: Label, { x, y }: Point) {
    const { node } = this.hub;
    const former = node.find(BALANCE_LABEL);
    if (former) poolManager.remove(former);
    node.put(label.at(inside(x, label), y - 10, { name: BALANCE_LABEL, scale: 0.01, z: zIndex2Level1 }));
    label.run(sequence(POP, delay(1.4), fadeOut(0.5), giveBack));
  }

  private showAtCatch(label: Label, { x, y }: Point) {
    this.hub.effectNode2.put(label.at(inside(x, label), y + ABOVE, { name: '', scale: 0.01, z: zIndex2Level1 }));
    label.run(sequence(delay(0.2), POP, delay(1.4), parallel(moveBy(0.8, 0, ABOVE), fadeOut(0.8)), giveBack));
  }

  // ── lightning ──

  private addLightingFrame({ pos1, pos2, bothDot, isRedLightning }: Line) {
    const { hub } = this;
    const into = hub.effectNode2;
    const angle = Math.atan2(pos2.y - pos1.y, pos2.x - pos1.x) / DEGREE;
    const middle = { x: (pos1.x + pos2.x) / 2, y: (pos1.y + pos2.y) / 2 };
    const prepare = (line: Node) => line.setScale(distance(pos1, pos2) / line.width, 1);
    const [line, dot] = isRedLightning
      ? [ENUM_RES.RED_LIGHTING, ENUM_RES.RED_DOT]
      : [ENUM_RES.LIGHTING_LIGHTING, ENUM_RES.WHITE_DOT];
    void hub.show(line, middle, { into, angle, z: zIndex2Level4, prepare });
    void hub.show(dot, pos1, { into, z: zIndex2Level4 + 1 });
    if (bothDot) void hub.show(ENUM_RES.WHITE_DOT, pos2, { into, z: zIndex2Level4 + 1 });
  }
}

/** Moves a number inwards, so that the edge of the screen doesn't cut it. */
const inside = (x: number, { width }: Label) => clamp(x, EDGE + width / 2, WIDTH - EDGE - width / 2);

/** The currency in which this room pays catches. */
function paidIn() {
  if (room.checkEightArena()) return 'integral';
  return room.checkEnergyGame() ? ITEM.magicStone : ITEM.gold;
}
