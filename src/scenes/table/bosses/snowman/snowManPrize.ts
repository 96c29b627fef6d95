// The snowman's two prizes: first a banner with his gold, and then a draw of gems for points. Meanwhile, the other
// players see a sign at the winner's seat.
import { ITEM } from '../../../../core/items/ids';
import { platform } from '../../../../engine/platform';
import { flyCoins, type Prize } from '../../effects/prizeRoad';
import { flyPoints } from '../../points/flyPoints';
import { showBadge } from '../../sea/CatchReplies';
import type { PrizeGame } from '../Boss';
import { celebrate } from '../tribalPrizes';
import { COLOURS } from './gemPicks';
import { SnowManLottery } from './SnowManLottery';
import { BURSTS_AT } from './snowFigure';

const PLACE = 'game/tribe_ice/snowman_play/';

/** Most seconds that the draw takes if the player turns no coin himself. */
const LONGEST_DRAW = 110;

/** Seconds from his bursting until the snow has parted: the sum appears in it. */
const SNOW_FLIES = 0.3;
/** Seconds before the draw, in which the player sees the badge and the coins. */
const BADGE_SHOWN = 2;

const SUM = 'game/excellent/excellent3_ice2';
const playFullBowl = (prize: Prize) => celebrate(prize, SUM);

const otherPlayerGoldLottery = (prize: Prize) => prize.put(`${PLACE}snow_man_other_gold`, prize.seat);
const otherPlayerPointsLottery = (prize: Prize) => prize.put(`${PLACE}snow_man_other_points`, prize.seat);
/** Shows that a player draws gems, but not what for. Only the gallery uses it at present. */
export const otherPlayerDrawLottery = (prize: Prize) => prize.put(`${PLACE}snow_man_other`, prize.seat);

async function showPlayerDrawLottery(prize: Prize) {
  const { addIntegral: points } = prize.fish.fishStateItem;
  const lottery = points && (await prize.open(`${PLACE}UI`, SnowManLottery));
  const section = Math.floor(platform.now()) % COLOURS;
  if (lottery) await new Promise<void>((over) => lottery.initParams(section, points, over));
}

function payGold({ fish }: Prize, landed: () => void) {
  flyCoins(fish, fish.fishPos, { release: landed });
  showBadge(fish, null, fish.fishType);
}

export const SNOWMAN_PRIZE: readonly PrizeGame[] = [
  {
    after: BURSTS_AT + SNOW_FLIES,
    opens: SUM,
    play: playFullBowl,
    watch: otherPlayerGoldLottery,
    pays: [ITEM.gold],
    pay: payGold,
  },
  {
    after: BADGE_SHOWN,
    longest: LONGEST_DRAW,
    play: showPlayerDrawLottery,
    watch: otherPlayerPointsLottery,
    pays: [ITEM.points],
    pay: flyPoints,
  },
];
