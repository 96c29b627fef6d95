// A short run only shows that a measurement still works; its numbers mean nothing.
const isShort = !!process.env.SHORT;

/** How often something is measured, or for how long. */
export const times = (usual, short = 1) => (isShort ? short : usual);
