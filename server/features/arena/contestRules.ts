// What follows from the row of a contest: where it is played, what a rank wins, and what is added to points.

import { GameTypeId } from '#core/player/room';
import { refuseTwins } from '#engine/twins';
import { CONTESTS, type ContestKind } from '#features/arena/contestKinds';

for (const number of ['type', 'listType', 'mark'] as const) {
  refuseTwins(
    CONTESTS.map((kind) => [`Contest ${kind.title}`, kind[number]]),
    (taken) => `have the ${number} ${taken}`,
  );
}

/** Contests of a kind are played in rooms of a kind. */
export const roomOf = ({ costsGold }: ContestKind) =>
  costsGold ? GameTypeId.bigAwardArena : GameTypeId.allPeopleArena;

export const bandOf = ({ bands }: ContestKind, rank: number) =>
  bands.find(({ minRank, maxRank }) => rank >= minRank && rank <= maxRank);

/** Earlier matches beyond these add nothing. */
const MOST_REPEATS = 10;
/** Percent on the points of the all-player contest: one for each earlier match of the day. */
export const repeatPercent = (tries: number) => Math.min(MOST_REPEATS, tries - 1);
