import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import {
  amount,
  bar,
  clip,
  face,
  glow,
  glowing,
  group,
  icon,
  moving,
  pill,
  pulse,
  row,
  sparkle,
  text,
  tick,
} from '#ui';
import { DRAWER, DRAWER_BAR, DRAWER_TAG, drawerFace, LINES, PICTURE_X } from '#ui/drawers';
import { pillFace } from '#ui/surfaces';
import { cannon, coin } from '#ui/table';
import { NextCannon } from '../../../unlock/NextCannon';

const { x, upper, lower } = LINES;
const GIFT = [124, 28] as const;

export default prefab(NextCannon, () => {
  const boardSpriteFrameList = [drawerFace(), pillFace(DRAWER[1], '#964c0e', '#ffd764', 4, 18)] as const;
  const stars = [-102, -66].map((x, i) => moving(sparkle(12 - i * 3).at(x, 18 - i * 8), glowing(1.1 + i * 0.5)));
  const light = moving(glow(56, '255,214,90', 0.9), glowing(1.4)).at(PICTURE_X, 0, { active: false });
  const board = face(boardSpriteFrameList[0], DRAWER).add(light);
  board.addComponent(new Animation({ nine_x2: clip(pulse(1.03, 0.9), { loop: true }) }));

  const timeLabel = amount('', 20, { maxWidth: 44 });
  const sendGold = amount('', 18, { maxWidth: 78 });
  const lockNode = text('cannon_unlock', 20, { style: 'white', maxWidth: 108 });
  // on the lower rim, since neighbours speak above it: the gold that comes with the cannon
  const ground = pill(GIFT, { fill: '#6b3206', line: '#ffd764', lineWidth: 1.5 });
  lockNode.put(group(GIFT, ground, row(3, [text('+', 18, { style: 'gold' }), coin(18), sendGold]))).at(32, -55);
  const unlockNode = text('cannon_next', 18, { style: 'white', maxWidth: 120 });
  const progress = bar(DRAWER_BAR, 0, undefined, 'blue');
  const percentLabel = text('', 18, { style: 'white', maxWidth: 124 });
  const price = text('', 18, { style: 'white', maxWidth: 90 });
  const paidNode = row(5, [price, tick(20)]).at(x + 8, lower);
  const whole = group(
    DRAWER,
    board,
    cannon('starter', 0.36).at(PICTURE_X, -14),
    row(5, [lockNode, unlockNode, timeLabel]).at(x, upper),
    progress.at(x, lower),
    icon('gem', 26).at(x - DRAWER_BAR[0] / 2 + 6, lower),
    percentLabel.at(x + 8, lower),
    paidNode,
    ...stars,
  );
  const tagLabel = amount('', 20, { maxWidth: 46 });
  const tagPrice = text('', 18, { style: 'ice', maxWidth: 36 });
  const tag = group(
    DRAWER_TAG,
    pill(DRAWER_TAG, { fill: '#964c0e', line: '#ffd764', lineWidth: 3, radius: 16 }),
    cannon('starter', 0.27).at(-25, -10),
    tagLabel.at(14, 11),
    row(2, [icon('gem', 16), tagPrice]).at(13, -12),
  ).at((DRAWER[0] - DRAWER_TAG[0]) / 2, 0, { active: false });
  return {
    node: group(DRAWER, whole, tag),
    whole,
    tag,
    tagLabel,
    tagPrice,
    timeLabel,
    percentLabel,
    price,
    paidNode,
    progress,
    sendGold,
    lockNode,
    unlockNode,
    board,
    boardSpriteFrameList,
    animationNodeList: stars,
  };
});
