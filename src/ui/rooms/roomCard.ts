// The rooms of the game as cards: their sea in a golden frame, and beasts that reach out of it.
import { clamp } from '#engine/geometry';
import { face, group, type Size } from '../basics';
import { collage } from '../collage';
import { styled, text } from '../letters';
import { onField, sparkle } from '../marks';
import { floating, moving } from '../moves';
import { clippedToBox, fillBox, inner, once, strokeBox, verticalGradient, wash, withShadow } from '../paint';
import { CustomBtn } from '../press';
import { paintSea } from '../sea/backdrop';
import { SEA_HEIGHT, SEA_WIDTH } from '../sea/water';
import { ROOMS, type Room, type RoomKind } from './roomLooks';

/** The part of a card that the height of its sea takes: the ground lies below the title. */
const DEEP = 0.94;

/** The frame with its sea, which sinks into the edge's colour, so that the title stands on calm ground. */
const cardFace = once((kind: RoomKind, width: number, height: number) => {
  const { edge, sea, from = 0, only }: Room = ROOMS[kind];
  const corner = 28;
  return collage(width, height, 34, (ctx) => {
    withShadow(ctx, 'rgba(2,16,44,.6)', 16, 9, () => fillBox(ctx, [0, 9, width, height], corner, edge));
    fillBox(ctx, [0, 0, width, height], corner, verticalGradient(ctx, 0, height, '#fffbe6', '#ffe08a', '#f7b63c'));
    clippedToBox(ctx, inner(width, height, 5), corner - 5, () => {
      const scale = (height * DEEP) / SEA_HEIGHT;
      const seen = width / scale;
      const middle = SEA_WIDTH / 2 + from;
      ctx.save();
      ctx.scale(scale, scale);
      ctx.translate(-clamp(middle - seen / 2, 0, SEA_WIDTH - seen), 0);
      paintSea(ctx, sea, only);
      ctx.restore();
      wash(ctx, [0, 0, width, height], verticalGradient(ctx, height * 0.55, height, `${edge}00`, `${edge}d0`, edge));
    });
    strokeBox(ctx, inner(width, height, 6), corner - 6, 'rgba(255,255,255,.55)', 1.5);
  });
});

/** A card to look at. The cast breathes; title and subtitle are live texts. */
export function roomPicture(kind: RoomKind, size: Size, title: string, subtitle = '') {
  const [width, height] = size;
  const tall = height > width * 0.81; // a low card has its title at the left, and its cast moves aside
  const node = group(size, face(cardFace(kind, width, height), size), ...castOf(kind, size, tall));
  const label = titleOf(kind, title, size, tall);
  const roomForSubtitle = subtitle ? 0.07 : 0;
  if (tall) node.add(label.at(0, -0.3 * height));
  else node.add(label.at(-width * 0.435, (roomForSubtitle - 0.28) * height));
  if (subtitle) node.add(subtitleOf(subtitle, size, tall));
  return node.add(sparkle(15).at(width * 0.36, height * 0.36, { name: 'sparkle' }));
}

/** The same as a button. */
export class RoomCard extends CustomBtn {
  constructor(kind: RoomKind, size: Size, title: string, subtitle?: string, onClick?: () => void) {
    super(onClick);
    roomPicture(kind, size, title, subtitle).addComponent(this);
  }
}

/** How far beasts reach out of a card at its sides, where the next card begins. */
const REACH = 8;

/** The letters of a tall card's title. */
const titleSize = ([width, height]: Size) => Math.min(54, width * 0.158, height * 0.145);

function castOf(kind: RoomKind, card: Size, tall: boolean) {
  const [width, height] = card;
  const unit = tall ? Math.min(width * 1.3, height) : Math.min(width * 0.8, height * 1.28);
  const apart = Math.max(1, height / width); // on a slender card they stand one above the other
  const title = titleSize(card) * 0.6 - 0.3 * height;
  return ROOMS[kind].cast.map(([make, x, y, part, angle = 0], i) => {
    const size = unit * part;
    const within = width / 2 - 4 - size / 2;
    const actor = make(size).place({ angle });
    if (tall) {
      const right = clamp(x * width, -within - REACH, within + REACH);
      actor.at(right, Math.max((y * apart + 0.1) * height, title + size * 0.42));
    } else {
      actor.at(Math.min((0.09 + x * 1.27) * width, within), y * height * 0.9 + 6);
    }
    return moving(actor, floating(3 + i, 4.8 + i));
  });
}

function titleOf(kind: RoomKind, words: string, card: Size, tall: boolean) {
  const [width, height] = card;
  const size = tall ? titleSize(card) : Math.min(height * 0.25, width * 0.13);
  const { edge } = ROOMS[kind];
  const style = { ...styled('banner', size), strokes: [[edge, size * 0.3]], depth: [edge, size * 0.07] } as const;
  const fitting = tall ? { maxWidth: width * 0.86 } : { maxWidth: width * 0.8, align: 0 };
  return text(words, size, { style, ...fitting }).place({ name: 'title' });
}

function subtitleOf(words: string, [width, height]: Size, tall: boolean) {
  const node = onField(text(words, 18, { maxWidth: width * 0.86 }), 32);
  return node.at(tall ? 0 : node.width / 2 - width * 0.45, -height * (tall ? 0.42 : 0.39), { name: 'subtitle' });
}

/** A room to enter: `roomCard('classic', [342, 372], '经典渔场', '四大海域')`. */
export const roomCard = (kind: RoomKind, size: Size, title: string, subtitle?: string, onClick?: () => void) =>
  new RoomCard(kind, size, title, subtitle, onClick);
