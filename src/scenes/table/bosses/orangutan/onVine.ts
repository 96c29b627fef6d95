// The orangutan hangs on a vine, which runs up from his fist, out of the picture.
import { Node } from '#engine/node';
import { icon } from '#ui';

/** The middle of the vine, and where it leaves his fist, from his own middle; in parts of his width, as all here. */
const FIST = { x: 0.361, y: 0.41 };
/** The length of a piece. */
const PIECE = 0.559;
/** So many of them reach beyond the picture, however low he hangs. */
const PIECES = 5;

const vine = (width: number) =>
  Array.from({ length: PIECES }, (_, i) =>
    icon('vine', width * PIECE).at(width * FIST.x, width * (FIST.y + PIECE * (i + 0.5))),
  );

/** His figure, with the vine behind it. */
export const onVine = (figure: Node) => new Node().add(...vine(figure.width), figure);
