// How gold comes and goes: people of different tempers play at the server's real tables, on a clock that runs a thousand
// times faster. Newcomers for ten minutes, and in each room those who bring just what its door asks for, for an hour.

import { isBoss } from '#core/fish/species';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Skill } from '#core/proto/enums';
import { NO_FAULTS } from '#server/core/options';
import type { Player } from '#server/core/player';
import { Refusal } from '#server/core/refusal';
import type { Admitted } from '#server/core/session';
import { World } from '#server/core/world';
import { FEATURES } from '#server/features/index';
import { SAILING_GIFT } from '#server/features/startingGifts';
import { favourOf } from '#server/sea/favour';
import { ladderOf, setMultiple, unlockedIn } from '#server/sea/multiples';
import { seaOf } from '#server/sea/sea';
import type { Swimmer } from '#server/sea/shoal';
import { nextCannon } from '#server/tables/cannons';
import { coinOf, paybackOf, roomRow } from '#server/tables/rooms';
import { pointsForVip } from '#server/tables/vip';

/** Milliseconds. */
const SECOND = 1000;
const MINUTE = 60 * SECOND;
/** Milliseconds between two shots of a finger that stays down. */
const INTERVAL = 220;
/** Shots at one fish: at least, and at most. */
const BURST = [4, 18] as const;
/** The part of all shots that meets no fish: they fly on from wall to wall. */
const MISSES = 0.02;
/** The part of the time in which nobody shoots. */
const RESTS = 0.2;

interface Job {
  readonly fn: () => void;
  readonly every?: number;
  due: number;
}

/** A world whose timers go by the held clock, too. */
class Town extends World {
  declare private jobs: Job[];

  constructor(
    seed: number,
    private readonly clock: { now: number },
  ) {
    const options = { port: 0, balances: {}, faults: NO_FAULTS, seed, robots: false, toured: true };
    super(options, FEATURES, () => clock.now);
  }

  // features start while the world is being made
  override every(ms: number, fn: () => void) {
    this.jobs ??= [];
    this.jobs.push({ fn, every: ms, due: this.now() + ms });
  }
  override after(ms: number, fn: () => void) {
    this.jobs ??= [];
    this.jobs.push({ fn, due: this.now() + ms });
  }

  pass(ms: number) {
    this.clock.now += ms;
    const due = this.jobs.filter((job) => job.due <= this.clock.now);
    for (const job of due) {
      if (job.every) job.due += job.every;
      job.fn();
    }
    this.jobs = this.jobs.filter((job) => job.every || job.due > this.clock.now);
  }
}

/** How many shots of a cannon somebody wants to own before he raises it, and with how many left he lowers it. */
const TEMPERS = { usual: [1000, 250], eager: [200, 60], bold: [1, 1] } as const;
type Temper = keyof typeof TEMPERS;

class Shooter {
  readonly player: Player;
  readonly session: Admitted;
  /** Shots, what they have cost, and coins that did not come from them. */
  readonly sum = { shots: 0, cost: 0, given: 0 };
  /** Seconds after which each cannon was unlocked. */
  readonly unlocked: number[] = [];
  readonly brought: number;
  private target?: Swimmer;
  private burst = 0;
  private bulletId = 0;
  private readonly born: number;

  constructor(
    private readonly world: Town,
    readonly room: number,
    private readonly temper: Temper,
    prepare: (player: Player) => void,
  ) {
    this.born = world.now();
    this.player = world.accounts.create(`${room}-${temper}-${world.accounts.all.length}`, {});
    prepare(this.player);
    this.session = {
      player: this.player,
      language: 'zh',
      serverId: room * 100 + 1,
      push: (cmd: number, fields: { status?: number; taskId?: string }) => {
        if (cmd === ClientCmd.GAME_TASK_STATUS && fields.status === 1) this.claim(fields.taskId!);
      },
      close: () => {},
    } as unknown as Admitted;
    world.sessions.set(this.player.id, this.session);
    this.brought = this.coins;
    this.ask(ClientCmd.GAME_SIT_DOWN, {});
    this.choose();
  }

  get coins() {
    return this.player.count(coinOf(this.room));
  }

  /** What his shots have brought back, their price not taken off. */
  get won() {
    return this.coins - this.brought + this.sum.cost - this.sum.given;
  }

  readonly ask = (cmd: ClientCmd, body: object) => {
    const handler = this.world.commands[cmd as never] as unknown as (ask: object) => unknown;
    return handler({ world: this.world, player: this.player, session: this.session, body });
  };

  /** Asks for something that gives coins. */
  private take(cmd: ClientCmd, body: object) {
    const before = this.coins;
    this.ask(cmd, body);
    this.sum.given += this.coins - before;
  }

  private claim(taskFishId: string) {
    this.world.after(2 * SECOND, () => this.take(ClientCmd.GAME_TASK_RECEIVE, { taskFishId }));
  }

  /** The highest cannon that he dares to fire. */
  private choose() {
    const { table, seat } = this.session.place!;
    const ladder = ladderOf(this.room).filter((multiple) => multiple <= unlockedIn(this.room, this.player));
    const [raises, lowers] = TEMPERS[this.temper];
    const affords = (shots: number) => ladder.findLast((multiple) => multiple * shots <= this.coins) ?? ladder[0]!;
    const wanted = Math.max(affords(raises), Math.min(seat.multiple, affords(lowers)));
    if (wanted !== seat.multiple) setMultiple(table, seat, wanted);
  }

