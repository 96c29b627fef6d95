// The fish that takes its like along: a circle of light, with a small fish inside it.
import { platform } from '../../../../engine/platform';
import { Fish } from '../../sea/Fish';
import { FishUtil } from '../../sea/FishUtil';

/** Who may be inside, by the moment at which it comes. */
const INSIDE = [15, 5, 4, 56, 61, 2, 22] as const;
/** As a part of the circle. */
const FILLS = 0.6;

export class CatchAllFish extends Fish {
  override subStart() {
    void this.fill(INSIDE[platform.now() % INSIDE.length]!);
  }

  /** Whatever happens to the circle happens to it, too. */
  private async fill(type: number) {
    const inside = await this.alive(FishUtil.loadFish(type, 1));
    if (!inside) return FishUtil.removeFish(this.node);
    const { fishNode } = this;
    fishNode.find('inside')?.destroy();
    fishNode.put(inside.at(0, 0, { scale: (fishNode.width * FILLS) / Math.max(inside.width, inside.height) }));
  }
}
