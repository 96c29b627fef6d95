// Where the player's own catches die, and their sums are about to stand: other numbers keep clear of that.
import { LOOKS } from '#core/fish/looks';
import { frame } from '#engine/frame';
import type { Box, Point } from '#engine/geometry';
import { isGreat } from '../rank';
import type { CaughtFish } from '../sea/caught';
import { type Gain, sizeOf } from './gainLook';
import { BELOW, BODY } from './gainPlaces';

/** Half of the length of most sums with their face, as a part of their letters. */
const HALF_A_SUM = 3;
/** Seconds after a catch until its sum is there, and until a great one has died. */
const COMES = { any: 1.2, great: 2 };

/** A fish that the player has just caught: what it covers with the sum that will stand below it, and until when. */
export interface Coming {
  readonly payer: number;
  readonly place: Box;
  readonly until: number;
}

/** What a fish that pays so many times the shot covers with the sum below it. */
export function placeWithSum(payer: number, { x, y }: Readonly<Point>, times: number): Box {
  const size = LOOKS[payer]?.size ?? 0;
  const letters = sizeOf(times);
  const half = Math.max(size * BODY, letters * HALF_A_SUM);
  const low = size / 2 + BELOW + letters / 2;
  return { x: x - half, y: y - low, width: 2 * half, height: low + size * BODY };
}

export function comingFrom({ fishPos, fishType: payer, fishDeadMultiple }: CaughtFish): Coming {
  const place = placeWithSum(payer, fishPos, fishDeadMultiple);
  return { payer, place, until: frame.time + (isGreat(payer) ? COMES.great : COMES.any) };
}

/**
 * Whether the number of a gain must not stand there. The player's own ones make room only for great fish, since schools die close together.
 */
export const isKeptFrom = ({ isMine, payer }: Gain, coming: Coming) =>
  !isMine || (isGreat(coming.payer) && payer !== coming.payer);
