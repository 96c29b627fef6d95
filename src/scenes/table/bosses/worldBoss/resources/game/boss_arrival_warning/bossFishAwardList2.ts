// The board with the players who have beaten a world boss.

import { noticeGround } from '#core/popups/noticePieces';
import { prefab } from '#engine/prefab';
import { medals } from '#features/arena/contestArt';
import { amount, column, face, group, icon, moving, popIn, row, text } from '#ui';
import { BossFishAwardList } from '../../../BossFishAwardList';
import { BossFishAwardListItem } from '../../../BossFishAwardListItem';

const WIDTH = 400;
/** Free space around the rows. */
const EDGE = 8;
/** From the middle of a row to that of its medal, to its name, and to the end of its sum. */
const [MEDAL, NAME, SUM] = [-175, -156, 159];
/** Heights of a row and of its letters. */
const OWN = { high: 34, name: 20, sum: 25 };
const OTHER = { high: 26, name: 18, sum: 20 };

const rowOf = ({ high, name, sum }: typeof OWN) =>
  prefab(BossFishAwardListItem, () => {
    const isOwn = high === OWN.high;
    const rankFrames = medals().map((medal) => face(medal, [high * 0.8, high * 0.8]).at(MEDAL, 0));
    const rankLabel = text('', name, { style: 'white' }).at(MEDAL, 0);
    const nickLabel = text('', name, { style: isOwn ? 'gold' : 'white', maxWidth: 100 });
    const headIcon = icon('crown', name);
    const lastHit = text('worldBoss_lastHit', 16, { style: 'ice', maxWidth: 66 });
    const who = row(6, [nickLabel, headIcon, lastHit]).at(NAME, 0);
    who.setAnchor(0, 0.5);
    const scoreLabel = amount('', sum, { align: 1, maxWidth: 110 }).at(SUM, 0);
    const coin = icon('coin', sum).at(SUM + 18, 0);
    const size = [WIDTH - 2 * EDGE, high] as const;
    const node = group(size, ...rankFrames, rankLabel, who, scoreLabel, coin);
    return { node, rankFrames, rankLabel, nickLabel, headIcon, lastHit, scoreLabel };
  });

export default prefab(BossFishAwardList, () => {
  const title = text('', 22, { style: 'banner', maxWidth: WIDTH - 2 * EDGE });
  const content = column(1, [title]);
  const ground = noticeGround([WIDTH, 2 * EDGE], 20);
  const node = group([WIDTH, ground.height], moving(group([0, 0], ground, content), popIn(), { loop: false }));
  content.on('sizechange', () => {
    node.height = ground.height = content.height + 2 * EDGE;
  });
  return { node, title, content, ownRow: rowOf(OWN), otherRow: rowOf(OTHER) };
});
