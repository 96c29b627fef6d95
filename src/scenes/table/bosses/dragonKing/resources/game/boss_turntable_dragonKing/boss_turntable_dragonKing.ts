// The dragon king's double wheel. He winds behind it and looks at it from the left.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { curtain } from '#scenes/table/bosses/curtain';
import { MIDDLE, RADIUS, wheelRule } from '#scenes/table/bosses/doubleWheel';
import { multiplesOf } from '#scenes/table/bosses/WheelGame';
import { wheelHeart } from '#scenes/table/bosses/wheelHeart';
import { fountain } from '#scenes/table/effects/winnings';
import { button, moving, popIn, pulse, rays, spin, text } from '#ui';
import { wheel } from '#ui/table';
import { DragonKingRoller, FACTORS } from '../../../DragonKingRoller';
import { FireBreather } from '../../../FireBreather';
import { species } from '../../../species';

/** Where the rings meet, as a part of the radius. The inner ring has longer numbers and needs more room. */
const RINGS_MEET = 0.76;

export default prefab(DragonKingRoller, (game) => {
  const factors = FACTORS.map((factor) => text(factor.toFixed(1), 42, { style: 'white' }));
  const double = wheel(RADIUS, [factors, multiplesOf(species.type)], { meet: RINGS_MEET });
  const startBtn = button('yellow', 'boss_startWheel', () => game.startBtnClick(), [156, 78, 38]);
  const { node: heart, label: hubLabel } = wheelHeart();
  double.hub.add(
    new Node().add(heart.place({ active: false })).place({ scale: 1.35 }),
    moving(new Node().add(startBtn), pulse(1.08, 0.7)),
  );
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #e0302c', 0.75), spin(20));
  const { plate, label } = wheelRule('rgba(90,6,20,.94)');
  const gold = fountain();
  const dragon = new Node().addComponent(new FireBreather());
  const body = new Node().add(dragon, double.at(...MIDDLE), dragon.fire, plate);
  const view = new Node().add(moving(body, popIn(0.45), { loop: false }));
  const node = new Node().add(curtain(), light.at(...MIDDLE), gold.at(...MIDDLE), view);
  return { node, wheel: double, startBtn, heart, hubLabel, gold, label, dragon, view, light };
});