  /** Twice a minute or so, people look at what they have. */
  think() {
    if (!this.session.place) return;
    const next = nextCannon(this.player.saved.unlockedCannon);
    const limit = roomRow(this.room)!.cannonUnlockLimit || Number.POSITIVE_INFINITY;
    if (next?.type === '0' && next.num <= limit && this.player.count(ITEM.diamond) >= next.diamondCost) {
      this.take(ClientCmd.GAMESERVER_UNLOCK_CANNON, {});
      this.unlocked.push((this.world.now() - this.born) / SECOND);
    }
    this.choose();
  }

  shoot() {
    const { world, session } = this;
    if (!session.place) return; // he was broke, and has gone
    const { table, seat } = session.place;
    const sea = seaOf(table, world);
    if (!this.burst || !this.target || this.target.dead || !sea.whereabouts(this.target)) {
      this.target = world.pick(sea.swimmers);
      this.burst = world.dice(...BURST);
      if (!this.target || !sea.whereabouts(this.target)) return;
    }
    this.burst--;
    const cost = seat.multiple;
    if (this.coins < cost) return this.choose();
    const bulletId = ++this.bulletId;
    const { mainId, subId } = this.target;
    try {
      this.ask(ClientCmd.GAMESERVER_FISHFIRE, { bulletId, bulletType: 0, multiple: 1, bulletangle: 90, mainId, subId });
    } catch (error) {
      if (error instanceof Refusal) return; // too fast, or his cannon has something else to do
      throw error;
    }
    this.sum.cost += cost;
    this.sum.shots++;
    if (world.random() < MISSES) return;
    const { chairId } = seat;
    this.ask(ClientCmd.GAMESERVER_CATCH_FISH, { bulletId, chairId, catchFishItems: [{ mainId, subId }] });
  }
}

/** Lets them play; `watch` is called each second. */
function play(world: Town, people: readonly Shooter[], ms: number, watch?: (seconds: number) => void) {
  for (let at = 0; at < ms; at += INTERVAL) {
    world.pass(INTERVAL);
    for (const one of people) {
      if (world.random() >= RESTS) one.shoot();
      if (world.random() < INTERVAL / (15 * SECOND)) one.think();
    }
    if (at % SECOND < INTERVAL) watch?.(at / SECOND);
  }
}

const middle = (numbers: readonly number[]) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0;
const share = <T>(all: readonly T[], test: (one: T) => boolean) => all.filter(test).length / all.length;
const total = <T>(all: readonly T[], of: (one: T) => number) => all.reduce((sum, one) => sum + of(one), 0);

/** What ten minutes bring to those who have never played. */
export function measureNewcomers(count: number) {
  const world = new Town(1, { now: Date.UTC(2026, 11, 23, 12) });
  const people = Array.from(
    { length: count },
    () => new Shooter(world, 1, 'eager', (player) => void player.give(SAILING_GIFT)),
  );
  const bosses = people.map(() => 0);
  play(world, people, 10 * MINUTE, (seconds) =>
    people.forEach(({ session }, i) => {
      const { swimmers } = seaOf(session.place!.table, world);
      if (!bosses[i] && swimmers.some(({ fishType }) => isBoss(fishType))) bosses[i] = seconds;
    }),
  );
  const steps = Math.max(...people.map(({ unlocked }) => unlocked.length));
  world.close();
  return {
    cannons: Array.from({ length: steps }, (_, i) => middle(people.flatMap(({ unlocked }) => unlocked[i] ?? []))),
    reached: middle(people.map(({ player }) => player.saved.unlockedCannon)),
    boss: middle(bosses),
    gold: middle(people.map(({ coins }) => coins)),
    gained: middle(people.map(({ won, sum }) => won - sum.cost)),
    given: middle(people.map(({ sum }) => sum.given)),
    poorest: Math.min(...people.map(({ coins }) => coins)),
  };
}

/** What an hour does to those who bring what the door asks for. */
export function measureRoom(room: number, temper: Temper, count: number) {
  const row = roomRow(room)!;
  const world = new Town(room, { now: Date.UTC(2026, 11, 23, 12) });
  const cannon = unlockedFor(room);
  const people = Array.from(
    { length: count },
    () =>
      new Shooter(world, room, temper, (player) => {
        player.saved.unlockedCannon = cannon;
        player.saved.items[coinOf(room)] = row.joinGold || cannon * 1000;
      }),
  );
  play(world, people, 60 * MINUTE);
  const left = people.map(({ coins, brought }) => coins / brought);
  world.close();
  return {
    left: middle(left),
    gained: share(left, (part) => part > 1),
    lost: share(left, (part) => part < 0.1),
    returned: total(people, ({ won }) => won) / total(people, ({ sum }) => sum.cost),
    given: total(people, ({ sum }) => sum.given) / total(people, ({ sum }) => sum.cost),
  };
}

/** What the tables give back for a shot, with what a VIP level or a skill adds: too little to be seen in an hour of luck. */
export function measureFavour(vip: number, skill?: 'lock' | 'crazy') {
  const world = new Town(1, { now: Date.UTC(2026, 11, 23, 12) });
  const { ask, session } = new Shooter(world, 2, 'usual', (player) => {
    player.saved.payAmountSum = player.saved.payPointSum = pointsForVip(vip);
    player.saved.unlockedCannon = 1000;
    player.give([ITEM.gold, ITEM.lock, ITEM.rage].map((item) => [item, 100_000]));
  });
  if (skill) ask(ClientCmd.SKILL_USE, { id: Skill[skill] });
  world.close();
  return favourOf(session.place!.seat, world.now()) * paybackOf(2);
}

/** The cannon that opens the room; in the first one, that of somebody about to leave it. */
const unlockedFor = (room: number) => (room === 1 ? 50 : roomRow(room)!.joinCannon);
