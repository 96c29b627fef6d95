// The weapon of the eel. After the catch, the eel curls up into a ball, floats to the middle of the sea, and waits for
// its winner to aim. Then lightning runs from edge to edge, shocks all fish that it touches, and flows back, and the
// ball explodes.

import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { ClientCmd } from '#core/proto/ClientCmd';
import { BulletType } from '#core/proto/enums';
import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import { expoOut, sineInOut } from '#engine/ease';
import { bus } from '#engine/events';
import { pause } from '#engine/frame';
import { distance, type Point } from '#engine/geometry';
import { fadeOut, leave, moveTo, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import type { Skeleton } from '#engine/skeleton';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import type { Touch } from '#engine/touch';
import { livingIn } from '#ui';
import { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel1 } from '../../effects/heights';
import { isOwn } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishTrack } from '../../sea/FishTrack';
import { FishUtil } from '../../sea/FishUtil';
import { getFishByLine } from '../../sea/findFish';
import { BulletLayer } from '../../shots/BulletLayer';
import type { FireAnswer } from '../../shots/FireRequests';
import { isPrey, reportEachHit, reportEnd, strikeAround } from '../journeys';
import { SeaWeapon } from '../SeaWeapon';
import { timeToAim } from '../timeToAim';
import { species } from './species';

/** Seconds in which the caught eel curls up. */
const CURLS_UP = 3.333;
/** Seconds in which it then floats to the middle of the sea. */
const FLOATS = 1;
/** Seconds for which the winner can aim. */
const TIME_TO_AIM = 10;
/** Most seconds for which the screens of the other players wait for his shot. */
const WAITS_FOR_SHOT = 30;

/** Number of bends of the lightning. */
const BENDS = 10;
/** Speed at which it grows, in units a second. */
const LIGHTNING_SPEED = 2500;
/** Seconds of rest at each bend. */
const RESTS_AT_BEND = 0.2;
/** Seconds until the whole lightning is charged. */
const CHARGES = 1.1;
/** The lightning shocks all fish that it touches so many times, once a second. */
const SHOCKS = 10;
/** Seconds for which a piece that touches a fish flashes. */
const FLASHES = 0.5;
/** Frames of the sea for which a shock stops a fish. */
const SHOCK_HOLDS = 16;
/** How near a fish has to be to the explosion for a hit. */
const BLAST_RADIUS = 250;
/** Seconds for which the sum is shown. */
const SUM_READ = 2;

/** Where the player's own sum stands, above the unfolded bar of skills. */
const OWN_SUM = { x: 585, y: 210 };
/** Its height above the folded one. */
const ABOVE_FOLDED = 150;

/** All eels at work, of any seat. */
const working = new Set<ElectricityCatchFish>();

export class ElectricityCatchFish extends SeaWeapon {
  /** Has the animations "2_die", "3_ball" and "4_boom". */
  readonly figure!: Skeleton;
  readonly tips!: Node;
  readonly tipsLabel!: Label;
  /** Creates a piece of lightning of that length, which points to the right. */
  readonly lighting!: (length: number) => Node;
  /** Creates the light on a charged piece. */
  readonly charge!: (length: number) => Node;
  /** Creates the light on a piece that touches a fish. */
  readonly flash!: (length: number) => Node;
  private hub!: EffectLayer;
  private shot?: FireAnswer;
  /** Ends the waiting for another player's shot. */
  private heard?: () => void;
  /** Bends of the lightning, with the angle of the piece that begins there. */
  private points: ReturnType<typeof FishUtil.generatePosForMagnetism> = [];
  /** Its pieces. */
  private lines: Node[] = [];
  /** The hum of the charged lightning. */
  private humId = -1;
  private isOver = false;

  override init(chairId: number) {
    super.init(chairId);
    this.hub = this.node.parent!.get(EffectLayer)!;
    working.add(this);
    this.tellWorking();
    this.regEvent(ConstantVals.RECEIVE_ELECTRICITY_VIRTUAL_BULLET, (shot) => {
      if (shot.charid !== chairId || this.shot) return;
      this.shot = shot;
      this.heard?.();
    });
    // the server has ended the eel, because its winner has not
    this.regCmd(ClientCmd.DRILL_BULLET_REMOVE, (end) => {
      if (end.chairId === chairId && !this.isOver) this.node.destroy();
    });
    if (isOwn(chairId)) {
      this.stopFire();
      bus.emit(ConstantVals.RAGE_SKILL_PAUSE); // until the player goes on with it
    }
    void this.live();
  }

  /** From the catch to the sum. */
  private async live() {
    const { figure, node } = this;
    figure.setAnimation('2_die', true);
    livingIn(figure, (it) => it.writhe?.());
    await pause(CURLS_UP, this);
    figure.setAnimation('3_ball', true);
    this.showScore();
    node.run(moveTo(FLOATS, CENTRE.x, CENTRE.y, sineInOut));
    await pause(FLOATS, this);
    const angle = isOwn(this.chairId) ? await this.aim() : await this.follow();
    await this.build(angle);
    await this.charged();
    if (!this.shot) return node.destroy(); // the server pays for a shot that was not fired
    this.humId = audio.playEffect(AudioManager.ELECTRICITY_KEEP_POWER, { loop: true });
    for (let i = 0; i < SHOCKS; i++) {
      await pause(1, this);
      this.shock(this.shot);
    }
    await pause(1, this);
    await this.flowBack();
    this.burst(this.shot);
    await pause(SUM_READ, this);
    const { total } = this.score;
    // the badge, as for the turtle's gun
    if (total) bus.emit(ConstantVals.SHOW_TORTOISE_TURNTABLE, this.chairId, total, species.type);
    node.destroy();
  }

