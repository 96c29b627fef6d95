// One of the piranhas before a seat. It snaps at the seat's gold, and explodes when it is caught.

import { ConstantVals } from '#core/base/ConstantVals';
import type { ClientFish } from '#core/fish/FishDataTransfer';
import { TableConfig } from '#core/fish/TableConfig';
import { isOwn } from '#core/player/GameUtil';
import { bus } from '#engine/events';
import { clamp, DEGREE, getAngleChange, lerp, type Point } from '#engine/geometry';
import { fadeIn } from '#engine/motion';
import type { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { onField, text, wordsOf } from '#ui';
import { isReadAtBalance } from '../../effects/GainNumbers';
import { CANNON, Standing, said } from '../../effects/places';
import { turnedTo, widthAt } from '../../sea/Bearing';
import { placeOf } from '../../sea/deaths';
import { Fish, fishOf } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { placeIn } from '../../sea/FishPlaces';
import { FishTrack } from '../../sea/FishTrack';
import { burstOn } from '../../sea/fireworks';
import { isLossRead } from './LossNote';
import { PiranhaAnim } from './PiranhaAnim';
import { bigOne, chairAndSlot, drawnPlace, toCannon } from './seats';
import { goldenPiranha } from './species';

/** Radius of the light in which it turns golden. */
const TURNS = 60;
/** Between two bites it plays: it gnaws, and then throws its gold up and snaps it again. Seconds from one game to the next, and of its parts. */
const PLAYS = { every: 3.6, gnaws: 0.8, throws: 0.8 };
/** How it gnaws: so many degrees up and down, and how many times in a second. */
const GNAWS = { angle: 14, rate: 5 };
/** How high its gold flies, how far it leaps after that, and by how many degrees it looks up. */
const THROWS = { height: 44, leaps: 14, angle: 24 };
/** From its middle to what it has between its teeth, while it looks to the left. */
const JAWS = { x: -54, y: -24 };
/** Around the middle of the big one, so far aside, above and below, it makes way: neither hides the other's face. It moves so fast then. */
const MAKES_WAY = { aside: 280, above: 165, below: 155, speed: 250 };
/** It looks where the big one is now, and where he will be after so many seconds: it is out of his way when he comes. */
const LOOKS_AHEAD = [0, 0.4, 0.8, 1.2] as const;
/** A neighbour's swims deeper: so much of it is seen. */
const DEEP = 0.6 * 255;
/** So far below one that holds the player's gold stands what that means, on a ground like that of his purse. */
const YOURS = 62;
const MARK = { letters: 18, height: 27, look: { fill: 'rgba(16,70,150,.9)', line: '#ffd764', lineWidth: 2 } };
/** Seconds in which that appears: sums that are read there leave meanwhile. */
const APPEARS = 0.2;
/** So far away from the cannon, which may point there. */
const BESIDE_CANNON = CANNON.aside + 18;
/** It looks to where it swims, if that is so far in a frame. */
const SWIMS = 0.1;

/** How far something is on its way up and down again that lasts so many seconds. */
const hop = (time: number, seconds: number) => (time > 0 && time < seconds ? Math.sin((time / seconds) * Math.PI) : 0);

function markWith(words: string) {
  const { letters, height, look } = MARK;
  const mark = onField(text(words, letters, { style: 'gold' }), height, look);
  mark.addComponent(new Standing(said));
  mark.place({ opacity: 0 }).run(fadeIn(APPEARS));
  return mark;
}

export class SeatPiranha extends Fish {
  private bites?: PiranhaAnim;
  /** Seconds for which it has played; ice holds it. */
  private played = 0;
  /** The side that it swims to, 1 is right, and how far it has turned there. */
  private side = 1;
  private turned = 1;
  private lastX = Number.NaN;
  /** How far up it has made way. */
  private way = 0;
  private mark?: Node;
  /** What the mark says. */
  private words = '';

  /** One that has bitten gold off turns golden where it is. */
  private get isGolden() {
    return this.fishData.iFishType === goldenPiranha.type;
  }

  private get isAtOwnSeat() {
    return isOwn(chairAndSlot(this.fishData.position)[0]);
  }

  override stepsBack() {
    return !this.isAtOwnSeat;
  }

  /** The three piranhas of a seat appear one after the other; one with gold where it has bitten that off, and not at its place before. */
  override initParams(fish: ClientFish) {
    super.initParams(fish);
    this.fishNode.active = false;
    if (this.isGolden) return;
    const [, slot] = chairAndSlot(fish.position);
    this.scheduleOnce(() => this.fishNode.place({ active: true }), slot * 0.5);
  }

  override subStart() {
    this.bites = this.fishNode.addComponent(new PiranhaAnim(this));
    if (!this.isGolden) return;
    this.fishNode.active = true;
    if (this.isAtOwnSeat) burstOn(this, { radius: TURNS, isBehind: true });
  }

  /** It swims to and fro, and plays; to bite, it aims at the cannon. */
  override lateUpdate(dt: number) {
    if (this.isHoldingOwn) this.holdMark();
    else this.mark?.place({ active: false });
    this.fishNode.opacity = this.isAtOwnSeat || isOwn(this.caughtBy) ? 255 : DEEP;
    if (this.isDie) return;
    const { greed = 0, size = 1 } = this.bites ?? {};
    const [x, y] = this.bites?.placeNow() ?? [0, 0];
    const { angle: towards } = toCannon(this);
    if (!this.node.get(FishTrack)!.isPaused()) {
      this.played += dt;
      this.makeWay(MAKES_WAY.speed * dt);
    }
    this.side = greed ? Math.sign(Math.cos(towards * DEGREE)) : this.swimsTo();
    this.turned = turnedTo(this.side, this.turned, dt);
    const up = this.turned < 0 ? -1 : 1; // a figure that looks to the left is turned the other way to look up
    const bows = getAngleChange(this.side < 0 ? 180 : 0, towards) * this.side;
    const angle = up * lerp(this.nods(), bows, greed);
    const scale: [number, number] = [-widthAt(this.turned) * size, size];
    this.fishNode.at(x, y + THROWS.leaps * this.thrown + this.way * (1 - greed), { angle, scale });
    // it doesn't come out of the haze a second time: whoever reads of his loss sees the thief
    if (this.isGolden) this.node.place({ opacity: 255, scale: 1 });
  }

  /** The whole way of its bite, as long as that takes: sums that are read there leave before it comes. */
  override carried() {
    return this.isAtOwnSeat && this.bites?.greed ? [this.bites.wayOfBite()] : [];
  }

  /** Whether it has gold of the player's that he can shoot it for. */
  private get isHoldingOwn() {
    return this.isGolden && this.isAtOwnSeat && !this.isDie && !this.isBigPiranhaDie;
  }

  /** The one that came first says how to get the gold back. */
  private tells() {
    const isEarlier = (one: Fish) =>
      one instanceof SeatPiranha && one.isHoldingOwn && one.fishData.iMainID < this.fishData.iMainID;
    return wordsOf(
      FishLayer.instance.fishArray.some((node) => isEarlier(fishOf(node))) ? 'piranha_yours' : 'piranha_getBack',
    );
  }

  /**
   * The mark is below its place, or beside the cannon if that is too low. It waits while the thief bites, who would swim behind it, and while
   * the player reads what he has lost, or won where it would stand.
   */
  private holdMark() {
    const words = this.tells();
    if (words !== this.words) {
      this.mark?.destroy();
      this.mark = this.node.put(markWith(words));
      this.words = words;
    }
    const mark = this.mark!;
    const { effectLayer: hub } = FishLayer.instance;
    mark.at(0, this.way - YOURS, { active: !this.bites?.greed && !isLossRead(hub) });
    if (this.node.y + mark.y - mark.height / 2 > CANNON.high) return;
    const cannon = TableConfig.BULLETS_POS[drawnPlace(this.fishData.position).seat]!.x - this.node.x;
    const side = -Math.sign(cannon);
    mark.x = cannon + side * Math.max(-side * cannon, BESIDE_CANNON + mark.width / 2);
    const isOverPurse = side === Math.sign(this.node.x - WIDTH / 2);
    if (isOverPurse && isReadAtBalance(hub)) mark.active = false;
  }

  private makeWay(most: number) {
    const { body, isBigPiranhaDying } = bigOne;
    if (isBigPiranhaDying) return;
    const places = body?.live ? LOOKS_AHEAD.map((after) => (after ? placeIn(after, body) : body)) : [];
    const ways = places.map((at) => (at ? this.wayFrom(at) : 0));
    const way = ways.reduce((most, one) => (Math.abs(one) > Math.abs(most) ? one : most), 0);
    this.way = clamp(way, this.way - most, this.way + most);
  }

  /** How far up it has to be for a big one who is there. */
  private wayFrom({ x, y }: Point) {
    const [aside, high] = [this.node.x - x, this.node.y - y];
    const most = high > 0 ? MAKES_WAY.above : MAKES_WAY.below;
    const clear = most * Math.sqrt(Math.max(0, 1 - (aside / MAKES_WAY.aside) ** 4));
    return Math.sign(high) * Math.max(0, clear - Math.abs(high));
  }

  private swimsTo() {
    const { x } = this.node;
    const step = x - this.lastX;
    this.lastX = x;
    return Math.abs(step) > SWIMS ? Math.sign(step) : this.side;
  }

  /** Seconds since its last game began: each has its own time for that. */
  private get plays() {
    return (this.played + this.fishData.position * 1.3) % PLAYS.every;
  }

  /** How high its gold is now, from 0 to 1. */
  private get thrown() {
    return this.bites?.greed ? 0 : hop(this.plays - PLAYS.gnaws, PLAYS.throws);
  }

  /** By how many degrees it looks up while it plays. */
  private nods() {
    const gnaws = hop(this.plays, PLAYS.gnaws) * Math.sin(this.plays * GNAWS.rate * 2 * Math.PI);
    return GNAWS.angle * gnaws + THROWS.angle * this.thrown;
  }

  /** Where in the sea its gold is: between its teeth, or above them. */
  goldAt(): Point {
    const { x, y } = this.node.parent!.toLocal(this.fishNode.toWorld(JAWS.x, JAWS.y));
    return { x, y: y + THROWS.height * this.thrown };
  }

  override playFishExplode(...how: Parameters<Fish['playFishExplode']>) {
    super.playFishExplode(...how);
    const [, , share] = how;
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, placeOf(this), 'boom_n2', share);
  }
}
