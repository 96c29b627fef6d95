// The dark layer between the table and a prize game. It can also keep touches from the sea.
import { fadeOut, fadeTo, leave, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import { once, painted, radialGradient, wash } from '#ui/paint';
import { covering } from '#ui/table';

/** A layer whose colours go from the middle to the corners. */
const dusk = (...colours: readonly string[]) =>
  once(() =>
    painted(
      WIDTH,
      HEIGHT,
      0,
      (ctx) => wash(ctx, [0, 0, WIDTH, HEIGHT], radialGradient(ctx, WIDTH / 2, HEIGHT / 2, 60, 700, ...colours)),
      0.25,
    ),
  );

/** The dark layers by colour. */
export const DUSK = {
  violet: dusk('rgba(112,22,128,.74)', 'rgba(58,14,112,.84)', 'rgba(10,6,48,.9)'),
  jungle: dusk('rgba(40,150,60,.76)', 'rgba(8,88,62,.86)', 'rgba(2,24,44,.92)'),
  ember: dusk('rgba(206,58,20,.76)', 'rgba(124,14,50,.86)', 'rgba(34,2,44,.92)'),
};

type Colour = keyof typeof DUSK;

/** Only the dark layer: touches go through it, so that the player can still fire. */
export function nightfall(colour: Colour = 'violet') {
  const node = covering(DUSK[colour](), 1.05).place({ name: 'dusk', opacity: 0 });
  node.run(fadeTo(0.3, 255));
  return node;
}

/** The dark layer that also stops touches. */
export const curtain = (colour?: Colour) => nightfall(colour).blocks();

/** Fades a finished game out. */
export const lift = (game: Node) => void game.run(sequence(fadeOut(0.3), leave()));
