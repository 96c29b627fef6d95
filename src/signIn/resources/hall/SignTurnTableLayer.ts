/*
 * Builds the window that `SignTurnTableLayer` drives and returns the parts its fields need. Only
 * the ring with prizes and counts turns; pointer, light and button stay put. Presses reach the
 * layer through `it`.
 */
import { Animation } from '../../../engine/clips';
import { prefab } from '../../../engine/prefab';
import { Sprite } from '../../../engine/sprite';
import { CustomBtn, clip, closeButton, glow, group, icon, panel, pressable, pulse, text } from '../../../ui';
import { wheel } from '../../../ui/table';
import { SignTurnTableLayer } from '../../SignTurnTableLayer';

const SIZE = [640, 590] as const;
/**
 * Must match the layer's sectors of 36 degrees: 10 × 36 = 360.
 */
const SECTORS = 10;
const RADIUS = 238;
/** The wheel stops this far counter-clockwise of the top. */
const REST = 18;

export default prefab(SignTurnTableLayer, (it) => {
  const AwardSprite = Array.from({ length: SECTORS }, () => new Sprite(undefined, [54, 54]));
  const AwardCount = AwardSprite.map(() => text('', 18, { style: 'white', maxWidth: 62 }));
  const disc = wheel(RADIUS, [AwardSprite.map(() => group([1, 1]))]);
  const [bgNode] = disc.rings;
  // Added without places, as the layer's `onLoad` sets them around the ring.
  bgNode!.add(...AwardSprite, ...AwardCount);
  const aside = (REST * Math.PI) / 180;
  // A point on the pointer's line: `atRest(160)` is about (-49, 152), left of the top.
  const atRest = (distance: number) => [-Math.sin(aside) * distance, Math.cos(aside) * distance] as const;
  // Sector 0 turns by -2502 degrees, seven whole turns less 18, and so stops here.
  disc.pointer.at(...atRest(RADIUS), { angle: REST });
  const light = glow(74, '255,240,140', 1).at(...atRest(160));
  const glowNode = light.addComponent(new Animation({ won: clip(pulse(1.35, 0.45), { length: 1.35 }) }));
  disc.put(light);
  const centerBtn = pressable(group([130, 130], text('vipWheel_spin', 40, { style: 'bigWin', maxWidth: 116 })), () =>
    it.startTurnAroundClick(),
  );
  disc.hub.put(centerBtn);
  const close = closeButton(() => it.closeBtnClick()).at(SIZE[0] / 2 - 8, SIZE[1] / 2 - 8);
  const node = panel('sign_wheelTitle', SIZE, [
    disc.at(0, -18),
    icon('gift', 74).at(-248, -220),
    icon('crown', 66).at(226, -198),
    text('sign_wheelDouble', 18, { style: 'gold', maxWidth: 130, least: 18 }).at(226, -243),
    close,
  ]);
  return { node, bgNode: bgNode!, AwardSprite, AwardCount, glowNode, centerBtn, closeBtn: close.get(CustomBtn)! };
});
