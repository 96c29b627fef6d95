// The weapon of the totem. After the catch, the totem swings its hammer, and leaps to where most fish are for each blow. The last
// blow reaches further. A neighbour's is smaller, and leaves the player his light and his cannon.

import { ConstantVals } from '#core/base/ConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { type Ease, quadOut, sineIn, sineInOut } from '#engine/ease';
import { bus } from '#engine/events';
import { clamp, type Point } from '#engine/geometry';
import { call, delay, fadeIn, fadeOut, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Skeleton } from '#engine/skeleton';
import type { Label } from '#engine/text/label';
import { BLOW, livingIn, swell, wordsOf } from '#ui';
import { explosion } from '#ui/table';
import { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE } from '../../effects/heights';
import { isKept, keepGold, payGold, releaseGold } from '../../effects/keptGold';
import { holdCoins, isOwn } from '../../sea/caught';
import { deepWater } from '../../sea/Lead';
import { FREE } from '../../sea/Spotlight';
import { BulletType, type FireAnswer } from '../../shots/FireRequests';
import { caughtWords, titleOverSea } from '../caughtTitle';
import { crowdedPlace, reportEnd, reportHits, strikeAround } from '../journeys';
import { SeaWeapon } from '../SeaWeapon';
import { besideWeapon, whose } from '../whose';
import { species } from './species';
import { ASIDE, BELOW, REACHES, SIZE } from './totemFigure';

/** Where the ring stays: above the tray of skills, and low enough for the totem and the words above it. */
const LOWEST = 130;
const HIGHEST = 275;
/** The same for a neighbour's, whose sum stands above the words. */
const HIGHEST_BESIDE = 250;
/** Seconds in which it moves there. */
const WALKS = 1;
/** Seconds until he has risen above the place of the words. */
const RISES = 0.5;
/** Seconds for which the winner reads then whom he has caught: until the first blow. */
const TOLD = 1.3;
/** Seconds for which it is stunned that somebody has caught it. */
const STUNNED = 0.8;

const WIDEST = Math.max(...REACHES);
/** Size of the explosion, as a part of the reach, so that the fish stay visible. */
const FIRE = 0.75;

/** Size of the explosion in which the totem ends. */
const BURST = 170;
/** Seconds in which the totem swells at the end, before it explodes. */
const SWELLS = 0.3;
/** Seconds until the explosion covers the totem. */
const COVERED = 0.15;
/** Seconds from then until the winner's banner appears. */
const BANNER_AFTER = 0.3;
/** Seconds for which a neighbour's sum stays at his seat. */
const SUM_READ = 1;
/** How much is left of a neighbour's: more than of other weapons, since he is a figure whose face tells the story. */
const BESIDE = 0.8;
/** Close above his feathers stands how many blows are left, or whose hammer it is; and above that what a neighbour's has won. */
const WORDS_Y = 142;
const SUM_Y = 196;

const blowsLeft = (blows: number) => wordsOf('totem_blows', [blows]);

export class TotemFishCatchFish extends SeaWeapon {
  /** Swings its hammer in the animation "2_die". */
  readonly figure!: Skeleton;
  /** Keeps numbers off his face. On his way, it is ahead of him: they have gone when he comes. */
  readonly face!: Node;
  /** Lies where the next blow falls. */
  readonly ring!: Node;
  private shot?: FireAnswer;
  private blows = 0;
  /** How much is left of his size: he may be a neighbour's. */
  private share = 1;
  /** Tells the winner how many blows are left, and others whose hammer it is. */
  private words!: Label;
  /** Over a neighbour's, the sea closes a little around him. */
  private pool?: Node;
  /** All that it has won for the player so far. */
  private paid = 0;
  /** His sum is told, and its gold follows. */
  private isTold = false;
  /** The middle of the ring. */
  private aim: Readonly<Point> = CENTRE;

  override init(chairId: number) {
    super.init(chairId);
    this.regEvent(ConstantVals.RECEIVE_TOTEM_VIRTUAL_BULLET, (shot) => {
      if (shot.charid === chairId) this.shot ??= shot;
    });
    this.share = isOwn(chairId) ? 1 : BESIDE;
    this.figure.scale = species.look.size / SIZE;
    this.words = isOwn(chairId) ? besideWeapon() : whose(chairId, 'totem_whose');
    this.node.put(this.words.at(0, WORDS_Y * this.share));
    if (isOwn(chairId)) {
      this.holdSea();
      keepGold(this.node.parent!);
      this.regCmd(ClientCmd.GAMESERVER_CATCH_FISH, this.keepRest);
      bus.emit(ConstantVals.SEND_TOTEM_VIRTUAL_BULLET, BulletType.totem);
      this.steps.shine(WALKS);
      this.tellWinner();
    } else this.comeBeside();
    this.takePlace();
  }

  /** With the last blow, the server pays what the hammer is worth beyond its fish. */
  private readonly keepRest = ({
    chairId,
    drillKillScore: sum,
    gameServerFishFishState: states,
  }: Answer<ClientCmd.GAMESERVER_CATCH_FISH>) => {
    if (!isOwn(chairId) || sum <= this.paid) return;
    const rest = states.reduce((left, { fishScore }) => left - fishScore, sum - this.paid);
    this.paid = sum;
    const hold = rest > 0 ? holdCoins(chairId, rest) : undefined;
    if (hold && !isKept(hold)) hold.release();
  };

