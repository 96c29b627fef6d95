// The chief's gallery: seven columns in which prizes come past, each above its cannon.

import { PackManager } from '#core/items/PackManager';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { galleryFace, gameGround } from '#scenes/table/bosses/tribalPieces';
import { button, clip, dropIn, face, floating, group, icon, moving, pill, pulse, text } from '#ui';
import { once, painted, verticalGradient, wash } from '#ui/paint';
import { character } from '#ui/table';
import { ChiefAward, type Column, type FireButton, STEP } from '../../../ChiefAward';
import { COLUMNS } from '../../../chiefPrizes';
import { APART, type Cell, PrizeReel } from '../../../PrizeReel';

/** What is seen of a column. */
const WINDOW = [86, APART - 6] as const;
/** Width of all columns together. */
const BOARD_WIDTH = COLUMNS * STEP;
/** A bar between two columns. */
const BAR = [14, APART + 8] as const;
/** What marks a column that was hit, and one that has won: a little larger than its window. */
const MARK = [98, APART] as const;
/** The golden frame around them. */
const FRAME = [BOARD_WIDTH + 40, 176] as const;
const COLUMNS_Y = -12;
const BUTTONS_Y = -140;
const COUNT_DOWN_Y = -200;
/** The rule and the shots that are left stand beside the chief. */
const WORDS = { x: 250, y: 106, size: 30, maxWidth: 310 } as const;
/** Size and height at which the whole gallery fills the screen from edge to edge. */
const GALLERY = { scale: 1.3, y: -18 };

/** Columns are drums: they turn away above and below. */
const shadeFace = once(() =>
  painted(...WINDOW, 0, (ctx) => {
    const round = [0.8, 0.15, 0, 0, 0.15, 0.8].map((shade) => `rgba(40,0,10,${shade})`);
    wash(ctx, [0, 0, ...WINDOW], verticalGradient(ctx, 0, WINDOW[1], ...round));
  }),
);

function cell(): Cell {
  const picture = new Sprite(PackManager.loadPropDefaultSpriteFrame(), [70, 70]);
  const count = text('', 25, { style: 'gold', maxWidth: 80 }).at(0, -44);
  const plate = pill([78, 78], { fill: 'rgba(255,214,110,.2)', line: 'rgba(255,240,190,.5)', radius: 39 });
  return { node: new Node().add(plate.at(0, 16), picture.at(0, 16), count), picture, count };
}

const reelPrefab = prefab(PrizeReel, () => {
  const cells = [cell(), cell()] as const;
  const node = group(WINDOW, ...cells.map(({ node }) => node));
  node.clips = true;
  return { node, cells };
});

/** It is hit by its button, and by a tap on itself. */
function column(i: number, fire: () => void): Column {
  const reel = reelPrefab();
  reel.node.on('touchend', fire);
  const light = pill(MARK, { fill: 'rgba(255,186,60,.38)', line: '#fff6b8', lineWidth: 5, radius: 16 });
  const highlight = moving(light, pulse(1.05, 0.5)).place({ active: false });
  const node = new Node().add(face(shadeFace()), highlight, reel).at((i + 0.5) * STEP - BOARD_WIDTH / 2, COLUMNS_Y);
  return { reel, highlight, node };
}

const bar = (i: number) =>
  pill(BAR, { fill: '#d98a1c', line: '#ffe9a0', lineWidth: 3, radius: 7 }).at(
    (i + 1) * STEP - BOARD_WIDTH / 2,
    COLUMNS_Y,
  );

function fireButton(i: number, fire: () => void): FireButton {
  const x = (i - (COLUMNS - 1) / 2) * STEP;
  const fireBtn = button('red', 'chief_fire', fire, [92, 54, 27]);
  fireBtn.at(x, BUTTONS_Y, { name: `fire${i}` });
  const mark = icon('target', 60).at(x, COLUMNS_Y + MARK[1] / 2, { active: false });
  return { button: fireBtn, mark };
}

export default prefab(ChiefAward, (award) => {
  const nodeList = Array.from({ length: COLUMNS }, (_, i) => column(i, () => award.fire(i)));
  const firebtnNode = Array.from({ length: COLUMNS }, (_, i) => fireButton(i, () => award.fire(i)));
  const { x, y, size, maxWidth } = WORDS;
  const rule = text('chief_rule', size, { style: 'gold', maxWidth }).at(-x, y);
  const fireLabel = text('', size, { style: 'white', maxWidth }).at(x, y);
  const leftLabel = text('', 24, { style: 'gold', maxWidth: 300 }).at(0, COUNT_DOWN_Y);
  const board = new Node().add(
    face(galleryFace(), FRAME).at(0, COLUMNS_Y),
    ...Array.from({ length: COLUMNS - 1 }, (_, i) => bar(i)),
    ...nodeList.map(({ node }) => node),
    ...firebtnNode.flatMap(({ button: { node }, mark }) => [node, mark]),
    leftLabel,
  );
  const priceNode = new Node().at(0, COLUMNS_Y - 48);
  const king = moving(character('chief', 200), floating(6)).at(0, 150);
  const gallery = new Node().add(king, rule, fireLabel, board, priceNode);
  const falling = moving(new Node().add(gallery), clip(dropIn(560, 0.8)).tracks!, { loop: false });
  const game = new Node().add(falling).at(0, GALLERY.y, { scale: GALLERY.scale });
  const ground = gameGround('ember', '#fff2a0 #ff9a2e #f0306a', COLUMNS_Y);
  ground.find('dusk')!.on('touchend', () => award.tap());
  return {
    node: new Node().add(ground, game),
    nodeList,
    firebtnNode,
    leftLabel,
    fireLabel,
    priceNode,
    rule,
    king,
    board,
  };
});
