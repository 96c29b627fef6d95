// The tasks of the day, of growing up, and those that features give: how far everybody has come, who has finished what, and the
// rewards. A reward that nobody has taken when the day ends can still be taken later.
import { dayOf, SECOND } from '#core/base/days';
import { Status } from '#core/base/status';
import { LISTS, LOCKED, listOf, TaskType } from '#core/base/tasks';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../core/feature';
import type { Deed, Deeds, Player } from '../core/player';
import { Refusal } from '../core/refusal';
import { type Counts, count, counterOf, type Progress, stepsOf } from '../core/taskCounts';
import type { World } from '../core/world';
import { itemList } from '../tables/amounts';
import type { TaskRow } from '../tables/taskRow';
import { TASKS, taskAwards, taskRow } from '../tables/tasks';

const rowsOf = (list: string) => TASKS.filter(({ id }) => listOf(id) === list);

const DAILY = rowsOf(LISTS.daily);
const GROWTH = rowsOf(LISTS.growth);
const GROWTH_CHESTS = GROWTH.filter(({ tasktype }) => tasktype === TaskType.growthChest);
const TOTALS = GROWTH.filter(({ groups, tasktype }) => !groups && tasktype === TaskType.tasksDone);
/** The tasks of each chain, in their order. */
const CHAINS = TOTALS.map(({ grouporder }) => GROWTH.filter(({ groups }) => groups === grouporder));

const CHESTS: ReadonlySet<TaskType> = new Set([TaskType.dayChest, TaskType.growthChest]);

const fresh = (): Progress => ({ counts: {}, taken: [] });

// ── what is kept of a player ──

/** Since he began. `owed` counts daily rewards of former days that he has not taken. */
const lifeOf = (player: Player) =>
  player.keep('tasks', () => ({ ...fresh(), owed: {} as Record<string, number>, signed: 0, inRow: 0, longestRow: 0 }));

/** Today's; `points` are those of the rewards that were taken today. */
const todayOf = (player: Player) =>
  player.today(
    'tasks',
    () => ({ ...fresh(), points: 0 }),
    (yesterday) => {
      const { owed } = lifeOf(player);
      for (const row of DAILY) {
        const done = progressOf(player, row, yesterday.counts, yesterday.points) >= row.number;
        if (done && !yesterday.taken.includes(row.id)) owed[row.id] = (owed[row.id] ?? 0) + 1;
      }
    },
  );

/** All that counts what he does now. */
const countingOf = (player: Player, { taskLists }: World) =>
  Object.values(taskLists).flatMap((progress) => progress(player) ?? []);

// ── how far he has come ──

/** Seconds. */
const TENTH_OF_AN_HOUR = 360;

/** Progress of goals that can be lost again, such as gold: once reached, they stay reached. */
const reached = (best: number, now: number, goal: number) => (best >= goal ? best : now);

function progressOf(player: Player, row: TaskRow, counts: Counts, points: number) {
  const { saved, gold } = player;
  switch (row.tasktype) {
    case TaskType.dayChest:
    case TaskType.growthChest:
      return points;
    case TaskType.cannon:
      return saved.unlockedCannon;
    case TaskType.goldHeld:
      return reached(saved.topScore, gold, row.number);
    case TaskType.daysInRow: {
      const { longestRow, inRow } = lifeOf(player);
      return reached(longestRow, inRow, row.number);
    }
    case TaskType.hoursOnline:
      return Math.floor((counts[counterOf(row)] ?? 0) / TENTH_OF_AN_HOUR) / 10;
    default:
      return counts[counterOf(row)] ?? 0;
  }
}

function stateOf(player: Player, row: TaskRow, { counts, taken }: Progress, points = 0) {
  const curVal = progressOf(player, row, counts, points);
  let status: number = Status.ready;
  if (taken.includes(row.id)) status = Status.claimed;
  else if (curVal < row.number) status = Status.ahead;
  else if (player.saved.unlockedCannon < row.unlocks) status = LOCKED;
  return { taskId: row.id, curVal, status };
}

