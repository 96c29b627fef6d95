// The weapon of the totem. After the catch, the totem swings its hammer, and leaps to where most fish are for each blow. For the last
// blow, which reaches further and pays all that is left, his hammer becomes a giant one. A neighbour's is smaller, and leaves the player
// his light and his cannon.

import { ConstantVals } from '#core/base/ConstantVals';
import { type Ease, quadOut, sineIn, sineInOut } from '#engine/ease';
import { bus } from '#engine/events';
import { clamp, distance, lerp, type Point } from '#engine/geometry';
import { call, delay, during, fadeIn, fadeOut, hide, moveTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Skeleton } from '#engine/skeleton';
import type { Label } from '#engine/text/label';
import { livingIn, swell, wordsOf } from '#ui';
import { explosion } from '#ui/table';
import { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE } from '../../effects/heights';
import { isGreat } from '../../rank';
import { fishOf } from '../../sea/Fish';
import { placeIn } from '../../sea/FishPlaces';
import { FishUtil } from '../../sea/FishUtil';
import { deepWater } from '../../sea/Lead';
import { CANNONS, FREE, insideFree, Spotlight } from '../../sea/Spotlight';
import { BulletType, type FireAnswer } from '../../shots/FireRequests';
import { caughtWords, titleOverSea, WORDS_END } from '../caughtTitle';
import { crowdedPlace, isReported, preyAround, reportEnd, reportHits, strikeAround, TRAY } from '../journeys';
import { SeaWeapon } from '../SeaWeapon';
import { besideWeapon, whoseInSea } from '../whose';
import { comeToLight } from './comeToLight';
import type { PreyInLight } from './PreyInLight';
import { species } from './species';
import { FACE, FIRST, GIANT, GROUND, HIGH, LAST, REACHES, RHYTHMS, SIZE, WIDEST } from './totemFigure';

/** From his middle to his chin, which stays above the words about his catch until they have been read. */
const CHIN = 130;
/** From his middle to the end of his feathers, on the side without the hammer. */
const BACK = 112;
/** So high are the words above his feathers at most: no cannon at the upper edge covers them. */
const HIGHEST = CANNONS - 18;
/** The same where a neighbour's sum is counted before his gun, at the upper edge. */
const BELOW_SUM = 440;
/** Seconds in which it moves there. */
const WALKS = 1;
/** Seconds for which the player's own stays where he has been caught, in the light of that. */
const SHINES = 0.45;
/** Seconds until he has then risen above the place of the words. */
const RISES = 0.4;
/** Seconds for which the winner reads then whom he has caught: until the first ring appears. */
const TOLD = 1.3;
/** Seconds until he begins with the blows. */
const BEGINS = { own: SHINES + RISES + TOLD + FIRST.leap - FIRST.blow, beside: WALKS };
/** Seconds in which he leaps to the next place, and in which the ring appears there. */
const LEAPS_IN = 0.5;
const MARKS = 0.25;
/** For the player's last blow, he grows so much, and his hammer twice as much again. */
const GROWS = 1.2;
/** Seconds in which his hammer does so, and in which it shrinks as he raises it again. */
const SWOLLEN = { grows: 0.5, shrinks: 0.25 };
/** Seconds for which it is stunned that somebody has caught it. */
const STUNNED = 0.8;

/** The ring stands behind the fish that it lights up. */
const BEHIND_PREY = -1;
/** So little below him lies the light of his blows: when a boss comes, it stays bright with him before the dusk. */
const BEHIND_HIM = 0.1;
/** Seconds for which it still does so after the blow, until those who are caught have begun to die. */
const STRUCK = 0.2;
/** What is seen of a blow is so far from the running sum. */
const FROM_SUM = 20;
/** So far above the tray, and below the upper bars, the middle of each ring is at least. A neighbour's last one reaches schools along both edges. */
const INSIDE = Math.min(...REACHES);
/** Size of the explosion, as a part of the reach, so that the fish stay visible. */
const FIRE = 0.75;
/** The same for the player's last blow, which nobody overlooks. */
const LAST_FIRE = 1;

