// A drawer of the panel: it slides out from behind the buttons at the side, and after a while goes back by itself. What is
// in it belongs to another feature; without that, it stays shut.

import { MyComponent } from '../../../core/base/MyComponent';
import { BADGES_POS } from '../../../core/fish/seats';
import { isSpecial } from '../../../core/fish/species';
import { PlayerData } from '../../../core/player/PlayerData';
import { turns } from '../../../core/popups/turns';
import { frame } from '../../../engine/frame';
import { call, delay, fadeTo, moveTo, sequence } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import { slotAt } from '../effects/badges';
import { gamesAt } from '../effects/prizeRoad';
import { FishLayer } from '../sea/FishLayer';
import { isCountingAtRight } from '../seats/runningSums';
import { isTalkingAt } from '../seats/SeatTalk';
import type { Guest } from './Guest';

/** Where it is, or where it is going. */
export enum Offset {
  in,
  leaving,
  out,
  returning,
}

const SECONDS = 0.4;
const STAYS = 5;
/** Seconds in which the player has noticed it. */
const SEEN = 2;
const SLIDE = 1;

/**
 * Windows and what comes in its turn reach as far as an open drawer, as do a boss, the badge of the next seat, what its player
 * wins from one or says, and the sum that its gun wins: the drawer is not seen then.
 */
const FADE = 2;
/** Seconds in which the sum of a boss stands there. */
const PAYS = 4;
/** The seat that it reaches, by its place on the screen, and what stands before that. */
const SEAT = 3;
const BESIDE = [slotAt(BADGES_POS[SEAT]!), gamesAt(SEAT)];

export abstract class Drawer extends MyComponent {
  /** Its places across the panel: in and out. */
  protected abstract readonly places: readonly [number, number];
  /** The step of the tour that speaks of it: then it shines, whatever else is there. */
  protected abstract readonly step: number;
  /** What can be touched; it is there only while the drawer is not in. */
  readonly content!: Node;
  /** Lives on while the drawer is in. */
  readonly guest!: Guest;
  private offset = Offset.in;
  private isAway = false;
  private bossPaidAt = 0;
  private askedUntil = 0;
  /** Seconds for which it has been seen since it came out. Who has missed it sees it come again. */
  private seen = SEEN;

  override onLoad() {
    super.onLoad();
    this.offsetType = Offset.in;
    // a tap that cannot mean it goes to the fish below
    this.content.on('touchstart', () => (this.isAway ? false : this.touch()), this);
  }

  override update(dt: number) {
    if (turns.isStaged()) this.bossPaidAt = frame.time + PAYS;
    const isTaken = !turns.isFree || frame.time < this.bossPaidAt || isCountingAtRight() || isTalkingAt(SEAT);
    const isCrossed = isTaken || BESIDE.some((name) => FishLayer.instance?.effectLayer.find(name)) || this.hasGuest();
    const isWanted = frame.time < this.askedUntil || PlayerData.getGuideId() === this.step;
    const isAway = isCrossed && !isWanted;
    if (!isAway && this.isOut()) this.seen += dt;
    if (!isAway && this.offset === Offset.in && this.seen < SEEN) this.slide();
    if (isAway === this.isAway) return;
    this.isAway = isAway;
    this.node.stop(FADE);
    this.node.run(fadeTo(0.3, this.isAway ? 0 : 255), FADE);
  }

  /** Somebody who was announced swims behind it. */
  private hasGuest() {
    const sea = FishLayer.instance as FishLayer | undefined;
    return this.isShown() && !!sea?.isBehind(this.content, isSpecial);
  }

  get offsetType() {
    return this.offset;
  }
  set offsetType(offset: Offset) {
    this.offset = offset;
    this.refresh();
  }

  protected refresh() {
    this.content.active = this.isShown();
    this.guest.node.opacity = this.isShown() ? 255 : 0;
  }

  private touch() {
    this.seen = SEEN;
    this.touchStart();
  }

  protected abstract touchStart(): void;

  /** Whether it is to stay out when its time is over. */
  protected abstract stays(): boolean;

  /** At least a part of it can be seen. */
  isShown() {
    return this.offset !== Offset.in;
  }

  /** Out, or on its way there. */
  isOut() {
    return this.offset === Offset.leaving || this.offset === Offset.out;
  }

  /** For its button: who taps that sees it for a while, whatever else is there. */
  toggle() {
    this.askedUntil = frame.time + STAYS;
    if (!this.isAway || !this.isOut()) this.slide();
  }

  /** Out, or back in. */
  slide() {
    if (!this.guest.isMade) return;
    const { node, places } = this;
    const isOut = this.isOut();
    if (!isOut) this.seen = 0;
    this.offsetType = isOut ? Offset.returning : Offset.leaving;
    const arrive = call(() => {
      this.offsetType = isOut ? Offset.in : Offset.out;
    });
    const goBack = isOut ? [] : [delay(STAYS), call(() => this.stays() || this.slide())];
    node.stop(SLIDE);
    node.run(sequence(moveTo(SECONDS, places[isOut ? 0 : 1], node.y), arrive, ...goBack), SLIDE);
  }
}
