/*
 * Builds one tile of the mall's grid: a painted ground, a place for the picture, the name, the
 * price and three extras, namely frame, ribbon and star. The texts for the name, cost, present and
 * duration start empty and go to `MallGood` with the nodes around them. The whole tile is one
 * button, which calls that component's `onBuy`.
 */
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { buttonLook, type CustomBtn, face, group, pill, pressable, type Size, text } from '#ui';
import { collage, stamp } from '#ui/collage';
import { clippedToBox, fillBox, inner, once, painted, radialGradient, verticalGradient, withShadow } from '#ui/paint';
import { MallGood } from '../../../mall/MallGood';
import { dealStar } from './dealStar';

const SIZE: Size = [218, 186];
const PRICE: Size = [156, 38];
const RIBBON: Size = [196, 27];
/** The colour of what is said about the frame. */
const FRAME = '#4d1096';

/**
 * The white box fills the whole tile; both gradients are inset by 3, so a white rim stays, and
 * their radius of 17 is the outer 20 less that rim. The warm light is centred 62 below the top,
 * which is 93 - 62 = 31 above the middle, about where `goodSprite` sits.
 */
const groundFace = once(() =>
  painted(...SIZE, 20, (ctx) => {
    const [width, height] = SIZE;
    const warmth = ['rgba(255,214,90,.95)', 'rgba(255,226,130,.5)', 'rgba(255,240,190,0)'];
    withShadow(ctx, 'rgba(2,16,44,.45)', 8, 4, () => fillBox(ctx, [0, 0, width, height], 20, '#fff'));
    fillBox(ctx, inner(width, height, 3), 17, verticalGradient(ctx, 0, height, '#f4fcff', '#c4e7fd', '#8cc4f0'));
    fillBox(ctx, inner(width, height, 3), 17, radialGradient(ctx, width / 2, 62, 0, 96, ...warmth));
  }),
);

/** The golden frame for the player's picture. */
const frameFace = once(() =>
  collage(38, 38, 6, (ctx) => {
    withShadow(ctx, 'rgba(2,16,44,.4)', 4, 2, () => fillBox(ctx, [0, 0, 38, 38], 11, '#8a4a06'));
    fillBox(ctx, [1, 1, 36, 36], 10, verticalGradient(ctx, 0, 38, '#fff6c0', '#ffc23d', '#d07a10'));
    fillBox(ctx, [6, 6, 26, 26], 6, verticalGradient(ctx, 0, 38, '#aee9ff', '#3fa2ea'));
    // The clip cuts the portrait to the opening of 26 by 26, so that it can't cover the golden
    // rim.
    clippedToBox(ctx, [6, 6, 26, 26], 6, () => stamp(ctx, 'portrait2', 19, 20, 27));
  }),
);

/** The place of the badge that tells what comes on top: it stands out over the corner, clear of the goods. */
const CORNER = [89, 70] as const;

export default prefab(MallGood, (it) => {
  const goodSprite = new Node().at(0, 34);
  const label_name = text('', 20, { style: 'ink', rich: true, maxWidth: 206 }).at(0, -31);
  const label_cost = text('', 26, { style: 'white', maxWidth: 140 });
  // This only looks like a button and gets no handler: the press belongs to the whole tile.
  const price = buttonLook('green', label_cost, PRICE);
  const tag_double = dealStar('mall_doubleTop', 'mall_double').at(...CORNER, { angle: -8 });
  const label_present = text('', 18, { style: 'white', maxWidth: 172 });
  const ribbon = pill(RIBBON, { fill: '#e5503a', line: '#ffe27a' });
  const tag_present = group(RIBBON, ribbon, label_present).at(10, 86);
  const label_duration = text('', 18, { style: 'ink', colour: FRAME });
  const headIconFrame = new Node().add(
    face(frameFace()).at(0, 20),
    text('mall_frame', 18, { style: 'ink', colour: FRAME, maxWidth: 62 }).at(0, -11),
    label_duration.at(0, -29),
  );
  // The order counts where parts overlap: the ribbon reaches to x = 108 and the star begins at x =
  // 49, so the star is added last.
  const node = group(
    SIZE,
    face(groundFace()),
    goodSprite,
    label_name,
    price.at(0, -68),
    headIconFrame.at(-73, 33),
    tag_present,
    tag_double,
  );
  // `onBuy` is looked up at the press, so it may be set after the tile is built; until then a
  // press does nothing. `button.node` is what must be returned as the tile's root.
  const button: CustomBtn = pressable(node, () => it.onBuy?.());
  return {
    node: button.node,
    goodSprite,
    label_name,
    label_cost,
    headIconFrame,
    label_duration,
    tag_double,
    tag_present,
    label_present,
  };
});
