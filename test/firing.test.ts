// Shots: how they fly, what they hit, when the player's cannon can fire, and what that costs.
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import { touches } from '#engine/touch';
import type { Fish } from '#scenes/table/sea/Fish';
import { SeatCannon } from '#scenes/table/seats/SeatCannon';
import { Bullet } from '#scenes/table/shots/Bullet';
import { findHits } from '#scenes/table/shots/hitTest';
import { playFrames, tap } from './engine/stage';
import { clock, holdOutside, line } from './helpers/outside';
import { fishAt, openLine, playSeats, sent, sitDown } from './helpers/table';

const { GAMESERVER_FISHFIRE, GAMESERVER_FISHFIREOTHER, GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_SPE_FISH } = ClientCmd;
const { ERROR_OR_EXCEPTION, GAMESERVER_FISHCHANGE_CANNON, GAME_SIT_DOWN_OTHER } = ClientCmd;

beforeAll(openLine);
beforeEach(() => {
  holdOutside();
  line().sent.length = 0;
  fireStops.clear();
});

// ── flight ──

/** Fires a bullet from a point. */
async function bulletFrom(x: number, y: number, degrees: number, target?: Fish) {
  const { shots } = await sitDown();
  shots.bullets.add(0, {
    degrees,
    pos: { x, y },
    bulletId: 1,
    chairId: 1,
    isFreeBullet: false,
    isInRage: false,
    target,
  });
  return shots.node.getBelow(Bullet)!;
}

test.each([
  ['right wall', 1050, 300, 30, 150],
  ['left wall', 90, 300, 150, 30],
  ['top', 500, 560, 30, -30],
  ['bottom', 500, 80, 250, 110],
  ['top, straight up', 842, 500, 90, -90],
])('a bullet bounces off the %s at the angle at which it came', async (_, x, y, degrees, after) => {
  const bullet = await bulletFrom(x, y, degrees);
  for (let i = 0; i < 12; i++) bullet.fUpdate(1 / 60);
  expect(bullet.degrees).toBeCloseTo(after);
  expect(bullet.node.angle).toBeCloseTo(after - 90);
});

test('a bullet stays inside the sea, which is wider on wide screens', async () => {
  const bullet = await bulletFrom(400, 300, 37);
  let [left, right, low, high] = [999, 0, 999, 0];
  stage.resize(1280, 640);
  for (let i = 0; i < 3000; i++) {
    bullet.fUpdate(i % 7 ? 1 / 60 : 0.05);
    left = Math.min(left, bullet.x);
    right = Math.max(right, bullet.x);
    low = Math.min(low, bullet.y);
    high = Math.max(high, bullet.y);
  }
  stage.resize(1136, 640);
  expect([left, right, low, high].map(Math.round)).toEqual([-72, 1208, 0, 640]);
});

test('a bullet that is locked on a fish follows it, and flies on when the fish hides or dies', async () => {
  const fish = fishAt(900, 500);
  const bullet = await bulletFrom(200, 100, 170, fish);
  for (let i = 0; i < 30; i++) bullet.fUpdate(1 / 60);
  const way = Math.atan2(500 - bullet.y, 900 - bullet.x);
  expect(bullet.degrees).toBeCloseTo((way * 180) / Math.PI, 1);
  fish.node.x = -400;
  const { degrees } = bullet;
  bullet.fUpdate(1 / 60);
  fish.node.x = 900;
  bullet.fUpdate(1 / 60);
  expect([bullet.target, bullet.degrees]).toEqual([undefined, degrees]);
});

test('cannons of the higher skins fire several heads, but all alike in the energy room', async () => {
  const heads = async (roomType: number) => {
    const { shots } = await sitDown(1, roomType);
    shots.bullets.add(7, { degrees: 90, pos: SEA, bulletId: 1, chairId: 1, isFreeBullet: false, isInRage: false });
    return shots.node.getBelow(Bullet)!.bulletList.filter(({ active }) => active).length;
  };
  expect([await heads(1), await heads(13)]).toEqual([3, 1]);
  room.gameTypeId = 1;
});

// ── hits ──

