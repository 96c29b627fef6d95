// The day's goals of a contest: scores that win a prize when the player reaches them for the first time that day.
import { MyComponent } from '#core/base/MyComponent';
import { dataOf } from '#core/popups/PopDataLayer';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Node } from '#engine/node';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import type { ArenaAllPeopleDailyTaskItem } from './ArenaAllPeopleDailyTaskItem';

interface Tasks {
  readonly data: Answer<ClientCmd.GAME_ARENA_TASK>;
  readonly type: number;
}

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaAllPeopleDailyTask: Tasks;
  }
}

export class ArenaAllPeopleDailyTask extends MyComponent {
  readonly noTask!: Node;
  readonly tasks!: ListViewCtrl<ArenaAllPeopleDailyTaskItem>;

  override start() {
    const tasks = dataOf<Tasks | undefined>(this);
    const list = tasks?.data.task ?? [];
    this.noTask.active = !list.length;
    this.tasks.reloadData({ totalCount: list.length, refreshData: { list, type: tasks?.type ?? 0 } });
  }
}
