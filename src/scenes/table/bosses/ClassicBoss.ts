// The bosses of the classic rooms: they can be hit as soon as they appear, and explode several times as they die.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { StagedFish } from './StagedFish';

/** How far from the boss's middle the explosions are, at most, to each side. */
const REACH = 130;

export class ClassicBoss extends StagedFish {
  override subStart() {
    super.subStart();
    this.isAttackEnable = true;
  }

  protected override happens(event: string) {
    if (event !== 'burst') return;
    const scattered = (middle: number) => middle + (platform.random() * 2 - 1) * REACH;
    const place = { x: scattered(this.node.x), y: scattered(this.node.y) };
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, place, 'boom_n2');
  }
}
