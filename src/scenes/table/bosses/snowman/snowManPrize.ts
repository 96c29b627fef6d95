// The snowman's two prizes: a banner with his gold, and then a draw of gems for points. Both are paid at the end.
import type { PrizeGame } from '../Boss';
import { watchGame } from '../bossBadge';
import { greatWin } from '../GreatWin';
import { gameForPoints, goldFollows } from '../prizeGames';
import { SnowManLottery } from './SnowManLottery';
import { BURSTS_AT } from './snowFigure';

/** Most seconds that the draw takes if the player turns no coin himself. */
const LONGEST_DRAW = 90;

/** Seconds from his bursting until the snow has parted: the sum appears in it. */
const SNOW_FLIES = 0.3;

const SUM = 'game/excellent/excellent3_ice2';

export const SNOWMAN_PRIZE: readonly PrizeGame[] = [
  {
    after: BURSTS_AT + SNOW_FLIES,
    opens: SUM,
    play: (prize) => greatWin(prize, SUM),
    watch: watchGame,
    pays: [],
  },
  gameForPoints({
    after: 0,
    longest: LONGEST_DRAW,
    opens: 'game/tribe_ice/snowman_play/UI',
    Game: SnowManLottery,
  }),
  goldFollows,
];
