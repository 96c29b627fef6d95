// The orangutan's prize game: a drum with ten coins around the number that they hide.

import { PackManager } from '../../../../../../../core/items/PackManager';
import { DEGREE } from '../../../../../../../engine/geometry';
import { Node } from '../../../../../../../engine/node';
import { prefab } from '../../../../../../../engine/prefab';
import {
  amount,
  clip,
  dropIn,
  face,
  floating,
  glow,
  group,
  moving,
  pill,
  pressable,
  pulse,
  rays,
  row,
  spin,
  text,
} from '../../../../../../../ui';
import { character, coin } from '../../../../../../../ui/table';
import { drumFace, gameGround } from '../../../../tribalPieces';
import { type HiddenDigit, OrangutanRoller } from '../../../OrangutanRoller';

/** y of the drum's middle, how far from it the coins are, and their size. */
const [MIDDLE, REACH, COIN] = [-70, 184, 80];
const COINS = 10;
const WINDOW = [62, 74] as const;

const digit = (words = '', size = 50) => amount(words, size, { style: 'bigWin' });

function hiddenDigit(i: number, pick: (coin: HiddenDigit) => void): HiddenDigit {
  const angle = (90 - (i * 360) / COINS) * DEGREE;
  const cover = moving(new Node().add(coin(COIN, 0)), pulse(1.06, 1 + (i % 3) * 0.15));
  const label = digit('', 46).place({ active: false });
  const hole = pill([COIN - 8, COIN - 8], { fill: 'rgba(40,14,0,.8)', line: '#ffd764' });
  const node = group([COIN, COIN], hole, label, cover);
  node.at(Math.cos(angle) * REACH, MIDDLE + Math.sin(angle) * REACH, { name: `coin${i}` });
  const one: HiddenDigit = { node, cover, digit: label };
  pressable(node, () => pick(one));
  return one;
}

const numberWindow = (i: number) => {
  const ground = pill(WINDOW, { fill: '#0a2c24', line: '#ffd764', lineWidth: 3, radius: 18 });
  const label = digit('?');
  group(WINDOW, ground, label).at((i - 1.5) * (WINDOW[0] + 5), MIDDLE);
  return label;
};

export default prefab(OrangutanRoller, (game) => {
  const outCircle = Array.from({ length: COINS }, (_, i) => hiddenDigit(i, (one) => game.onTouchCoin(one)));
  const middleCircles = [0, 1, 2, 3].map(numberWindow);
  const wordTips = moving(text('tribe_pickFour', 21, { style: 'white', maxWidth: 200 }), pulse(1.06));
  const countDownLabel = text('', 18, { style: 'gold', maxWidth: 200 }).at(0, MIDDLE - 68);
  const iconNodes = row(8).at(0, MIDDLE - 80);
  const light = moving(rays(190, 20, '#fffbe0 #ffe27a #ff9a2e', 0.9), spin(10));
  const mainAnimNode = new Node().add(glow(180, '255,210,90', 0.9), light).at(0, MIDDLE, { active: false });
  const king = moving(character('orangutan', 176), floating(4)).at(0, 214);
  const drum = new Node().add(
    king,
    face(drumFace()).at(0, MIDDLE),
    mainAnimNode,
    ...outCircle.map(({ node }) => node),
    ...middleCircles.map(({ parent }) => parent!),
    wordTips.at(0, MIDDLE + 68),
    countDownLabel,
    iconNodes,
  );
  moving(drum, clip(dropIn(560, 0.8)).tracks!, { loop: false });
  const addIcon = (item: number, count: number) => {
    const picture = face(PackManager.loadPropSpriteFrame(item), [50, 50]);
    iconNodes.put(group([50, 50], picture, text(`×${count}`, 17, { style: 'white' }).at(14, -17)));
  };
  return {
    node: new Node().add(gameGround('jungle', '#f6ffb0 #ffd23c #3ac24a', MIDDLE), drum),
    outCircle,
    middleCircles,
    countDownLabel,
    wordTips,
    iconNodes,
    mainAnimNode,
    addIcon,
    flyer: (words) => digit(words, 60),
  };
});
