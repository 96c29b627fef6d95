// The turtle that brings the free gun. When it dies, the gun flies to its catcher.

import { ConstantVals } from '../../../../core/base/ConstantVals';
import { fireStops } from '../../../../core/popups/fireStops';
import { turns } from '../../../../core/popups/turns';
import type { FishStateItem } from '../../../../core/proto/schema';
import { Animation } from '../../../../engine/clips';
import { bus } from '../../../../engine/events';
import { clip } from '../../../../ui';
import { isOwn } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { FishUtil } from '../../sea/FishUtil';
import { BulletLayer } from '../../shots/BulletLayer';
import { falling } from '../falling';

const DEATH = clip(falling(1.5));

export class GatlingTortoise extends Fish {
  /** The chair of the player who gets the gun. */
  private winner?: number;
  private leaveScreen?: () => void;

  override die(state?: FishStateItem, chairId?: number) {
    // if the winner's seat has another weapon, the server pays gold
    if (state?.fishScore) return super.die(state, chairId);
    this.winner = chairId;
    // a player who already has a free gun goes on firing; all others wait for the new one
    if (chairId !== undefined && isOwn(chairId) && !BulletLayer.instance?.isFreeBullet) {
      BulletLayer.instance?.hurry(true);
      fireStops.hold(this);
      this.leaveScreen = turns.takeShot();
      bus.emit(ConstantVals.NOTICE_GATLING_START);
    }
    const skeleton = this.fishNode.addComponent(new Animation({ '2_die': DEATH }));
    skeleton.once('finished', () => FishUtil.removeFish(this.node));
    skeleton.play('2_die');
  }

  /** However the turtle disappears, its gun flies to the winner. */
  override onDestroy() {
    const { x, y } = this.node;
    if (this.winner !== undefined) bus.emit(ConstantVals.PLAY_GATLING_TO_BATTERY_ANIM, { x, y }, this.winner);
    this.leaveScreen?.();
    super.onDestroy();
  }
}
