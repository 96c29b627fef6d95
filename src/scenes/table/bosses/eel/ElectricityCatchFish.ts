// The weapon of the eel. After the catch, the eel curls up into a ball, floats to the middle of the sea, and waits for
// its winner to aim. Then lightning runs from edge to edge, shocks all fish that it touches, and flows back, and the
// ball explodes.

import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { TableConfig } from '#core/fish/TableConfig';
import { PauseFire } from '#core/popups/PauseFire';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import { backOut, expoOut, sineInOut } from '#engine/ease';
import { bus } from '#engine/events';
import { pause } from '#engine/frame';
import { distance, GOLDEN_ANGLE, type Point } from '#engine/geometry';
import { moveTo, scaleTo } from '#engine/motion';
import { Node } from '#engine/node';
import type { Skeleton } from '#engine/skeleton';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import type { Touch } from '#engine/touch';
import { livingIn } from '#ui';
import { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel1 } from '../../effects/heights';
import { StepsBehind } from '../../StepsBack';
import { isOwn } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { FishTrack } from '../../sea/FishTrack';
import { FishUtil } from '../../sea/FishUtil';
import { BulletLayer } from '../../shots/BulletLayer';
import { BulletType, type FireAnswer } from '../../shots/FireRequests';
import { dimSea, isPrey, reportEnd, reportHits, strikeAround } from '../journeys';
import type { ShotScore } from '../ShotScore';
import { species } from './species';

const E = ConstantVals;

/** Seconds: to curl up, to float to the middle, for the winner to aim, and for which the other players wait at most. */
const WRITHES = 3.333;
const FLOATS = 1;
const COUNTS_FROM = 10;
const LONGEST = 30;
/**
 * The lightning: number of bends, speed in units a second, and seconds of rest at each bend and until it is charged.
 */
const BENDS = 10;
const GROWS = 2500;
const RESTS = 0.2;
const CHARGES = 1.1;
/** The lightning shocks all its fish SHOCKS times, once a second. Each shock stops a fish for so many frames. */
const SHOCKS = 10;
const HOLDS = 16;
const BURST = 250;
/** Most seconds that the eel waits for pop-ups in the middle of the sea. */
const WAITS = 4;
/** Seconds for which the sum is shown. */
const READ = 2;

/** Bolts around the waiting eel: how many at most, the length of the first, how much longer each next one is, and how much the eel grows with each. */
const MOST_BOLTS = 10;
const SHORT = 130;
const GROWTH = 9;
const SWELLS = 0.02;

/** All eels at work, of any seat. */
const working = new Set<ElectricityCatchFish>();

export class ElectricityCatchFish extends PauseFire {
  /** Has the animations "2_die", "3_ball" and "4_boom". */
  readonly figure!: Skeleton;
  readonly tips!: Node;
  readonly tipsLabel!: Label;
  readonly score!: ShotScore;
  /** Creates a piece of lightning of that length, which points to the right. */
  readonly lighting!: (length: number) => Node;
  /** Creates the light on a charged piece. */
  readonly charge!: (length: number) => Node;
  /** Creates lightning from the eel's middle to that place. */
  readonly bolt!: (x: number, y: number) => Node;
  /** The same in another colour: it ties the eel to its winner's cannon. */
  readonly tie!: (x: number, y: number) => Node;
  private chairId = -1;
  private hub!: EffectLayer;
  private steps!: StepsBehind;
  private shot?: FireAnswer;
  private heard?: () => void;
  private points: ReturnType<typeof FishUtil.generatePosForMagnetism> = [];
  private lines: Node[] = [];
  private keepPowerId = -1;
  private isOver = false;
  private bolts = 0;
  private leaveScreen?: () => void;
  private leaveMiddle?: () => void;
  private lightUp?: () => void;

  init(chairId: number) {
    this.chairId = chairId;
    this.hub = this.node.parent!.get(EffectLayer)!;
    this.steps = this.node.addComponent(new StepsBehind());
    working.add(this);
    this.tellWorking();
    this.regEvent(E.RECEIVE_ELECTRICITY_VIRTUAL_BULLET, (shot) => {
      if (shot.charid !== chairId || this.shot) return;
      this.shot = shot;
      this.heard?.();
    });
    this.regCmd(ClientCmd.GAME_LEAVE_ROOM_OTHER, ({ chairid }) => chairid === chairId && this.node.destroy());
    this.regEvent(E.GAME_NET_CUTDOWN, () => this.node.destroy());
    // the server has ended the eel, because its winner has not
    this.regCmd(ClientCmd.DRILL_BULLET_REMOVE, (end) => {
      if (end.chairId === chairId && !this.isOver) this.node.destroy();
    });
    if (isOwn(chairId)) {
      this.stopFire();
      this.lightUp = dimSea();
      this.leaveScreen = turns.takeShot();
    }
    this.score.standAt(this.hub.node, chairId);
    void this.live();
  }