/** Size of the explosion in which the totem ends. */
const BURST = 170;
/** How much is left of that where a neighbour's ends: his sum is told beside it. */
const BURST_BESIDE = 0.35;
/** How much the player's swells before, and in how many seconds. */
const SWELLS_TO = 1.3;
const SWELLS = 0.3;
/** Seconds until the explosion covers the totem. */
const COVERED = 0.15;
/** Seconds from then until the winner's banner appears. */
const BANNER_AFTER = 0.3;
/** Seconds after a blow until the hammer is up again. */
const RAISES = 0.4;
/** How much is left of a neighbour's: more than of other weapons, since he is a figure whose face tells the story. */
const BESIDE = 0.8;
/** The words are so far from the buttons at both sides. */
const FROM_BUTTONS = 8;
/** Close above his feathers stands how many blows are left, or whose hammer it is. */
const WORDS_Y = 148;
/** The head of the raised hammer, seen from his middle. */
const HAMMER = { x: 144, y: 75 };

const blowsLeft = (blows: number) => wordsOf('totem_blows', [blows]);

export class TotemFishCatchFish extends SeaWeapon {
  /** Swings its hammer in the animations named like `RHYTHMS`. */
  readonly figure!: Skeleton;
  /** Keeps numbers off his face. On his way, it is ahead of him: they have gone when he comes. */
  readonly face!: Node;
  /** Lies where the player's next blow falls. */
  readonly ring!: Node;
  readonly light!: PreyInLight;
  private shot?: FireAnswer;
  private rhythm: keyof typeof RHYTHMS = 'own';
  private blows = 0;
  /** How much is left of his size: he may be a neighbour's. */
  private share = 1;
  /** Tells the winner how many blows are left, and others whose hammer it is. */
  private words!: Node;
  /** The same words, if the player is the winner: they change. */
  private told?: Label;
  /** Over a neighbour's, the sea closes a little around him. */
  private pool?: Node;
  /** The winner still reads whom he has caught. */
  private isReading = false;
  /** The middle of the next blow, and how high it is for him: 0 on the ground, 1 beside his face. */
  private aim: Readonly<Point> = CENTRE;
  private high = 0;

  override init(chairId: number) {
    super.init(chairId);
    this.regEvent(ConstantVals.RECEIVE_TOTEM_VIRTUAL_BULLET, (shot) => {
      if (shot.charid === chairId) this.shot ??= shot;
    });
    this.share = this.isMine ? 1 : BESIDE;
    if (!this.isMine) this.rhythm = isReported(chairId) ? 'robot' : 'player';
    this.figure.scale = species.look.size / SIZE;
    if (this.isMine) this.told = besideWeapon();
    this.words = this.told ?? whoseInSea(chairId, 'totem_whose');
    this.node.put(this.words);
    if (this.isMine) {
      this.holdSea();
      bus.emit(ConstantVals.SEND_TOTEM_VIRTUAL_BULLET, BulletType.totem);
      this.steps.shine(BEGINS.own);
      this.tellWinner();
    } else this.comeBeside();
    this.swingHammer();
  }

  /** What no fish has paid bursts out of the hammer, which he raises again with a laugh. */
  protected override get source() {
    const { node, figure } = this;
    return { x: node.x + HAMMER.x * figure.scaleX, y: node.y + HAMMER.y * figure.scaleY, after: RAISES };
  }

  private say(words: string) {
    const { told } = this;
    if (!told?.isValid) return;
    told.active = true;
    told.text = words;
    told.run(swell());
  }

  private tellWinner() {
    this.isReading = true;
    const hub = this.node.parent!.get(EffectLayer)!;
    const words = caughtWords(species.type, wordsOf('totem_has', [REACHES.length]));
    const goes = () => this.goToFish(WALKS, BEGINS.own - SHINES + FIRST.blow, quadOut);
    this.scheduleOnce(goes, SHINES); // the words need his place
    this.scheduleOnce(() => (this.title = titleOverSea(hub, words, TOLD)), SHINES + RISES);
  }

  private comeBeside() {
    this.steps.lead();
    this.pool = this.node.put(deepWater(species.look.size));
    this.pool.run(fadeIn(WALKS));
    this.words.place({ opacity: 0 }).run(sequence(delay(WALKS / 2), fadeIn(WALKS / 2)));
    this.goToFish(WALKS, BEGINS.beside + FIRST.blow);
  }

  private swingHammer() {
    const { figure } = this;
    figure.onEvent = (event) => {
      if (event === 'leap') this.leap();
      else if (event === 'strike') livingIn(figure, (it) => it.strike?.(this.high));
      else if (event === 'catch_fish') this.strike();
      else if (this.isMine) bus.emit(ConstantVals.SHAKE_BG_ANIM, event);
    };
    figure.onComplete = () => this.finish();
    livingIn(figure, (it) => it.writhe?.());
    this.scheduleOnce(() => livingIn(figure, (it) => it.glare?.()), STUNNED);
    this.scheduleOnce(() => figure.setAnimation(this.rhythm), this.isMine ? BEGINS.own : BEGINS.beside);
  }

