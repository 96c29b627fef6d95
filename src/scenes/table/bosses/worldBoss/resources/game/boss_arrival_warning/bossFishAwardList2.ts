// The window with the players who have beaten a world boss.

import { prefab } from '#engine/prefab';
import { medals } from '#features/arena/contestArt';
import { amount, column, face, group, icon, LARGE, panel, rowGround, scroll, styled, text } from '#ui';
import { BossFishAwardList } from '../../../BossFishAwardList';
import { BossFishAwardListItem } from '../../../BossFishAwardListItem';

/** Size of a player's row. */
const ROW = [820, 84] as const;
/** Distance between two rows. */
const GAP = 10;
/** Height of the window's title and edges. */
const FRAME = 104;

const row = prefab(BossFishAwardListItem, () => {
  const rankFrames = medals().map((medal) => face(medal, [56, 56]).at(-356, 0));
  const rankLabel = text('', 30, { style: 'white' }).at(-356, 0);
  const nickLabel = text('', 26, { style: 'ink', align: 0, maxWidth: 300 }).at(-290, 0);
  const headIcon = icon('crown', 34).at(0, 2);
  const ownGround = rowGround(ROW, 'ready');
  const scoreLabel = amount('', 32, { align: 1, maxWidth: 230 }).at(336, 0);
  const node = group(
    ROW,
    rowGround(ROW),
    ownGround,
    ...rankFrames,
    rankLabel,
    nickLabel,
    headIcon,
    scoreLabel,
    icon('coin', 38).at(364, 0),
  );
  const fonts = [styled('bigWin', 34), styled('gold', 30)] as const;
  return { node, rankFrames, rankLabel, nickLabel, headIcon, ownGround, scoreLabel, fonts };
});

export default prefab(BossFishAwardList, (it) => {
  const content = column(GAP);
  const [width, highest] = LARGE;
  const windowFor = (winners: number) => {
    const height = Math.min(highest, FRAME + winners * (ROW[1] + GAP));
    const list = scroll([840, height - FRAME], content).at(0, -18);
    return panel('worldBoss_winners', [width, height], [list], () => it.closeBtnClick());
  };
  return { node: group(LARGE), content, windowFor, itemPrefab: row };
});
