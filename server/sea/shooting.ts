// Shots and what they hit, by the same rules for players and robots: a shot is paid when it is fired, and hits once.
import { ClientCmd } from '../../src/proto/ClientCmd';
import type { RequestFields } from '../../src/proto/messages';
import { gainExp, nobleDays } from '../features/profile';
import type { Player } from '../player';
import { Refusal } from '../refusal';
import type { Seat, Table } from '../rooms/table';
import { SKILL } from '../tables/skills';
import type { World } from '../world';
import { type Caught, KILLED, strike } from './catching';
import { GOBLIN, winFromPool } from './goblinPool';
import { unlockedIn } from './multiples';
import { WORLD_BOSSES } from './plan';
import { balancesOf, coinOf, payShot, priceOfShot, win } from './purse';
import { seaOf } from './sea';
import type { Swimmer } from './shoal';
import { GUN_TURTLE, isSpecialShot, type Run, runOf, tellFreeRun, winShots } from './specialShots';
import { isRunning } from './uses';
import { worldBossOf } from './worldBoss';

/** Bullet types of the client. */
const AUTO = 7;
/** Drills, totems, free and electric shots: only after the catch that wins them. */
const WON = new Set([3, 4, 5, 6]);

/** Milliseconds between shots, also of the free gun, and how far a burst that the network held up may run ahead. */
const INTERVAL = 150;
const FREE_INTERVAL = 85;
const BURST = 3000;
/** The client keeps fewer in the air; one whose fish is gone never lands. */
const IN_THE_AIR = 100;
/** Crazy fire lets off so many shots as one. */
const CRAZY = new Set([2, 4]);
/** Shots of automatic fire that everybody may try each day: five minutes of it. */
const TRIAL = 1650;

interface Bullet {
  /** What it has cost, or would have. */
  readonly cost: number;
  /** So many plain shots it counts as. */
  readonly power: number;
  readonly run?: Run;
  /** How often it has struck each fish: ordinary shots are gone with the first. */
  readonly struck: Map<Swimmer, number>;
}

interface Gun {
  /** In the air. */
  readonly bullets: Map<number, Bullet>;
  ready: number;
  lastShot: number;
}

const guns = new WeakMap<Seat, Gun>();
export function gunOf(seat: Seat, now: number) {
  let gun = guns.get(seat);
  if (!gun) guns.set(seat, (gun = { bullets: new Map(), ready: now, lastShot: now }));
  return gun;
}

const trialOf = (player: Player) => player.today('autoFire', () => ({ left: TRIAL }));
/** How much of it is left, for the answer that seats the player. */
export const trialNews = (player: Player) => ({ tiyanLeftBullet: trialOf(player).left, tiyanMaxBullet: TRIAL });

type Shot = NonNullable<RequestFields<typeof ClientCmd.GAMESERVER_FISHFIRE>>;

/** Pays and fires; the others at the table see it. */
export function fire(world: World, table: Table, seat: Seat, shot: Shot) {
  const { bulletId = 0, bulletType = 0 } = shot;
  const multiple = shot.multiple || 1;
  const now = world.now();
  const gun = gunOf(seat, now);
  const run = isSpecialShot(bulletType) ? runOf(seat, table, now, bulletType) : undefined;
  const ready = Math.max(gun.ready, now) + (run ? FREE_INTERVAL : INTERVAL);
  if (WON.has(bulletType) && !run) throw new Refusal('fire_notWon');
  const isLocked = !run && seat.player && seat.multiple > unlockedIn(table.roomType, seat.player);
  const isCrazy = CRAZY.has(multiple) && isRunning(seat, SKILL.crazy, now);
  if ((multiple !== 1 && !isCrazy) || isLocked) throw new Refusal('fire_locked');
  if (ready > now + BURST) throw new Refusal('fire_tooFast');
  const trial = seat.player && bulletType === AUTO && !nobleDays(seat.player, now) ? trialOf(seat.player) : undefined;
  if (trial && trial.left <= 0) throw new Refusal('fire_trialOver');

  const cost = run?.cost ?? priceOfShot(table, seat) * multiple;
  const isBlank = run && run.shotsLeft-- <= 0;
  if (!run) payShot(table, seat, cost);
  if (trial) trial.left--;
  gun.ready = ready;
  gun.lastShot = now;
  if (!isBlank) gun.bullets.set(bulletId, { cost, power: multiple, run, struck: new Map() });
  if (gun.bullets.size > IN_THE_AIR) gun.bullets.delete(gun.bullets.keys().next().value!);
  const { bulletangle, mainId, subId } = shot;
  const aim = { bulletangle, mainId, subId, isKuangBaoBullet: isCrazy };
  const news = { bulletId, charid: seat.chairId, bulletType, ...aim, ...balancesOf(seat) };
  table.tell(ClientCmd.GAMESERVER_FISHFIREOTHER, news, seat);
  return { ...news, tiyanLeftBullet: seat.player && trialOf(seat.player).left };
}

