// The orangutan's prize game: a drum with ten coins around the number that they hide.

import { PackManager } from '#core/items/PackManager';
import { quadOut } from '#engine/ease';
import { DEGREE } from '#engine/geometry';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { USUAL } from '#scenes/table/bosses/greatFigure';
import { drumFace, gameGround } from '#scenes/table/bosses/tribalPieces';
import {
  amount,
  bounce,
  clip,
  dropIn,
  face,
  floating,
  glow,
  group,
  later,
  moving,
  pill,
  pressable,
  pulse,
  rays,
  row,
  spin,
  text,
} from '#ui';
import { character, coin } from '#ui/table';
import { type HiddenDigit, OrangutanRoller } from '../../../OrangutanRoller';
import { onVine } from '../../../onVine';

const COINS = 10;
/** Width of a coin. */
const COIN = 80;
/** From the middle of the drum to that of a coin. */
const ORBIT = 184;
/** With this scale, the drum leaves room for the orangutan and for words. */
const DRUM_SCALE = 1.1;
/** The orangutan sits on the left of the drum. */
const KING = { x: -416, y: -20, scale: 0.87 };
/** The texts are on the right of the drum. */
const WORDS = { x: 416, maxWidth: 240 };
/** Seconds between two coins that hop, one after the other. */
const HOPS_EVERY = 0.16;
/** Size of the place for a digit. */
const WINDOW = [62, 74] as const;
/** Width of a warhead, which takes the place of the texts. */
const WARHEAD = 112;
/** Size of its name, below it. */
const NAME = 22;

const digit = (words = '', size = 50) => amount(words, size, { style: 'bigWin' });

function hiddenDigit(i: number, pick: (coin: HiddenDigit) => void): HiddenDigit {
  const angle = (90 - (i * 360) / COINS) * DEGREE;
  const hop = later(i * HOPS_EVERY, bounce(16, 0.45));
  const cover = moving(new Node().add(coin(COIN, 0)), hop, { length: COINS * HOPS_EVERY + 0.5 });
  const label = digit('', 46).place({ active: false });
  const hole = pill([COIN - 8, COIN - 8], { fill: 'rgba(40,14,0,.8)', line: '#ffd764' });
  const node = group([COIN, COIN], hole, label, cover);
  node.at(Math.cos(angle) * ORBIT, Math.sin(angle) * ORBIT, { name: `coin${i}` });
  const one: HiddenDigit = { node, cover, digit: label };
  pressable(node, () => pick(one));
  return one;
}

/** The window for a digit. Returns its label, whose parent it is. */
const numberWindow = (i: number) => {
  const ground = pill(WINDOW, { fill: '#0a2c24', line: '#ffd764', lineWidth: 3, radius: 18 });
  const label = digit();
  group(WINDOW, ground, label).at((i - 1.5) * (WINDOW[0] + 5), 0);
  return label;
};

export default prefab(OrangutanRoller, (game) => {
  const outCircle = Array.from({ length: COINS }, (_, i) => hiddenDigit(i, (one) => game.onTouchCoin(one)));
  const middleCircles = [0, 1, 2, 3].map(numberWindow);
  const { x, maxWidth } = WORDS;
  const task = moving(text('tribe_pickFour', 44, { style: 'gold', maxWidth }).at(0, 70), pulse(1.05));
  const rule = text('tribe_digitsWin', 26, { style: 'white', wrap: maxWidth });
  const wordTips = new Node().add(task, rule).at(x, 0);
  const countDownLabel = text('', 24, { style: 'gold', wrap: maxWidth }).at(x, -80);
  const iconNodes = row(8).at(x, 0);
  const light = moving(rays(190, 20, '#fffbe0 #ffe27a #ff9a2e', 0.9), spin(10));
  const mainAnimNode = new Node().add(glow(180, '255,210,90', 0.9), light).place({ active: false });
  const hanging = moving(onVine(character('orangutan', USUAL)), floating(12, 1.6));
  const king = new Node().add(hanging).at(KING.x, KING.y, { scale: KING.scale });
  const drum = new Node().add(
    face(drumFace()),
    mainAnimNode,
    ...outCircle.map(({ node }) => node),
    ...middleCircles.map(({ parent }) => parent!),
  );
  const board = new Node().add(drum.place({ scale: DRUM_SCALE }), king, wordTips, countDownLabel, iconNodes);
  moving(board, clip(dropIn(560, 0.8, quadOut)).tracks!, { loop: false });
  const addIcon = (item: number, count: number) => {
    const picture = face(PackManager.loadPropSpriteFrame(item), [WARHEAD, WARHEAD]);
    const name = text(PackManager.getItemName(item), NAME, { style: 'white', wrap: WARHEAD }).at(0, -WARHEAD * 0.58);
    name.setAnchor(0.5, 1);
    iconNodes.put(group([WARHEAD, WARHEAD], picture, text(`×${count}`, 42, { style: 'gold' }).at(28, -40), name));
  };
  return {
    node: new Node().add(gameGround('jungle', '#f6ffb0 #ffd23c #3ac24a'), board),
    outCircle,
    middleCircles,
    countDownLabel,
    wordTips,
    iconNodes,
    mainAnimNode,
    king,
    drum,
    addIcon,
    flyer: (words) => digit(words, 60),
  };
});
