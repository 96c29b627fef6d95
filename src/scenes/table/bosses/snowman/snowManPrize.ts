// The snowman's two prizes: first a banner with his gold, and then a draw of gems for points.
import { ITEM } from '#core/items/ids';
import { platform } from '#engine/platform';
import type { Prize } from '../../effects/prizeRoad';
import { flyPoints } from '../../points/flyPoints';
import type { PrizeGame } from '../Boss';
import { watchGame, watchPoints } from '../bossBadge';
import { greatWin } from '../GreatWin';
import { COLOURS } from './gemPicks';
import { SnowManLottery } from './SnowManLottery';
import { BURSTS_AT } from './snowFigure';

const FOLDER = 'game/tribe_ice/snowman_play/';

/** Most seconds that the draw takes if the player turns no coin himself. */
const LONGEST_DRAW = 110;

/** Seconds from his bursting until the snow has parted: the sum appears in it. */
const SNOW_FLIES = 0.3;
/** Seconds from his sum to the draw, at least. */
const DRAWS_AFTER = 2;

const SUM = 'game/excellent/excellent3_ice2';
const playFullBowl = (prize: Prize) => greatWin(prize, SUM);

async function showPlayerDrawLottery(prize: Prize) {
  const { addIntegral: points } = prize.fish.fishStateItem;
  const lottery = points && (await prize.open(`${FOLDER}UI`, SnowManLottery));
  const section = Math.floor(platform.now()) % COLOURS;
  if (lottery) await new Promise<void>((over) => lottery.initParams(section, points, over));
}

export const SNOWMAN_PRIZE: readonly PrizeGame[] = [
  {
    after: BURSTS_AT + SNOW_FLIES,
    opens: SUM,
    play: playFullBowl,
    watch: watchGame,
    pays: [ITEM.gold],
  },
  {
    after: DRAWS_AFTER,
    longest: LONGEST_DRAW,
    play: showPlayerDrawLottery,
    watch: watchPoints,
    pays: [ITEM.points],
    pay: flyPoints,
  },
];
