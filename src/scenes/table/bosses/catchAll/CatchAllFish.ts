// A bubble with a small fish inside. Whoever catches it also gets all others of its kind.
import { platform } from '../../../../engine/platform';
import { Fish } from '../../sea/Fish';
import { FishUtil } from '../../sea/FishUtil';

/** Types that may be inside. The time decides which one. */
const INSIDE = [15, 5, 4, 56, 61, 2, 22] as const;
/** Width of the small fish, as a part of the bubble. */
const FILLS = 0.6;

export class CatchAllFish extends Fish {
  override subStart() {
    void this.fill(INSIDE[platform.now() % INSIDE.length]!);
  }

  /** The small fish is a child of the bubble, so it moves and dies with it. */
  private async fill(type: number) {
    const inside = await this.alive(FishUtil.loadFish(type, 1));
    if (!inside) return FishUtil.removeFish(this.node);
    const { fishNode } = this;
    fishNode.find('inside')?.destroy();
    fishNode.put(inside.at(0, 0, { scale: (fishNode.width * FILLS) / Math.max(inside.width, inside.height) }));
  }
}
