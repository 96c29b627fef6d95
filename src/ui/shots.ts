// What leaves a cannon: bullets, and nets of light that open where these hit.
import { quadOut } from '../engine/ease';
import { DEGREE } from '../engine/geometry';
import { call, delay, fadeTo, parallel, scaleTo, sequence } from '../engine/motion';
import type { Node } from '../engine/node';
import { pictureFrom } from '../engine/picture';
import { face } from './basics';
import { type CannonName, weaponOf } from './cannons';
import { fillCircle, once, painted, radialGradient, withShadow } from './paint';

const FILES = import.meta.glob<string>('./cast/cannons/*Shot.webp', {
  eager: true,
  import: 'default',
  query: '?url',
});

/** As it was modelled, its nose at the top. */
const [WIDE, HIGH] = [40, 60];

export const bulletFace = (name: CannonName) => pictureFrom(FILES[`./cast/cannons/${name}Shot.webp`]!, WIDE, HIGH);

/** A bullet that flies upwards; its place is the tip. */
export function bullet(name: CannonName = 'starter') {
  const shot = face(bulletFace(name));
  shot.setAnchor(0.5, 0.86);
  return shot;
}

const netOf = once((light: string, knot: string) => {
  const radius = 64;
  const [threads, twist, steps] = [12, 105, 14];
  const point = (direction: number, distance: number) =>
    [Math.cos(direction * DEGREE) * distance, Math.sin(direction * DEGREE) * distance] as const;
  return painted(radius * 2, radius * 2, 12, (ctx) => {
    const knots = Array.from({ length: threads }, (_, i) => (i * 360) / threads);
    // threads that wind outwards both ways cross in diamonds, as in a real net
    const mesh = new Path2D();
    for (const start of knots) {
      for (const way of [-1, 1]) {
        mesh.moveTo(...point(start, radius * 0.12));
        for (let i = 1; i <= steps; i++) {
          const out = i / steps;
          mesh.lineTo(...point(start + way * twist * out, radius * (0.12 + 0.88 * out ** 1.25)));
        }
      }
    }
    const rim = new Path2D();
    rim.arc(0, 0, radius, 0, Math.PI * 2);
    const draw = (colour: string, thread: number, edge: number) => {
      ctx.strokeStyle = colour;
      ctx.lineWidth = thread;
      ctx.stroke(mesh);
      ctx.lineWidth = edge;
      ctx.stroke(rim);
    };
    ctx.translate(radius, radius);
    const haze = [0.6, 0.2, 0.12].map((strength) => `rgba(${light},${strength})`);
    fillCircle(ctx, 0, 0, radius, radialGradient(ctx, 0, 0, 0, radius, ...haze));
    withShadow(ctx, `rgb(${light})`, 3, 0, () => draw(`rgba(${light},.7)`, 3, 5.5));
    draw('rgba(255,255,255,.92)', 1.3, 2.4);
    for (const direction of knots) fillCircle(ctx, ...point(direction + twist, radius), 3.6, `rgb(${knot})`);
  });
});

export const netFace = (name: CannonName) => netOf(...weaponOf(name).net);

/** The net of light of a cannon; `opening()` lets it fly open, hold and fade. */
export const net = (name: CannonName = 'starter', radius = 50) => face(netFace(name), [radius * 2, radius * 2]);

/** How a net lives: it springs open, holds for a moment and melts away; `then` may put it back into its pool. */
export const opening = (then?: (net: Node) => void) =>
  sequence(
    call((node) => node.place({ scale: 0.25, opacity: 255 })),
    parallel(scaleTo(0.16, 1.08, 1.08, quadOut), delay(0.16)),
    scaleTo(0.08, 1),
    delay(0.12),
    parallel(scaleTo(0.2, 1.12), fadeTo(0.2, 0)),
    call((node) => then?.(node)),
  );