test('the hit test finds what a plain search of all pairs finds', async () => {
  await sitDown();
  let seed = 5;
  const random = (size: number) => ((seed = (seed * 16807) % 2147483647) / 2147483647) * size;
  const fishes = Array.from({ length: 150 }, () => fishAt(random(1300) - 80, random(640), 20 + random(160)));
  const bullets: Bullet[] = Array.from({ length: 60 }, (_, i) =>
    Object.assign(new Bullet(), { x: random(1136), y: random(640), bulletId: i }),
  );
  bullets.forEach((bullet, i) => i % 9 || (bullet.target = fishes[i]));
  const plain: string[] = [];
  const left = [...bullets];
  for (const fish of fishes) {
    if (fish.isFishOutScreen()) continue;
    const hit = left.find(
      (bullet) =>
        (!bullet.target || bullet.target === fish) && fish.collisionDetect(bullet, 25, false, !!bullet.target),
    );
    if (!hit) continue;
    left.splice(left.indexOf(hit), 1);
    plain.push(`${hit.bulletId} ${fish.getFishId()}`);
  }
  const found: string[] = [];
  const flying = [...bullets];
  const notYet = fishAt(bullets[1]!.x, bullets[1]!.y, 90, { iActFrame: 100 });
  const nodes = [notYet, ...fishes].map(({ node }) => node);
  findHits(nodes, flying, 1, (bullet, fish) => {
    flying.splice(flying.indexOf(bullet), 1);
    found.push(`${bullet.bulletId} ${fish.getFishId()}`);
  });
  expect(plain.length).toBeGreaterThan(20);
  expect(found).toEqual(plain);
});

test('a hit ends the bullet with a net and asks for the catch; of strangers, only robots are reported', async () => {
  const { shots, fishArray } = await sitDown();
  const nets: number[] = [];
  bus.on(ConstantVals.ADD_FISH_NET, (_: unknown, __: number, skin: number) => nets.push(skin), nets);
  line().tell(GAME_SIT_DOWN_OTHER, { chairId: 0, userInfo: { userId: 50 }, cannonSkin: 3 });
  line().tell(GAME_SIT_DOWN_OTHER, { chairId: 2, userInfo: { userId: 51 }, cannonSkin: 4, isandroid: true });
  await playSeats();
  const fish = fishAt(600, 300);
  const dragon = fishAt(300, 300, 60, { iFishType: 70 });
  const small = fishAt(350, 500, 60, { iFishType: 2 });
  const dear = fishAt(700, 500, 60, { iFishType: 51 });
  fishArray.push(fish.node, dragon.node, small.node, dear.node);
  const shoot = (chairId: number, bulletId: number, x: number) => {
    const flight = { degrees: 90, pos: { x, y: 215 }, bulletId, chairId };
    shots.bullets.add(0, { ...flight, isFreeBullet: false, isInRage: false });
    playFrames(0.1);
  };
  for (const chair of [0, 1, 2]) shoot(chair, chair + 10, 600);
  const item = (one: Fish) =>
    expect.objectContaining({ mainId: one.fishData.iMainID, fishType: one.fishData.iFishType });
  expect(sent(GAMESERVER_CATCH_FISH)).toMatchObject([
    { bulletId: 11, chairId: 1, catchFishItems: [item(fish)] },
    { bulletId: 12, chairId: 2, catchFishItems: [item(fish)] },
  ]);
  expect(nets).toEqual([3, 0, 4]);
  bus.offTarget(nets);

  // the thunder dragon takes small fish along, so it is checked before them
  shoot(1, 20, 300);
  expect(sent(GAMESERVER_CATCH_SPE_FISH)).toMatchObject([
    { bulletId: 20, specialCatchFishItem: item(dragon), catchFishItems: [item(fish), item(small)] },
  ]);
  expect(sent(GAMESERVER_CATCH_FISH).at(-1)).toMatchObject({ bulletId: 20, catchFishItems: [] });
});

// ── firing ──

const SEA = { x: 500, y: 400 };

