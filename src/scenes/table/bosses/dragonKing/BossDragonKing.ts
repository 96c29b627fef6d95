// The dragon king while he is in the sea.
import { room } from '#core/player/room';
import { lerp } from '#engine/geometry';
import type { Node } from '#engine/node';
import { ClassicBoss } from '../ClassicBoss';
import { nameBeside } from '../nameBeside';

/** Which of the circles along him that is. */
const CHEST = 3;
const MIDDLE = { x: 0, y: 0 };
/** The part of their way that the rays make in a second, if it stayed as long. */
const FOLLOWS = 8;

export class BossDragonKing extends ClassicBoss {
  /** The rays behind him. */
  private rays?: Node;

  override subStart() {
    super.subStart();
    this.rays = this.fishNode.findBelow('light');
  }

  override comeIn() {
    nameBeside(this);
    return super.comeIn();
  }

  /** His body winds far beside the middle of his way: they follow his chest, and lie behind the coil as he dies. */
  override update(dt: number) {
    const { rays } = this;
    if (!rays) return;
    const { x, y } = this.isDie ? MIDDLE : this.circles()[CHEST]!;
    const part = Math.min(1, dt * FOLLOWS);
    rays.setPosition(lerp(rays.x, x, part), lerp(rays.y, y, part));
  }

  /** In his own palace, he only starts: he neither flashes nor cries aloud. */
  override beAttack(isOwn: boolean) {
    super.beAttack(isOwn && !room.checkThirdMatch());
  }
}
