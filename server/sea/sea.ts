// The sea of one table, on its own clock of 20 frames a second: who swims, who comes next, and the tide that sweeps all away.
// `calendar.ts` says when there is time for a boss, a special fish or a tide.
// Everybody at the table is told the same, a little ahead of time.
import { ConstantVals } from '#core/base/ConstantVals';
import { ANNOUNCED, clearsAfter, unseenFor, WIDER } from '#core/fish/coming';
import { FishConfig } from '#core/fish/FishConfig';
import { livesIn } from '#core/fish/fishOfRooms';
import { insideOf } from '#core/fish/insideOf';
import { isKnown } from '#core/fish/looks';
import { wayOf } from '#core/fish/rush';
import { isBoss, isSpecial } from '#core/fish/species';
import { LAMP_STAYS, SpecialTrackEnum } from '#core/fish/TrackGenerator';
import { outside } from '#core/fish/tracks/curve';
import { TIDES, type Track, trackOf, tracksFor } from '#core/fish/tracks/index';
import { ClientCmd } from '#core/proto/ClientCmd';
import { clamp } from '#engine/geometry';
import type { Table } from '../core/table';
import type { World } from '../core/world';
import { draw } from '../tables/draw';
import { PIRANHA } from '../tables/skills';
import { Calendar, HORN } from './calendar';
import {
  AFTER_TIDE,
  AT_WORK,
  BIRTHS,
  CARDS,
  type Comer,
  type Company,
  FULL,
  HEAD_START,
  isTideProof,
  MOST_HASTE,
  PAYS_SHOTS,
  PLANS,
  SHIELDS,
  UNANNOUNCED,
  WORLD_BOSSES,
} from './plan';
import { type FishFields, Shoal, type Swimmer } from './shoal';
import { clearOfLarge, hiddenFor, isLarge, widest } from './spread';

const SECOND = FishConfig.FramesPerSecond;
/** Milliseconds. */
const FRAME = 1000 / SECOND;
/** The sea thinks twice a second. */
const TURN = SECOND / 2;
/** Fish are told so long before they start. */
const NOTICE = SECOND;
/**
 * Bosses so long before they come into sight on a wide phone: the time of their banner, or of the dusk before those
 * without one, and half a second for the message.
 */
const BOSS_NOTICE = Math.ceil((WIDER + ANNOUNCED + 0.5) * SECOND);
const UNANNOUNCED_NOTICE = Math.ceil((WIDER + 1) * SECOND);
/** To and fro for three and a half minutes. */
const PIRANHA_TRACK = SpecialTrackEnum.CycleType.GoRightAndTurnLeft;
/** A summoned fish comes out of its lamp in the middle of the sea, where all see it. */
const LAMP_TRACK = SpecialTrackEnum.CycleType.StopThenDoExists_109_Track;
/** The track of fish that stay at one place until they are sent away. */
const WAITS = SpecialTrackEnum.CycleType.StopToDeath;
/** Seconds that this can take at most. */
const LONGEST_WAIT = 600;
/** A new table finds a sea that has been swimming for so long. */
const WARM_UP = 60 * SECOND;
/** Seconds for which a boss must still be there, to be worth the way. */
const WORTH_THE_WAY = 30;
/** Seconds before a boss is due in which no large fish sets out: he would swim across it. */
const MAKES_WAY = 7;
/** So many schools at most come into sight one after the other as soon as others have gone. */
const FOLLOWERS = 12;
/** Frames between two of them. */
const FOLLOW_EVERY = 4;
/** With fewer fish than this in sight, the sea looks empty. */
const EMPTY = 20;
/** So many are in sight at most times: with more schools after them, and others on their way, fish would lie on each other. */
const ENOUGH = 45;
/** Who takes all of a kind along finds so many of them; fewer if he is one of them, since they are larger. */
const KIN = 9;
const OWN_KIN = 2;
/** They begin to come so many seconds before he is seen. */
const KIN_AHEAD = 3;
/** Whoever is invited counts if he is in sight so many seconds from now: the first of a school, or its last. */
const INVITED = [2, 5];
/** Courses that are looked at for each newcomer. */
const CHOICE = 120;
/** In place of a type: a whole group comes, as its script tells. */
const GROUP = ConstantVals.groupFishType;

type Beast = FishFields & { iFishType: number; bornTime: number };

