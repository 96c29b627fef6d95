// The page with the growth tasks. One list has the task of each chain that the player is working on, the other one all chains
// with what is done of them. Finished tasks add points, which open the chests.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { notices } from '#core/base/notices';
import { Status } from '#core/base/status';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { Toggle } from '#engine/button';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { ScrollView } from '#engine/scroll';
import type { Label } from '#engine/text/label';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import type { ListViewCtrlAnim } from '#ui/lists/ListViewCtrlAnim';
import { hintAt } from '../guide/GuideTriggerLogic';
import { moduleEventClose, moduleEventTrigger } from '../guide/guideEvents';
import type { GrowthChains } from './GrowthChains';
import type { GrowthChest } from './GrowthChest';
import type { GrowthTask } from './GrowthTask';
import { NewTaskConf, type TaskConfRow } from './NewTaskConf';
import { TaskPage } from './TaskPage';
import { byStatus, isFinished, type TaskReport, takeReport } from './taskRows';

/** The guide's step that explains this page. */
const GUIDE = 10013;
/** The guide's hint that points at the first chest which can be opened. */
const HINT = 20002;
/**
 * The distance from one chest to the next; the seconds until the column scrolls to the next chest that can be opened, and how
 * long it scrolls.
 */
const CHESTS = { pitch: 127, rests: 0.5, scrolls: 1 };

/**
 * The task of a chain that the player is working on: the first whose reward he has not taken, or the last one when he has taken
 * them all.
 */
function currentOf(chain: readonly TaskConfRow[]) {
  if (chain.every(({ status }) => status === undefined)) {
    // the server has not reported any progress of this chain
    Object.assign(chain[0]!, { curVal: 0, status: Status.ahead });
  }
  const isOpen = ({ status, open }: TaskConfRow) => open === 1 && status !== undefined && status !== Status.claimed;
  const last = chain.at(-1)!;
  const isDone = last.open === 1 && last.status === Status.claimed;
  return chain.find(isOpen) ?? (isDone ? last : undefined);
}

const pairs = <T>(rows: readonly T[]) =>
  Array.from({ length: Math.ceil(rows.length / 2) }, (_, i) => rows.slice(i * 2, i * 2 + 2));

export class GrowthTasks extends TaskPage<GrowthTask> {
  readonly toggle1!: Toggle;
  readonly toggle2!: Toggle;
  readonly currentNode!: ListViewCtrlAnim<GrowthTask>;
  readonly totalNode!: ListViewCtrl<GrowthChains>;
  readonly activityScrollView!: ScrollView;
  /** The column of chests. */
  readonly chests!: Node;
  readonly rightItemPrefab!: Prefab<GrowthChest>;
  readonly activityLabel!: Label;
  protected readonly mark = RedPointID.RP_GROW_TASK;
  protected readonly news = ConstantVals.REFRESH_GROWTHTASKS_BY_REDPOINT;
  protected readonly slide = [650, 92] as const;
  /** The id of a task that the list begins with, if a banner has led here. */
  jumpTaskId = '';
  /** Whether each list is still to be filled for the first time. */
  private areTasksNew = true;
  private areTotalsNew = true;
  /** They stay when the page is drawn anew, and with them the hint at the first one. */
  private readonly shownChests: GrowthChest[] = [];

  protected get list() {
    return this.currentNode;
  }

  override onLoad() {
    super.onLoad();
    if (!PlayerData.checkModuleGuideById(GUIDE)) return;
    moduleEventTrigger({ id: GUIDE, goFunc: () => moduleEventClose(GUIDE) });
  }

  /** Each time the page is shown, it begins with the tasks that the player is working on. */
  override show(report?: TaskReport) {
    this.toggle1.isChecked = true;
    this.toggleEvent1();
    super.show(report);
  }

  override async reload() {
    const isFirst = this.areTasksNew;
    if (isFirst) notices.popToast(Language.lang('popLayer_load'));
    await super.reload();
    if (isFirst) notices.closeToast();
  }

  toggleEvent1() {
    this.currentNode.node.active = true;
    this.totalNode.node.active = false;
  }

  async toggleEvent2() {
    this.currentNode.node.active = false;
    this.totalNode.node.active = true;
    const totals = await this.ask(ClientCmd.WEB_TASK_GROW_COMPLETE, null, { quiet: true });
    if (!totals) return;
    const webTaskStatus = totals.groupCompleteInfo.map(({ groupId, ...state }) => ({ ...state, taskId: groupId }));
    takeReport(NewTaskConf.growupTaskInfosTotal, { webTaskStatus } as unknown as TaskReport);
    this.drawTotals();
  }

  protected draw(report: TaskReport) {
    const { growupTaskInfosUnderway: tasks, growupTaskInfosDynamic: chests } = NewTaskConf;
    takeReport(tasks, report, true);
    takeReport(chests, report);
    if (![...tasks, ...chests].some(isFinished)) clearRedMark(this.mark);
    this.drawCurrent(tasks);
    this.drawChests(chests);
  }

  private drawCurrent(tasks: readonly TaskConfRow[]) {
    const chains = new Map<number, TaskConfRow[]>();
    for (const row of tasks) chains.set(row.groups, [...(chains.get(row.groups) ?? []), row]);
    const inOrder = [...chains].sort(([a], [b]) => a - b).map(([, chain]) => chain);
    const cellData = byStatus(inOrder.map(currentOf).filter((row) => !!row));
    const rows = { totalCount: cellData.length, refreshData: { cellData, claim: this.claim } };
    const index = Math.max(
      0,
      cellData.findIndex(({ id }) => id === this.jumpTaskId),
    );
    if (this.areTasksNew) this.currentNode.reloadData({ ...rows, index });
    else this.currentNode.updateData(rows);
    this.areTasksNew = false;
  }

  private drawTotals() {
    const cellData = pairs(NewTaskConf.growupTaskInfosTotal.toSorted((a, b) => a.grouporder - b.grouporder));
    const rows = { totalCount: cellData.length, refreshData: { cellData } };
    if (this.areTotalsNew) this.totalNode.reloadData(rows);
    else this.totalNode.updateData(rows);
    this.areTotalsNew = false;
  }

  private drawChests(rows: readonly TaskConfRow[]) {
    this.activityLabel.text = rows.at(-1)?.curVal ?? 0;
    rows.forEach((row, i) => {
      const chest = (this.shownChests[i] ??= this.chests.put(this.rightItemPrefab()));
      chest.arrowHead.active = i < rows.length - 1;
      chest.setItemData(row, this.claim);
      if (!i) hintAt(chest.node, HINT, isFinished(row));
    });
    const next = rows.find(isFinished) ?? rows.find(({ status }) => status === Status.ahead);
    const above = next ? rows.indexOf(next) : 0;
    this.scheduleOnce(() => this.activityScrollView.scrollTo(CHESTS.pitch * above, CHESTS.scrolls), CHESTS.rests);
  }
}