  private tellWinner() {
    const hub = this.node.parent!.get(EffectLayer)!;
    const words = caughtWords(species.type, blowsLeft(REACHES.length));
    this.scheduleOnce(() => (this.title = titleOverSea(hub, words, TOLD)), RISES);
  }

  private comeBeside() {
    this.steps.lead();
    this.ring.active = false;
    this.pool = this.node.put(deepWater(species.look.size));
    this.pool.run(fadeIn(WALKS));
    this.words.place({ opacity: 0 }).run(sequence(delay(WALKS / 2), fadeIn(WALKS / 2)));
  }

  private takePlace() {
    const { node, figure, share } = this;
    figure.onEvent = (event) => {
      if (event === 'strike') this.raiseHammer();
      else if (event === 'catch_fish') this.strike();
      else if (isOwn(this.chairId)) bus.emit(ConstantVals.SHAKE_BG_ANIM, event);
    };
    figure.onComplete = () => this.finish();
    livingIn(figure, (it) => it.writhe?.());
    this.scheduleOnce(() => livingIn(figure, (it) => it.glare?.()), STUNNED);
    const side = this.goToFish(WALKS, isOwn(this.chairId) ? quadOut : sineInOut); // the words about the player's own need its place
    figure.scaleX *= side;
    figure.run(scaleTo(WALKS, side * share, share, sineInOut));
    node.run(
      sequence(
        delay(WALKS),
        call(() => figure.setAnimation('2_die')),
      ),
    );
  }

  private raiseHammer() {
    const { figure, share } = this;
    livingIn(figure, (it) => it.strike?.());
    figure.place({ scale: [this.goToFish(BLOW) * share, share] });
  }

  /**
   * The ring moves to where the next blow meets most fish, and the totem beside it, on the side of the open sea. Returns to which side he
   * has to strike from there: -1 is mirrored.
   */
  private goToFish(seconds: number, ease: Ease = sineInOut) {
    const reach = REACHES[this.blows]!;
    const highest = isOwn(this.chairId) ? HIGHEST : HIGHEST_BESIDE;
    const within = ({ x, y }: Readonly<Point>) => ({
      x: clamp(x, FREE.left + reach, FREE.right - reach),
      y: clamp(y, Math.min(LOWEST + reach, highest), highest),
    });
    this.aim = crowdedPlace(reach, within, within(this.aim));
    const side = this.aim.x < CENTRE.x ? 1 : -1;
    const [x, y] = [side * ASIDE * this.share, BELOW * this.share];
    const [toX, toY] = [this.aim.x + x, this.aim.y + y];
    this.face.at(toX - this.node.x, toY - this.node.y).run(moveTo(seconds, 0, 0, ease));
    this.node.run(moveTo(seconds, toX, toY, ease));
    this.ring.run(parallel(moveTo(seconds, -x, -y, ease), scaleTo(seconds, reach / WIDEST)));
    return -side;
  }

  private showLeft() {
    const left = REACHES.length - this.blows;
    if (!left) this.ring.active = false;
    if (!isOwn(this.chairId)) return;
    this.words.active = !!left;
    this.words.text = blowsLeft(left);
    this.words.run(swell());
  }

  /** At the seat, the sum of a neighbour's would be hidden whenever the totem comes near. */
  override update() {
    const { node, share, score } = this;
    if (!isOwn(this.chairId)) score.node.at(node.x, node.y + SUM_Y * share);
  }

  override onDestroy() {
    if (isOwn(this.chairId) && !this.isTold) releaseGold();
    super.onDestroy();
  }

  private flash({ x, y }: Readonly<Point>, radius: number) {
    const { node, share } = this;
    node.parent!.put(explosion(radius * share, 'gold').at(x, y, { z: node.zIndex - 1 }));
  }

  private strike() {
    const { aim } = this;
    const reach = REACHES[this.blows++]!;
    this.showLeft();
    if (this.blows === REACHES.length) livingIn(this.figure, (it) => it.triumph?.());
    this.flash(aim, reach * FIRE);
    const prey = strikeAround(aim, reach);
    if (!this.shot) return; // the server has not answered: it will pay by itself
    if (this.blows === REACHES.length) reportEnd(this.shot, prey);
    else reportHits(this.shot, prey);
  }

  private finish() {
    const { node, figure, chairId, score } = this;
    const ends = isOwn(chairId) ? SWELLS + COVERED + BANNER_AFTER : SUM_READ;
    if (isOwn(chairId)) this.steps.shine(ends);
    this.words.destroy();
    this.pool?.run(fadeOut(SWELLS));
    const bursts = call(() => {
      this.flash(node, BURST); // the other one lies in the sea, which is dark for its winner
      bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, { x: node.x, y: node.y }, 'boom_n3', this.share);
    });
    figure.run(
      sequence(
        scaleTo(SWELLS, 1.3 * figure.scaleX, 1.3 * figure.scaleY, sineIn),
        bursts,
        delay(COVERED),
        fadeOut(0.05),
      ),
    );
    this.scheduleOnce(() => {
      const { total, prey } = score;
      if (total && isOwn(chairId)) {
        this.isTold = true;
        bus.emit(ConstantVals.PLAY_BURST, total, prey, () => payGold(chairId, total, species.type));
      } else if (total) bus.emit(ConstantVals.SHOW_TORTOISE_TURNTABLE, chairId, total, species.type);
      node.destroy();
    }, ends);
  }
}
