// The octopus captain's wheel, with the strip of factors beside it.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { nightfall } from '#scenes/table/bosses/curtain';
import { wheelHeart } from '#scenes/table/bosses/wheelHeart';
import { fountain } from '#scenes/table/effects/winnings';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { amount, button, group, moving, pill, popIn, rays, spin, text } from '#ui';
import { cabinet, wheel } from '#ui/table';
import { FACTORS, FactorReel, MULTIPLES } from '../../../FactorReel';
import { OctopusCaptainRoller } from '../../../OctopusCaptainRoller';
import { species } from '../../../species';

/** The wheel fills the screen from top to bottom. */
const RADIUS = 286;
/** Middle of the wheel. */
const MIDDLE = [-160, -14] as const;
/** x of what stands beside the wheel. */
const BESIDE = 300;
/** Size of the window that the strip runs past. */
const WINDOW = [124, 214] as const;
/** Size of the plate below the strip, which says how the prize is calculated. */
const RESULT = [330, 66] as const;

const reelPrefab = prefab(FactorReel, () => {
  const labels = FACTORS.map((factor) => amount(`*${factor}`, 46, { maxWidth: WINDOW[0] }));
  const node = group(WINDOW, ...labels);
  node.clips = true;
  return { node, labels };
});

export default prefab(OctopusCaptainRoller, (game) => {
  const turntableWheel = wheel(RADIUS, [MULTIPLES]);
  const startBtn = button('yellow', 'boss_startWheel', () => game.startBtnClick(), [152, 76, 36]);
  const { node: heart, label: hubLabel } = wheelHeart();
  turntableWheel.hub.add(new Node().add(heart.place({ active: false })).place({ scale: 1.4 }), startBtn);
  turntableWheel.blocks(); // a second tap on the button must not fire at the fish behind it
  const reel = reelPrefab();
  const mark = pill([WINDOW[0] + 8, 68], { fill: 'rgba(255,214,90,.2)', line: '#ffe27a', radius: 16 });
  const num1 = text('', 40, { style: 'gold', maxWidth: RESULT[0] - 50 });
  const result = group(RESULT, pill(RESULT, { fill: 'rgba(50,8,80,.92)', line: '#ffd764', radius: 30 }), num1);
  const gold = fountain(30, [0.4, 0.9]);
  gold.emitting = false;
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #f0429a #8a3df0', 0.75), spin(20));
  const body = new Node().add(
    fishArt(species.type, 196)!.at(BESIDE, 188),
    cabinet([186, 276], 'violet', mark, reel).at(BESIDE, -10),
    turntableWheel.at(...MIDDLE),
    result.at(BESIDE, -208),
  );
  const node = new Node().add(
    nightfall(),
    light.at(...MIDDLE),
    gold.at(...MIDDLE),
    moving(body, popIn(), { loop: false }),
  );
  return { node, turntableWheel, startBtn, heart, hubLabel, reel, num1, gold };
});
