// The snowman's two prizes: first a banner with his gold, and then a draw of gems for points.
import { ConstantVals } from '#core/base/ConstantVals';
import { ITEM } from '#core/items/ids';
import { bus } from '#engine/events';
import { clearBadge } from '../../effects/badges';
import type { Prize } from '../../effects/Prize';
import { flyCoins } from '../../effects/prizeRoad';
import { pointsHome } from '../../points/IceEffect';
import type { PrizeGame } from '../Boss';
import { showBossBadge, watchGame } from '../bossBadge';
import { bannerAt, gameForPoints } from '../prizeGames';
import { SnowManLottery } from './SnowManLottery';
import { BURSTS_AT } from './snowFigure';

/** Most seconds that the draw takes if the player turns no coin himself. */
const LONGEST_DRAW = 110;

/** Seconds from his bursting until the snow has parted: the sum appears in it. */
const SNOW_FLIES = 0.3;
/** Seconds from his sum to the draw, at least. */
const DRAWS_AFTER = 2;

/** Where the points land, from the middle of the button of the points shop. */
const BESIDE_BUTTON = { x: -20, y: 0 };

const SUM = 'game/excellent/excellent3_ice2';

/** The badge tells what the catch has paid until the draw opens. */
function payGold({ fish, hub, isOwn }: Prize, landed: () => void) {
  flyCoins(fish, fish.fishPos, { release: landed });
  if (isOwn) showBossBadge(fish);
  void hub.pause(DRAWS_AFTER).then(() => clearBadge(hub, fish.chairId));
}

function payPoints({ fish, hub }: Prize, landed: () => void) {
  if (!fish.fishStateItem.addIntegral) return landed();
  bus.emit(ConstantVals.COLLECT_INTEGRAL, pointsHome(hub, fish.chairId, BESIDE_BUTTON), landed);
}

export const SNOWMAN_PRIZE: readonly PrizeGame[] = [
  {
    after: BURSTS_AT + SNOW_FLIES,
    opens: SUM,
    play: bannerAt(SUM),
    watch: watchGame,
    pays: [ITEM.gold],
    pay: payGold,
  },
  gameForPoints({
    after: DRAWS_AFTER,
    longest: LONGEST_DRAW,
    opens: 'game/tribe_ice/snowman_play/UI',
    Game: SnowManLottery,
    pay: payPoints,
  }),
];
