// A row of the contest's goals for today: the score to reach, and its prize.
import { Language } from '#core/base/Language';
import { PackManager } from '#core/items/PackManager';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { Component } from '#engine/component';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords } from '#ui';
import type { ListItem } from '#ui/lists/ListView';
import { contestOf } from './contestKinds';

interface Rows {
  readonly list: Answer<ClientCmd.GAME_ARENA_TASK>['task'];
  readonly type: number;
}

export class ArenaAllPeopleDailyTaskItem extends Component implements ListItem<Rows> {
  readonly title!: Label;
  readonly description!: Label;
  readonly count!: Label;
  readonly icon!: Sprite;
  itemID = 0;

  /**
   * The rows carry the contest's type next to the list, since the title depends on the contest and
   * not on the single goal.
   */
  updateItem(_slot: number, row: number, { list, type }: Rows) {
    const task = list[row];
    // Set before the early return, so a row without a goal is hidden and one that gets a goal
    // again reappears.
    this.node.active = !!task;
    if (!task) return;
    // Only the first prize of a goal is shown; if there is none, the count reads "x0".
    const [award] = task.awards;
    setWords(this.title, contestOf(type).title);
    this.description.text = Language.lang('ArenaAllPeopleDailyTask_des', '', [task.totalVal]);
    this.count.text = `x${award?.count ?? 0}`;
    if (award) this.icon.picture = PackManager.loadPropSpriteFrame(award.id);
  }
}
