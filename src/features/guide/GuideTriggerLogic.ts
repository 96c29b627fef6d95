// Shows a hint at a control that the player needs for the first time. The hint doesn't interrupt him, and ends with the first
// touch or when its screen closes.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { bring } from '#engine/bring';
import { Node } from '#engine/node';
import type { GuideTrigger } from './GuideTrigger';
import { triggerEvent } from './guideEvents';

const HINT = 'guide/triggerGuide';

class GuideTriggerLogic extends MyComponent {
  private hint?: Node;

  constructor(private readonly logicId: number) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.TRIGGER_GUIDE_EVENT, this.setGuideNode);
    this.regEvent(ConstantVals.TRIGGER_GUIDE_EVENT_CLOSE, this.closeGuideNode);
  }

  private setGuideNode(id: number) {
    if (id !== this.logicId || this.hint || !PlayerData.checkTriggerGuideById(id)) return;
    this.hint = this.node.put(new Node());
    void bring<GuideTrigger>(HINT, this.hint, { prepare: (hint) => void hint.show(id) });
  }

  private closeGuideNode(id: number) {
    if (id === this.logicId) this.node.removeComponent(this);
  }

  /** A hint that has been shown never comes again. */
  override onDestroy() {
    if (this.hint) PlayerData.addTriggerData(this.logicId);
    this.hint?.destroy();
    super.onDestroy();
  }
}

/** Shows the hint at a control while `isDue` is true, and removes it afterwards. */
export function hintAt(control: Node, id: number, isDue: boolean) {
  const hint = control.get(GuideTriggerLogic);
  if (!isDue) return hint && control.removeComponent(hint);
  if (hint || !PlayerData.checkTriggerGuideById(id)) return;
  control.addComponent(new GuideTriggerLogic(id));
  triggerEvent(id);
}