  /** The ring marks the place, and the totem leaps there. */
  private leap() {
    this.isReading = false;
    const until = RHYTHMS[this.rhythm].leaps[this.blows]!;
    this.goToFish(LEAPS_IN, until);
    if (this.isMine) this.markPrey(until);
    else this.pool?.run((this.greatPrey ? fadeOut : fadeIn)(LEAPS_IN)); // a great one pays most of his sum, and dies in full colour
    if (this.isGiant) this.becomeGiant();
  }

  /** Those whom the next blow will strike, after so many seconds, are in the light. Its ring waits until he has left its place. */
  private markPrey(until: number) {
    const { node, aim, ring, light } = this;
    const reach = REACHES[this.blows]!;
    light.reach = reach;
    comeToLight(aim, reach, until);
    ring.stop(); // in a slow frame, the former blow has not put it out yet
    Spotlight.instance?.node.put(ring.at(aim.x, aim.y, { z: BEHIND_PREY, active: true, scale: 0 }));
    const waits = distance(node, aim) < reach ? LEAPS_IN - MARKS : 0;
    const appears = scaleTo(MARKS, reach / WIDEST, undefined, quadOut); // without a swing, or it would touch the running sum
    ring.run(sequence(delay(waits), appears));
  }

  /** Whether the next blow is the player's last one. */
  private get isGiant() {
    return this.isMine && this.blows === LAST;
  }

  private becomeGiant() {
    this.say(wordsOf('totem_last'));
    this.swellHammer(SWOLLEN.grows, 0, 1);
  }

  private swellHammer(seconds: number, from: number, to: number) {
    const swells = (part: number) => livingIn(this.figure, (it) => it.boil?.(lerp(from, to, part)));
    this.figure.run(during(seconds, () => swells, sineInOut));
  }

  /** He moves beside the place where the next blow will meet most fish after `until` seconds, on the side of the open sea. */
  private goToFish(seconds: number, until: number, ease: Ease = sineInOut) {
    const size = this.share * (this.isGiant ? GROWS : 1);
    if (this.isGiant) this.takeGiantAim(until);
    else this.takeAim(size, until);
    this.goBeside(size, seconds, ease);
  }

  /** The whole ring lies in the open sea. */
  private takeGiantAim(until: number) {
    const within = (at: Readonly<Point>) => this.besideSum(WIDEST, insideFree(at, WIDEST, WIDEST));
    this.aim = crowdedPlace(WIDEST, until, within, within(this.aim));
    this.high = 1;
  }

  private takeAim(size: number, until: number) {
    const reach = REACHES[this.blows]!;
    const { isReading } = this;
    const top = isReading ? FREE.top : HIGHEST; // until then, nothing is said above him
    const highest = (FishUtil.isAcross(this.chairId) ? BELOW_SUM : top) - WORDS_Y * size;
    const lowest = isReading ? WORDS_END + CHIN + GROUND.y : TRAY + INSIDE;
    const seen = this.isMine ? reach : reach * FIRE * this.share;
    const within = (at: Readonly<Point>) =>
      this.besideSum(seen, {
        x: insideFree(at, reach, 0).x,
        y: clamp(at.y, lowest, Math.min(highest + HIGH.y * size, FREE.top - INSIDE)),
      });
    this.aim = crowdedPlace(reach, until, within, within(this.aim));
    const great = this.isMine ? undefined : this.greatPrey;
    if (great) this.aim = within(placeIn(until, great) ?? great);
    const lacks = this.aim.y - GROUND.y * size - highest;
    this.high = great ? 1 : clamp(lacks / ((HIGH.y - GROUND.y) * size), 0, 1);
  }

  /** A great fish that the next blow will hit. A neighbour's hammer aims at it, and he stands beside it. */
  private get greatPrey() {
    return preyAround(this.aim, REACHES[this.blows]!).find((fish) => isGreat(fishOf(fish).fishData.iFishType));
  }

  /** What is seen of a blow around that point moves towards the middle of the sea, until it is clear of the running sum. */
  private besideSum(radius: number, { x, y }: Readonly<Point>) {
    const { node: sum } = this.score;
    const apart = radius + FROM_SUM;
    const aside = Math.max(0, Math.abs(x - sum.x) - (sum.width / 2) * sum.scaleX);
    if (aside >= apart) return { x, y };
    const away = (sum.height / 2) * sum.scaleY + Math.sqrt(apart ** 2 - aside ** 2);
    return { x, y: FishUtil.isAcross(this.chairId) ? Math.min(y, sum.y - away) : Math.max(y, sum.y + away) };
  }

