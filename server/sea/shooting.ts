// Shots and what they hit, by the same rules for players and robots: a shot is paid when it is fired, and hits once.

import { totemExclusiveFishes } from '#core/fish/endsOfFish';
import { speciesWith } from '#core/fish/species';
import { ClientCmd } from '#core/proto/ClientCmd';
import { BulletType, ScoreType, Skill } from '#core/proto/enums';
import type { RequestFields } from '#core/proto/messages';
import type { Caught } from '../core/caught';
import { gainExp } from '../core/experience';
import type { Player } from '../core/player';
import { Refusal } from '../core/refusal';
import { nobleDays } from '../core/standing';
import type { Seat, Table } from '../core/table';
import type { World } from '../core/world';
import { coinOf, paybackOf } from '../tables/rooms';
import { catchOf } from './catching';
import { favourOf, slowsItsFish } from './favour';
import { GOBLIN, winFromPool } from './goblinPool';
import { unlockedIn } from './multiples';
import { plunder } from './piranhas';
import { WORLD_BOSSES } from './plan';
import { beginnersLuck, fillPool } from './prizePool';
import { balancesOf, payShot, priceOfShot, win } from './purse';
import { seaOf } from './sea';
import type { Swimmer } from './shoal';
import { bringsGun, hitsDue, isSpecialShot, type Run, runOf, tellFreeRun, winShots } from './specialShots';
import { isRunning } from './uses';
import { worldBossOf } from './worldBoss';

// milliseconds
/** Between plain shots. */
const INTERVAL = 150;
/** By so much, they may come too early: a slow network brings many at once. */
const BURST = 3000;
/** The most bullets in the air; the client keeps fewer. Beyond that, the oldest are forgotten: some never land. */
const IN_THE_AIR = 100;
/** With crazy fire, one bullet counts as so many shots. */
const CRAZY = new Set([2, 4]);
/** What these fish drop is told to the table once more, as an award. */
const AWARDED = speciesWith('isAwarded');
/** Shots of automatic fire that everybody may try each day: five minutes of it. */
const TRIAL = 1650;

