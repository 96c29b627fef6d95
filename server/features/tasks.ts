// The tasks of the day, of growing up and of coming back: how far everybody has come, who has finished what, and the rewards.
// A reward that nobody has taken when the day ends can still be taken later.
import { dayOf } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../core/feature';
import { refreshMark } from '../core/notices';
import type { Deed, Deeds, Player } from '../core/player';
import { Refusal } from '../core/refusal';
import { type Counts, count, counterOf, stepsOf } from '../core/taskCounts';
import type { World } from '../core/world';
import { itemList } from '../tables/amounts';
import { type TaskRow, TaskType } from '../tables/taskRow';
import { TASKS, taskAwards, taskRow } from '../tables/tasks';

/** As clients are told. */
enum TaskState {
  received = -1,
  unfinished,
  finished,
  /** Finished, but its reward waits for a better cannon. */
  locked,
}

interface Progress {
  counts: Counts;
  /** Tasks and chests whose reward has been taken. */
  taken: string[];
}

type Kind = 'MR' | 'CZ' | 'HG';
const kindOf = (id: string) => id.slice(0, 2) as Kind;
const rowsOf = (kind: Kind) => TASKS.filter(({ id }) => kindOf(id) === kind);

const DAILY = rowsOf('MR');
const COMEBACK = rowsOf('HG');
const GROWTH = rowsOf('CZ');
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

/** Since he came back; nobody has these tasks before, nor after `until`. */
const comebackOf = (player: Player) => player.keep('comebackTasks', () => ({ ...fresh(), until: 0 }));

/** All that counts what he does now. */
function countingOf(player: Player) {
  const comeback = comebackOf(player);
  return [lifeOf(player), todayOf(player), ...(comeback.until > player.now() ? [comeback] : [])];
}

/** The returning player's tasks begin, from nothing. */
export function startComeback(player: Player, until: number) {
  Object.assign(comebackOf(player), fresh(), { until });
}

// ── how far he has come ──

const SECONDS = 3600;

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
      return Math.floor((counts[counterOf(row)] ?? 0) / (SECONDS / 10)) / 10;
    default:
      return counts[counterOf(row)] ?? 0;
  }
}

