// A row of the contest's goals for today: the score to reach, and its prize.
import { Language } from '#core/base/Language';
import { PackManager } from '#core/items/PackManager';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { type ProgressBar, setWords } from '#ui';
import type { ListItem } from '#ui/lists/ListView';
import { contestOf } from './contestKinds';
import { prizeCount } from './prizeCount';

interface Rows {
  readonly list: Answer<ClientCmd.GAME_ARENA_TASK>['task'];
  readonly type: number;
  readonly score: number;
}

export class ArenaAllPeopleDailyTaskItem extends Component implements ListItem<Rows> {
  readonly ground!: Sprite;
  /** The grounds of goals that are ahead, and of those that have been reached. */
  readonly grounds!: Readonly<Record<'open' | 'done', Picture>>;
  readonly medal!: Sprite;
  /** From the best down: the last goal brings the first of them. */
  readonly medals!: readonly Picture[];
  readonly title!: Label;
  readonly description!: Label;
  readonly progress!: ProgressBar;
  readonly count!: Label;
  readonly icon!: Sprite;
  /** The mark of what has been reached. */
  readonly reached!: Node;
  itemID = 0;

  updateItem(_slot: number, row: number, { list, type, score }: Rows) {
    const task = list[row];
    this.node.active = !!task;
    if (!task) return;
    const [award] = task.awards;
    setWords(this.title, contestOf(type).title);
    this.description.text = Language.lang('ArenaAllPeopleDailyTask_des', '', [task.totalVal]);
    const reached = Math.min(score, task.totalVal);
    this.reached.active = reached >= task.totalVal;
    this.ground.picture = this.grounds[this.reached.active ? 'done' : 'open'];
    this.medal.picture = this.medals[Math.min(list.length - 1 - row, this.medals.length - 1)]!;
    this.progress.progress = reached / task.totalVal;
    this.progress.label!.text = `${reached}/${task.totalVal}`;
    this.count.text = prizeCount(award?.count);
    if (award) this.icon.picture = PackManager.loadPropSpriteFrame(award.id);
  }
}
