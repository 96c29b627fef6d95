// Builds the cards of the rooms and the row of rewards below them.

import { kindOf } from '#core/rooms/roomArt';
import type { Item } from '#engine/node';
import { built, prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { buttonLook, CustomBtn3, face, group, icon, onField, pressable, roomCard, row, type Size, text } from '#ui';
import { fillBox, inner, once, painted, verticalGradient, withShadow } from '#ui/paint';
import { ROW_COLOURS, redTagFace, SHADOW } from '#ui/surfaces';
import { OneRoomBtn } from './OneRoomBtn';
import { PropLayout, type RewardSlot } from './PropLayout';

/** The size of the cards, the same in all lists, so that the picture of each room is painted only once. */
const CARD: Size = [396, 428];

/** The gold or the cannon that a room asks for, on a dark field. */
function need(thing: Item) {
  const label = text('', 19, { style: 'white' });
  return { node: onField(row(6, [thing, label]), 36), label };
}

function smallCannon() {
  return group([30, 26], icon('cannonStarter', 34).place({ angle: -52 }));
}

/** The button for the list of tables. It stays green when it can't be pressed, since the whole card is grey then. */
function seatButton() {
  const words = text('room_select', 21, { style: 'white', maxWidth: 88 });
  return buttonLook('green', words, [108, 44]).addComponent(new CustomBtn3());
}

/** The card of a room. With `seats`, it has a button for the list of tables. */
export const roomButton = (roomId: number, seats = false) =>
  built(OneRoomBtn, () => {
    const card = roomCard(kindOf(roomId) ?? 'classic', CARD, `room_${roomId}`);
    const { node: timesNode, label: timesLabel } = need(icon('coin', 26));
    const { node: cannonNode, label: cannonLabel } = need(smallCannon());
    const needs = row(10, [cannonNode, timesNode]).at(0, CARD[1] * -0.368);
    needs.setAnchor(0.5, 1); // the field grows downwards, away from the title
    card.node.add(needs);
    const selectBtn = seats ? seatButton() : undefined;
    if (selectBtn) card.node.put(selectBtn).at(CARD[0] / 2 - 66, CARD[1] / 2 - 34);
    return { node: card, roomId, card, needs, timesNode, timesLabel, cannonNode, cannonLabel, selectBtn };
  });

// ── rewards ──

/** The size of a reward. */
const SLOT: Size = [70, 70];

/** The mark on the corner of a special reward. */
function mark(words: string) {
  const label = text(words, 13, { style: 'white', maxWidth: 68 });
  const size = [label.width + 15, 27] as const;
  return group(size, face(redTagFace(size[1]), size), label).at(14, 32);
}

/** The ground of a reward; that of the best ones is golden. */
export const slotFace = once((state: keyof typeof ROW_COLOURS) => {
  const [light, dark, border] = ROW_COLOURS[state];
  const [width, height] = SLOT;
  return painted(width, height, 14, (ctx) => {
    const colour = state === 'ready' ? 'rgb(255,214,90)' : SHADOW;
    withShadow(ctx, colour, 7, state === 'ready' ? 0 : 3, () => fillBox(ctx, [0, 0, width, height], 18, border));
    fillBox(ctx, inner(width, height, 3), 15, verticalGradient(ctx, 0, height, light, dark));
  });
});

function rewardSlot(): RewardSlot {
  const icon = new Sprite(undefined, [54, 54]);
  const golden = face(slotFace('ready'));
  const marks = [mark('room_rare'), mark('room_exclusive')] as const;
  return { node: group(SLOT, face(slotFace('open')), golden, icon, ...marks), icon, golden, marks };
}

export const rewardStrip = prefab(PropLayout, (strip) => {
  const slots = Array.from({ length: 4 }, rewardSlot);
  const words = text('common_more', 18, { style: 'white', maxWidth: 58 });
  const moreBtn = pressable(buttonLook('blue', words, SLOT), () => strip.popRoom()).node;
  return { node: row(12, [...slots.map(({ node }) => node), moreBtn]), slots, moreBtn };
});
