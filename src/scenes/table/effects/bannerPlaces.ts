// Who comes and what he is called: both have a place of their own on the banners across the sea, between the buttons at
// its sides. So no claw, tail or flag lies on a word.

/** The middle of the figure's field, and its size. */
export const FACE = -318;
export const FIELD = [290, 280] as const;
export const LARGE = [290, 330] as const;

/** The middle of the words, and how much room they have. */
export const WORDS = { x: 172, width: 580 } as const;
