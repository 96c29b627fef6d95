// A warhead in flight: it follows its fish, and explodes even if the fish has gone.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { CatchFishItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { distance, type Point } from '#engine/geometry';
import type { Sprite } from '#engine/sprite';
import { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import { warheadOf } from '../seats/WarheadMark';

/** Of its flight, in units a second. */
const SPEED = 600;

export class NormalBullet extends MyComponent {
  readonly warhead!: Sprite;
  private target!: CatchFishItem;
  private callBack!: (at: Point) => void;
  /** Where the fish was at the start. If the fish has gone, the warhead explodes there. */
  private _desPos!: Point;

  /** Starts the warhead from where its node stands. `callBack` gets the place where it has arrived. */
  init(
    { chairId, skillId }: Answer<ClientCmd.GAMESERVER_BOMB_FISH>,
    target: CatchFishItem,
    callBack: (at: Point) => void,
  ) {
    this.warhead.picture = warheadOf(skillId);
    this.target = target;
    this.callBack = callBack;
    this._desPos = this.fish() ?? { x: this.node.x, y: this.node.y };
    const course = this.turn(this._desPos);
    // cannons of the upper seats are turned round
    bus.emit(`${ConstantVals.UPDATE_BATTERY_DEG}${chairId}`, FishUtil.isAcross(chairId) ? course + 90 : course - 90);
    AudioManager.instance.playEffect(AudioManager.NORMAL_TRACK);
  }

  override update(dt: number) {
    const { node } = this;
    const to = this.fish() ?? this._desPos;
    const step = SPEED * dt;
    const way = distance(node, to);
    if (way <= step) {
      node.destroy();
      return this.callBack(to);
    }
    this.turn(to);
    const part = step / way;
    node.setPosition(node.x + (to.x - node.x) * part, node.y + (to.y - node.y) * part);
  }

  private fish(): Point | undefined {
    const node = FishLayer.instance.getFishByMainID(this.target.mainId, this.target.subId);
    return node ? { x: node.x, y: node.y } : undefined;
  }

  private turn(to: Point) {
    const course = FishUtil.getFireDegree(to, this.node);
    this.node.angle = course - 90;
    return course;
  }
}
