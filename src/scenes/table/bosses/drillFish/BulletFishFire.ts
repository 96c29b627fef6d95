// A drill in flight. It goes through all fish in its way and bounces off the edges of the screen. When its time runs
// out, it jams and glows, its fish holds its breath, and both explode.

import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { isOwn } from '#core/player/GameUtil';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { backIn, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { DEGREE, getAngleChange, type Point } from '#engine/geometry';
import { call, delay, fadeOut, leave, moveBy, moveTo, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import { glow, livingIn, sparkle } from '#ui';
import { explosion, landingRing } from '#ui/table';
import { EffectLayer } from '../../effects/EffectLayer';
import { BEFORE_DUSK, BEHIND_DUSK } from '../../effects/heights';
import { shareOf } from '../../rank';
import { StepsBehind } from '../../StepsBack';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { insideFree } from '../../sea/Spotlight';
import type { FireAnswer } from '../../shots/FireRequests';
import { isTarget, reportEnd, reportHits, strikeAround } from '../journeys';
import { SUM_READ } from '../ShotScore';

declare module '#engine/events' {
  interface Payloads {
    /** The drill of that chair explodes there. */
    drillBursts: [chairId: number, at: Point];
  }
}

interface Manner {
  /** Units a second. */
  readonly speed: number;
  /** Seconds for which the drill swells before it explodes. */
  readonly swells: number;
  readonly blast: 'ice' | 'fire';
}

const IN_GLACIER: Manner = { speed: TableConfig.FISH_SPEED * 1.3, swells: 0, blast: 'ice' };
const ELSEWHERE: Manner = { speed: TableConfig.FISH_SPEED * 0.8, swells: 0.9, blast: 'fire' };
/** For so many seconds before its end, the drill is hot: it glows, flies slowly, and spins. */
const HOT_SECONDS = 1.1;
/** What is left of its speed then. */
const HOT_SPEED = 0.3;
/** Degrees by which it then spins in a second. */
const HOT_SPIN = 300;
/** So far before the edges of the screen, the drill turns back: there, no button and no bar hides it. */
export const OFF_EDGE = 150;
/** How much it swells before it explodes. */
const SWELLS_TO = 1.7;
/** Seconds in which it turns level then, and comes so far into the open sea: all see its face. */
const LEVELS = 0.25;
const ROOM = { aside: 190, high: 130 };
/** How far it shakes in the end. */
const SHAKES = 11;
/** Sparks fly off its tip, and steam rises: how far, and for how many seconds. */
const SPARK = { size: 26, far: 130, seconds: 0.4 };
const STEAM = { size: 44, high: 120, seconds: 0.8 };
/** So many of each in a second, shortly before it explodes. */
const SMOKES = 24;
/** The wave around a fish that it hits: thin, so that it covers neither of them. How large it becomes, and in how many seconds. */
const WAVE = { size: 130, seconds: 0.35 };
/** Its z-order on the layer of effects: no number covers it. */
const BEFORE_NUMBERS = 5;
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

/** How far a place lies beyond where the drill turns back, if it flies there; along one axis, on a screen from `low` to `high`. */
const beyond = (place: number, speed: number, low: number, high: number) =>
  speed > 0 ? Math.max(0, place - high + OFF_EDGE) : Math.min(0, place - low - OFF_EDGE);

export class BulletFishFire extends MyComponent {
  /** The fish with its drill. */
  readonly body!: Node;
  /** The light around a hot one, and at the tip of its drill. */
  readonly heat!: Node;
  readonly tip!: Node;
  private shot!: FireAnswer;
  /** How much is left of its size, its light and its sound: it may be a neighbour's. */
  private share = 1;
  /** What it leaves behind and what it causes shines there, behind all fish. */
  private light!: Node;
  private readonly manner = room.checkOriginalGlacierGame() ? IN_GLACIER : ELSEWHERE;
  private speedX = 0;
  private speedY = 0;
  private runTime = 0;
  /** Seconds since the last search for fish. */
  private sinceSearch = 0;
  private isHot = false;
  /** It flies no more, and swells. */
  private isOver = false;
  private hasBurst = false;
  /** Fish that the drill has hit since it last bounced. */
  private readonly hitAlready = new Set<string>();

  init(shot: FireAnswer) {
    this.shot = shot;
    const { charid, bulletangle } = shot;
    const isMine = isOwn(charid);
    this.share = shareOf(isMine);
    this.node.scale = this.share;
    const way = (bulletangle + (FishUtil.isAcross(charid) ? 180 : 0)) * DEGREE;
    const [cos, sin] = [Math.cos(way), Math.sin(way)];
    this.speedX = cos * this.manner.speed;
    this.speedY = sin * this.manner.speed;
    const { x, y } = TableConfig.BULLETS_POS[FishUtil.getRelativeChairId(charid)]!;
    this.node.at(x + cos * TableConfig.BARREL_LENGTH, y + sin * TableConfig.BARREL_LENGTH);
    this.setAngle();
    const { effectLayer } = FishLayer.instance;
    const { lightNode, weaponNode } = effectLayer.get(EffectLayer)!;
    this.light = isMine ? weaponNode : lightNode;
    const steps = this.node.addComponent(new StepsBehind(isMine ? BEFORE_DUSK : BEHIND_DUSK));
    if (isMine) effectLayer.put(this.node.place({ z: BEFORE_NUMBERS }));
    else steps.joinFish();
    AudioManager.instance.playEffect(AudioManager.BULLET_FISH_SHOT, this.share);
    this.regCmd(ClientCmd.DRILL_BULLET_REMOVE, this.bulletRemove);
    this.regCmd(ClientCmd.GAME_LEAVE_ROOM_OTHER, ({ chairid }) => chairid === charid && this.node.destroy());
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, () => this.node.destroy());
  }

  /** The server has ended the drill: the rest of its flight is left out. */
  private bulletRemove({ chairId, bulletId }: { chairId: number; bulletId: number }) {
    const { shot } = this;
    if (chairId === shot.charid && bulletId === shot.bulletId)
      this.runTime = Math.max(this.runTime, shot.flyMaxTime - HOT_SECONDS);
  }

  override update(dt: number) {
    if (this.hasBurst) return;
    this.runTime += dt;
    const left = this.shot.flyMaxTime - this.runTime;
    if (left < HOT_SECONDS) this.boil(1 - (left + this.manner.swells) / (HOT_SECONDS + this.manner.swells), dt);
    if (this.isOver) return;
    if (left < 0) return this.end();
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

  /** It is so close to its explosion, from 0 to 1. */
  private boil(part: number, dt: number) {
    if (!this.isHot) {
      this.isHot = true;
      this.speedX *= HOT_SPEED;
      this.speedY *= HOT_SPEED;
      AudioManager.instance.playEffect(AudioManager.BULLET_FISH_CYCLE, this.share);
    }
    livingIn(this.body, (it) => it.boil?.(part));
    this.heat.opacity = this.tip.opacity = 255 * part;
    const far = SHAKES * part * part;
    this.body.at(random(-far, far), random(-far, far));
    if (platform.random() < SMOKES * part * dt) this.smoke();
  }

  private smoke() {
    const { node, light, share, tip } = this;
    const at = node.parent!.toLocal(tip.toWorld(0, 0));
    const way = (node.angle + 90 + random(-70, 70)) * DEGREE;
    const [x, y] = [Math.cos(way) * SPARK.far * share, Math.sin(way) * SPARK.far * share];
    const spark = sparkle(SPARK.size * share, '#ffe27a').at(at.x, at.y, { z: node.zIndex });
    const flies = parallel(moveBy(SPARK.seconds, x, y, sineOut), scaleTo(SPARK.seconds, 0.3));
    node.parent!.put(spark).run(sequence(flies, leave()));
    const steam = glow(STEAM.size * share, '255,255,255', 1).at(at.x, at.y);
    steam.glowing = false;
    const rises = moveBy(STEAM.seconds, random(-30, 30) * share, STEAM.high * share, sineOut);
    const thins = parallel(rises, scaleTo(STEAM.seconds, 2), fadeOut(STEAM.seconds));
    light.put(steam).run(sequence(thins, leave()));
  }

  private move(dt: number) {
    const { node } = this;
    if (this.isHot) node.angle += HOT_SPIN * dt;
    const side = stage.sideMargin;
    const x = node.x + this.speedX * dt;
    const y = node.y + this.speedY * dt;
    const aside = beyond(x, this.speedX, -side, WIDTH + side);
    const high = beyond(y, this.speedY, 0, HEIGHT);
    // mirrors the way beyond that, so that the path is the same on every screen
    node.setPosition(x - 2 * aside, y - 2 * high);
    if (aside) this.speedX = -this.speedX;
    if (high) this.speedY = -this.speedY;
    if (aside || high) this.bounce(high > 0);
  }

  /** A hot drill leaves none: it is too slow, and would hang before a cloud. */
  private leaveLight() {
    const { node, isHot, share } = this;
    if (isHot) return;
    const light = glow(TRAIL * share, '255,255,255', 1).at(node.x, node.y);
    light.glowing = false; // it covers the bright water, on which light alone would not be seen
    this.light.put(light).run(sequence(parallel(fadeOut(TRAIL_FADES), scaleTo(TRAIL_FADES, 0.2)), leave()));
  }

  private bounce(isAbove: boolean) {
    if (!this.isHot) this.setAngle();
    if (isOwn(this.shot.charid))
      bus.emit(ConstantVals.SHAKE_BG_ANIM, isAbove ? 'screen_shake_up' : 'screen_shake_down');
    AudioManager.instance.playEffect(AudioManager.BULLET_FISH_ATTACK, this.share);
  }

  /** Points the drill where it flies. After this, it can hit every fish again. */
  private setAngle() {
    this.node.angle = Math.atan2(this.speedY, this.speedX) / DEGREE - 90;
    this.body.scaleX = this.speedX > 0 ? -1 : 1; // mirrored, so that it does not fly upside down
    this.hitAlready.clear();
  }

  /** Returns the fish that the drill has just hit. */
  private meet() {
    const { node, hitAlready, share } = this;
    const isMine = isOwn(this.shot.charid);
    const met: Node[] = [];
    for (const other of FishLayer.instance.fishArray) {
      if (!isTarget(other)) continue;
      const fish = other.get(Fish)!;
      if (!fish.collisionDetect(node, HIT_RADIUS, isMine) || hitAlready.has(fish.getFishId())) continue;
      hitAlready.add(fish.getFishId());
      met.push(other);
      const wave = landingRing(WAVE.size * share, '255,255,255').at(fish.middleX(), fish.middleY());
      this.light.put(wave.place({ opacity: 255, scale: 0.3 }));
      wave.run(sequence(parallel(scaleTo(WAVE.seconds, 1), fadeOut(WAVE.seconds)), leave()));
    }
    return met;
  }

  private end() {
    this.isOver = true;
    const { swells } = this.manner;
    const size = SWELLS_TO * this.share;
    const { node, body } = this;
    const { x, y } = insideFree(node, ROOM.aside, ROOM.high);
    const turn = getAngleChange(node.angle, body.scaleX > 0 ? 90 : -90);
    node.run(parallel(rotateBy(LEVELS, turn, sineOut), moveTo(LEVELS, x, y, sineOut)));
    const boom = call(() => this.boom());
    const gone = call(() => {
      bus.emit(ConstantVals.BOMB_BULLET_FIRE, this.shot.charid);
      node.destroy();
    });
    node.run(sequence(scaleTo(swells, size, size, backIn), boom, delay(SUM_READ), gone));
  }

  private boom() {
    const { node, share } = this;
    this.hasBurst = true;
    const isMine = isOwn(this.shot.charid);
    if (isMine) bus.emit(ConstantVals.SCREEN_SHAKE);
    this.light.put(explosion(210 * share, this.manner.blast).at(node.x, node.y));
    for (const one of node.children) one.active = false;
    bus.emit('drillBursts', this.shot.charid, { x: node.x, y: node.y });
    reportEnd(this.shot, strikeAround(node, BLAST_RADIUS, isMine, isTarget));
  }
}
