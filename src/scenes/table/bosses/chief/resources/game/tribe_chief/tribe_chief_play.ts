// The chief's gallery: a strip of prizes that runs past behind seven buttons.

import { PackManager } from '#core/items/PackManager';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { galleryFace, gameGround } from '#scenes/table/bosses/tribalPieces';
import { amount, button, clip, dropIn, face, floating, group, icon, moving, pill, pulse, row, text } from '#ui';
import { character } from '#ui/table';
import { CELLS, type Cell, ChiefAward, EDGE, type FireButton, STEP } from '../../../ChiefAward';
import { COLUMNS } from '../../../chiefPrizes';

/** Size of a cell. */
const CELL = [90, 128] as const;
/** Width of all columns together: what is seen of the strip. */
const BOARD_WIDTH = COLUMNS * STEP;
/** A bar between two columns. The bars stand still. */
const BAR = [14, 158] as const;
/** What marks a column that was hit. */
const MARK = [98, 144] as const;
/** The golden frame around them. */
const FRAME = [BOARD_WIDTH + 40, 172] as const;
const STRIP_Y = -12;
const BUTTONS_Y = -140;
const COUNT_DOWN_Y = -200;
/** The rule and the shots that are left stand beside the chief. */
const WORDS = { x: 250, y: 106 };
/** Size and height at which the whole gallery fills the screen from edge to edge. */
const GALLERY = { scale: 1.3, y: -18 };

function cell(i: number): Cell {
  const picture = new Sprite(PackManager.loadPropDefaultSpriteFrame(), [66, 66]);
  const count = text('', 21, { style: 'gold', maxWidth: 84 }).at(0, -42);
  const plate = pill([76, 76], { fill: 'rgba(255,214,110,.2)', line: 'rgba(255,240,190,.5)', radius: 38 });
  const circle = new Node().add(plate.at(0, 14), picture.at(0, 14), count);
  const light = pill(CELL, { fill: 'rgba(255,206,90,.6)', line: '#fff6b8', lineWidth: 5, radius: 16 });
  const highlight = moving(light, pulse(1.05, 0.5)).place({ active: false });
  return { node: group(CELL, highlight, circle).at(i * STEP - EDGE, 0), circle, picture, count, highlight };
}

const bar = (i: number) =>
  pill(BAR, { fill: '#d98a1c', line: '#ffe9a0', lineWidth: 3, radius: 7 }).at(
    (i + 1) * STEP - BOARD_WIDTH / 2,
    STRIP_Y,
  );

function fireButton(i: number, fire: () => void): FireButton {
  const x = (i - (COLUMNS - 1) / 2) * STEP;
  const fireBtn = button('red', 'chief_fire', fire, [92, 54, 27]);
  fireBtn.at(x, BUTTONS_Y, { name: `fire${i}` });
  const lit = pill(MARK, { fill: 'rgba(0,0,0,0)', line: '#fff6b8', lineWidth: 6, radius: 16 });
  const mark = group(MARK, lit, icon('target', 54).at(0, MARK[1] / 2)).at(x, STRIP_Y, { active: false });
  return { button: fireBtn, mark };
}

export default prefab(ChiefAward, (award) => {
  const nodeList = Array.from({ length: CELLS }, (_, i) => cell(i));
  const firebtnNode = Array.from({ length: COLUMNS }, (_, i) => fireButton(i, () => award.fire(i)));
  const strip = group([BOARD_WIDTH, BAR[1]], ...nodeList.map(({ node }) => node)).at(0, STRIP_Y);
  strip.clips = true;
  const fireLabel = amount(0, 40);
  const leftLabel = amount(9, 34, { style: 'gold' }).at(0, COUNT_DOWN_Y);
  const showNode = new Node().add(
    text('chief_rule', 30, { style: 'gold', maxWidth: 310 }).at(-WORDS.x, WORDS.y),
    row(8, [icon('target', 46), fireLabel]).at(WORDS.x, WORDS.y),
    leftLabel,
  );
  const board = new Node().add(
    face(galleryFace(), FRAME).at(0, STRIP_Y),
    strip,
    ...Array.from({ length: COLUMNS - 1 }, (_, i) => bar(i)),
    ...firebtnNode.flatMap(({ button: { node }, mark }) => [node, mark]),
  );
  const priceNode = new Node().at(0, STRIP_Y);
  const king = moving(character('chief', 200), floating(6)).at(0, 150);
  const gallery = new Node().add(king, showNode, board, priceNode);
  const falling = moving(new Node().add(gallery), clip(dropIn(560, 0.8)).tracks!, { loop: false });
  const game = new Node().add(falling).at(0, GALLERY.y, { scale: GALLERY.scale });
  return {
    node: new Node().add(gameGround('ember', '#fff2a0 #ff9a2e #f0306a', STRIP_Y), game),
    nodeList,
    firebtnNode,
    leftLabel,
    fireLabel,
    showNode,
    priceNode,
    king,
    board,
  };
});
