// Builds the invitation to the warhead room. It stands where the table's news run, between the buttons at the right and the
// balance of the lower seat.
import type { Node } from '#engine/node';
import { built } from '#engine/prefab';
import { button, closeButton, group, icon, rowGround, styled, text } from '#ui';
import { RoomInvitation } from './RoomInvitation';
import { SystemMessageNode } from './SystemMessageNode';

/** Not higher than this: the badge of the lower seat and the banner of its tickets reach up to it. */
const SIZE = [208, 118] as const;
const WORDS = { ...styled('ink', 19), lineHeight: 1.15 };

export const invitation = (strip: Node) =>
  built(RoomInvitation, (it) => {
    const panel = group(
      SIZE,
      rowGround(SIZE, 'ready'),
      icon('warheadGold', 40).at(-80, 27),
      text('todayBomb_invite', 19, { style: WORDS, maxWidth: 154 }).at(18, 27),
      button('green', 'broadcast_go', () => it.go(), [130, 42, 20]).at(-29, -25, { name: 'btn_goNow' }),
      closeButton(() => it.ignore(), 19).at(71, -25, { name: 'btn_hl' }),
    );
    const node = group(SIZE, panel.place({ active: false }));
    return { node, panel, news: strip.get(SystemMessageNode)! };
  }).node;
