// The sea of one table, on its own clock of 20 frames a second: who swims, who comes next, and the tide that sweeps all away.
// Everybody at the table is told the same, a little ahead of time.
import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig, survivesTides } from '#core/fish/FishConfig';
import { zIndexes } from '#core/fish/fishOfRooms';
import { isKnown } from '#core/fish/looks';
import { isBoss } from '#core/fish/species';
import { LAMP_STAYS, SpecialTrackEnum } from '#core/fish/TrackGenerator';
import { outside } from '#core/fish/tracks/curve';
import { TIDES, tracksFor } from '#core/fish/tracks/index';
import { GameTypeId } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { clamp } from '#engine/geometry';
import type { Table } from '../core/table';
import type { World } from '../core/world';
import { draw } from '../tables/draw';
import { PIRANHA } from '../tables/skills';
import {
  AFTER_TIDE,
  BIRTHS,
  BOSS_GAP,
  CARDS,
  CLEARS,
  FULL,
  HEAD_START,
  MOST_HASTE,
  PLANS,
  SHIELDS,
  TIDE_EVERY,
  WORLD_BOSSES,
} from './plan';
import { type FishFields, Shoal, type Swimmer } from './shoal';

const SECOND = FishConfig.FramesPerSecond;
/** Milliseconds. */
const FRAME = 1000 / SECOND;
/** The sea thinks twice a second. */
const TURN = SECOND / 2;
/** Fish are told so long before they start. */
const NOTICE = SECOND;
/** Bosses are told earlier, for their banner. */
const BOSS_NOTICE = 5 * SECOND;
/** From the horn to the piranha. */
const HORN = 5 * SECOND;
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
/**
 * Seconds until a boss comes to a new table that the server was told to call (`--boss`), or in the warhead room, where players are
 * invited to one: nobody who comes for him need wait long.
 */
const CALLED_AFTER = 8;
/** In place of a type: a whole group comes, as its script tells. */
const GROUP = ConstantVals.groupFishType;

type Beast = FishFields & { iFishType: number; bornTime: number };

export class Sea {
  frame = 0;
  /** Tells the table. Does nothing while a new sea fills. */
  tell: Table['tell'] = () => {};
  private readonly plan;
  private readonly shoals = new Map<number, Shoal>();
  /** The time of frame 0. */
  private origin: number;
  private lastId = 0;
  private nextBoss = WARM_UP + BOSS_GAP * SECOND;
  nextTide = TIDE_EVERY * SECOND;
  private nextBirth = 0;
  /** A boss wants the sea for itself: whoever was told before it withdraws in that frame. */
  private retreat = { before: 0, frame: 0 };
  /** When the piranha comes that somebody has called. */
  private piranhaComes = Number.POSITIVE_INFINITY;

