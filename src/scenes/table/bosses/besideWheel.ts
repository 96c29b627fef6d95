// A great serpent beside the prize wheel that he has brought. He rises there, his head first, and looks at it.
import { sineOut } from '#engine/ease';
import { moveTo } from '#engine/motion';
import { HEIGHT } from '#engine/stage';
import type { Serpent } from '#ui/table';
import { fishArt } from '../resources/game/table/fishArt';

/** Where he stays, to the left of his wheel. */
const HOME = [-492, -16] as const;
/** He rises from so far below. */
const RISES = 620;
/** Seconds until he is there. */
const ARRIVES = 0.6;
/** Length of the bend in his body, as a part of his size: he has come from the wheel, and turned round to it. */
const BEND = 0.45;
/** Steps in which he has done so, before anybody sees him, and seconds for each. */
const TURNED = { steps: 24, every: 0.1 };

/** To be placed behind the wheel. `came`: where he swam to before he turned round, in degrees; his tail lies the other way. */
export function besideWheel(type: number, size: number, came = 180) {
  const serpent = fishArt(type, size) as Serpent;
  serpent.steer(came, -1, 0, HEIGHT / 2);
  for (let i = 0; i <= TURNED.steps; i++) {
    serpent.swim(TURNED.every);
    serpent.steer(10, 1, (i / TURNED.steps) * BEND * size, HEIGHT / 2);
  }
  const [x, y] = HOME;
  serpent.at(x, y - RISES).run(moveTo(ARRIVES, x, y, sineOut));
  return serpent;
}
