// Builds a notice that may count down.
import type { Item } from '#engine/node';
import { box, column, group, icon, moving, type PictureName, pill, row, text, wobble } from '#ui';

const SIZE = [600, 352] as const;

/**
 * Puts the picture on the left and the message above the countdown beside it; the caller places
 * its own items. The message and the countdown come back empty, for the component to fill.
 */
export function timedNotice(
  title: string,
  picture: PictureName | (string & {}),
  items: readonly Item[],
  close: () => void,
) {
  const msgContent = text('', 22, { wrap: 346 });
  const countdownLabel = text('', 24, { style: 'gold' });
  const words = row(8, [text('autoExitMs', 18), countdownLabel]);
  // Hidden at first, so a notice without a countdown shows its message alone. Whoever fills
  // countdownLabel has to switch this on too.
  const countdownNode = group([340, 38], pill([340, 38]), words).place({ active: false });
  const art = moving(icon(picture, 112), wobble(6, 2.4)).at(-196, 26);
  const node = box(title, [art, column(14, [msgContent, countdownNode]).at(92, 26), ...items], close, SIZE);
  return { node, msgContent, countdownNode, countdownLabel };
}
