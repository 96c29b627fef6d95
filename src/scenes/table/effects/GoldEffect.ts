// Shows what a catch pays: coins pop out where the fish was and fly to the winner's seat, and a number shows the
// amount. The player's balance grows when the last coin has landed. Lightning between fish is drawn here, too.
import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import type { Hold } from '#core/player/heldBack';
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { elasticInOut, sineIn } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { type Box, clamp, DEGREE, distance, type Point } from '#engine/geometry';
import { call, delay, fadeOut, moveBy, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import { Label } from '#engine/text/label';
import { countUp, styled } from '#ui';
import { Flyers } from '#ui/table';
import { loudnessOf, rankOf, timesNow } from '../rank';
import { isOwn } from '../sea/caught';
import { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import { afterStage, Spotlight } from '../sea/Spotlight';
import { airTime, FOLLOWS, flightTime, HOP, heapOf, lies, wayHome } from './coinFlights';
import type { EffectLayer } from './EffectLayer';
import { zIndex2Level1, zIndex2Level2, zIndex2Level3, zIndex2Level4 } from './heights';
import { freePlace, hideCovered, OWN_SUM, overlaps, takenPlaces } from './places';
import { goldReturnEffectToPosition } from './rings';

declare module '#engine/events' {
  interface Payloads {
    COLLECT_GOLD_TO_BATTERY: [from: Point, chairId: number, coins: number, look?: FlightLook, delay?: number];
    SHOW_GOLD_NUMS: [place: Point, gain: number, isMine: boolean, isPlayerGold?: boolean];
    addLighting: [from: Point, to: Point, bothDot: boolean, isRed?: boolean];
  }
}

export interface FlightLook {
  /** Gold that went into the prize pool. The number includes it, but no coins fly for it. */
  readonly addToDrawPool?: number;
  /** What the catch pays as a multiple of the shot: the higher, the more coins. */
  readonly multiple?: number;
  /** Releases the gold that the shown balance leaves out. Without this, it is released by its amount. */
  readonly hold?: Pick<Hold, 'release'>;
  /** The catch is celebrated with a larger show. */
  readonly isGreat?: boolean;
  /** A catch of the boss that has the stage: only its sum is shown there. */
  readonly isStar?: boolean;
  /** Only coins fly, because the gain is part of a sum that is shown elsewhere. */
  readonly isSilent?: boolean;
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
  /** How many times the shot it is. */
  readonly times: number;
  readonly isMine: boolean;
  /** The number stands beside the balance, not where the fish was. */
  readonly isPlayerGold: boolean;
  readonly isStar?: boolean;
}

interface Line {
  readonly pos1: Point;
  readonly pos2: Point;
  readonly bothDot: boolean;
  readonly isRedLightning: boolean;
}

/** How far below the catch the coins fall. */
const BELOW = 30;
/** How far the middle of a heap stays from both sides of the screen; half as far from its upper and lower edge. */
const ROOM = 150;
/** Size of the ring of light where the player's own coins pop out; a ring at a seat has size 1. */
const RING = 0.8;
/** Seconds until the second sound, besides those of the flight. */
const LANDING_SOUND = 1.8;

/** The player's own sums, by their rank. */
const OWN = [30, 38, 50, 62, 76].map((size) => styled('bigWin', size));
/** All other numbers. */
const STYLES = {
  /** What a neighbour wins, where he has caught it. */
  other: styled('silver', 24),
  /** The same from a boss. */
  otherStar: styled('silver', 40),
  /** Beside the balances. */
  balance: styled('bigWin', 24),
  otherBalance: styled('silver', 22),
};
/** How large the light around a great catch is, by its rank. */
const FEASTS = [0.5, 0.6, 0.8, 1.1, 1.4];
/** Least distance of a number from the sides of the screen. */
const EDGE = 8;
/** The same where buttons stand at the sides. */
const BUTTONS = 80;
/** How far above the catch a number appears. */
const ABOVE = 20;
/** How far it rises at the end. */
const RISES = 20;
/** The part of a label's height that its letters fill. */
const LETTERS = 0.75;
/** Sums of neighbours closer than this are added up to one. */
const GATHERS = 150;
/** Seconds in which a number counts up to what has been added. */
const COUNTS = 0.3;
/** The player has one sum at a time: for so many seconds, all that he wins is added to it. Then the next one takes its place. */
const JOINS = 3;
/** Lowest and highest y of numbers: above the tray of skills, and below the bars at the upper edge. */
const FIELD = [76, HEIGHT - 76] as const;
/** Seconds between two checks whether something else now covers a number. */
const NOTICES = 0.2;
/** The light around a great catch. */
const FEAST = 'game/effect/great_catch';
/** Name of the sum of the boss that has the stage. */
const SUM_OF_STAGE = 'sumOfStage';
/** Name of the gain beside the player's balance; at the other seats, their place follows it. */
const BALANCE_LABEL = 'playerPanelAddLabel';

const { ENUM_RES } = poolManager;

export class GoldEffect extends MyComponent {
  // one of each is started per frame, however many fish a reply brings
  private readonly _goldEffectQueue: Flight[] = [];
  private readonly _goldNumsQueue: Gain[] = [];
  private readonly _lightQueue: Line[] = [];
  private coins?: Flyers;
  /** What each number tells when it has counted up, and since when it stands there. */
  private readonly told = new WeakMap<Label, Pick<Gain, 'times'> & { readonly sum: number; readonly since: number }>();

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
    this.schedule(this.removeCovered, NOTICES);
  }

  showGoldEffect(collisionPos: Point, chairId: number, coinNum: number, obj?: FlightLook, delayTime = 0) {
    this._goldEffectQueue.push({
      collisionPos,
      chairId,
      coinNum,
      obj: obj ?? { multiple: timesNow(coinNum) },
      delayTime,
    });
  }

  showGoldLabel(collisionPos: Point, coinNum: number, isMine: boolean, isPlayerGold = false) {
    this._goldNumsQueue.push({ collisionPos, coinNum, times: timesNow(coinNum), isMine, isPlayerGold });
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

  /** What has just appeared must not be seen over a badge, not even for a moment. */
  override lateUpdate() {
    frame.beforeDraw(this.hideCovered);
  }

  private readonly hideCovered = () => hideCovered(this.hub);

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
    const sum = coinNum + (obj.addToDrawPool ?? 0);
    const times = obj.multiple || timesNow(sum);
    this.tell(flight, { collisionPos: from, coinNum: sum, times, isMine, isPlayerGold: false, isStar: obj.isStar });
    this.throwCoins(flight, from, to, seconds);
    if (!isMine) return;
    if (!obj.isGreat) frame.after(delayTime, () => goldReturnEffectToPosition.call(this.hub, collisionPos, RING), this);
    const { instance: sounds } = AudioManager;
    const volume = loudnessOf(times, isMine);
    frame.after(delayTime, () => sounds.playEffect(AudioManager.DROP_GOLD, volume), this);
    frame.after(LANDING_SOUND + seconds, () => sounds.playEffect(AudioManager.COLLECT_GOLD, volume), this);
  }

  /** Shows the number of a catch, as soon as the stage is free for it. */
  private tell({ collisionPos, obj, delayTime }: Flight, gain: Gain) {
    if (obj.isSilent) return;
    const show = () => {
      if (obj.isGreat) this.celebrate({ ...gain, collisionPos });
      else this._goldNumsQueue.push(gain);
    };
    if (obj.isStar) frame.after(delayTime, show, this);
    else if (!Spotlight.instance?.isOn) show();
    else if (obj.isGreat) afterStage(show); // small catches show no number while a boss has the stage
  }

  /** Shows a large catch. Its number stands in the middle of the light, not beside the coins. */
  private celebrate(gain: Gain) {
    const scale = FEASTS[rankOf(gain.times)];
    void this.hub.show(FEAST, gain.collisionPos, { into: this.hub.effectNode2, z: zIndex2Level3, scale });
    this._goldNumsQueue.push({ ...gain, isMine: true });
  }

  /** `seconds` are those of the way to the seat. */
  private throwCoins(flight: Flight, from: Point, to: Point, seconds: number) {
    const { chairId, obj, delayTime } = flight;
    const { coins, together } = heapOf(obj.multiple);
    const inAir = airTime(seconds);
    const starts = (coin: number) => delayTime + FOLLOWS * Math.floor(coin / together);
    for (let coin = 0; coin < coins; coin++) {
      this.coins?.throw(starts(coin), inAir, wayHome(from, lies(coin), to, seconds));
      if (isOwn(chairId) && coin % (2 * together) === 0)
        frame.after(starts(coin) + inAir, () => goldReturnEffectToPosition.call(this.hub, to), this);
    }
    // the gain is counted even if no coins can be shown
    frame.after(starts(coins - 1) + inAir, () => this.landed(flight), this);
  }

  private landed({ chairId, coinNum, obj }: Flight) {
    const isMine = isOwn(chairId);
    if (obj.hold) obj.hold.release();
    else if (isMine) bus.emit(ConstantVals.RESERVE_ITEM_SUB, { [paidIn()]: coinNum });
    if (!isMine && !obj.isStar) return;
    const place = TableConfig.PLAYERS_GOLD_POS[FishUtil.getRelativeChairId(chairId)]!;
    this.showGoldLabel(place, coinNum, isMine, true);
  }

  // ── numbers ──

  private showGoldLabelFrame(gain: Gain) {
    const { collisionPos, coinNum, isMine, isPlayerGold } = gain;
    if (!coinNum) return;
    if (isPlayerGold && isMine && (room.checkAllPeopleArena() || room.checkBigAwardArena())) return;
    const label = poolManager.getNodeByRes(isMine ? ENUM_RES.GOLD_MINE_LABEL : ENUM_RES.GOLD_OTHER_LABEL) as
      | Label
      | undefined;
    if (!label) return;
    label.text = `+${formatNum(coinNum)}`;
    if (isPlayerGold) this.showAtBalance(label, collisionPos, isMine);
    else {
      label.name = nameOf(gain);
      this.showAtCatch(label, gain);
    }
  }

  /** Shows a gain beside the balance. It replaces the seat's last one. */
  private showAtBalance(label: Label, { x, y }: Point, isMine: boolean) {
    const { node } = this;
    const name = isMine ? BALANCE_LABEL : `${BALANCE_LABEL}${x}_${y}`;
    const former = node.find(name);
    if (former) poolManager.remove(former);
    label.style = isMine ? STYLES.balance : STYLES.otherBalance;
    const edge = y > HEIGHT / 2 ? BUTTONS : EDGE; // a menu is at the upper edge
    node.put(label.at(inside(x, label, edge), y - 10, { name, scale: 0.01, z: zIndex2Level1 }));
    label.run(sequence(POP, delay(1.6), VANISH, giveBack));
  }

  /**
   * Shows a gain at the catch. Small sums near each other are added up. If there is no free place, only the balance
   * shows the gain.
   */
  private showAtCatch(label: Label, gain: Gain) {
    const { x, y } = gain.collisionPos;
    label.style = styleOf(gain);
    const middle = inside(x, label, BUTTONS);
    const other = this.numbers.find((one) => this.gathers(one, label, { x: middle, y }));
    if (other) {
      this.addTo(other, gain);
      return poolManager.remove(label);
    }
    if (label.name === OWN_SUM) for (const one of this.numbers) if (one.name === OWN_SUM) vanish(one);
    this.told.set(label, { sum: gain.coinNum, times: gain.times, since: frame.time });
    const faces = FishLayer.instance?.bossFaces() ?? [];
    const place = freePlace(
      placeAt(label, middle, y + ABOVE),
      [...this.numbers.map(placeOf), ...takenPlaces(this.hub), ...faces],
      FIELD,
    );
    if (!place) return poolManager.remove(label);
    this.hub.effectNode2.put(label.at(middle, place.y + (place.height - RISES) / 2, { scale: 0.01, z: zIndex2Level1 }));
    label.run(sequence(delay(0.2), POP, LEAVES));
  }

  /** Adds a gain to a number that is already shown. */
  private addTo(label: Label, gain: Gain) {
    const former = this.told.get(label)!;
    const sum = former.sum + gain.coinNum;
    const times = former.times + gain.times;
    this.told.set(label, { sum, times, since: former.since });
    label.style = styleOf({ ...gain, times });
    label.x = inside(label.x, label, BUTTONS);
    label.stop();
    label.place({ opacity: 255 }).run(sequence(scaleTo(0.1, 1.2), scaleTo(0.15, 1), LEAVES));
    label.run(countUp(sum, COUNTS, (amount) => `+${formatNum(amount)}`));
    // it has grown, and may reach the next one
    const near = this.numbers.filter((one) => one !== label && overlaps(placeOf(one), placeOf(label)));
    for (const one of near) poolManager.remove(one);
  }

  /** Whether another gain can be added to this number: the same kind, of the same moment or place, and not fading yet. */
  private gathers(one: Label, { name, style }: Label, place: Point) {
    if (one.name !== name || one.opacity < 255) return false;
    if (name === OWN_SUM) return frame.time < this.told.get(one)!.since + JOINS;
    return one.style === style && distance(one, place) < GATHERS;
  }

  private get numbers() {
    return this.hub.effectNode2.children.filter((one) => one instanceof Label);
  }

  /** Removes numbers where something else has appeared, or where a boss has taken the stage. */
  private readonly removeCovered = () => {
    const { numbers } = this;
    if (!numbers.length) return;
    const taken = takenPlaces(this.hub);
    for (const label of numbers) {
      const isBeforeStar = label.name !== SUM_OF_STAGE && Spotlight.instance?.isAt(label);
      if (!isBeforeStar && !taken.some((box) => overlaps(box, placeOf(label)))) continue;
      vanish(label);
    }
  };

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

/** The name of a number at a catch. Numbers with another name are not added to it. */
function nameOf({ isMine, isStar }: Gain) {
  if (isStar) return SUM_OF_STAGE;
  return isMine ? OWN_SUM : '';
}

function styleOf({ isMine, isStar, times }: Gain) {
  if (isMine) return OWN[rankOf(times)]!;
  return isStar ? STYLES.otherStar : STYLES.other;
}

/** Moves a number inwards, so that the edge of the screen doesn't cut it. */
const inside = (x: number, { width }: Label, edge = EDGE) => clamp(x, edge + width / 2, WIDTH - edge - width / 2);

const POP = scaleTo(0.25, 1, 1, elasticInOut(3));
/** Fades quickly while shrinking, because overlapping outlines of thick letters look bad when they are transparent. */
const VANISH = parallel(scaleTo(0.25, 0.4, 0.4, sineIn), fadeOut(0.25));

const giveBack = call((node) => poolManager.remove(node));

function vanish(label: Label) {
  label.stop();
  label.run(sequence(VANISH, giveBack));
}

/** The number rises a little and disappears. */
const LEAVES = sequence(delay(1.4), parallel(moveBy(0.8, 0, RISES), sequence(delay(0.55), VANISH)), giveBack);

/**
 * The box of a number at full size, including the way that it rises. Letters don't fill the whole height of their
 * label.
 */
function placeAt({ width, height }: Label, x: number, y: number): Box {
  const high = height * LETTERS;
  return { x: x - width / 2, y: y - high / 2, width, height: high + RISES };
}
const placeOf = (label: Label) => placeAt(label, label.x, label.y);

/** The currency in which this room pays catches. */
function paidIn() {
  if (room.checkEightArena()) return 'integral';
  return room.checkEnergyGame() ? ITEM.magicStone : ITEM.gold;
}
