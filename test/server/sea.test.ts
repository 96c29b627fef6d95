import { expect, onTestFinished, test, vi } from 'vitest';
import { isKnown } from '#core/fish/looks';
import { isBoss } from '#core/fish/species';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ScoreType } from '#core/proto/enums';
import { HEIGHT, WIDTH } from '#engine/geometry';
import { PLANS } from '#server/sea/plan';
import { moveRobots } from '#server/sea/robots';
import { Sea, seaOf } from '#server/sea/sea';
import { Guest, openWorld } from '../helpers/gameServer';
import { living } from '../helpers/living';

const SECOND = 1000;
const ABYSS = 4;
// types of bosses
const MERMAID = 14;
const SNOWMAN = 807;
const { GAMESERVER_SYNCFISH, GAMESERVER_SYNC, GAMESERVER_OUT_FISH, GAMESERVER_FISHARRAY_COMING } = ClientCmd;

test('a player who sits down late sees the same sea as the others', () => {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna');
  for (let i = 0; i < 450; i++) {
    clock.now += SECOND;
    seaOf(anna.table, world);
  }
  const tide = anna.heard.findLastIndex(({ cmd }) => cmd === GAMESERVER_FISHARRAY_COMING);
  expect(tide).toBeGreaterThan(0);
  anna.heard.splice(0, tide);
  const told = anna.heardOf(GAMESERVER_OUT_FISH).flatMap(({ fishItemProtos }) => fishItemProtos);

  const ben = new Guest(world, 'ben');
  const { nowFrame, syncFisItemProtos } = ben.ask(GAMESERVER_SYNCFISH, null);
  expect(nowFrame).toBe(anna.ask(GAMESERVER_SYNC, {}).serverFrame);
  expect(syncFisItemProtos.length).toBeGreaterThan(10);
  for (const { fishItemProto } of syncFisItemProtos) expect(told).toContainEqual(fishItemProto);

  // if the machine sleeps for a night, the sea doesn't catch up
  clock.now += 8 * 3600 * SECOND;
  expect(ben.ask(GAMESERVER_SYNC, {}).serverFrame).toBe(nowFrame);
});

test('dead members of a group stay dead, and a frozen fish stays behind, for newcomers too', () => {
  const { world } = openWorld();
  const anna = new Guest(world, 'anna');
  const sea = seaOf(anna.table, world);
  while (!sea.swimmers.some(({ subId }) => subId === 3)) sea.step(20);
  const group = sea.swimmers.filter(({ subId }) => subId);
  for (const fish of group) if (fish.subId === 1 || fish.subId === 3) sea.strike(fish, true);
  const before = sea.frame;
  sea.freeze(100);
  sea.step(40);
  sea.freeze(100);
  const shoal = sea.sync().syncFisItemProtos.find(({ fishItemProto }) => fishItemProto.iMainID === group[0]!.mainId);
  expect(shoal).toMatchObject({ status: 0b101, pushFrame: before, pushEndFrame: before + 141 });
});

test('an hour of every room: busy, no number twice, and one boss at a time that goes again', () => {
  const { world } = openWorld();
  for (const room of Object.keys(PLANS).map(Number)) {
    const sea = new Sea(room, world);
    const seen = new Set<number>();
    const bosses = new Map<number, number>();
    const counts: number[] = [];
    let [deserted, longest] = [0, 0];
    sea.tell = (_cmd, fields) => {
      for (const { iMainID = 0 } of (fields && 'fishItemProtos' in fields && fields.fishItemProtos) || []) {
        expect(seen.has(iMainID)).toBe(false);
        seen.add(iMainID);
      }
    };
    for (let second = 0; second < 3600; second++) {
      sea.step(20);
      const here = sea.swimmers.filter(({ fishType }) => isBoss(fishType));
      expect(here.length).toBeLessThan(2);
      for (const { mainId } of here) bosses.set(mainId, (bosses.get(mainId) ?? 0) + 1);
      const visible = sea.swimmers.filter((fish) => sea.whereabouts(fish)).length;
      counts.push(visible);
      deserted = visible < 5 ? deserted + 1 : 0;
      longest = Math.max(longest, deserted);
    }
    const median = counts.sort((a, b) => a - b)[1800];
    expect(median, `room ${room}`).toBeGreaterThan(40);
    expect(median, `room ${room}`).toBeLessThan(70);
    // a great boss may drive all others away while he comes
    expect(longest, `room ${room}`).toBeLessThan(16);
    if (PLANS[room]!.bosses.length) expect(bosses.size).toBeGreaterThan(15);
    expect(Math.max(0, ...bosses.values())).toBeLessThan(120);
  }
});

test('a boss who has been frozen leaves when his time is up, as he does on all screens', () => {
  const { world } = openWorld();
  const sea = new Sea(14, world, SNOWMAN);
  const boss = () => sea.swimmers.find(({ fishType }) => fishType === SNOWMAN);
  while (!boss()) sea.step(20);
  const { start, end } = boss()!;
  sea.step(start + 100 - sea.frame);
  sea.freeze(200);
  sea.step(end - sea.frame + 20);
  expect(boss()).toBeUndefined();
});

