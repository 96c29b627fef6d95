// How the number of a gain is written: the more it is in times the shot, the larger; with the face of who has paid.

import { formatNum } from '#core/base/amounts';
import { clamp, type Point } from '#engine/geometry';
import type { Label } from '#engine/text/label';
import { contestHere } from '#features/arena/playedContest';
import { type PictureName, styled } from '#ui';
import { KING, rankOf } from '../rank';
import { faceOnDisc } from '../resources/game/table/fishArt';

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
  /** Stands for who has given gold that has landed already, and is no catch: a task. */
  readonly giver?: PictureName;
  /** Beside the balance, this is what a boss has paid for all hits so far, and takes the place of what he had before. */
  readonly isRunning?: boolean;
  /** The sum is its own: no other gain is added, and it says whose it is. */
  readonly isNamed?: boolean;
}

/** The player's own sums grow with what they are in times the shot: by so much with each rank, which is about five times the last. */
const OWN = { least: 21, most: 76, from: 2, grows: 12 / Math.log(5) };
/** Only a king's sum is larger, and written like the greatest wins: on golden fish, the many lines of those would melt into the gold. */
const BELOW_KINGS = 50;
const ownLetters = (size: number) => styled(size > BELOW_KINGS ? 'bigWin' : 'sum', size);
/** What a neighbour wins, where he has caught it, by its rank: always smaller than if the player had caught it. */
const OTHERS = [19, 23, 26, 26, 26].map((size) => styled('silver', size));
/** All other numbers. */
export const STYLES = {
  /** What he wins from a boss. */
  otherStar: styled('silver', 27),
  /** Above the points of a contest. */
  points: ownLetters(34),
  largest: ownLetters(OWN.most),
};
/** Who has paid: his face stands before the number, so many times as high as its letters, but never too small to know him. */
export const FACE = { high: 1.4, least: 32, atBalance: 46 };
/** The least and the largest letters beside the player's balance, and the widest sum there: it ends before the cannon. */
export const AT_BALANCE = { least: 24, most: 46, width: 160 };

export const written = (sum: number) => `+${formatNum(sum)}`;

export const sizeOf = (times: number, isPrize = times >= KING) =>
  Math.round(clamp(OWN.least + OWN.grows * Math.log(times / OWN.from), OWN.least, isPrize ? OWN.most : BELOW_KINGS));

/** Beside the balance, a sum is as large as that of a catch that pays as much, if there is room. */
export function writeByWorth(label: Label, times: number) {
  const size = clamp(sizeOf(times), AT_BALANCE.least, AT_BALANCE.most);
  label.style = ownLetters(size);
  label.style = ownLetters(Math.floor(size * Math.min(1, AT_BALANCE.width / label.width)));
}

export function styleOf({ isMine, isStar, times, sign }: Gain) {
  if (isMine && sign) return ownLetters(sizeOf(times, false)); // the prize comes when its boss is caught
  if (isMine) return ownLetters(sizeOf(contestHere() ? times * 2 : times)); // points are short numbers
  return isStar ? STYLES.otherStar : OTHERS[rankOf(times)]!;
}

/**
 * Shows the face of who has paid before the number, on a disc, since it would pass for one that still swims there. In a contest, the
 * cup says that the number counts points.
 */
export function showFace(label: Label, who: number | PictureName, least = FACE.least) {
  const inContest = !!contestHere();
  const wide = Math.max(FACE.high * label.style.size, least);
  label.put(faceOnDisc(inContest ? 'trophy' : who, wide).at(-(label.width + wide) / 2, 0));
}

/** A number shows who has paid it; a boss still dies beside his own. Call it again when the number has grown. */
export function tellWho(label: Label, { sign, isStar, isNamed, payer }: Gain) {
  label.clear();
  const who = sign ?? (isStar && !isNamed ? undefined : payer);
  if (who) showFace(label, who);
}
