// What inviting friends brings: a gift to the newcomer at once, and to his friend as he grows.
import { ITEM } from '#core/items/ids';
import type { Items } from '../../tables/amounts';

/** For entering a friend's code. */
export const NEWCOMER_GIFT: Items = [[ITEM.ticket, 50]];

export interface InviteTask {
  readonly taskId: number;
  /** So many friends have a cannon of that multiple. */
  readonly friends: number;
  readonly cannon: number;
  readonly gives: Items;
}

export const INVITE_TASKS: readonly InviteTask[] = [
  { taskId: 1, friends: 1, cannon: 10, gives: [[ITEM.diamond, 20]] },
  { taskId: 2, friends: 1, cannon: 50, gives: [[ITEM.spirit, 2]] },
  { taskId: 3, friends: 1, cannon: 100, gives: [[ITEM.friendEnvelope, 1]] },
  { taskId: 4, friends: 3, cannon: 50, gives: [[ITEM.diamond, 60]] },
  { taskId: 5, friends: 3, cannon: 100, gives: [[ITEM.friendEnvelope, 3]] },
  { taskId: 6, friends: 5, cannon: 100, gives: [[ITEM.spirit, 10]] },
  { taskId: 7, friends: 5, cannon: 300, gives: [[ITEM.friendEnvelope, 5]] },
  { taskId: 8, friends: 10, cannon: 300, gives: [[ITEM.diamond, 500]] },
];
