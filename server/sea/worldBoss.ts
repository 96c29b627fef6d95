// The world boss: one beast for a whole room, that all its tables see and wound together. One that gets away comes back with
// its wounds. Each shot at it earns its share at once; the last one wins what is left of all.

import { MINUTE } from '#core/base/days';
import { FishConfig } from '#core/fish/FishConfig';
import { isKnown } from '#core/fish/looks';
import { SpecialTrackEnum } from '#core/fish/TrackGenerator';
import { lifeOf } from '#core/fish/tracks/index';
import { ITEM } from '#core/items/ids';
import { GameTypeId } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ScoreType } from '#core/proto/enums';
import type { AnswerFields, Command } from '#core/proto/messages';
import type { Caught } from '../core/caught';
import { Player } from '../core/player';
import type { Line, Seat, Table } from '../core/table';
import type { World } from '../core/world';
import { paybackOf, roomRow } from '../tables/rooms';
import { vipLevelOf } from '../tables/vip';
import { kindOf } from './prizeKinds';
import { seaOf } from './sea';

const EVERY = 20 * MINUTE;
/** Milliseconds until it comes when the server was told to call it (`--boss`). */
const CALLED_AFTER = 15_000;
// types of fish
const PIRATE_SHIP = 29;
const SEA_GOD = 80;
/** Each comes in its own minute of the twenty. */
const BEASTS = [
  { room: GameTypeId.treasure, fishType: PIRATE_SHIP, minute: 5 },
  { room: GameTypeId.dragonPalace, fishType: PIRATE_SHIP, minute: 12 },
  { room: GameTypeId.abyss, fishType: SEA_GOD, minute: 18 },
].filter(({ fishType }) => isKnown(fishType));

/** To and fro for three and a half minutes. */
const TRACK = SpecialTrackEnum.CycleType.GoRightAndTurnLeft;
/** Milliseconds until it has swum that track to its end. */
const LIFE = (lifeOf(PIRATE_SHIP, TRACK) / FishConfig.FramesPerSecond) * 1000;

/** Far from the numbers that tables give to their own fish. */
const FIRST_ID = 1_000_000_000;
/** The first part of its health is a shield. */
const SHIELD = 0.2;
/** Layers of the shield. */
const LAYERS = 4;
/** This part of the prize goes to the killer, the rest to all by what they have shot. */
const KILLER_SHARE = 0.2;
const SHOWN_WINNERS = 10;
/** Shots that kill it where every hit catches (`--luck=1`). */
const LUCKY_SHOTS = 10;

/** Kinds of warning. */
const SOON = 1;
const ARRIVING = 2;
const LEAVING = 3;

type Robot = NonNullable<Seat['robot']>;
type Hunter = Player | Robot;

class WorldBoss {
  private readonly full: number;
  /** Its wounds, and who gave them, by user id: neither is forgotten by a restart. */
  private readonly kept: { health: number; shots: Record<string, number> };
  private readonly robots = new Map<Robot, number>();
  /** Shots that have not been paid for yet. */
  private readonly due = new Map<Hunter, number>();
  private mainId = FIRST_ID;
  /** When it comes, or came. */
  private comes: number;
  private stage = 0;
  private swims = false;
  private warning?: AnswerFields<typeof ClientCmd.BOSSFISH_OUT_PREWARN>;
  private damage = { reduceHP: 0, shieldReduceHP: 0 };

  private readonly stages = [
    { at: -MINUTE, what: () => this.announce() },
    { at: -10_000, what: () => this.warn(ARRIVING, 10) },
    { at: -1000, what: () => (this.swims = true) },
    { at: LIFE - 5000, what: () => this.warn(LEAVING, 5) },
    { at: LIFE, what: () => this.leave() },
  ];

  constructor(
    private readonly world: World,
    readonly room: number,
    private readonly fishType: number,
    private readonly minute: number,
  ) {
    // the shots that the board promises, of the cannon that opens the room
    this.full = kindOf(room, fishType).mean * roomRow(room)!.joinCannon;
    this.kept = world.shared.keep(`worldBoss${room}`, () => ({ health: this.full, shots: {} }));
    this.comes = this.nextTime();
  }

  /** The next of its minutes for which there is still time to announce it. */
  private nextTime() {
    const { world, minute } = this;
    if (this.isCalled) return world.now() + CALLED_AFTER;
    const at = minute * MINUTE;
    return Math.ceil((world.now() + MINUTE - at) / EVERY) * EVERY + at;
  }

  private get isCalled() {
    return this.world.options.boss === this.fishType;
  }

  /** Twice a second. */
  tick() {
    // the machine has slept while it should have been here
    if (!this.swims && this.world.now() >= this.comes + LIFE) this.leave();
    const { at, what } = this.stages[this.stage]!;
    if (this.world.now() >= this.comes + at) {
      this.stage++;
      what();
    }
    if (!this.swims) return;
    this.pay();
    const { mainId, fishType, comes, damage } = this;
    const state = { curHP: this.kept.health, curShield: this.layers };
    const born = { iFishType: fishType, iTrackOrScriptID: TRACK, bornTime: comes, maxHP: this.full };
    for (const table of this.tables) seaOf(table, this.world).host(mainId, born, state);
    if (damage.reduceHP) this.tell(ClientCmd.WORLDBOSS_SYNC_HP, { fishID: mainId, ...state, ...damage });
    this.damage = { reduceHP: 0, shieldReduceHP: 0 };
  }

  /** Whoever sits down late hears what is coming. */
  greet(line: Line) {
    if (this.warning) line.push(ClientCmd.BOSSFISH_OUT_PREWARN, this.warning);
  }