interface Bullet {
  readonly firedAt: number;
  /** What it has cost, or would have. */
  readonly cost: number;
  /** So many plain shots it counts as. */
  readonly power: number;
  readonly run?: Run;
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

/** Refuses a shot that this seat may not fire now. */
function checkShot(table: Table, seat: Seat, bulletType: number, now: number) {
  const { player } = seat;
  const run = isSpecialShot(bulletType) ? runOf(seat, table, now, bulletType) : undefined;
  if (isSpecialShot(bulletType) && (!run || run.firedAt !== undefined)) throw new Refusal('fire_notWon');
  if (!run && player && seat.multiple > unlockedIn(table.roomType, player)) throw new Refusal('fire_locked');
  const trial = player && bulletType === BulletType.auto && !nobleDays(player, now) ? trialOf(player) : undefined;
  if (trial && trial.left <= 0) throw new Refusal('fire_trialOver');
  return { run, trial };
}

/** Pays and fires; the others at the table see it. */
export function fire(world: World, table: Table, seat: Seat, shot: Shot) {
  const { bulletId = 0, bulletType = 0, multiple = 1 } = shot;
  const tiyanLeftBullet = () => seat.player && trialOf(seat.player).left;
  const mine = { bulletId, charid: seat.chairId, bulletType };
  /** It does nothing, and is not refused, so that the player reads no error. */
  const unheard = () => ({ ...mine, ...balancesOf(seat), tiyanLeftBullet: tiyanLeftBullet() });
  if (seat.score?.isOver) return unheard(); // fired just as the match ended
  const now = world.now();
  const gun = gunOf(seat, now);
  const { run, trial } = checkShot(table, seat, bulletType, now);
  const ready = Math.max(gun.ready, now) + INTERVAL;
  if (!run && ready > now + BURST) return unheard(); // one of many that a bad line has held up

  const isCrazy = CRAZY.has(multiple) && isRunning(seat, Skill.crazy, now);
  const power = isCrazy ? multiple : 1; // on a slow line, crazy fire ends later on the screen than here
  const cost = run?.cost ?? priceOfShot(table, seat) * power;
  const isBlank = run && run.shotsLeft-- <= 0;
  if (!run) {
    payShot(table, seat, cost);
    seat.player?.did('fired', { cost });
    gun.ready = ready;
  }
  if (trial) trial.left--;
  gun.lastShot = now;
  if (!isBlank) gun.bullets.set(bulletId, { firedAt: now, cost, power, run });
  if (run?.shot.journey) Object.assign(run, { firedAt: now, bulletId });
  if (gun.bullets.size > IN_THE_AIR) gun.bullets.delete(gun.bullets.keys().next().value!);
  const { bulletangle, mainId, subId } = shot;
  const aim = { bulletangle, mainId, subId, isKuangBaoBullet: isCrazy };
  const flyMaxTime = run?.shot.journey?.seconds;
  const slows = !run && slowsItsFish(seat, now) && seaOf(table, world).slow(mainId, subId);
  const news = { ...mine, flyMaxTime, slows, ...aim, ...balancesOf(seat) };
  table.tell(ClientCmd.GAMESERVER_FISHFIREOTHER, news, seat);
  return { ...news, tiyanLeftBullet: tiyanLeftBullet() };
}

interface Named {
  readonly mainId: number;
  readonly subId: number;
}

/** What a bullet of that number belongs to, if it has been won. */
export const runBehind = (seat: Seat, bulletId: number, now: number) => gunOf(seat, now).bullets.get(bulletId)?.run;

/** Plain bullets that have been in the air for so long: no client has told where they landed. */
export const unseenBullets = (seat: Seat, now: number, after: number) =>
  [...gunOf(seat, now).bullets].filter(([, { firedAt, run }]) => !run && now - firedAt > after).map(([id]) => id);

const living = (world: World, table: Table, named: readonly Named[]) => {
  const sea = seaOf(table, world);
  return [...new Set(named.map(({ mainId, subId }) => sea.find(mainId, subId)).filter((fish) => !!fish))];
};

/**
 * A bullet has met the first of the named fish, and would catch the others with it. A won shot that goes on from fish to fish
 * strikes each by itself. Gives what was caught.
 */
export function hit(world: World, table: Table, seat: Seat, bulletId: number, named: readonly Named[]): Caught[] {
  const now = world.now();
  const { bullets } = gunOf(seat, now);
  const bullet = bullets.get(bulletId);
  const found = living(world, table, named);
  if (bullet?.run?.shot.journey) {
    const prey = metBy(bullet.run, found);
    const most = prey.length * bullet.run.shot.journey.force;
    return pierce(world, table, seat, bullet.run, prey, Math.min(most, hitsDue(bullet.run, now)));
  }
  bullets.delete(bulletId);
  const [target, ...company] = found;
  if (!bullet || !target) return [];
  if (WORLD_BOSSES.has(target.fishType)) return wound(world, table, seat, bullet.cost);
  const prey = [target, ...company.filter((fish) => !WORLD_BOSSES.has(fish.fishType))];
  const luck = world.options.luck ?? beginnersLuck(table, seat, target.fishType, world);
  const favour = bullet.run ? 1 : favourOf(seat, now);
  const caught = catchOf(table.roomType, prey, bullet.cost, () => world.random(), luck, favour);
  take(world, table, seat, prey, caught, bullet);
  return caught;
}

/** World bosses are worn down by many players, and pay for each shot. */
const wound = (world: World, table: Table, seat: Seat, cost: number) =>
  worldBossOf(world, table.roomType)?.wound(seat, cost) ?? [];

/** The fish that a shot can strike which goes on from fish to fish. */
const metBy = ({ shot: { journey } }: Run, fishes: readonly Swimmer[]) =>
  fishes.filter(({ fishType }) => journey?.meetsAll || !totemExclusiveFishes.has(fishType));

/** Strikes so often, one fish after the other and each by itself, for as long as any of them lives. */
function pierce(world: World, table: Table, seat: Seat, run: Run, prey: readonly Swimmer[], hits: number) {
  const all: Caught[] = [];
  let [fish, ...others] = prey;
  for (let left = hits; left > 0 && fish; left--) {
    if (WORLD_BOSSES.has(fish.fishType)) {
      all.push(...wound(world, table, seat, run.cost));
    } else {
      const caught = catchOf(table.roomType, [fish], run.cost, () => world.random(), world.options.luck);
      take(world, table, seat, [fish], caught, { cost: run.cost, power: 1, run });
      all.push(...caught);
    }
    run.hitsLeft--; // after the catch: as long as hits are left, further special shots are paid in coins
    [fish, ...others] = [...others, fish].filter(({ dead }) => !dead); // some die with another one
  }
  return all;
}

/** The end of a shot that goes on: it bursts among those that are named. Hits that find nobody are paid for what they are worth. */
export function burst(world: World, table: Table, seat: Seat, run: Run, named: readonly Named[]) {
  const caught = pierce(world, table, seat, run, metBy(run, living(world, table, named)), run.hitsLeft);
  const rest = restOf(run);
  gunOf(seat, world.now()).bullets.delete(run.bulletId);
  run.gotScore += rest;
  if (rest) win(table, seat, { [coinOf(table.roomType)]: rest }, Math.round(rest / run.cost));
  return caught;
}

/** Ends a run, and gives what its last hits are worth. */
export function restOf(run: Run) {
  const { shot, shotsLeft, hitsLeft, cost, room } = run;
  run.shotsLeft = run.hitsLeft = 0;
  return Math.round((shot.journey ? hitsLeft : Math.max(0, shotsLeft)) * paybackOf(room) * cost);
}

/** What has been caught of the `prey` leaves the sea, and its seat has it. */
function take(
  world: World,
  table: Table,
  seat: Seat,
  prey: readonly Swimmer[],
  caught: readonly Caught[],
  { cost, power, run }: Omit<Bullet, 'firedAt'>,
) {
  if (!caught.length) return;
  const sea = seaOf(table, world);
  const gains: Record<number, number> = {};
  const gain = (id: number, count: number) => {
    gains[id] = (gains[id] ?? 0) + count;
  };
  // all are dead before any is paid, so that the piranha's company isn't paid twice
  for (const [i, { state }] of caught.entries()) sea.strike(prey[i]!, state.scoreType === ScoreType.killed);
  for (const { state, loot } of caught) {
    const { fishType } = state.catchFishItem;
    const instead = winShots(seat, table, fishType, cost, world.now());
    if (instead) Object.assign(state, { fishDeadMultiple: instead, fishScore: Math.round(instead * cost) });
    // `loot` is also the list in `state.dropItems`, so additions reach both
    plunder(world, table, seat, { state, loot });
    if (fishType === GOBLIN) state.fishScore += winFromPool(world, cost, state.fishDeadMultiple);
    const { fishDeadMultiple: multiple, fishScore: score } = state;
    if (!run) Object.assign(state, fillPool(world, table, seat, state));
    gain(coinOf(table.roomType), state.fishScore);
    for (const { id, count } of loot) gain(id, count);
    if (run) run.gotScore += state.fishScore;
    if (state.scoreType !== ScoreType.killed) continue;
    seat.player?.did('caught', { room: table.roomType, fishType, multiple, score });
  }
  // points don't depend on the cannon
  const points = caught.reduce((sum, { state }) => sum + (state.fishScore / cost) * power, 0);
  win(table, seat, gains, Math.round(points));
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
  for (const { state, loot } of fallen) {
    if (!AWARDED[state.catchFishItem.fishType]) continue;
    const userID = player?.id ?? seat.robot!.userId;
    table.tell(ClientCmd.BOMBBOSS_NOTIFY_KILLAWARD, { userID, bombs: loot });
  }
  const killed = caught.filter(({ state }) => state.scoreType === ScoreType.killed);
  if (killed.some(({ state }) => bringsGun(state.catchFishItem.fishType))) tellFreeRun(table, seat, world.now());
  const exp = killed.reduce((sum, { state }) => sum + state.fishDeadMultiple, 0);
  if (player && exp) gainExp(player, exp, world);
}
