// The weapon of the eel. After the catch, the eel curls up into a ball, floats to the middle of the sea, and waits for
// its winner to aim. Its lightning runs along his line, and strikes whom he has aimed at. Then the eel hunts by itself: one fish
// after the other beside them, and those that pay most all around. At the end, all that is left of it bursts out at once.
// A neighbour's hunts the same fish, but beside his cannon: the middle is the player's.

import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { TableConfig } from '#core/fish/TableConfig';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import { sineInOut, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { pause } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { delay, fadeIn, fadeOut, moveTo, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { resources } from '#engine/resources';
import type { Skeleton } from '#engine/skeleton';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { type Living, livingIn, swell, wordsOf } from '#ui';
import { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndex2Level2, zIndexLevel0 } from '../../effects/heights';
import { shareOf } from '../../rank';
import { StepsBehind } from '../../StepsBack';
import { Fish } from '../../sea/Fish';
import { FishTrack } from '../../sea/FishTrack';
import { FishUtil } from '../../sea/FishUtil';
import { BulletLayer } from '../../shots/BulletLayer';
import { BulletType, type FireAnswer } from '../../shots/FireRequests';
import { BELOW_SEATS, letAim } from '../Aim';
import { caughtWords, titleOverSea, WORDS_END } from '../caughtTitle';
import { sumWith } from '../GreatWin';
import { isPrey, reportEnd, reportHits } from '../journeys';
import { SeaWeapon } from '../SeaWeapon';
import { SUM_READ } from '../ShotScore';
import { besideWeapon, tellWhose } from '../whose';
import { type Coil, TURNS } from './Coil';
import {
  type Body,
  bestAround,
  bestOf,
  canStrike,
  drawnFrom,
  LAST_STRUCK,
  lastPrey,
  nearestTo,
  onFullSide,
  onLine,
  REACHES,
  wayFrom,
} from './eelPrey';
import { Sights } from './Sights';
import { species } from './species';

/** Seconds in which the caught eel curls up, and its winner reads of it. A neighbour's is soon at work. */
const CURLS_UP = { own: 2.2, beside: 1.1 };
/** Seconds for which it stays where it has been caught, in the light of that. */
const SHINES = 0.5;
/** Seconds in which it then comes to the words that tell him. */
const COMES = 0.5;
/** How high above them its middle is. */
const ABOVE_WORDS = 120;
/** Most seconds that it waits there for pop-ups in the middle of the sea to go. */
const WAITS_FOR_MIDDLE = 4;
/** Seconds in which it then floats to that middle. */
const FLOATS = 0.6;
/** Below it stands whose eel it is. */
const WINNER_Y = -156;
/** From the middle of a neighbour's badge to his eel while it works: towards the middle of the sea. */
const FROM_BADGE = { x: 134, y: 20 };
/** What the player's own has won is counted below it, where he looks: so far from its middle, and so large. */
const SUM = { y: -184, scale: 1.7 };
/** Seconds for which the winner can aim. */
const TIME_TO_AIM = 10;
/** Most seconds for which the screens of the other players wait for his shot, and he himself for the answer. */
const WAITS_FOR_SHOT = 30;
const WAITS_FOR_ANSWER = 3;

/** Seconds for which the lightning along his line is seen, and in which it comes from one fish there to the next. */
const AIMED_SEEN = 0.9;
const LEAPS = 0.09;
/** Seconds for which every other stroke is seen: until then, it looks there. */
const STRIKES = 0.26;
/** Until its end, it floats so far above the middle of the sea: below it, words tell the winner what it does. */
const RISES = 96;
const WORDS_Y = -112;
/** What its end brings stands between the eel and the sum. */
const BLAST_Y = -84;
/** Frames of the sea for which a stroke stops a fish. */
const STROKE_HOLDS = 16;
/** Seconds for which the last ones are seen. */
const LAST_SEEN = 0.42;
/** How much the eel swells with each. */
const SWELLS = 1.1;
/** Opacity of a neighbour's lightning: one still sees whom it strikes. */
const PALE = 150;

/** Seconds in which the player's celebration covers it, and in which a neighbour's fades. */
const COVERED = 0.6;
const VANISHES = 0.25;

/** All eels at work, of any seat. */
const working = new Set<ElectricityCatchFish>();

export class ElectricityCatchFish extends SeaWeapon {
  /** Has the animations "2_die", "3_ball" and "4_boom". */
  readonly figure!: Skeleton;
  /** Its body. */
  readonly coil!: Coil;
  /** Creates lightning from one place to another, which leaves by itself. */
  readonly bolt!: (from: Readonly<Point>, to: Readonly<Point>, seconds: number) => Node;
  /** Creates the light around whom it strikes, which does so, too. */
  readonly mark!: () => Node;
  private hub!: EffectLayer;
  private shot?: FireAnswer;
  /** Ends the waiting for the shot. */
  private heard?: () => void;
  /** The hum of the lightning. */
  private humId = -1;
  private isOver = false;
  /** While the winner aims. */
  private aimNode?: Node;
  private sights?: Node;
  /** Says whose it is, if it is a neighbour's. */
  private winner?: Node;
  /** Tells the winner what it does. */
  private words?: Label;
  /** How much is left of its size and its sound: it may be a neighbour's. */
  private share = 1;
  /** Lets others show something in the middle of the sea again. */
  private leaveMiddle?: () => void;

  override init(chairId: number, swam?: Living) {
    super.init(chairId);
    this.coil.takesAfter(swam);
    this.hub = this.node.parent!.get(EffectLayer)!;
    this.share = shareOf(this.isMine);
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
    if (this.isMine) {
      this.holdSea();
      void resources.load(sumWith(species.type));
    }
    void this.live();
  }

  /** From the catch to the sum. */
  private async live() {
    await this.curlUp();
    await this.floatToWork();
    const aimed = this.isMine ? await this.aim() : undefined;
    const shot = await this.hear(aimed === undefined ? WAITS_FOR_SHOT : WAITS_FOR_ANSWER);
    if (this.isMine) this.countBelow();
    this.humId = audio.playEffect(AudioManager.ELECTRICITY_KEEP_POWER, { loop: true, volume: this.share });
    const angle = aimed ?? this.asSeenHere(shot);
    livingIn(this.figure, (it) => it.strike?.());
    if (this.isMine) {
      await this.shoot(angle, shot);
      await this.hunt();
    }
    await this.strikeEach(nearestTo(angle, this.body), shot);
    await this.strikeEach(bestAround(angle, this.body), shot);
    await this.swell();
    this.burst(shot);
    await pause(SUM_READ, this);
    if (this.isMine) {
      this.tellSum();
      await pause(COVERED, this);
    } else {
      for (const it of [this.figure, ...this.score.node.children]) it.run(fadeOut(VANISHES)); // the sum's own opacity is set in each frame
      await pause(VANISHES, this);
      this.tellSum();
    }
    this.node.destroy();
  }

  private async curlUp() {
    const { figure, node } = this;
    figure.setAnimation('2_die', true);
    livingIn(figure, (it) => it.writhe?.());
    if (this.isMine) {
      this.steps.shine(CURLS_UP.own);
      this.scheduleOnce(() => (this.title = titleOverSea(this.hub, caughtWords(species.type, 'eel_won'))), SHINES);
      node.run(sequence(delay(SHINES), moveTo(COMES, CENTRE.x, WORDS_END + ABOVE_WORDS, sineInOut)));
    } else {
      this.steps.stayInFront(CURLS_UP.beside);
      this.winner = tellWhose(node, this.chairId, 'eel_whose', WINNER_Y);
    }
    await pause(this.isMine ? CURLS_UP.own : CURLS_UP.beside, this);
  }

  private async floatToWork() {
    const { figure, node, share } = this;
    if (this.isMine) await this.takeMiddle();
    else {
      this.steps.joinFish();
      figure.run(scaleTo(FLOATS, share, share, sineInOut)); // until then, all see who has been caught
      this.winner!.run(moveTo(FLOATS, 0, WINNER_Y * share, sineInOut));
    }
    this.title?.destroy();
    figure.setAnimation('3_ball', true);
    livingIn(figure, (it) => it.glare?.());
    const { x, y } = this.isMine ? CENTRE : this.besideCannon();
    node.run(moveTo(FLOATS, x, y, sineInOut));
    await pause(FLOATS, this);
    if (this.isMine) return;
    this.winner!.destroy();
    this.score.tellWhose('eel_whose');
  }

  /** Between a neighbour's sum and the middle of the sea. */
  private besideCannon(): Point {
    const { x, y } = TableConfig.BADGES_POS[FishUtil.getRelativeChairId(this.chairId)]!;
    return { x: x + Math.sign(CENTRE.x - x) * FROM_BADGE.x, y: y + Math.sign(CENTRE.y - y) * FROM_BADGE.y };
  }

  private countBelow() {
    const { node, counter } = this.score;
    node.at(CENTRE.x, CENTRE.y + SUM.y, { scale: SUM.scale });
    counter.opacity = 0; // until the eel rises: it would lie on its tail
  }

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
        const turn = (at: Readonly<Point>) => {
          angle = drawnFrom(FishUtil.getFireDegree(at, CENTRE), this.body);
          this.coil.lookAlong(angle);
          return wayFrom(angle);
        };
        const fire = () => {
          this.leaveMiddle?.();
          this.sights?.destroy();
          // asks the server for the shot; totem and eel share this event
          bus.emit(ConstantVals.SEND_TOTEM_VIRTUAL_BULLET, BulletType.electric, angle);
          aimed(angle);
        };
        this.sights = BulletLayer.instance.seatLayer.node.put(new Node().place({ z: BELOW_SEATS }));
        this.sights.addComponent(new StepsBehind());
        this.sights.addComponent(new Sights(() => angle));
        this.aimNode = letAim({ turn, fire }, { x: random(0, WIDTH), y: HEIGHT }, TIME_TO_AIM);
      }),
    );
  }

  /** Waits for the shot so many seconds: if it doesn't come, the eel goes, and the server pays by itself. */
  private async hear(seconds: number) {
    const lost = () => this.node.destroy();
    this.scheduleOnce(lost, seconds);
    if (!this.shot) await this.alive(new Promise<void>((heard) => (this.heard = heard)));
    this.unschedule(lost);
    return this.shot!;
  }

  /** Where another player has aimed, as this screen sees it. */
  private asSeenHere({ bulletangle }: FireAnswer) {
    if (!FishUtil.isAcross(this.chairId)) return bulletangle;
    return bulletangle > 0 ? bulletangle - 180 : bulletangle + 180;
  }

  // ── the lightning ──

  private get body(): Body {
    const { x, y } = this.node;
    return { x, y, radius: REACHES * this.share };
  }

  /** The player's own runs along the line that he has aimed, and strikes one fish there after the other. */
  private async shoot(aimed: number, shot: FireAnswer) {
    const angle = drawnFrom(aimed, this.body);
    const prey = onLine(angle);
    this.coil.lookAlong(angle);
    AudioManager.instance.playEffect(AudioManager.ELECTRICITY_CHARGE);
    await pause(TURNS, this);
    this.discharge(wayFrom(angle).at(-1)!, AIMED_SEEN);
    for (const fish of prey) {
      if (!isPrey(fish)) continue;
      this.strike(fish, shot);
      await pause(LEAPS, this);
    }
    await pause(AIMED_SEEN - prey.length * LEAPS, this);
  }

  /** From now on, it finds its prey by itself. */
  private async hunt() {
    this.node.run(moveTo(TURNS, CENTRE.x, CENTRE.y + RISES, sineInOut));
    this.score.counter.run(fadeIn(TURNS));
    this.words = this.hub.node.put(besideWeapon().at(CENTRE.x, CENTRE.y + WORDS_Y, { z: zIndexLevel0 }));
    this.say(wordsOf('eel_hunts'));
    await pause(TURNS, this); // whom it hides is seen from there
  }

  private say(words: string) {
    if (!this.words) return;
    this.words.text = words;
    this.words.run(swell());
  }

  /** One after the other. */
  private async strikeEach(prey: readonly Node[], shot: FireAnswer) {
    for (const fish of prey) {
      if (!canStrike(fish, this.body)) continue;
      this.lookAt(fish);
      await pause(TURNS, this);
      if (!canStrike(fish, this.body)) continue;
      this.discharge(fish, STRIKES);
      this.strike(fish, shot);
      await pause(STRIKES, this);
    }
  }

  private lookAt(fish: Node) {
    this.coil.lookAt(FishUtil.getFireDegree(fish, this.node));
  }

  /** Lightning leaves its mouth. */
  private discharge(to: Readonly<Point>, seconds: number) {
    const { figure, share } = this;
    this.throwBolt(to, seconds);
    figure.run(
      sequence(scaleTo(0.05, share * SWELLS, share * SWELLS, sineOut), scaleTo(0.15, share, share, sineInOut)),
    );
    AudioManager.instance.playEffect(AudioManager.ELECTRICITY_SHOOT, this.share);
    if (this.isMine) bus.emit(ConstantVals.SNOW_MAN_SCREEN_SHAKE, 'screen_shake_up');
  }

  private throwBolt(to: Readonly<Point>, seconds: number) {
    const bolt = this.bolt(this.coil.mouthIn(this.hub.effectNode2), to, seconds);
    bolt.scaleY *= this.share;
    this.show(bolt);
  }

  private strike(fish: Node, shot: FireAnswer) {
    this.show(this.mark().at(fish.x, fish.y));
    fish.get(Fish)!.beElectricity();
    fish.get(FishTrack)!.stun(STROKE_HOLDS);
    reportHits(shot, [fish]);
  }

  private show(light: Node) {
    this.hub.effectNode2.put(light.place({ z: zIndex2Level2, opacity: this.isMine ? 255 : PALE }));
  }

  /** All power that it has left gathers in it, and is about to burst out: most of what it brings may come then. */
  private async swell() {
    this.silence();
    this.say(wordsOf('eel_last'));
    AudioManager.instance.playEffect(AudioManager.ELECTRICITY_BOOM, this.share);
    const burst = new Promise<void>((over) => (this.figure.onComplete = (act) => act === '4_boom' && over()));
    this.figure.setAnimation('4_boom');
    await this.alive(burst);
  }

  /** All see it until the last sum has been counted. */
  private burst(shot: FireAnswer) {
    this.isOver = true;
    this.figure.setAnimation('3_ball', true);
    livingIn(this.figure, (it) => it.triumph?.());
    const { x, y } = this.node;
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, { x, y }, 'boom_electric', this.share);
    if (this.isMine) bus.emit(ConstantVals.SCREEN_SHAKE, 3);
    const prey = lastPrey(this.isMine, this.body);
    const struck = bestOf(prey, LAST_STRUCK);
    for (const node of struck) this.show(this.mark().at(node.x, node.y));
    const ahead = onFullSide(struck, this.node.x);
    if (ahead[0]) this.lookAt(ahead[0]);
    for (const node of ahead) this.throwBolt(node, LAST_SEEN);
    this.words?.destroy();
    this.score.bursts({ x: CENTRE.x, y: CENTRE.y + BLAST_Y });
    reportEnd(shot, prey);
  }

  private tellSum() {
    const { total, prey, blast } = this.score;
    if (total) bus.emit(ConstantVals.SHOW_BULLET_TURNTABLE, this.chairId, total, species.type, prey, blast);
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
    this.sights?.destroy();
    this.words?.destroy();
    this.leaveMiddle?.();
    super.onDestroy();
  }
}
