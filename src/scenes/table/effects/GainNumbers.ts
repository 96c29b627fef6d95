// The numbers that tell what a catch pays: at the catch, where small sums are added up, and beside the balance.

import { formatNum } from '#core/base/amounts';
import { poolManager } from '#core/base/poolManager';
import { room } from '#core/player/room';
import { elasticInOut, sineIn } from '#engine/ease';
import { frame } from '#engine/frame';
import { type Box, clamp, distance, type Point } from '#engine/geometry';
import { call, delay, fadeOut, moveBy, parallel, scaleTo, sequence } from '#engine/motion';
import { HEIGHT, WIDTH } from '#engine/stage';
import { Label } from '#engine/text/label';
import { countUp, styled } from '#ui';
import { rankOf } from '../rank';
import { FishLayer } from '../sea/FishLayer';
import { Spotlight } from '../sea/Spotlight';
import type { EffectLayer } from './EffectLayer';
import { zIndex2Level1 } from './heights';
import { freePlace, OWN_SUM, overlaps, takenPlaces } from './places';

export interface Gain {
  readonly collisionPos: Point;
  readonly coinNum: number;
  /** How many times the shot it is. */
  readonly times: number;
  readonly isMine: boolean;
  /** The number stands beside the balance, not where the fish was. */
  readonly isPlayerGold: boolean;
  readonly isStar?: boolean;
}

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
/** Name of the sum of the boss that has the stage. */
const SUM_OF_STAGE = 'sumOfStage';
/** Name of the gain beside the player's balance; at the other seats, their place follows it. */
const BALANCE_LABEL = 'playerPanelAddLabel';

const { ENUM_RES } = poolManager;

export class GainNumbers {
  /** What each number tells when it has counted up, and since when it stands there. */
  private readonly told = new WeakMap<Label, Pick<Gain, 'times'> & { readonly sum: number; readonly since: number }>();

  constructor(private readonly hub: EffectLayer) {}

  show(gain: Gain) {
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
    const { node } = this.hub;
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
  removeCovered() {
    const { numbers } = this;
    if (!numbers.length) return;
    const taken = takenPlaces(this.hub);
    for (const label of numbers) {
      const isOverBoss = label.name !== SUM_OF_STAGE && Spotlight.instance?.isAt(label);
      if (!isOverBoss && !taken.some((box) => overlaps(box, placeOf(label)))) continue;
      vanish(label);
    }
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
