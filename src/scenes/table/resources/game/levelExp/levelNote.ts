// The small board for a new level: a star with its number, and the rewards in a row.

import { noticeGround } from '#core/popups/noticePieces';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { LevelNote } from '#scenes/table/levels/LevelNote';
import { amount, group, icon, moving, popIn, row, text } from '#ui';

const HEIGHT = 62;
/** Free space at both ends of the row. */
const ENDS = 14;
const STAR = [54, 54] as const;
const PICTURE = [40, 40] as const;

export default prefab(LevelNote, () => {
  const levelLabel = text('', 24, { style: 'bigWin', maxWidth: 38 }).at(0, -2);
  const star = group(STAR, icon('luckyStarClose', STAR[0]), levelLabel);
  const rewards = row(7);
  const all = row(8, [star, text('levelExp_title', 24, { style: 'gold', maxWidth: 130 }), rewards]);
  const ground = noticeGround([all.width + 2 * ENDS, HEIGHT], 20);
  const node = group([ground.width, HEIGHT], moving(group([0, 0], ground, all), popIn(), { loop: false }));
  all.on('sizechange', () => {
    node.width = ground.width = all.width + 2 * ENDS;
  });
  const addReward = (count: string | number) => {
    const picture = new Sprite(undefined, PICTURE);
    rewards.put(count ? row(3, [picture, amount(count, 20, { maxWidth: 60 })]) : picture);
    for (const one of [rewards, all]) one.arrangeNow(); // its place depends on its size
    return picture;
  };
  return { node, levelLabel, addReward };
});