export class Sea {
  frame = 0;
  /** Tells the table. Does nothing while a new sea fills. */
  tell: Table['tell'] = () => {};
  readonly calendar;
  private readonly plan;
  private readonly shoals = new Map<number, Shoal>();
  /** The time of frame 0. */
  private origin: number;
  private lastId = 0;
  private nextBirth = 0;
  /** A boss wants the sea for itself: whoever was told before it withdraws in that frame. */
  private retreat = { before: 0, frame: 0 };
  /** A special fish that has found no room yet: as soon as it has, it comes before all others. */
  private awaited?: Comer;

  constructor(
    room: number,
    private readonly world: Pick<World, 'now' | 'random' | 'dice' | 'pick'>,
    /** A boss that comes again and again, in place of the room's own. */
    private readonly called?: number,
  ) {
    this.calendar = new Calendar(this, WARM_UP, !!called);
    this.plan = PLANS[room]!;
    this.origin = world.now() - WARM_UP * FRAME;
    this.catchUp();
  }

  /** All living fish, those included that are about to come. */
  get swimmers() {
    const alive: Swimmer[] = [];
    for (const { members } of this.shoals.values()) for (const fish of members) if (!fish.dead) alive.push(fish);
    return alive;
  }

  catchUp() {
    const behind = Math.floor((this.world.now() - this.origin) / FRAME) - this.frame;
    // after a long pause, such as the machine's sleep, the sea goes on where it stopped
    if (behind > 2 * WARM_UP) this.origin += behind * FRAME;
    else this.step(behind);
  }

  step(frames: number) {
    for (let left = frames; left > 0; left--) {
      if (++this.frame === this.retreat.frame) this.sweep(this.retreat.before);
      if (this.frame % TURN === 0) this.turn();
    }
  }

  /** A fish that has been told, also one that somebody has just caught. */
  known(mainId: number, subId: number) {
    return this.shoals.get(mainId)?.members.find((member) => member.subId === subId);
  }

  /** A fish that can be hit now. */
  find(mainId: number, subId: number) {
    const fish = this.known(mainId, subId);
    return fish && !fish.dead && fish.start <= this.frame && fish.end > this.frame ? fish : undefined;
  }

  /** Where a fish is so many frames from now, if it can be seen there. */
  whereabouts({ dead, start, at }: Swimmer, ahead = 0) {
    const place = dead ? undefined : at(this.frame + ahead - start);
    return place && outside(place.x, place.y) < 0 ? place : undefined;
  }

  sync() {
    return { nowFrame: this.frame, syncFisItemProtos: [...this.shoals.values()].map((shoal) => shoal.sync()) };
  }

  /** A hit has killed a fish or broken a layer of its shield. If that wins special shots, the next boss waits for them. */
  strike(fish: Swimmer, killed: boolean) {
    if (killed) {
      fish.dead = true;
      if (fish.fishType in PAYS_SHOTS) this.calendar.holdBosses(AT_WORK);
      return;
    }
    fish.shield--;
    const shoal = this.shoals.get(fish.mainId); // none if it has left since it was hit
    if (shoal) shoal.record.curShield = fish.shield;
  }

  /** A guest has come for a boss. */
  expectBoss() {
    const stays = this.frame + WORTH_THE_WAY * SECOND;
    this.calendar.expectBoss(this.swimmers.some(({ fishType, end }) => isBoss(fishType) && end > stays));
  }

  /** A boss that all tables of a room share. The first call lets it in; later ones update it. */
  host(mainId: number, beast: Beast, now: FishFields) {
    const here = this.shoals.get(mainId);
    if (here) Object.assign(here.record, now);
    else {
      const iActFrame = Math.round((beast.bornTime - this.origin) / FRAME);
      this.bear([this.add({ ...beast, ...now, iMainID: mainId, iActFrame })]);
    }
  }

  /** One comes at once, at a place of its own. */
  bring({ iFishType, position }: { iFishType: number; position: number }) {
    const record = this.add({
      iFishType,
      position,
      iTrackOrScriptID: WAITS,
      iActFrame: this.frame + 1,
      lifeTime: LONGEST_WAIT,
    });
    this.bear([record]);
    return record.iMainID;
  }

  release(mainId: number) {
    for (const one of this.shoals.get(mainId)?.members ?? []) one.dead = true; // for code that still holds it, such as a hit in progress
    this.shoals.delete(mainId);
  }

  /** Holds still what can freeze. */
  freeze(frames: number) {
    for (const shoal of this.shoals.values()) shoal.freeze(this.frame, frames);
  }

