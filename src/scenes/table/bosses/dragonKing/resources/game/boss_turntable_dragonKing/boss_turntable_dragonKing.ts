// The dragon king's double wheel. He winds behind it and looks at it from the left.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { nightfall } from '#scenes/table/bosses/curtain';
import { wheelHeart } from '#scenes/table/bosses/wheelHeart';
import { fountain } from '#scenes/table/effects/winnings';
import { button, group, moving, pill, popIn, pulse, rays, spin, text } from '#ui';
import { wheel } from '#ui/table';
import { DragonKingRoller, FACTORS, MULTIPLES } from '../../../DragonKingRoller';
import { FireBreather } from '../../../FireBreather';

/** The wheel fills the screen from top to bottom, and leaves room for his head. */
const RADIUS = 286;
/** Middle of the wheel. */
const MIDDLE = [150, -14] as const;
/** Where the rings meet, as a part of the radius. The inner ring has longer numbers and needs more room. */
const RINGS_MEET = 0.76;
/** Width and height of the plate with the result. */
const RESULT = [340, 62] as const;

export default prefab(DragonKingRoller, (game) => {
  const factors = FACTORS.map((factor) => text(factor.toFixed(1), 46, { style: 'white' }));
  const double = wheel(RADIUS, [factors, MULTIPLES], RINGS_MEET);
  const startBtn = button('yellow', 'boss_startWheel', () => game.startBtnClick(), [172, 86, 42]);
  const { node: heart, label: hubLabel } = wheelHeart();
  double.hub.add(
    new Node().add(heart.place({ active: false })).place({ scale: 1.5 }),
    moving(new Node().add(startBtn), pulse(1.08, 0.7)),
  );
  double.blocks(); // a second tap on the button must not fire at the fish behind it
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #e0302c', 0.75), spin(20));
  const label = text('', 38, { style: 'gold', maxWidth: RESULT[0] - 50 });
  const result = group(RESULT, pill(RESULT, { fill: 'rgba(90,6,20,.94)', line: '#ffd764', radius: 30 }), label);
  const gold = fountain();
  const dragon = new Node().addComponent(new FireBreather());
  const body = new Node().add(dragon, double.at(...MIDDLE), dragon.fire, result.at(-340, -268));
  const view = new Node().add(moving(body, popIn(0.45), { loop: false }));
  const node = new Node().add(nightfall(), light.at(...MIDDLE), gold.at(...MIDDLE), view);
  return { node, wheel: double, startBtn, heart, hubLabel, gold, label, dragon, view, light };
});