  /** The player's own sum keeps clear of his skills. */
  private showScore() {
    this.score.standAt(this.node.parent!, this.chairId);
    if (!isOwn(this.chairId)) return;
    const stand = (isUnfolded: boolean) => this.score.node.at(OWN_SUM.x, isUnfolded ? OWN_SUM.y : ABOVE_FOLDED);
    stand(this.hub.isFunctionAreaUp);
    this.regEvent(ConstantVals.CHANGE_GATLING_SCORE_PANEL_Y, stand);
  }

  // ── aiming ──

  /** Waits until the player touches the sea, or aims at random after a while. Returns the angle of the first ray. */
  private aim() {
    const { tips, tipsLabel } = this;
    const sea = BulletLayer.instance.bulletLayerUtil;
    tips.active = true;
    return this.alive(
      new Promise<number>((aimed) => {
        const fire = (at: Readonly<Point>) => {
          sea.offTarget(this);
          stopTimer();
          tips.active = false;
          const angle = FishUtil.getFireDegree(at, CENTRE);
          // asks the server for the shot; totem and eel share this event
          bus.emit(ConstantVals.SEND_TOTEM_VIRTUAL_BULLET, BulletType.electric, angle);
          aimed(angle);
        };
        const stopTimer = timeToAim(tipsLabel, TIME_TO_AIM, () => fire({ x: random(0, WIDTH), y: random(0, HEIGHT) }));
        sea.on('touchend', ({ point }: Touch) => fire(point), this);
      }),
    );
  }

  /** Waits for another player to aim, and returns the angle as this screen sees it. */
  private async follow() {
    this.scheduleOnce(this.lost, WAITS_FOR_SHOT);
    if (!this.shot) await this.alive(new Promise<void>((heard) => (this.heard = heard)));
    this.unschedule(this.lost);
    const { bulletangle } = this.shot!;
    if (!FishUtil.isAcross(this.chairId)) return bulletangle;
    return bulletangle > 0 ? bulletangle - 180 : bulletangle + 180;
  }

  private lost() {
    this.node.destroy();
  }

  // ── the chain ──

  /** Shows the pieces of lightning one after the other. */
  private async build(angle: number) {
    this.points = FishUtil.generatePosForMagnetism({ ...CENTRE, angle }, BENDS);
    for (const [k, from] of this.points.slice(0, -1).entries()) {
      const length = distance(from, this.points[k + 1]!);
      const line = new Node()
        .add(this.lighting(length))
        .at(from.x, from.y, { angle: from.angle, scale: [0, 1], z: zIndexLevel1 });
      this.lines.push(this.hub.effectNode3.put(line));
      AudioManager.instance.playEffect(AudioManager.ELECTRICITY_SHOOT);
      line.run(scaleTo(length / LIGHTNING_SPEED, 1, 1, expoOut));
      await pause(length / LIGHTNING_SPEED, this);
      bus.emit(ConstantVals.SNOW_MAN_SCREEN_SHAKE, 'screen_shake_up');
      await pause(RESTS_AT_BEND, this);
    }
  }

  private async charged() {
    if (isOwn(this.chairId)) AudioManager.instance.playEffect(AudioManager.ELECTRICITY_CHARGE);
    this.lines.forEach((line, k) => void line.put(this.charge(distance(this.points[k]!, this.points[k + 1]!))));
    await pause(CHARGES, this);
    if (isOwn(this.chairId)) bus.emit(ConstantVals.SCREEN_SHAKE, 3);
  }

  private shock(shot: FireAnswer) {
    const { fishes, indexes } = getFishByLine(FishLayer.instance.fishArray, this.points);
    for (const k of indexes) {
      const flash = this.flash(distance(this.points[k]!, this.points[k + 1]!));
      this.lines[k]!.put(flash).run(sequence(fadeOut(FLASHES), leave()));
    }
    const prey = fishes.filter(isPrey);
    for (const node of prey) {
      node.get(Fish)!.beElectricity();
      node.get(FishTrack)!.stun(SHOCK_HOLDS);
    }
    reportEachHit(shot, prey);
  }

  /** Takes the pieces of lightning back, the last one first. */
  private async flowBack() {
    this.silence();
    AudioManager.instance.playEffect(AudioManager.ELECTRICITY_BOOM);
    for (const line of [...this.lines].reverse()) {
      const seconds = distance(line, this.points[this.lines.indexOf(line) + 1]!) / LIGHTNING_SPEED / 2;
      line.run(scaleTo(seconds, 0, 1));
      await pause(seconds, this);
      line.destroy();
    }
    const burst = new Promise<void>((over) => (this.figure.onComplete = (act) => act === '4_boom' && over()));
    this.figure.setAnimation('4_boom');
    await this.alive(burst);
  }

  private burst(shot: FireAnswer) {
    this.isOver = true;
    this.figure.opacity = 0;
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, CENTRE, 'boom_electric');
    bus.emit(ConstantVals.SCREEN_SHAKE, 3);
    reportEnd(shot, strikeAround(CENTRE, BLAST_RADIUS));
  }

  // ── the end, whatever the reason ──

  private silence() {
    audio.stopEffect(this.humId);
  }

  private tellWorking() {
    if (BulletLayer.instance) BulletLayer.instance.isElectricityCatching = working.size > 0;
  }

  override onDestroy() {
    working.delete(this);
    this.tellWorking();
    this.silence();
    BulletLayer.instance?.bulletLayerUtil.offTarget(this);
    for (const line of this.lines) line.destroy();
    super.onDestroy();
  }
}
