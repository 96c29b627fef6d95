// The list of the player's safe boxes, and who has fetched them.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { Tab } from '#ui';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import type { RecordNode } from './RecordNode';
import { type BoxRecord, recordLists } from './records';

export class StoringRecordsLayer extends MyComponent {
  /** The tabs: all boxes, those that have been fetched, those that still wait. */
  readonly toggle!: readonly Tab[];
  readonly recordList!: ListViewCtrl<RecordNode>;
  readonly emptyNode!: Node;
  /**
   * Starts with three empty lists, so a tab clicked before the first answer shows an empty list
   * instead of failing.
   */
  private lists: readonly (readonly BoxRecord[])[] = [[], [], []];
  /**
   * Remembered so that a reload returns to the tab the player was on.
   */
  private curViewNum = 0;

  startFinish() {
    void this.reload();
  }

  /**
   * Fetches the records and sorts them into the tabs' lists. Without an answer the old lists stay
   * on screen.
   */
  private async reload() {
    const answer = await this.ask(ClientCmd.REQ_SECURITYBOX_RECORDS, undefined, { anew: true });
    if (!answer) return;
    this.lists = recordLists(answer.records, platform.now());
    this.show(this.curViewNum);
  }

  /**
   * Shows one tab's list, with `view` from 0 to 2. It runs on a tab's click and after each reload,
   * so it also sets the tab's checked state itself.
   */
  show(view: number) {
    this.curViewNum = view;
    this.toggle[view]!.isChecked = true;
    const records = this.lists[view]!;
    this.emptyNode.active = !records.length;
    // Each row gets the whole list and finds its record by row number; `takeBack` lets it hand its
    // code back to this layer.
    const refreshData = { records, takeBack: (code: string) => void this.takeBack(code) };
    this.recordList.reloadData({ totalCount: records.length, refreshData });
  }

  /**
   * Fetches the player's own box back by its code, then reloads so that its new status shows.
   */
  private async takeBack(code: string) {
    const done = (_: unknown, isLate: boolean) => {
      tellPlayer(Language.lang('SafeBoxTakeBackSuccess'));
      // A late answer may arrive after the reload below, or once the window is gone, hence the
      // second reload and the check of `isValid`.
      if (isLate && this.isValid) void this.reload();
    };
    await this.ask(ClientCmd.REQ_SECURITYBOX_FETCH, { code }, { done });
    void this.reload(); // also after a refusal: somebody else has been faster
  }
}
