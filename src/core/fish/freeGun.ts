// What client and server know of the free gun that a caught turtle brings.

/** Seconds for which it fires. */
export const GUN_FIRES = 20;
/** Its shots: as many as a finger that stays down fires in that time. */
export const GUN_SHOTS = 200;
