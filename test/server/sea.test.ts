import { expect, onTestFinished, test, vi } from 'vitest';
import { LOOKS } from '#core/fish/looks';
import { BUTTONS_REACH } from '#core/fish/openField';
import { BULLETS_POS } from '#core/fish/seats';
import { isBoss, isSpecial } from '#core/fish/species';
import { tracksFor } from '#core/fish/tracks/index';
import { ARENAS } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { distance, HEIGHT, WIDTH } from '#engine/geometry';
import { KILLED, SHIELD_HIT } from '#server/core/caught';
import { COUNTED, PAYS_SHOTS, PLANS } from '#server/sea/plan';
import { moveRobots } from '#server/sea/robots';
import { Sea, seaOf } from '#server/sea/sea';
import { Shoal } from '#server/sea/shoal';
import { Guest, openWorld } from '../helpers/gameServer';
import { living } from '../helpers/living';

const SECOND = 1000;
/** Frames from the news of a boss until he is there. */
const COMES = 80;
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
  const third = () => sea.swimmers.find(({ subId }) => subId === 3);
  while (!third()) sea.step(20);
  const group = sea.swimmers.filter(({ mainId }) => mainId === third()!.mainId);
  for (const fish of group) if (fish.subId === 1 || fish.subId === 3) sea.strike(fish, true);
  const before = sea.frame;
  sea.freeze(100);
  sea.step(40);
  sea.freeze(100);
  const shoal = sea.sync().syncFisItemProtos.find(({ fishItemProto }) => fishItemProto.iMainID === group[0]!.mainId);
  expect(shoal).toMatchObject({ status: 0b101, pushFrame: before, pushEndFrame: before + 140 });
});

