// The rooms of the game as cards: a painted scene in a golden frame, and beasts that reach out of it.
import type { Node } from '../engine/node';
import { face, group, type Size } from './basics';
import { collage } from './collage';
import { styled, text } from './letters';
import { pill } from './marks';
import { floating, moving } from './moves';
import { clippedToBox, fillBox, inner, once, strokeBox, verticalGradient, wash, withShadow } from './paint';
import { CustomBtn } from './press';
import { ROOMS, type RoomKind } from './roomscenes';
import { sparkleFace } from './surfaces';

/** The frame with its scene. The scene sinks into the edge's colour, so that the title stands on calm ground. */
const cardFace = once((kind: RoomKind, width: number, height: number) => {
  const { edge, scene } = ROOMS[kind];
  const corner = 28;
  return collage(width, height, 34, (ctx) => {
    withShadow(ctx, 'rgba(2,16,44,.6)', 16, 9, () => fillBox(ctx, [0, 9, width, height], corner, edge));
    fillBox(ctx, [0, 0, width, height], corner, verticalGradient(ctx, 0, height, '#fffbe6', '#ffe08a', '#f7b63c'));
    clippedToBox(ctx, inner(width, height, 5), corner - 5, () => {
      scene(ctx, width, height);
      wash(ctx, [0, 0, width, height], verticalGradient(ctx, height * 0.55, height, `${edge}00`, `${edge}d0`, edge));
    });
    strokeBox(ctx, inner(width, height, 6), corner - 6, 'rgba(255,255,255,.55)', 1.5);
  });
});

/** A button as large as a card. The cast breathes; title and subtitle are live texts. */
export class RoomCard extends CustomBtn {
  constructor(kind: RoomKind, size: Size, title: string, subtitle = '', onClick?: () => void) {
    super(onClick);
    const [width, height] = size;
    const { edge, cast } = ROOMS[kind];
    const tall = height > width * 0.85;
    const node = group(size, face(cardFace(kind, width, height), size));
    // a low card has its title at the left, and its cast moves aside
    const unit = tall ? Math.min(width * 1.18, height) : height * 1.28;
    cast.forEach(([make, x, y, part, angle = 0], i) => {
      const one = make(unit * part);
      const [right, up] = tall
        ? [x * width, y * height + height * 0.1]
        : [width * (0.09 + x * 1.27), y * height * 0.9 + 6];
      node.add(one.at(right, up, { angle }));
      moving(one, floating(3 + i, 4.8 + i));
    });
    const letters = tall ? Math.min(54, width * 0.158, height * 0.145) : height * 0.225;
    const label = text(title, letters, {
      style: 'banner',
      maxWidth: width * (tall ? 0.84 : 0.6),
      align: tall ? 0.5 : 0,
    });
    const look = styled('banner', letters);
    label.style = { ...look, strokes: [[edge, letters * 0.3]], depth: [edge, letters * 0.07] };
    const below = subtitle && !tall ? height * 0.08 : 0;
    node.add(label.at(tall ? 0 : -width * 0.435, (tall ? -0.3 : -0.29) * height + below, { name: 'title' }));
    if (subtitle) node.add(subtitleOf(subtitle, size, tall));
    node.add(face(sparkleFace(), [30, 30]).at(width * 0.36, height * 0.36, { name: 'sparkle' }));
    node.addComponent(this);
  }
}

function subtitleOf(words: string, [width, height]: Size, tall: boolean) {
  const size = tall ? 15 : 13;
  const label = text(words, size, { maxWidth: width * 0.7 });
  const field = pill([label.width + 28, size * 1.9], {
    fill: 'rgba(4,20,50,.6)',
    line: 'rgba(190,235,255,.5)',
    lineWidth: 1.5,
  });
  const node: Node = group([field.width, field.height], field, label);
  return node.at(tall ? 0 : field.width / 2 - width * 0.45, -height * (tall ? 0.42 : 0.39), { name: 'subtitle' });
}

/** A room to enter: `roomCard('classic', [342, 372], '经典渔场', '四大海域')`. */
export const roomCard = (kind: RoomKind, size: Size, title: string, subtitle?: string, onClick?: () => void) =>
  new RoomCard(kind, size, title, subtitle, onClick);
