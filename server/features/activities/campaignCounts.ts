// Counts for the board's activities what players do, and lights their badges when a stage has been reached.

import { feature } from '../../core/feature';
import { refreshBadge } from '../../core/notices';
import type { Deed, Deeds, Player } from '../../core/player';
import { count, counterOf, stepsOf } from '../../core/taskCounts';
import type { World } from '../../core/world';
import { CAMPAIGNS } from '../../tables/campaigns';
import { countsOf, prizesOf } from './campaigns';

/** What each activity counts, once. */
const COUNTED = CAMPAIGNS.map((campaign) => ({
  campaign,
  counters: [...new Map(campaign.stages.map((stage) => [counterOf(stage), stage])).values()],
}));

const counts =
  <D extends Deed>(deed: D) =>
  (player: Player, detail: Deeds[D], world: World) => {
    for (const { campaign, counters } of COUNTED) {
      const steps = stepsOf(deed, detail, counters);
      if (!steps.length) continue;
      const reached = () => prizesOf(player, campaign, world).filter(({ isReached }) => isReached).length;
      const before = reached();
      count(countsOf(player, campaign, world), steps);
      if (reached() > before) refreshBadge(player, world, campaign.badge);
    }
  };

export default feature({
  on: { caught: counts('caught'), paid: counts('paid'), finishedContest: counts('finishedContest') },
});
