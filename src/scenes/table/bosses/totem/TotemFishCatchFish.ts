// The weapon of the totem. After the catch, the totem moves above the middle of the sea and swings its hammer. Each
// blow hits the fish around the middle; the last blow reaches further.

import { ConstantVals } from '#core/base/ConstantVals';
import { sineIn } from '#engine/ease';
import { bus } from '#engine/events';
import { call, delay, fadeOut, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Skeleton } from '#engine/skeleton';
import type { Label } from '#engine/text/label';
import { livingIn, wordsOf } from '#ui';
import { explosion } from '#ui/table';
import { CENTRE } from '../../effects/heights';
import { isOwn } from '../../sea/caught';
import { BulletType, type FireAnswer } from '../../shots/FireRequests';
import { reportEnd, reportHits, strikeAround } from '../journeys';
import { SeaWeapon } from '../SeaWeapon';
import { species } from './species';

/** Where the totem stands: `aside` from the middle, on the side where it was caught. */
const PLACE = { aside: 115, y: 478 };
/** What it does is said above the buttons, away from the fish that it hits. */
const TIP_Y = 112;
/** Seconds in which it moves there. */
const WALKS = 1;

const BLOWS = 4;
/** How far from the middle of the sea a blow hits fish. */
const REACH = 110;
/** The same for the last blow. */
const LAST_REACH = 200;
/** Size of the explosion, as a part of the reach, so that the fish stay visible. */
const FIRE = 0.75;

/** Seconds in which the totem swells at the end, before it explodes. */
const SWELLS = 0.3;
/** Seconds until the explosion covers the totem. */
const COVERED = 0.15;
/** Seconds from then until the winner's banner appears. */
const BANNER_AFTER = 0.3;
/** Seconds for which a neighbour's sum stays at his seat. */
const READ = 1;

export class TotemFishCatchFish extends SeaWeapon {
  /** Swings its hammer in the animation "2_die". */
  readonly figure!: Skeleton;
  /** Tells the winner what the hammer does, and how often. */
  readonly tip!: Label;
  private shot?: FireAnswer;
  private blows = 0;

  override init(chairId: number) {
    super.init(chairId);
    this.regEvent(ConstantVals.RECEIVE_TOTEM_VIRTUAL_BULLET, (shot) => {
      if (shot.charid === chairId) this.shot ??= shot;
    });
    this.holdSea(); // at all seats: nobody fires while the hammer shakes the sea
    if (isOwn(chairId)) {
      bus.emit(ConstantVals.SEND_TOTEM_VIRTUAL_BULLET, BulletType.totem);
      this.steps.shine(WALKS);
    }
    this.takePlace();
  }

  private takePlace() {
    const { node, figure } = this;
    const side = node.x >= CENTRE.x + PLACE.aside ? 1 : -1;
    figure.scaleX = side;
    figure.onEvent = (event) => {
      if (event === 'strike') livingIn(figure, (it) => it.strike?.());
      else if (event === 'catch_fish') this.strike();
      else bus.emit(ConstantVals.SHAKE_BG_ANIM, event);
    };
    figure.onComplete = () => this.finish();
    const begin = call(() => {
      figure.setAnimation('2_die');
      this.tip.place({ active: isOwn(this.chairId) }).at(-side * PLACE.aside, TIP_Y - PLACE.y);
      this.showLeft();
    });
    node.run(sequence(parallel(moveTo(WALKS, CENTRE.x + side * PLACE.aside, PLACE.y), scaleTo(WALKS, 1)), begin));
  }

  private showLeft() {
    const left = BLOWS - this.blows;
    if (left) this.tip.text = wordsOf('totem_blows', [left]);
    else this.tip.active = false;
  }

  private strike() {
    const isLast = ++this.blows === BLOWS;
    this.showLeft();
    const reach = isLast ? LAST_REACH : REACH;
    const { node } = this;
    node.parent!.put(explosion(reach * FIRE, 'gold').at(CENTRE.x, CENTRE.y, { z: node.zIndex - 1 }));
    const prey = strikeAround(CENTRE, reach);
    if (!this.shot) return; // the server has not answered: it will pay by itself
    if (isLast) reportEnd(this.shot, prey);
    else reportHits(this.shot, prey);
  }

  private finish() {
    const { node, figure, chairId, score } = this;
    const ends = isOwn(chairId) ? SWELLS + COVERED + BANNER_AFTER : READ;
    if (isOwn(chairId)) this.steps.shine(ends);
    const bursts = call(() => bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, { x: node.x, y: node.y }, 'boom_n3'));
    figure.run(sequence(scaleTo(SWELLS, 1.3 * figure.scaleX, 1.3, sineIn), bursts, delay(COVERED), fadeOut(0.05)));
    this.scheduleOnce(() => {
      if (score.total) {
        if (isOwn(chairId)) bus.emit(ConstantVals.PLAY_BURST, score.total);
        else bus.emit(ConstantVals.SHOW_TORTOISE_TURNTABLE, chairId, score.total, species.type);
      }
      node.destroy();
    }, ends);
  }
}
