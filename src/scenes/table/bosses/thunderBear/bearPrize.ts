// The thunder bear's two prizes: first its gold is counted, and then its points are dealt on cards. Meanwhile, the
// other players see a sign at the winner's seat.
import { ITEM } from '../../../../core/items/ids';
import { CENTRE, zIndexLevel0 } from '../../effects/heights';
import { flyCoins, type Prize } from '../../effects/prizeRoad';
import { flyPoints } from '../../points/flyPoints';
import { madeOf } from '../../sea/caught';
import type { PrizeGame } from '../Boss';
import { FADES } from '../falling';
import { DIES } from './bearFigure';
import { ThunderBearAward } from './ThunderBearAward';
import { ThunderBearGreat } from './ThunderBearGreat';
import { Stake, ThunderBearTurntableOther } from './ThunderBearTurntableOther';
import { ThunderBearWin } from './ThunderBearWin';
import { ThunderTurntable } from './ThunderTurntable';

/** What the other players see above the winner's seat. */
const OTHER = 'game/ice/thunderBearTurntable';

const countGold = ({ hub, stage, fish }: Prize) =>
  hub.show('game/ice/ThunderBearGreat', CENTRE, {
    into: stage,
    prepare: (node) => node.get(ThunderBearGreat)!.init(fish.fishScore, madeOf(fish)),
  });

/** While the coins fly to the seat, a badge shows the sum. */
function payGold({ hub, fish, seat, isOwn }: Prize, landed: () => void) {
  flyCoins(fish, CENTRE, { release: landed });
  void hub.show('game/ice/turntable_ThunderBear', seat, {
    z: zIndexLevel0,
    prepare: (node) => node.get(ThunderTurntable)!.init(fish.fishScore, isOwn),
  });
}

async function dealPoints(prize: Prize) {
  const { addIntegral: points } = prize.fish.fishStateItem;
  const award = points && (await prize.open('game/ice/thunderBear_play', ThunderBearAward));
  if (award) await new Promise<void>((dealt) => award.init(points, dealt));
}

/** Shows all points at once, without cards. Only the gallery uses it at present. */
export const countPoints = ({ hub, stage, fish }: Prize) =>
  hub.show('game/ice/ThunderBearWin', CENTRE, {
    into: stage,
    prepare: (node) => node.get(ThunderBearWin)!.init(fish.fishStateItem.addIntegral),
  });

const waitForGold = ({ hub, stage, seat }: Prize) =>
  hub.show(OTHER, seat, {
    into: stage,
    prepare: (node) => node.get(ThunderBearTurntableOther)!.init(Stake.gold),
  });

const waitForPoints = async (prize: Prize) =>
  (await prize.open(OTHER, ThunderBearTurntableOther, prize.seat))?.init(Stake.points);

export const BEAR_PRIZE: readonly PrizeGame[] = [
  { after: DIES - FADES, play: countGold, watch: waitForGold, isUntold: true, pays: [ITEM.gold], pay: payGold },
  { after: 0, play: dealPoints, watch: waitForPoints, pays: [ITEM.points], pay: flyPoints },
];
