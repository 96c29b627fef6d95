// The backdrop of a view: dims the scene, keeps touches from it, and takes the view away when it closes.

import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame, guarded } from '#engine/frame';
import { fadeTo, parallel, scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import { RESIZE, stage } from '#engine/stage';
import { ConstantVals } from '../base/ConstantVals';
import { ViewConstantVals } from './ViewConstantVals';

declare module '#engine/events' {
  interface Payloads {
    HIDE_GAME_MENUNODE: [shown: boolean];
    viewCloses: Parameters<BgLayer['removeCallBack']>;
  }
}

/** Opacity of the backdrop when its opener names none. */
const SHADE = 200;
/** Seconds in which a closed view fades away. */
const VIEW_LEAVES = 0.1;
/** Seconds in which the backdrop does. */
const BACKDROP_LEAVES = 0.2;

/** The event that closes a view is called like the view, followed by its opener's tag. */
export const closing = (name: string) => name as 'viewCloses';

export class BgLayer extends Component {
  readonly bg!: Node;
  readonly bubble1!: Node;
  readonly bubble2!: Node;
  /** The event that closes it: the view's name and the opener's tag. */
  viewName = '';
  /** Lets touches reach what lies beneath. */
  touchDownSide = false;
  private leaving = false;

  override onLoad() {
    this.bg.on('touchstart', () => !this.touchDownSide);
    this.node.on('guardstart', () => !this.leaving); // nobody means to press the buttons of a view that is fading away
    this.fit();
    bus.on(RESIZE, this.fit, this);
    bus.once(closing(this.viewName), this.removeCallBack, this);
  }

  /** Covers the whole window, also when that changes. */
  private fit() {
    this.node.setSize(stage.visibleWidth, stage.visibleHeight);
    this.bg.setSize(stage.visibleWidth, stage.visibleHeight);
  }

  /** Dims the scene, by as much as is usual unless told otherwise. */
  setOpacityFadeTo(opacity = SHADE) {
    this.bg.run(fadeTo(0.2, opacity));
  }

  /** Lets bubbles rise from both lower corners of the view. */
  showBubbles(view: Node) {
    const [right, down] = [(view.width / 2) * view.scaleX, (-view.height / 2) * view.scaleY];
    this.bubble1.at(-right, down, { z: 10, active: true });
    this.bubble2.at(right, down, { z: 10, active: true });
  }

  /** Closes the view; `afterClose` runs once it is gone. */
  removeCallBack(afterClose?: (() => void) | null, immediate = false) {
    if (this.leaving) return;
    this.leaving = true;
    const { node } = this;
    const holder = node.parent;
    const leave = () => {
      holder?.destroy();
      node.destroy();
      if (afterClose) guarded(afterClose);
    };
    if (immediate || this.viewName === ViewConstantVals.CongratulationsLayer.name) {
      leave();
      showGameMenu(true);
      return;
    }
    if (holder) holder.name = ''; // from now on it may be opened anew
    for (const view of node.children) {
      if (view.name !== node.name) continue;
      view.stop(); // it may still be opening
      view.run(parallel(scaleTo(VIEW_LEAVES, view.scaleX * 0.9), fadeTo(VIEW_LEAVES, 0)));
    }
    node.run(fadeTo(BACKDROP_LEAVES, 0));
    frame.after(VIEW_LEAVES, () => showGameMenu(true), this);
    frame.after(BACKDROP_LEAVES, leave, this);
  }
}

/** At the table, the menu makes room for views. */
export function showGameMenu(shown: boolean) {
  if (stage.sceneName === ConstantVals.GAMESCENENAME) bus.emit(ConstantVals.HIDE_GAME_MENUNODE, shown);
}

/** Closes just the view that this component belongs to, while others of its name stay. */
export function closeOwnView(component: Component, afterClose?: () => void, immediate = false) {
  let node = component.node.parent;
  while (node && !node.get(BgLayer)) node = node.parent;
  node?.get(BgLayer)?.removeCallBack(afterClose, immediate);
}
