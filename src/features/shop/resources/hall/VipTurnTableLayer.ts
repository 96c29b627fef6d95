/*
 * Builds the window of the VIP wheel: the disc with its light at the left, and at the right the
 * level, the turns left and the cost. `prizeDisc` makes the disc for the same component, and its
 * parts are returned together with the labels made here.
 */
import { probability } from '#core/popups/Probability';
import { prizeDisc } from '#core/popups/prizeDisc';
import { prefab } from '#engine/prefab';
import { CustomBtn, closeButton, group, icon, LARGE, panel, pill, row, text } from '#ui';
import { VipTurnTableLayer } from '../../vip/VipTurnTableLayer';

export default prefab(VipTurnTableLayer, (it) => {
  const { disc, light, parts } = prizeDisc(it);
  const vipLv = text('', 30, { style: 'gold', align: 1 });
  const leftCount = text('', 30, { style: 'gold', align: 1 });
  const costLabel = text('', 28, { style: 'gold' });
  // The words begin at -132 and the values of the first two lines end at 132, so both keep 18 from
  // the pill's edges.
  const fact = (words: string, value: ReturnType<typeof text> | ReturnType<typeof row>) =>
    group([300, 58], pill([300, 58], { radius: 18 }), text(words, 19, { align: 0, maxWidth: 170 }).at(-132, 0), value);
  // Made here and not by `panel`, because the component needs the button's CustomBtn, which is
  // returned below.
  const closeBtn = closeButton(() => it.closeBtnClick()).at(LARGE[0] / 2 - 8, LARGE[1] / 2 - 8);
  const node = panel('vipWheel_title', LARGE, [
    disc.at(-170, -16),
    light.at(-170, 144),
    icon('crown', 92).at(252, 152),
    fact('hall_vip', vipLv.at(132, 0)).at(252, 66),
    fact('vipWheel_left', leftCount.at(132, 0)).at(252, -2),
    fact('vipWheel_cost', row(6, [icon('coin', 34), costLabel]).at(84, 0)).at(252, -70),
    text('vipWheel_more', 16, { wrap: 290 }).at(252, -134),
    probability().node.at(252, -202),
    closeBtn,
  ]);
  return {
    node,
    ...parts,
    closeBtn: closeBtn.get(CustomBtn)!,
    costLabel,
    vipLv,
    leftCount,
  };
});
