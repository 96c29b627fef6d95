// Which contest the player has signed up for, and which one is played at this table.
import { room } from '#core/player/room';
import { platform } from '#engine/platform';
import { CONTESTS, type ContestKind } from './contestKinds';

const SIGNED_UP = 'contest';

export const noteSignUp = ({ type }: ContestKind) => platform.storage.setItem(SIGNED_UP, String(type));

/** The contest that the player has signed up for last, among those whose shots cost gold, or among the others. */
export function playedContest(costsGold: boolean): ContestKind {
  const alike = CONTESTS.filter((one) => one.costsGold === costsGold);
  return alike.find(({ type }) => String(type) === platform.storage.getItem(SIGNED_UP)) ?? alike[0]!;
}

/** The contest that is played at this table, if any. */
export function contestHere() {
  if (room.checkBigAwardArena()) return playedContest(true);
  return room.checkAllPeopleArena() ? playedContest(false) : undefined;
}
