// All magic stones that fly to a seat; the energy room pays in them. They are violet like much that swims there, so each has a golden
// rim; a neighbour's are pale for that.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { collage, stamp } from '#ui/collage';
import { once, withShadow } from '#ui/paint';
import { Flyers } from '#ui/table';

/** Side of the picture. */
const SIDE = 64;
const RIM = { colour: '#ffd23c', wide: 5, layers: 5 };
/** How much brighter than in a purse it is. */
const SHINES = 0.35;

const stone = once(() =>
  collage(SIDE, SIDE, RIM.wide * 2, (ctx) => {
    const draw = () => stamp(ctx, 'stoneViolet', SIDE / 2, SIDE / 2, SIDE);
    for (let layer = 0; layer < RIM.layers; layer++) withShadow(ctx, RIM.colour, RIM.wide, 0, draw);
    ctx.globalCompositeOperation = 'lighter';
    ctx.globalAlpha = SHINES;
    draw();
  }),
);

export default prefab(Flyers, () => ({ node: new Node(), turn: [stone()], size: 50, besideOpacity: 0.55 }));
