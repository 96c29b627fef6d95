// All magic stones that fly to a seat; the energy room pays in them. They are violet like much that swims there, so each is set in a
// golden ring, and is known for a prize as coins are.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { collage, stamp } from '#ui/collage';
import { fillCircle, once } from '#ui/paint';
import { Flyers } from '#ui/table';

/** Side of the picture, and of the stone in it. */
const SIDE = 64;
const STONE = 50;
/** From the outside to the inside. */
const RINGS = [
  ['#7a3c06', 32],
  ['#ffd23c', 29.5],
  ['#c97a10', 24],
  ['#fff3c4', 22.5],
] as const;

const stone = once(() =>
  collage(SIDE, SIDE, 2, (ctx) => {
    for (const [colour, radius] of RINGS) fillCircle(ctx, SIDE / 2, SIDE / 2, radius, colour);
    stamp(ctx, 'stoneViolet', SIDE / 2, SIDE / 2, STONE);
  }),
);

export default prefab(Flyers, () => ({ node: new Node(), turn: [stone()], size: 46 }));
