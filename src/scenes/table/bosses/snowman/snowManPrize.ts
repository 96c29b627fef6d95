// The snowman's two prizes: first a banner with his gold, which flies home, and then a draw of gems for points.
import { ITEM } from '#core/items/ids';
import type { PrizeGame } from '../Boss';
import { WATCHED } from '../bossBadge';
import { greatWin } from '../GreatWin';
import { gameForPoints } from '../prizeGames';
import { SnowManLottery } from './SnowManLottery';
import { BANGS_AT } from './snowFigure';

/** Most seconds that the draw takes if the player turns no coin himself. */
const LONGEST_DRAW = 90;

const SUM = 'game/excellent/excellent3_ice2';

export const SNOWMAN_PRIZE: readonly PrizeGame[] = [
  {
    after: BANGS_AT, // the sum takes him in, and nobody looks at an empty place
    opens: SUM,
    play: (prize) => greatWin(prize, { path: SUM }),
    ...WATCHED,
    pays: [ITEM.gold],
  },
  gameForPoints({
    after: 0,
    longest: LONGEST_DRAW,
    opens: 'game/tribe_ice/snowman_play/UI',
    Game: SnowManLottery,
  }),
];
