// Counts for the board's activities what players do, and lights their red marks when a stage has been reached.
import { ACTIVITY_MARKS } from '#features/activities/activityMarks';
import { feature } from '../../core/feature';
import { refreshMark } from '../../core/notices';
import type { Deed, Deeds, Player } from '../../core/player';
import { count, counterOf, stepsOf } from '../../core/taskCounts';
import type { World } from '../../core/world';
import { CAMPAIGNS } from './campaignRows';
import { countsOf, prizesOf } from './campaigns';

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
      if (!steps.length) continue;
      const reached = () => prizesOf(player, campaign, world).filter(({ isReached }) => isReached).length;
      const before = reached();
      count(countsOf(player, campaign, world), steps);
      if (reached() > before) refreshMark(player, world, ACTIVITY_MARKS[campaign.type]);
    }
  };

export default feature({
  on: { caught: counts('caught'), paid: counts('paid'), finishedContest: counts('finishedContest') },
});
