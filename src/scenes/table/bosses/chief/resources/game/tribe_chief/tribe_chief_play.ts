// The chief's gallery: seven columns in which prizes come past, each above its button. The chief stands above them, beside what the
// player has to do.

import { PackManager } from '#core/items/PackManager';
import { quadOut } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { galleryFace, gameGround } from '#scenes/table/bosses/tribalPieces';
import { button, clip, dropIn, face, floating, group, icon, moving, pill, pulse, text } from '#ui';
import { fillBox, inner, once, painted, radialGradient, verticalGradient, wash } from '#ui/paint';
import { character } from '#ui/table';
import { ChiefAward, type Column, type FireButton } from '../../../ChiefAward';
import { COLUMNS } from '../../../chiefPrizes';
import { APART, type Cell, PrizeReel } from '../../../PrizeReel';

/** Distance between the middles of two columns. */
const STEP = 100;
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
/** The chief stands on the frame, and has room to leap. */
const KING = { size: 176, x: -222, y: 165 };
/** The board beside him. */
const SIGN = [420, 74] as const;
const SIGN_AT = { x: 86, y: 150 };
/** Size and height at which the whole gallery fills the screen, and all of him is seen. */
const GALLERY = { scale: 1.22, y: -40 };

/** Columns are drums: they turn away above and below. */
const shadeFace = once(() =>
  painted(...WINDOW, 0, (ctx) => {
    const round = [0.8, 0.15, 0, 0, 0.15, 0.8].map((shade) => `rgba(40,0,10,${shade})`);
    wash(ctx, [0, 0, ...WINDOW], verticalGradient(ctx, 0, WINDOW[1], ...round));
  }),
);

/** What has been won stands in full light, and its number below that, where it is read. */
const SHINES = ['#fffbd0', '#ffd24a', '#ee840e', '#c04a08'];
const wonFace = once(() =>
  painted(...MARK, 0, (ctx) => {
    const area = [0, 0, ...MARK] as const;
    fillBox(ctx, area, 16, '#fffbe0');
    fillBox(ctx, inner(...MARK, 5), 11, radialGradient(ctx, MARK[0] / 2, 58, 10, 98, ...SHINES));
  }),
);

function cell(): Cell {
  const picture = new Sprite(PackManager.loadPropDefaultSpriteFrame(), [70, 70]);
  const count = text('', 25, { style: 'white', maxWidth: 50 }).at(20, -10);
  const worth = text('', 26, { style: 'gold', maxWidth: 82 }).at(0, -46);
  const plate = pill([78, 78], { fill: 'rgba(255,214,110,.2)', line: 'rgba(255,240,190,.5)', radius: 39 });
  return { node: new Node().add(plate.at(0, 16), picture.at(0, 16), count, worth), picture, count, worth };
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
  const highlight = moving(face(wonFace()), pulse(1.05, 0.5)).place({ active: false });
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
  const fireBtn = button('red', 'chief_choose', fire, [92, 54, 27]);
  fireBtn.at(x, BUTTONS_Y, { name: `fire${i}` });
  const mark = icon('target', 60).at(x, BUTTONS_Y, { active: false });
  return { button: fireBtn, mark };
}

export default prefab(ChiefAward, (award) => {
  const nodeList = Array.from({ length: COLUMNS }, (_, i) => column(i, () => award.fire(i)));
  const firebtnNode = Array.from({ length: COLUMNS }, (_, i) => fireButton(i, () => award.fire(i)));
  const fireLabel = text('', 46, { style: 'gold', maxWidth: SIGN[0] - 40 });
  const sign = group(SIGN, pill(SIGN, { fill: '#7a1410', line: '#ffd764', lineWidth: 4 }), fireLabel);
  sign.at(SIGN_AT.x, SIGN_AT.y);
  const leftLabel = text('', 24, { style: 'gold', maxWidth: 300 }).at(0, COUNT_DOWN_Y);
  const board = new Node().add(
    face(galleryFace(), FRAME).at(0, COLUMNS_Y),
    ...Array.from({ length: COLUMNS - 1 }, (_, i) => bar(i)),
    ...nodeList.map(({ node }) => node),
    ...firebtnNode.flatMap(({ button: { node }, mark }) => [node, mark]),
    leftLabel,
  );
  const king = new Node().add(moving(character('chief', KING.size), floating(6))).at(KING.x, KING.y);
  const gallery = new Node().add(king, board, sign);
  const falling = moving(new Node().add(gallery), clip(dropIn(560, 0.8, quadOut)).tracks!, { loop: false });
  const game = new Node().add(falling).at(0, GALLERY.y, { scale: GALLERY.scale });
  const ground = gameGround('ember', '#fff2a0 #ff9a2e #f0306a', COLUMNS_Y);
  ground.find('dusk')!.on('touchend', () => award.tap());
  return {
    node: new Node().add(ground, game),
    nodeList,
    firebtnNode,
    leftLabel,
    fireLabel,
    sign,
    king,
  };
});
