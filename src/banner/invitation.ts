// How the table is invited to the warhead room: where its news run, over the card of the task.
import type { Node } from '../engine/node';
import { prefab } from '../engine/prefab';
import { button, group, icon, pill, text } from '../ui';
import { RoomInvitation } from './RoomInvitation';
import { SystemMessageNode } from './SystemMessageNode';

const SIZE = [362, 68] as const;

export const invitation = (strip: Node) =>
  prefab(RoomInvitation, (it) => {
    const panel = group(
      SIZE,
      pill(SIZE, { fill: '#a01c3c', line: '#ffd764', lineWidth: 2, radius: 18 }),
      icon('bomb', 40).at(-155, 0),
      text('todayBomb_invite', 15, { align: 0, wrap: 118 }).at(-132, 0),
      button('yellow', 'broadcast_go', () => void it.go(), [98, 46, 19]).at(39, 2, { name: 'btn_ljqw' }),
      button('blue', 'broadcast_ignore', () => it.ignore(), [76, 46, 19]).at(132, 2, { name: 'btn_hl' }),
    );
    const node = group(SIZE, panel.place({ active: false }));
    return { node, panel, news: strip.get(SystemMessageNode)! };
  })().node;
