// A drill in flight. It goes through all fish in its way and bounces off the edges of the screen. When its time runs
// out, it glows, spins and explodes.
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { backIn } from '#engine/ease';
import { bus } from '#engine/events';
import { clamp, DEGREE } from '#engine/geometry';
import { call, delay, fadeOut, leave, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { glow } from '#ui';
import { explosion } from '#ui/table';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import type { FireAnswer } from '../../shots/FireRequests';
import { canBeHit, reportEnd, reportHits, strikeAround } from '../journeys';

interface Manner {
  /** Units a second. */
  readonly speed: number;
  /** Seconds for which the drill swells before it explodes. */
  readonly swells: number;
  /** Seconds from the explosion until the cannon comes back. */
  readonly rests: number;
  readonly blast: 'ice' | 'fire';
}

const IN_GLACIER: Manner = { speed: TableConfig.FISH_SPEED * 1.3, swells: 0, rests: 0.6, blast: 'ice' };
const ELSEWHERE: Manner = { speed: TableConfig.FISH_SPEED * 0.8, swells: 0.6, rests: 1.6, blast: 'fire' };
/** For so many seconds before its end, the drill is hot: it glows, flies slowly, and spins. */
const HOT_SECONDS = 4;
/** What is left of its speed then. */
const HOT_SPEED = 0.3;
/** Degrees by which it then spins in a second. */
const HOT_SPIN = 300;
/** A drill that the server ends within so many seconds from its shot flies on for longer than others. */
const JUST_FIRED = 5;
/** Seconds for which it does. */
const FLIES_ON = 10;
/** Size of a light of its trail. */
const TRAIL = 80;
/** Seconds until such a light has gone out. */
const TRAIL_FADES = 0.7;
/** How near a fish has to be to the flying drill for a hit. */
const HIT_RADIUS = 25;
/** How near a fish has to be to the explosion. */
const BLAST_RADIUS = 250;
/** Longest step of the drill in seconds. In a slow frame it makes several, so that it does not jump over a fish. */
const STEP = 1 / 30;

export class BulletFishFire extends MyComponent {
  /** What the drill looks like until it is hot. */
  readonly cold!: Node;
  /** What it looks like at the end. */
  readonly hot!: Node;
  private shot!: FireAnswer;
  private readonly manner = room.checkOriginalGlacierGame() ? IN_GLACIER : ELSEWHERE;
  private speedX = 0;
  private speedY = 0;
  private runTime = 0;
  /** Seconds since the last search for fish. */
  private sinceSearch = 0;
  private isHot = false;
  private isOver = false;
  /** Fish that the drill has hit since it last bounced. */
  private readonly hitAlready = new Set<string>();

  init(shot: FireAnswer) {
    this.shot = shot;
    const { charid, bulletangle } = shot;
    const way = (bulletangle + (FishUtil.isAcross(charid) ? 180 : 0)) * DEGREE;
    const [cos, sin] = [Math.cos(way), Math.sin(way)];
    this.speedX = cos * this.manner.speed;
    this.speedY = sin * this.manner.speed;
    const { x, y } = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(charid)]!;
    this.node.at(x + cos * TableConfig.BARREL_LENGTH, y + sin * TableConfig.BARREL_LENGTH);
    this.setAngle();
    AudioManager.instance.playEffect(AudioManager.BULLET_FISH_SHOT);
    this.regCmd(ClientCmd.DRILL_BULLET_REMOVE, this.bulletRemove);
    this.regCmd(ClientCmd.GAME_LEAVE_ROOM_OTHER, ({ chairid }) => chairid === charid && this.node.destroy());
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, () => this.node.destroy());
  }

  /** The server has ended the drill: a part of its flight is left out. */
  private bulletRemove({ chairId, bulletId }: { chairId: number; bulletId: number }) {
    const { shot, runTime } = this;
    if (chairId !== shot.charid || bulletId !== shot.bulletId) return;
    const left = runTime < JUST_FIRED ? FLIES_ON : HOT_SECONDS;
    this.runTime = Math.max(runTime, shot.flyMaxTime - left);
  }

  override update(dt: number) {
    if (this.isOver) return;
    this.runTime += dt;
    const left = this.shot.flyMaxTime - this.runTime;
    if (left < 0) return this.end();
    if (left < HOT_SECONDS && !this.isHot) this.heat();
    const met: Node[] = [];
    for (let rest = dt; rest > 0; rest -= STEP) {
      const step = Math.min(rest, STEP);
      this.move(step);
      this.sinceSearch += step;
      if (this.sinceSearch < STEP * 0.9) continue;
      this.sinceSearch = 0;
      this.leaveLight();
      met.push(...this.meet());
    }
    reportHits(this.shot, met);
  }

  private heat() {
    this.isHot = true;
    this.speedX *= HOT_SPEED;
    this.speedY *= HOT_SPEED;
    this.cold.active = false;
    this.hot.active = true;
    AudioManager.instance.playEffect(AudioManager.BULLET_FISH_CYCLE);
  }

  private move(dt: number) {
    const { node } = this;
    if (this.isHot) node.angle += HOT_SPIN * dt;
    const side = stage.sideMargin;
    const x = node.x + this.speedX * dt;
    const y = node.y + this.speedY * dt;
    const [inX, inY] = [clamp(x, -side, WIDTH + side), clamp(y, 0, HEIGHT)];
    // mirrors the way beyond the edge, so that the path is the same on every screen
    node.setPosition(2 * inX - x, 2 * inY - y);
    if (x !== inX) this.speedX = -this.speedX;
    if (y !== inY) this.speedY = -this.speedY;
    if (x !== inX || y !== inY) this.bounce(y > HEIGHT);
  }

  private leaveLight() {
    const { node, isHot } = this;
    const light = glow(TRAIL, isHot ? '255,110,60' : '255,255,255', 1).at(node.x, node.y, { z: node.zIndex - 1 });
    light.glowing = false; // it covers the bright water, on which light alone would not be seen
    node.parent!.put(light).run(sequence(parallel(fadeOut(TRAIL_FADES), scaleTo(TRAIL_FADES, 0.2)), leave()));
  }

  private bounce(isAbove: boolean) {
    if (!this.isHot) this.setAngle();
    bus.emit(ConstantVals.SHAKE_BG_ANIM, isAbove ? 'screen_shake_up' : 'screen_shake_down');
    AudioManager.instance.playEffect(AudioManager.BULLET_FISH_ATTACK);
  }

  /** Points the drill where it flies. After this, it can hit every fish again. */
  private setAngle() {
    this.node.angle = Math.atan2(this.speedY, this.speedX) / DEGREE - 90;
    this.cold.scaleX = this.speedX > 0 ? -1 : 1; // mirrored, so that it does not fly upside down
    this.hitAlready.clear();
  }

  /** Returns the fish that the drill has just hit. */
  private meet() {
    const { node, hitAlready } = this;
    const met: Node[] = [];
    for (const other of FishLayer.instance.fishArray) {
      if (!canBeHit(other)) continue;
      const fish = other.get(Fish)!;
      if (!fish.collisionDetect(node, HIT_RADIUS, true) || hitAlready.has(fish.getFishId())) continue;
      hitAlready.add(fish.getFishId());
      met.push(other);
      node.parent!.put(explosion(44, 'gold').at(fish.middleX(), fish.middleY(), { z: node.zIndex }));
    }
    return met;
  }

  private end() {
    this.isOver = true;
    const { swells, rests } = this.manner;
    const boom = call(() => this.boom());
    const gone = call(() => {
      bus.emit(ConstantVals.BOMB_BULLET_FIRE, this.shot.charid);
      this.node.destroy();
    });
    this.node.run(sequence(scaleTo(swells, 1.7, 1.7, backIn), boom, delay(rests), gone));
  }

  private boom() {
    const { node } = this;
    bus.emit(ConstantVals.SCREEN_SHAKE);
    node.parent!.put(explosion(210, this.manner.blast).at(node.x, node.y, { z: node.zIndex }));
    node.opacity = 0;
    reportEnd(this.shot, strikeAround(node, BLAST_RADIUS, canBeHit));
  }
}
