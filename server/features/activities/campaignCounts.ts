// Counts for the board's activities what players do.

import { feature } from '../../core/feature';
import type { Deed, Deeds, Player } from '../../core/player';
import { count, counterOf, stepsOf } from '../../core/taskCounts';
import type { World } from '../../core/world';
import { CAMPAIGNS } from './campaignRows';
import { countsOf } from './campaigns';

/** The counters of each activity, each named once. */
const COUNTED = CAMPAIGNS.map((campaign) => ({
  campaign,
  counters: [...new Map(campaign.stages.map((stage) => [counterOf(stage), stage])).values()],
}));

const counts =
  <D extends Deed>(deed: D) =>
  (player: Player, detail: Deeds[D], world: World) => {
    for (const { campaign, counters } of COUNTED) {
      const steps = stepsOf(deed, detail, counters);
      if (steps.length) count(countsOf(player, campaign, world), steps);
    }
  };

export default feature({
  on: { caught: counts('caught'), paid: counts('paid'), finishedContest: counts('finishedContest') },
});
