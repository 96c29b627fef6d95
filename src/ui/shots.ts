// What leaves a cannon: bullets, and nets that open where these hit.
import { quadOut } from '#engine/ease';
import { fadeOut, leave, parallel, scaleTo, sequence } from '#engine/motion';
import { pictureFrom, rowsFrom } from '#engine/picture';
import { platform } from '#engine/platform';
import { face } from './basics';
import { type CannonName, weaponOf } from './cannons';
import NETS from './cast/nets/net.webp';
import { fillCircle, fillPath, once, painted, radialGradient, verticalGradient } from './paint';

const FILES = import.meta.glob<string>('./cast/cannons/*Shot.webp', {
  eager: true,
  import: 'default',
  query: '?url',
});

/** As it was modelled, its nose at the top. */
export const bulletFace = (name: CannonName) => pictureFrom(FILES[`./cast/cannons/${name}Shot.webp`]!, 40, 60);

/** A bullet that flies upwards; its place is the tip. */
export function bullet(name: CannonName = 'starter') {
  const shot = face(bulletFace(name));
  shot.setAnchor(0.5, 0.86);
  return shot;
}

/** The rounds that follow a shot of the free gun: how many, how far apart, and how far from the middle, one barrel after the other. */
const ROUNDS = { count: 5, apart: 25, aside: [-12, 11, -2, 13, -9] } as const;
const FOLLOWS = [40, ROUNDS.count * ROUNDS.apart] as const;

const roundsFace = once(() =>
  painted(...FOLLOWS, 8, (ctx) => {
    const { count, apart, aside } = ROUNDS;
    for (let i = 0; i < count; i++) {
      const [x, y] = [FOLLOWS[0] / 2 + aside[i % aside.length]!, 8 + i * apart];
      const drop = (half: number, end: number) => {
        const [left, right, top, low] = [x - half, x + half, y - half, y + half];
        return `M${x} ${top} C${right} ${top} ${right} ${low} ${x} ${y + end} C${left} ${low} ${left} ${top} ${x} ${top}`;
      };
      fillPath(
        ctx,
        drop(11, 46),
        verticalGradient(ctx, y, y + 46, '#e8480e', 'rgba(255,90,10,.7)', 'rgba(255,110,20,0)'),
      );
      fillPath(ctx, drop(7.5, 30), verticalGradient(ctx, y - 6, y + 26, '#fffbd0', '#ffd23d', '#ff9a1e'));
    }
  }),
);

/** Those rounds, one picture for all. They follow the place of the node, upwards. */
export function rounds() {
  const follow = face(roundsFace());
  follow.setAnchor(0.5, 1);
  return follow;
}

/** The points of the fire there: how many, and how far they and the notches between them reach. */
const POINTS = 12;
const REACHES = [1, 0.42, 0.78, 0.42];

const sparksFace = once(() => {
  const radius = 50;
  return painted(radius * 2, radius * 2, 0, (ctx) => {
    ctx.translate(radius, radius);
    const star = (size: number) =>
      Array.from({ length: POINTS * 2 }, (_, i) => {
        const reach = size * REACHES[i % REACHES.length]!;
        const way = (i * Math.PI) / POINTS;
        return `${i ? 'L' : 'M'}${Math.cos(way) * reach} ${Math.sin(way) * reach}`;
      }).join(' ');
    const light = ['rgba(255,170,50,.8)', 'rgba(255,130,30,.3)', 'rgba(255,110,20,0)'];
    fillCircle(ctx, 0, 0, radius, radialGradient(ctx, 0, 0, radius * 0.3, radius, ...light));
    fillPath(ctx, star(radius * 0.96), radialGradient(ctx, 0, 0, 0, radius, '#ffd23d', '#ff8a1c', '#f2540e'));
    fillPath(ctx, star(radius * 0.62), radialGradient(ctx, 0, 0, 0, radius * 0.6, '#ffffff', '#fffbd0', '#ffe27a'));
  });
});

/** Where the free gun hits. They leave by themselves. */
export function sparks(size: number) {
  const flash = face(sparksFace(), [size, size]).place({ scale: 0.4, angle: platform.random() * 360 });
  flash.run(sequence(scaleTo(0.06, 1.1, 1.1, quadOut), parallel(scaleTo(0.16, 0.75), fadeOut(0.16)), leave()));
  return flash;
}

/** Pictures of a net, side by side on their sheet. */
const STAGES = 4;
/** A net of rope, as it was modelled: from wide open to tied up. It is pale, and dyed in the colour of its cannon. */
export const netStages = once(() => rowsFrom(NETS, STAGES, STAGES, 128, 128));

/** The colour that tints the net of a cannon. */
export function netDye(name: CannonName) {
  const [red = 0, green = 0, blue = 0] = weaponOf(name).net.split(',').map(Number);
  return (red << 16) | (green << 8) | blue;
}

/** The net of a cannon, wide open. */
export function net(name: CannonName = 'starter', radius = 50) {
  const it = face(netStages()[0]!, [radius * 2, radius * 2]);
  it.tint = netDye(name);
  return it;
}
