// The numbers that tell what a catch pays. Each sum is told once: where the fish was. A catch that is worth its shot has a sum
// of its own, small ones of a kind near each other are told together; all show the face of the fish. Only what nothing in
// the sea tells, or what is caught beside a boss or while he has the stage, stands beside the player's balance; beside a world boss,
// that place belongs to what his hits have paid. Bosses and weapons have a sum of their own (`GreatWin`), and a neighbour's larger
// catches a badge.

import { ConstantVals } from '#core/base/ConstantVals';
import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil, isOwn } from '#core/player/GameUtil';
import { elasticInOut, sineIn } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { type Box, distance, type Point } from '#engine/geometry';
import { call, delay, fadeOut, moveBy, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { paintDigitsAhead } from '#engine/text/digits';
import { Label } from '#engine/text/label';
import { contestHere } from '#features/arena/playedContest';
import { countUp, type PictureName } from '#ui';
import { outwards } from '../AtEdge';
import { countedHere, GREAT, isGreat, leads } from '../rank';
import { type CaughtFish, isKilled } from '../sea/caught';
import { FishLayer } from '../sea/FishLayer';
import { AT_SEATS, Spotlight } from '../sea/Spotlight';
import { isCounting } from '../seats/runningSums';
import type { EffectLayer } from './EffectLayer';
import { type Coming, comingFrom, isKeptFrom } from './freshCatches';
import { AT_BALANCE, FACE, type Gain, STYLES, showFace, styleOf, tellWho, writeByWorth, written } from './gainLook';
import {
  bodyOf,
  coversBoss,
  inField,
  inside,
  isBesideGreat,
  isOfNeighbour,
  isOfStage,
  liesOnLeader,
  placeAt,
  placeNear,
  RISES,
  SUM_OF_SHIELD,
  SUM_OF_STAGE,
  sizeOfPayer,
  wishedFor,
} from './gainPlaces';
import { zIndex2Level1 } from './heights';
import { around, BADGES, boxOf, OWN_SUM, overlaps, takenPlaces } from './places';

declare module '#engine/events' {
  interface Payloads {
    /** Words appear there that everybody should read: numbers leave that place at once. */
    titleComes: [title: Node];
  }
}

/** The middle of a gain that stands above the panel of a contest: beside it, names of bosses may be read. */
const POINTS = { x: 1048, y: 317 };
/** Sums closer than this are added up to one, for so many seconds: then that one is read, and another begins beside it. */
const GATHERS = { within: 220, seconds: 1.6 };
/** Beside so many of the player's own that are more, a small one is left out: nobody reads them all, and his balance tells it, too. */
const READ_AT_ONCE = 3;
/** So far away from what a broken layer of a shield has paid, there are no other numbers. */
const BESIDE_LAYER = 40;
/** Seconds in which a number counts up to what has been added. */
const COUNTS = 0.3;
/** Seconds in which a sum of its own or a shell's is read, also until the balance has begun to count it, and a small one. */
const READ = 1.4;
const COUNTED = 1.7;
const GLANCED = 1;
/** The same for a small one that has grown: it has been there for a while, and none stays for more than three seconds. */
const GROWN = 0.6;
/** Numbers keep so far away from a title that comes. */
const BESIDE_TITLE = 14;
/** Seconds in which the player's own sum moves to another place. */
const MOVES = 0.2;
/** Seconds for which a gain stands beside the balance while its coins fly: until those from the far side are counted, too. */
const BESIDE_BALANCE = 3.2;
/** The same for what a boss has paid so far, after each hit: it keeps that place also while some shots miss him. */
const BETWEEN_HITS = 8;
/** Name of the gain beside the player's balance. */
const BALANCE_LABEL = 'playerPanelAddLabel';
/** How much higher it stands while a weapon's sum is counted there, which it would hide by touching it. */
const ABOVE_SUM = 64;

const { ENUM_RES } = poolManager;

/** What a number tells when it has counted up, how wide it then is, since when, and where it stands, or is about to. */
interface Told extends Gain {
  readonly width: number;
  readonly since: number;
  readonly at: Point;
}

export class GainNumbers {
  private readonly told = new WeakMap<Label, Told>();
  /** Where the player's own catches die, and their sums are about to stand. */
  private coming: readonly Coming[] = [];

  constructor(private readonly hub: EffectLayer) {
    paintDigitsAhead(STYLES.largest);
  }

  /**
   * What the thieves at the seats pay is told at the purse: in the sea, they have their brothers and a great one beside them. While the
   * player's weapon counts, its fish have no numbers, and a neighbour's would pass for theirs.
   */
  show(gain: Gain) {
    if (!gain.isMine && !gain.sign && isWeaponAtWork()) return;
    const counted = { ...gain, coinNum: countedHere(gain.coinNum, gain.times, gain.isMine) };
    this.tell(gain.isMine && AT_SEATS[gain.payer!] ? besideBalance(counted) : counted);
  }

  /** Fish have been caught: where the player will read what he has won, no neighbour's number stands, and on a great one no other at all. */
  expect(caught: readonly CaughtFish[]) {
    const own = caught.filter((fish) => isOwn(fish.chairId) && isKilled(fish.fishStateItem)).map(comingFrom);
    if (!own.length) return;
    this.coming = [...this.coming.filter(({ until }) => until > frame.time), ...own];
    const inTheWay = this.numbers.filter((label) => {
      const [told, place] = [this.told.get(label)!, this.placeOf(label)];
      return !told.sign && own.some((one) => isKeptFrom(told, one) && overlaps(one.place, place));
    });
    this.clearStage(inTheWay.filter(isOfNeighbour)); // first, or one that moves would take their places
    for (const label of inTheWay) if (isOwnSum(label)) this.moveAway(label);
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
   * Shows a gain beside the balance. It replaces the last one, or is added to it if that was a shell, too; in a contest all are added
   * up, above the points. What hits at a boss have earned grows there, but only when other gains have been read. Without a payer it has
   * landed already, and is only read while the balance counts it. Whatever else is won while the player looks at a great catch, or reads
   * what it has paid, would pass for that: the balance alone tells it.
   */
  private showAtBalance(label: Label, gain: Gain) {
    const { collisionPos, payer, sign } = gain;
    const { node } = this.hub;
    const former = node.find(BALANCE_LABEL) as Label | undefined;
    const inContest = !!contestHere();
    const last = former && this.told.get(former);
    const isLess = !!last && (isPrize(last) || (isUnread(last) && gain.times < last.times));
    if (!inContest && !isPrize(gain) && (Spotlight.instance?.isPlayers || isLess)) return poolManager.remove(label);
    const goesOn = gain.isRunning && !!last?.isRunning;
    if (gain.isRunning && last && !goesOn && frame.time < last.since + READ) return poolManager.remove(label);
    const before = last && (inContest || (sign && last.sign === sign)) ? last : { coinNum: 0, times: 0 };
    if (former) poolManager.remove(former);
    const coinNum = before.coinNum + gain.coinNum;
    const times = before.times + gain.times;
    label.text = written(coinNum);
    if (inContest) label.style = STYLES.points;
    else writeByWorth(label, times);
    const who = sign ?? payer;
    const face = who ?? gain.giver;
    if (face) showFace(label, face, FACE.atBalance);
    const disc = label.children[0]?.width ?? 0;
    const x = outwards(inContest ? POINTS.x + disc / 2 : inside(collisionPos.x, label));
    const grown = (label.style.size - AT_BALANCE.least) / 2; // upwards, since the balance is below
    const isAlone = !isWeaponAtWork(); // a weapon's sum soon counts up there
    const y = inContest ? POINTS.y : collisionPos.y - 16 + grown + (isAlone ? 0 : ABOVE_SUM);
    this.told.set(label, { ...gain, coinNum, times, width: label.width, since: frame.time, at: { x, y } });
    node.put(label.at(x, y, { name: BALANCE_LABEL, scale: goesOn ? 1 : 0.01, z: zIndex2Level1 }));
    const longest = gain.isRunning ? BETWEEN_HITS : BESIDE_BALANCE;
    const stays = who && isAlone && !inContest ? longest : READ;
    label.run(sequence(goesOn ? GROWS : POP, delay(stays), VANISH, giveBack));
  }

  /**
   * Shows a gain at the catch. Small sums near each other are added up. A neighbour's number needs a free place, and never stands
   * beside a great fish, whose prize it would seem to be. None is put on a boss who comes.
   */
  private showAtCatch(label: Label, gain: Gain) {
    label.style = styleOf(gain);
    tellWho(label, gain);
    if (gain.sign) return this.showLayer(label, gain);
    const wished = wishedFor(gain, label);
    if (!gain.isStar && !gain.payer && isBesideGreat(label, wished)) {
      poolManager.remove(label);
      return gain.isMine ? this.tell(besideBalance(gain)) : undefined;
    }
    const other = gain.isNamed ? undefined : this.numbers.find((one) => this.isAlike(one, label, gain, wished));
    if (other) {
      this.addTo(other, gain);
      return poolManager.remove(label);
    }
    if (gain.isMine && !gain.isNamed && this.ownAbove(gain.times) >= READ_AT_ONCE) return poolManager.remove(label);
    const place = this.placeNear(label, gain, wished, gain.isStar || !sizeOfPayer(gain) ? [] : [bodyOf(gain)]);
    if (!place && (isWeaponAtWork() || !gain.isMine)) return poolManager.remove(label);
    if (place || !coversBoss(label, wished)) return this.put(label, gain, place ?? wished);
    poolManager.remove(label);
    if (gain.isNamed) this.tell(besideBalance(gain));
  }

  /**
   * What a broken shell or shield pays shows its picture. The player's own stays in the middle of its coins, and others leave that place;
   * a neighbour's looks for a free one at his seat, where the badge for the boss himself does not cover it.
   */
  private showLayer(label: Label, gain: Gain) {
    const { x, y } = gain.collisionPos;
    const middle = { x: x + label.children[0]!.width / 2, y };
    const other = this.numbers.find((one) => this.isAlike(one, label, gain, middle));
    if (other) this.addTo(other, gain);
    const at = gain.isMine ? middle : this.placeNear(label, gain, middle, BADGES);
    if (other || !at) return poolManager.remove(label);
    this.put(label, gain, at);
    if (gain.isMine) this.clearStage(this.numbersUnder(label));
  }

  private put(label: Label, gain: Gain, at: Point) {
    this.told.set(label, { ...gain, width: label.width, since: frame.time, at });
    this.hub.effectNode2.put(label.at(at.x, at.y, { scale: 0.01, z: zIndex2Level1 }));
    label.run(sequence(POP, leaves(staysFor(gain))));
    this.removeUnder(label);
  }

  /** A place near the catch. The player's own number takes that of a neighbour's, which goes. */
  private placeNear(label: Label, gain: Gain, wished: Point, taken: readonly Box[] = []) {
    const others = this.numbers.filter((one) => one !== label && !(isOwnSum(label) && isOfNeighbour(one)));
    const coming = this.coming.filter((one) => one.until > frame.time && isKeptFrom(gain, one));
    const places = [...others.map((one) => this.placeOf(one)), ...coming.map(({ place }) => place), ...taken];
    return placeNear(this.hub, label, wished, places, bodyOf(gain));
  }

  /**
   * Adds a gain to a number that is already shown. It moves on if somebody has swum there, or if it now needs more room.
   */
  private addTo(label: Label, gain: Gain) {
    const former = this.told.get(label)!;
    const coinNum = former.coinNum + gain.coinNum;
    const times = former.times + gain.times;
    const shown = label.text;
    label.stop();
    label.place({ opacity: 255 }).run(sequence(scaleTo(0.1, 1.2), scaleTo(0.15, 1), leaves(gain.sign ? READ : GROWN)));
    // it needs room for the whole sum
    label.style = styleOf({ ...gain, times });
    label.text = written(coinNum);
    const at = { x: inField(label, former.at).x, y: former.at.y };
    label.at(at.x, at.y);
    this.told.set(label, { ...former, coinNum, times, width: label.width, at });
    tellWho(label, gain);
    const place = gain.sign ? undefined : this.placeNear(label, former, at);
    if (place) this.move(label, place);
    else if (!gain.sign && coversBoss(label, at)) return this.clearStage([label]);
    else if (gain.isMine || gain.sign) this.removeUnder(label);
    else return vanish(label);
    label.text = shown;
    label.run(countUp(coinNum, COUNTS, written));
  }

  /** What neighbours have caught is not read below a number. */
  private removeUnder(label: Label) {
    for (const one of this.numbersUnder(label)) if (isOfNeighbour(one)) poolManager.remove(one);
  }

  private numbersUnder(label: Label) {
    return this.numbers.filter((one) => one !== label && overlaps(this.placeOf(one), this.placeOf(label)));
  }

  /**
   * Whether another gain belongs to this number: paid by the same kind, close to it, and neither complete nor fading yet. Shells are
   * added up as long as their number is there: another one that says the same would pass for the last.
   */
  private isAlike(one: Label, { name }: Label, { isMine, payer, sign, collisionPos }: Gain, place: Point) {
    const told = this.told.get(one);
    if (!told || told.isNamed || told.sign !== sign || one.name !== name || one.opacity < 255) return false;
    if (told.payer !== payer && !contestHere()) return false; // points have no face
    const isNear = frame.time < told.since + GATHERS.seconds && distance(one, place) < GATHERS.within;
    const isOfSeat = !sign || isMine || distance(told.collisionPos, collisionPos) < 1;
    return isOfSeat && (isNear || !!sign) && told.isMine === isMine;
  }

  /** How many of the player's own sums tell more than that many times the shot. */
  private ownAbove(times: number) {
    return this.numbers.filter((one) => isOwnSum(one) && this.told.get(one)!.times > times).length;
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
    if (Spotlight.instance?.isPlayers) this.leaveToPrize();
    if (isWeaponAtWork()) this.clearStage(this.numbers.filter(isOfNeighbour));
    const numbers = this.numbers.filter(({ opacity }) => opacity === 255); // the others are leaving
    if (!numbers.length) return;
    const staying = Spotlight.instance?.isOn ? numbers.filter((label) => this.isReadThere(label)) : numbers;
    this.clearStage(numbers.filter((label) => !staying.includes(label)));
    const taken = takenPlaces(this.hub);
    for (const label of staying) {
      if (!label.live) continue; // another one has just taken its place
      const { at, sign } = this.told.get(label)!;
      const isOwn = isOwnSum(label);
      if (sign && isOwn) continue; // it has a place of its own
      const place = this.placeOf(label);
      const isSmall = !isOfStage(label) && !this.told.get(label)!.isNamed;
      const isOnGreat = isSmall && FishLayer.instance?.isCrossed(place, 0, isGreat);
      const isCovered = isOnGreat || coversBoss(label, at) || taken.some((box) => overlaps(box, place));
      if (!isCovered && !liesOnLeader(label, at)) continue;
      const moves = isOwn || label.name === SUM_OF_SHIELD;
      if ((moves && this.moveAway(label)) || (isOwn && !isCovered)) continue;
      if (isOwn) this.clearStage([label]);
      else vanish(label);
    }
  }

  /**
   * Whether a number stays beside the boss who has the stage: his own, and the player's while he comes. When he has been caught,
   * there is only his prize: what his shield has paid is over, too.
   */
  private isReadThere(label: Label) {
    const isOfShield = label.name === SUM_OF_SHIELD; // it stands at its winner's seat
    return isOfStage(label) || ((isOwnSum(label) || isOfShield) && !Spotlight.instance?.isFarewell);
  }

  /** The player has caught a boss: what stands beside his balance would pass for that prize. Only what is great is first read. */
  private leaveToPrize() {
    const label = this.hub.node.find(BALANCE_LABEL) as Label | undefined;
    const told = label && this.told.get(label);
    if (!told || isPrize(told) || isUnread(told) || contestHere()) return;
    this.told.delete(label); // it is leaving
    vanish(label);
  }

  /** What a fish or a shield has paid, and nobody has read yet, moves to the player's balance. */
  private clearStage(numbers: readonly Label[]) {
    for (const label of numbers) {
      vanish(label);
      const told = this.told.get(label);
      this.told.delete(label); // or whatever else comes there would move it once more
      if (told?.isMine && (told.isNamed || told.sign) && frame.time < told.since + READ) this.tell(besideBalance(told));
    }
  }

  /** A title is still small and pale as it appears: no number waits until the two touch. */
  leaveTo(title: Node) {
    const { scale, opacity } = title;
    const box = boxOf(title.place({ scale: 1, opacity: 255 }));
    title.place({ scale, opacity });
    if (!box) return;
    const room = around(box, BESIDE_TITLE);
    this.clearStage(this.numbers.filter((label) => overlaps(this.placeOf(label, 0), room)));
  }

  /** Moves a number to a free place. False if there is none. */
  private moveAway(label: Label) {
    const told = this.told.get(label)!;
    const place = this.placeNear(label, told, told.at);
    if (place) this.move(label, place);
    return !!place;
  }

  private move(label: Label, at: Point) {
    this.told.set(label, { ...this.told.get(label)!, at });
    label.run(moveTo(MOVES, at.x, at.y));
    this.removeUnder(label);
  }

  /** The place that a number takes, also while it is on its way there. Beside what a shield has paid, others would read as one with it. */
  private placeOf(label: Label, besideLayer = BESIDE_LAYER) {
    const { at, sign, width } = this.told.get(label)!;
    const place = placeAt({ width, height: label.height, children: label.children }, at.x, at.y);
    return sign ? around(place, besideLayer) : place;
  }
}

/** Whether one sum counts what the player's weapon wins. */
const isWeaponAtWork = () => isCounting(GameUtil.instance.myChairId);

/** Beside the player's balance. */
const atBalance = () => TableConfig.PLAYERS_GOLD_POS[GameUtil.instance.myRelativeChairId]!;

/** The same gain of the player's, told where it disturbs nobody who has the stage. */
export const besideBalance = (gain: Gain): Gain => ({ ...gain, collisionPos: atBalance(), isPlayerGold: true });

/** Tells there what a boss has paid so far for the player's hits. */
export const tellHits = (sum: number, payer: number) =>
  bus.emit(ConstantVals.SHOW_GOLD_NUMS, atBalance(), sum, true, { isPlayerGold: true, payer, isRunning: true });

/** Tells there what the player has won elsewhere than in the sea. */
export const tellBesideBalance = (sum: number, payer?: number, giver?: PictureName) =>
  bus.emit(ConstantVals.SHOW_GOLD_NUMS, atBalance(), sum, true, { isPlayerGold: true, payer, giver });

/** Whether a gain or a weapon's sum is read beside the player's balance. */
export const isReadAtBalance = (hub: Node) => !!hub.find(BALANCE_LABEL) || isWeaponAtWork();

/** The sum of a weapon takes that place: what stands there has been read. */
export function clearBesideBalance(hub: Node) {
  const former = contestHere() ? undefined : hub.find(BALANCE_LABEL); // in a contest it stands elsewhere
  if (former) poolManager.remove(former);
}

/** Whether a boss has paid it, or anybody else whom all look at; not one of a boss's company, who sits at a seat. */
const isPrize = ({ payer, isRunning }: Gain) => !!payer && !isRunning && leads(payer) && !AT_SEATS[payer];

/** Whether it is the sum of a great catch, and has only just appeared. */
const isUnread = ({ times, since }: Told) => times >= GREAT && frame.time < since + READ;

const isOwnSum = ({ name }: Label) => name === OWN_SUM;

/** The name of a number at a catch. Numbers with another name are not added to it. */
function nameOf({ isMine, isStar, sign }: Gain) {
  if (isStar) return SUM_OF_STAGE;
  if (isMine) return OWN_SUM;
  return sign ? SUM_OF_SHIELD : '';
}

const POP = scaleTo(0.25, 1, 1, elasticInOut(3));
/** So little that it stays on the screen. */
const GROWS = sequence(scaleTo(0.1, 1.08), scaleTo(0.15, 1));
/** Fades quickly while shrinking, because overlapping outlines of thick letters look bad when they are transparent. */
const VANISH = parallel(scaleTo(0.25, 0.4, 0.4, sineIn), fadeOut(0.25));

const giveBack = call((node) => poolManager.remove(node));

function vanish(label: Label) {
  label.stop();
  label.run(sequence(VANISH, giveBack));
}

const staysFor = ({ isNamed, sign }: Gain) => (isNamed || sign ? COUNTED : GLANCED);

/** After so many seconds, the number rises a little and disappears. */
const leaves = (rests: number) =>
  sequence(delay(rests), parallel(moveBy(0.8, 0, RISES), sequence(delay(0.55), VANISH)), giveBack);
