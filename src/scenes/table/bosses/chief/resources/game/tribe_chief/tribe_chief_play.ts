// The chief's gallery: a strip of prizes that runs past behind seven cannons.

import { PackManager } from '../../../../../../../core/items/PackManager';
import { Node } from '../../../../../../../engine/node';
import { prefab } from '../../../../../../../engine/prefab';
import { Sprite } from '../../../../../../../engine/sprite';
import {
  aura,
  button,
  clip,
  dropIn,
  face,
  floating,
  group,
  icon,
  moving,
  pill,
  pulse,
  row,
  text,
} from '../../../../../../../ui';
import { character } from '../../../../../../../ui/table';
import { galleryFace, gameGround } from '../../../../tribalPieces';
import { CELLS, type Cell, ChiefAward, EDGE, type FireButton, STEP } from '../../../ChiefAward';
import { COLUMNS } from '../../../chiefPrizes';

const CELL = [90, 128] as const;
/** Width of the strip: all columns, and half a cell at each side. */
const WINDOW = (COLUMNS + 1) * STEP;
const FRAME = [WINDOW + 40, 172] as const;
/** Heights of the strip, the buttons, and the texts below. */
const [STRIP, BUTTONS, WORDS] = [-12, -140, -204];
/** The whole gallery fills the screen from edge to edge. */
const [LARGER, LOWER] = [1.2, -18];

function cell(i: number): Cell {
  const ground = pill(CELL, { fill: 'rgba(64,14,8,.92)', line: '#ffb92e', lineWidth: 3, radius: 16 });
  const picture = new Sprite(PackManager.loadPropDefaultSpriteFrame(), [66, 66]);
  const count = text('', 21, { style: 'gold', maxWidth: 84 }).at(0, -42);
  const plate = pill([76, 76], { fill: 'rgba(255,214,110,.2)', line: 'rgba(255,240,190,.5)', radius: 38 });
  const circle = new Node().add(plate.at(0, 14), picture.at(0, 14), count);
  const light = aura(CELL[0], CELL[1], 12);
  light.tint = 0xffe27a;
  const highlight = moving(light, pulse(1.05, 0.5)).place({ active: false });
  const node = group(CELL, highlight, ground, circle).at(i * STEP - EDGE, 0);
  return { node, circle, picture, count, highlight };
}

function fireButton(i: number, fire: () => void): FireButton {
  const x = (i - (COLUMNS - 1) / 2) * STEP;
  const fireBtn = button('red', 'chief_fire', fire, [92, 54, 22]);
  fireBtn.at(x, BUTTONS, { name: `fire${i}` });
  const shutter = pill(CELL, { fill: '#8c2c18', line: '#fff6b8', lineWidth: 5, radius: 16 });
  const hit = moving(icon('target', 66), pulse(1.1, 0.8));
  const mark = group(CELL, shutter, hit).at(x, STRIP, { active: false });
  return { button: fireBtn, mark };
}

export default prefab(ChiefAward, (award) => {
  const nodeList = Array.from({ length: CELLS }, (_, i) => cell(i));
  const firebtnNode = Array.from({ length: COLUMNS }, (_, i) => fireButton(i, () => award.fire(i)));
  const strip = group([WINDOW, CELL[1] + 30], ...nodeList.map(({ node }) => node)).at(0, STRIP);
  strip.clips = true;
  const fireLabel = text('', 23, { style: 'white', maxWidth: 260 });
  const leftLabel = text('', 21, { style: 'gold', maxWidth: 300 });
  const showNode = new Node().add(
    ...firebtnNode.flatMap(({ button: { node }, mark }) => [node, mark]),
    row(26, [fireLabel, leftLabel]).at(0, WORDS),
  );
  const priceNode = new Node().at(0, BUTTONS - 26);
  const king = moving(character('chief', 212), floating(6)).at(0, 164);
  const rule = text('chief_rule', 30, { style: 'gold', maxWidth: 360 }).at(-310, 116);
  const gallery = new Node().add(king, rule, face(galleryFace(), FRAME).at(0, STRIP), strip, showNode, priceNode);
  moving(gallery, clip(dropIn(560, 0.8)).tracks!, { loop: false });
  const game = new Node().add(gallery).at(0, LOWER, { scale: LARGER });
  const node = new Node().add(gameGround('ember', '#fff2a0 #ff9a2e #f0306a', STRIP), game);
  return { node, nodeList, firebtnNode, leftLabel, fireLabel, showNode, priceNode, rule, king };
});
