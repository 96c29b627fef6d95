// A bubble with a small fish inside. Whoever catches it also gets all others of its kind.
import { platform } from '#engine/platform';
import { carry } from '../../resources/game/table/fishArt';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';

/** Types of fish that may be inside. The time decides which one. */
const MAY_BE_INSIDE = [15, 5, 4, 56, 61, 2, 22] as const;

export class CatchAllFish extends Fish {
  override subStart() {
    void this.fill(MAY_BE_INSIDE[platform.now() % MAY_BE_INSIDE.length]!);
  }

  /** The small fish is a child of the bubble, so it moves and dies with it. */
  private async fill(type: number) {
    const inside = await this.alive(FishUtil.loadFish(type, 1));
    if (!inside) return FishLayer.instance.fishEnd(this.node);
    carry(this.fishNode, type, inside);
  }
}