test('a tap fires at once, a finger that stays every 0.18 s, and nothing below the own horizon', async () => {
  const { seats } = await sitDown();
  tap(SEA);
  tap(SEA); // too soon
  playFrames(1 / 60);
  const flash = seats.cannonNodeOf(1)!.get(SeatCannon)!.figure.findBelow('flash');
  expect(flash!.active).toBe(true); // the muzzle flashes in the very next frame
  expect(sent(GAMESERVER_FISHFIRE)).toMatchObject([{ bulletId: 0, mainId: -1, multiple: 1, bulletx: 307 }]);
  clock.now += 500;
  touches.down(1, SEA);
  playFrames(1);
  expect(sent(GAMESERVER_FISHFIRE).length).toBe(1 + 1 + 5);
  touches.move(1, { x: 500, y: 10 });
  playFrames(1);
  expect(sent(GAMESERVER_FISHFIRE).length).toBe(7);
  touches.up(1);
});

test('on a slow machine, too, the cannon stops with the finger', async () => {
  await sitDown();
  for (let i = 0; i < 20; i++) {
    clock.now += 250;
    tap(SEA);
    touches.down(1, SEA);
    playFrames(0.25, 0.25);
  }
  touches.up(1);
  playFrames(1, 0.25);
  const fired = sent(GAMESERVER_FISHFIRE).length;
  playFrames(3, 0.25);
  expect(sent(GAMESERVER_FISHFIRE)).toHaveLength(fired);
});

test('automatic fire goes where the player has tapped, waits for pop-ups, and ends with the trial', async () => {
  const { shots } = await sitDown();
  const angles = () =>
    sent(GAMESERVER_FISHFIRE).map(({ bulletangle, bulletType }) => [Math.round(bulletangle), bulletType]);
  bus.emit(ConstantVals.AUTO_FIRE);
  fireStops.hold('somebody');
  playFrames(0.5);
  expect(angles()).toEqual([]);
  fireStops.release('somebody');
  tap({ x: 307, y: 41.6 + 200 });
  playFrames(0.19);
  tap({ x: 507, y: 41.6 + 200 });
  playFrames(0.18);
  expect(angles()).toEqual([
    [90, 7],
    [45, 7],
  ]);
  playFrames(1); // the player has used both trial shots of automatic fire
  expect([angles().length, shots.input.isAutoFire, GameUtil.instance.isInAutoFire]).toEqual([2, false, false]);
});

test('shots cost what the server says: refused ones nothing, answers that come twice nothing more', async () => {
  const { shots } = await sitDown();
  const fire = (times: number) => {
    for (let i = 0; i < times; i++) {
      shots.touchAndFire(SEA);
      playFrames(1 / 60);
    }
  };
  const state = () => [PlayerData.getGold(), shots.getOffsetItem().score];
  fire(3);
  expect(state()).toEqual([1000, 30]);
  const [first, second, third] = line().sent.filter(({ code }) => code === GAMESERVER_FISHFIRE);
  const answer = { charid: 1, bulletId: 0, fishscore: 990 };
  line().tell(GAMESERVER_FISHFIRE, answer, first!.id);
  line().tell(ERROR_OR_EXCEPTION, { errorcode: 99, cmd: GAMESERVER_FISHFIRE, msg: 'no' }, second!.id);
  await playSeats();
  expect(state()).toEqual([990, 10]);
  line().tell(GAMESERVER_FISHFIRE, { ...answer, bulletId: 2, fishscore: 980 }, third!.id);
  line().tell(GAMESERVER_FISHFIRE, answer, first!.id);
  await playSeats();
  expect(state()).toEqual([980, 0]);

  // shots on their way have been paid already; if no answer ever comes, they cost nothing
  PlayerData.decode({ score: 25, toolsChange: [] });
  fire(4);
  expect(state()).toEqual([25, 20]);
  await clock.pass(12_000);
  expect(state()).toEqual([25, 0]);

  // also the shots that a single slow frame has fired
  PlayerData.decode({ score: 10, toolsChange: [] });
  for (let i = 0; i < 3; i++) shots.touchAndFire(SEA);
  playFrames(0.1);
  expect(state()).toEqual([10, 10]);
});

