// The weapon of the eel. After the catch, the eel curls up into a ball, floats to the middle of the sea, and waits for
// its winner to aim. Then lightning runs from edge to edge, shocks all fish that it touches, and flows back, and the
// ball explodes.

import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { TableConfig } from '#core/fish/TableConfig';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import { backOut, sineInOut, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { pause } from '#engine/frame';
import { GOLDEN_ANGLE, type Point } from '#engine/geometry';
import { delay, fadeOut, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { resources } from '#engine/resources';
import type { Skeleton } from '#engine/skeleton';
import { HEIGHT, WIDTH } from '#engine/stage';
import { type Living, livingIn } from '#ui';
import { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel1 } from '../../effects/heights';
import { shareOf } from '../../rank';
import { StepsBehind } from '../../StepsBack';
import { isOwn } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { FishTrack } from '../../sea/FishTrack';
import { FishUtil } from '../../sea/FishUtil';
import { BulletLayer } from '../../shots/BulletLayer';
import { BulletType, type FireAnswer } from '../../shots/FireRequests';
import { BELOW_SEATS, letAim } from '../Aim';
import { caughtWords, titleOverSea, WORDS_END } from '../caughtTitle';
import { sumWith } from '../GreatWin';
import { isPrey, reportEnd, reportHits, strikeAround } from '../journeys';
import { SeaWeapon } from '../SeaWeapon';
import { tellWhose } from '../whose';
import type { Coil } from './Coil';
import { bendsFrom, LightningWeb } from './LightningWeb';
import { species } from './species';

/** Seconds in which the caught eel curls up. */
const CURLS_UP = 2.2;
/** Seconds in which it rises above the words that tell its winner of it. */
const MAKES_ROOM = 0.3;
/** Below it stands whose eel it is: as it rolls, its head comes near, and never there. */
const WINNER_Y = -156;
/** How much is left of the size of a neighbour's: all see its face. */
const BESIDE = 0.7;
/** How much is left of those words while it works in the middle: they are smaller than the eel. */
const WINNER_LEFT = 0.7;
/** Seconds in which it then floats to the middle of the sea. */
const FLOATS = 1;
/** Most seconds that it waits before for pop-ups in the middle to go. */
const WAITS_FOR_MIDDLE = 4;
/** Seconds for which the winner can aim. */
const TIME_TO_AIM = 10;
/** Most seconds for which the screens of the other players wait for his shot. */
const WAITS_FOR_SHOT = 30;

/** Length of the bolt that flashes through a fish on its way. */
const FLASH = 190;
/** Seconds for which that is seen. */
const FLASHES = 0.3;
/** Besides whom it meets as it grows, the lightning shocks all fish that it touches so many times. */
const SHOCKS = 5;
/** Seconds from one shock to the next. */
const SHOCKS_EVERY = 0.7;
/** Frames of the sea for which a shock stops a fish. */
const SHOCK_HOLDS = 10;
/** How much the eel swells with each. */
const SWELLS = 1.22;
/** How near a fish has to be to the explosion for a hit. */
const BLAST_RADIUS = 250;
/** Seconds in which the eel fades before the light of its explosion. */
const VANISHES = 0.45;
/** Seconds for which the bolts are seen by which its explosion strikes. */
const STRIKES = 0.95;
/** Seconds in which the last catches are added to the sum. */
const SUM_READ = 1.5;

/** While the winner aims, bolts appear around the eel, so many at most. */
const MOST_BOLTS = 10;
/** Length of the first bolt. */
const FIRST_BOLT = 130;
/** With each bolt, the next one gets so much longer. */
const BOLT_GROWS = 9;
/** With each bolt, the eel grows by this part of its size. */
const EEL_GROWS = 0.02;

/** All eels at work, of any seat. */
const working = new Set<ElectricityCatchFish>();

export class ElectricityCatchFish extends SeaWeapon {
  /** Has the animations "2_die", "3_ball", "aimed" and "4_boom". */
  readonly figure!: Skeleton;
  /** Its body. */
  readonly coil!: Coil;
  /** Creates a piece of lightning of that length, which points to the right. */
  readonly lighting!: (length: number) => Node;
  /** Creates the light on a charged piece. */
  readonly charge!: (length: number) => Node;
  /** Creates lightning from the eel's middle to that place. */
  readonly bolt!: (x: number, y: number) => Node;
  /** The same in another colour: it ties the eel to its winner's cannon. */
  readonly tie!: (x: number, y: number) => Node;
  private hub!: EffectLayer;
  private shot?: FireAnswer;
  /** Ends the waiting for another player's shot. */
  private heard?: () => void;
  private web?: LightningWeb;
  /** The hum of the charged lightning. */
  private humId = -1;
  private isOver = false;
  private bolts = 0;
  /** While the winner aims. */
  private aimNode?: Node;
  /** Says whose it is, if it is a neighbour's. */
  private winner?: Node;
  /** How much is left of its light and its sound: it may be a neighbour's. */
  private share = 1;
  /** Lets others show something in the middle of the sea again. */
  private leaveMiddle?: () => void;

  override init(chairId: number, swam?: Living) {
    super.init(chairId);
    this.coil.takesAfter(swam);
    this.hub = this.node.parent!.get(EffectLayer)!;
    this.share = shareOf(isOwn(chairId));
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
      this.holdSea();
      void resources.load(sumWith(species.type));
    }
    void this.live();
  }

  /** How large it is until its winner aims. */
  private get size() {
    return isOwn(this.chairId) ? 1 : BESIDE;
  }

  /** From the catch to the sum. */
  private async live() {
    await this.curlUp();
    await this.floatToMiddle();
    this.schedule(this.gather, 1);
    if (!isOwn(this.chairId)) this.tieToCannon();
    const angle = isOwn(this.chairId) ? await this.aim() : await this.follow();
    if (isOwn(this.chairId)) this.tieToCannon(); // while he aims, there is only one line
    this.unschedule(this.gather);
    const web = this.spanWeb(angle);
    await web.grow((k) => this.shock(web, k, k + 1));
    this.coil.roll();
    this.figure.setAnimation('3_ball', true);
    await web.charge();
    if (!this.shot) return this.node.destroy(); // the server has not answered: it will pay by itself
    this.humId = audio.playEffect(AudioManager.ELECTRICITY_KEEP_POWER, { loop: true, volume: this.share });
    for (let i = 0; i < SHOCKS; i++) {
      this.surge(web, (i + 1) / SHOCKS);
      this.shock(web);
      await pause(SHOCKS_EVERY, this);
    }
    await this.flowBack(web);
    await this.burst(this.shot);
    await pause(SUM_READ, this);
    const { total, prey } = this.score;
    if (total) bus.emit(ConstantVals.SHOW_BULLET_TURNTABLE, this.chairId, total, species.type, prey);
    this.node.destroy();
  }

  private async curlUp() {
    const { figure, node } = this;
    figure.setAnimation('2_die', true);
    livingIn(figure, (it) => it.writhe?.());
    if (isOwn(this.chairId)) {
      this.steps.shine(CURLS_UP);
      this.title = titleOverSea(this.hub, caughtWords(species.type, 'eel_won'));
      node.run(moveTo(MAKES_ROOM, node.x, Math.max(node.y, WORDS_END + species.look.size / 2), sineInOut));
    } else {
      this.steps.stayInFront(CURLS_UP);
      this.winner = tellWhose(node, this.chairId, 'eel_whose', WINNER_Y);
    }
    await pause(CURLS_UP, this);
  }

  private async floatToMiddle() {
    const { figure, node, size } = this;
    if (isOwn(this.chairId)) await this.takeMiddle();
    else {
      this.steps.joinFish();
      figure.run(scaleTo(FLOATS, size, size, sineInOut)); // until then, all see who has been caught
      this.winner?.run(scaleTo(FLOATS, WINNER_LEFT));
    }
    this.title?.destroy();
    figure.setAnimation('3_ball', true);
    livingIn(figure, (it) => it.glare?.());
    node.run(moveTo(FLOATS, CENTRE.x, CENTRE.y, sineInOut));
    await pause(FLOATS, this);
  }

  /** It is seen whose eel it is. */
  private tieToCannon() {
    const cannon = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(this.chairId)]!;
    const tie = this.node.put(this.tie(cannon.x - CENTRE.x, cannon.y - CENTRE.y));
    tie.place({ opacity: 255 * this.share, z: -1 });
  }

  /** While the winner aims, the eel grows every second and gets one more bolt of lightning. */
  private readonly gather = () => {
    if (this.bolts >= MOST_BOLTS) return;
    const way = ++this.bolts * GOLDEN_ANGLE;
    const reach = (FIRST_BOLT + this.bolts * BOLT_GROWS) * this.size;
    const size = (1 + this.bolts * EEL_GROWS) * this.size;
    const [x, y] = [Math.cos(way) * reach, Math.sin(way) * reach];
    this.figure.run(scaleTo(0.3, size, size, backOut));
    this.node.put(this.bolt(x, y)).place({ opacity: 255 * this.share, z: -1 });
  };

  // ── aiming ──

  /**
   * Keeps announcements and sums away from the middle until the player has aimed. Resolves when the middle is free, or when the
   * eel has lost its patience.
   */
  private takeMiddle() {
    const aimed = new Promise<void>((over) => (this.leaveMiddle = over));
    return this.alive(
      new Promise<void>((goOn) => {
        const show = () => {
          goOn();
          return aimed;
        };
        const longest = FLOATS + TIME_TO_AIM + 1;
        const turn = turns.take(show, { isUrgent: true, patience: WAITS_FOR_MIDDLE, longest });
        void turn.then(() => goOn());
      }),
    );
  }

  /**
   * Waits until the player has aimed; otherwise the lightning goes where it points by chance: upwards, since below are the seats.
   * Returns the angle of its first ray.
   */
  private aim() {
    return this.alive(
      new Promise<number>((aimed) => {
        let angle = 0;
        this.coil.rest();
        this.figure.setAnimation('aimed', true);
        const turn = (at: Readonly<Point>) => {
          angle = FishUtil.getFireDegree(at, CENTRE);
          this.coil.lookAlong(angle);
          return bendsFrom(angle);
        };
        const fire = () => {
          this.leaveMiddle?.();
          // asks the server for the shot; totem and eel share this event
          bus.emit(ConstantVals.SEND_TOTEM_VIRTUAL_BULLET, BulletType.electric, angle);
          aimed(angle);
        };
        this.aimNode = letAim({ turn, fire }, { x: random(0, WIDTH), y: HEIGHT }, TIME_TO_AIM);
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

  private spanWeb(angle: number) {
    const node = new Node().place({ opacity: 255 * this.share, z: BELOW_SEATS });
    BulletLayer.instance.seatLayer.node.put(node);
    const steps = node.addComponent(new StepsBehind());
    if (!isOwn(this.chairId)) steps.joinFish();
    this.web = node.addComponent(new LightningWeb(bendsFrom(angle), this, isOwn(this.chairId)));
    return this.web;
  }

  /** The eel discharges into the whole web, each time with more power. The others see only whom it strikes. */
  private surge(web: LightningWeb, power: number) {
    if (!isOwn(this.chairId)) return;
    const { figure } = this;
    const { scaleX: size } = figure;
    figure.run(sequence(scaleTo(0.08, size * SWELLS, size * SWELLS, sineOut), scaleTo(0.4, size, size, sineInOut)));
    web.surge(power);
    AudioManager.instance.playEffect(AudioManager.ELECTRICITY_SHOOT);
    bus.emit(ConstantVals.SNOW_MAN_SCREEN_SHAKE, 'screen_shake_up');
  }

  /** Strikes all fish that the lightning touches, or only some of its pieces. */
  private shock(web: LightningWeb, first?: number, end?: number) {
    const { hub, shot } = this;
    if (!shot) return; // the server has not answered yet
    const touched = web.touched(first, end);
    const prey = [...touched.keys()];
    for (const [node, angle] of touched) this.flash(node, angle);
    for (const node of prey) {
      node.get(Fish)!.beElectricity();
      node.get(FishTrack)!.stun(SHOCK_HOLDS);
      void hub.show('game/lightning/white_dot', node, { into: hub.effectNode2 });
    }
    reportHits(shot, prey);
  }

  /** The lightning is seen where it strikes. */
  private flash({ x, y }: Readonly<Point>, angle: number) {
    const bolt = new Node().add(this.lighting(FLASH).at(-FLASH / 2, 0));
    this.hub.effectNode3.put(bolt.at(x, y, { angle, opacity: 255 * this.share, z: zIndexLevel1 }));
    bolt.run(sequence(delay(FLASHES), fadeOut(0.2), leave()));
  }

  private async flowBack(web: LightningWeb) {
    this.silence();
    AudioManager.instance.playEffect(AudioManager.ELECTRICITY_BOOM, this.share);
    await web.flowBack();
    const burst = new Promise<void>((over) => (this.figure.onComplete = (act) => act === '4_boom' && over()));
    this.figure.setAnimation('4_boom');
    await this.alive(burst);
  }

  private async burst(shot: FireAnswer) {
    const { figure, hub } = this;
    this.isOver = true;
    for (const part of this.node.children) part.active = part === figure; // its bolts go, too
    // the light behind it has the last word
    figure.run(parallel(scaleTo(VANISHES, figure.scaleX * 1.3), fadeOut(VANISHES)));
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, CENTRE, 'boom_electric', this.share);
    if (isOwn(this.chairId)) bus.emit(ConstantVals.SCREEN_SHAKE, 3);
    const prey = strikeAround(CENTRE, BLAST_RADIUS);
    for (const node of prey) {
      const { x, y } = node;
      node.get(FishTrack)!.stun(SHOCK_HOLDS);
      const bolt = hub.effectNode3.put(this.bolt(x - CENTRE.x, y - CENTRE.y));
      bolt.at(CENTRE.x, CENTRE.y, { opacity: 255 * this.share, z: zIndexLevel1 });
      bolt.run(sequence(delay(STRIKES), fadeOut(0.3), leave()));
    }
    await pause(VANISHES, this); // or its light would cover whom it has struck, and their coins
    reportEnd(shot, prey.filter(isPrey));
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
    this.aimNode?.destroy();
    this.web?.node.destroy();
    this.leaveMiddle?.();
    super.onDestroy();
  }
}
