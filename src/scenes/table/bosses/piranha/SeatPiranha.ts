// One of the piranhas before a seat. It snaps at the seat's gold, and explodes when it is caught.

import { ConstantVals } from '#core/base/ConstantVals';
import type { ClientFish } from '#core/fish/FishDataTransfer';
import { isOwn } from '#core/player/GameUtil';
import { bus } from '#engine/events';
import { clamp, DEGREE, getAngleChange, lerp, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { onField, text } from '#ui';
import { overlaps, ownSeat } from '../../effects/places';
import { turnedTo, widthAt } from '../../sea/Bearing';
import { placeOf } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { placeIn } from '../../sea/FishPlaces';
import { FishTrack } from '../../sea/FishTrack';
import { burstOn } from '../../sea/fireworks';
import { PiranhaAnim } from './PiranhaAnim';
import { bigOne, chairAndSlot, toCannon } from './seats';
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
const MAKES_WAY = { aside: 280, above: 165, below: 158, speed: 250 };
/** It looks where the big one is now, and where he will be after so many seconds: it is out of his way when he comes. */
const LOOKS_AHEAD = [0, 0.4, 0.8, 1.2] as const;
/** Below one that holds the player's gold stands that it is his, on a ground like that of his purse. */
const YOURS = {
  below: 62,
  letters: 18,
  height: 27,
  look: { fill: 'rgba(16,70,150,.9)', line: '#ffd764', lineWidth: 2 },
};
/** It looks to where it swims, if that is so far in a frame. */
const SWIMS = 0.1;

/** How far something is on its way up and down again that lasts so many seconds. */
const hop = (time: number, seconds: number) => (time > 0 && time < seconds ? Math.sin((time / seconds) * Math.PI) : 0);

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
  private yours?: Node;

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

  /** The three piranhas of a seat appear one after the other. */
  override initParams(fish: ClientFish) {
    super.initParams(fish);
    if (this.isGolden) return;
    this.fishNode.active = false;
    const [, slot] = chairAndSlot(fish.position);
    this.scheduleOnce(() => this.fishNode.place({ active: true }), slot * 0.5);
  }

  override subStart() {
    this.bites = this.fishNode.addComponent(new PiranhaAnim(this));
    if (!this.isGolden) return;
    burstOn(this, { radius: TURNS, isBehind: true });
    if (!this.isAtOwnSeat) return;
    this.yours = onField(text('piranha_yours', YOURS.letters, { style: 'gold' }), YOURS.height, YOURS.look);
    this.node.put(this.yours);
  }

  /** It swims to and fro, and plays; to bite, it aims at the cannon. */
  override lateUpdate(dt: number) {
    if (this.isDie || this.isBigPiranhaDie) this.yours?.place({ active: false });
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
    if (this.yours) this.holdMark(this.yours, greed);
    // it doesn't come out of the haze a second time: whoever reads of his loss sees the thief
    if (this.isGolden) this.node.place({ opacity: 255, scale: 1 });
  }

  /** Where the player aims, and reads what he gains and loses, there is no mark. */
  private holdMark(mark: Node, greed: number) {
    const { x, y } = this.fishNode;
    mark.at(x, y - YOURS.below);
    const { width, height } = mark;
    const place = { x: this.node.x + mark.x - width / 2, y: this.node.y + mark.y - height / 2, width, height };
    mark.opacity = overlaps(ownSeat(), place) ? 0 : 255 * (1 - greed) ** 3;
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
