// Shows how much gold a piranha has bitten off a neighbour, beside his purse: the thief's face, and the number.
import { MyComponent } from '#core/base/MyComponent';
import type { Track } from '#engine/clips';
import { quadOut } from '#engine/ease';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { popIn } from '#ui';
import { isBehindStanding } from '../../effects/places';

/** How far it moves while it can be read. */
const RISES = 14;

export class EatGold extends MyComponent {
  readonly label!: Label;
  readonly thief!: Node;

  /** Whoever speaks there now is read. */
  override lateUpdate() {
    const opacity = isBehindStanding(this.label) ? 0 : 255;
    for (const one of [this.label, this.thief]) one.opacity = opacity;
  }

  /** Both together stand in the middle. */
  setContent(words: string) {
    const { label, thief } = this;
    label.text = words;
    label.x = thief.width / 2;
    thief.x = -label.width / 2;
  }
}

/** How a bite is told: it pops up, can be read for so many seconds, and fades. `way`: 1 to rise, -1 to fall. */
export function toldFor(seconds: number, way: 1 | 0 | -1): Track {
  const { scale, opacity = [] } = popIn(0.2);
  return {
    scale,
    opacity: [...opacity, [seconds - 0.3, 1], [seconds, 0]],
    y: [
      [0, 0],
      [seconds, way * RISES, quadOut],
    ],
  };
}
