// The thunder bear's two prizes: first its gold is counted, and then its points are dealt on cards.
import { ITEM } from '#core/items/ids';
import { BulletPause } from '#core/popups/BulletPause';
import { Badge } from '../../effects/Badge';
import { BADGE_LASTS, showOwnBadge } from '../../effects/badges';
import { CENTRE, zIndexLevel0 } from '../../effects/heights';
import type { Prize } from '../../effects/Prize';
import { flyCoins } from '../../effects/prizeRoad';
import type { PrizeGame } from '../Boss';
import { showStake } from '../bossBadge';
import { FADES } from '../falling';
import { gameForPoints } from '../prizeGames';
import { DIES } from './bearFigure';
import { ThunderBearAward } from './ThunderBearAward';
import { ThunderBearGreat } from './ThunderBearGreat';
import { ThunderBearWin } from './ThunderBearWin';

const SUM = 'game/ice/ThunderBearGreat';
/** Seconds for which the others see that the winner counts his gold. */
const GOLD_AWAITED = 2;

const countGold = ({ hub, stage, fish }: Prize) =>
  hub.show(SUM, CENTRE, {
    into: stage,
    prepare: (node) => node.get(ThunderBearGreat)!.init(fish.fishScore),
  });

/** Another player counts his gold. */
async function watchGold(prize: Prize) {
  await showStake(prize);
  await prize.hub.pause(GOLD_AWAITED);
}

/** While the coins fly to the seat, a badge shows the sum. It keeps the player from firing, since his game for points follows. */
function payGold({ hub, fish, seat, isOwn }: Prize, landed: () => void) {
  flyCoins(fish, CENTRE, { release: landed });
  if (!isOwn) return showOwnBadge(hub, fish, fish.fishScore);
  void hub.show(`game/badges/of${fish.fishType}`, seat, {
    z: zIndexLevel0,
    prepare: (node) => {
      node.get(Badge)!.setLabelContent(fish.fishScore);
      node.addComponent(new BulletPause());
    },
  });
}

/** Shows all points at once, without cards. Only the gallery uses it at present. */
export const countPoints = ({ hub, stage, fish }: Prize) =>
  hub.show('game/ice/ThunderBearWin', CENTRE, {
    into: stage,
    prepare: (node) => node.get(ThunderBearWin)!.init(fish.fishStateItem.addIntegral),
  });

export const BEAR_PRIZE: readonly PrizeGame[] = [
  {
    after: DIES - FADES,
    opens: SUM,
    play: countGold,
    watch: watchGold,
    isUntold: true,
    pays: [ITEM.gold],
    pay: payGold,
  },
  gameForPoints({ after: BADGE_LASTS, opens: 'game/ice/thunderBear_play', Game: ThunderBearAward }),
];
