// The activities of the board, each from its table. What players do is counted for the day or the week that it lasts.
import { ACTIVITY_MARKS } from '../../../src/features/activities/activityMarks';
import { sendUnclaimed } from '../../core/mailBox';
import type { Player } from '../../core/player';
import { dayOf } from '../../core/records';
import { type Counts, counterOf } from '../../core/taskCounts';
import { sayIn, teach } from '../../core/translate';
import type { World } from '../../core/world';
import { itemList } from '../../tables/amounts';
import { type Activity, claimedIn, nameOf, ofRound, type Prize } from './activity';
import { CAMPAIGNS, type Campaign } from './campaignRows';

teach(CAMPAIGNS.map(({ name }) => name)); // letters speak of them

const DAY = 86400_000;
/** Weeks begin on Monday; the first day of all was a Thursday. */
const [DAYS, AHEAD] = [7, 3];

const daysOf = ({ lasts }: Campaign) => (lasts === 'week' ? DAYS : 1);

const roundOf = (campaign: Campaign, now: number) =>
  campaign.lasts === 'week' ? Math.floor((dayOf(now) + AHEAD) / DAYS) : dayOf(now);

/** How long the round takes that is under way. */
function timesOf(campaign: Campaign, now: number) {
  const first = campaign.lasts === 'week' ? roundOf(campaign, now) * DAYS - AHEAD : dayOf(now);
  const beginTime = first * DAY - 8 * 3600_000;
  return { beginTime, endTime: beginTime + daysOf(campaign) * DAY - 1 };
}

/** What he has done in this round. */
export const countsOf = (player: Player, campaign: Campaign, world: World) =>
  ofRound<Counts>(
    player,
    `campaign${campaign.type}`,
    roundOf(campaign, world.now()),
    () => ({}),
    (counts, round) => sendRest(player, campaign, prizesFor(campaign, counts), round, world),
  );

const prizesFor = ({ stages }: Campaign, counts: Counts) =>
  stages.map((stage, i) => {
    const count = counts[counterOf(stage)] ?? 0;
    return { stage: i + 1, items: stage.items, isReached: count >= stage.goal, count };
  });

export const prizesOf = (player: Player, campaign: Campaign, world: World) =>
  prizesFor(campaign, countsOf(player, campaign, world));

/** When the round is over. */
function sendRest(player: Player, { type, name }: Campaign, prizes: readonly Prize[], round: number, world: World) {
  const claimed = claimedIn(player, type, round);
  const left = prizes.filter((prize) => prize.isReached && !claimed.includes(nameOf(prize)));
  const rewards = left.map(({ items }) => items);
  sendUnclaimed(player, world, name[0], rewards);
}

export const campaigns = CAMPAIGNS.map(
  (campaign): Activity => ({
    type: campaign.type,
    name: campaign.name,
    place: 'board',
    mark: ACTIVITY_MARKS[campaign.type],
    round: (now) => roundOf(campaign, now),
    prizes: (player, world) => prizesOf(player, campaign, world),
    page: (player, statusOf, world, language) => {
      const now = world.now();
      const times = timesOf(campaign, now);
      return {
        ...times,
        countDownMillionSeconds: times.endTime - now,
        ctivityBaseInfo: prizesOf(player, campaign, world).map((prize, i) => ({
          taskId: prize.stage,
          text: sayIn(campaign.stages[i]!.text, language, campaign.stages[i]!.goal),
          curVal: prize.count,
          totalVal: campaign.stages[i]!.goal,
          status: statusOf(prize),
          awards: itemList(prize.items),
        })),
      };
    },
  }),
);
