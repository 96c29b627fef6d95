// What a seat pays with, whoever sits there: magic stones in the energy room, bullets in a contest, gold everywhere else.

import { ITEM } from '#core/items/ids';
import type { Changes } from '../core/player';
import { Refusal } from '../core/refusal';
import type { Score, Seat, Table } from '../core/table';
import { coinOf } from '../tables/rooms';

/** Gold and magic stones of a seat, which every answer about a shot carries. A robot has one sum for both. */
export const balancesOf = ({ player, robot, score }: Seat) => ({
  ...(score && { integral: score.points, bulletCount: score.bullets }),
  fishscore: player?.gold ?? robot?.userScore ?? 0,
  magicStone: player?.count(ITEM.magicStone) ?? robot?.userScore ?? 0,
  countedAt: player?.countedAt ?? 0,
});

/** Takes the price of a shot. */
export function payShot(table: Table, seat: Seat, cost: number) {
  const { contest, roomType } = table;
  if (seat.score && seat.score.bullets <= 0) throw new Refusal('fire_noBullets');
  if (!contest || contest.costsGold) trade(seat, roomType, { [coinOf(roomType)]: -cost });
  if (seat.score) seat.score.bullets--;
}

/** What a shot is worth. Those that cost no gold count as one coin, whatever the cannon, and win accordingly. */
export const priceOfShot = ({ contest }: Table, { multiple }: Seat) => (contest && !contest.costsGold ? 1 : multiple);

function addPoints(score: Score, points: number) {
  if (!score.isOver) score.points += points;
}

/** Gives what shots have won: in a contest points, and coins only where shots cost some. */
export function win({ contest, roomType }: Table, seat: Seat, gains: Record<number, number>, points: number) {
  const { [coinOf(roomType)]: _coins, ...things } = gains;
  if (seat.score) addPoints(seat.score, points);
  trade(seat, roomType, contest && !contest.costsGold ? things : gains);
}

/** All or nothing, like `Player.trade`. Robots have no use for anything but coins. */
export function trade({ player, robot }: Seat, room: number, changes: Changes) {
  if (player) return player.trade(changes);
  const score = (robot?.userScore ?? 0) + (changes[coinOf(room)] ?? 0);
  if (score < 0) throw new Refusal('common_goldNotEnough');
  if (robot) robot.userScore = score;
  return undefined;
}
