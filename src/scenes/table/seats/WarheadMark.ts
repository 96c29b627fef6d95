// The warhead on a barrel: it shows its item, and a light that turns once the warhead is in place.

import { ConstantVals } from '#core/base/ConstantVals';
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
  private skill = '';
  private isTurning = false;

  override start() {
    this.node.get(Animation)!.once('finished', () => (this.isTurning = true));
    // at a table where it waits already, it comes before the list that tells what it looks like
    this.regEvent(ConstantVals.SKILL_LIST_MESSAGE, this.show);
  }

  /** Shows the warhead of that skill. */
  play(skill: string) {
    this.skill = skill;
    this.show();
    this.node.get(Animation)!.play();
  }

  private show() {
    this.warhead.picture = warheadOf(this.skill);
  }

  override update(dt: number) {
    if (this.isTurning) this.rotateNode.angle += TURNS * dt;
  }
}
