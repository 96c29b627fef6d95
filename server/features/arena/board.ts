// The board of a contest: when it is open, who has won how many points, and who stands where. It fits any contest in which the
// best match counts.

/** The result of a match. Those of rivals are made up beforehand, and count from their time on. */
export type Result = readonly [at: number, score: number];

export interface Runner {
  readonly uid: number;
  readonly vip: number;
  readonly isRival?: boolean;
  readonly results: Result[];
}

export interface Board {
  /** Times in milliseconds. This one also identifies the board: no two of a contest open at the same time. */
  readonly opens: number;
  /** Nobody plays after that. */
  closes: number;
  /** Its prizes are given then. */
  ends: number;
  /** All matches have been ended. */
  isOver?: boolean;
  /** People; `everybody` adds their rivals. */
  readonly runners: Runner[];
}

export interface Place {
  /** `nameOf` tells the name. */
  readonly uid: number;
  readonly vip: number;
  readonly isRival?: boolean;
  readonly score: number;
  readonly rank: number;
}

/** With so many in a contest, no rivals are needed; each who comes takes the place of one. */
export const ENOUGH = 60;

export const isOpen = ({ opens, closes }: Board, now: number) => now >= opens && now < closes;

/** Everybody with a score, the best first; of equals, whoever had it first. */
export function ranking(runners: readonly Runner[], now: number): Place[] {
  const people = runners.filter(({ isRival }) => !isRival);
  const rivals = runners.filter(({ isRival }) => isRival).slice(0, Math.max(0, ENOUGH - people.length));
  return [...people, ...rivals]
    .flatMap((runner) => {
      const best = bestOf(runner, now);
      if (!best) return [];
      const [at, score] = best;
      const { uid, vip, isRival } = runner;
      return [{ at, place: { uid, vip, isRival, score } }];
    })
    .sort((a, b) => b.place.score - a.place.score || a.at - b.at)
    .map(({ place }, i) => ({ ...place, rank: i + 1 }));
}

function bestOf({ isRival, results }: Runner, now: number) {
  let best: Result | undefined;
  for (const result of results) {
    const counts = !isRival || result[0] <= now;
    if (counts && result[1] > (best?.[1] ?? 0)) best = result;
  }
  return best;
}

/** Of a player, only the best result is kept. */
export function addResult(
  { runners }: Pick<Board, 'runners'>,
  { uid, vip }: Omit<Runner, 'results'>,
  at: number,
  score: number,
) {
  let runner = runners.find((one) => one.uid === uid);
  if (!runner) {
    runner = { uid, vip, results: [] };
    runners.push(runner);
  }
  if (score > (bestOf(runner, at)?.[1] ?? 0)) runner.results[0] = [at, score];
}
