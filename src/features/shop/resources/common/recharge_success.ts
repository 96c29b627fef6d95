/*
 * Builds the pop-up that shows what a purchase brought, together with the clip that moves it. The
 * clip brings everything in, raises `stopAnim` at `waits`, and fades it all out between `goesOn`
 * and `length`. The button calls `playSecond` on `RechargeSuccess`, which also gets the animation,
 * the place for the items and the builder of an item.
 */
import { Animation } from '#engine/clips';
import { sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import propPrefab from '#resources/common/propPrefab';
import { button, clip, glow, group, icon, later, moving, pill, popIn, rays, sparkle, spin, text } from '#ui';
import { CLIP, RechargeSuccess, RechargeSuccessNode } from '../../RechargeSuccess';

const { waits, goesOn, length } = CLIP;
/** What is shown grows together with the light behind it, and leaves with it. */
const STAYS = {
  ...popIn(0.4),
  opacity: [
    [0, 0],
    [0.15, 1],
    [goesOn, 1],
    [length, 0, sineIn],
  ],
} as const;

export default prefab(RechargeSuccess, (it) => {
  const nextLvLabel = text('', 20, { style: 'white', maxWidth: 440 });
  const nextLvNode = group([480, 42], pill([480, 42]), nextLvLabel).at(0, -104);
  const itemsNode = new Node().at(0, 16);
  const sure = button('green', 'common_ok', () => it.playSecond(), [220, 68, 32]).node.at(0, -178, { name: 'sure' });
  const shine = group(
    [600, 600],
    moving(rays(420), spin(24)),
    glow(330, '255,214,110', 0.7),
    icon('popper', 92).at(-340, 160),
    icon('popper', 92).at(340, 160, { scale: [-1, 1] }),
    sparkle(26).at(-226, 222),
    sparkle(20).at(214, 176),
  ).place({ name: 'shine' });
  const title = text('recharge_title', 58, { style: 'bigWin' }).at(0, 176, { name: 'title' });
  // The clip finds the title and the button by their names among these children, so a new name
  // there needs a new key in `tracks`.
  const body = group([900, 520], shine, title, itemsNode, nextLvNode, sure);
  const waiting = body.addComponent(new RechargeSuccessNode());
  // The empty key is the body itself. The title grows from 0.1 to 0.5, then the button until 0.8;
  // a `waits` before that would fall while the button is still growing.
  const tracks = { '': STAYS, title: later(0.1, popIn(0.4)), sure: later(0.5, popIn(0.3)) };
  const recharge_success = clip<'stopAnim'>(tracks, { length, events: [[waits, 'stopAnim']] });
  const animNode = body.addComponent(new Animation({ recharge_success }, waiting));
  // The clip scales and fades `body`, so the outer group keeps its own scale and opacity.
  return { node: group([900, 520], body), itemPrefab: propPrefab, animNode, itemsNode, nextLvNode, nextLvLabel };
});
