// A hint at a control: a few words, or a finger that points at it.
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { setWords } from '#ui/letters';
import { guideData, Look } from './guideData';

export class GuideTrigger extends MyComponent {
  readonly guideNode1!: Node;
  readonly titleLabel!: Label;
  readonly guideNode2!: Node;

  show(id: number) {
    // whichever hint is used: the player has seen this one, too
    this.regEvent(ConstantVals.TRIGGER_GUIDE_EVENT_CLOSE, () => PlayerData.addTriggerData(id));
    const { type, words = '', offset = [0, 0] } = guideData.getDataById(id)!;
    this.guideNode1.active = type === Look.bubble;
    this.guideNode2.active = type === Look.finger;
    if (words) setWords(this.titleLabel, words);
    return this.at(...offset);
  }
}
