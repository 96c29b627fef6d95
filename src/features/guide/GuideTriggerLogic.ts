// A hint at a control, the first time that it is of use: it disturbs nobody, and goes with the first touch or with its screen.

import { ConstantVals } from '../../core/base/ConstantVals';
import { MyComponent } from '../../core/base/MyComponent';
import { PlayerData } from '../../core/player/PlayerData';
import { bring } from '../../engine/bring';
import { Node } from '../../engine/node';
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

  /** Once seen, it never comes again. */
  override onDestroy() {
    if (this.hint) PlayerData.addTriggerData(this.logicId);
    this.hint?.destroy();
    super.onDestroy();
  }
}

/** Shows a hint at a control for as long as it is due there. */
export function hintAt(control: Node, id: number, isDue: boolean) {
  const hint = control.get(GuideTriggerLogic);
  if (!isDue) return hint && control.removeComponent(hint);
  if (hint || !PlayerData.checkTriggerGuideById(id)) return;
  control.addComponent(new GuideTriggerLogic(id));
  triggerEvent(id);
}
