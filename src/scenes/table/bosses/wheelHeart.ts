// The middle of a boss's prize wheel: the multiple.
import { Node } from '#engine/node';
import { text } from '#ui';

/** As it stands there. */
export const multipleText = (multiple: number) => `×${multiple}`;

export function wheelHeart(multiple = '') {
  const label = text(multiple, 54, { style: 'bigWin', maxWidth: 116 });
  return { node: new Node().add(label), label };
}
