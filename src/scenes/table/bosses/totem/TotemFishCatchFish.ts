// The weapon of the totem. After the catch, the totem moves above the middle of the sea and swings its hammer. Each
// blow hits the fish around the middle; the last blow reaches further.

import { ConstantVals } from '#core/base/ConstantVals';
import { BulletType } from '#core/proto/enums';
import { bus } from '#engine/events';
import { call, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Skeleton } from '#engine/skeleton';
import { livingIn } from '#ui';
import { explosion } from '#ui/table';
import { CENTRE } from '../../effects/heights';
import { isOwn } from '../../sea/caught';
import type { FireAnswer } from '../../shots/FireRequests';
import { reportEachHit, reportEnd, strikeAround } from '../journeys';
import { SeaWeapon } from '../SeaWeapon';

/** Where the totem stands: `aside` from the middle, on the side where it was caught. */
const PLACE = { aside: 115, y: 478 };
/** Seconds in which it moves there. */
const WALKS = 1;

const BLOWS = 4;
/** How far from the middle of the sea a blow hits fish. */
const REACH = 110;
/** The same for the last blow. */
const LAST_REACH = 200;
/** Size of the explosion, as a part of the reach, so that the fish stay visible. */
const FIRE = 0.75;

/** Seconds for which a neighbour's sum stays at his seat. */
const SUM_READ = 1;

export class TotemFishCatchFish extends SeaWeapon {
  /** Swings its hammer in the animation "2_die". */
  readonly figure!: Skeleton;
  private shot?: FireAnswer;
  private blows = 0;

  override init(chairId: number) {
    super.init(chairId);
    this.score.standAt(this.node.parent!, chairId);
    this.score.label.text = ''; // until the first catch
    this.regEvent(ConstantVals.RECEIVE_TOTEM_VIRTUAL_BULLET, (shot) => {
      if (shot.charid === chairId) this.shot ??= shot;
    });
    this.stopFire(); // at all seats: nobody fires while the hammer shakes the sea
    if (isOwn(chairId)) bus.emit(ConstantVals.SEND_TOTEM_VIRTUAL_BULLET, BulletType.totem);
    else this.regEvent(ConstantVals.GAME_EVENT_HIDE, () => this.node.destroy()); // it strikes on meanwhile
    this.takePlace();
  }

  private takePlace() {
    const { node, figure, chairId } = this;
    const side = node.x >= CENTRE.x + PLACE.aside ? 1 : -1;
    figure.scaleX = side;
    figure.onEvent = (event) => {
      if (event === 'strike') livingIn(figure, (it) => it.strike?.());
      else if (event === 'catch_fish') this.strike();
      else if (isOwn(chairId)) bus.emit(ConstantVals.SHAKE_BG_ANIM, event);
    };
    figure.onComplete = () => this.finish();
    const begin = call(() => figure.setAnimation('2_die'));
    node.run(sequence(parallel(moveTo(WALKS, CENTRE.x + side * PLACE.aside, PLACE.y), scaleTo(WALKS, 1)), begin));
  }

  private strike() {
    const isLast = ++this.blows === BLOWS;
    const reach = isLast ? LAST_REACH : REACH;
    const { node } = this;
    node.parent!.put(explosion(reach * FIRE, 'gold').at(CENTRE.x, CENTRE.y, { z: node.zIndex - 1 }));
    const prey = strikeAround(CENTRE, reach);
    if (!this.shot) return; // the server pays for a shot that was not fired
    if (isLast) reportEnd(this.shot, prey);
    else reportEachHit(this.shot, prey);
  }

  private finish() {
    const { node, figure, chairId, score } = this;
    figure.opacity = 0;
    this.explode();
    if (!isOwn(chairId)) return this.scheduleOnce(() => node.destroy(), SUM_READ);
    if (score.total) bus.emit(ConstantVals.PLAY_BURST, score.total);
    node.destroy();
  }

  protected override winnerLeft() {
    this.explode();
    super.winnerLeft();
  }

  private explode() {
    const { x, y } = this.node;
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, { x, y }, 'boom_n3');
  }
}