type State = ReturnType<typeof stateOf>;

function dailyStates(player: Player): State[] {
  const today = todayOf(player);
  const { owed } = lifeOf(player);
  return DAILY.map((row) => {
    const state = stateOf(player, row, today, today.points);
    if (!owed[row.id]) return state;
    const curVal = CHESTS.has(row.tasktype) ? state.curVal : row.number;
    return { ...state, curVal, status: Status.ready };
  });
}

const growthPoints = (taken: readonly string[]) =>
  taken.map(taskRow).reduce((sum, row) => sum + (row?.groups ? row.point : 0), 0);

/** Of each chain the task that he is at, or the last one when he has done them all; and the chests. */
function growthStates(player: Player): State[] {
  const life = lifeOf(player);
  const current = CHAINS.map((chain) => chain.find(({ id }) => !life.taken.includes(id)) ?? chain.at(-1)!);
  const points = growthPoints(life.taken);
  return [...current, ...GROWTH_CHESTS].map((row) => stateOf(player, row, life, points));
}

/** How far he has come in all tasks of a list. */
export function tasksOf(player: Player, list: string, world: World): State[] {
  if (list === LISTS.daily) return dailyStates(player);
  if (list === LISTS.growth) return growthStates(player);
  const progress = world.taskLists[list]?.(player);
  return progress ? rowsOf(list).map((row) => stateOf(player, row, progress)) : [];
}

const finishedOf = (player: Player, list: string, world: World) =>
  tasksOf(player, list, world).filter(({ status }) => status === Status.ready);

/** Whether a reward of that list waits for him: its red mark. */
export const hasReward = (list: string) => (player: Player, world: World) => finishedOf(player, list, world).length > 0;

/** What he has reached on the list of a feature, and not claimed, once he doesn't have it any more. */
export const rewardsLeft = (player: Player, list: string, progress: Progress) =>
  rowsOf(list)
    .filter((row) => stateOf(player, row, progress).status === Status.ready)
    .map(taskAwards);

// ── rewards ──

/** Hands out the reward of a finished task or of an open chest, once. */
export function claimTask(player: Player, id: string, world: World) {
  const list = listOf(id);
  const row = taskRow(id);
  const state = row && tasksOf(player, list, world).find(({ taskId }) => taskId === id);
  if (!row || !state) throw new Refusal('common_serverError');
  if (state.status === Status.claimed) throw new Refusal('task_taken');
  if (state.status === LOCKED) throw new Refusal('task_locked', [row.unlocks]);
  if (state.status !== Status.ready) throw new Refusal('task_notYet');

  const { owed } = lifeOf(player);
  if (owed[id]) {
    owed[id]--;
  } else {
    world.taskLists[list]!(player)!.taken.push(id);
    if (list === LISTS.daily) todayOf(player).points += row.point;
  }
  const rewards = taskAwards(row);
  const tr = player.give(rewards);
  if (!CHESTS.has(row.tasktype)) player.did('finishedTask', { taskId: id });
  return { taskId: id, rewards: itemList(rewards), tr };
}

// ── telling him ──

const allFinished = (player: Player, world: World) =>
  Object.keys(world.taskLists).flatMap((list) => finishedOf(player, list, world));

/** Milliseconds that the banner of a finished growth task takes. The next one waits for it. */
const BANNER = 12_000;

interface Told {
  ids: ReadonlySet<string>;
  /** When the last banner has gone. */
  banner: number;
}
/** What players who are here know to be finished. */
const told = new WeakMap<Player, Told>();

