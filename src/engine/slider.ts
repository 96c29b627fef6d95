// A slider: a handle that a finger moves between 0 and 1.
import { Component } from './component';
import { clamp } from './geometry';
import type { Node } from './node';
import type { Touch } from './touch';

export class Slider extends Component {
  onSlide?: (progress: number) => void;
  /** Called when the finger leaves the handle. */
  onRelease?: (progress: number) => void;
  private value = 0;

  constructor(private readonly handle: Node) {
    super();
  }

  override onLoad() {
    this.handle.name ||= 'Handle';
    for (const name of ['touchstart', 'touchmove'] as const) this.node.on(name, this.slide, this);
    for (const name of ['touchend', 'touchcancel'] as const)
      this.node.on(name, () => this.onRelease?.(this.value), this);
    this.progress = this.value;
  }

  /** 0 to 1. Setting it tells nobody. */
  get progress() {
    return this.value;
  }
  set progress(progress: number) {
    this.value = clamp(progress, 0, 1);
    if (!this.node) return;
    const { width, anchorX } = this.node;
    this.handle.x = (this.value - anchorX) * width;
  }

  private slide(touch: Touch) {
    const { width, anchorX } = this.node;
    this.progress = this.node.toLocal(touch.point).x / width + anchorX;
    this.onSlide?.(this.value);
  }
}
