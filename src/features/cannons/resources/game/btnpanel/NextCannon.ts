/*
 * Builds the drawer for the next cannon, with a row of words on its upper line and a progress bar
 * on its lower one. The labels start empty and the bar at 0. The parts that change are returned
 * under the names by which NextCannon reaches them.
 */
import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { amount, bar, clip, group, icon, pill, pulse, row, text } from '#ui';
import { DRAWER, DRAWER_BAR, drawerBoard, LINES, PICTURE_X } from '#ui/drawers';
import { cannon, coin } from '#ui/table';
import { NextCannon } from '../../../unlock/NextCannon';

const { x, upper, lower } = LINES;
const GIFT = [124, 28] as const;

export default prefab(NextCannon, () => {
  const { board, light, stars, boardSpriteFrameList } = drawerBoard();
  board.put(light);
  board.addComponent(new Animation({ nine_x2: clip(pulse(1.03, 0.9), { loop: true }) }));

  const timeLabel = amount('', 20, { maxWidth: 44 });
  const sendGold = amount('', 18, { maxWidth: 78 });
  const lockNode = text('cannon_unlock', 20, { style: 'white', maxWidth: 108 });
  // on the upper rim, the gold that comes with the cannon
  const ground = pill(GIFT, { fill: '#6b3206', line: '#ffd764', lineWidth: 1.5 });
  // The pill with the gold is put on the label itself, so it keeps its place above the words
  // wherever the row sets them.
  lockNode.put(group(GIFT, ground, row(3, [text('+', 18, { style: 'gold' }), coin(18), sendGold]))).at(32, 26);
  const unlockNode = text('cannon_next', 18, { style: 'white', maxWidth: 120 });
  const progress = bar(DRAWER_BAR, 0, undefined, 'blue');
  const percentLabel = text('', 18, { style: 'white', maxWidth: 124 });
  // Later parts lie over earlier ones, so the gem and the figures must follow the bar. The gem's
  // middle is 6 inside the bar's left end, and the figures stand 8 right of the middle to make up
  // for it.
  const node = group(
    DRAWER,
    board,
    cannon('starter', 0.36).at(PICTURE_X, -14),
    row(5, [lockNode, unlockNode, timeLabel]).at(x, upper),
    progress.at(x, lower),
    icon('gem', 26).at(x - DRAWER_BAR[0] / 2 + 6, lower),
    percentLabel.at(x + 8, lower),
    ...stars,
  );
  return {
    node,
    timeLabel,
    percentLabel,
    progress,
    sendGold,
    lockNode,
    unlockNode,
    board,
    boardSpriteFrameList,
    animationNodeList: stars,
  };
});
