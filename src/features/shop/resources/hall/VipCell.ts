// The card of a VIP level.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { face, floating, glow, group, icon, moving, pill, pressable, type Size, text } from '#ui';
import { clippedToBox, fillBox, inner, once, painted, radialGradient, verticalGradient, wash } from '#ui/paint';
import { cannon } from '#ui/table';
import { VipCell } from '../../vip/VipCell';

export const CARD: Size = [220, 336];

/**
 * Painted once and shared by all cards. The inner box lies 5 inside the gold one, and its radius
 * is smaller by the same 5 (24 - 5 = 19), so the rim is equally wide at the corners.
 */
const cardFace = once(() =>
  painted(...CARD, 4, (ctx) => {
    const [width, height] = CARD;
    fillBox(ctx, [0, 0, width, height], 24, verticalGradient(ctx, 0, height, '#fff3b0', '#ffc23d', '#c9760f'));
    clippedToBox(ctx, inner(width, height, 5), 19, () => {
      wash(ctx, [0, 0, width, height], verticalGradient(ctx, 0, height, '#9a7bff', '#6a48e4', '#3f2fa6'));
      const light = radialGradient(ctx, width / 2, 190, 0, 130, 'rgba(200,170,255,.75)', 'rgba(200,170,255,0)');
      wash(ctx, [0, 0, width, height], light);
    });
  }),
);

export default prefab(VipCell, (it) => {
  const levelSprite = new Node().at(-52, 120);
  const titleLabel = text('', 26, { style: 'gold', maxWidth: 108 }).at(42, 120);
  // Stays hidden until VipCell has loaded the level's cannons and found a skin; a level without
  // one shows no cannon.
  const cannonSprite = cannon('starter', 1.35).at(0, -58, { active: false });
  // Both names of the button are made alike and at the same place, so only one of them may be
  // active at a time.
  const word = (key: string) =>
    group(
      [160, 42],
      pill([160, 42], { fill: '#f59a1c', line: '#fff3cf', lineWidth: 2.5 }),
      text(key, 20, { style: 'white', maxWidth: 140 }),
    ).at(0, -134);
  const nameSprite = word('vip_check');
  const backSprite = word('vip_back').place({ active: false });
  const maskNode = icon('padlock', 44).at(76, 70);
  // Lies outside the card, 110 + 15 = 125 from its middle, in the gap before the next one.
  const arrowNode = text('›', 44, { style: 'gold' }).at(CARD[0] / 2 + 15, 0);
  // The cannon floats inside a small group: the movement is on the group, and the cannon keeps its
  // own place at -58.
  const node = group(
    CARD,
    face(cardFace()),
    glow(80, '200,170,255', 0.5).at(0, 6),
    moving(group([10, 10], cannonSprite), floating(5)),
    levelSprite,
    titleLabel,
    nameSprite,
    backSprite,
    maskNode,
    arrowNode,
  );
  // Reads `onTap` at the tap, not now, so it can be set or exchanged after the card is built;
  // without one, a tap does nothing.
  pressable(node, () => it.onTap?.());
  return { node, levelSprite, titleLabel, cannonSprite, nameSprite, backSprite, maskNode, arrowNode };
});