  constructor(
    room: number,
    private readonly world: Pick<World, 'now' | 'random' | 'pick'>,
    /** A boss that comes again and again, in place of the room's own. */
    private readonly called?: number,
  ) {
    if (called || room === GameTypeId.bomb) this.nextBoss = WARM_UP + CALLED_AFTER * SECOND;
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

  /** A hit has killed a fish or broken a layer of its shield. */
  strike(fish: Swimmer, killed: boolean) {
    if (killed) {
      fish.dead = true;
      return;
    }
    fish.shield--;
    const shoal = this.shoals.get(fish.mainId); // none if it has left since it was hit
    if (shoal) shoal.record.curShield = fish.shield;
  }

  /** For so many seconds, no boss of the room comes. */
  holdBosses(seconds: number) {
    this.nextBoss = Math.max(this.nextBoss, this.frame + seconds * SECOND);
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

  /** Holds still what can freeze, for so many frames and one more. */
  freeze(frames: number) {
    for (const shoal of this.shoals.values()) shoal.freeze(this.frame, frames + 1);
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

  /** It has been called, and has not been caught yet. */
  get hasPiranha() {
    return this.piranhaComes < Number.POSITIVE_INFINITY || this.swimmers.some(({ fishType }) => fishType === PIRANHA);
  }

  callPiranha() {
    this.piranhaComes = this.frame + HORN;
    const warning = { fishType: PIRANHA, warnTimeStamp: this.world.now(), warnPreTime: HORN / SECOND };
    this.tell(ClientCmd.BOSSFISH_OUT_PREWARN, warning);
  }

  private turn() {
    for (const [id, shoal] of this.shoals) if (shoal.isOver(this.frame)) this.shoals.delete(id);
    const { frame, swimmers } = this;
    if (frame >= this.piranhaComes) {
      this.piranhaComes = Number.POSITIVE_INFINITY;
      return this.callBoss(PIRANHA, NOTICE);
    }
    if (swimmers.some(({ fishType }) => isBoss(fishType) || fishType === this.called)) {
      this.holdBosses(this.called ? CALLED_AFTER : BOSS_GAP);
    } else if (frame >= this.nextTide) return this.tide();
    else if (frame >= this.nextBoss && (this.called || this.plan.bosses.length)) return this.callBoss();

    if (frame < this.nextBirth) return;
    // an even stream, which swells with the gaps that a table of good shots leaves; golden fish stay as rare as ever
    const haste = clamp((FULL / swimmers.length) ** 3, 1, MOST_HASTE);
    const isExtra = this.world.random() * haste > 1;
    const born = this.breed(isExtra ? this.plan.smallCompany : this.plan.company);
    this.nextBirth = frame + (born * SECOND) / BIRTHS / haste;
  }

  /** Lets a fish or a school come, and tells how many they are. */
  private breed(company: typeof this.plan.company) {
    const { world } = this;
    const { type, scripts } = world.pick(draw(company, world.random()).comers);
    const script = world.pick(scripts);
    const iActFrame = this.frame + NOTICE;
    const record = script
      ? this.add({
          iFishType: GROUP,
          iTrackOrScriptID: script,
          iExistFramesOrTrack: world.pick(tracksFor(type)),
          iActFrame,
        })
      : this.add({ iFishType: type, iActFrame });
    this.bear([record]);
    return this.shoals.get(record.iMainID)!.members.length;
  }

  private callBoss(iFishType: number = this.called ?? this.world.pick(this.plan.bosses), notice = BOSS_NOTICE) {
    const clears = CLEARS[iFishType];
    // one whose storm drives the others away is her own banner
    const iActFrame = this.frame + (typeof clears === 'number' ? 0 : notice);
    const boss = this.add({
      iFishType,
      iActFrame,
      ...(iFishType === PIRANHA && { iTrackOrScriptID: PIRANHA_TRACK }),
    });
    this.bear([boss]);
    if (clears === true) this.sweep(boss.iMainID);
    else if (clears) this.retreat = { before: boss.iMainID, frame: iActFrame + clears * SECOND };
  }

  /** All swim off, the frames begin again at 0, and formations come in. */
  private tide() {
    this.tell(ClientCmd.GAMESERVER_FISHARRAY_COMING, null);
    this.sweep();
    for (const shoal of this.shoals.values()) shoal.recount(this.frame);
    this.origin += this.frame * FRAME;
    this.piranhaComes -= this.frame;
    this.nextBoss -= this.frame;
    this.frame = 0;
    this.retreat.frame = 0;
    this.holdBosses(BOSS_GAP);
    this.nextTide = TIDE_EVERY * SECOND;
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
      if (id >= before || survivesTides(record.iFishType, record.iActFrame <= this.frame)) continue;
      this.shoals.delete(id);
      if (members.some(({ dead, start }) => !dead && this.frame < start + LAMP_STAYS * SECOND)) makeGood?.();
    }
  }

  private bear(fishItemProtos: Shoal['record'][]) {
    this.tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  }

  private add({ iFishType, iActFrame, ...more }: FishFields & { iFishType: number; iActFrame: number }) {
    const cards = CARDS[iFishType];
    const shoal = new Shoal({
      iMainID: ++this.lastId,
      iFishType,
      iActFrame,
      iTrackOrScriptID: this.world.pick(tracksFor(iFishType)),
      bornTime: this.origin + iActFrame * FRAME,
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
    const paysHere = isKnown(boss) && !!zIndexes[table.roomType]?.[boss];
    const isCalled = paysHere && !WORLD_BOSSES.has(boss); // those come to all tables at once
    sea = new Sea(table.roomType, world, isCalled ? boss : undefined);
    sea.tell = (cmd, fields) => table.tell(cmd, fields);
    seas.set(table, sea);
  }
  sea.catchUp();
  return sea;
}
