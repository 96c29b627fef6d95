// Builds the invitation to the warhead room. It stands where the table's news run, between the buttons at the right and the
// balance of the lower seat.
import type { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { button, closeButton, group, icon, rowGround, text } from '#ui';
import { RoomInvitation } from './RoomInvitation';
import { SystemMessageNode } from './SystemMessageNode';

const SIZE = [208, 72] as const;

export const invitation = (strip: Node) =>
  prefab(RoomInvitation, (it) => {
    const panel = group(
      SIZE,
      rowGround(SIZE, 'ready'),
      icon('warheadGold', 28).at(-84, 17),
      text('todayBomb_invite', 19, { style: 'ink', maxWidth: 160 }).at(14, 17),
      button('green', 'broadcast_go', () => void it.go(), [130, 32, 19]).at(-20, -15, { name: 'btn_goNow' }),
      closeButton(() => it.ignore(), 16).at(78, -15, { name: 'btn_hl' }),
    );
    const node = group(SIZE, panel.place({ active: false }));
    return { node, panel, news: strip.get(SystemMessageNode)! };
  })().node;
