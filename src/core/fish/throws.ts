// What players can throw at each other. Pure data, which the server reads, too.

/** Price of a throw: in magic stones in the energy room, in gold everywhere else. */
export const MAGIC_PRICE = 200;
/** How many things can be thrown. There are as many faces to send. */
export const KINDS = 8;