test('when the gold is not enough for a shot, the game asks once for a lower multiple, and the cannon can fire after any answer', async () => {
  const { shots } = await sitDown();
  PlayerData.decode({ score: 5, toolsChange: [] });
  for (let i = 0; i < 5; i++) shots.touchAndFire(SEA);
  const changes = () => sent(GAMESERVER_FISHCHANGE_CANNON);
  expect(changes()).toMatchObject([{ addCannon: false, isAutoChange: true }]);
  const { id } = line().sent.at(-1)!;
  line().tell(ERROR_OR_EXCEPTION, { errorcode: 99, cmd: GAMESERVER_FISHCHANGE_CANNON, msg: 'no' }, id);
  await playSeats();
  shots.touchAndFire(SEA);
  expect(changes().length).toBe(2);
  line().answer(GAMESERVER_FISHCHANGE_CANNON, { issucc: true, chartid: 1, cannon: 2 });
  await playSeats();
  shots.touchAndFire(SEA);
  playFrames(1 / 60);
  expect([GameUtil.instance.myChairInfo!.nowCannoon, shots.getOffsetItem().score]).toEqual([2, 2]);
});

test('a multiple that is not unlocked does not fire, until it is', async () => {
  const { shots } = await sitDown();
  PlayerData.decode({ unlockedCannon: 5 });
  tap(SEA);
  shots.touchAndFire(SEA);
  playFrames(0.1);
  expect(sent(GAMESERVER_FISHFIRE)).toEqual([]);
  PlayerData.decode({ unlockedCannon: 10 });
  clock.now += 500;
  tap(SEA);
  playFrames(0.1);
  expect(sent(GAMESERVER_FISHFIRE).length).toBe(1);
});

test('the last bullet of a contest ends it, once', async () => {
  const { shots, fishArray } = await sitDown(1, 9);
  fishArray.push(fishAt(500, 400).node);
  PlayerData.setUserInfoByChairId(1, { bulletCount: 2 });
  for (let i = 0; i < 4; i++) {
    shots.touchAndFire(SEA);
    playFrames(1 / 60);
  }
  line().answer(GAMESERVER_FISHFIRE, { charid: 1, bulletCount: 1 }); // the server has heard of one of two shots
  await playSeats();
  shots.touchAndFire(SEA);
  playFrames(1 / 60);
  expect([sent(GAMESERVER_FISHFIRE).length, shots.getOffsetItem().score]).toEqual([2, 0]);
  const results = () => line().commands.filter((cmd) => cmd === ClientCmd.GAME_ARENA_RESULT).length;
  expect(results()).toBe(0);
  playFrames(0.6);
  expect(results()).toBe(1);
  room.gameTypeId = 1;
});

test('shots of the others come from their seats, turned for those across the table, one by one', async () => {
  const { shots } = await sitDown(2);
  for (const chairId of [0, 3]) line().tell(GAME_SIT_DOWN_OTHER, { chairId, userInfo: { userId: 60 + chairId } });
  await playSeats();
  const turned: number[] = [];
  bus.on(`${ConstantVals.UPDATE_BATTERY_DEG}0`, (angle: number) => turned.push(angle), turned);
  for (const bulletId of [1, 2, 3])
    line().tell(GAMESERVER_FISHFIREOTHER, { charid: 0, bulletId, bulletangle: 60, mainId: -1 });
  line().tell(GAMESERVER_FISHFIREOTHER, { charid: 3, bulletId: 9, bulletangle: 60, mainId: -1 });
  await playSeats(0.2);
  const flying = () => [...shots.node.children].map((node) => node.get(Bullet)!).filter(({ node }) => node.active);
  const seen = flying().map(({ chairId, bulletId, degrees }) => [chairId, bulletId, Math.round(degrees)]);
  expect(seen).toEqual([
    [0, 3, -120], // the newest shot, from the upper edge
    [3, 9, 60],
  ]);
  expect(turned).toEqual([-30]);
  bus.emit(ConstantVals.REMOVE_BULLET_BY_ID, 2, 0); // this shot has hit something before it was shown
  await playSeats(0.4);
  expect(flying().map(({ bulletId }) => bulletId)).toEqual([3, 9, 1]);
  bus.offTarget(turned);
});
