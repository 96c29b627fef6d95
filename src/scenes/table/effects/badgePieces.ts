// Builds the badges above the seats.

import type { BadgeColour } from '#core/fish/species';
import { type Item, Node, nodeOf } from '#engine/node';
import { prefab } from '#engine/prefab';
import { face as faceOf, moving, pill, popIn, rays, spin, text } from '#ui';
import { fillCircle, fillEllipse, once, painted, radialGradient, verticalGradient } from '#ui/paint';
import { Badge, DISC, PLATE, SUMS } from './Badge';
import { passing } from './passing';
import { SOLID } from './places';

/** Light, middle and dark colour of each disc. */
const DISCS = {
  blue: ['#8fe0ff', '#2a84e8', '#0b3a8c'],
  violet: ['#e0a8ff', '#8a3ae0', '#3a1080'],
  red: ['#ffb08a', '#e0402c', '#7a1020'],
  green: ['#c4f58a', '#3aa83a', '#0f4a24'],
  ice: ['#ffffff', '#8ad0f5', '#2a6ab0'],
  gold: ['#fff3b0', '#ffb92e', '#a85c08'],
} as const satisfies Record<BadgeColour, readonly string[]>;

/** Radius of the disc, as it is painted. */
const RADIUS = 74;
const TAIL = { width: 34, height: 20 };
const GROUND = { fill: 'rgba(6,28,66,.8)', line: 'rgba(206,226,248,.75)', lineWidth: 2.5, radius: 26 };
/** The winner's name, above his sum. */
const NAME = { size: 26, y: 20, maxWidth: 200 };
const SUM_Y = -13;
/** What he has won beside it. */
const BESIDE = { size: 24, y: -46, maxWidth: 260 };
/** Size of the face: crowns and feathers reach over the rim. */
const LEANS_OUT = 1.15;

export const discFace = once((colour: BadgeColour) =>
  painted(RADIUS * 2, RADIUS * 2, 6, (ctx) => {
    ctx.translate(RADIUS, RADIUS);
    fillCircle(ctx, 0, 0, RADIUS, '#5a2a00');
    fillCircle(ctx, 0, 0, RADIUS - 2, verticalGradient(ctx, -RADIUS, RADIUS, '#fff6c0', '#ffc23d', '#c06a0c'));
    fillCircle(ctx, 0, 0, RADIUS - 13, '#5a2a00');
    fillCircle(ctx, 0, 0, RADIUS - 15, radialGradient(ctx, 0, -20, 4, RADIUS, ...DISCS[colour]));
    for (let i = 0; i < 16; i++) {
      const direction = (i / 16) * Math.PI * 2;
      const [x, y] = [Math.cos(direction) * (RADIUS - 7.5), Math.sin(direction) * (RADIUS - 7.5)];
      fillCircle(ctx, x, y, 3.6, i % 2 ? '#fff' : '#ff5a6a');
    }
    fillEllipse(ctx, 0, -34, 36, 15, 'rgba(255,255,255,.28)');
  }),
);

/** It points from the plate upwards, to the winner's cannon. */
const tailFace = once(() =>
  painted(TAIL.width, TAIL.height, 2, (ctx) => {
    const { width, height } = TAIL;
    ctx.beginPath();
    ctx.moveTo(0, height);
    ctx.lineTo(width / 2, 2);
    ctx.lineTo(width, height);
    ctx.fillStyle = GROUND.fill;
    ctx.fill();
    ctx.strokeStyle = GROUND.line;
    ctx.lineWidth = GROUND.lineWidth;
    ctx.stroke();
  }),
);

const disc = (colour: BadgeColour) => faceOf(discFace(colour)).place({ name: SOLID });

interface BadgeLook {
  /** The face of the fish. */
  readonly picture?: () => Item;
  /** The badge stays until it is taken away. */
  readonly stays?: boolean;
}

/** A plate with the name of the winner and the amount, and what stands before them. */
export function badgeWith(cycleBg: Node, ground = GROUND) {
  const plate = pill([PLATE, PLATE], ground); // it grows with the words
  const tail = plate.put(faceOf(tailFace()));
  const winner = text('', NAME.size, { style: 'white', align: 0, maxWidth: NAME.maxWidth }).at(0, NAME.y);
  const label = text('', 0, { style: SUMS.own, align: 0 }).at(0, SUM_Y);
  const beside = text('', BESIDE.size, { style: 'gold', align: 0, maxWidth: BESIDE.maxWidth }).at(0, BESIDE.y);
  return {
    content: new Node().add(plate, cycleBg, winner, label, beside),
    plate,
    tail,
    winner,
    label,
    beside,
    cycleBg,
  };
}

/** The same with the face of the fish. */
export const badgePrefab = (colour: BadgeColour, { picture, stays }: BadgeLook = {}, type: new () => Badge = Badge) =>
  prefab(type, () => {
    const light = moving(rays(128, 18, '#fffbe0 #ffe27a #ff9a2e', 0.8), spin(9));
    const face = new Node().place({ scale: LEANS_OUT });
    if (picture) face.put(nodeOf(picture()));
    const cycleBg = new Node().add(light, disc(colour), face).place({ scale: DISC / 2 / RADIUS });
    const parts = badgeWith(cycleBg);
    const node = new Node().add(parts.content);
    return {
      node: stays ? moving(node, popIn(), { loop: false }) : passing(node, 2.8),
      ...parts,
      light,
      face,
    };
  });
