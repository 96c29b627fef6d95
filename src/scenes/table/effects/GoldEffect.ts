// Shows what a catch pays: coins pop out where the fish was, and fly to the winner's seat, behind all fish and cannons. Those of
// the player's own larger catches are larger, too, and fly before them.
// `GainNumbers` tells how much it is.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { poolManager } from '#core/base/poolManager';
import { LOOKS } from '#core/fish/looks';
import { isBoss } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { isOwn } from '#core/player/GameUtil';
import type { Hold } from '#core/player/heldBack';
import { room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { clamp, distance, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import { contestHere } from '#features/arena/playedContest';
import type { PictureName } from '#ui';
import { Flyers } from '#ui/table';
import { loudnessOf, rankOf, timesNow } from '../rank';
import { FISH_CAUGHT } from '../sea/CatchReplies';
import { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import { Lead } from '../sea/Lead';
import { afterStage, Spotlight } from '../sea/Spotlight';
import { isCounting } from '../seats/runningSums';
import { badgeAt } from './badges';
import {
  airTime,
  FOLLOWS,
  flightTime,
  HASTE,
  HOP,
  HURRY,
  heapOf,
  lies,
  STREAMS,
  wayHome,
  withLessRest,
} from './coinFlights';
import type { EffectLayer } from './EffectLayer';
import { placeWithSum } from './freshCatches';
import { besideBalance, GainNumbers } from './GainNumbers';
import type { Gain } from './gainLook';
import { isBesideBoss, layerPaysAt, paysInSea } from './gainPlaces';
import { BELOW_BOSSES, zIndex2Level2, zIndex2Level3 } from './heights';
import { hideCovered, ownSeat } from './places';
import { goldReturnEffectToPosition } from './rings';
import { moneyItem } from './winnings';

declare module '#engine/events' {
  interface Payloads {
    COLLECT_GOLD_TO_BATTERY: [from: Point, chairId: number, coins: number, look?: FlightLook, delay?: number];
    /** The player has caught a fish there that has taken others along: that is what all of them pay. */
    CHAIN_PAID: [fishType: number, place: Point, sum: number];
    SHOW_GOLD_NUMS: [place: Point, gain: number, isMine: boolean, look?: NumberLook];
  }
}

type NumberLook = Pick<Gain, 'isPlayerGold' | 'payer' | 'giver' | 'isRunning'>;

export interface FlightLook {
  /** Gold that went into the prize pool. The number includes it, but no coins fly for it. */
  readonly addToDrawPool?: number;
  /** What the catch pays as a multiple of the shot: the higher, the more coins. */
  readonly multiple?: number;
  /** Releases the gold that the shown balance leaves out. Without this, it is released by its amount. */
  readonly hold?: Pick<Hold, 'release'>;
  /** Type of the fish that has paid. */
  readonly payer?: number;
  /** What has paid, if it is no fish. */
  readonly sign?: PictureName;
  /** What else is part of it. */
  readonly beside?: string;
  /** The catch is celebrated with a larger show. */
  readonly isGreat?: boolean;
  /** A catch of the boss that has the stage: only its sum is shown there. */
  readonly isStar?: boolean;
  /** Neighbours' fish that still die there: coins rise from each of them. */
  readonly dying?: readonly Readonly<Point>[];
  /** Only coins fly, and at once, because the gain is part of a sum that is shown elsewhere. */
  readonly isSilent?: boolean;
}

interface Flight {
  readonly collisionPos: Point;
  readonly chairId: number;
  readonly coinNum: number;
  readonly obj: FlightLook;
  readonly delayTime: number;
}

/** From a catch to the seat of its winner. */
interface Route {
  readonly from: Point;
  readonly to: Point;
  readonly seconds: number;
  /** So many seconds less do the coins rest in the sea before. */
  readonly saved: number;
  /** The player's own larger catch: a stream of larger coins, before the fish. */
  readonly isLarge: boolean;
}

/** How far below the catch the coins fall, and so much further before a large body, in parts of its size: they leave its face free. */
const BELOW = 30;
const ON_BODY = 0.25;
/** How far the middle of a heap stays from both sides of the screen; half as far from its upper and lower edge. */
const ROOM = 150;
/** So far around its middle lies what a neighbour's catch usually pays. */
const HEAP = 60;
/** What the player catches nearer to his cannon than this flies home at once. */
const NEAR = 240;
/** How many flights and numbers begin in a second: a slow device shows a catch as quickly as any other. */
const BEGIN = 60;
/** Coins of one catch start in so many steps at most. */
const WAVES = 8;
/** Size of the coins of the player's own larger catches, and of a neighbour's, as a part of those for his small ones. */
const LARGE = 1.3;
const BESIDE_OWN = 0.7;
/** Size of the ring of light where the player's own coins pop out; a ring at a seat has size 1. */
const RING = 0.8;
/** Seconds in which the number of a catch is read. */
const POINTS_READ = 0.5;
/** Seconds until the second sound, besides those of the flight. */
const LANDING_SOUND = 1.8;

/** How large the light around a great catch is, by its rank. */
const FEASTS = [0.5, 0.6, 0.8, 1.1, 1.4];
/** How far that is from the middle of a badge. */
const BESIDE_BADGE = 85;
/** Seconds between two checks whether something else now covers a number. */
const NOTICES = 0.2;
/** The light around a great catch. */
const FEAST = 'game/effect/great_catch';
const { ENUM_RES } = poolManager;

/** What a neighbour's broken layer pays stands at his seat, or nobody would know whose it is, and clear of what is told of him there. */
function besideBadge(chairId: number): Point {
  const { x, y } = badgeAt(chairId);
  return { x, y: y + Math.sign(HEIGHT / 2 - y) * BESIDE_BADGE };
}

export class GoldEffect extends MyComponent {
  // however many fish a reply brings, these begin one after the other
  private readonly _goldEffectQueue: Flight[] = [];
  private readonly _goldNumsQueue: Gain[] = [];
  /** They fly behind the fish: nobody's coins cover whom others aim at. */
  private coins?: Flyers;
  /** Those that a boss has just paid, or any larger catch of the player's own: they lie before it. */
  private starCoins?: Flyers;
  /** All of the player's while a boss leads: above the water that closes over the others, and behind him. */
  private dryCoins?: Flyers;
  /** What the player's weapon wins. */
  private weaponCoins?: Flyers;
  private readonly numbers: GainNumbers;

  constructor(private readonly hub: EffectLayer) {
    super();
    this.numbers = new GainNumbers(hub);
  }

  /** From now on catches are told, and their gold is held back until it has flown. */
  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.COLLECT_GOLD_TO_BATTERY, this.showGoldEffect);
    this.regEvent(ConstantVals.SHOW_GOLD_NUMS, this.showGoldLabel);
    this.regEvent('CHAIN_PAID', this.showChain);
    this.regEvent(FISH_CAUGHT, (caught) => this.numbers.expect(caught));
    this.regEvent('titleComes', (title) => this.numbers.leaveTo(title));
    this.regEvent('stageTaken', () => this.numbers.removeCovered());
  }

  override start() {
    const { lightNode, weaponNode, effectNode2 } = this.hub;
    [this.coins, this.starCoins] = [this.prepareCoins(lightNode), this.prepareCoins(effectNode2)];
    this.weaponCoins = this.prepareCoins(weaponNode);
    const leaders = FishLayer.instance?.node.get(Lead)?.front;
    if (leaders) this.dryCoins = this.prepareCoins(leaders, BELOW_BOSSES);
    this.schedule(() => this.numbers.removeCovered(), NOTICES);
  }

  private prepareCoins(layer: Node, z = zIndex2Level2) {
    const path = room.checkEnergyGame() ? ENUM_RES.ENERGY_EFFECT_PF : ENUM_RES.GOLD_EFFECT_PF;
    const air = poolManager.getNodeByRes(path)?.place({ name: 'coins', z });
    if (air) layer.put(air);
    return air?.get(Flyers);
  }

  private layerAt(chairId: number) {
    return isOwn(chairId) ? layerPaysAt(this.hub) : besideBadge(chairId);
  }

  showGoldEffect(collisionPos: Point, chairId: number, coinNum: number, obj?: FlightLook, delayTime = 0) {
    this._goldEffectQueue.push({
      collisionPos: obj?.sign ? this.layerAt(chairId) : collisionPos,
      chairId,
      coinNum,
      obj: obj ?? { multiple: timesNow(coinNum) },
      delayTime,
    });
  }

  showGoldLabel(collisionPos: Point, coinNum: number, isMine: boolean, look: NumberLook = { isPlayerGold: false }) {
    this._goldNumsQueue.push({ ...look, collisionPos, coinNum, times: timesNow(coinNum), isMine });
  }

  private showChain(payer: number, collisionPos: Point, coinNum: number) {
    const gain = {
      payer,
      isNamed: true,
      collisionPos,
      coinNum,
      times: timesNow(coinNum),
      isMine: true,
      isPlayerGold: false,
    };
    afterStage(() => this.celebrate(gain));
  }

  override update(dt: number) {
    for (let left = Math.max(1, Math.round(dt * BEGIN)); left > 0; left--) this.beginNext();
  }

  private beginNext() {
    const gain = this._goldNumsQueue.shift();
    if (gain) this.numbers.show(gain);
    const flight = this._goldEffectQueue.shift();
    if (flight) this.showGoldEffectFrame(flight);
  }

  /** Whether a boss makes his entrance. */
  private get isEntrance() {
    const { instance: stage } = Spotlight;
    return !!stage?.isOn && !stage.isFarewell;
  }

  /** What has just appeared must not be seen over a badge, not even for a moment. */
  override lateUpdate() {
    frame.beforeDraw(this.hideCovered);
  }

  private readonly hideCovered = () => hideCovered(this.hub, FishLayer.instance);

  // ── coins ──

  private showGoldEffectFrame(flight: Flight) {
    const { collisionPos, chairId, coinNum, obj, delayTime } = flight;
    if (!coinNum) return obj.hold?.release();
    const isMine = isOwn(chairId);
    const sum = coinNum + (obj.addToDrawPool ?? 0);
    const times = obj.multiple || timesNow(sum);
    const { isStar, payer, sign, beside } = obj;
    const isRich = isMine && rankOf(times) > 0;
    const isNamed = isRich && !!payer;
    // what a boss pays for one of his layers stands beside him
    const isOther = isNamed && !isStar && !isBoss(payer);
    const withSum = isOther ? placeWithSum(payer, collisionPos, times) : undefined;
    const isAtBoss = !!withSum && isBesideBoss(withSum);
    // a great body would hide its coins until they have landed; who has the stage is not covered
    const isLarge = isRich && !Spotlight.instance?.isOn && !isAtBoss;
    const lower = isLarge && payer ? (LOOKS[payer]?.size ?? 0) * ON_BODY : 0;
    const from = startOf({ x: collisionPos.x, y: collisionPos.y - lower }, isMine);
    const to = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
    const length = distance(from, to);
    const haste = isLarge && !isStar ? HASTE : 0;
    const isBossSeen = this.isEntrance || isAtBoss;
    const saved = hurries(flight, length, isBossSeen) ? HURRY : haste;
    const route = { from, to, seconds: flightTime(length), saved, isLarge };
    const who = { isStar, payer, sign, isNamed, beside };
    const place = sign ? from : collisionPos; // what a shield has paid is read amid its coins
    const gain = { collisionPos: place, coinNum: sum, times, isMine, isPlayerGold: false, ...who };
    this.tell(flight, gain, isAtBoss && isBesideBoss(withSum, paysInSea));
    this.throwCoins(flight, route);
    if (!isMine) return;
    const isLit = !obj.isGreat && (isStar || !isBossSeen); // the light belongs to who makes it
    const ring = () => goldReturnEffectToPosition.call(this.hub, collisionPos, RING);
    if (isLit) frame.after(delayTime, () => this.hub.shine(collisionPos, ring), this);
    const { instance: sounds } = AudioManager;
    const volume = loudnessOf(times, isMine);
    frame.after(delayTime, () => sounds.playEffect(AudioManager.DROP_GOLD, volume), this);
    frame.after(
      LANDING_SOUND + route.seconds - saved,
      () => sounds.playEffect(AudioManager.COLLECT_GOLD, volume),
      this,
    );
  }

  /**
   * Shows the number of a catch, whose points in a contest count as soon as it has been read. While a boss has the stage, or one who pays
   * in the sea is beside the catch, a larger one stands beside the balance; small ones have none while he has the stage, unless they bring
   * points.
   */
  private tell({ collisionPos, obj, delayTime }: Flight, gain: Gain, isAtPayer: boolean) {
    if (obj.isSilent) return;
    const isOfBoss = obj.isStar || !!obj.sign;
    const countPoints = () => obj.hold?.release({ integral: Number.POSITIVE_INFINITY });
    frame.after((isOfBoss ? delayTime : 0) + POINTS_READ, countPoints, this);
    const show = () => {
      if (obj.isGreat) this.celebrate({ ...gain, collisionPos });
      else this._goldNumsQueue.push(gain);
    };
    if (isOfBoss) frame.after(delayTime, show, this);
    else if (!Spotlight.instance?.isOn && !isAtPayer) show();
    else if (gain.isNamed || (gain.isMine && contestHere())) this._goldNumsQueue.push(besideBalance(gain));
  }

  /** Shows a large catch. The light is behind who dies or fights on there; what has the stage shines in front of the dark. */
  private celebrate(gain: Gain) {
    const scale = FEASTS[rankOf(gain.times)];
    const { lightNode, effectNode2 } = this.hub;
    const into = gain.isStar ? effectNode2 : lightNode;
    void this.hub.show(FEAST, gain.collisionPos, { into, scale, z: zIndex2Level3 });
    this._goldNumsQueue.push(gain);
  }

  private throwCoins(flight: Flight, { from, to, seconds, saved, isLarge }: Route) {
    const { chairId, obj, delayTime } = flight;
    const heap = heapOf(obj.multiple);
    const starts = obj.dying?.map((one) => startOf(one, false)) ?? [from];
    const coins = Math.max(heap.coins, starts.length);
    const together = Math.max(heap.together, Math.ceil(coins / WAVES));
    // above the player's own seat, they lie higher than his feet: on the face of a boss who dies there
    const isOnFace = obj.dying?.some(({ y }, i) => starts[i]!.y > y);
    const isMine = isOwn(chairId);
    const air = this.airFor(chairId, isLarge, obj.isStar && !isOnFace);
    const inAir = airTime(seconds) - saved;
    const ownSize = isLarge ? LARGE : 1;
    const size = isMine ? ownSize : BESIDE_OWN;
    const waits = (coin: number) => delayTime + (isLarge ? STREAMS * coin : FOLLOWS * Math.floor(coin / together));
    for (let coin = 0; coin < coins; coin++) {
      const start = starts[coin % starts.length]!;
      const way = wayHome(start, lies(Math.floor(coin / starts.length)), to, seconds, size);
      air?.throw(waits(coin), inAir, withLessRest(way, saved));
      if (isMine && coin % (2 * together) === 0)
        frame.after(waits(coin) + inAir, () => goldReturnEffectToPosition.call(this.hub, to), this);
    }
    // the balance begins to count with the first coin, and the others land meanwhile
    frame.after(waits(0) + inAir, () => this.landed(flight), this);
  }

  /**
   * The player's own prize shines, and what his weapon wins does so before the half darkness in which it works. A neighbour's would hide
   * his dying boss, or the next one.
   */
  private airFor(chairId: number, isLarge: boolean, isPrize = false) {
    if (!isOwn(chairId)) return this.coins;
    const { instance: stage } = Spotlight;
    const isBossThere = turns.leader() === 'boss';
    if (isPrize || (isLarge && !isBossThere) || stage?.isDimForWeapon) return this.starCoins;
    const isOfWeapon = isCounting(chairId);
    if (isBossThere && !(isOfWeapon && stage?.isOn)) return this.dryCoins;
    return isOfWeapon ? this.weaponCoins : this.coins;
  }

  /** The sum has been told before, so only the balance counts. */
  private landed({ chairId, coinNum, obj }: Flight) {
    if (obj.hold) obj.hold.release();
    else if (isOwn(chairId)) bus.emit(ConstantVals.RESERVE_ITEM_SUB, { [paidIn()]: coinNum });
  }
}

/**
 * Coins lie where their sum is read. Without one, and where a boss is looked at, they fly home at once; so does what a broken shield pays:
 * it would lie on the boss, who fights on. What the player catches right before his cannon would pile up there.
 */
const hurries = ({ chairId, obj: { isSilent, isStar, sign } }: Flight, length: number, isBossSeen: boolean) =>
  isSilent || !!sign || (!isStar && (isBossSeen || (isOwn(chairId) && length < NEAR)));

/** Where the coins of a fish pop out: on the screen, even if it was caught at the edge. */
function startOf({ x, y }: Readonly<Point>, isMine: boolean) {
  const place = {
    x: clamp(x, ROOM, WIDTH - ROOM),
    y: clamp(y - BELOW, ROOM / 2, HEIGHT - HOP - ROOM / 2),
  };
  return isMine ? place : aboveOwnSeat(place);
}

/** A neighbour's coins and their sum would pass for the player's own if they lay on his seat. */
function aboveOwnSeat({ x, y }: Point): Point {
  const seat = ownSeat();
  const isBeside = x > seat.x - HEAP && x < seat.x + seat.width + HEAP;
  return { x, y: isBeside ? Math.max(y, seat.height + HEAP) : y };
}

/** The currency in which this room pays catches. */
function paidIn() {
  if (room.checkEightArena()) return 'integral';
  return moneyItem();
}