interface Named {
  readonly mainId: number;
  readonly subId: number;
}

/** What a bullet can still strike, of the fish that are named. Special shots go on from fish to fish, until they are used up. */
function preyOf({ run, struck }: Bullet, named: readonly Swimmer[]) {
  const { hits = 1, each = 1 } = run?.shot ?? {};
  let left = hits;
  for (const count of struck.values()) left -= count;
  return named.filter((fish) => (struck.get(fish) ?? 0) < each).slice(0, left);
}

/** A bullet has met a fish; the others named would die with it. Empty unless something was caught. */
export function hit(world: World, table: Table, seat: Seat, bulletId: number, named: readonly Named[]): Caught[] {
  const now = world.now();
  const { bullets } = gunOf(seat, now);
  const bullet = bullets.get(bulletId);
  const sea = seaOf(table, world);
  const found = new Set(named.map(({ mainId, subId }) => sea.find(mainId, subId)).filter((fish) => !!fish));
  const isMany = !!bullet?.run && bullet.run.shot.hits > 1;
  if (!isMany) bullets.delete(bulletId);
  const [target, ...company] = isMany ? preyOf(bullet, [...found]) : found;
  if (!bullet || !target) return [];
  const { cost, power, run, struck } = bullet;
  if (WORLD_BOSSES.has(target.fishType)) return worldBossOf(world, table.roomType)?.wound(seat, cost) ?? [];
  const prey = [target, ...company.filter((fish) => !WORLD_BOSSES.has(fish.fishType))];
  const shoot = (fish: readonly Swimmer[]) =>
    strike(table.roomType, fish, cost, () => world.random(), world.options.luck);
  // whoever is struck by itself has odds of its own; whoever is taken along dies with the first
  if (isMany) for (const fish of prey) struck.set(fish, (struck.get(fish) ?? 0) + 1);
  const caught = isMany ? prey.flatMap((fish) => shoot([fish])) : shoot(prey);
  const gains: Record<number, number> = {};
  const gain = (id: number, count: number) => {
    gains[id] = (gains[id] ?? 0) + count;
  };
  caught.forEach(({ state, loot }) => {
    const { mainId, subId, fishType } = state.catchFishItem;
    // its `dropItems` are the same list
    if (fishType === GOBLIN) loot.push(...winFromPool(world, cost, state.fishDeadMultiple));
    sea.strike(sea.find(mainId, subId)!, state.scoreType === KILLED);
    gain(coinOf(table.roomType), state.fishScore);
    for (const { id, count } of loot) gain(id, count);
    if (run) run.gotScore += state.fishScore;
    winShots(seat, table, fishType, cost, now);
    if (state.scoreType !== KILLED) return;
    const { fishDeadMultiple: multiple, fishScore: score } = state;
    seat.player?.did('caught', { room: table.roomType, fishType, multiple, score });
  });
  // points go by the fish, not by the cannon
  const points = caught.reduce((sum, { state }) => sum + (state.fishScore / cost) * power, 0);
  win(table, seat, gains, Math.round(points));
  return caught;
}

/** What follows a catch: the things that fell, and experience. */
export function tellGains(world: World, table: Table, seat: Seat, caught: readonly Caught[]) {
  const { player, session, chairId } = seat;
  const fallen = caught.filter(({ loot }) => loot.length);
  const tr = player?.treasure(fallen.flatMap(({ loot }) => loot.map(({ id }) => id)));
  const propDrop = fallen
    .filter(({ state }) => !('dropItems' in state))
    .map(({ state: { catchFishItem: fish }, loot }) => ({
      mainid: fish.mainId,
      subId: fish.subId,
      fishType: fish.fishType,
      dropItem: loot.map(({ id, count }) => ({ itmeId: id, count })),
    }));
  if (propDrop.length) {
    session?.push(ClientCmd.GAMESERVER_PROPDROP, { charid: chairId, propDrop, tr });
    table.tell(ClientCmd.GAMESERVER_PROPDROP, { charid: chairId, propDrop }, seat);
  } else if (fallen.length) {
    session?.push(ClientCmd.TREASURE_UPDATE_NOTIFY, tr);
  }
  const killed = caught.filter(({ state }) => state.scoreType === KILLED);
  if (killed.some(({ state }) => state.catchFishItem.fishType === GUN_TURTLE)) tellFreeRun(table, seat, world.now());
  const exp = killed.reduce((sum, { state }) => sum + state.fishDeadMultiple, 0);
  if (player && exp) gainExp(player, exp, world);
}
