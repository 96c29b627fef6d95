// A seal balances two digits: so many times the unicorn pays.
import { Node } from '../../../../src/engine/node';
import { prefab } from '../../../../src/engine/prefab';
import { SealRoller } from '../../../../src/table/bosses/unicorn/SealRoller';
import { dusk, icon, moving, popIn, rays, ribbonTitle, spin, text, wobble } from '../../../../src/ui';
import { cabinet, rollers } from '../../../../src/ui/table';

export default prefab(SealRoller, () => {
  const digits = rollers(2, 112);
  const light = moving(rays(300, 16, '#ffffff #ff9ae8 #b06bff', 0.8), spin(12));
  const times = text('×', 74, { style: 'bigWin' });
  const ball = new Node().add(cabinet([290, 172], 'violet', times.at(-86, 2), digits.at(36, 0)));
  const seal = moving(icon('seal', 210), wobble(5, 1.2));
  const node = new Node().add(
    dusk(920, 700),
    light.at(0, 110),
    new Node().add(seal).at(10, -52),
    ball.at(0, 96),
    ribbonTitle('boss_crit').at(0, 192),
  );
  return { node: moving(node, popIn(), { loop: false }), digits, ball };
});
