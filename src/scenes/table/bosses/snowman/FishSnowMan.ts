// The snowman in the sea. He falls from the sky at night, shakes the sea when he lands, and bursts into snow when he is
// caught.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { zIndexLevel1 } from '../../effects/heights';
import { NUMBERED, StagedFish } from '../StagedFish';

const { SNOW_MAN_SCREEN_SHAKE, SNOW_MAN_SCREEN_SHAKE_DIE_STOP } = ConstantVals;

export class FishSnowMan extends StagedFish {
  protected override readonly acts = NUMBERED;
  protected override readonly light = 'ice';
  protected override readonly blast = 'ice';
  protected override readonly coming = 'game/tribe_ice/snowman_play/snow_man_appear';
  protected override readonly escaped = 'game/tribe_ice/snowman_play/snow_man_leave';
  protected override readonly displayed = zIndexLevel1;

  protected override happens(event: string) {
    bus.emit(SNOW_MAN_SCREEN_SHAKE, event);
  }

  override die() {
    bus.emit(SNOW_MAN_SCREEN_SHAKE, 'screen_shake_die');
    super.die();
  }

  protected override hasDied() {
    bus.emit(SNOW_MAN_SCREEN_SHAKE_DIE_STOP);
  }
}
