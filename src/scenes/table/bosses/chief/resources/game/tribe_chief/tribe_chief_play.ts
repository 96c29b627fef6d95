// The chief's gallery: a strip of prizes that runs past behind seven cannons.

import { PackManager } from '#core/items/PackManager';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { galleryFace, gameGround } from '#scenes/table/bosses/tribalPieces';
import { button, clip, dropIn, face, floating, group, icon, moving, pill, pulse, row, text } from '#ui';
import { character } from '#ui/table';
import { CELLS, type Cell, ChiefAward, EDGE, type FireButton, STEP } from '../../../ChiefAward';
import { COLUMNS } from '../../../chiefPrizes';

/** Width and height of a cell. */
const CELL = [90, 128] as const;
/** Width of the visible strip: all columns. */
const WINDOW = COLUMNS * STEP;
/** A bar between two columns. It stands still while the strip runs behind it. */
const BAR = [14, CELL[1] + 30] as const;
/** What marks a column that was hit: a little larger than a cell. */
const MARK = [98, 144] as const;
/** The golden frame around the strip. */
const FRAME = [WINDOW + 40, 172] as const;
const STRIP_Y = -12;
const BUTTONS_Y = -140;
/** How many shots are left, and for how long. */
const WORDS_Y = -204;
/** Size and height at which the whole gallery fills the screen from edge to edge. */
const GALLERY = { scale: 1.3, y: -18 };

function cell(i: number): Cell {
  const picture = new Sprite(PackManager.loadPropDefaultSpriteFrame(), [66, 66]);
  const count = text('', 21, { style: 'gold', maxWidth: 84 }).at(0, -42);
  const plate = pill([76, 76], { fill: 'rgba(255,214,110,.2)', line: 'rgba(255,240,190,.5)', radius: 38 });
  const circle = new Node().add(plate.at(0, 14), picture.at(0, 14), count);
  const light = pill(CELL, { fill: 'rgba(255,206,90,.6)', line: '#fff6b8', lineWidth: 5, radius: 16 });
  const highlight = moving(light, pulse(1.05, 0.5)).place({ active: false });
  const node = group(CELL, highlight, circle).at((i + 0.5) * STEP - EDGE, 0);
  return { node, circle, picture, count, highlight };
}

const bar = (i: number) =>
  pill(BAR, { fill: '#d98a1c', line: '#ffe9a0', lineWidth: 3, radius: 7 }).at((i + 1) * STEP - WINDOW / 2, STRIP_Y);

function fireButton(i: number, fire: () => void): FireButton {
  const x = (i - (COLUMNS - 1) / 2) * STEP;
  const fireBtn = button('red', 'chief_fire', fire, [92, 54, 27]);
  fireBtn.at(x, BUTTONS_Y, { name: `fire${i}` });
  const lit = pill(MARK, { fill: 'rgba(0,0,0,0)', line: '#fff6b8', lineWidth: 6, radius: 16 });
  const hit = moving(icon('target', 54), pulse(1.12, 0.8)).at(0, MARK[1] / 2);
  const mark = group(MARK, lit, hit).at(x, STRIP_Y, { active: false });
  return { button: fireBtn, mark };
}

export default prefab(ChiefAward, (award) => {
  const nodeList = Array.from({ length: CELLS }, (_, i) => cell(i));
  const firebtnNode = Array.from({ length: COLUMNS }, (_, i) => fireButton(i, () => award.fire(i)));
  const strip = group([WINDOW, BAR[1]], ...nodeList.map(({ node }) => node)).at(0, STRIP_Y);
  strip.clips = true;
  const fireLabel = text('', 23, { style: 'white', maxWidth: 260 });
  const leftLabel = text('', 21, { style: 'gold', maxWidth: 300 });
  const bars = Array.from({ length: COLUMNS - 1 }, (_, i) => bar(i));
  const showNode = new Node().add(
    ...firebtnNode.flatMap(({ button: { node }, mark }) => [node, mark]),
    row(26, [fireLabel, leftLabel]).at(0, WORDS_Y),
  );
  const priceNode = new Node().at(0, STRIP_Y - 48);
  const king = moving(character('chief', 200), floating(6)).at(0, 150);
  const rule = text('chief_rule', 30, { style: 'gold', maxWidth: 300 }).at(-255, 104);
  const board = new Node().add(face(galleryFace(), FRAME).at(0, STRIP_Y), strip, ...bars, showNode);
  const gallery = new Node().add(king, rule, board, priceNode);
  const falling = moving(new Node().add(gallery), clip(dropIn(560, 0.8)).tracks!, { loop: false });
  const game = new Node().add(falling).at(0, GALLERY.y, { scale: GALLERY.scale });
  const node = new Node().add(gameGround('ember', '#fff2a0 #ff9a2e #f0306a', STRIP_Y), game);
  return { node, nodeList, firebtnNode, leftLabel, fireLabel, priceNode, rule, king, board, gallery };
});