/** Tells what has been finished since the last time. */
function tellFinished(player: Player, world: World) {
  const session = world.sessionOf(player);
  const before = told.get(player);
  if (!session || !before) return;
  const finished = allFinished(player, world);
  const news = finished.filter(({ taskId }) => !before.ids.has(taskId));
  // growth tasks have a banner each, so one is told at a time
  const growing = news.filter(({ taskId }) => listOf(taskId) === LISTS.growth);
  const isFree = world.now() >= before.banner;
  const waiting = new Set(isFree ? growing.slice(1) : growing);
  const known = finished.filter((state) => !waiting.has(state));
  told.set(player, {
    ids: new Set(known.map(({ taskId }) => taskId)),
    banner: isFree && growing.length ? world.now() + BANNER : before.banner,
  });
  const webTaskStatus = news.filter((state) => !waiting.has(state));
  if (webTaskStatus.length) session.push(ClientCmd.PUSH_TASK_REWARDS_STATUS, { webTaskStatus });
}

/** Players who have done something since they were last told how far they are. */
const busy = new WeakSet<Player>();

/** Seconds. */
const MINUTE = 60;

const counts =
  <D extends Deed>(deed: D) =>
  (player: Player, detail: Deeds[D], world: World) => {
    const steps = stepsOf(deed, detail);
    if (!steps.length) return;
    for (const { counts } of countingOf(player, world)) count(counts, steps);
    busy.add(player);
  };

/** The tabs of the window, by the name that clients know them by. */
const TABS = [
  { buttonName: '每日任务', moduleId: LISTS.daily },
  { buttonName: '成长任务', moduleId: LISTS.growth },
];

export default feature({
  on: {
    caught: counts('caught'),
    usedSkill: counts('usedSkill'),
    paid: counts('paid'),
    spent: counts('spent'),
    tookFreeGift: counts('tookFreeGift'),
    drewLottery: counts('drewLottery'),
    finishedContest: counts('finishedContest'),
    finishedTask: counts('finishedTask'),
    signedIn: (player, detail, world) => {
      const life = lifeOf(player);
      const today = dayOf(world.now());
      if (life.signed !== today) life.inRow = life.signed === today - 1 ? life.inRow + 1 : 1;
      life.signed = today;
      life.longestRow = Math.max(life.longestRow, life.inRow);
      counts('signedIn')(player, detail, world);
    },
  },

  taskLists: {
    [LISTS.daily]: todayOf,
    [LISTS.growth]: lifeOf,
  },
  notices: {
    marks: {
      [RedPointID.RP_DAILY_TASK]: hasReward(LISTS.daily),
      [RedPointID.RP_GROW_TASK]: hasReward(LISTS.growth),
    },
  },

  start: (world) => {
    world.every(SECOND, () => {
      for (const { player } of world.sessions.values()) if (busy.delete(player)) tellFinished(player, world);
    });
    world.every(MINUTE * SECOND, () => {
      const online = [{ counter: { tasktype: TaskType.hoursOnline, target: '0' }, by: MINUTE }];
      for (const { player } of world.sessions.values()) {
        for (const { counts } of countingOf(player, world)) count(counts, online);
        busy.add(player);
      }
    });
  },

  // whoever comes sees by the red marks what waits for him
  welcome: ({ player }, world) => {
    const ids = new Set(allFinished(player, world).map(({ taskId }) => taskId));
    told.set(player, { ids, banner: 0 });
  },

  commands: {
    [ClientCmd.WEB_TASK_LIST]: () => ({ queryTask: TABS }),

    [ClientCmd.WEB_TASK_STATUS]: ({ player, world, body: { moduleId } }) => {
      if (!TABS.some((tab) => tab.moduleId === moduleId)) throw new Refusal('common_serverError');
      return { webTaskStatus: tasksOf(player, moduleId, world) };
    },

    [ClientCmd.WEB_TASK_REWARDS]: ({ player, world, body: { taskId } }) => claimTask(player, taskId, world),

    [ClientCmd.WEB_TASK_GROW_COMPLETE]: ({ player }) => {
      const { taken } = lifeOf(player);
      return {
        groupCompleteInfo: TOTALS.map(({ id, number }, i) => {
          const curVal = CHAINS[i]!.filter((row) => taken.includes(row.id)).length;
          return { groupId: id, curVal, status: curVal >= number ? Status.claimed : Status.ahead };
        }),
      };
    },
  },
});
