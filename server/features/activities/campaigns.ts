// The activities of the board, each from its table. What players do is counted for the day or the week that it lasts.
import { DAY, dayBegins, dayOf, weekBegins, weekOf } from '#core/base/days';
import { ACTIVITY_MARKS } from '#features/activities/activityMarks';
import { sendUnclaimed } from '../../core/mailBox';
import type { Player } from '../../core/player';
import { type Counts, counterOf } from '../../core/taskCounts';
import { inChinese, sayIn } from '../../core/translate';
import type { World } from '../../core/world';
import { itemList } from '../../tables/amounts';
import { type Activity, claimedIn, type Prize, unclaimed } from './activity';
import { CAMPAIGNS, type Campaign } from './campaignRows';

const roundOf = ({ lasts }: Campaign, now: number) => (lasts === 'week' ? weekOf(now) : dayOf(now));

/** How long the round takes that is under way. */
function timesOf({ lasts }: Campaign, now: number) {
  const beginTime = lasts === 'week' ? weekBegins(now) : dayBegins(now);
  return { beginTime, endTime: beginTime + (lasts === 'week' ? 7 : 1) * DAY - 1 };
}

/** What he has done in this round. */
export const countsOf = (player: Player, campaign: Campaign, world: World) =>
  player.during<Counts, number>(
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
  const left = unclaimed(prizes, claimedIn(player, type, round));
  sendUnclaimed(
    player,
    world,
    name[0],
    left.map(({ items }) => items),
  );
}

export const campaigns = CAMPAIGNS.map(
  (campaign): Activity => ({
    type: campaign.type,
    name: inChinese(campaign.name),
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
        ctivityBaseInfo: prizesOf(player, campaign, world).map((prize, i) => {
          const { text, goal } = campaign.stages[i]!;
          return {
            taskId: prize.stage,
            text: sayIn(text, language, goal),
            curVal: prize.count,
            totalVal: goal,
            status: statusOf(prize),
            awards: itemList(prize.items),
          };
        }),
      };
    },
  }),
);
