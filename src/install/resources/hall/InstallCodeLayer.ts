import { prefab } from '../../../engine/prefab';
import { Sprite } from '../../../engine/sprite';
import { column, floating, glow, glowing, group, icon, moving, panel, pill, text } from '../../../ui';
import { InstallCodeLayer } from '../../InstallCodeLayer';

const CODE = 250;
const PAPER = [CODE + 24, CODE + 24] as const;

export default prefab(InstallCodeLayer, (it) => {
  const code = new Sprite(undefined, [CODE, CODE]);
  const paper = group(PAPER, pill(PAPER, { fill: '#ffffff', line: '#ffd764', lineWidth: 4, radius: 20 }), code);
  const phone = group(
    [150, 150],
    moving(glow(94, '120,220,255', 0.75), glowing(2.2)),
    moving(icon('phone', 112), floating(6, 2.6)),
  );
  const words = text('install_scan', 20, { wrap: 230 });
  return {
    node: panel('hall_qrCode', [640, 400], [paper.at(-132, -16), column(14, [phone, words]).at(164, -16)], () =>
      it.closeBtnClick(),
    ),
    code,
  };
});
