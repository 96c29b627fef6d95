// Builds the invitation to the warhead room. It stands where the table's news run, between the buttons at the right and the
// balance of the lower seat.
import type { Node } from '../../engine/node';
import { prefab } from '../../engine/prefab';
import { button, closeButton, group, pill, text } from '../../ui';
import { RoomInvitation } from './RoomInvitation';
import { SystemMessageNode } from './SystemMessageNode';

/** Not higher than this: the badge of the lower seat and the banner of its tickets reach up to it. */
const SIZE = [176, 118] as const;

export const invitation = (strip: Node) =>
  prefab(RoomInvitation, (it) => {
    const panel = group(
      SIZE,
      pill(SIZE, { fill: '#a01c3c', line: '#ffd764', lineWidth: 2, radius: 18 }),
      text('todayBomb_invite', 18, { wrap: 160 }).at(0, 22),
      button('yellow', 'broadcast_go', () => void it.go(), [96, 42, 20]).at(-34, -34, { name: 'btn_goNow' }),
      closeButton(() => it.ignore(), 19).at(61, -34, { name: 'btn_hl' }),
    );
    const node = group(SIZE, panel.place({ active: false }));
    return { node, panel, news: strip.get(SystemMessageNode)! };
  })().node;
