// Builds the badges above the seats.

import type { BadgeColour } from '#core/fish/species';
import { type Item, Node, nodeOf } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, face, glow, moving, popIn, rays, spin } from '#ui';
import { fillCircle, fillEllipse, once, painted, radialGradient, verticalGradient } from '#ui/paint';
import { Badge } from './Badge';
import { BADGE_LASTS, RADIUS } from './badges';
import { passing } from './passing';

/** Light, middle and dark colour of each disc. */
const DISCS = {
  blue: ['#8fe0ff', '#2a84e8', '#0b3a8c'],
  violet: ['#e0a8ff', '#8a3ae0', '#3a1080'],
  red: ['#ffb08a', '#e0402c', '#7a1020'],
  green: ['#c4f58a', '#3aa83a', '#0f4a24'],
  ice: ['#ffffff', '#8ad0f5', '#2a6ab0'],
  gold: ['#fff3b0', '#ffb92e', '#a85c08'],
} as const satisfies Record<BadgeColour, readonly string[]>;

/** The most room for a sum: it reaches a little over the rim at both sides. */
const WIDE = 156;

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

interface BadgeLook {
  readonly size?: number;
  /** The disc belongs to the fish's name: without one, only the amount is shown. */
  readonly isForNames?: true;
  /** The face of the fish. */
  readonly picture?: () => Item;
  /** The badge stays until it is taken away. */
  readonly stays?: boolean;
}

/** A badge with the amount, and the fish's picture or name. */
export const badgePrefab = (colour: BadgeColour, { size = 1, isForNames, picture, stays }: BadgeLook = {}) =>
  prefab(Badge, () => {
    const label = amount(0, 42, { style: 'bigWin', maxWidth: WIDE }).at(0, picture ? -38 : -12);
    const fishName = new Sprite().at(0, 34);
    const light = moving(rays(128, 18, '#fffbe0 #ffe27a #ff9a2e', 0.8), spin(9));
    const disc = new Node().add(light, face(discFace(colour)), fishName);
    if (picture) disc.put(nodeOf(picture()).at(0, 26));
    const content = new Node().add(glow(110, '255,200,80', 0.7), disc, label).place({ scale: size });
    const node = new Node().add(content);
    return {
      node: stays ? moving(node, popIn(), { loop: false }) : passing(node, BADGE_LASTS),
      label,
      fishName,
      cycleBg: isForNames && disc,
    };
  });
