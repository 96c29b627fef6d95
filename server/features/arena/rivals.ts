// Who plays along when there are too few people: each has a strength of his own, and plays a few matches of the length that
// anybody's would have. All have some points from the start: if they came one by one, whoever begins with them would fall in the ranking
// while he wins.

import { seededRandom } from '#engine/seededRandom';
import type { ContestKind } from '#features/arena/contestKinds';
import type { World } from '../../core/world';
import { inventedVip } from '../../sea/names';
import { type Board, ENOUGH, type Result, type Runner } from './board';

/** Shots a second, of somebody who is in no hurry. */
const SHOTS = 4.5;
/** The most matches that one of them plays on a day. */
const MOST_MATCHES = 4;
/** A match takes no longer than this part of the time for which the contest is open. */
const LONGEST = 0.6;
/** Points that a beginner wins for a shot. */
const WEAKEST = 0.45;
/** Points that an expert wins for a shot. */
const STRONGEST = 1.25;
/** By how much the luck of a match changes them. */
const LUCK = 0.35;
/** As he plays, his points are counted so many times: ranks change all the time, and not only with the ends of matches. */
const STEPS = 6;
/** The first of their user ids, which no player has. */
const FIRST_ID = 2_000_000;

/** They are the same whenever they are asked for: the day is their seed, and nothing of them has to be kept. */
function rivalsOf({ opens, closes }: Board, bullets: number): Runner[] {
  const random = seededRandom(opens + bullets);
  const shots = Math.min(bullets, (SHOTS * LONGEST * (closes - opens)) / 1000);
  const duration = (shots / SHOTS) * 1000;
  return Array.from({ length: ENOUGH }, (_, i) => {
    const strength = WEAKEST + (STRONGEST - WEAKEST) * random();
    const match = (): Result[] => {
      const begins = opens + (closes - opens - duration) * random();
      const score = shots * strength * (1 - LUCK + 2 * LUCK * random());
      return Array.from({ length: STEPS }, (_, step) => {
        const part = (step + 1) / STEPS;
        return [Math.floor(begins + duration * part), Math.round(score * part)];
      });
    };
    const vip = inventedVip(random);
    const results = Array.from({ length: Math.ceil(random() * MOST_MATCHES) }, match).flat();
    const first: Result = [opens, results[0]![1]];
    return { uid: FIRST_ID + i, vip, isRival: true, results: [first, ...results] };
  });
}

/** All who take part: people, and rivals as long as there are too few. */
export const everybody = (board: Board, { bullets }: ContestKind, { options }: World) =>
  options.robots === false ? board.runners : [...board.runners, ...rivalsOf(board, bullets)];