test('an hour of every room: busy, no number twice, special fish now and then, and one boss at a time that goes again', () => {
  const { world } = openWorld();
  for (const room of Object.keys(PLANS).map(Number)) {
    const sea = new Sea(room, world);
    const seen = new Set<number>();
    const bosses = new Map<number, number>();
    const counts: number[] = [];
    let specials = 0;
    let [deserted, longest, fought] = [0, 0, false];
    let announced = Number.NEGATIVE_INFINITY;
    sea.tell = (cmd, fields) => {
      if (cmd === GAMESERVER_FISHARRAY_COMING) announced = Number.NEGATIVE_INFINITY; // frames begin again
      for (const { iMainID = 0, iFishType = 0 } of (fields && 'fishItemProtos' in fields && fields.fishItemProtos) ||
        []) {
        expect(seen.has(iMainID)).toBe(false);
        if (isSpecial(iFishType)) {
          specials++;
          expect(fought, `${iFishType} beside a boss`).toBe(false);
        }
        if (isBoss(iFishType)) {
          announced = sea.frame;
          const beside = sea.swimmers.filter((fish) => isSpecial(fish.fishType) && sea.whereabouts(fish, COMES));
          expect(beside, `beside ${iFishType}, who is just coming`).toEqual([]);
        }
        const crosses = PLANS[room]!.golden.includes(iFishType) && sea.frame < announced + 100;
        expect(crosses, `${iFishType} before a boss that is just coming`).toBe(false);
        seen.add(iMainID);
      }
    };
    for (let second = 0; second < 3600; second++) {
      sea.step(20);
      const here = sea.swimmers.filter(({ fishType }) => isBoss(fishType));
      expect(here.length).toBeLessThan(2);
      fought = here.length > 0;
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
    expect(specials, `room ${room}`).toBeGreaterThan(ARENAS.includes(room) ? 2 : 8); // a match has no time for many
    if (PLANS[room]!.bosses.length) expect(bosses.size).toBeGreaterThan(15);
    expect(Math.max(0, ...bosses.values())).toBeLessThan(120);
  }
});

test('good shots hardly ever find the middle of the sea empty, nor too many fish at once after that', () => {
  const { world } = openWorld();
  const sea = new Sea(2, world);
  let [empty, crowded] = [0, 0];
  for (let half = 0; half < 2400; half++) {
    sea.step(10);
    const here = sea.swimmers.filter((fish) => sea.whereabouts(fish));
    if (here.length > 60) crowded++;
    const isMiddle = ({ x, y }: { x: number; y: number }) =>
      Math.abs(x - WIDTH / 2) < WIDTH / 5 && Math.abs(y - HEIGHT / 2) < HEIGHT / 3;
    if (here.filter((fish) => isMiddle(sea.whereabouts(fish)!)).length < 2) empty++;
    const prey = here.filter(({ fishType }) => !isBoss(fishType));
    if (prey.length) sea.strike(world.pick(prey), true);
  }
  expect(empty / 2400).toBeLessThan(0.04);
  expect(crowded / 2400).toBeLessThan(0.01);
});

test('a boss waits until a player has fired the shots that he has won', () => {
  const sea = new Sea(4, openWorld().world);
  const hasBoss = () => sea.swimmers.some(({ fishType }) => isBoss(fishType));
  const fishType = Number(Object.keys(PAYS_SHOTS)[0]);
  for (let second = 0; second < 100; second++) {
    if (second % 5 === 0) sea.strike({ ...sea.swimmers[0]!, fishType }, true);
    sea.step(20);
    expect(hasBoss()).toBe(false);
  }
  for (let second = 0; second < 60 && !hasBoss(); second++) sea.step(20); // a special fish may still be there
  expect(hasBoss()).toBe(true);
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

test('robots fire at the boss more than at all others together, and still at others', () => {
  const { world, clock } = openWorld({ boss: 803 });
  const anna = new Guest(world, 'anna', 13);
  const shots = () => anna.heardOf(ClientCmd.GAMESERVER_FISHFIREOTHER);
  let [fired, atBoss] = [0, 0];
  for (let i = 0; i < 6000; i++) {
    clock.now += SECOND / 10;
    const sea = seaOf(anna.table, world);
    const [boss] = sea.swimmers.filter(({ fishType }) => fishType === 803);
    const place = boss && sea.whereabouts(boss, 8); // robots aim so many frames ahead
    const { length } = shots();
    moveRobots(anna.table, world);
    if (!place) continue;
    for (const { charid, bulletangle } of shots().slice(length)) {
      const { x, y } = BULLETS_POS[charid]!;
      fired++;
      // whatever the seat: along that line, one way or the other
      const across = Math.atan2(place.y - y, place.x - x) - (bulletangle * Math.PI) / 180;
      if (Math.abs(Math.sin(across)) < 0.001) atBoss++;
    }
  }
  expect(fired).toBeGreaterThan(300);
  expect(atBoss / fired).toBeGreaterThan(0.5);
  expect(atBoss / fired).toBeLessThan(0.8);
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
  const done = (fishType: number, scoreType = KILLED) => {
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
  expect(done(803, SHIELD_HIT)).toEqual([]);
});

test('great fish and bosses can be told apart: they rarely cover each other, no two golden ones are alike, and none stays behind a cannon; schools seldom do, nor do they merge', () => {
  const sea = new Sea(2, openWorld().world);
  const seconds = 40 * 60;
  const formations = 70 * 20; // frames after a tide
  const isGolden = ({ fishType }: { fishType: number }) => PLANS[2]!.golden.includes(fishType);
  let [covered, alike, behind] = [0, 0, 0];
  let [schooling, hidden, merged] = [0, 0, 0];
  for (let second = 0; second < seconds; second++) {
    sea.step(20);
    if (sea.frame < formations) continue;
    const large = sea.swimmers.flatMap((fish) => {
      const { size } = LOOKS[fish.fishType]!;
      const place = size >= 105 && fish.start <= sea.frame && sea.whereabouts(fish);
      return place ? [{ ...place, size, fishType: fish.fishType }] : [];
    });
    const here = sea.swimmers.flatMap((fish) => {
      const place = fish.start <= sea.frame && sea.whereabouts(fish);
      return place ? [{ ...place, size: LOOKS[fish.fishType]!.size, mainId: fish.mainId }] : [];
    });
    for (const place of here) {
      const { size, mainId } = place;
      if (size < 60 || size >= 105) continue;
      schooling++;
      if (here.some((one) => one.mainId !== mainId && distance(one, place) < 0.22 * (one.size + size))) merged++;
      if (BULLETS_POS.some((seat) => distance(place, seat) < size)) hidden++;
    }
    type Large = (typeof large)[0];
    const some = (is: (a: Large, b: Large) => boolean) =>
      large.some((one, i) => large.slice(0, i).some((other) => is(one, other)));
    // so near, they cover each other by a third
    if (some((a, b) => distance(a, b) < 0.22 * (a.size + b.size))) covered++;
    if (some((a, b) => isGolden(a) && a.fishType === b.fishType)) alike++;
    if (large.some((one) => BULLETS_POS.some((seat) => distance(one, seat) < one.size / 2))) behind++;
  }
  expect(covered / seconds).toBeLessThan(0.01);
  expect(alike / seconds).toBeLessThan(0.03);
  expect(behind / seconds).toBeLessThan(0.01);
  expect(hidden / schooling).toBeLessThan(0.045);
  expect(merged / schooling).toBeLessThan(0.08);
});

test('whoever is to catch certain fish sees some within a few seconds', () => {
  const sea = new Sea(4, openWorld().world);
  for (const { comers } of PLANS[4]!.smallCompany.slice(0, 2)) {
    for (const { type } of comers) {
      const isSeen = () => sea.swimmers.some((fish) => fish.fishType === type && sea.whereabouts(fish));
      for (let second = 0; second < 5 && !isSeen(); second++) {
        sea.invite(type, 1);
        sea.step(20);
      }
      expect(isSeen(), `type ${type}`).toBe(true);
    }
  }
});

test('of some who have come to be caught together, each is seen by itself', () => {
  const LANTERNFISH = 61;
  const { size } = LOOKS[LANTERNFISH]!;
  let [seen, hidden] = [0, 0];
  // in one sea alone, chance weighs as much as what this protects
  for (const seed of [1, 2, 3, 4]) {
    const sea = new Sea(12, openWorld({ seed }).world);
    for (let second = 0; second < 900; second++) {
      sea.invite(LANTERNFISH, 3);
      sea.step(20);
      const there = sea.swimmers.flatMap((fish) => (fish.fishType === LANTERNFISH && sea.whereabouts(fish)) || []);
      seen += there.length;
      hidden += there.filter((one) => there.some((other) => other !== one && distance(one, other) < 0.6 * size)).length;
    }
  }
  expect(seen).toBeGreaterThan(7200);
  expect(hidden / seen).toBeLessThan(0.015);
});

test('a boss with a countdown is still seen whole when it ends', () => {
  for (const iFishType of COUNTED) {
    for (const iTrackOrScriptID of tracksFor(iFishType)) {
      const { record, members } = new Shoal({ iMainID: 1, iFishType, iTrackOrScriptID, iActFrame: 0 });
      const { x, y } = members[0]!.at(record.lifeTime * 20 - 1)!;
      const half = LOOKS[iFishType]!.size / 2;
      const isWhole = Math.abs(x - WIDTH / 2) < WIDTH / 2 - BUTTONS_REACH - half && y > half && y < HEIGHT - half;
      expect(isWhole, `type ${iFishType} on ${iTrackOrScriptID}`).toBe(true);
    }
  }
});

test.each(living([['the dragon king', 17, 3]] as const))(
  'when %s has sent all away, the sea fills from all sides instead of in one heap',
  (_, boss, room) => {
    let hidden = 0;
    let all = 0;
    for (let seed = 1; seed <= 15; seed++) {
      const sea = new Sea(room, openWorld({ seed }).world, boss);
      const here = () =>
        sea.swimmers.flatMap((fish) => {
          const place = fish.fishType !== boss && fish.start <= sea.frame && sea.whereabouts(fish);
          return place ? [{ ...place, mainId: fish.mainId, size: LOOKS[fish.fishType]!.size }] : [];
        });
      const before = here().length;
      for (let i = 0; i < 60 && here().length > before / 4; i++) sea.step(10);
      sea.step(120);
      const there = here();
      const isNear = (a: (typeof there)[0], b: (typeof there)[0]) =>
        a.mainId !== b.mainId && distance(a, b) < 0.35 * (a.size + b.size);
      hidden += there.filter((one) => there.some((other) => isNear(one, other))).length;
      all += there.length;
    }
    expect(hidden / all).toBeLessThan(0.3);
  },
);
