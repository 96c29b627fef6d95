// How the table is invited to the warhead room: where its news run.
import type { Node } from '../engine/node';
import { prefab } from '../engine/prefab';
import { button, group, icon, pill, text } from '../ui';
import { RoomInvitation } from './RoomInvitation';
import { SystemMessageNode } from './SystemMessageNode';

const SIZE = [212, 106] as const;

export const invitation = (strip: Node) =>
  prefab(RoomInvitation, (it) => {
    const panel = group(
      SIZE,
      pill(SIZE, { fill: '#a01c3c', line: '#ffd764', lineWidth: 2, radius: 18 }),
      icon('bomb', 30).at(-88, 27),
      text('todayBomb_invite', 16, { align: 0, wrap: 176 }).at(-72, 27),
      button('yellow', 'broadcast_go', () => void it.go(), [104, 42, 19]).at(-48, -25, { name: 'btn_goNow' }),
      button('blue', 'broadcast_ignore', () => it.ignore(), [88, 42, 19]).at(54, -25, { name: 'btn_hl' }),
    );
    const node = group(SIZE, panel.place({ active: false }));
    return { node, panel, news: strip.get(SystemMessageNode)! };
  })().node;
