// What client and server know of the free gun that a caught turtle brings.

/** Seconds for which it fires. */
export const GUN_FIRES = 20;
