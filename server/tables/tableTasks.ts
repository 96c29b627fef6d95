// The small tasks that players get at a table, one after the other, and the bounties that a whole table hunts for.

import { TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import { Skill } from '#core/proto/enums';
import { inChinese } from '../core/translate';
import type { Items } from './amounts';

/** How the bar over the sea shows a task. */
export enum TaskLook {
  count = 1,
  /** The goal stands in the sentence, and nothing is counted. */
  plain,
  /** With the picture of an item. */
  item,
  /** With the picture of a fish. */
  fish,
}

export interface TableTask {
  readonly look: TaskLook;
  /** "{0}" is the number, "{1}" the name of the item or the fish. */
  readonly text: string;
  readonly kind: TaskType;
  readonly number: number;
  /** Of skills: the skill, and the item that it takes. */
  readonly skill?: string;
  readonly item?: number;
  /** What the fish pays, at least and at most: one that lives in the room is picked. */
  readonly prey?: readonly [least: number, most: number];
  /** In the first room; where shots cost more, the gold does, too. */
  readonly awards: Items;
}

export const FISH = inChinese(['捕获{0}条鱼', '捕獲{0}條魚', 'Catch {0} fish']);
export const UNLOCK = inChinese(['解锁{0}倍炮台', '解鎖{0}倍砲台', 'Unlock the {0}x Cannon']);
const THESE = inChinese(['捕获{1}×{0}', '捕獲{1}×{0}', 'Catch {0} × {1}']); // a measure word would depend on the creature
const USE = inChinese(['使用{0}次{1}', '使用{0}次{1}', 'Use {0} × {1}']);
// tasks that were saved long ago
inChinese(['捕获{0}条这种鱼', '捕獲{0}條這種魚', 'Catch {0} of these']);
inChinese(['捕获{0}条{1}', '捕獲{0}條{1}', 'Catch {0} × {1}']);
inChinese(['使用{0}个{1}', '使用{0}個{1}', 'Use {0} × {1}']);
inChinese(['使用{0}个', '使用{0}個', 'Use {0}']);

const { fishCaught, skillsUsed, cannon } = TaskType;

// what fish pay that are asked for, at least and at most
const SMALL_PREY = [2, 8] as const;
const MEDIUM_PREY = [9, 20] as const;
const LARGE_PREY = [21, 48] as const;
export const ANY_PREY = [2, 48] as const;

/** In this order, and from the beginning again after the last. Tasks that a player can't do at the moment are skipped. */
export const TABLE_TASKS: readonly TableTask[] = [
  { look: TaskLook.count, text: FISH, kind: fishCaught, number: 10, awards: [[ITEM.gold, 300]] },
  // a new player has the diamonds for this
  { look: TaskLook.plain, text: UNLOCK, kind: cannon, number: 0, awards: [[ITEM.lock, 2]] },
  { look: TaskLook.fish, text: THESE, kind: fishCaught, number: 5, prey: SMALL_PREY, awards: [[ITEM.diamond, 8]] },
  {
    look: TaskLook.item,
    text: USE,
    kind: skillsUsed,
    number: 1,
    skill: Skill.lock,
    item: ITEM.lock,
    awards: [[ITEM.gold, 400]],
  },
  { look: TaskLook.count, text: FISH, kind: fishCaught, number: 30, awards: [[ITEM.gold, 800]] },
  { look: TaskLook.fish, text: THESE, kind: fishCaught, number: 3, prey: MEDIUM_PREY, awards: [[ITEM.diamond, 8]] },
  {
    look: TaskLook.item,
    text: USE,
    kind: skillsUsed,
    number: 2,
    skill: Skill.freeze,
    item: ITEM.freeze,
    awards: [[ITEM.gold, 500]],
  },
  { look: TaskLook.count, text: FISH, kind: fishCaught, number: 60, awards: [[ITEM.freeze, 2]] },
  { look: TaskLook.fish, text: THESE, kind: fishCaught, number: 2, prey: LARGE_PREY, awards: [[ITEM.lamp, 1]] },
  { look: TaskLook.count, text: FISH, kind: fishCaught, number: 100, awards: [[ITEM.gold, 1500]] },
];

/** What a bounty asks for: so many of a fish that pays so much. */
export const BOUNTY_PREY = [
  { number: 8, prey: SMALL_PREY },
  { number: 4, prey: MEDIUM_PREY },
  { number: 2, prey: LARGE_PREY },
] as const;

/** The task that counts bounties, and what the winner gets. */
export const BOUNTY = 'SJ_10001';