  /** For a moment, that fish swims half as fast, and stays for as much longer. Bosses leave when their time is up. */
  slow(mainId = -1, subId = 0) {
    const fish = this.find(mainId, subId);
    if (!fish || isBoss(fish.fishType) || WORLD_BOSSES.has(fish.fishType)) return false;
    return this.shoals.get(mainId)!.slow(fish, this.frame);
  }

  /** A golden fish comes at somebody's call. `makeGood` is called if a tide or a boss sends it away before its time. */
  summon(charId: number, makeGood = () => {}) {
    const iFishType = this.world.pick(this.plan.golden);
    const record = this.add({ iFishType, iTrackOrScriptID: LAMP_TRACK, iActFrame: this.frame + 2 * SECOND });
    this.shoals.get(record.iMainID)!.makeGood = makeGood;
    this.tell(ClientCmd.GAMESERVER_CALL_SD_FISH, { charId, fishItemProtos: [record] });
    return record.iMainID;
  }

  /** A piranha has been called, and has not been caught yet. */
  get hasPiranha() {
    return (
      this.calendar.piranhaComes < Number.POSITIVE_INFINITY ||
      this.swimmers.some(({ fishType }) => fishType === PIRANHA)
    );
  }

  /** Somebody is to catch so many of a type: others come into sight until that many are there. Call it again and again. */
  invite(type: number, count: number) {
    if (this.frame < Math.max(this.retreat.frame, AFTER_TIDE * SECOND)) return;
    const isThere = (fish: Swimmer) => INVITED.some((seconds) => this.whereabouts(fish, seconds * SECOND));
    const there = this.staying.filter((fish) => fish.fishType === type && isThere(fish));
    if (there.length < count)
      this.letIn(this.schoolOf(type) ?? { type, scripts: [0] }, this.frame + FOLLOW_EVERY, true);
  }

  callPiranha() {
    this.calendar.callPiranha();
    const warning = { fishType: PIRANHA, warnTimeStamp: this.world.now(), warnPreTime: HORN / SECOND };
    this.tell(ClientCmd.BOSSFISH_OUT_PREWARN, warning);
  }

  private turn() {
    for (const [id, shoal] of this.shoals) if (shoal.isOver(this.frame)) this.shoals.delete(id);
    const { calendar, frame, swimmers } = this;
    if (frame >= calendar.piranhaComes) {
      calendar.piranhaComes = Number.POSITIVE_INFINITY;
      return this.callBoss(PIRANHA);
    }
    if (swimmers.some(({ fishType }) => isBoss(fishType) || fishType === this.called)) calendar.bossIsHere();
    else if (calendar.isTideDue) return this.tide();
    else if (this.isBossDue() && !this.hasGuest) return this.callBoss();

    // who came now would be seen before the boss who wants the sea for itself
    if (frame < this.retreat.frame) return;
    this.bringKin();
    if (this.isEmptySoon) this.follow(frame + 1);
    if (frame < this.nextBirth) return;
    // an even stream, which swells with the gaps that a table of good shots leaves; golden fish stay as rare as ever
    const haste = clamp((FULL / this.staying.length) ** 3, 1, MOST_HASTE);
    const isExtra = this.world.random() * haste > 1;
    const { members } = this.breed(frame + NOTICE, { isExtra });
    this.nextBirth = frame + (members.length * SECOND) / BIRTHS / haste;
  }

  /** Schools of a kind keep coming while somebody is there who takes all of them along. */
  private bringKin() {
    for (const { record, members } of [...this.shoals.values()]) {
      const [first] = members;
      const isAlone = record.iFishType === GROUP && members.length === 1; // a group of one has a ring, and takes its own kind along
      const comer = isAlone ? this.schoolOf(first!.fishType) : this.kinOf(record.iFishType, record.bornTime);
      if (!comer || !this.whereabouts(first!, KIN_AHEAD * SECOND)) continue;
      const isKin = (fish: Swimmer) => fish !== first && fish.fishType === comer.type;
      const kin = this.staying.filter((fish) => isKin(fish) && this.whereabouts(fish, 2 * SECOND));
      if (kin.length < (isAlone ? OWN_KIN : KIN)) this.letIn(comer, this.frame + FOLLOW_EVERY, true);
    }
  }

  /** The schools of whoever is inside a fish that was born then. */
  private kinOf(type: number, born: number) {
    return this.schoolOf(insideOf(type, born));
  }

