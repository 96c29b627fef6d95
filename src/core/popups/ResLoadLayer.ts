// Covers the screen while something large is loading: tells how far it has come, and admits it when nothing comes.

import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { Label } from '#engine/text/label';
import { ConstantVals } from '../base/ConstantVals';

/** Told when the loading is over. */
export const CLOSE_RES_LOAD = 'closeResLoadLayer';

/** Seconds until nothing is expected any more. */
const LOADS_WITHIN = 31;
/** Seconds for which the failure is shown. */
const FAILURE_SHOWS = 2;

export class ResLoadLayer extends Component {
  readonly p_loadNode!: Node;
  readonly p_loadEndNode!: Node;
  readonly resourceLabel!: Label;

  override onLoad() {
    this.node.blocks();
    bus.on(CLOSE_RES_LOAD, this.cancelClick, this);
    bus.on(ConstantVals.RESOURCE_LOADING_SHOW_REFRESH, this.notifyRefresh, this);
    frame.after(LOADS_WITHIN, () => this.notifyRefresh(), this);
  }

  setTips(text: string) {
    this.resourceLabel.text = text;
  }

  /** It has failed: the player may start the game anew, or go on without it. */
  notifyRefresh() {
    this.p_loadNode.active = false;
    this.p_loadEndNode.active = true;
    frame.after(FAILURE_SHOWS, () => this.cancelClick(), this);
  }

  reloadClick() {
    platform.reload();
  }

  cancelClick() {
    this.node.destroy();
  }
}
