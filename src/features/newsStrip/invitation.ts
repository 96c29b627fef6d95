// Builds the invitation to the warhead room. It is as narrow as the buttons at the right, and stands between them and the balance
// of the lower seat: fish there can hardly be hit.
import type { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { button, closeButton, group, icon, rowGround, text } from '#ui';
import { RoomInvitation } from './RoomInvitation';
import { SystemMessageNode } from './SystemMessageNode';

const SIZE = [104, 160] as const;

export const invitation = (strip: Node) =>
  prefab(RoomInvitation, (it) => {
    const panel = group(
      SIZE,
      rowGround(SIZE, 'ready'),
      icon('warheadGold', 32).at(-14, 58),
      text('todayBomb_invite', 17, { style: 'ink', wrap: 96, maxWidth: 96 }).at(0, 8),
      button('green', 'broadcast_go', () => void it.go(), [92, 36, 19]).at(0, -54, { name: 'btn_goNow' }),
      closeButton(() => it.ignore(), 16).at(34, 61, { name: 'btn_hl' }),
    );
    const node = group(SIZE, panel.place({ active: false }));
    return { node, panel, news: strip.get(SystemMessageNode)! };
  })().node;
