// How the eel dies: it writhes in its own lightning, curls up into a ball, and swells until it bursts.
import { backIn, sineInOut } from '../../../engine/ease';
import { Node } from '../../../engine/node';
import type { SkeletonData } from '../../../engine/skeleton';
import { clip, glow, glowing, moving, pulse, rays, spin, wobble } from '../../../ui';
import { character, lightning } from '../../../ui/table';

const VIOLET = '190,120,255';
/** Bolts around it. */
const SPARKS = 6;

const sparks = () =>
  new Node().add(
    ...Array.from({ length: SPARKS }, (_, i) => {
      const angle = (i / SPARKS) * Math.PI * 2;
      const reach = i % 2 ? 130 : 105;
      return lightning([0, 0], [Math.cos(angle) * reach, Math.sin(angle) * reach], VIOLET);
    }),
  );

export const eelFigure = (size: number): SkeletonData => ({
  build: () => {
    const ball = new Node().add(
      moving(rays(112, 18, '#ffffff #d8a0ff #6a3af0', 0.9), spin(3)),
      glow(90, VIOLET, 1),
      moving(character('eel', size * 0.62), spin(1.1)),
    );
    return new Node().add(
      moving(glow(150, VIOLET, 0.9), glowing(0.6)),
      moving(sparks(), spin(4)).place({ name: 'sparks' }),
      character('eel', size).place({ name: 'body' }),
      ball.place({ name: 'ball', active: false }),
    );
  },
  animations: {
    '2_die': clip({
      body: {
        ...wobble(26, 1.1),
        scaleX: [
          [0, 1],
          [0.28, 0.78, sineInOut],
          [0.56, 1.12, sineInOut],
          [1.1, 1, sineInOut],
        ],
      },
    }),
    '3_ball': clip({
      body: { on: [[0, 0]] },
      ball: { on: [[0, 1]], ...pulse(1.12, 0.7) },
    }),
    '4_boom': clip({
      body: { on: [[0, 0]] },
      ball: {
        on: [[0, 1]],
        scale: [
          [0, 1],
          [0.5, 1.5, sineInOut],
          [0.8, 0.7, backIn],
          [1, 2.4],
        ],
      },
    }),
  },
});
