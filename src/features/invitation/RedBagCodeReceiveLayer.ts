// The rewards that the player has earned with his invited friends.

import { MyComponent } from '#core/base/MyComponent';
import { Status } from '#core/base/status';
import { closeOwnView } from '#core/popups/BgLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { backToHub } from './RedBagLayer';
import type { RedBagNode } from './RedBagNode';

const { RedBagCodeShareLayer } = ViewConstantVals;

export class RedBagCodeReceiveLayer extends MyComponent {
  readonly listNode!: Node;
  readonly layoutNode!: Node;
  readonly emptyNode!: Node;
  readonly rowPrefab!: Prefab<RedBagNode>;

  override start() {
    void this.refresh();
  }

  private async refresh() {
    const answer = await this.ask(ClientCmd.CODE_RED_PACK_TASK, undefined, { anew: true });
    // Without an answer the page stays as it was.
    if (!answer) return;
    // Rewards not reached yet get no row, so a player with nothing but those sees the empty page.
    const earned = answer.task.filter(({ status }) => status !== Status.ahead);
    // The red mark stays lit while a single reward still waits to be claimed.
    if (!earned.some(({ status }) => status === Status.ready)) clearRedMark(RedPointID.RP_CodeRedPack);
    this.listNode.active = earned.length > 0;
    this.emptyNode.active = !earned.length;
    // This runs again after each claim, so the old rows have to go first or they would stand there
    // twice.
    this.layoutNode.clear();
    for (const task of earned) {
      this.layoutNode.put(this.rowPrefab()).show(task, () => void this.claim(task.taskId));
    }
  }

  private async claim(taskId: number) {
    const done = ({ rewards }: Answer<ClientCmd.CODE_RED_PACK_TASK_REWARD>) => {
      popCongratulationsLayer(rewards);
      // The answer can come after the window has been closed; the rewards are still shown, but
      // there is no list to fill any more.
      if (this.isValid) void this.refresh();
    };
    await this.ask(ClientCmd.CODE_RED_PACK_TASK_REWARD, { taskId }, { done });
  }

  shareClick() {
    closeOwnView(this, undefined, true);
    PopLayerManager.popView(RedBagCodeShareLayer);
  }

  override closeBtnClick() {
    // Unlike the input and share pages, this one does not ask to be closed at once.
    backToHub(this, false);
  }
}
