// Shots and what they hit, by the same rules for players and robots: a shot is paid when it is fired, and hits once.
import { ClientCmd } from '../../src/proto/ClientCmd';
import type { RequestFields } from '../../src/proto/messages';
import { gainExp, nobleDays } from '../features/profile';
import type { Player } from '../player';
import { Refusal } from '../refusal';
import type { Seat, Table } from '../rooms/table';
import type { World } from '../world';
import { type Caught, KILLED, strike } from './catching';
import { unlockedIn } from './multiples';
import { WORLD_BOSSES } from './plan';
import { balancesOf, coinOf, trade } from './purse';
import { seaOf } from './sea';
import type { Swimmer } from './shoal';
import { worldBossOf } from './worldBoss';

/** Bullet types of the client. */
const AUTO = 7;
/** Drills, totems, free and electric shots: only after the catch that wins them. */
const WON = new Set([3, 4, 5, 6]);

/** Milliseconds between shots, and how far a burst that the network held up may run ahead. */
const INTERVAL = 150;
const BURST = 3000;
/** The client keeps fewer in the air; one whose fish is gone never lands. */
const IN_THE_AIR = 100;
/** Shots of automatic fire that everybody may try: five minutes of it. */
const TRIAL = 1650;

interface Gun {
  /** What each bullet in the air has cost. */
  readonly bullets: Map<number, number>;
  ready: number;
  lastShot: number;
}

const guns = new WeakMap<Seat, Gun>();
export function gunOf(seat: Seat, now: number) {
  let gun = guns.get(seat);
  if (!gun) guns.set(seat, (gun = { bullets: new Map(), ready: now, lastShot: now }));
  return gun;
}

const trialOf = (player: Player) => player.keep('autoFire', () => ({ left: TRIAL }));
/** How much of it is left, for the answer that seats the player. */
export const trialNews = (player: Player) => ({ tiyanLeftBullet: trialOf(player).left, tiyanMaxBullet: TRIAL });

type Shot = NonNullable<RequestFields<typeof ClientCmd.GAMESERVER_FISHFIRE>>;

/** Pays and fires; the others at the table see it. */
export function fire(world: World, table: Table, seat: Seat, shot: Shot) {
  const { bulletId = 0, bulletType = 0, multiple } = shot;
  const now = world.now();
  const gun = gunOf(seat, now);
  const ready = Math.max(gun.ready, now) + INTERVAL;
  if (WON.has(bulletType)) throw new Refusal('fire_notWon');
  if ((multiple || 1) !== 1 || (seat.player && seat.multiple > unlockedIn(table.roomType, seat.player))) {
    throw new Refusal('fire_locked');
  }
  if (ready > now + BURST) throw new Refusal('fire_tooFast');
  const trial = seat.player && bulletType === AUTO && !nobleDays(seat.player, now) ? trialOf(seat.player) : undefined;
  if (trial && trial.left <= 0) throw new Refusal('fire_trialOver');

  trade(seat, table.roomType, { [coinOf(table.roomType)]: -seat.multiple });
  if (trial) trial.left--;
  gun.ready = ready;
  gun.lastShot = now;
  gun.bullets.set(bulletId, seat.multiple);
  if (gun.bullets.size > IN_THE_AIR) gun.bullets.delete(gun.bullets.keys().next().value!);
  const { bulletangle, mainId, subId } = shot;
  const news = { bulletId, charid: seat.chairId, bulletType, bulletangle, mainId, subId, ...balancesOf(seat) };
  table.tell(ClientCmd.GAMESERVER_FISHFIREOTHER, news, seat);
  return { ...news, tiyanLeftBullet: seat.player && trialOf(seat.player).left };
}

interface Named {
  readonly mainId: number;
  readonly subId: number;
}

/** A bullet has met a fish; the others named would die with it. Empty unless something was caught. */
export function hit(world: World, table: Table, seat: Seat, bulletId: number, named: readonly Named[]): Caught[] {
  const { bullets } = gunOf(seat, world.now());
  const cost = bullets.get(bulletId);
  bullets.delete(bulletId);
  const sea = seaOf(table, world);
  const [target, ...company] = new Set(named.map(({ mainId, subId }) => sea.find(mainId, subId)));
  if (!cost || !target) return [];
  if (WORLD_BOSSES.has(target.fishType)) return worldBossOf(world, table.roomType)?.wound(seat, cost) ?? [];
  const prey = [target, ...company.filter((fish) => !!fish && !WORLD_BOSSES.has(fish.fishType))] as Swimmer[];
  const caught = strike(table.roomType, prey, cost, () => world.random(), world.options.luck);
  const gains: Record<number, number> = {};
  const gain = (id: number, count: number) => {
    gains[id] = (gains[id] ?? 0) + count;
  };
  caught.forEach(({ state, loot }, i) => {
    sea.strike(prey[i]!, state.scoreType === KILLED);
    gain(coinOf(table.roomType), state.fishScore);
    for (const { id, count } of loot) gain(id, count);
  });
  trade(seat, table.roomType, gains);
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
  const exp = killed.reduce((sum, { state }) => sum + state.fishDeadMultiple, 0);
  if (player && exp) gainExp(player, exp, world);
}
