/*
 * Builds the window that exchanges warheads for stones and back, together with the prefab for one
 * row of its level list and the animation of a success. The two cards stand left and right of the
 * button that turns the exchange round, with the chosen level below them. The two exchange buttons
 * share one place, and the one for warheads starts inactive. The component gets the changing parts
 * through the returned object, whose keys have to keep their names.
 */
import { Animation } from '#engine/clips';
import { sineInOut } from '#engine/ease';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  button,
  clip,
  column,
  face,
  glow,
  glowing,
  group,
  LARGE,
  later,
  moving,
  panel,
  pill,
  pressable,
  row,
  rowGround,
  text,
} from '#ui';
import { drawLine, once, painted } from '#ui/paint';
import { plateFace } from '#ui/surfaces';
import { cannon } from '#ui/table';
import { ConversionLayer } from '../../../energy/ConversionLayer';
import { ConversionLevel } from '../../../energy/ConversionLevel';

const STONE = 'common/propicon/icon_23';
const CARD = [262, 226] as const;
const LEVEL = [320, 50] as const;
/** The distance of both sides from the middle. */
const ASIDE = 236;
/** The height at which both sides stand. */
const MIDDLE = 40;

/** The price of a warhead: what the player gives stands first, what he gets comes second. */
function rate(toStones: boolean) {
  // Has no picture yet; it is handed back with the count so that both can be filled for the level.
  const bombIcon = new Sprite(undefined, [42, 42]);
  const label_count = text('', 24, { style: 'gold' });
  const bomb = row(2, [bombIcon, text('×1', 22, { style: 'white' })]);
  const stones = row(4, [new Sprite(STONE, [36, 36]), label_count]);
  const arrow = text('▶', 18, { style: 'white' });
  return { node: row(16, toStones ? [bomb, arrow, stones] : [stones, arrow, bomb]), bombIcon, label_count };
}

const level = prefab(ConversionLevel, () => {
  // Both directions lie on the same spot of the row, so just one of them should be visible at a
  // time.
  const [bombToEssence, essenceToBomb] = [rate(true), rate(false)];
  return {
    node: group(LEVEL, pill(LEVEL, { radius: 14 }), bombToEssence.node, essenceToBomb.node),
    bombToEssence,
    essenceToBomb,
  };
});

/** Two arrows in opposite directions. */
const arrows = once(() =>
  painted(52, 46, 0, (ctx) => {
    // The wide dark stroke goes first under both arrows; the strokes of 6 on top leave a rim of
    // 2.5 on each side, from (11 - 6) / 2.
    const there = 'M8 14 L42 14 M32 5 L42 14 L32 23';
    const back = 'M44 32 L10 32 M20 23 L10 32 L20 41';
    drawLine(ctx, there + back, ['#0b3f7c', 11]);
    drawLine(ctx, there, ['#ffd23c', 6]);
    drawLine(ctx, back, ['#fff', 6]);
  }),
);

/** The picture on the button that turns the exchange round. */
const turning = () => group([84, 84], face(plateFace(84)), face(arrows()));

/** The way of a picture that flies from the left side to the right one; the pictures start one after the other. */
const flight = (start: number) =>
  later(start, {
    x: [
      [0, -ASIDE],
      [0.45, ASIDE, sineInOut],
    ],
    y: [
      [0, 0],
      [0.22, 70, sineInOut],
      [0.45, 0, sineInOut],
    ],
    opacity: [
      [0, 0],
      [0.06, 1],
      [0.4, 1],
      [0.45, 0],
    ],
  });

/**
 * The names given to the sprites and the light are the keys of the clip below, so they have to
 * change together. The light begins to shine at 0.4, shortly before the first picture arrives at
 * 0.45, and is gone at 0.95.
 */
function success() {
  const gainSprites = [0, 1, 2].map((i) => new Sprite(undefined, [64, 64]).place({ name: `gain${i}` }));
  const light = glow(150, '255,190,250', 1).at(ASIDE, 0, { name: 'light' });
  const node = new Node().add(light, ...gainSprites).place({ active: false });
  const acts = clip({
    gain0: flight(0),
    gain1: flight(0.12),
    gain2: flight(0.24),
    light: {
      opacity: [
        [0.4, 0],
        [0.6, 1],
        [0.95, 0],
      ],
    },
  });
  // The effectNode is what addComponent gives back for the Animation, not the bare node. The node
  // starts inactive and has to be switched on before the clip can be seen.
  return { node, gainSprites, effectNode: node.addComponent(new Animation({ forging_glow1: acts })) };
}

