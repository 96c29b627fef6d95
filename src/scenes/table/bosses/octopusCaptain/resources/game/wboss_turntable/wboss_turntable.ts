// The octopus captain's wheel, with the strip of factors beside it.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { curtain } from '#scenes/table/bosses/curtain';
import { USUAL } from '#scenes/table/bosses/greatFigure';
import { wheelHeart } from '#scenes/table/bosses/wheelHeart';
import { fountain } from '#scenes/table/effects/winnings';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { amount, button, group, moving, pill, popIn, rays, spin, text } from '#ui';
import { cabinet, wheel } from '#ui/table';
import { FactorReel } from '../../../FactorReel';
import { OctopusCaptainRoller } from '../../../OctopusCaptainRoller';
import { species } from '../../../species';

/** The wheel fills the screen from top to bottom. */
const RADIUS = 286;
/** The fields of the wheel. Each multiple has as many, and the largest one is golden. */
const FIELDS = Array.from({ length: 2 }, () => species.wheels[0]).flat();
const BEST = Math.max(...FIELDS);
/** Middle of the wheel. */
const MIDDLE = [-262, -14] as const;
/** The captain stands between his wheel and the strip. */
const CAPTAIN = { x: 164, y: 58, scale: 1.1 };
/** Size of the case that the strip is in, and its middle. */
const CASE = { size: [236, 380], x: 424, y: 76 } as const;
/** Size of the window that the strip runs past. */
const WINDOW = [180, 318] as const;
/** Size of the plate below the strip, which says how the prize is calculated. */
const RESULT = [440, 84] as const;

/** Numbers on the strip. Any two, three or four factors fill it evenly. */
const ON_STRIP = 12;

const reelPrefab = prefab(FactorReel, () => {
  const labels = Array.from({ length: ON_STRIP }, () => amount('×?', 74, { maxWidth: WINDOW[0] }));
  const node = group(WINDOW, ...labels);
  node.clips = true;
  return { node, labels };
});

export default prefab(OctopusCaptainRoller, (game) => {
  const turntableWheel = wheel(RADIUS, [FIELDS]);
  turntableWheel.rings[0]!.crown(...FIELDS.flatMap((multiple, i) => (multiple === BEST ? [i] : [])));
  const startBtn = button('yellow', 'boss_startWheel', () => game.startBtnClick(), [152, 76, 36]);
  const { node: heart, label: hubLabel } = wheelHeart();
  turntableWheel.hub.add(new Node().add(heart.place({ active: false })).place({ scale: 1.4 }), startBtn);
  const reel = reelPrefab();
  const mark = pill([WINDOW[0] + 4, 104], { fill: 'rgba(255,214,90,.2)', line: '#ffe27a', radius: 20 });
  const num1 = text('?', 52, { style: 'gold', maxWidth: RESULT[0] - 50 });
  const result = group(RESULT, pill(RESULT, { fill: 'rgba(50,8,80,.92)', line: '#ffd764', radius: 30 }), num1);
  const gold = fountain(30, [0.4, 0.9]);
  gold.emitting = false;
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #f0429a #8a3df0', 0.75), spin(20));
  const captain = new Node().add(fishArt(species.type, USUAL)!).at(CAPTAIN.x, CAPTAIN.y, { scale: CAPTAIN.scale });
  const body = new Node().add(
    cabinet(CASE.size, 'violet', mark, reel).at(CASE.x, CASE.y),
    captain,
    turntableWheel.at(...MIDDLE),
    result.at(294, -200),
  );
  const node = new Node().add(
    curtain(),
    light.at(...MIDDLE),
    gold.at(...MIDDLE),
    moving(body, popIn(), { loop: false }),
  );
  return { node, turntableWheel, startBtn, heart, hubLabel, reel, num1, gold, captain };
});
