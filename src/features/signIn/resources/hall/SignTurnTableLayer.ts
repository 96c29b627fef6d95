/*
 * Builds the window with the prize wheel: `prizeDisc` supplies the disc, its light and the parts
 * that the component needs, and the panel adds the frame, a crown and the close button.
 */
import { prizeDisc } from '#core/popups/prizeDisc';
import { prefab } from '#engine/prefab';
import { CustomBtn, closeButton, icon, panel, text } from '#ui';
import { SignTurnTableLayer } from '../../SignTurnTableLayer';

const SIZE = [640, 576] as const;

export default prefab(SignTurnTableLayer, (it) => {
  const { disc, light, parts } = prizeDisc(it);
  disc.put(light.at(0, 160));
  // Made here and not by the panel, since the component also needs its `CustomBtn`.
  const close = closeButton(() => it.closeBtnClick()).at(SIZE[0] / 2 - 8, SIZE[1] / 2 - 8);
  const node = panel('sign_wheelTitle', SIZE, [
    disc.at(0, -18),
    icon('crown', 54).at(238, -182),
    text('sign_wheelDouble', 18, { style: 'gold', maxWidth: 130, least: 18 }).at(238, -238),
    close,
  ]);
  return { node, ...parts, closeBtn: close.get(CustomBtn)! };
});
