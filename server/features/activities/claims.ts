// What all activities share: their lists, their pages and their claims. `activity.ts` tells how one joins.
import { Status } from '#core/base/status';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ALL_READY } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import { refuseTwins } from '#engine/twins';
import { feature } from '../../core/feature';
import { isFirstDay } from '../../core/notices';
import type { Player } from '../../core/player';
import { type Language, Refusal } from '../../core/refusal';
import { timesSold } from '../../core/sold';
import { say } from '../../core/translate';
import type { World } from '../../core/world';
import { itemList, merged } from '../../tables/amounts';
import { type Activity, boughtAt, claimedIn, nameOf, type Prize, statusOf, unclaimed } from './activity';
import { campaigns } from './campaigns';

const files = import.meta.glob('../*/activities.ts', { eager: true }) as Record<
  string,
  { activities: readonly Activity[] }
>;
export const ACTIVITIES = [...campaigns, ...Object.values(files).flatMap(({ activities }) => activities)].sort(
  (a, b) => a.type - b.type,
);

const titleOf = ({ name = '', type }: Activity) => `Activity ${type} ${say(name, 'en')}`.trim();
refuseTwins(
  ACTIVITIES.map((one) => [titleOf(one), one.type]),
  (type) => `have the type ${type}`,
);
refuseTwins(
  ACTIVITIES.map((one) => [titleOf(one), one.mark]),
  (mark) => `light the red mark ${RedPointID[Number(mark)]}`,
);

/** The list that a window shows. */
export const activitiesAt = (place: Activity['place'], language: Language) =>
  ACTIVITIES.filter((one) => one.place === place).map(({ type, name = '' }) => ({
    activityId: type,
    activityType: type,
    buttonName: say(name, language),
  }));

function find(type: number) {
  const activity = ACTIVITIES.find((one) => one.type === type);
  if (!activity) throw new Refusal('common_notOpen');
  return activity;
}

function claimedOf(player: Player, { type, round }: Activity, { now }: World) {
  if (round) return claimedIn(player, type, round(now(), player));
  return player.keep(`activity${type}`, () => ({ claimed: [] as string[] })).claimed;
}

/**
 * Tells how a prize stands. It has to be a prize of this round: when those are made, what was left of the last round is sent, and
 * only then may its claims be forgotten.
 */
const statuses = (player: Player, activity: Activity, world: World) => (prize: Prize) =>
  statusOf(prize, claimedOf(player, activity, world));

function readyOf(player: Player, activity: Activity, world: World) {
  const prizes = activity.prizes(player, world); // first: a round that has ended sends what was left of it
  return unclaimed(prizes, claimedOf(player, activity, world));
}

/** The prize of that name, if it can be claimed. */
function wanted(player: Player, activity: Activity, world: World, name: string) {
  const prize = activity.prizes(player, world).find((one) => nameOf(one) === name);
  const status = prize && statuses(player, activity, world)(prize);
  if (status === Status.claimed) throw new Refusal('activity_claimed');
  if (status !== Status.ready) throw new Refusal('activity_ahead');
  return [prize!];
}

// ── what the player has not looked at yet, since its round began ──

const BOARD = ACTIVITIES.filter(({ place }) => place === 'board');

const roundOf = ({ round }: Activity, player: Player) => round?.(player.now(), player) ?? 0;

const lookedAt = (player: Player) => player.keep<Record<number, number>>('activitiesSeen', () => ({}));

export const isUnseen = (player: Player, type: number) => lookedAt(player)[type] !== roundOf(find(type), player);

/** To a newcomer all is new, and nothing stands out. */
const unseen = (player: Player, world: World) =>
  isFirstDay(player, world) ? [] : BOARD.map(({ type }) => type).filter((type) => isUnseen(player, type));

const products = ACTIVITIES.flatMap((activity) => activity.products ?? []);

export default feature({
  commands: {
    [ClientCmd.ACTIVITY_LIST]: ({ language }) => ({ LoginQueryActivity: activitiesAt('board', language) }),

    [ClientCmd.ACTIVITY_ONLY_INFO]: ({ player, world, body, language }) => {
      const activity = find(body.activityId);
      lookedAt(player)[activity.type] = roundOf(activity, player);
      return activity.page(player, statuses(player, activity, world), world, language);
    },

    [ClientCmd.ACTIVITY_ONLY_REWARD]: ({ player, world, body: { activityId, stage, str, type } }) => {
      const activity = find(activityId);
      if (activity.claim) {
        const { rewards, tr } = activity.claim(player, str, world);
        return { activityId, rewards, tr };
      }
      const prizes =
        type === ALL_READY ? readyOf(player, activity, world) : wanted(player, activity, world, nameOf({ stage, str }));
      if (!prizes.length) throw new Refusal('activity_ahead');
      claimedOf(player, activity, world).push(...prizes.map(nameOf));
      const rewards = merged(prizes.flatMap(({ items }) => items));
      const tr = player.give(rewards);
      return { activityId, rewards: itemList(rewards), tr };
    },
  },

  on: {
    paid: (player, { product }, world) => {
      if (!products.includes(product)) return;
      boughtAt(player)[product] ??= world.now();
    },
  },

  offers: Object.fromEntries(products.map((product) => [product, (player: Player) => !timesSold(player, product)])),

  notices: {
    marks: {
      ...Object.fromEntries(
        ACTIVITIES.filter(({ mark }) => mark).map((activity) => [
          activity.mark,
          (player: Player, world: World) => readyOf(player, activity, world).length > 0,
        ]),
      ),
      [RedPointID.RP_DAY_FIRST_ACT]: unseen,
      [RedPointID.RP_New_Activity]: (player: Player, world: World) => unseen(player, world).length > 0,
    },
  },
});
