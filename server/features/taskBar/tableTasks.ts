// Small tasks at the table: each player has one at a time, takes it along from table to table, and is paid when he claims it.

import { LISTS, listOf, TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { clamp } from '#engine/geometry';
import { feature } from '../../core/feature';
import type { Deed, Deeds, Player } from '../../core/player';
import { type Language, Refusal, wordsIn } from '../../core/refusal';
import type { Session } from '../../core/session';
import type { Line, Table } from '../../core/table';
import { stepsOf } from '../../core/taskCounts';
import { isThroughLessons } from '../../core/tour';
import { say } from '../../core/translate';
import type { World } from '../../core/world';
import { ladderOf, unlockedIn } from '../../sea/multiples';
import { preyOf } from '../../sea/preyOf';
import { type Items, itemList } from '../../tables/amounts';
import { isForged, nextCannon } from '../../tables/cannons';
import { roomRow } from '../../tables/rooms';
import { skillRow } from '../../tables/skills';
import { ANY_PREY, TABLE_TASKS, type TableTask, TaskLook } from '../../tables/tableTasks';
import { taskAwards, taskRow } from '../../tables/tasks';

/** A task under way. It is saved with all its details, since the table of tasks may change meanwhile. */
interface Task {
  id: string;
  look: TaskLook;
  /** The item or the fish of its picture. */
  icon: string;
  text: string;
  tasktype: TaskType;
  target: string;
  number: number;
  awards: Items;
  count: number;
}

interface Book {
  /** Counts all that he has had, so that no two have the same id. */
  given: number;
  /** What his shots have cost since a task last offered gold. */
  fired: number;
  task: Task | null;
  /** What he had when the lessons began: it comes back after them. */
  waiting: Task | null;
  /** The last one that he was paid for. */
  paid: string;
  /** Lessons that he was paid for. */
  lessons: string[];
}

const bookOf = (player: Player) =>
  player.keep<Book>('tableTask', () => ({ given: 0, fired: 0, task: null, waiting: null, paid: '', lessons: [] }));

// ── which one comes next ──

function goalOf(player: Player, { skill, item, kind, number, prey }: TableTask, room: number, world: World) {
  if (kind === TaskType.cannon) {
    const next = nextCannon(player.saved.unlockedCannon);
    const limit = roomRow(room)?.cannonUnlockLimit || Number.POSITIVE_INFINITY;
    if (!next || isForged(next) || next.num > limit || player.diamond < next.diamondCost) return undefined;
    return { target: '0', icon: '0', number: next.num };
  }
  if (skill) {
    const isAllowed = !skillRow(skill)?.hiddenPoses.split(',').includes(String(room));
    return isAllowed && player.count(item!) >= number ? { target: skill, icon: String(item), number } : undefined;
  }
  if (!prey) return { target: '0', icon: '0', number };
  const fish = preyOf(room, prey, world);
  return fish ? { target: String(fish), icon: String(fish), number } : undefined;
}

/** A task pays this part of what has been fired before it. */
const SHARE = 0.3;

/** Gold awards grow with what he fires, up to some fifty shots of the best cannon that he may fire here. */
function pay(awards: Items, player: Player, room: number): Items {
  const book = bookOf(player);
  const best = ladderOf(room).findLast((multiple) => multiple <= unlockedIn(room, player)) ?? 1;
  const factor = 1 + Math.floor(best / 10);
  return awards.map(([id, count]) => {
    if (id !== ITEM.gold) return [id, count];
    const share = Math.floor(book.fired * SHARE);
    book.fired = 0;
    return [id, clamp(share, count, count * factor)];
  });
}

function choose(player: Player, room: number, world: World): Task | null {
  const book = bookOf(player);
  for (let tries = 0; tries < TABLE_TASKS.length; tries++) {
    const row = TABLE_TASKS[book.given++ % TABLE_TASKS.length]!;
    const goal = goalOf(player, row, room, world);
    if (!goal) continue;
    const { look, text, kind: tasktype, awards } = row;
    return { id: `ZD_${book.given}`, look, text, tasktype, ...goal, awards: pay(awards, player, room), count: 0 };
  }
  return null;
}

/** No tasks while a match runs against the clock. The player keeps the one that he has. */
const isHurried = ({ contest }: Table) => !!contest?.ends;

function giveNext(session: Session, world: World) {
  const { player, place } = session;
  if (!player || !place || isHurried(place.table) || !isThroughLessons(player, world)) return;
  const book = bookOf(player);
  if (book.task) return;
  book.task = book.waiting ?? choose(player, place.table.roomType, world);
  book.waiting = null;
  announce(player, session);
}

const isLesson = (id: string) => listOf(id) === LISTS.lessons;

/** Until the lessons are over there are none but theirs. */
function setAside(book: Book) {
  if (!book.task || isLesson(book.task.id)) return;
  book.waiting = book.task;
  book.task = null;
}

/** Gives a player one of the tasks of the first lessons, or tells again which one he is at. False when he has been paid. */
function giveLesson(player: Player, id: string, line?: Line) {
  const row = taskRow(id);
  if (!row || !isLesson(id)) throw new Refusal('common_serverError');
  const book = bookOf(player);
  if (book.lessons.includes(id)) return false;
  setAside(book);
  if (book.task?.id !== id) {
    const { tasktype, target, number, describes: text } = row;
    const look = tasktype === TaskType.cannon ? TaskLook.plain : TaskLook.count;
    book.task = { id, look, icon: '0', text, tasktype, target, number, awards: taskAwards(row), count: 0 };
    countCannon(player, book.task);
  }
  announce(player, line);
  return true;
}

// ── telling him ──

const isDone = ({ count, number }: Task) => count >= number;

const NAMES: Partial<Record<TaskLook, string>> = { [TaskLook.item]: 'item', [TaskLook.fish]: 'fish' };

/** What he has to do, with the name of what the bar shows a picture of; the bar fills in the number. */
function sentence({ look, icon, text }: Task, language: Language) {
  const name = NAMES[look] ? wordsIn(language, `${NAMES[look]}_${icon}`) : '';
  return say(text, language).replace('{1}', () => name);
}

function announce(player: Player, line: Line | undefined) {
  const { task } = bookOf(player);
  if (!task || !line) return;
  const { id, look, icon, number, awards } = task;
  line.push(ClientCmd.GAME_TASK_ACCEPT, {
    taskId: id,
    ShowType: look,
    IconType: icon,
    notice: sentence(task, line.language),
    totalVal: number,
    awards: itemList(awards),
  });
  tellCount(line, task);
}

const tellCount = (line: Line | undefined, task: Task) =>
  line?.push(ClientCmd.GAME_TASK_STATUS, { taskId: task.id, count: task.count, status: isDone(task) ? 1 : 0 });

/** Counts a deed for his task, and tells him. Only what he does at a table counts. */
function advance(player: Player, session: Session | undefined, count: (task: Task) => number) {
  const { task } = bookOf(player);
  if (!task || !session?.place || isDone(task)) return;
  const now = Math.min(task.number, count(task));
  if (now === task.count) return;
  task.count = now;
  tellCount(session, task);
}

const counts =
  <D extends Deed>(deed: D) =>
  (player: Player, detail: Deeds[D], world: World) =>
    advance(player, world.sessionOf(player), (task) =>
      stepsOf(deed, detail, [task]).reduce((sum, { by }) => sum + by, task.count),
    );

/** He may have that cannon already. */
function countCannon({ saved }: Player, task: Task) {
  if (task.tasktype === TaskType.cannon) task.count = Math.min(task.number, saved.unlockedCannon);
}

/** Milliseconds between two looks: a task follows the last one after a short rest. */
const EVERY = 4000;

export default feature({
  on: {
    caught: counts('caught'),
    usedSkill: counts('usedSkill'),
    fired: (player, { cost }) => void (bookOf(player).fired += cost),
  },

  start: (world) =>
    world.every(EVERY, () => {
      for (const session of world.sessions.values()) {
        const { player } = session;
        advance(player, session, ({ tasktype, count }) =>
          tasktype === TaskType.cannon ? player.saved.unlockedCannon : count,
        );
        giveNext(session, world);
      }
    }),

  // the fish that he is after may not live here
  seated: ({ player, session }, table, world) => {
    if (!player || isHurried(table)) return;
    const book = bookOf(player);
    if (!isThroughLessons(player, world)) setAside(book);
    const { task } = book;
    const isElsewhere =
      task?.look === TaskLook.fish && !isDone(task) && !preyOf(table.roomType, ANY_PREY, world, task.target);
    if (isElsewhere) book.task = null;
    announce(player, session);
  },

  commands: {
    [ClientCmd.USER_GUIDE_TASK]: ({ player, session, body }) => ({
      result: giveLesson(player, body.guideTaskId, session) ? '1' : '2',
    }),

    [ClientCmd.GAME_TASK_RECEIVE]: ({ player, body: { taskFishId: id } }) => {
      const book = bookOf(player);
      const { task } = book;
      // he asks again when the answer was lost on its way
      if (id && id === book.paid) return { taskId: id, tr: player.treasure() };
      if (task?.id !== id) throw new Refusal('task_taken');
      if (!isDone(task)) throw new Refusal('task_notYet');
      Object.assign(book, { task: null, paid: id });
      if (isLesson(id)) book.lessons.push(id);
      const tr = player.give(task.awards);
      player.did('finishedTask', { taskId: id });
      return { taskId: id, tr };
    },
  },
});
