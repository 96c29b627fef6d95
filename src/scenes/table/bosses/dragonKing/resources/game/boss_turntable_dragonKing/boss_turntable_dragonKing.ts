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

const RADIUS = 214;
const MIDDLE = -56;
/** Where the rings meet, as a part of the radius. The inner ring has longer numbers and needs more room. */
const RINGS_MEET = 0.76;
const RESULT = [430, 62] as const;

export default prefab(DragonKingRoller, (game) => {
  const double = wheel(RADIUS, [FACTORS.map((factor) => factor.toFixed(1)), MULTIPLES], RINGS_MEET);
  const startBtn = button('yellow', 'boss_startWheel', () => game.startBtnClick(), [116, 60, 28]);
  const { node: heart, label: hubLabel } = wheelHeart();
  double.hub.add(heart.place({ active: false }), moving(new Node().add(startBtn), pulse(1.08, 0.7)));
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
