// Who leads the eye. All that is shown at the table is as large, as bright and as loud as what it is worth: how many times the
// shot it pays. And there is one leader at a time: everybody else swims deeper while he is there (`sea/Lead.ts`).
import { rangeIn } from '#core/fish/fishOfRooms';
import { isBoss, isSpecial } from '#core/fish/species';
import { GameUtil } from '#core/player/GameUtil';
import { room } from '#core/player/room';

/** The least multiples of each rank: small fry, what is worth a shot, golden fish, kings, and what is told for years. */
const RANKS = [0, 20, 100, 500, 2000] as const;
export type Rank = 0 | 1 | 2 | 3 | 4;

/** The least that kings pay. */
export const KING = RANKS[3];

/** The rank of what pays so many times the shot. */
export const rankOf = (multiple: number) =>
  Math.max(
    0,
    RANKS.findLastIndex((least) => multiple >= least),
  ) as Rank;

/** How loud a catch is, by its rank. */
const LOUDNESS = [0.4, 0.55, 0.75, 0.9, 1] as const;

/** How much is left of the size, the light and the sound of what a neighbour does. */
const FROM_BESIDE = 0.5;
export const shareOf = (isMine: boolean) => (isMine ? 1 : FROM_BESIDE);

/** Like how many times the shot a win is told: a neighbour's like half of what it is, since the player's own sums lead. */
export const toldLike = (times: number, isMine: boolean) => times * shareOf(isMine);

/** How loud a catch is that pays so many times the shot, as a part of the usual volume. */
export const loudnessOf = (multiple: number, isMine: boolean) => LOUDNESS[rankOf(multiple)] * shareOf(isMine);

/** The least and the most that a fish pays in this room. */
export const rangeOf = (type: number) => rangeIn(type, room.gameTypeId);
export const multipleOf = (type: number) => rangeOf(type)[1];

/** How many times the shot a sum of the player's own is, if nothing says what the shot cost: by what his cannon costs now. */
export const timesNow = (sum: number) =>
  room.checkAllPeopleArena() ? sum : sum / (GameUtil.instance.myChairInfo?.nowCannoon || 1);

/** With crazy fire, a shot costs, pays and counts like so many. */
const CRAZY = [2, 4];

/** Like how many shots the one counts that has paid a sum of the player's own. Any other ratio: he has changed his cannon since. */
function powerOf(sum: number, times: number) {
  const power = timesNow(sum) / times;
  return CRAZY.includes(power) ? power : 1;
}

/** What players are told of a catch: in a contest its points, also where it pays gold as well, and otherwise the sum. */
export function countedHere(sum: number, times: number, isMine = true) {
  if (!room.checkBigAwardArena()) return sum;
  return Math.round(isMine ? times * powerOf(sum, times) : times);
}

/** Whether everybody steps back for a fish of that type: 'boss' also closes the water over them. */
export function claimOf(type: number) {
  if (isBoss(type)) return 'boss';
  return isSpecial(type) ? 'prize' : undefined;
}
export const leads = (type: number) => !!claimOf(type);

/** Who pays so many times the shot is great, as the least of the golden fish does: its catch is celebrated. */
export const GREAT = 40;
/** Whether no number and no neighbour's badge should cover a fish of that type. */
export const isGreat = (type: number) => leads(type) || multipleOf(type) >= GREAT;
/** Whether a fish of that type is one of the great ones that swim along with the others, as golden fish do. */
export const isGreatPrey = (type: number) => isGreat(type) && !leads(type);
/** Who pays so many times the shot is no small fry: squids and lanternfish are the first. */
const WORTH_IT = 12;
/** Whether a fish of that type is worth its shot: numbers leave its face free. */
export const isWorthIt = (type: number) => leads(type) || multipleOf(type) >= WORTH_IT;
