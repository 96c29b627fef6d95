// Says close to a weapon that a neighbour has won whose it is, from the catch on.
import { text, wordsOf } from '#ui';
import { playerAt } from '../seats/playerAt';

const LETTERS = 34;
const MAX_WIDTH = 380;

/** `words` have a place for the winner's name. */
export const whose = (chairId: number, words: string) =>
  text(wordsOf(words, [playerAt(chairId)?.nickName ?? '']), LETTERS, { style: 'banner', maxWidth: MAX_WIDTH });
