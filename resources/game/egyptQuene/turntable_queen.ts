// The queen's wheel of the sun hangs from above, as large as it can be; the number at its foot is the one that counts.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { curtain } from '../../../src/table/bosses/curtain';
import { EgyptTurntable } from '../../../src/table/bosses/egyptQueen/EgyptTurntable';
import { amount, floating, group, moving, pill, rays, spin, text } from '../../../src/ui';
import { character, wheel as wheelOf } from '../../../src/ui/table';

const RADIUS = 280;
const SLOTS = 10;
const SUM = [320, 70] as const;
const LEFT = [180, 42] as const;

export default prefab(EgyptTurntable, () => {
  const wheel = wheelOf(RADIUS, [Array.from({ length: SLOTS }, () => new Node())]);
  wheel.hub.put(moving(character('queen', 138), floating(4, 2.2)));
  wheel.pointer.at(0, -RADIUS - 4, { angle: 180 });
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #f0429a', 0.6), spin(26));
  const body = new Node().add(light, wheel).at(0, 228);

  const sumLabel = amount(0, 52, { style: 'bigWin', maxWidth: 280 });
  const leftNum = text('', 20, { style: 'white', maxWidth: 160 });
  const sum = group(SUM, pill(SUM, { fill: 'rgba(60,10,70,.92)', line: '#ffd764', radius: 34 }), sumLabel);
  const left = group(LEFT, pill(LEFT, { fill: 'rgba(8,26,80,.86)', line: '#ffd764' }), leftNum);
  const extreLabel = text('', 96, { style: 'bigWin', maxWidth: 760 }).place({ active: false });
  const node = new Node().add(curtain(), body, sum.at(0, -124), left.at(286, -124), extreLabel.at(0, 20));
  return { node, body, wheel, sumLabel, leftNum, extreLabel };
});
