// The warhead on a barrel: it shows its item, and a light that turns once the warhead is in place.

import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { room } from '#core/player/room';
import { Animation } from '#engine/clips';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';

/** Degrees that its light turns in a second. */
const TURNS = 62.5;

/** The picture of the warhead that a skill fires. */
export function warheadOf(skill: string) {
  const row = room.skillData?.items.find(({ id }) => id === skill);
  return PackManager.loadPropSpriteFrame(row?.itemCosts.split(',')[0] ?? 0);
}

export class WarheadMark extends MyComponent {
  readonly rotateNode!: Node;
  readonly warhead!: Sprite;
  private isTurning = false;

  override start() {
    this.node.get(Animation)!.once('finished', () => (this.isTurning = true));
  }

  /** Shows the warhead of that skill. */
  play(skill: string) {
    this.warhead.picture = warheadOf(skill);
    this.node.get(Animation)!.play();
  }

  override update(dt: number) {
    if (this.isTurning) this.rotateNode.angle += TURNS * dt;
  }
}
