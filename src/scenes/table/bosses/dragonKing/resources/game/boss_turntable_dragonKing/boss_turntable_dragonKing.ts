// The dragon king's double wheel. He looks over its upper edge.
import { Blocker } from '../../../../../../../engine/button';
import { Node } from '../../../../../../../engine/node';
import { prefab } from '../../../../../../../engine/prefab';
import { button, floating, group, moving, pill, popIn, pulse, rays, spin, text } from '../../../../../../../ui';
import { character, wheel } from '../../../../../../../ui/table';
import { fountain } from '../../../../../effects/winnings';
import { nightfall } from '../../../../curtain';
import { wheelHeart } from '../../../../wheelHeart';
import { DragonKingRoller, FACTORS, MULTIPLES } from '../../../DragonKingRoller';

/** So large that its numbers can be read on a phone: its lower part is out of sight there. */
const RADIUS = 318;
const MIDDLE = -160;
/** Where the rings meet, as a part of the radius. The inner ring has longer numbers and needs more room. */
const RINGS_MEET = 0.76;
const RESULT = [430, 62] as const;

export default prefab(DragonKingRoller, (game) => {
  const factors = FACTORS.map((factor) => text(factor.toFixed(1), 46, { style: 'white' }));
  const double = wheel(RADIUS, [factors, MULTIPLES], RINGS_MEET);
  const startBtn = button('yellow', 'boss_startWheel', () => game.startBtnClick(), [172, 86, 42]);
  const { node: heart, label: hubLabel } = wheelHeart();
  double.hub.add(
    new Node().add(heart.place({ active: false })).place({ scale: 1.5 }),
    moving(new Node().add(startBtn), pulse(1.08, 0.7)),
  );
  double.addComponent(new Blocker()); // a second tap on the button must not fire at the fish behind it
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #e0302c', 0.75), spin(20));
  const label = text('? x ?', 38, { style: 'gold', maxWidth: RESULT[0] - 50 });
  const result = group(RESULT, pill(RESULT, { fill: 'rgba(90,6,20,.94)', line: '#ffd764', radius: 30 }), label);
  const gold = fountain();
  const dragon = moving(new Node().add(character('dragonKingClose', 212)), floating(5, 2.4));
  const body = new Node().add(dragon.at(0, 210), double.at(0, MIDDLE), result.at(0, -280));
  const node = new Node().add(
    nightfall(),
    light.at(0, MIDDLE),
    gold.at(0, MIDDLE),
    moving(body, popIn(0.45), { loop: false }),
  );
  return { node, wheel: double, startBtn, heart, hubLabel, gold, label };
});
