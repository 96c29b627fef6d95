// The thunder bear's two prizes: first its gold is counted, and then its points are dealt on cards.
import { ITEM } from '#core/items/ids';
import { BulletPause } from '#core/popups/BulletPause';
import { delay, leave, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { CENTRE } from '../../effects/heights';
import type { Prize } from '../../effects/Prize';
import { flyCoins } from '../../effects/prizeRoad';
import { madeOf } from '../../sea/caught';
import type { PrizeGame } from '../Boss';
import { showBossBadge } from '../bossBadge';
import { FADES } from '../falling';
import { gameForPoints } from '../prizeGames';
import { DIES } from './bearFigure';
import { ThunderBearAward } from './ThunderBearAward';
import { ThunderBearGreat } from './ThunderBearGreat';
import { ThunderBearWin } from './ThunderBearWin';

const SUM = 'game/ice/ThunderBearGreat';

const countGold = ({ hub, stage, fish }: Prize) =>
  hub.show(SUM, CENTRE, {
    into: stage,
    prepare: (node) => node.get(ThunderBearGreat)!.init(fish.fishScore, madeOf(fish), fish.fishDeadMultiple),
  });

/** Seconds from the gold's flight until the game for points covers the sea. */
const GOES_ON = 4;

/** While the coins fly to his seat, the winner can't fire, since his game for points follows. */
function payGold({ hub, fish, isOwn }: Prize, landed: () => void) {
  flyCoins(fish, isOwn ? CENTRE : fish.fishPos, { release: landed });
  if (!isOwn) return showBossBadge(fish);
  const pause = hub.node.put(new Node());
  pause.addComponent(new BulletPause());
  pause.run(sequence(delay(GOES_ON), leave()));
}

/** Shows all points at once, without cards. Only the gallery uses it at present. */
export const countPoints = ({ hub, stage, fish }: Prize) =>
  hub.show('game/ice/ThunderBearWin', CENTRE, {
    into: stage,
    prepare: (node) => node.get(ThunderBearWin)!.init(fish.fishStateItem.addIntegral),
  });

export const BEAR_PRIZE: readonly PrizeGame[] = [
  { after: DIES - FADES, opens: SUM, play: countGold, othersDontWait: true, pays: [ITEM.gold], pay: payGold },
  gameForPoints({ after: 0, opens: 'game/ice/thunderBear_play', Game: ThunderBearAward }),
];
