// The dragon king's double wheel, with himself beside it.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { AngelRoller, FACTORS } from '../../../src/table/bosses/dragonKing/AngelRoller';
import { button, dusk, floating, group, moving, pill, popIn, rays, spin, text } from '../../../src/ui';
import { wheel } from '../../../src/ui/table';
import { fishArt } from '../jdc/fishArt';

const MULTIPLES = [150, 3000, 500, 2000, 1000, 4500, 300, 1500, 800, 5000, 200, 2500, 600, 3500, 400, 4000];
const RADIUS = 258;
/** The outer ring needs less room than the long numbers of the inner one. */
const RINGS_MEET = 0.74;
const RESULT = [430, 64] as const;

export default prefab(AngelRoller, (game) => {
  const double = wheel(RADIUS, [FACTORS.map((factor) => factor.toFixed(1)), MULTIPLES], RINGS_MEET);
  const startBtn = button('yellow', 'boss_startWheel', () => game.startBtnClick(), [124, 64, 30]);
  double.hub.add(startBtn);
  const light = moving(rays(460, 22, '#fff2a0 #ffb03a #e0302c', 0.7), spin(20));
  const label = text('? x ?', 38, { style: 'gold', maxWidth: RESULT[0] - 50 });
  const result = group(RESULT, pill(RESULT, { fill: 'rgba(90,6,20,.94)', line: '#ffd764', radius: 30 }), label);
  const dragon = moving(new Node().add(fishArt(17, 3, 260)!), floating(14, 2.4));
  const node = new Node().add(
    dusk(1400, 900),
    light.at(0, 24),
    new Node().add(dragon).at(392, 60),
    double.at(0, 24),
    result.at(0, -270),
  );
  return { node: moving(node, popIn(0.45), { loop: false }), wheel: double, startBtn, label };
});
