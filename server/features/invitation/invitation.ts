// Friends who bring friends: a newcomer enters a friend's code once, and the friend is rewarded as the newcomer grows.
import { DAY } from '#core/base/days';
import { Status } from '#core/base/status';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { CODE_LENGTH, DAILY_CATCH } from '#features/invitation/inviteCode';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { Refusal, wordsIn } from '../../core/refusal';
import type { World } from '../../core/world';
import { itemList } from '../../tables/amounts';
import { INVITE_TASKS, type InviteTask, NEWCOMER_GIFT } from './stages';

/** For so long after his first day somebody counts as new. */
const NEWCOMER = 7 * DAY;
/** Friends whom one player may bring. */
const MOST_FRIENDS = 100;

const circleOf = (player: Player) =>
  player.keep('invitation', () => ({ invitedBy: 0, friends: [] as number[], claimed: [] as number[], grownTo: 0 }));

/** What he has caught today. His cannon counts for his friend from the next day on, if that was enough. */
const todayOf = (player: Player) =>
  player.today(
    'invitation',
    () => ({ caught: 0 }),
    ({ caught }) => {
      if (caught >= DAILY_CATCH) circleOf(player).grownTo = player.saved.unlockedCannon;
    },
  );

function grownTo(friend?: Player) {
  if (!friend) return 0;
  todayOf(friend); // a former one may end with this
  return circleOf(friend).grownTo;
}

const isNew = (player: Player, world: World) =>
  !circleOf(player).invitedBy && world.now() - player.saved.created < NEWCOMER;

function statusOf(player: Player, { taskId, friends, cannon }: InviteTask, world: World) {
  const circle = circleOf(player);
  if (circle.claimed.includes(taskId)) return Status.claimed;
  const grown = circle.friends.filter((id) => grownTo(world.accounts.get(id)) >= cannon);
  return grown.length >= friends ? Status.ready : Status.ahead;
}

export default feature({
  on: { caught: (player) => void todayOf(player).caught++ },
  // begins his day, before he can get a greater cannon, which counts tomorrow
  welcome: ({ player }) => void todayOf(player),
  notices: {
    marks: {
      [RedPointID.RP_CodeRedPack]: (player, world) =>
        INVITE_TASKS.some((task) => statusOf(player, task, world) === Status.ready),
    },
  },
  commands: {
    [ClientCmd.CODE_RED_PACK_PEOPLE_COUNT]: ({ player, world }) => ({
      inviteCount: circleOf(player).friends.length,
      isNewPlayer: isNew(player, world) ? 0 : 1, // the field means the opposite of its name
    }),

    [ClientCmd.CODE_RED_PACK]: ({ player, world, body: { redPackCode } }) => {
      const circle = circleOf(player);
      if (circle.invitedBy) throw new Refusal('invite_used');
      if (!isNew(player, world)) throw new Refusal('redbag_oldplayer');
      if (redPackCode.length !== CODE_LENGTH || /\D/.test(redPackCode)) throw new Refusal('redbag_input_error');
      const friend = world.accounts.get(Number(redPackCode));
      if (friend === player) throw new Refusal('redbag_input_equal');
      if (!friend) throw new Refusal('invite_wrong');
      const theirs = circleOf(friend);
      if (theirs.invitedBy === player.id) throw new Refusal('invite_circle');
      if (theirs.friends.length >= MOST_FRIENDS) throw new Refusal('invite_full');
      circle.invitedBy = friend.id;
      theirs.friends.push(player.id);
      return { rewards: itemList(NEWCOMER_GIFT), tr: player.give(NEWCOMER_GIFT) };
    },

    [ClientCmd.CODE_RED_PACK_TASK]: ({ player, world, language }) => ({
      task: INVITE_TASKS.map((task) => ({
        taskId: task.taskId,
        status: statusOf(player, task, world),
        text: wordsIn(language, 'invite_task', [task.friends, task.cannon]),
        rewards: itemList(task.gives),
      })),
    }),

    [ClientCmd.CODE_RED_PACK_TASK_REWARD]: ({ player, world, body: { taskId } }) => {
      const task = INVITE_TASKS.find((one) => one.taskId === taskId);
      if (!task || statusOf(player, task, world) !== Status.ready) throw new Refusal('common_serverError');
      circleOf(player).claimed.push(taskId);
      return { rewards: itemList(task.gives), tr: player.give(task.gives) };
    },
  },
});
