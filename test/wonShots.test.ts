// Weapons that a catch has won, such as the drill: each works for its own seat and comes to an end, whether or not the server
// answers. Afterwards the player's cannon can fire, and nothing of the weapon is left.
import { create } from '@bufbuild/protobuf';
import { test as base, beforeAll, beforeEach, expect, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { isKnown } from '#core/fish/looks';
import { LoginManager } from '#core/player/LoginManager';
import { fireStops } from '#core/popups/fireStops';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { audio } from '#engine/audio';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { touches } from '#engine/touch';
import { CENTRE } from '#scenes/table/effects/heights';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { FishUtil } from '#scenes/table/sea/FishUtil';
import { SeatLayer } from '#scenes/table/seats/SeatLayer';
import { BulletLayer } from '#scenes/table/shots/BulletLayer';
import { errors } from './engine/stage';
import { catchBoss } from './helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, playTable } from './helpers/gameScene';
import { clock, line } from './helpers/outside';
import { sent } from './helpers/table';

const { GAMESERVER_FISHFIRE, GAMESERVER_FISHFIREOTHER, GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER } = ClientCmd;
const { DRILL_BULLET_REMOVE, GAME_LEAVE_ROOM_OTHER } = ClientCmd;
const SEA = { x: 500, y: 300 };
const PREY = 4;

/**
 * For each weapon: its fish, a room, the kind of its shots, the seconds until the player can aim, and the seconds until it is
 * over.
 */
const WEAPONS = [
  { name: 'drill', type: 206, room: 1, bulletType: 3, ready: 4, lasts: 22 },
  { name: 'drill of the glacier', type: 206, room: 14, bulletType: 3, ready: 4, lasts: 22 },
  { name: 'hammer', type: 205, room: 14, bulletType: 4, ready: 0.2, lasts: 9 },
  { name: 'chain of lightning', type: 211, room: 1, bulletType: 6, ready: 4.6, lasts: 32 },
] as const;
type Weapon = (typeof WEAPONS)[number];
const test = base.each(WEAPONS.filter(({ type }) => isKnown(type)));

beforeAll(openServices);
beforeEach(() => void errors.splice(0));

const name = ({ type }: Weapon) =>
  ({ 206: 'DrillCannon', 205: 'TotemFishCatchFish', 211: 'ElectricityCatchFish' })[type];
const cannon = (chair: number) => stage.scene!.getBelow(SeatLayer)!.cannonOf(chair)!.node;
const isThere = (weapon: Weapon) => !!stage.scene!.findBelow(name(weapon))?.live;

/**
 * Lets a seat catch the fish, and get its weapon or the gold that it is worth. Returns how many shots and hits had been sent
 * before.
 */
async function win({ type, room }: Weapon, chairId: number, fishScore = 0) {
  await openGame(room, [type, type, PREY, PREY, PREY]);
  const dead = create(FishStateItemSchema, {
    catchFishItem: { mainId: 1, subId: 0, fishType: type },
    scoreType: 1,
    fishScore,
  });
  const reply = { bulletId: 1, chairId, fishscore: 1000, gameServerFishFishState: [dead] };
  const before = { shots: sent(GAMESERVER_FISHFIRE).length, hits: sent(GAMESERVER_CATCH_FISH).length };
  line().tell(chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER, reply);
  await playTable(0.1);
  return before;
}

/** Waits until the weapon has loaded, which may take longer than its entrance on a busy machine. */
const loaded = (weapon: Weapon) =>
  expect.poll(() => playTable(0.02).then(() => isThere(weapon)), { interval: 20 }).toBe(true);

const shot = ({ bulletType }: Weapon, charid: number) => ({
  bulletId: 77,
  charid,
  bulletType,
  bulletangle: 60,
  flyMaxTime: 15,
});

function tap() {
  touches.down(1, SEA);
  touches.up(1);
}

/** Checks that nothing of the weapon is left, and that the cannon can fire. */
async function expectPeace(weapon: Weapon) {
  await playTable(2.6);
  expect([isThere(weapon), cannon(OWN).live, fireStops.any, BulletLayer.instance.isBusy()]).toEqual([
    false,
    true,
    false,
    false,
  ]);
  expect(BulletLayer.instance.isElectricityCatching).toBe(false);
  expect(stage.scene!.findBelow('BulletFishFire')).toBeFalsy();
  const before = sent(GAMESERVER_FISHFIRE).length;
  tap();
  await playTable(0.3);
  expect(sent(GAMESERVER_FISHFIRE).slice(before)).toMatchObject([{ bulletType: 0 }]);
  expect(errors).toEqual([]);
}

test('the $name is fired once, reports what it meets, and ends with its sum', async (weapon) => {
  const before = await win(weapon, OWN);
  await playTable(weapon.ready);
  await loaded(weapon);
  for (let i = 0; i < 3; i++) tap();
  await playTable(0.1);
  const shots = sent(GAMESERVER_FISHFIRE).slice(before.shots);
  expect(shots.map(({ bulletType }) => bulletType)).toEqual([weapon.bulletType]);
  line().answer(GAMESERVER_FISHFIRE, { ...shot(weapon, OWN), bulletId: shots[0]!.bulletId });
  for (const node of FishLayer.instance.fishArray) {
    node.get(FishTrack)!.enabled = false;
    node.at(CENTRE.x, CENTRE.y); // where the hammer strikes, and the lightning begins
  }
  await playTable(1);
  tap(); // the weapon can be fired already
  const prey = create(FishStateItemSchema, {
    catchFishItem: { mainId: 3, subId: 0, fishType: PREY },
    scoreType: 1,
    fishScore: 640,
  });
  const caught = { chairId: OWN, fishscore: 1000, drillKillScore: 640, gameServerFishFishState: [prey] };
  line().tell(GAMESERVER_CATCH_FISH, { bulletId: 77, ...caught });
  await playTable(1.5);
  expect((stage.scene!.findBelow('ShotScore')!.findBelow('label') as Label).text).toBe('640');
  await playTable(weapon.lasts);
  expect(sent(GAMESERVER_FISHFIRE).slice(before.shots)).toHaveLength(1);
  const hits = sent(GAMESERVER_CATCH_FISH).slice(before.hits);
  expect(hits.every(({ bulletId }) => bulletId === shots[0]!.bulletId)).toBe(true);
  // only a drill names several fish at once
  if (weapon.type !== 206) expect(hits.filter(({ catchFishItems: { length } }) => length !== 1)).toEqual([]);
  expect(sent(DRILL_BULLET_REMOVE).at(-1)).toMatchObject({ bulletId: shots[0]!.bulletId, chairId: OWN });
  await expectPeace(weapon);
});

base.runIf(isKnown(206))('the drill flies where the player has tapped', async () => {
  const drill = WEAPONS[0];
  const { shots } = await win(drill, OWN);
  await playTable(drill.ready);
  await loaded(drill);
  tap();
  await playTable(0.1);
  const way = FishUtil.getFireDegree(SEA, BulletLayer.instance.origin());
  expect(sent(GAMESERVER_FISHFIRE)[shots]!.bulletangle).toBeCloseTo(way, 3);
});

test('a $name whose shot is refused gives the cannon back', async (weapon) => {
  await win(weapon, OWN);
  await playTable(weapon.ready);
  await loaded(weapon);
  tap();
  await playTable(0.1);
  const { id } = line().sent.findLast(({ code }) => code === GAMESERVER_FISHFIRE)!;
  line().tell(ClientCmd.ERROR_OR_EXCEPTION, { errorcode: 99, cmd: GAMESERVER_FISHFIRE, msg: 'no' }, id);
  await playTable(0.1);
  PopLayerManager.closeView(ViewConstantVals.TipsLayer_1);
  await playTable(10);
  await expectPeace(weapon);
});

test('a $name that nobody aims fires by itself', async (weapon) => {
  await win(weapon, OWN);
  await playTable(weapon.ready + 12);
  expect(sent(GAMESERVER_FISHFIRE).at(-1)).toMatchObject({ bulletType: weapon.bulletType });
});

test('the $name of another seat goes with its player, and only the hammer stops the own cannon', async (weapon) => {
  for (const fires of [false, true]) {
    await win(weapon, OTHER);
    if (weapon.name === 'hammer') await loaded(weapon);
    expect(fireStops.any || BulletLayer.instance.isBusy()).toBe(weapon.name === 'hammer');
    await playTable(weapon.ready);
    const reports = sent(GAMESERVER_CATCH_FISH).length;
    if (fires) line().tell(GAMESERVER_FISHFIREOTHER, shot(weapon, OTHER));
    await playTable(2);
    line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    await playTable(1);
    expect(sent(GAMESERVER_CATCH_FISH)).toHaveLength(reports);
    await expectPeace(weapon);
  }
});

test('a fish of the $name that has paid gold brings no weapon', async (weapon) => {
  await win(weapon, OWN, 500);
  await playTable(3);
  await expectPeace(weapon);
});

base.runIf(isKnown(211))('two seats of one side can read what their lightning wins', async () => {
  const eel = WEAPONS[3];
  await win(eel, OWN);
  const dead = create(FishStateItemSchema, {
    catchFishItem: { mainId: 2, subId: 0, fishType: eel.type },
    scoreType: 1,
  });
  line().tell(GAMESERVER_CATCH_FISH_OTHER, { bulletId: 2, chairId: OTHER, gameServerFishFishState: [dead] });
  await playTable(4);
  const sums: Node[] = [];
  stage.scene!.walk((node) => void (node.name === 'ShotScore' && sums.push(node)));
  expect(sums[1]!.y - sums[0]!.y).toBeGreaterThan(sums[0]!.height);
});

base.runIf(isKnown(211))(
  'lightning that a neighbour fires while the page is hidden strikes when it is back',
  async () => {
    const eel = WEAPONS[3];
    const heard = vi.spyOn(audio, 'playEffect');
    const hums = () => heard.mock.calls.filter(([, how]) => how?.loop).length;
    await win(eel, OTHER);
    await playTable(5);
    LoginManager.isBackground = true;
    line().tell(GAMESERVER_FISHFIREOTHER, shot(eel, OTHER));
    await playTable(10);
    expect(hums()).toBe(0);
    LoginManager.isBackground = false;
    bus.emit(ConstantVals.GAME_EVENT_SHOW);
    await playTable(10);
    expect(hums()).toBe(1);
  },
);

base.runIf(isKnown(211))('the discharge falls silent when its player leaves', async () => {
  const eel = WEAPONS[3];
  const began = vi.spyOn(audio, 'playEffect').mockImplementation((_, { loop } = {}) => (loop ? 5 : 1));
  const stopped = vi.spyOn(audio, 'stopEffect');
  await win(eel, OTHER);
  await playTable(5);
  line().tell(GAMESERVER_FISHFIREOTHER, shot(eel, OTHER));
  await playTable(10);
  expect(began.mock.results.filter(({ value }) => value === 5)).toHaveLength(1);
  expect(stopped).not.toHaveBeenCalledWith(5);
  line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
  await playTable(0.2);
  expect(stopped).toHaveBeenCalledWith(5);
});

base.runIf(isKnown(205)).each([
  ['waits for the end of his prize game', [807, 205]],
  ['strikes', [PREY, 205]],
])('a hammer of a neighbour that %s as the page is hidden does not stop the own cannon later', async (_, types) => {
  await openGame(14, types);
  if (types[0] === 807) catchBoss(807, 14, OTHER);
  const dead = create(FishStateItemSchema, {
    catchFishItem: { mainId: 2, subId: 0, fishType: 205 },
    scoreType: 1,
  });
  line().tell(GAMESERVER_CATCH_FISH_OTHER, { bulletId: 2, chairId: OTHER, gameServerFishFishState: [dead] });
  await playTable(1);
  bus.emit(APP_HIDE);
  for (let game = 0; game < 2; game++) {
    line().tell(ClientCmd.SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId: '1_0' });
  }
  await clock.pass(15_000);
  bus.emit(APP_SHOW);
  frame.step(15);
  await playTable(3);
  expect(fireStops.any).toBe(false);
});
