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
const PLATE = { fill: 'rgba(60,10,70,.92)', line: '#ffd764' };
/** Width and height of the plate that says how many spins are left. */
const SPINS_LEFT = [220, 62] as const;
/** The same for the factor for the whole prize, which stands below a full list of numbers. */
const BONUS = { size: [220, 104], y: -230 } as const;
/** At this size, the wheel fills the screen from top to bottom. */
const FULL_SIZE = 1.15;

/** The wheel is on the right of the screen's middle, and leaves room for the list of numbers. */
const WHEEL_X = 60;
/** Her whole face is beside the wheel, and one wing behind it. She stands clear of the edge also when she spreads them. */
const QUEEN = { size: 350, x: -348 };
/** The middle of the list. */
const LIST_X = 448;

export default prefab(EgyptTurntable, () => {
  const wheel = wheelOf(RADIUS, [Array.from({ length: SLOTS }, () => 0)]);
  wheel.pointer.at(0, -RADIUS - 2, { angle: 180 });
  const { node: heart, label: sumLabel } = wheelHeart(multipleText(0));
  wheel.hub.put(heart);
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #f0429a', 0.75), spin(26));
  const queen = new Node().add(moving(character('egyptQueen', QUEEN.size), floating(12, 2.2))).at(QUEEN.x, -10);
  const ground = new Node();
  const gold = fountain();
  const body = new Node().add(light, ground, gold, queen, wheel).at(WHEEL_X, 12, { scale: FULL_SIZE });

  const leftNum = text('', 32, { style: 'white', maxWidth: 190 });
  const left = group(SPINS_LEFT, pill(SPINS_LEFT, PLATE), leftNum);
  left.active = false;
  const extraLabel = text('', 60, { style: 'bigWin' }).at(0, -16);
  const bonusWord = text('queen_bonus', 28, { style: 'white', maxWidth: 190 }).at(0, 32);
  const bonusPlate = pill(BONUS.size, { ...PLATE, radius: 30, fill: '#d4263c' });
  const bonus = group(BONUS.size, bonusPlate, bonusWord, extraLabel).place({ active: false });
  const hint = hurryHint().place({ active: false });
  const wonNode = new Node().at(LIST_X, 90);
  const node = new Node().add(curtain(), body, left.at(LIST_X, 160), wonNode, hint, bonus.at(LIST_X, BONUS.y));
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