  private goBeside(size: number, seconds: number, ease: Ease) {
    const { node, figure, face } = this;
    const { x, y } = this.aim;
    const side = x < CENTRE.x ? 1 : -1;
    const high = this.isGiant ? GIANT : HIGH;
    const aside = side * lerp(GROUND.x, high.x, this.high) * size;
    const up = -lerp(GROUND.y, high.y, this.high) * size;
    const place = insideFree({ x: x + aside, y: y + up }, BACK * size, 0);
    face.at(place.x - node.x, place.y - node.y).run(moveTo(seconds, 0, 0, ease));
    node.run(moveTo(seconds, place.x, place.y, ease));
    figure.scaleX = -side * Math.abs(figure.scaleX);
    figure.run(scaleTo(seconds, -side * size, size, sineInOut));
  }

  /** How many blows are left is told when the hammer is up again. The last one speaks for itself, once its ring lies there. */
  private showLeft() {
    if (!this.isMine) return;
    const left = REACHES.length - this.blows;
    if (left > 1) this.scheduleOnce(() => this.say(blowsLeft(left)), RAISES);
    else this.words.active = false;
  }

  /** The words keep close to him, and clear of the buttons and the giant hammer. */
  override lateUpdate() {
    const { node, words, figure } = this;
    if (!words.isValid) return;
    const half = (words.width / 2) * words.scaleX;
    const aside = this.isGiant ? -Math.sign(figure.scaleX) * (half - FACE[0] / 2) : 0;
    const { x } = insideFree({ x: node.x + aside, y: node.y }, half + FROM_BUTTONS, 0);
    words.at(x - node.x, WORDS_Y * figure.scaleY);
  }

  override onDestroy() {
    this.ring.destroy();
    super.onDestroy();
  }

  /** Only what pays throws out gold. */
  private flash({ x, y }: Readonly<Point>, radius: number, pays = true) {
    const { node, share } = this;
    const light = explosion(radius * share, pays ? 'gold' : 'water');
    node.parent!.put(light.at(x, y, { z: node.zIndex - BEHIND_HIM }));
  }

  private strike() {
    const { aim, isMine, isGiant } = this;
    const isLast = this.blows === LAST;
    const reach = REACHES[this.blows++]!;
    this.showLeft();
    if (isLast) livingIn(this.figure, (it) => it.triumph?.());
    const prey = strikeAround(aim, reach, isMine);
    this.flash(aim, reach * (isGiant ? LAST_FIRE : FIRE), isLast || prey.length > 0);
    if (isMine) this.ring.run(sequence(delay(STRUCK), hide()));
    if (isGiant) this.scheduleOnce(() => this.swellHammer(SWOLLEN.shrinks, 1, 0), RAISES - SWOLLEN.shrinks);
    if (!this.shot) return; // the server has not answered: it will pay by itself
    if (!isLast) return reportHits(this.shot, prey);
    this.score.bursts(aim);
    reportEnd(this.shot, prey);
  }

  private finish() {
    const { node, figure, chairId, isMine, score } = this;
    const ends = SWELLS + COVERED + (isMine ? BANNER_AFTER : 0);
    if (isMine) this.steps.shine(ends);
    this.words.destroy();
    this.pool?.run(fadeOut(SWELLS));
    const swells = isMine ? SWELLS_TO : 1;
    const up = CHIN * (swells - 1) * figure.scaleY; // the running sum may stand below him
    const { x, y } = insideFree({ x: node.x, y: node.y + up }, BACK * swells * figure.scaleY, 0);
    node.run(moveTo(SWELLS, x, y, sineIn));
    const bursts = call(() => {
      if (isMine) this.flash(node, BURST); // the other one lies in the sea, which is dark for its winner
      bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, { x: node.x, y: node.y }, 'boom_n3', isMine ? 1 : BURST_BESIDE);
    });
    figure.run(
      sequence(
        scaleTo(SWELLS, swells * figure.scaleX, swells * figure.scaleY, sineIn),
        bursts,
        delay(COVERED),
        fadeOut(0.05),
      ),
    );
    this.scheduleOnce(() => {
      const { total, prey, blast } = score;
      if (total && isMine) bus.emit(ConstantVals.PLAY_BURST, total, prey, blast);
      node.destroy();
      // the badge takes the place of the running sum, which would tell the same once more
      if (total && !isMine) bus.emit(ConstantVals.SHOW_TORTOISE_TURNTABLE, chairId, total, species.type);
    }, ends);
  }
}