function stateOf(player: Player, row: TaskRow, { counts, taken }: Progress, points = 0) {
  const curVal = progressOf(player, row, counts, points);
  const done = player.saved.unlockedCannon < row.unlocks ? TaskState.locked : TaskState.finished;
  const status = taken.includes(row.id) ? TaskState.received : curVal >= row.number ? done : TaskState.unfinished;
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
    return { ...state, curVal, status: TaskState.finished };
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

function comebackStates(player: Player): State[] {
  const comeback = comebackOf(player);
  return comeback.until > player.now() ? COMEBACK.map((row) => stateOf(player, row, comeback)) : [];
}

const STATES = { MR: dailyStates, CZ: growthStates, HG: comebackStates } as const;

/** How far he has come in all tasks of a kind. */
export const tasksOf = (player: Player, kind: Kind) => STATES[kind](player);

/** The rewards that a returning player has not claimed when his time is over. */
export const comebackRewardsLeft = (player: Player) =>
  COMEBACK.filter((row) => stateOf(player, row, comebackOf(player)).status === TaskState.finished).map(taskAwards);

// ── rewards ──

/** Hands out the reward of a finished task or of an open chest, once. */
export function claimTask(player: Player, id: string, world: World) {
  const kind = kindOf(id);
  const row = taskRow(id);
  const state = row && Object.hasOwn(STATES, kind) && tasksOf(player, kind).find(({ taskId }) => taskId === id);
  if (!row || !state) throw new Refusal('common_serverError');
  if (state.status === TaskState.received) throw new Refusal('task_taken');
  if (state.status === TaskState.locked) throw new Refusal('task_locked', [row.unlocks]);
  if (state.status !== TaskState.finished) throw new Refusal('task_notYet');

  const { owed, taken } = lifeOf(player);
  const today = todayOf(player);
  if (owed[id]) owed[id]--;
  else ({ MR: today.taken, CZ: taken, HG: comebackOf(player).taken })[kind].push(id);
  if (kind === 'MR') today.points += row.point;
  const rewards = taskAwards(row);
  const tr = player.give(rewards);
  if (!CHESTS.has(row.tasktype)) player.did('finishedTask', { taskId: id });
  refreshMark(player, world, MARKS[kind]);
  return { taskId: id, rewards: itemList(rewards), tr };
}

// ── telling him ──

const MARKS = {
  MR: RedPointID.RP_DAILY_TASK,
  CZ: RedPointID.RP_GROW_TASK,
  HG: RedPointID.RP_OLDPLAYER_PRITASK,
} as const;

const KINDS = Object.keys(MARKS) as Kind[];

const finishedOf = (player: Player, kind: Kind) =>
  tasksOf(player, kind).filter(({ status }) => status === TaskState.finished);

/** Milliseconds that the banner of a finished growth task takes. The next one waits for it. */
const BANNER = 12_000;

interface Told {
  ids: ReadonlySet<string>;
  banner: number;
}
/** What players who are here know to be finished. */
const told = new WeakMap<Player, Told>();

/** Tells what has been finished since the last time. */
function tellFinished(player: Player, world: World) {
  const session = world.sessionOf(player);
  const before = told.get(player);
  if (!session || !before) return;
  const finished = KINDS.flatMap((kind) => finishedOf(player, kind));
  const news = finished.filter(({ taskId }) => !before.ids.has(taskId));
  const [growing, ...waiting] = news.filter(({ taskId }) => kindOf(taskId) === 'CZ');
  const isFree = world.now() >= before.banner;
  const later = new Set(isFree ? waiting : growing && [growing, ...waiting]);
  const now = news.filter((state) => !later.has(state));
  const ids = new Set(finished.filter((state) => !later.has(state)).map(({ taskId }) => taskId));
  told.set(player, { ids, banner: isFree && growing ? world.now() + BANNER : before.banner });
  if (now.length) session.push(ClientCmd.PUSH_TASK_REWARDS_STATUS, { webTaskStatus: now });
}

/** Those who have done something since they were told last. */
const busy = new WeakSet<Player>();

const SECOND = 1000;
const MINUTE = 60;

const counts =
  <D extends Deed>(deed: D) =>
  (player: Player, detail: Deeds[D]) => {
    const steps = stepsOf(deed, detail);
    if (!steps.length) return;
    for (const { counts } of countingOf(player)) count(counts, steps);
    busy.add(player);
  };

/** The tabs of the window, by the name that clients know them by. */
const TABS = [
  { buttonName: '每日任务', moduleId: 'MR' },
  { buttonName: '成长任务', moduleId: 'CZ' },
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
      counts('signedIn')(player, detail);
    },
  },

  notices: {
    marks: Object.fromEntries(
      KINDS.map((kind) => [MARKS[kind], (player: Player) => finishedOf(player, kind).length > 0]),
    ),
  },

  start: (world) => {
    world.every(SECOND, () => {
      for (const { player } of world.sessions.values()) if (player && busy.delete(player)) tellFinished(player, world);
    });
    world.every(MINUTE * SECOND, () => {
      const online = [{ counter: { tasktype: TaskType.hoursOnline, target: '0' }, by: MINUTE }];
      for (const { player } of world.sessions.values()) {
        if (!player) continue;
        for (const { counts } of countingOf(player)) count(counts, online);
        busy.add(player);
      }
    });
  },

  // whoever comes sees by the red marks what waits for him
  welcome: ({ player }) => {
    if (!player) return;
    const ids = new Set(KINDS.flatMap((kind) => finishedOf(player, kind)).map(({ taskId }) => taskId));
    told.set(player, { ids, banner: 0 });
  },

  commands: {
    [ClientCmd.WEB_TASK_LIST]: () => ({ queryTask: TABS }),

    [ClientCmd.WEB_TASK_STATUS]: ({ player, body: { moduleId } }) => {
      if (!TABS.some((tab) => tab.moduleId === moduleId)) throw new Refusal('common_serverError');
      return { webTaskStatus: tasksOf(player, moduleId as Kind) };
    },

    [ClientCmd.WEB_TASK_REWARDS]: ({ player, world, body: { taskId } }) => claimTask(player, taskId, world),

    [ClientCmd.WEB_TASK_GROW_COMPLETE]: ({ player }) => {
      const { taken } = lifeOf(player);
      return {
        groupCompleteInfo: TOTALS.map(({ id, number }, i) => {
          const curVal = CHAINS[i]!.filter((row) => taken.includes(row.id)).length;
          return { groupId: id, curVal, status: curVal >= number ? TaskState.received : TaskState.unfinished };
        }),
      };
    },
  },
});
