// Where the banners across the sea show who comes, and what he is called.

/** x of the figure's middle. */
export const FACE = -318;
/** Width and height of the field that it fills. */
export const FIELD = [290, 280] as const;
/** The same on the banners of the glacier, which are higher. */
export const LARGE = [290, 330] as const;

/** The middle of the words, and how much room they have. */
export const WORDS = { x: 172, width: 580 } as const;