  private async live() {
    const { figure, node } = this;
    figure.setAnimation('2_die', true);
    livingIn(figure, (it) => it.writhe?.());
    this.steps.shine(WRITHES);
    await pause(WRITHES, this);
    if (isOwn(this.chairId)) await this.takeMiddle();
    figure.setAnimation('3_ball', true);
    node.run(moveTo(FLOATS, CENTRE.x, CENTRE.y, sineInOut));
    await pause(FLOATS, this);
    if (!isOwn(this.chairId)) this.steps.joinFish();
    const cannon = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(this.chairId)]!;
    node.put(this.tie(cannon.x - CENTRE.x, cannon.y - CENTRE.y)).zIndex = -1;
    this.schedule(this.gather, 1);
    const angle = isOwn(this.chairId) ? await this.aim() : await this.follow();
    this.unschedule(this.gather);
    await this.build(angle);
    await this.charged();
    if (!this.shot) return node.destroy(); // the server pays for a shot that was not fired
    this.keepPowerId = audio.playEffect(AudioManager.ELECTRICITY_KEEP_POWER, { loop: true });
    for (let i = 0; i < SHOCKS; i++) {
      this.shock(this.shot);
      await pause(1, this);
    }
    await this.flowBack();
    this.burst(this.shot);
    await pause(READ, this);
    const { total } = this.score;
    if (total) bus.emit(E.SHOW_TORTOISE_TURNTABLE, this.chairId, total, species.type);
    node.destroy();
  }

  /** While the winner aims, the eel grows every second and gets one more bolt of lightning. */
  private readonly gather = () => {
    if (this.bolts >= MOST_BOLTS) return;
    const way = ++this.bolts * GOLDEN_ANGLE;
    const reach = SHORT + this.bolts * GROWTH;
    const [x, y] = [Math.cos(way) * reach, Math.sin(way) * reach];
    this.figure.run(scaleTo(0.3, 1 + this.bolts * SWELLS, 1 + this.bolts * SWELLS, backOut));
    this.node.put(this.bolt(x, y)).zIndex = -1;
  };

  // ── aiming ──

  /** Keeps announcements and sums away from the middle until the player has aimed. */
  private takeMiddle() {
    return this.alive(
      new Promise<void>((free) => {
        const aimed = new Promise<void>((over) => (this.leaveMiddle = over));
        const show = () => {
          free();
          return aimed;
        };
        const longest = FLOATS + COUNTS_FROM + 1;
        void turns.take(show, { isUrgent: true, patience: WAITS, longest }).then(() => free());
      }),
    );
  }

  /** Waits until the player taps, or aims at random after a while. Returns the angle of the first ray. */
  private aim() {
    const { tips, tipsLabel } = this;
    const sea = BulletLayer.instance.bulletLayerUtil;
    tips.active = true;
    tipsLabel.text = COUNTS_FROM;
    return this.alive(
      new Promise<number>((aimed) => {
        const fire = (at: Readonly<Point>) => {
          sea.offTarget(this);
          this.unschedule(count);
          tips.active = false;
          this.leaveMiddle?.();
          const angle = FishUtil.getFireDegree(at, CENTRE);
          bus.emit(E.SEND_TOTEM_VIRTUAL_BULLET, BulletType.electric, angle);
          aimed(angle);
        };
        const count = () => {
          if (this.steps.isBehind) return;
          const left = Number(tipsLabel.text) - 1;
          if (left < 0) fire({ x: random(0, WIDTH), y: random(0, HEIGHT) });
          else tipsLabel.text = left;
        };
        this.schedule(count, 1);
        sea.on('touchstart', ({ point }: Touch) => fire(point), this);
      }),
    );
  }

  /** Waits for another player to aim, and returns the angle as this screen sees it. */
  private async follow() {
    this.scheduleOnce(this.lost, LONGEST);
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
      const steps = line.addComponent(new StepsBehind());
      if (!isOwn(this.chairId)) steps.joinFish();
      AudioManager.instance.playEffect(AudioManager.ELECTRICITY_SHOOT);
      line.run(scaleTo(length / GROWS, 1, 1, expoOut));
      await pause(length / GROWS, this);
      bus.emit(E.SNOW_MAN_SCREEN_SHAKE, 'screen_shake_up');
      await pause(RESTS, this);
    }
  }

  private async charged() {
    AudioManager.instance.playEffect(AudioManager.ELECTRICITY_CHARGE);
    this.lines.forEach((line, k) => void line.put(this.charge(distance(this.points[k]!, this.points[k + 1]!))));
    await pause(CHARGES, this);
    if (isOwn(this.chairId)) bus.emit(E.SCREEN_SHAKE, 3);
  }

  private shock(shot: FireAnswer) {
    const prey = FishLayer.instance.getFishByLine(this.points).fishes.filter(isPrey);
    const { hub } = this;
    for (const node of prey) {
      node.get(Fish)!.beElectricity();
      node.get(FishTrack)!.stun(HOLDS);
      void hub.show('game/lightning/white_dot', node, { into: hub.effectNode2 });
    }
    reportHits(shot, prey);
  }

  /** Takes the pieces of lightning back, the last one first. */
  private async flowBack() {
    this.silence();
    AudioManager.instance.playEffect(AudioManager.ELECTRICITY_BOOM);
    for (const line of [...this.lines].reverse()) {
      const seconds = distance(line, this.points[this.lines.indexOf(line) + 1]!) / GROWS / 2;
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
    for (const part of this.node.children) part.active = false; // its bolts, too
    bus.emit(E.PLAY_EXPLODE_ANIM, CENTRE, 'boom_electric');
    bus.emit(E.SCREEN_SHAKE, 3);
    reportEnd(shot, strikeAround(CENTRE, BURST));
  }

  // ── the end, whatever the reason ──

  private silence() {
    audio.stopEffect(this.keepPowerId);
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
    this.score.node.destroy();
    this.leaveMiddle?.();
    this.lightUp?.();
    this.leaveScreen?.();
    super.onDestroy();
  }
}
