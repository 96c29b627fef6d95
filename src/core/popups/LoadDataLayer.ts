// A veil over the scene while an answer is awaited. It lifts by itself when none comes, and waits for its next use.
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';

/** Told when the answer is there. */
export const CLOSE_LOAD_DATA = 'closeLoadDataLayer';

/** Seconds; after that, nobody is held up any more. */
const ANSWER_COMES_WITHIN = 10;

export class LoadDataLayer extends Component {
  /** What dims the scene; its opacity may be changed. Spare: nobody does at present. */
  readonly maskNode!: Node;

  override onLoad() {
    this.node.blocks();
    bus.on(CLOSE_LOAD_DATA, this.hide, this);
  }

  override onEnable() {
    this.scheduleOnce(this.hide, ANSWER_COMES_WITHIN);
  }

  private hide() {
    this.node.active = false;
  }
}
