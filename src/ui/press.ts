// Buttons that give way under the finger: they are pressed flat onto their lower edge, and click.
import { Button } from '#engine/button';
import type { Node } from '#engine/node';
import { HEIGHT } from '#engine/stage';
import type { Touch } from '#engine/touch';

/** Which click a button makes: 0, 1 or 2, any other none. The standard button makes 0 on the press, 1 on the release. */
type ClickSound = number;

/** Presses a node flat and lets it go; its lower edge stays where it is. */
class Squash {
  private node?: Node;
  /** How it was before the press, and how that has left it: what something else has changed since stays so. */
  private rest = { y: 0, scaleY: 1 };
  private flat = { y: 0, scaleY: 1 };

  /** A second finger presses no further. */
  press(node: Node, scaleY: number) {
    // what can be touched beside something, or everywhere, would drag along what is seen
    if (this.node || node.height > HEIGHT) return;
    this.node = node;
    this.rest = { y: node.y, scaleY: node.scaleY };
    this.flat = { y: node.y - node.anchorY * node.height * (node.scaleY - scaleY), scaleY };
    Object.assign(node, this.flat);
  }

  release(scaleY = this.rest.scaleY) {
    const { node, rest, flat } = this;
    this.node = undefined;
    if (!node?.isValid) return;
    if (node.scaleY === flat.scaleY) node.scaleY = scaleY;
    if (node.y === flat.y) node.y = rest.y;
  }

  get held() {
    return !!this.node;
  }
}

/** Makes the sound of a press; the audio service sets it. */
export const clicks = { play: (_sound: ClickSound) => {} };

/**
 * The standard button. Even switched off it gives way, but then the touch goes on to what lies beneath. A disabled one can't be
 * seen: no finger means it.
 */
export class CustomBtn extends Button {
  effectType: ClickSound = 0;
  protected readonly squash = new Squash();

  /** What is pressed flat. */
  protected get body(): Node {
    return this.node;
  }

  override touchStart(touch: Touch) {
    if (!this.enabled) return false;
    if (!this.squash.held) {
      if (this.effectType === 0) clicks.play(0);
      this.squash.press(this.body, this.body.scaleY * 0.92);
    }
    const taken = super.touchStart(touch);
    if (!taken) this.springBackAfter(touch);
    return taken;
  }

  /** What lies beneath has the touch, and hears of its end. */
  private springBackAfter(touch: Touch) {
    const look = () => {
      if (touch.isDown) return;
      this.unschedule(look);
      this.squash.release();
    };
    this.schedule(look);
  }

  override touchCancel() {
    this.squash.release();
  }

  override touchEnd(touch: Touch) {
    this.squash.release();
    if (this.effectType === 1) clicks.play(1);
    super.touchEnd(touch);
  }
}

/** Presses its first child instead of itself, so that names and red marks beside it stand still. */
export class CustomHallBtn extends CustomBtn {
  protected override get body() {
    return this.node.children[0] ?? this.node;
  }
}

/** Gives way only while it is switched on, and clicks when it is let go. */
export class CustomBtn3 extends Button {
  effectType: ClickSound = 0;
  protected readonly squash = new Squash();
  /** Its vertical scale at rest; without one, it goes back to what it had. */
  protected readonly rest?: number;

  override touchStart(touch: Touch) {
    const taken = super.touchStart(touch);
    if (taken) this.squash.press(this.node, (this.rest ?? this.node.scaleY) * 0.85);
    return taken;
  }

  override touchCancel() {
    this.squash.release(this.rest);
  }

  override touchEnd(touch: Touch) {
    this.squash.release(this.rest);
    if (this.interactable) clicks.play(this.effectType);
    super.touchEnd(touch);
  }

  /** Removes all touch listeners of the node, its own and others', and listens anew. Spare: nothing uses it at present. */
  initEvent() {
    for (const name of ['touchstart', 'touchend', 'touchcancel'] as const) this.node.off(name);
    this.onLoad();
  }
}
