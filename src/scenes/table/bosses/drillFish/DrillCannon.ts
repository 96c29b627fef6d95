// The cannon with a drill. It waits for the player to aim, and fires by itself if he does not. Then it counts what the drill
// wins.
import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { isOwn } from '../../sea/caught';
import { FishUtil } from '../../sea/FishUtil';
import type { FireAnswer } from '../../shots/FireRequests';
import type { ShotScore } from '../ShotScore';
import { timeToAim } from '../timeToAim';
import { species } from './species';

/** Seconds that the drill usually takes from its fish to the seat. */
const DRILL_COMES = 1.5;
/** Seconds for which the player can aim. */
const TIME_TO_AIM = 9;
/** How far ahead of it the cannon aims then: straight up. */
const AIMED_AHEAD = 100;

export class DrillCannon extends MyComponent {
  /** The part that turns. */
  readonly turningNode!: Node;
  /** The drill inside it. */
  readonly drillNode!: Node;
  /** Light in the opening of the stand, where other cannons have their barrel. */
  readonly charge!: Node;
  readonly timePanel!: Node;
  readonly timeLabel!: Label;
  readonly score!: ShotScore;
  chairId = -1;
  private stopTimer = () => {};

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.PREPARE_BULLET_FIRE, ({ chairId }) => chairId === this.chairId && this.prepare());
    this.regEvent(ConstantVals.FISH_BULLET_FIRE, this.drillFired);
    this.regEvent(ConstantVals.BOMB_BULLET_FIRE, this.drillOver);
  }

  /** A drill is flying to this seat. */
  init(chairId: number, degrees: number) {
    this.chairId = chairId;
    this.turningNode.angle = degrees;
    this.drillNode.active = this.timePanel.active = this.score.node.active = false;
    this.gather(DRILL_COMES);
    // numbers stay upright on a cannon that is turned round
    this.score.node.scale = Math.sign(this.node.scaleX);
    this.score.begin(chairId, formatNum);
  }

  /** Shows the light in the opening. It grows for so many seconds. */
  private gather(seconds: number) {
    this.charge.stop();
    this.charge.place({ active: true, scale: 0.35 }).run(scaleTo(seconds, 1.15));
  }

  /** The drill swells until it is fired. */
  private prepare() {
    this.drillNode.stop();
    this.drillNode.place({ active: true, scale: 1 }).run(scaleTo(TIME_TO_AIM, 1.4));
    this.gather(TIME_TO_AIM);
    if (!isOwn(this.chairId)) return;
    AudioManager.instance.playEffect(AudioManager.BULLET_FISH_WAIT);
    this.timePanel.active = true;
    this.stopTimer = timeToAim(this.timeLabel, TIME_TO_AIM, () => this.fire());
  }

  /** The player has not aimed: the drill goes straight up. */
  private fire() {
    this.stopCounting();
    const { x, y } = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(this.chairId)]!;
    bus.emit(ConstantVals.SEND_ICE_BULLET, { x, y: y + AIMED_AHEAD });
  }

  private stopCounting() {
    this.stopTimer();
    this.timePanel.active = false;
  }

  /** The drill has been fired. */
  private drillFired({ charid, bulletangle, flyMaxTime }: FireAnswer) {
    if (charid !== this.chairId) return;
    this.stopCounting();
    this.drillNode.active = false;
    this.turningNode.angle = bulletangle - 90;
    this.score.node.active = true;
    this.gather(flyMaxTime);
  }

  /** The drill has exploded, or was taken away. */
  private drillOver(chairId: number) {
    if (chairId !== this.chairId) return;
    this.stopCounting();
    if (room.checkOriginalGlacierGame()) return; // it does without the badge that tells what the drill has won
    bus.emit(ConstantVals.SHOW_BULLET_TURNTABLE, chairId, this.score.total, species.type);
  }
}
