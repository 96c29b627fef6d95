// What players throw at each other. Pure data: the server reads it, too.

/** Of one throw: magic stones in the energy room, gold everywhere else. */
export const MAGIC_PRICE = 200;
/** Things to throw, and as many faces to make. */
export const KINDS = 8;
