// The unicorn's prize game: a seal balances two rolling digits.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { curtain } from '#scenes/table/bosses/curtain';
import { fishBust } from '#scenes/table/resources/game/table/fishArt';
import { floating, icon, moving, popIn, rays, ribbonTitle, spin, text, wobble } from '#ui';
import { cabinet, rollers } from '#ui/table';
import { species } from '../../../../species';
import { UnicornRoller } from '../../../../UnicornRoller';

export default prefab(UnicornRoller, () => {
  const digits = rollers(2, 112);
  const light = moving(rays(680, 18, '#ffffff #ff9ae8 #b06bff #ffc23d', 0.7), spin(12));
  const times = text('×', 74, { style: 'bigWin' });
  const ball = new Node().add(cabinet([290, 172], 'violet', times.at(-86, 2), digits.at(36, 0)));
  const seal = moving(icon('seal', 210), wobble(5, 1.2));
  const unicorn = moving(fishBust(species.type, 330)!, floating(8, 2.2));
  const ribbon = ribbonTitle('');
  const body = new Node().add(
    new Node().add(unicorn).at(300, 20),
    new Node().add(seal).at(10, -52),
    ball.at(0, 96),
    ribbon.at(0, 192),
  );
  const node = new Node().add(
    curtain(),
    light.at(0, -4),
    // large, and with both figures in the middle
    new Node().add(moving(body, popIn(), { loop: false })).at(-190, -64, { scale: 1.32 }),
  );
  return { node, digits, ball, title: ribbon.label };
});
