// Buttons and toggles: what a tap does. How they look and feel is added by those who build on them.
import { Component } from './component';
import type { Touch } from './touch';

export class Button extends Component {
  /** Called by a tap that ends where it began. */
  onClick?: () => void;
  private usable = true;
  private held = false;

  constructor(onClick?: () => void) {
    super();
    this.onClick = onClick;
  }

  /** A button that is not interactable leaves its touches to what lies beneath. */
  get interactable() {
    return this.usable;
  }
  set interactable(interactable: boolean) {
    if (interactable === this.usable) return;
    this.usable = interactable;
    this.node?.emit('interactable', interactable);
  }

  override onLoad() {
    this.node.on('touchstart', this.touchStart, this);
    this.node.on('touchend', this.touchEnd, this);
    this.node.on('touchcancel', this.touchCancel, this);
  }

  touchStart(_touch: Touch): unknown {
    this.held = this.enabled && this.usable;
    return this.held;
  }

  /** Two fingers on one button make one click. */
  touchEnd(_touch: Touch) {
    const clicks = this.held && this.enabled && this.usable;
    this.held = false;
    if (clicks) this.click();
  }

  touchCancel(_touch: Touch) {}

  /** Does what a tap does. */
  click() {
    this.onClick?.();
    if (this.isValid) this.node.emit('click', this);
  }
}

/** A switch that stays on or off. Its look listens to `toggled` on the node. */
export class Toggle extends Button {
  private checked = false;
  /** The toggles of which only one can be on. */
  group?: ToggleGroup;
  onToggle?: (isChecked: boolean) => void;

  /** Setting it tells only the look; `check` also tells whoever listens. */
  get isChecked() {
    return this.checked;
  }
  set isChecked(checked: boolean) {
    if (checked === this.checked) return;
    this.checked = checked;
    if (checked) this.group?.chosen(this);
    this.node?.emit('toggled', checked);
  }

  check(checked = true) {
    if (checked === this.checked) return;
    this.isChecked = checked;
    this.onToggle?.(checked);
  }

  override click() {
    if (this.group && this.checked) return;
    this.check(!this.checked);
    super.click();
  }
}

export class ToggleGroup {
  constructor(readonly toggles: Toggle[] = []) {
    for (const toggle of toggles) toggle.group = this;
  }

  chosen(toggle: Toggle) {
    for (const other of this.toggles) if (other !== toggle) other.isChecked = false;
  }
}
