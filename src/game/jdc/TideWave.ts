// Answers FISHGROUP_COMING: a wave crosses the screen, with words if it brings a tide. Whoever asked is given the wave, to
// follow its front.
import { Animation } from '../../engine/clips';
import type { Node } from '../../engine/node';
import type { Prefab } from '../../engine/prefab';
import { resources } from '../../engine/resources';
import { HEIGHT, WIDTH } from '../../engine/stage';
import { ConstantVals } from '../../util/ConstantVals';
import { MyCommonpent } from '../../util/MyCommonpent';

/** Above whatever else happens on the sea. */
const LEVEL = 50;

/** Lives on the effect layer. */
export class TideWave extends MyCommonpent {
  override start() {
    this.regEvent(ConstantVals.FISHGROUP_COMING, this.showFishGroupComing);
  }

  private async showFishGroupComing(isTide?: boolean, _?: null, onReady?: (wave: Node) => void) {
    const create = await this.alive(resources.load<Prefab>('game/fish_coming/fish_coming'));
    if (!create) return;
    const { node } = create();
    node.find('tips_7')!.active = isTide === true;
    node.get(Animation)!.once('finished', () => node.destroy());
    this.node.put(node.at(WIDTH / 2, HEIGHT / 2, { z: LEVEL }));
    onReady?.(node);
  }
}
