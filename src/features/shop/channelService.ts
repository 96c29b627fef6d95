// How the channel's service is asked, which knows how old players are and what they may pay.
import { md5 } from 'js-md5';

/** The game's name there. */
export const GAME = 'tqv';

/** Proves that a question about these facts comes from the game; the service knows the salt, too. */
export const signatureOf = (salt: string, ...facts: (string | number)[]) =>
  md5(GAME + facts.join('') + md5(GAME + salt).toUpperCase());
