// The snowman in the sea. He falls from the sky at night, shakes the sea when he lands, and bursts into snow when he is
// caught.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { StagedFish } from '../StagedFish';

const { SNOW_MAN_SCREEN_SHAKE, SNOW_MAN_SCREEN_SHAKE_DIE_STOP } = ConstantVals;

export class FishSnowMan extends StagedFish {
  protected readonly acts = { appear: '1_appear', idle: '2_idle', leave: '3_disappear', die: '4_die' };
  protected override readonly light = 'ice';
  protected override readonly blast = 'ice';

  override subStart() {
    super.subStart();
    this.herald('game/tribe_ice/snowman_play/snow_man_appear');
  }

  protected override happens(event: string) {
    if (event === 'hittable') this.isAttackEnable = true;
    else bus.emit(SNOW_MAN_SCREEN_SHAKE, event);
  }

  override die() {
    bus.emit(SNOW_MAN_SCREEN_SHAKE, 'screen_shake_die');
    super.die();
  }

  protected override hasDied() {
    bus.emit(SNOW_MAN_SCREEN_SHAKE_DIE_STOP);
  }

  override leave() {
    super.leave();
    this.display('game/tribe_ice/snowman_play/snow_man_leave');
  }
}
