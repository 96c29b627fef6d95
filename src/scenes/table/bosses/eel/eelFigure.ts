// Animations of the caught eel: it curls up in lightning, turns, and rears up before a growing light until it explodes.
import { backIn, sineInOut } from '#engine/ease';
import { Node } from '#engine/node';
import type { SkeletonData } from '#engine/skeleton';
import { clip, glow, glowing, moving, pulse, rays, spin } from '#ui';
import { lightning, serpent } from '#ui/table';

const VIOLET = '190,120,255';
/** Number of bolts around the eel. */
const SPARKS = 6;

const sparks = () =>
  new Node().add(
    ...Array.from({ length: SPARKS }, (_, i) => {
      const angle = (i / SPARKS) * Math.PI * 2;
      const reach = i % 2 ? 150 : 125;
      return lightning([0, 0], [Math.cos(angle) * reach, Math.sin(angle) * reach], VIOLET);
    }),
  );

export const eelFigure = (size: number): SkeletonData => ({
  build: () => {
    const light = new Node().add(moving(rays(150, 18, '#ffffff #d8a0ff #6a3af0', 0.9), spin(3)), glow(120, VIOLET, 1));
    return new Node().add(
      moving(glow(170, VIOLET, 0.9), glowing(0.6)),
      light.place({ name: 'light' }),
      moving(sparks(), spin(4)),
      new Node().add(serpent('eel', size)).place({ name: 'body' }),
      // before its coils, since their shadow would turn the light behind them grey
      glow(58, '240,214,255', 1).place({ name: 'heart' }),
    );
  },
  animations: {
    '2_die': clip({ light: { on: [[0, 0]] }, heart: { on: [[0, 0]] } }, { length: 1 }),
    '3_ball': clip({ body: { ...spin(1.1), ...pulse(1.12, 1.1) } }),
    '4_boom': clip({
      light: {
        scale: [
          [0, 1],
          [0.8, 2.6, sineInOut],
          [1, 3.4],
        ],
      },
      body: {
        // it trembles, so that its shape is seen
        angle: Array.from({ length: 21 }, (_, i) => [i / 20, i % 2 ? 6 : -6] as const),
        scale: [
          [0, 1],
          [0.6, 1.35, sineInOut],
          [0.85, 1.15, backIn],
          [1, 1.5],
        ],
      },
    }),
  },
});