  private schoolOf(kind?: number) {
    return this.plan.schools.find(({ type }) => type === kind);
  }

  /** Somebody has caught all that were in sight, and the next ones are still far away. */
  private get isEmptySoon() {
    const ahead = NOTICE + FOLLOWERS * FOLLOW_EVERY;
    return this.swimmers.filter((fish) => this.whereabouts(fish, ahead)).length < EMPTY;
  }

  /** From that frame on, schools come into sight one after the other, until the sea is full enough. */
  private follow(frame: number) {
    const ahead = frame - this.frame + FOLLOWERS * FOLLOW_EVERY;
    let there = this.staying.filter((fish) => this.whereabouts(fish, ahead)).length;
    for (let i = 0; i < FOLLOWERS && there < ENOUGH; i++)
      there += this.breed(frame + i * FOLLOW_EVERY, { isSeen: true }).members.length;
  }

  private isBossDue(ahead = 0) {
    return this.calendar.isBossDue(ahead) && (!!this.called || this.plan.bosses.length > 0);
  }

  /**
   * A special fish has just come, or would still be in sight beside a boss who is called now. He waits for it to go, unless somebody
   * has come for him.
   */
  private get hasGuest() {
    if (this.calendar.hasGuest) return true;
    if (this.calendar.isExpected) return false;
    return this.swimmers.some((fish) => isSpecial(fish.fishType) && this.whereabouts(fish, BOSS_NOTICE));
  }

  /** Fish that no boss is about to send away. */
  private get staying() {
    return this.swimmers.filter(({ mainId }) => mainId >= this.retreat.before);
  }

  /**
   * Lets a fish or a school start at that frame, or, with `isSeen`, come into sight then. That happens beside a boss or after a great
   * catch, so none of them has a banner of its own. In place of one that has no room, another one comes, or a small one.
   */
  private breed(frame: number, { isSeen = false, isExtra = false }) {
    const company = this.companyNow(isSeen, isExtra);
    const comer = (company.includes(this.plan.special) && this.awaited) || this.newcomer(company);
    const shoal = this.letIn(comer, frame, isSeen);
    if (isSpecial(comer.type)) this.awaited = shoal ? undefined : comer;
    if (shoal) return shoal;
    const others = company.filter((one) => one !== this.plan.special);
    return (
      this.letIn(this.newcomer(others), frame, isSeen) ?? this.letIn(this.newcomer([this.plan.crowd]), frame, isSeen)!
    );
  }

  /** Undefined if it would cover too many others, or be covered, wherever it swims. */
  private letIn({ type, scripts }: Comer, frame: number, isSeen: boolean) {
    const { world } = this;
    if (isLarge(type) && this.isBossDue(MAKES_WAY)) return undefined;
    const script = world.pick(scripts);
    const startOn = (way: Track) => (isSeen ? frame - hiddenFor(type, script, way) : frame);
    const { courses, isClear } = clearOfLarge(tracksFor(type), type, startOn, this.staying, !isSeen);
    if (!isClear) return undefined;
    const choice = [...new Set(Array.from({ length: CHOICE }, () => world.pick(courses)))];
    const course = widest(choice, type, script, startOn, this.staying);
    if (!course.isClear && !isSeen) return undefined;
    const track = course.way;
    const iActFrame = startOn(trackOf(track)) + course.delay;
    const record = script
      ? this.add({ iFishType: GROUP, iTrackOrScriptID: script, iExistFramesOrTrack: track, iActFrame })
      : this.add({ iFishType: type, iTrackOrScriptID: track, iActFrame });
    if (isSpecial(type)) this.calendar.guestComes(iActFrame + unseenFor(type, wayOf(type, trackOf(track))));
    this.bear([record]);
    return this.shoals.get(record.iMainID)!;
  }

  /** Somebody whose kind is not there yet: two schools of a kind would look like one heap, and two large fish like one another. */
  private newcomer(company: readonly Company[]) {
    const here = new Set(this.staying.map(({ fishType }) => fishType));
    const isNew = ({ type }: Comer) => !here.has(type);
    const small = this.plan.crowd.comers;
    const wanted = draw(company, this.world.random()).comers.filter(isNew);
    const fresh = wanted.length ? wanted : small.filter(isNew);
    return this.world.pick(fresh.length ? fresh : small);
  }

