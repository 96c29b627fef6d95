// Animations of the caught eel: it curls up in lightning, breathes while it is aimed and strikes, and rears up before a growing light until
// it explodes.
import { backIn, sineInOut } from '#engine/ease';
import { Node } from '#engine/node';
import type { SkeletonData } from '#engine/skeleton';
import { clip, glow, glowing, group, moving, pulse, rays, spin } from '#ui';
import { lightning } from '#ui/table';
import { SOLID } from '../../effects/places';
import type { Coil } from './Coil';
import { species } from './species';

const GREEN = species.look.glow;
/** Number of bolts around the eel. */
const SPARKS = 6;
/** Badges and numbers of catches don't cover the coils. */
const COILS = [270, 270] as const;

const sparks = () =>
  new Node().add(
    ...Array.from({ length: SPARKS }, (_, i) => {
      const angle = (i / SPARKS) * Math.PI * 2;
      const reach = i % 2 ? 150 : 125;
      return lightning([0, 0], [Math.cos(angle) * reach, Math.sin(angle) * reach], GREEN);
    }),
  );

/** Until it explodes, nothing outshines its face. */
const DARK = { light: { on: [[0, 0]] } } as const;

export const eelFigure = (coil: Coil): SkeletonData => ({
  build: () => {
    const light = new Node().add(moving(rays(150, 18, '#ffffff #b4ffd0 #10b894', 0.9), spin(3)), glow(120, GREEN, 1));
    return new Node().add(
      moving(glow(170, GREEN, 0.9), glowing(0.6)),
      light.place({ name: 'light' }),
      moving(sparks(), spin(4)),
      new Node().add(coil).place({ name: 'body' }),
      group(COILS).place({ name: SOLID }),
    );
  },
  animations: {
    '2_die': clip(DARK, { length: 1 }),
    '3_ball': clip({ ...DARK, body: pulse(1.05, 1.1) }),
    '4_boom': clip({
      light: {
        on: [[0, 1]],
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
          [0.6, 1.2, sineInOut],
          [0.85, 1.05, backIn],
          [1, 1.3],
        ],
      },
    }),
  },
});
