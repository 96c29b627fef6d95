/*
 * Builds the window of the wheel, disc on the left and facts on the right, and returns its nodes
 * under the names of the fields that VipTurnTableLayer declares. Pictures, counts and price start
 * blank for the layer to fill. Clicks on the middle and on the cross go back to the layer through
 * `it`.
 */
import { Animation } from '../../../engine/clips';
import { prefab } from '../../../engine/prefab';
import { Sprite } from '../../../engine/sprite';
import { probability } from '../../../popups/Probability';
import {
  CustomBtn,
  clip,
  closeButton,
  glow,
  group,
  icon,
  LARGE,
  panel,
  pill,
  pressable,
  pulse,
  row,
  text,
} from '../../../ui';
import { wheel } from '../../../ui/table';
import { VipTurnTableLayer } from '../../vip/VipTurnTableLayer';

const SECTORS = 10;
const RADIUS = 238;

export default prefab(VipTurnTableLayer, (it) => {
  const AwardSprite = Array.from({ length: SECTORS }, () => new Sprite(undefined, [54, 54]));
  const AwardCount = AwardSprite.map(() => text('', 18, { style: 'white', maxWidth: 62 }));
  const disc = wheel(RADIUS, [AwardSprite.map(() => group([1, 1]))]);
  const [bgNode] = disc.rings;
  // Children of the ring, so that they turn with it; until the layer places them, all lie in its
  // middle.
  bgNode!.add(...AwardSprite, ...AwardCount);
  const light = glow(74, '255,240,140', 1).at(0, 160);
  // The layer shows the prize when this clip has finished, so it must not loop.
  const glowNode = light.addComponent(new Animation({ won: clip(pulse(1.35, 0.45), { length: 1.35 }) }));
  const spin = pressable(group([130, 130], text('vipWheel_spin', 40, { style: 'bigWin', maxWidth: 116 })), () =>
    it.startTurnAroundClick(),
  );
  disc.hub.put(spin);

  const vipLv = text('', 30, { style: 'gold', align: 1 });
  const leftCount = text('', 30, { style: 'gold', align: 1 });
  const costLabel = text('', 28, { style: 'gold' });
  const fact = (words: string, value: ReturnType<typeof text> | ReturnType<typeof row>) =>
    group([300, 58], pill([300, 58], { radius: 18 }), text(words, 19, { align: 0, maxWidth: 170 }).at(-132, 0), value);
  // Made here and not by the panel, because the layer needs its CustomBtn to block closing during
  // a spin.
  const closeBtn = closeButton(() => it.closeBtnClick()).at(LARGE[0] / 2 - 8, LARGE[1] / 2 - 8);
  // The light is no part of the disc and does not turn with it: its 144 is the disc's -16 plus
  // 160, near the top, where the winning sector stops. Move both together.
  const node = panel('vipWheel_title', LARGE, [
    disc.at(-170, -16),
    light.at(-170, 144),
    icon('crown', 92).at(252, 152),
    fact('hall_vip', vipLv.at(132, 0)).at(252, 66),
    fact('vipWheel_left', leftCount.at(132, 0)).at(252, -2),
    fact('vipWheel_cost', row(6, [icon('coin', 34), costLabel]).at(84, 0)).at(252, -70),
    text('vipWheel_more', 16, { wrap: 290 }).at(252, -128),
    probability().node.at(252, -196),
    closeBtn,
  ]);
  return {
    node,
    bgNode: bgNode!,
    AwardSprite,
    AwardCount,
    clickNode: spin,
    closeBtn: closeBtn.get(CustomBtn)!,
    costLabel,
    vipLv,
    leftCount,
    glowNode,
  };
});