  /** Who may come now. Beside a boss, and before him, nobody else is announced. */
  private companyNow(isSeen: boolean, isExtra: boolean) {
    const { plan, calendar } = this;
    if (isExtra || calendar.isEntrance) return plan.smallCompany;
    const isTaken = isSeen || this.isBossDue() || calendar.isBossTime || calendar.hasGuest;
    const company = isTaken ? plan.ordinaryCompany : plan.company;
    const golden = this.staying.filter(({ fishType }) => plan.golden.includes(fishType));
    return golden.length < plan.mostGolden ? company : company.filter((one) => one !== plan.goldenCompany);
  }

  private callBoss(iFishType: number = this.called ?? this.world.pick(this.plan.bosses)) {
    const notice = UNANNOUNCED[iFishType] ? UNANNOUNCED_NOTICE : BOSS_NOTICE;
    const startOn = (way: Track) => this.frame + notice - unseenFor(iFishType, way);
    const course = iFishType === PIRANHA ? { way: PIRANHA_TRACK, delay: 0 } : this.courseOfBoss(iFishType, startOn);
    const track = trackOf(course.way);
    const iActFrame = startOn(track) + course.delay;
    const boss = this.add({ iFishType, iActFrame, iTrackOrScriptID: course.way });
    this.calendar.bossComes(this.frame + notice + course.delay);
    const clears = clearsAfter(iFishType, wayOf(iFishType, track));
    this.bear([boss]);
    if (clears === undefined) return;
    const frame = Math.max(this.frame + 1, iActFrame + clears);
    this.retreat = { before: boss.iMainID, frame };
    this.follow(frame);
  }

  /** Like other large fish, he starts later if his way is clear then. */
  private courseOfBoss(type: number, startOn: (way: Track) => number) {
    const { courses } = clearOfLarge(tracksFor(type), type, startOn, this.staying, true);
    return widest(courses, type, 0, startOn, this.staying);
  }

  /** All swim off, the frames begin again at 0, and formations come in. */
  private tide() {
    this.tell(ClientCmd.GAMESERVER_FISHARRAY_COMING, null);
    this.sweep();
    for (const shoal of this.shoals.values()) shoal.recount(this.frame);
    this.calendar.tideComes();
    this.origin += this.frame * FRAME;
    this.frame = 0;
    this.retreat.frame = 0;
    this.nextBirth = AFTER_TIDE * SECOND;
    const groups = this.world.pick(TIDES);
    this.bear(
      groups.map(([second, script]) =>
        this.add({ iFishType: GROUP, iTrackOrScriptID: script, iActFrame: (second - HEAD_START) * SECOND }),
      ),
    );
  }

  private sweep(before = Number.POSITIVE_INFINITY) {
    for (const [id, { record, members, makeGood }] of this.shoals) {
      if (id >= before || isTideProof(record.iFishType)) continue;
      this.shoals.delete(id);
      if (members.some(({ dead, start }) => !dead && this.frame < start + LAMP_STAYS * SECOND)) makeGood?.();
    }
  }

  private bear(fishItemProtos: Shoal['record'][]) {
    this.tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  }

  private add({ iFishType, iActFrame, ...more }: FishFields & { iFishType: number; iActFrame: number }) {
    const cards = CARDS[iFishType];
    let bornTime = this.origin + iActFrame * FRAME;
    while (insideOf(iFishType, bornTime) && !this.kinOf(iFishType, bornTime)) bornTime++; // inside is one who has company here
    const shoal = new Shoal({
      iMainID: ++this.lastId,
      iFishType,
      iActFrame,
      iTrackOrScriptID: this.world.pick(tracksFor(iFishType)),
      bornTime,
      curShield: SHIELDS[iFishType] ?? 0,
      cardId: cards ? this.world.pick(cards) : 0,
      ...more,
    });
    this.shoals.set(shoal.record.iMainID, shoal);
    return shoal.record;
  }
}

const seas = new WeakMap<Table, Sea>();

/** The sea of a table, as it is now. */
export function seaOf(table: Table, world: World) {
  let sea = seas.get(table);
  if (!sea) {
    const { boss = 0 } = world.options;
    const paysHere = isKnown(boss) && livesIn(boss, table.roomType);
    const isCalled = paysHere && !WORLD_BOSSES.has(boss); // those come to all tables at once
    sea = new Sea(table.roomType, world, isCalled ? boss : undefined);
    sea.tell = (cmd, fields) => table.tell(cmd, fields);
    seas.set(table, sea);
  }
  sea.catchUp();
  return sea;
}