test.runIf(isKnown(MERMAID))(
  'the great piranha drives off a mermaid who has only been announced, not one who is there',
  () => {
    const { world } = openWorld();
    /** The mermaid is announced after eight seconds, and comes after thirteen. */
    const staysAfterHorn = (second: number) => {
      const sea = new Sea(ABYSS, world, MERMAID);
      sea.step(second * 20);
      sea.callPiranha();
      sea.step(6 * 20);
      return sea.swimmers.some(({ fishType }) => fishType === MERMAID);
    };
    expect([5, 20].map(staysAfterHorn)).toEqual([false, true]);
  },
);

test('good shots hardly ever find the middle of the sea empty', () => {
  const { world } = openWorld();
  const sea = new Sea(2, world);
  let empty = 0;
  for (let half = 0; half < 2400; half++) {
    sea.step(10);
    const here = sea.swimmers.filter((fish) => sea.whereabouts(fish));
    const isMiddle = ({ x, y }: { x: number; y: number }) =>
      Math.abs(x - WIDTH / 2) < WIDTH / 5 && Math.abs(y - HEIGHT / 2) < HEIGHT / 3;
    if (here.filter((fish) => isMiddle(sea.whereabouts(fish)!)).length < 2) empty++;
    const prey = here.filter(({ fishType }) => !isBoss(fishType));
    if (prey.length) sea.strike(world.pick(prey), true);
  }
  expect(empty / 2400).toBeLessThan(0.04);
});

test('a fish whose time ends while its hit is counted has been caught, or missed', () => {
  const hitWithFramesLeft = (frames: number) => {
    const { world, clock } = openWorld({ luck: 1 });
    const anna = new Guest(world, 'anna');
    const sea = seaOf(anna.table, world);
    const isThere = ({ start }: { start: number }) => start < sea.frame;
    while (!sea.swimmers.some(isThere)) sea.step(20);
    const fish = sea.swimmers.find(isThere)!;
    anna.ask(ClientCmd.GAMESERVER_FISHFIRE, { bulletId: 1 });
    fish.end = sea.frame + frames;
    let time = clock.now;
    Object.defineProperty(clock, 'now', { get: () => (time += SECOND / 20) }); // a busy machine: time goes on meanwhile
    const { chairId } = anna.seat;
    const catchFishItems = [{ mainId: fish.mainId, subId: fish.subId, fishType: fish.fishType }];
    return anna.ask(ClientCmd.GAMESERVER_CATCH_FISH, { bulletId: 1, chairId, catchFishItems }).gameServerFishFishState;
  };
  const caught = Array.from({ length: 12 }, (_, i) => hitWithFramesLeft(i + 1).length);
  expect(new Set(caught)).toEqual(new Set([0, 1]));
});

test('robots keep a lone player company, shoot by the rules, and make room', () => {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna');
  const live = (seconds: number) => {
    for (let i = 0; i < seconds * 10; i++) {
      clock.now += 100;
      moveRobots(anna.table, world);
    }
  };
  live(120);
  const robots = anna.table.seats.filter(({ robot }) => robot);
  expect(robots.length).toBe(2);
  const shots = anna.heardOf(ClientCmd.GAMESERVER_FISHFIREOTHER);
  expect(shots.length).toBeGreaterThan(100);
  for (const { bulletangle } of shots) expect(Math.sin((bulletangle * Math.PI) / 180)).toBeGreaterThan(0);

  const guests = ['ben', 'carl', 'dora'].map((name) => new Guest(world, name));
  expect(guests.every(({ table }) => table === anna.table)).toBe(true);
  expect(anna.heardOf(ClientCmd.GAME_LEAVE_ROOM_OTHER).length).toBeGreaterThanOrEqual(2);
});

test('the table hears from the server, and not from the packet, whose prize game is over', () => {
  const { world } = openWorld();
  const [anna, ben] = [new Guest(world, 'anna'), new Guest(world, 'ben')];
  const { SYNC_TREASURETHIEF_MUL } = ClientCmd;
  anna.ask(SYNC_TREASURETHIEF_MUL, { userId: 1, chairId: 3, fishId: '5_1' });
  const { chairId } = anna.seat;
  expect(ben.heardOf(SYNC_TREASURETHIEF_MUL)).toMatchObject([{ userId: anna.player.id, chairId, fishId: '5_1' }]);
  expect(anna.heardOf(SYNC_TREASURETHIEF_MUL)).toEqual([]);
});

test('a robot plays for its prize as long as people do, and not for a skin that breaks', () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna', 14);
  while (anna.table.seats.length < 2) {
    clock.now += SECOND;
    moveRobots(anna.table, world);
  }
  const robot = anna.table.seats.find((seat) => seat.robot)!;
  const done = (fishType: number, scoreType = ScoreType.killed) => {
    const state = {
      catchFishItem: { mainId: 5, subId: 0, fishType },
      scoreType,
      fishDeadMultiple: 500,
      fishScore: 500,
    };
    world.tell((one) => one.landed?.(robot, anna.table, [{ state, loot: [] }], world));
    return Array.from({ length: 20 }, (_, second) => {
      const { length } = anna.heardOf(ClientCmd.SYNC_TREASURETHIEF_MUL);
      vi.advanceTimersByTime(SECOND);
      return anna.heardOf(ClientCmd.SYNC_TREASURETHIEF_MUL).length > length ? [second + 1] : [];
    }).flat();
  };
  const games = living(
    [
      [808, [6]],
      [806, [14]],
      [807, [6, 12]],
    ],
    0,
  );
  for (const [boss, seconds] of games) expect(done(boss), `type ${boss}`).toEqual(seconds);
  expect(done(803, ScoreType.shieldHit)).toEqual([]);
});
