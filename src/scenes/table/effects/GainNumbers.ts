// The numbers that tell what a catch pays. Each sum is told once: where the fish was. A catch that is worth its shot has a sum
// of its own, small ones near each other are told together; all of the player's show the face of the fish. Only what nothing in
// the sea tells, or what is caught while a boss has the stage, stands beside his balance. Bosses and weapons have a sum of their own
// (`GreatWin`), and a neighbour's larger catches a badge.

import { formatShort } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { poolManager } from '#core/base/poolManager';
import { LOOKS } from '#core/fish/looks';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import { elasticInOut, sineIn } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { type Box, clamp, distance, type Point } from '#engine/geometry';
import { call, delay, fadeOut, moveBy, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import { paintDigitsAhead } from '#engine/text/digits';
import { Label } from '#engine/text/label';
import { contestHere } from '#features/arena/playedContest';
import { countUp, group, icon, type PictureName, pill, styled } from '#ui';
import { toEdge } from '../AtEdge';
import { countedHere, isGreat, isWorthIt, leads } from '../rank';
import { fishFace } from '../resources/game/table/fishArt';
import { FishLayer } from '../sea/FishLayer';
import { Spotlight } from '../sea/Spotlight';
import type { EffectLayer } from './EffectLayer';
import { zIndex2Level1 } from './heights';
import { boxOf, CANNON, OWN_SUM, overlaps, ownSeat, takenPlaces } from './places';

declare module '#engine/events' {
  interface Payloads {
    /** Words appear there that everybody should read: numbers leave that place at once. */
    titleComes: [title: Node];
  }
}

export interface Gain {
  readonly collisionPos: Point;
  readonly coinNum: number;
  /** How many times the shot it is. */
  readonly times: number;
  readonly isMine: boolean;
  /** The number stands beside the player's balance, not where the fish was. */
  readonly isPlayerGold: boolean;
  readonly isStar?: boolean;
  /** Type of the fish that has paid. */
  readonly payer?: number;
  /** What has paid, if it is no fish: a shell that has broken. */
  readonly sign?: PictureName;
  /** The sum is its own: no other gain is added, and it says whose it is. */
  readonly isNamed?: boolean;
}

/** The player's own sums grow with what they are in times the shot: by so much with each rank, which is about five times the last. */
const OWN = { least: 26, most: 76, from: 4, grows: 12 / Math.log(5) };
/** All other numbers: a neighbour's are smaller than any of the player's own in the sea. */
const STYLES = {
  /** What a neighbour wins, where he has caught it. */
  other: styled('silver', 22),
  /** The same from a boss. */
  otherStar: styled('silver', 27),
  /** Beside the balance, when the sea tells the same. */
  balance: styled('bigWin', 24),
  /** Above the points of a contest. */
  points: styled('bigWin', 34),
};
/** Where a gain ends that stands above the panel of a contest: beside it, names of bosses may be read. */
const POINTS = { x: 1124, y: 282 };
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
/** Sums closer than this are added up to one, for so many seconds: then another takes its place. */
const GATHERS = { within: 120, seconds: 2 };
/** Seconds in which a number counts up to what has been added. */
const COUNTS = 0.3;
/** Seconds in which a sum of its own is read, and a small one. */
const READ = 1.4;
const GLANCED = 1;
/** Letters keep so far away from the lower and the upper edge: there are the tray of skills, purses and bars. */
const RIM = 80;
/** The tray of skills while it has two rows. */
const TRAY: Box = { x: WIDTH / 2 - 145, y: 0, width: 290, height: 155 };
/** Who has paid: his face stands before the number, so many times as high as its letters, but never too small to know him. */
const FACE = { high: 1.4, least: 46, ofNeighbours: 32 };
/** A number looks for its place in columns and rows around the catch, so far apart. */
const SEARCH = { across: 110, up: 56 };
const STEPS = [-3, -2, -1, 0, 1, 2, 3];
/**
 * Seconds for which nobody who is worth his shot should swim through it, and how far from the catch it goes for that. Small sums
 * stay where the fish has burst.
 */
const FREE_SEA = { seconds: 2, within: 260 };
const SMALL_STAYS = { seconds: 1, within: 60 };
/** A sum so close to a great fish would pass for its prize, if it didn't show who has paid; a small one, close to any larger fish. */
const BESIDE = 75;
const BESIDE_LARGER = 110;
const LARGER = 1.25;
/** Seconds in which the player's own sum moves to another place. */
const MOVES = 0.2;
/** Name of the sum of the boss that has the stage. */
const SUM_OF_STAGE = 'sumOfStage';
/** Seconds for which a gain stands beside the balance while its coins fly: until those from the far side are counted, too. */
const BESIDE_BALANCE = 3.2;
/** The largest letters there, and the widest sum: it ends before the cannon. */
const AT_BALANCE = { size: 46, width: 200 };
/** Name of the gain beside the player's balance. */
const BALANCE_LABEL = 'playerPanelAddLabel';

const { ENUM_RES } = poolManager;

export class GainNumbers {
  /** What each number tells when it has counted up, since when, and where it stands, or is about to. */
  private readonly told = new WeakMap<Label, Gain & { readonly since: number; readonly at: Point }>();

  constructor(private readonly hub: EffectLayer) {
    paintDigitsAhead(styled('bigWin', OWN.most));
  }

  show(gain: Gain) {
    this.tell({ ...gain, coinNum: countedHere(gain.coinNum, gain.times, gain.isMine) });
  }

  private tell(gain: Gain) {
    const { coinNum, isMine, isPlayerGold, payer, sign } = gain;
    if (!coinNum) return;
    if (isPlayerGold && contestHere() && !payer && !sign) return; // no catch: it brings no points
    const label = poolManager.getNodeByRes(isMine ? ENUM_RES.GOLD_MINE_LABEL : ENUM_RES.GOLD_OTHER_LABEL) as
      | Label
      | undefined;
    if (!label) return;
    label.clear(); // of an earlier catch
    label.text = written(coinNum);
    if (isPlayerGold) return this.showAtBalance(label, gain);
    label.name = nameOf(gain);
    this.showAtCatch(label, gain);
  }

  /**
   * Shows a gain beside the balance. It replaces the last one; in a contest it is added to it, and stands above the points. Without a
   * payer it has landed already, and is only read while the balance counts it.
   */
  private showAtBalance(label: Label, gain: Gain) {
    const { collisionPos, payer, sign } = gain;
    const { node } = this.hub;
    const former = node.find(BALANCE_LABEL) as Label | undefined;
    const inContest = !!contestHere();
    const before = (inContest && former && this.told.get(former)?.coinNum) || 0;
    if (former) poolManager.remove(former);
    const coinNum = before + gain.coinNum;
    label.text = written(coinNum);
    const who = sign ?? payer;
    if (inContest) label.style = STYLES.points;
    else if (who) label.style = STYLES.balance;
    else writeByWorth(label, gain.times);
    if (who) showFace(label, who);
    const x = inContest ? POINTS.x + toEdge() - label.width / 2 : inside(collisionPos.x, label);
    const grown = (label.style.size - STYLES.balance.size) / 2; // upwards, since the balance is below
    const y = inContest ? POINTS.y : collisionPos.y - 10 + grown;
    this.told.set(label, { ...gain, coinNum, since: frame.time, at: { x, y } });
    node.put(label.at(x, y, { name: BALANCE_LABEL, scale: 0.01, z: zIndex2Level1 }));
    label.run(sequence(POP, delay(who ? BESIDE_BALANCE : READ), VANISH, giveBack));
  }

  /**
   * Shows a gain at the catch. Small sums near each other are added up. A neighbour's number needs a free place. What a broken
   * shell pays would pass for the prize for its boss, and never stands beside him.
   */
  private showAtCatch(label: Label, gain: Gain) {
    label.style = styleOf(gain);
    if (gain.isNamed) showFace(label, gain.payer!);
    const wished = wishedFor(gain, label);
    if (!gain.isStar && !gain.payer && isBesideGreat(label, wished)) {
      poolManager.remove(label);
      return gain.isMine ? this.tell(besideBalance(gain)) : undefined;
    }
    const other = gain.isNamed ? undefined : this.numbers.find((one) => this.isAlike(one, label, wished));
    if (other && frame.time < this.told.get(other)!.since + GATHERS.seconds) {
      this.addTo(other, gain);
      return poolManager.remove(label);
    }
    if (other) poolManager.remove(other);
    if (!gain.isStar && !gain.isNamed) tellSmall(label, wished, gain.payer);
    const place = this.placeNear(label, wished, gain.isNamed);
    if (!place && !gain.isMine) return poolManager.remove(label);
    const at = place ?? wished;
    const isAway = distance(at, wished) > SMALL_STAYS.within && !gain.isStar;
    if (isAway && gain.payer && !label.children.length) showFace(label, gain.payer);
    this.told.set(label, { ...gain, since: frame.time, at });
    this.hub.effectNode2.put(label.at(at.x, at.y, { scale: 0.01, z: zIndex2Level1 }));
    label.run(sequence(POP, leaves(gain.isNamed ? READ : GLANCED)));
  }

  /**
   * The nearest place where a number covers nothing: rather one that all leave free who are worth their shot, but not far away for
   * that, since they swim on. Who leads the eye is covered only where there is no other place.
   */
  private placeNear(label: Label, { x, y }: Point, isNamed = false): Point | undefined {
    const others = this.numbers.filter((one) => one !== label).map((one) => this.placeOf(one));
    const tray = this.hub.isFunctionAreaUp ? [TRAY] : [];
    const taken = [...others, ...takenPlaces(this.hub), ...CANNONS, ownSeat(), ...tray];
    const blank = AROUND.map((way) => inField(label, { x: x + way.x, y: y + way.y }))
      .filter((at) => !coversBoss(label, at) && !taken.some((box) => overlaps(box, placeAt(label, at.x, at.y))))
      .sort((one, other) => distance(one, { x, y }) - distance(other, { x, y }));
    const beside = blank.filter((at) => !liesOnLeader(label, at));
    const places = beside.length ? beside : blank;
    const stays = isNamed ? FREE_SEA : SMALL_STAYS;
    const near = places.filter((at) => distance(at, { x, y }) < stays.within);
    const isCrossed = (at: Point, isMeant: (type: number) => boolean, seconds: number = stays.seconds) =>
      FishLayer.instance?.isCrossed(placeAt(label, at.x, at.y), seconds, isMeant);
    const free =
      (isNamed ? undefined : near.find((at) => !isCrossed(at, () => true))) ??
      near.find((at) => !isCrossed(at, isWorthIt)) ??
      near.find((at) => !isCrossed(at, leads) && !isCrossed(at, isWorthIt, 0)) ??
      places.find((at) => distance(at, { x, y }) < FREE_SEA.within && !isCrossed(at, isWorthIt, 0));
    if (free || isNeighbours(label)) return free;
    return places.find((at) => !isCrossed(at, leads)) ?? places[0];
  }

  /**
   * Adds a gain to a number that is already shown. It moves on if somebody has swum there who is worth his shot; a neighbour's that has
   * grown also keeps clear of the player's own.
   */
  private addTo(label: Label, gain: Gain) {
    const former = this.told.get(label)!;
    const isNews = gain.coinNum > former.coinNum;
    const payer = isNews ? gain.payer : former.payer;
    const coinNum = former.coinNum + gain.coinNum;
    const times = former.times + gain.times;
    const shown = label.text;
    label.stop();
    label.place({ opacity: 255 }).run(sequence(scaleTo(0.1, 1.2), scaleTo(0.15, 1), leaves(GLANCED)));
    // it needs room for the whole sum
    label.style = styleOf({ ...gain, times });
    label.text = written(coinNum);
    const at = { x: inField(label, former.at).x, y: former.at.y };
    label.at(at.x, at.y);
    this.told.set(label, { ...former, payer, coinNum, times, at });
    if (!gain.isStar) tellSmall(label, label, payer);
    const isOnOwn = !gain.isMine && this.numbersUnder(label).some(isOwnSum);
    const isInTheWay = isOnOwn || FishLayer.instance?.isCrossed(placeAt(label, at.x, at.y), 0, isWorthIt);
    const place = isInTheWay ? this.placeNear(label, wishedFor(gain, label)) : undefined;
    if (place) this.move(label, place);
    else this.removeUnder(label);
    label.text = shown;
    label.run(countUp(coinNum, COUNTS, written));
  }

  /** What lies below a number goes, but none of the player's own. */
  private removeUnder(label: Label) {
    for (const one of this.numbersUnder(label)) if (!isOwnSum(one)) poolManager.remove(one);
  }

  private numbersUnder(label: Label) {
    return this.numbers.filter((one) => one !== label && overlaps(this.placeOf(one), this.placeOf(label)));
  }

  /** Whether another gain belongs to this number: the same kind, close to it, and not fading yet. */
  private isAlike(one: Label, { name, style }: Label, place: Point) {
    const told = this.told.get(one);
    if (!told || told.isNamed || one.name !== name || one.opacity < 255) return false;
    return distance(one, place) < GATHERS.within && (name === OWN_SUM || one.style === style);
  }

  /** Those that still tell something. */
  private get numbers() {
    return this.hub.effectNode2.children.filter((one) => one instanceof Label && this.told.has(one)) as Label[];
  }

  /**
   * The others' numbers leave the stage to a boss; what the player has won right before he came is read to its end. Where something
   * else has appeared, or who leads has swum there, numbers go, or find another place.
   */
  removeCovered() {
    const numbers = this.numbers.filter(({ opacity }) => opacity === 255); // the others are leaving
    if (!numbers.length) return;
    const staying = Spotlight.instance?.isOn ? numbers.filter((label) => this.isReadThere(label)) : numbers;
    this.clearStage(numbers.filter((label) => !staying.includes(label)));
    const taken = takenPlaces(this.hub);
    for (const label of staying) {
      const { at } = this.told.get(label)!;
      const place = this.placeOf(label);
      const isOnGreat = isNeighbours(label) && FishLayer.instance?.isCrossed(place, 0, isGreat);
      const isCovered = isOnGreat || coversBoss(label, at) || taken.some((box) => overlaps(box, place));
      if (!isCovered && !liesOnLeader(label, at)) continue;
      const isOwn = isOwnSum(label);
      if (!(isOwn && this.moveAway(label)) && (isCovered || !isOwn)) vanish(label);
    }
  }

  /**
   * Whether a number stays beside the boss who has the stage: his own, and the player's while he comes. When he has been caught,
   * there is only his prize: what his shield has paid is over, too.
   */
  private isReadThere(label: Label) {
    const isOfStage = label.name === SUM_OF_STAGE;
    return Spotlight.instance?.isFarewell ? isOfStage && !this.told.get(label)!.sign : isOfStage || isOwnSum(label);
  }

  /** What a fish or a shield has paid, and nobody has read yet, moves to the player's balance. */
  private clearStage(numbers: readonly Label[]) {
    for (const label of numbers) {
      vanish(label);
      const told = this.told.get(label);
      this.told.delete(label); // or whatever else comes there would move it once more
      if ((told?.isNamed || told?.sign) && frame.time < told.since + READ) this.tell(besideBalance(told));
    }
  }

  /** A title is still small as it appears: no number waits until the two touch. */
  leaveTo(title: Node) {
    const box = boxOf(title);
    if (box) this.clearStage(this.numbers.filter((label) => overlaps(this.placeOf(label), box)));
  }

  /** Moves a number to a free place. False if there is none. */
  private moveAway(label: Label) {
    const { at, isNamed } = this.told.get(label)!;
    const place = this.placeNear(label, at, isNamed);
    if (place) this.move(label, place);
    return !!place;
  }

  private move(label: Label, at: Point) {
    this.told.set(label, { ...this.told.get(label)!, at });
    label.run(moveTo(MOVES, at.x, at.y));
  }

  /** The place that a number takes, also while it is on its way there. */
  private placeOf(label: Label) {
    const { x, y } = this.told.get(label)!.at;
    return placeAt(label, x, y);
  }
}

/** Beside the player's balance. */
const atBalance = () => TableConfig.PLAYERS_GOLD_POS[GameUtil.instance.myRelativeChairId]!;

const written = (sum: number) => `+${formatShort(sum)}`;

/** The same gain of the player's, told where it disturbs nobody who has the stage. */
export const besideBalance = (gain: Gain): Gain => ({ ...gain, collisionPos: atBalance(), isPlayerGold: true });

/** Tells there what the player has won elsewhere than in the sea. */
export const tellBesideBalance = (sum: number, payer?: number) =>
  bus.emit(ConstantVals.SHOW_GOLD_NUMS, atBalance(), sum, true, { isPlayerGold: true, payer });

/** Whether a number would cover a boss who has the stage there. His own may. */
const coversBoss = ({ name }: Label, at: Point) => name !== SUM_OF_STAGE && !!Spotlight.instance?.isAt(at);

/** Whether a number would lie on who leads the eye. His own leaves only his face free. */
const liesOnLeader = (label: Label, { x, y }: Point) =>
  label.name !== SUM_OF_STAGE && !!FishLayer.instance?.isCoveredBy(placeAt(label, x, y), leads);

/** Whether a great fish is there, or will be before the number has been read: it would seem to have paid. */
function isBesideGreat(label: Label, at: Point, isMeant = isGreat, away = BESIDE) {
  const { x, y, width, height } = placeAt(label, at.x, at.y);
  const around = { x: x - away, y: y - away, width: width + 2 * away, height: height + 2 * away };
  return !!FishLayer.instance?.isCrossed(around, FREE_SEA.seconds, isMeant);
}

/** The same for any fish that is clearly larger than who has paid. */
function isBesideLarger(label: Label, at: Point, payer: number) {
  const own = LOOKS[payer]?.size ?? 0;
  return isBesideGreat(label, at, (type) => (LOOKS[type]?.size ?? 0) > LARGER * own, BESIDE_LARGER);
}

const isOwnSum = ({ name }: Label) => name === OWN_SUM;
/** What a neighbour has caught himself: it needs no telling where it would cover anybody who is worth his shot. */
const isNeighbours = ({ name }: Label) => !name;

/** The name of a number at a catch. Numbers with another name are not added to it. */
function nameOf({ isMine, isStar }: Gain) {
  if (isStar) return SUM_OF_STAGE;
  return isMine ? OWN_SUM : '';
}

const sizeOf = (times: number) =>
  Math.round(clamp(OWN.least + OWN.grows * Math.log(times / OWN.from), OWN.least, OWN.most));

/** What the sea doesn't tell is as large beside the balance as a catch that pays as much, if there is room. */
function writeByWorth(label: Label, times: number) {
  const size = Math.min(sizeOf(times), AT_BALANCE.size);
  label.style = styled('bigWin', size);
  label.style = styled('bigWin', Math.floor(size * Math.min(1, AT_BALANCE.width / label.width)));
}

function styleOf({ isMine, isStar, times }: Gain) {
  if (isMine) return styled('bigWin', sizeOf(contestHere() ? times * 5 : times)); // points are short numbers
  return isStar ? STYLES.otherStar : STYLES.other;
}

/** The places of all cannons, wherever they aim. */
const CANNONS = TableConfig._CHAIRS_POS.map(({ x, y }) => ({
  x: x - TableConfig.BARREL_LENGTH,
  y: y ? y - CANNON.high : y,
  width: 2 * TableConfig.BARREL_LENGTH,
  height: CANNON.high,
}));

/** The ways from a catch to the places around it. */
const AROUND = STEPS.flatMap((column) => STEPS.map((row) => ({ x: column * SEARCH.across, y: row * SEARCH.up })));

/** Where a number would like to stand: a great one below the fish that has paid it, since that still tumbles there. */
function wishedFor({ collisionPos: { x, y }, isNamed, payer }: Gain, label: Label) {
  const size = isNamed ? LOOKS[payer!]?.size : undefined;
  return inField(label, { x, y: size ? y - size / 2 : y + ABOVE });
}

/** Moves a number to where no button, purse or bar covers it. */
function inField(label: Label, { x, y }: Point): Point {
  const box = placeAt(label, 0, 0);
  return {
    x: clamp(x, BUTTONS - box.x, WIDTH - BUTTONS - box.x - box.width),
    y: clamp(y, RIM - box.y, HEIGHT - RIM - box.y - box.height),
  };
}

/**
 * Shows the face of who has paid before the number, on a disc, since it would pass for one that still swims there. In a contest, the
 * cup says that the number counts points.
 */
function showFace(label: Label, who: number | PictureName) {
  const wide = Math.max(FACE.high * label.style.size, label.style === STYLES.other ? FACE.ofNeighbours : FACE.least);
  const disc = pill([wide, wide], { fill: 'rgba(10,44,92,.9)', line: '#ffd764' });
  const sign = contestHere() ? 'trophy' : who;
  const picture = typeof sign === 'number' ? fishFace(sign, wide - 2) : icon(sign, wide * 0.7);
  label.put(group([wide, wide], disc, picture).at(-(label.width + wide) / 2, 0));
}

/**
 * The player's own sums all show who has paid. A neighbour's need no face where the fish was, unless a larger one is beside them, whose
 * they would seem to be. Call it again when the number has grown.
 */
function tellSmall(label: Label, at: Point, payer?: number) {
  label.clear();
  if (payer && (isOwnSum(label) || isBesideLarger(label, at, payer))) showFace(label, payer);
}

/** Moves a number inwards, so that the edge of the screen doesn't cut it. */
function inside(x: number, label: Label) {
  const box = placeAt(label, 0, 0);
  return clamp(x, EDGE - box.x, WIDTH - EDGE - box.x - box.width);
}

const POP = scaleTo(0.25, 1, 1, elasticInOut(3));
/** Fades quickly while shrinking, because overlapping outlines of thick letters look bad when they are transparent. */
const VANISH = parallel(scaleTo(0.25, 0.4, 0.4, sineIn), fadeOut(0.25));

const giveBack = call((node) => poolManager.remove(node));

function vanish(label: Label) {
  label.stop();
  label.run(sequence(VANISH, giveBack));
}

/** After so many seconds, the number rises a little and disappears. */
const leaves = (rests: number) =>
  sequence(delay(rests), parallel(moveBy(0.8, 0, RISES), sequence(delay(0.55), VANISH)), giveBack);

/**
 * The box of a number at full size, with who has paid it and the way that it rises. Letters don't fill the whole height of
 * their label.
 */
function placeAt({ width, height, children }: Label, x: number, y: number): Box {
  const [face] = children;
  const high = Math.max(height * LETTERS, face?.height ?? 0);
  const before = face?.width ?? 0;
  return { x: x - width / 2 - before, y: y - high / 2, width: width + before, height: high + RISES };
}
