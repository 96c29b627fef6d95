// The thunder bear's two prizes: first its gold is counted and flies home, and then its points are dealt on cards.
import { ITEM } from '#core/items/ids';
import { CENTRE } from '../../effects/heights';
import type { Prize } from '../../effects/Prize';
import { madeOf } from '../../sea/caught';
import type { PrizeGame } from '../Boss';
import { TOLD } from '../bossBadge';
import { caughtWords } from '../caughtTitle';
import { FADES } from '../falling';
import { gameForPoints } from '../prizeGames';
import { DIES } from './bearFigure';
import { ThunderBearAward } from './ThunderBearAward';
import { ThunderBearGreat } from './ThunderBearGreat';
import { ThunderBearWin } from './ThunderBearWin';

const SUM = 'game/ice/ThunderBearGreat';

/** Seconds for which the gold is shown, including some for reading all of it. */
const GOLD_STAYS = 4.7;

async function countGold(prize: Prize) {
  const { hub, fish } = prize;
  const great = await prize.open(SUM, ThunderBearGreat);
  great?.init(fish.fishScore, madeOf(fish), fish.fishDeadMultiple);
  if (great) await hub.pause(GOLD_STAYS);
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
    answers: ({ fishType }) => caughtWords(fishType),
    play: countGold,
    ...TOLD,
    pays: [ITEM.gold],
  },
  gameForPoints({
    after: 0,
    opens: 'game/ice/thunderBear_play',
    Game: ThunderBearAward,
  }),
];
