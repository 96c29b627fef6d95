// A line that says which neighbour has caught a boss, while the boss dies.
import { wordsOf } from '#ui';
import { type CaughtFish, isOwn } from '../sea/caught';
import { fishName } from '../sea/fishName';
import { isStar } from '../sea/Spotlight';
import { playerAt } from '../seats/playerAt';
import { sayBeside } from './stageWords';

/** Seconds in which the player reads it. */
const READ = 2.5;

export function tellKiller({ chairId, fishType, node }: CaughtFish) {
  if (!node || isOwn(chairId) || !isStar(fishType)) return;
  const name = playerAt(chairId)?.nickName ?? '';
  sayBeside(wordsOf('boss_killed', [name, fishName(fishType)]), node, READ);
}
