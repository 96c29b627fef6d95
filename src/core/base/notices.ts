// The one notice of the game: it asks for patience, and keeps all touches meanwhile, or tells something short.

import { bring } from '#engine/bring';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { fadeIn } from '#engine/motion';
import { Node } from '#engine/node';
import { stage } from '#engine/stage';
import { wordsOf } from '#ui/letters';
import type { Toast } from './Toast';

declare module '#engine/events' {
  interface Payloads {
    destroyToast: [];
  }
}

export const TOAST = 'common/toast';

/** Told whenever somebody has stopped waiting. */
const DONE = 'destroyToast';

/** Seconds until a waiting notice is seen, so that quick answers never show it. */
const APPEARS = 0.5;
/** Seconds after which nobody waits any longer, whatever became of the answer. */
const LONGEST_WAIT = 30;

/** Where pop-ups live in the running scene. */
export const contentNode = () => stage.scene?.find('Canvas/content');

/** Seconds that a short word stays. */
const BRIEF = 1.5;

/** It asks for patience, or tells at once that something is done or has failed. */
export type ToastKind = 'wait' | 'done' | 'fail';

interface Reason {
  text: string;
  kind: ToastKind;
  /** Seconds until it is seen. */
  appears: number;
}

class Notices {
  /** Why the notice is up, by key; it shows the oldest reason. */
  readonly _toastMap = new Map<string, Reason>();

  private waits = 0;

  /**
   * Shows the notice until everybody who has asked for it calls `closeToast` with his key. Who waits touches nothing else
   * meanwhile.
   */
  popToast(
    text: string,
    key = 'default',
    kind: ToastKind = 'wait',
    appears = kind === 'wait' ? APPEARS : 0,
    lasts = LONGEST_WAIT,
  ) {
    const reason = { text, kind, appears };
    this._toastMap.set(key, reason);
    const over = () => this._toastMap.get(key) === reason && this.closeToast(key);
    // it counts while it can be seen: a hidden page has no frames
    frame.after(0, () => frame.after(lasts, over, undefined, true));
    const content = contentNode();
    if (!content || content.find('toastNode')) return;
    const holder = new Node().place({ name: 'toastNode', z: 11 });
    holder.setSize(2672, 1280); // larger than any window
    holder.addComponent(new ToastNode(this._toastMap));
    content.put(holder);
  }

  /** Says something short, which goes by itself and is in nobody's way. */
  sayBriefly(text: string, kind: 'done' | 'fail') {
    this.popToast(text, text, kind, 0, BRIEF);
  }

  /** Asks for patience when something takes long; what comes soon disturbs nobody. */
  async patient<T>(work: Promise<T>) {
    const key = `patient${++this.waits}`;
    const stop = frame.after(APPEARS, () => this.popToast(wordsOf('common_patience'), key, 'wait', 0));
    try {
      return await work;
    } finally {
      stop();
      if (this.checkMask(key)) this.closeToast(key);
    }
  }

  closeToast(key = 'default') {
    this._toastMap.delete(key);
    bus.emit(DONE);
  }

  /** Whether that key still waits. */
  checkMask(key = 'default') {
    return this._toastMap.has(key);
  }
}

/** The one notice, for those who need no view stack. */
export const notices = new Notices();

class ToastNode extends Component {
  private toast?: Toast;

  constructor(private readonly reasons: Map<string, Reason>) {
    super();
  }

  private get reason() {
    return this.reasons.values().next().value;
  }

  override onLoad() {
    this.node.on('touchstart', () => this.reason?.kind === 'wait');
    bus.on(DONE, this.refresh, this);
    frame.after(this.reason?.appears ?? 0, () => this.appear(), this);
  }

  override onDestroy() {
    this.reasons.clear(); // it goes when there are none, or with its scene
  }

  private async appear() {
    const toast = await bring<Toast>(TOAST, this.node, { name: 'toastNode', opacity: 0 });
    if (!toast) return;
    this.toast = toast;
    toast.node.run(fadeIn(0.12));
    this.refresh();
  }

  private refresh() {
    const { reason } = this;
    if (reason) this.toast?.setCenterLabel(reason.text, reason.kind);
    else this.node.destroy();
  }
}
