// The window with the players who have beaten a world boss.

import { prefab } from '#engine/prefab';
import { headFrame } from '#features/account/portraitFrame';
import { medals } from '#features/arena/contestArt';
import { fishName } from '#scenes/table/sea/fishName';
import { amount, column, face, group, icon, panel, rowGround, scroll, styled, text, wordsOf } from '#ui';
import { BossFishAwardList } from '../../../BossFishAwardList';
import { BossFishAwardListItem } from '../../../BossFishAwardListItem';

const WIDTH = 883;
/** With more than four winners, the window has this height, and the list scrolls. */
const HIGHEST = 660;
/** Height of the window without its list. */
const FRAME = 172;
/** Size of a player's row. */
const ROW = [820, 98] as const;
/** Distance between two rows. */
const GAP = 10;
/** Width and height of a player's head. */
const HEAD = 66;
/** The title and the close button are at most so far from the middle, or the edge of the screen would cut them off. */
const HIGHEST_TITLE = 288;

const row = prefab(BossFishAwardListItem, () => {
  const rankFrames = medals().map((medal) => face(medal, [64, 64]).at(-356, 0));
  const rankLabel = text('', 32, { style: 'white' }).at(-356, 0);
  const head = (frame: 'plain' | 'paid') =>
    group([HEAD, HEAD], icon('portrait2', HEAD * 0.82), face(headFrame(frame, HEAD))).at(-270, 0, { active: false });
  const iconFrames = [head('plain'), head('paid')] as const;
  const nickLabel = text('', 26, { style: 'ink', align: 0, maxWidth: 300 }).at(-218, 0);
  const scoreLabel = amount('', 32, { align: 1, maxWidth: 230 }).at(336, 0);
  const node = group(
    ROW,
    rowGround(ROW),
    ...rankFrames,
    rankLabel,
    ...iconFrames,
    nickLabel,
    scoreLabel,
    icon('coin', 38).at(364, 0),
  );
  const fonts = [styled('bigWin', 34), styled('gold', 30)] as const;
  return { node, rankFrames, rankLabel, iconFrames, nickLabel, scoreLabel, fonts };
});

export default prefab(BossFishAwardList, (it) => {
  const content = column(GAP);
  const windowFor = (bossType: number, winners: number) => {
    const height = winners > 4 ? HIGHEST : FRAME + winners * (ROW[1] + GAP);
    const list = scroll([840, height - FRAME], content).at(0, -18);
    const view = panel(wordsOf('worldBoss_winners', [fishName(bossType)]), [WIDTH, height], [list], () =>
      it.closeBtnClick(),
    );
    for (const name of ['title', 'close']) {
      const node = view.find(name)!;
      node.y = Math.min(node.y, HIGHEST_TITLE);
    }
    return view;
  };
  return { node: group([WIDTH, HIGHEST]), content, windowFor, itemPrefab: row };
});
