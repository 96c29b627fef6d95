// The goblin runs away with gold. Whoever catches him may also win a part of his prize pool.

import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { fishIdOf } from '#core/fish/FishDataTransfer';
import { ITEM } from '#core/items/ids';
import { tell } from '#core/net/requests';
import { isOwn } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { wordsOf } from '#ui';
import { CENTRE } from '../../effects/heights';
import type { Prize } from '../../effects/Prize';
import { flyCoins } from '../../effects/prizeRoad';
import { leftOf } from '../../sea/arrivals';
import { untilSeen } from '../../sea/banners';
import type { CaughtFish } from '../../sea/caught';
import { fishName } from '../../sea/fishName';
import type { Boss } from '../Boss';
import { showBossBadge, TOLD } from '../bossBadge';
import type { CaughtWords } from '../caughtTitle';
import { greatWin } from '../GreatWin';
import { poolInShort } from './GoblinAwardPool';
import { GoblinDisplays } from './GoblinDisplays';
import { GoblinFish } from './GoblinFish';
import { species } from './species';

/** Seconds from the catch until his gold flies, while he whirls away. */
const GOLD_FLIES = 1;
/** Seconds for which the winner reads what he has won: it is all he gets, mostly. */
const READ = 3;
/** With no more than so many seconds left in the sea, the goblin gets no bar. */
const TOO_SHORT = 5;

/** The window with the sum that the player has won from the pool. */
const JACKPOT = 'game/goblin_imgs/GoblinJackpot';

const poolNow = () => poolInShort(LoginManager.goblinAwardPoolNum);

/** The part of the prize pool that this catch has won. */
const poolPart = ({ fishStateItem }: CaughtFish) =>
  fishStateItem.dropItems.find(({ id }) => id === ITEM.gold)?.count ?? 0;

/**
 * Only shown if the player has won a part of the pool. The coins for both fly together, so the sum includes the
 * goblin's own gold.
 */
async function openSack(prize: Prize) {
  const { fishScore: own, fishDeadMultiple: multiple } = prize.fish;
  const won = poolPart(prize.fish);
  const below = wordsOf('goblin_parts', [multiple, formatNum(own), formatNum(won)]);
  if (won) await greatWin(prize, { path: JACKPOT, sum: won + own, below });
}

/** Read by a winner for whom the pool stays closed. */
const wonWithoutPool = ({ fishScore }: CaughtFish): CaughtWords => [
  wordsOf('goblin_won', [formatNum(fishScore)]),
  wordsOf('goblin_stays', [poolNow()]),
  READ,
];

/** What the other players see above the winner's seat. */
function showToOthers({ fish }: Prize) {
  const part = poolPart(fish);
  return showBossBadge(fish, part + fish.fishScore, part ? wordsOf('goblin_withPool') : fishName(fish.fishType));
}

function pay({ fish }: Prize, landed: () => void) {
  const part = poolPart(fish);
  const fishScore = fish.fishScore + part;
  // as many coins as for a fish that pays so much
  const all = { ...fish, fishScore, fishDeadMultiple: (fish.fishDeadMultiple * fishScore) / fish.fishScore };
  flyCoins(all, part && isOwn(fish.chairId) ? CENTRE : undefined, { release: landed });
}

export default {
  type: species.type,
  Fish: GoblinFish,
  Part: GoblinDisplays,
  isNeverLate: true,
  mayAdd: poolNow,
  arrive: (sea, fish) => {
    const id = fishIdOf(fish);
    const countDown = () => {
      const left = leftOf(fish);
      if (left <= TOO_SHORT || sea.fishById.get(id) !== fish) return;
      bus.emit(ConstantVals.SHOW_GOBLIN_COUNTDOWN, left, fish.bornTime, fish.lifeTime, id);
    };
    frame.after(Math.max(0, untilSeen(fish)), countDown, sea);
  },
  end: () => void tell(ClientCmd.NOTIFY_GOBLIN_OUT_SCREEN),
  prize: [
    {
      after: GOLD_FLIES,
      opens: JACKPOT,
      answers: (fish) => (poolPart(fish) ? undefined : wonWithoutPool(fish)),
      play: openSack,
      ...TOLD,
      watch: showToOthers,
      pay,
    },
  ],
} satisfies Boss;
