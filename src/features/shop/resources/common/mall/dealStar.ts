// The red star on the corner of what is a bargain.
import { face, group, text } from '#ui';
import { type Ctx, type Fill, once, painted, verticalGradient, withShadow } from '#ui/paint';

function jagged(ctx: Ctx, radius: number, fill: Fill) {
  ctx.fillStyle = fill;
  ctx.beginPath();
  for (let i = 0; i < 28; i++) {
    const direction = (i / 28) * Math.PI * 2;
    const reach = i % 2 ? radius * 0.87 : radius;
    ctx.lineTo(Math.cos(direction) * reach, Math.sin(direction) * reach);
  }
  ctx.fill();
}

const starFace = once(() =>
  painted(80, 80, 8, (ctx) => {
    ctx.translate(40, 40);
    withShadow(ctx, 'rgba(60,0,0,.5)', 5, 3, () => jagged(ctx, 39, '#ffe27a'));
    jagged(ctx, 35, verticalGradient(ctx, -36, 36, '#ff7a5c', '#e02a3a', '#b0102c'));
  }),
);

/** It says in small letters what the large ones below them mean. */
export const dealStar = (what: string, much: string) =>
  group(
    [80, 80],
    face(starFace()),
    text(what, 18, { style: 'white', maxWidth: 54 }).at(0, 12),
    text(much, 25, { style: 'gold', maxWidth: 60 }).at(0, -11),
  );
