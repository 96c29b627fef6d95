// How to ask the service of the channel, which knows players' ages and what they may pay.
import { md5 } from 'js-md5';

/** The name of this game at the service. */
export const GAME = 'tqv';

/** The signature of a request, by which the service knows that it comes from the game. Both know the salt. */
export const signatureOf = (salt: string, ...facts: (string | number)[]) =>
  md5(GAME + facts.join('') + md5(GAME + salt).toUpperCase());