  /** A shot has met it. A layer of the shield that breaks is told like a catch. */
  wound({ player, robot }: Seat, cost: number): Caught[] {
    const hunter = player ?? robot!;
    const { layers, mainId, fishType } = this;
    const { kept, due, robots } = this;
    due.set(hunter, (due.get(hunter) ?? 0) + cost);
    if (player) kept.shots[player.id] = (kept.shots[player.id] ?? 0) + cost;
    else robots.set(robot!, (robots.get(robot!) ?? 0) + cost);
    const hurt = this.world.options.luck === 1 ? this.full / LUCKY_SHOTS : cost;
    kept.health -= hurt;
    this.damage.reduceHP += hurt;
    if (layers) this.damage.shieldReduceHP += hurt;
    if (kept.health <= 0) this.die(hunter);
    else if (this.layers < layers) {
      const catchFishItem = { mainId, subId: 0, fishType };
      const state = {
        catchFishItem,
        scoreType: ScoreType.shieldHit,
        fishDeadMultiple: 0,
        fishScore: 0,
        curShield: this.layers,
      };
      return [{ state, loot: [] }];
    }
    return [];
  }

  private get layers() {
    const left = (this.kept.health / this.full - (1 - SHIELD)) / SHIELD;
    return Math.max(0, Math.ceil(left * LAYERS));
  }

  private get tables(): Table[] {
    return this.world.rooms.tables.filter(({ roomType }) => roomType === this.room);
  }

  private tell<C extends Command>(cmd: C, fields: AnswerFields<C>) {
    for (const table of this.tables) table.tell(cmd, fields);
  }

  /** Also to those who play elsewhere. From now on, nobody else comes who would be fought beside it. */
  private announce() {
    for (const table of this.tables) seaOf(table, this.world).holdBosses(MINUTE / 1000);
    this.warn(SOON, 50);
    this.world.tell((one) => one.bossComes?.(this.room, this.fishType, this.world));
  }

  private warn(warnType: number, warnPreTime: number) {
    this.warning = { fishType: this.fishType, warnType, warnPreTime, warnTimeStamp: this.world.now() };
    this.tell(ClientCmd.BOSSFISH_OUT_PREWARN, this.warning);
  }

  /** What everybody's shots have earned since the last turn: who leaves early has lost nothing. */
  pay() {
    const share = paybackOf(this.room) * (1 - KILLER_SHARE);
    for (const [hunter, cost] of this.due) {
      const gold = Math.floor(cost * share);
      if (!gold) continue;
      this.due.set(hunter, cost - gold / share); // what is no whole coin yet
      this.give(hunter, gold);
    }
  }

  private give(hunter: Hunter, gold: number) {
    if (!(hunter instanceof Player)) return void (hunter.userScore += gold);
    const treasure = hunter.trade({ [ITEM.gold]: gold });
    this.world.sessionOf(hunter)?.push(ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD, { uid: hunter.id, treasure });
  }

  /** All who have shot at it, and for how much. */
  private get hunters() {
    const all: { hunter: Hunter; cost: number }[] = [];
    for (const [id, cost] of Object.entries(this.kept.shots)) {
      const player = this.world.accounts.get(Number(id));
      if (player) all.push({ hunter: player, cost });
    }
    for (const [hunter, cost] of this.robots) all.push({ hunter, cost });
    return all;
  }

  /** The last shot wins a part of all that has been fired at it. */
  private die(killer: Hunter) {
    this.pay();
    const { fishType, mainId, kept, robots, hunters } = this;
    const payback = paybackOf(this.room);
    const prize = Math.round(hunters.reduce((sum, { cost }) => sum + cost, 0) * payback * KILLER_SHARE);
    const winners = hunters.map(({ hunter, cost }) => {
      const earned = Math.round(cost * payback * (1 - KILLER_SHARE));
      return { hunter, addScore: earned + (hunter === killer ? prize : 0) };
    });
    winners.sort((a, b) => Number(b.hunter === killer) - Number(a.hunter === killer) || b.addScore - a.addScore);
    this.tell(ClientCmd.WORLDBOSS_DIE, { fishID: mainId, fishType, killerID: idOf(killer) });
    this.tell(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, {
      bossType: fishType,
      bossWiners: winners.slice(0, SHOWN_WINNERS).map(({ hunter, addScore }) => ({
        userName: hunter instanceof Player ? hunter.name : hunter.nickName,
        vipIcon: hunter instanceof Player ? vipLevelOf(hunter) : hunter.vipLevel,
        addScore,
      })),
    });
    this.give(killer, prize);
    Object.assign(kept, { health: this.full, shots: {} });
    robots.clear();
    this.leave();
  }

  private leave() {
    for (const table of this.tables) seaOf(table, this.world).release(this.mainId);
    this.swims = false;
    this.warning = undefined;
    this.damage = { reduceHP: 0, shieldReduceHP: 0 };
    this.mainId++;
    this.stage = 0;
    this.comes = this.nextTime();
  }
}

const idOf = (hunter: Hunter) => (hunter instanceof Player ? hunter.id : hunter.userId);

const bosses = new WeakMap<World, readonly WorldBoss[]>();

export const worldBosses = (world: World) => {
  let all = bosses.get(world);
  if (!all) bosses.set(world, (all = BEASTS.map((one) => new WorldBoss(world, one.room, one.fishType, one.minute))));
  return all;
};

export const worldBossOf = (world: World, room: number) => worldBosses(world).find((boss) => boss.room === room);
