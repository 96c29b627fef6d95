// The desert queen's prize wheel, with the queen beside it. The number at the bottom of the wheel counts.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { curtain } from '#scenes/table/bosses/curtain';
import { hurryHint } from '#scenes/table/bosses/hurry';
import { multipleText, wheelHeart } from '#scenes/table/bosses/wheelHeart';
import { fountain } from '#scenes/table/effects/winnings';
import { floating, group, moving, pill, rays, spin, text } from '#ui';
import { character, wheel as wheelOf } from '#ui/table';
import { EgyptTurntable, SLOTS } from '../../../EgyptTurntable';

/** Of the wheel. */
const RADIUS = 224;
/** Its middle is so large, as a part of that, and the sum in it so much larger than usual: four digits have room to leap. */
const HUB = { size: 0.4, sum: 1.12 };
const PLATE = { fill: 'rgba(60,10,70,.92)', line: '#ffd764' };
/** Width and height of the plate that says how many spins are left. */
const SPINS_LEFT = [200, 62] as const;
/** At this size, the wheel fills the screen from top to bottom. */
const FULL_SIZE = 1.15;

/** The wheel is on the right of the screen's middle, and leaves room for the list of numbers. */
const WHEEL_X = 86;
/** She stands clear of the edge and of the wheel also when she spreads her wings, and when it comes nearer. */
const QUEEN = { size: 304, x: -401 };
/** The middle of the list. */
const LIST_X = 450;
/** The factor for the whole prize appears above the sum that it will strike. */
const BONUS_Y = 182;

export default prefab(EgyptTurntable, () => {
  const wheel = wheelOf(RADIUS, [Array.from({ length: SLOTS }, () => 0)], { hub: HUB.size });
  wheel.pointer.at(0, -RADIUS - 2, { angle: 180 });
  const { node: heart, label: sumLabel } = wheelHeart(multipleText(0));
  wheel.hub.put(heart).scale = HUB.sum;
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #f0429a', 0.75), spin(26));
  const queen = new Node().add(moving(character('egyptQueen', QUEEN.size), floating(12, 2.2))).at(QUEEN.x, -10);
  const ground = new Node();
  const gold = fountain();
  const body = new Node().add(light, ground, gold, wheel, queen).at(WHEEL_X, 12, { scale: FULL_SIZE });

  const leftNum = text('', 32, { style: 'white', maxWidth: 172 });
  const left = group(SPINS_LEFT, pill(SPINS_LEFT, PLATE), leftNum);
  left.active = false;
  const extraLabel = text('', 130, { style: 'bigWin' });
  const bonusWord = text('queen_bonus', 44, { style: 'banner' }).at(0, 86);
  const bonus = new Node().add(extraLabel, bonusWord).at(WHEEL_X, BONUS_Y, { active: false });
  const hint = hurryHint().place({ active: false });
  const wonNode = new Node().at(LIST_X, 90);
  const node = new Node().add(curtain(), body, left.at(LIST_X, 160), wonNode, hint, bonus);
  return {
    node,
    light,
    ground,
    queen,
    queenSize: QUEEN.size * FULL_SIZE,
    wheel,
    gold,
    sumLabel,
    leftNum,
    wonNode,
    hint,
    bonus,
    extraLabel,
  };
});
