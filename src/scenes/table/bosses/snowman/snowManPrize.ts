// The snowman's two prizes: first a banner with his gold, and then a draw of gems for points.
import { ITEM } from '#core/items/ids';
import type { PrizeGame } from '../Boss';
import { watchGame } from '../bossBadge';
import { bannerAt, gameForPoints, payFromFish } from '../prizeGames';
import { SnowManLottery } from './SnowManLottery';
import { BURSTS_AT } from './snowFigure';

/** Most seconds that the draw takes if the player turns no coin himself. */
const LONGEST_DRAW = 110;

/** Seconds from his bursting until the snow has parted: the sum appears in it. */
const SNOW_FLIES = 0.3;
/** Seconds from his sum to the draw, at least. */
const DRAWS_AFTER = 2;

const SUM = 'game/excellent/excellent3_ice2';

export const SNOWMAN_PRIZE: readonly PrizeGame[] = [
  {
    after: BURSTS_AT + SNOW_FLIES,
    opens: SUM,
    play: bannerAt(SUM),
    watch: watchGame,
    pays: [ITEM.gold],
    pay: payFromFish,
  },
  gameForPoints({
    after: DRAWS_AFTER,
    longest: LONGEST_DRAW,
    opens: 'game/tribe_ice/snowman_play/UI',
    Game: SnowManLottery,
  }),
];
