/*
 * Builds the window with the code on white paper beside a short instruction, and hands the
 * component the sprite to paint.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { column, emblem, group, panel, pill, text } from '#ui';
import { InstallCodeLayer } from '../../InstallCodeLayer';

const CODE = 250;
/**
 * Leaves 12 of paper on each side of the code.
 */
const PAPER = [CODE + 24, CODE + 24] as const;

export default prefab(InstallCodeLayer, (it) => {
  // Has no picture until the component's onLoad sets it.
  const code = new Sprite(undefined, [CODE, CODE]);
  const paper = group(PAPER, pill(PAPER, { fill: '#ffffff', line: '#ffd764', lineWidth: 4, radius: 20 }), code);
  const words = text('install_scan', 20, { wrap: 230 });
  return {
    node: panel(
      'hall_qrCode',
      [640, 400],
      [paper.at(-132, -16), column(14, [emblem('phone'), words]).at(164, -16)],
      () => it.closeBtnClick(),
    ),
    code,
  };
});