export default prefab(ConversionLayer, (it) => {
  const curBombSprite = new Sprite(undefined, [118, 118]);
  const curBombCount = text(0, 34, { style: 'gold', maxWidth: 200 });
  const bombSide = group(
    CARD,
    rowGround(CARD),
    moving(glow(92, '255,255,255', 0.9), glowing(2.2)).at(0, 24),
    curBombSprite.at(0, 26),
    row(8, [text('convert_warheads', 20, { style: 'ink', maxWidth: 110 }), curBombCount]).at(0, -78),
  );
  const cannonNode = cannon('crystal', 1.05);
  const curEssenceCount = text(0, 34, { style: 'gold', maxWidth: 190 });
  const stoneSide = group(
    CARD,
    rowGround(CARD),
    moving(glow(92, '255,140,235', 0.9), glowing(2)).at(0, 24),
    cannonNode.at(0, -22),
    row(8, [new Sprite(STONE, [44, 44]), curEssenceCount]).at(0, -78),
  );

  // Empty at first, and as large as a row of the level list, so that one fits in.
  const showChosenNode = group(LEVEL);
  const arrow = text('▼', 20, { style: 'gold' });
  // The frame is 376 wide against 320 for the row. As the row is moved 22 to the left, it ends at
  // 138, and the arrow finds its place at 162.
  const choice = [LEVEL[0] + 56, LEVEL[1] + 8] as const;
  const chosenLevel = group(
    choice,
    pill(choice, { line: '#ffd764', radius: 18 }),
    showChosenNode.at(-22, 0),
    arrow.at(choice[0] / 2 - 26, 0),
  );
  const chooseLvLayout = column(4);
  // Anchored at its lower edge, so that the list grows upwards from its place when rows are added.
  chooseLvLayout.setAnchor(0.5, 0);
  // The height of 100 is provisional and is replaced as soon as the layout reports its size.
  const ground = pill([choice[0], 100], { fill: 'rgba(6,33,74,.97)', line: '#ffd764', radius: 18 }).blocks();
  ground.setAnchor(0.5, 0);
  // The 20 are 10 below the rows, where the layout is put, and 10 above them. A layout 104 high
  // gets a ground of 124.
  chooseLvLayout.on('sizechange', () => void (ground.height = chooseLvLayout.height + 20));
  const chooseLvNode = new Node().add(ground, chooseLvLayout.at(0, 10)).place({ active: false });

  const conversionBtn_essence = button('green', 'convert_toEnergy', () => it.turnToEnergyBtnClick(), [236, 66, 31]);
  const conversionBtn_warhead = button('yellow', 'convert_toBomb', () => it.turnToBombBtnClick(), [236, 66, 31]);
  const { node: effect, gainSprites, effectNode } = success();
  // Later children lie over earlier ones. The success effect therefore flies above the cards, and
  // the level list comes last, since it opens upwards across the middle of the window.
  const node = panel(
    'convert_title',
    LARGE,
    [
      text('convert_rules', 18, { wrap: 840 }).at(0, 190),
      bombSide.at(-ASIDE, MIDDLE),
      stoneSide.at(ASIDE, MIDDLE),
      pressable(turning(), () => it.changeBtnClick()).node.at(0, MIDDLE, { name: 'btn-zh' }),
      effect.at(0, MIDDLE + 24),
      pressable(chosenLevel, () => it.chooseLvBtnClick()).node.at(0, -112),
      conversionBtn_essence.node.at(0, -200, { name: 'btn_essence' }),
      conversionBtn_warhead.node.at(0, -200, { name: 'btn_warhead', active: false }),
      chooseLvNode.at(0, -78),
    ],
    () => it.closeBtnClick(),
  );
  return {
    node,
    conversionPrefab: level,
    showChosenNode,
    chooseLvNode,
    chooseLvLayout,
    arrow,
    conversionBtn_essence,
    conversionBtn_warhead,
    bombSide,
    stoneSide,
    curEssenceCount,
    curBombCount,
    curBombSprite,
    cannonNode,
    effectNode,
    gainSprites,
  };
});
