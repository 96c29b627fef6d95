// A hint at a control: a few words, or a finger that points at it.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { setWords } from '#ui/letters';
import { guideData, Look } from './guideData';

export class GuideTrigger extends Component {
  readonly guideNode1!: Node;
  readonly titleLabel!: Label;
  readonly guideNode2!: Node;

  show(id: number) {
    const { type, words = '', offset = [0, 0] } = guideData.getDataById(id)!;
    this.guideNode1.active = type === Look.bubble;
    this.guideNode2.active = type === Look.finger;
    if (words) setWords(this.titleLabel, words);
    return this.at(...offset);
  }
}
