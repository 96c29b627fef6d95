// The cannon with a drill. It shows the drill's way while the player aims, and fires by itself if he does not. Then it counts
// what the drill wins.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { isOwn } from '#core/player/GameUtil';
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { clamp, DEGREE, type Point, wholeTurn } from '#engine/geometry';
import { forever, scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import { toAndFro } from '#ui';
import { CENTRE, zIndexLevel0 } from '../../effects/heights';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import type { FireAnswer } from '../../shots/FireRequests';
import { letAim } from '../Aim';
import type { ShotScore } from '../ShotScore';
import { OFF_EDGE } from './BulletFishFire';
import { winnerOnCannon } from './DrillCarrier';
import { species } from './species';

/** Seconds in which the light in its opening grows while the drill comes. */
const OPENS = 0.6;
/** Seconds for which the player can aim. */
const TIME_TO_AIM = 10;
/**
 * A drill flies at least so many degrees beside straight up: it would go up and down at the same place until its time is over, and
 * meet hardly anybody.
 */
const ASLANT = 14;
/** A neighbour's looks to both sides while he aims: so far, and with so many seconds for each quarter. */
const LOOKS_ROUND = { angle: 34, seconds: 0.4 };
/** More edges than the shown way can meet. */
const EDGES = 4;
/** How far along the barrel the point lies that a shot is aimed at. */
const AIMED_AHEAD = 100;

/** The nearest angle that is not too steep. `left`: which side straight up goes to. */
function slanted(angle: number, left: boolean) {
  const aside = angle - 90 || (left ? 1 : -1);
  return 90 + Math.sign(aside) * Math.max(Math.abs(aside), ASLANT);
}

export class DrillCannon extends MyComponent {
  /** The part that turns. */
  readonly turningNode!: Node;
  /** The drill inside it. */
  readonly drillNode!: Node;
  /** Light in the opening of the stand, where other cannons have their barrel. */
  readonly charge!: Node;
  readonly score!: ShotScore;
  chairId = -1;
  /** While the drill is aimed: the player's sight, or in words whose it is. */
  private aim?: Node;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.PREPARE_BULLET_FIRE, ({ chairId }) => chairId === this.chairId && this.prepare());
    this.regEvent(ConstantVals.FISH_BULLET_FIRE, this.drillFired);
    this.regEvent('drillBursts', (chairId, at) => chairId === this.chairId && this.score.bursts(at));
    this.regEvent(ConstantVals.BOMB_BULLET_FIRE, this.drillOver);
  }

  override onDestroy() {
    this.score.node.destroy();
    this.aim?.destroy();
    super.onDestroy();
  }

  /** A drill lands on this seat. */
  init(chairId: number, degrees: number) {
    this.chairId = chairId;
    this.turningNode.stop(); // the last one may have been taken away while its winner still looked round
    this.turningNode.angle = degrees;
    this.drillNode.active = this.score.node.active = false;
    this.gather(OPENS);
    this.score.standAt(FishLayer.instance.effectLayer, chairId);
    if (!isOwn(chairId)) this.score.tellWhose('drill_whose');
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
    if (!isOwn(this.chairId)) {
      this.aim = FishLayer.instance.effectLayer.put(winnerOnCannon(this.chairId)).place({ z: zIndexLevel0 });
      this.turningNode.run(forever(toAndFro(LOOKS_ROUND.seconds, LOOKS_ROUND.angle)));
      return;
    }
    AudioManager.instance.playEffect(AudioManager.BULLET_FISH_WAIT);
    const weapon = { turn: (at: Readonly<Point>) => this.turn(at), fire: () => this.fire() };
    // not straight up at first: the drill would come back on the same way, and hide it
    this.aim = letAim(weapon, CENTRE, TIME_TO_AIM);
  }

  private get origin() {
    return TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(this.chairId)]!;
  }

  /** Points the drill there, but never downwards. Returns the way that it will take. */
  private turn(at: Readonly<Point>) {
    const { DEGREE_LIMIT: low, BARREL_LENGTH } = TableConfig;
    const { x, y } = this.origin;
    const degrees = wholeTurn(FishUtil.getFireDegree(at, this.origin) + 90) - 90; // -90 and 270 are straight down
    const angle = slanted(clamp(degrees, low, 180 - low), x > CENTRE.x);
    this.turningNode.angle = angle - 90;
    const mouth = { x: x + Math.cos(angle * DEGREE) * BARREL_LENGTH, y: y + Math.sin(angle * DEGREE) * BARREL_LENGTH };
    return FishUtil.bouncing({ ...mouth, angle }, Array(EDGES).fill(0), OFF_EDGE);
  }

  /** Asks the server for the shot. */
  private fire() {
    const { x, y } = this.origin;
    const way = (this.turningNode.angle + 90) * DEGREE;
    bus.emit(ConstantVals.SEND_ICE_BULLET, { x: x + Math.cos(way) * AIMED_AHEAD, y: y + Math.sin(way) * AIMED_AHEAD });
  }

  /** The drill has been fired. */
  private drillFired({ charid, bulletangle, flyMaxTime }: FireAnswer) {
    if (charid !== this.chairId) return;
    this.aim?.destroy();
    this.drillNode.active = false;
    this.turningNode.stop();
    this.turningNode.angle = bulletangle - 90;
    this.score.node.active = true;
    this.gather(flyMaxTime);
  }

  /** The drill has exploded, or was taken away. */
  private drillOver(chairId: number) {
    if (chairId !== this.chairId) return;
    this.aim?.destroy();
    const { total, prey, blast, node } = this.score;
    node.active = false;
    // the badge with what the drill has won, which the glacier room does without
    if (total && !room.checkOriginalGlacierGame())
      bus.emit(ConstantVals.SHOW_BULLET_TURNTABLE, chairId, total, species.type, prey, blast);
  }
}
