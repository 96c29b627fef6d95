// The orangutan's prize game: a drum with ten coins around the number that they hide.

import { PackManager } from '#core/items/PackManager';
import { DEGREE } from '#engine/geometry';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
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
/** With this scale, the drum fills the screen from top to bottom. */
const DRUM_SCALE = 1.2;
/** Where the orangutan sits, on the left of the drum. */
const KING_X = -432;
/** Where the texts are, on the right of the drum. */
const WORDS_X = 432;
/** Seconds between two coins that hop, one after the other. */
const HOPS_EVERY = 0.16;
/** Size of the place for a digit. */
const WINDOW = [62, 74] as const;
/** Width of a warhead below the number. */
const WARHEAD = 48;

const digit = (words = '', size = 50) => amount(words, size, { style: 'bigWin' });

/** What lies below the bright side of a coin. */
const hole = () => pill([COIN - 8, COIN - 8], { fill: 'rgba(40,14,0,.8)', line: '#ffd764' });

function hiddenDigit(i: number, pick: (coin: HiddenDigit) => void): HiddenDigit {
  const angle = (90 - (i * 360) / COINS) * DEGREE;
  const hop = later(i * HOPS_EVERY, bounce(16, 0.45));
  const cover = moving(new Node().add(coin(COIN, 0)), hop, { length: COINS * HOPS_EVERY + 0.5 });
  const label = digit('', 46).place({ active: false });
  const node = group([COIN, COIN], hole(), label, cover);
  node.at(Math.cos(angle) * ORBIT, Math.sin(angle) * ORBIT, { name: `coin${i}` });
  const one: HiddenDigit = { node, cover, digit: label };
  pressable(node, () => pick(one));
  return one;
}

/** The window for a digit. Returns its label, whose parent it is. */
const numberWindow = (i: number) => {
  const ground = pill(WINDOW, { fill: '#0a2c24', line: '#ffd764', lineWidth: 3, radius: 18 });
  const label = digit('?');
  group(WINDOW, ground, label).at((i - 1.5) * (WINDOW[0] + 5), 0);
  return label;
};

export default prefab(OrangutanRoller, (game) => {
  const outCircle = Array.from({ length: COINS }, (_, i) => hiddenDigit(i, (one) => game.onTouchCoin(one)));
  const middleCircles = [0, 1, 2, 3].map(numberWindow);
  const wordTips = moving(text('tribe_pickFour', 44, { style: 'gold', maxWidth: 250 }).at(WORDS_X, 40), pulse(1.08));
  const countDownLabel = amount(10, 54, { style: 'gold' }).at(WORDS_X, -24);
  const iconNodes = row(4).at(0, -74);
  const light = moving(rays(190, 20, '#fffbe0 #ffe27a #ff9a2e', 0.9), spin(10));
  const mainAnimNode = new Node().add(glow(180, '255,210,90', 0.9), light).place({ active: false });
  const king = moving(onVine(character('orangutan', 330)), floating(12, 1.6)).at(KING_X, -20);
  const drum = new Node().add(
    face(drumFace()),
    mainAnimNode,
    ...outCircle.map(({ node }) => node),
    ...middleCircles.map(({ parent }) => parent!),
    iconNodes,
  );
  const board = new Node().add(drum.place({ scale: DRUM_SCALE }), king, wordTips, countDownLabel);
  moving(board, clip(dropIn(560, 0.8)).tracks!, { loop: false });
  const addIcon = (item: number) => void iconNodes.put(face(PackManager.loadPropSpriteFrame(item), [WARHEAD, WARHEAD]));
  return {
    node: new Node().add(gameGround('jungle', '#f6ffb0 #ffd23c #3ac24a'), board),
    outCircle,
    middleCircles,
    countDownLabel,
    wordTips,
    iconNodes,
    mainAnimNode,
    drum,
    addIcon,
    flyer: (words) => new Node().add(hole(), digit(words, 46)),
  };
});
