// Weapons that a catch has won, such as the drill: each works for its own seat and comes to an end, whether or not the server
// answers. Afterwards the player's cannon can fire, and nothing of the weapon is left.
import { create } from '@bufbuild/protobuf';
import { test as base, beforeAll, beforeEach, expect, onTestFinished, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { isKnown } from '#core/fish/looks';
import { ITEM } from '#core/items/ids';
import { heldBack } from '#core/player/heldBack';
import { GameTypeId } from '#core/player/room';
import { fireStops } from '#core/popups/fireStops';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { audio } from '#engine/audio';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { DEGREE, distance, type Point } from '#engine/geometry';
import { tooSmall } from '#engine/inHand';
import type { Node } from '#engine/node';
import { stage } from '#engine/stage';
import { Label } from '#engine/text/label';
import { touches } from '#engine/touch';
import { Aim } from '#scenes/table/bosses/Aim';
import { isPrey } from '#scenes/table/bosses/journeys';
import { ShotScore } from '#scenes/table/bosses/ShotScore';
import { badgeAt, SLOT } from '#scenes/table/effects/badges';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { tellBesideBalance } from '#scenes/table/effects/GainNumbers';
import { CENTRE } from '#scenes/table/effects/heights';
import { boxOf, CANNON_BOXES, overlaps, SOLID } from '#scenes/table/effects/places';
import { RoomInvitation } from '#scenes/table/panel/RoomInvitation';
import { StepsBehind } from '#scenes/table/StepsBack';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { FREE, Spotlight } from '#scenes/table/sea/Spotlight';
import { nameAt } from '#scenes/table/seats/playerAt';
import { SeatLayer } from '#scenes/table/seats/SeatLayer';
import { BulletLayer } from '#scenes/table/shots/BulletLayer';
import { wordsOf } from '#ui';
import { errors } from './engine/stage';
import { OTHER, OWN, openGame, openServices, play } from './helpers/gameScene';
import { line } from './helpers/outside';
import { sent } from './helpers/table';

const { GAMESERVER_FISHFIRE, GAMESERVER_FISHFIREOTHER, GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER } = ClientCmd;
const { DRILL_BULLET_REMOVE, GAME_LEAVE_ROOM_OTHER } = ClientCmd;
const SEA = { x: 500, y: 300 };
const PREY = 4;
const BOSS = 17;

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
  await openGame(room, [type, type, PREY, PREY]);
  const before = { shots: sent(GAMESERVER_FISHFIRE).length, hits: sent(GAMESERVER_CATCH_FISH).length };
  await land(chairId, 1, type, fishScore);
  return before;
}

async function land(chairId: number, mainId: number, fishType: number, fishScore: number) {
  const dead = create(FishStateItemSchema, { catchFishItem: { mainId, subId: 0, fishType }, scoreType: 1, fishScore });
  const reply = { bulletId: mainId, chairId, fishscore: 1000, gameServerFishFishState: [dead] };
  line().tell(chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER, reply);
  await play(0.1);
}

/** Waits until the weapon has loaded, which may take longer than its entrance on a busy machine. */
const loaded = (weapon: Weapon) =>
  expect.poll(() => play(0.02).then(() => isThere(weapon)), { interval: 20 }).toBe(true);

const shot = ({ bulletType }: Weapon, charid: number) => ({
  bulletId: 77,
  charid,
  bulletType,
  bulletangle: 60,
  flyMaxTime: 15,
});

function tap(at: Readonly<Point> = SEA) {
  touches.down(1, at);
  touches.up(1);
}

/** Waits until the weapon's last blow has been reported, which pays for all power that is left: the server now tells that sum. */
async function burst(ends: number, drillKillScore: number) {
  await expect.poll(() => play(0.1).then(() => sent(DRILL_BULLET_REMOVE).length)).toBe(ends + 1);
  const { bulletId } = sent(DRILL_BULLET_REMOVE).at(-1)!;
  const news = { bulletId, chairId: OWN, fishscore: 1000, drillKillScore, gameServerFishFishState: [] };
  line().tell(GAMESERVER_CATCH_FISH, news);
}

/** Checks that nothing of the weapon is left, and that the cannon can fire. */
async function expectPeace(weapon: Weapon) {
  await play(2.6);
  expect([isThere(weapon), cannon(OWN).live, fireStops.any, BulletLayer.instance.isBusy()]).toEqual([
    false,
    true,
    false,
    false,
  ]);
  expect([BulletLayer.instance.isElectricityCatching, turns.isTaken]).toEqual([false, false]);
  expect(stage.scene!.findBelow('BulletFishFire')).toBeFalsy();
  const before = sent(GAMESERVER_FISHFIRE).length;
  tap();
  await play(0.3);
  expect(sent(GAMESERVER_FISHFIRE).slice(before)).toMatchObject([{ bulletType: 0 }]);
  expect(errors).toEqual([]);
}

test('the $name is fired once, reports what it meets, and ends with its sum', async (weapon) => {
  const before = await win(weapon, OWN);
  await play(weapon.ready);
  await loaded(weapon);
  for (let i = 0; i < 3; i++) tap();
  await play(0.1);
  const shots = sent(GAMESERVER_FISHFIRE).slice(before.shots);
  expect(shots.map(({ bulletType }) => bulletType)).toEqual([weapon.bulletType]);
  line().answer(GAMESERVER_FISHFIRE, { ...shot(weapon, OWN), bulletId: shots[0]!.bulletId });
  await play(1);
  tap(); // the weapon can be fired already
  expect(turns.isCovered).toBe(true); // while the weapon is aimed, no window opens
  const prey = create(FishStateItemSchema, {
    catchFishItem: { mainId: 3, subId: 0, fishType: PREY },
    scoreType: 1,
    fishScore: 640,
  });
  const caught = { chairId: OWN, fishscore: 1000, drillKillScore: 640, gameServerFishFishState: [prey] };
  line().tell(GAMESERVER_CATCH_FISH, { bulletId: 77, ...caught });
  await play(1.5);
  expect((stage.scene!.findBelow('ShotScore')!.findBelow('label') as Label).text).toBe('640');
  const { effectNode2 } = stage.scene!.getBelow(EffectLayer)!;
  expect(effectNode2.children.filter((one) => one instanceof Label)).toEqual([]); // no second number for the same gold
  await play(weapon.lasts);
  expect(sent(GAMESERVER_FISHFIRE).slice(before.shots)).toHaveLength(1);
  expect(
    sent(GAMESERVER_CATCH_FISH)
      .slice(before.hits)
      .every(({ bulletId }) => bulletId === shots[0]!.bulletId),
  ).toBe(true);
  expect(sent(DRILL_BULLET_REMOVE).at(-1)).toMatchObject({ bulletId: shots[0]!.bulletId, chairId: OWN });
  await expectPeace(weapon);
});

base.runIf(isKnown(205))('the hammer comes down where fish are, wherever they swim', async () => {
  const hammer = WEAPONS[2];
  const before = await win(hammer, OWN);
  await loaded(hammer);
  const prey = FishLayer.instance.fishArray.filter((node) => isPrey(node));
  expect(prey.every((node) => distance(node, CENTRE) > 150)).toBe(true);
  line().answer(GAMESERVER_FISHFIRE, { ...shot(hammer, OWN), bulletId: sent(GAMESERVER_FISHFIRE).at(-1)!.bulletId });
  await play(hammer.lasts);
  expect(sent(GAMESERVER_CATCH_FISH).slice(before.hits)).toHaveLength(3);
});

base.runIf(isKnown(205))(
  'what the hammer wins is in the purse once its coins have landed, and its sum pays nothing more',
  async () => {
    const hammer = WEAPONS[2];
    const ends = sent(DRILL_BULLET_REMOVE).length;
    await win(hammer, OWN);
    await loaded(hammer);
    line().answer(GAMESERVER_FISHFIRE, { ...shot(hammer, OWN), bulletId: sent(GAMESERVER_FISHFIRE).at(-1)!.bulletId });
    const prey = { catchFishItem: { mainId: 3, subId: 0, fishType: PREY }, scoreType: 1, fishScore: 640 };
    const states = [create(FishStateItemSchema, prey)];
    const caught = { chairId: OWN, fishscore: 1000, drillKillScore: 900, gameServerFishFishState: states };
    line().tell(GAMESERVER_CATCH_FISH, { bulletId: 77, ...caught });
    const held = () => heldBack.amount(OWN, ITEM.gold);
    await play(0.2);
    expect(held()).toBe(900);
    await play(5);
    expect(held()).toBe(0);
    await burst(ends, 1160);
    const sum = () => stage.scene!.findBelow('excellentNode');
    await expect.poll(() => play(0.1).then(() => !!sum())).toBe(true);
    const words = wordsOf('weapon_blast', ['260']);
    const told: string[] = [];
    sum()!.walk((it) => void (it instanceof Label && told.push(`${it.text}`)));
    expect(told.join()).toContain(words);
    await play(9);
    expect([!!sum(), held()]).toEqual([false, 0]);
  },
);

base.runIf(isKnown(206))(
  'a finger aims the drill, which flies where its arrows have shown, also after it has bounced',
  async () => {
    const drill = WEAPONS[0];
    const { shots } = await win(drill, OWN);
    await play(drill.ready);
    await loaded(drill);
    touches.down(1, SEA);
    touches.move(1, { x: 1000, y: 400 });
    await play(0.1);
    expect(sent(GAMESERVER_FISHFIRE)).toHaveLength(shots);
    const arrows = stage
      .scene!.getBelow(Aim)!
      .arrows.filter(({ active }) => active)
      .map(({ x, y }) => ({ x, y }));
    touches.up(1);
    await play(0.1);
    const { bulletId, bulletangle } = sent(GAMESERVER_FISHFIRE)[shots]!;
    line().answer(GAMESERVER_FISHFIRE, { ...shot(drill, OWN), bulletId, bulletangle });
    await expect.poll(() => play(0.01).then(() => !!stage.scene!.findBelow('BulletFishFire'))).toBe(true);
    const flying = stage.scene!.findBelow('BulletFishFire')!;
    const flown: Point[] = [{ x: flying.x, y: flying.y }];
    for (let i = 0; i < 20; i++) {
      await play(0.1);
      flown.push({ x: flying.x, y: flying.y });
    }
    const aside = arrows.map((arrow) => Math.min(...flown.map((place) => distance(arrow, place))));
    expect(Math.max(...aside)).toBeLessThan(distance(arrows[0]!, arrows[1]!));
  },
);

base.runIf(isKnown(206))(
  "whose drill it is can be read in the open sea, even where it was caught behind the player's cannon",
  async () => {
    await openGame(1, [206]);
    const fish = FishLayer.instance.getFishByMainID(1, 0)!;
    fish.get(FishTrack)!.pause();
    fish.at(cannon(OWN).x, 110);
    await land(OTHER, 1, 206, 0);
    await play(0.8);
    const words = fish.children.find((one) => one.children.some((it) => it instanceof Label))!;
    const { x, y, width, height } = boxOf(words)!;
    expect([x > FREE.left, x + width < FREE.right, y >= FREE.bottom, y + height < FREE.top]).toEqual(
      Array(4).fill(true),
    );
  },
);

base.runIf(isKnown(206))("a neighbour's drill that still flies to his seat goes with him", async () => {
  await openGame(1, [206]);
  const fish = FishLayer.instance.getFishByMainID(1, 0)!;
  await land(OTHER, 1, 206, 0);
  await play(1);
  expect(fish.live).toBe(true);
  line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
  await play(0.1);
  expect(fish.live).toBe(false);
});

base.runIf(isKnown(206))('no number of a catch lies on the line along which a drill is aimed', async () => {
  const drill = WEAPONS[0];
  await win(drill, OWN);
  const { effectNode2 } = stage.scene!.getBelow(EffectLayer)!;
  const numbers = () => effectNode2.children.filter((one) => one instanceof Label && one.opacity === 255);
  await play(drill.ready);
  const arrows = () => stage.scene!.getBelow(Aim)!.arrows.filter(({ active }) => active);
  const { x, y } = arrows()[9]!;
  bus.emit(ConstantVals.SHOW_GOLD_NUMS, { x, y }, 5000, true, { isPlayerGold: false, payer: PREY });
  await play(0.5);
  expect(numbers()).toHaveLength(1);
  for (const number of numbers()) {
    expect(arrows().filter((arrow) => overlaps(arrow.worldBox, number.worldBox))).toEqual([]);
  }
});

/** The player wins a drill, aims and fires it; the id of its shot. */
async function fireDrill(more = {}) {
  const drill = WEAPONS[0];
  const { shots } = await win(drill, OWN);
  await play(drill.ready);
  await loaded(drill);
  tap();
  await play(0.1);
  const { bulletId } = sent(GAMESERVER_FISHFIRE)[shots]!;
  line().answer(GAMESERVER_FISHFIRE, { ...shot(drill, OWN), bulletId, ...more });
  return bulletId;
}

base.runIf(isKnown(206) && isKnown(25))('the sum of a drill leaves to a boss what his prize game tells', async () => {
  await fireDrill();
  await play(1);
  const states = [
    [PREY, 640],
    [25, 5000],
  ].map(([fishType, fishScore], i) =>
    create(FishStateItemSchema, { catchFishItem: { mainId: 3 + i, subId: 0, fishType }, scoreType: 1, fishScore }),
  );
  const caught = { chairId: OWN, fishscore: 9000, drillKillScore: 5640, gameServerFishFishState: states };
  line().tell(GAMESERVER_CATCH_FISH, { bulletId: 77, ...caught });
  await play(1.5);
  const { label, prey } = stage.scene!.findBelow('ShotScore')!.get(ShotScore)!;
  expect([label.text, prey]).toEqual(['640', 1]);
});

base.runIf(isKnown(206))(
  'what the explosion of a drill brings is told by one number, whoever has paid it, and then added to the sum',
  async () => {
    const ends = sent(DRILL_BULLET_REMOVE).length;
    const bulletId = await fireDrill({ flyMaxTime: 0.5 });
    await expect.poll(() => play(0.1).then(() => sent(DRILL_BULLET_REMOVE).length)).toBe(ends + 1);
    const states = [3, 4].map((mainId) =>
      create(FishStateItemSchema, {
        catchFishItem: { mainId, subId: 0, fishType: PREY },
        scoreType: 1,
        fishScore: 640,
      }),
    );
    const caught = { chairId: OWN, fishscore: 9000, drillKillScore: 5000, gameServerFishFishState: states };
    line().tell(GAMESERVER_CATCH_FISH, { bulletId, ...caught });
    await play(1);
    const sum = () => stage.scene!.findBelow('ShotScore')!.get(ShotScore)!.label.text;
    const { node, effectNode2 } = stage.scene!.getBelow(EffectLayer)!;
    const numbersIn = (layer: Node) => layer.children.filter((one) => one instanceof Label).map(({ text }) => text);
    expect([numbersIn(node), numbersIn(effectNode2), sum()]).toEqual([['+5000'], [], '0']);
    await play(1.4);
    expect([numbersIn(node), sum()]).toEqual([[], '5000']);
  },
);

base.runIf(isKnown(206))(
  "while the player's drill counts, no neighbour's number passes for one of its catches",
  async () => {
    await fireDrill();
    await play(0.3);
    const { effectNode2 } = stage.scene!.getBelow(EffectLayer)!;
    const numbers = async () => {
      bus.emit(ConstantVals.SHOW_GOLD_NUMS, SEA, 5000, false, { isPlayerGold: false, payer: PREY });
      await play(0.3);
      return effectNode2.children.filter((one) => one instanceof Label).length;
    };
    expect(await numbers()).toBe(0);
    bus.emit(ConstantVals.BOMB_BULLET_FIRE, OWN);
    expect(await numbers()).toBe(1);
  },
);

base.runIf(isKnown(206))(
  "the player's drill stays bright with its trail and its coins while a boss swims in, but never covers him",
  async () => {
    await fireDrill();
    await play(0.5);
    const { node } = Spotlight.instance!;
    const boss = FishLayer.instance.getFishByMainID(3, 0)!;
    Spotlight.instance!.enter(boss);
    await play(0.5);
    const flying = stage.scene!.findBelow('BulletFishFire')!;
    const { weaponNode } = stage.scene!.getBelow(EffectLayer)!;
    const [dusk] = node.children.filter((one) => ![boss, flying, weaponNode].includes(one));
    const fromBelow = [dusk, weaponNode, flying, boss].map((one) => node.children.indexOf(one!));
    expect(fromBelow).toEqual([0, 1, 2, 3]);
  },
);

test('a $name whose shot is refused gives the cannon back', async (weapon) => {
  await win(weapon, OWN);
  await play(weapon.ready);
  await loaded(weapon);
  tap();
  await play(0.1);
  const { id } = line().sent.findLast(({ code }) => code === GAMESERVER_FISHFIRE)!;
  line().tell(ClientCmd.ERROR_OR_EXCEPTION, { errorcode: 99, cmd: GAMESERVER_FISHFIRE, msg: 'no' }, id);
  await play(0.1);
  PopLayerManager.closeView(ViewConstantVals.TipsLayer_1);
  await play(10);
  await expectPeace(weapon);
});

test('a $name that nobody aims fires by itself, also while the prize game of a boss waits for it', async (weapon) => {
  await win(weapon, OWN);
  await land(OWN, 2, BOSS, 40000);
  await play(weapon.ready + 16);
  expect(sent(GAMESERVER_FISHFIRE).at(-1)).toMatchObject({ bulletType: weapon.bulletType });
});

test('the $name of another seat goes with its player, and leaves the own cannon alone', async (weapon) => {
  for (const fires of [false, true]) {
    await win(weapon, OTHER);
    if (weapon.name === 'hammer') await loaded(weapon);
    expect(fireStops.any || BulletLayer.instance.isBusy()).toBe(false);
    await play(weapon.ready);
    const reports = sent(GAMESERVER_CATCH_FISH).length;
    if (fires) line().tell(GAMESERVER_FISHFIREOTHER, shot(weapon, OTHER));
    await play(2);
    line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    await play(1);
    expect(sent(GAMESERVER_CATCH_FISH)).toHaveLength(reports);
    await expectPeace(weapon);
  }
});

test('a fish of the $name that has paid gold brings no weapon', async (weapon) => {
  await win(weapon, OWN, 500);
  await play(3);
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
  await play(0.1);
  const sums: Node[] = [];
  stage.scene!.walk((node) => void (node.name === 'ShotScore' && sums.push(node)));
  expect(sums[1]!.y - sums[0]!.y).toBeGreaterThan(sums[0]!.height);
  line().tell(GAMESERVER_FISHFIREOTHER, shot(eel, OTHER)); // his is at work when the player fires
  await play(eel.ready);
  tap();
  await play(0.1);
  line().answer(GAMESERVER_FISHFIRE, { ...shot(eel, OWN), bulletId: sent(GAMESERVER_FISHFIRE).at(-1)!.bulletId });
  await play(0.5);
  expect(sums.map(({ isValid }) => isValid)).toEqual([true, true]);
  expect(distance(sums[0]!, sums[1]!)).toBeGreaterThan(sums[0]!.height);
});

type View = Node['view'];
/** All that is drawn there, from the lowest to the topmost. What is lifted into a `layer` is drawn with that, and not at its own place. */
function drawn(view: View, layer?: View): View[] {
  if (view.parentRenderLayer && view.parentRenderLayer !== layer) return [];
  const lifted = 'renderLayerChildren' in view ? (view.renderLayerChildren as View[]) : [];
  return [view, ...lifted.flatMap((one) => drawn(one, view)), ...view.children.flatMap((one) => drawn(one, layer))];
}

test("whose a neighbour's $name is can be read on a phone, and lies before fish and coins", async (weapon) => {
  stage.resize(852, 393);
  onTestFinished(() => stage.resize(1136, 640));
  await win(weapon, OTHER);
  const words = wordsOf({ 206: 'drill_whose', 205: 'totem_whose', 211: 'eel_whose' }[weapon.type], [nameAt(OTHER)]);
  const faults = new Set<string>();
  let told = 0;
  for (let time = 0; time < 8; time += 0.25) {
    if (time === 5) line().tell(GAMESERVER_FISHFIREOTHER, shot(weapon, OTHER));
    await play(0.25);
    const order = drawn(stage.world.view);
    const [lines, others]: Node[][] = [[], []];
    stage.world.walk((node) => {
      if (node instanceof Label && node.live && node.text === words) lines!.push(node);
      if (node.get(Fish) || node.name === 'coins') others!.push(node);
    });
    told += lines!.length;
    const highest = Math.max(...others!.map(({ view }) => order.indexOf(view)));
    if (lines!.some(({ view }) => order.indexOf(view) < highest)) faults.add(`covered after ${time} s`);
    for (const one of tooSmall()) if (one.includes(words)) faults.add(one);
  }
  expect([told > 8, ...faults]).toEqual([true]);
});

base.runIf(isKnown(211)).each([0, 2, 3])(
  'the eel of neighbour %i works before the fish, beside his cannon and not in the middle, and no badge lies on it',
  async (chair) => {
    const { room, type, ready } = WEAPONS[3];
    await openGame(room, [type, PREY]);
    await land(chair, 1, type, 0);
    await play(ready);
    const eel = stage.scene!.findBelow(name(WEAPONS[3]))!;
    const { worldBox } = eel.findBelow(SOLID)!;
    const middle = { ...CENTRE, width: 0, height: 0 };
    expect([...CANNON_BOXES, middle].filter((box) => overlaps(box, worldBox))).toEqual([]);
    expect(distance(eel, badgeAt(chair))).toBeLessThan(distance(eel, CENTRE));
    expect(eel.zIndex).toBeGreaterThan(FishLayer.instance.getFishByMainID(2, 0)!.zIndex);
    bus.emit(ConstantVals.SHOW_TURNTABLE1, { x: eel.x, y: eel.y }, 1500, PREY);
    await play(0.5);
    const badge = stage.scene!.getBelow(EffectLayer)!.node.children.find((one) => one.name.startsWith(SLOT))!;
    expect(badge.children[0]!.opacity).toBe(0);
  },
);

base.runIf(isKnown(211))("a neighbour's badge leaves the sea to the player's own eel", async () => {
  await win(WEAPONS[3], OWN);
  await play(WEAPONS[3].ready);
  bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(OTHER), 1500, null, BOSS);
  await play(0.5);
  const badge = stage.scene!.getBelow(EffectLayer)!.node.children.find((one) => one.name.startsWith(SLOT))!;
  expect(badge.children[0]!.opacity).toBe(0);
});

base.runIf(isKnown(211))('on a slow device, too, no darkness covers an eel that has just been caught', async () => {
  await win(WEAPONS[3], OWN);
  await loaded(WEAPONS[3]);
  const steps = stage.scene!.findBelow(name(WEAPONS[3]))!.get(StepsBehind)!;
  const isBehind: boolean[] = [];
  for (let seconds = 0; seconds < 4; seconds += 0.5) {
    frame.step(0.5);
    isBehind.push(steps.isBehind);
  }
  expect(isBehind).not.toContain(true);
});

base.runIf(isKnown(205))('what the player has won before is gone when his hammer begins to count', async () => {
  const hammer = WEAPONS[2];
  await win(hammer, OWN);
  await loaded(hammer);
  await play(1);
  tellBesideBalance(40_000, PREY); // by a shot that was still on its way
  await play(0.5);
  const isTold = () => !!stage.scene!.findBelow('playerPanelAddLabel');
  expect(isTold()).toBe(true);
  line().tell(GAMESERVER_CATCH_FISH, { bulletId: 77, chairId: OWN, fishscore: 1000, drillKillScore: 640 });
  await play(0.1);
  expect([stage.scene!.getBelow(ShotScore)!.counter.active, isTold()]).toEqual([true, false]);
});

base.runIf(isKnown(205)).each([OWN, OTHER])('only the blows of his own hammer make fish flash (%i)', async (chair) => {
  const hammer = WEAPONS[2];
  await win(hammer, chair);
  await loaded(hammer);
  const hits = vi.spyOn(Fish.prototype, 'beAttack');
  await play(hammer.lasts);
  expect(new Set(hits.mock.calls.flat())).toEqual(new Set([chair === OWN]));
});

base.runIf(isKnown(211))('no sum counts up where lightning is aimed: it comes after the tap', async () => {
  const eel = WEAPONS[3];
  const isCounted = () => !!stage.scene!.findBelow('excellentNode')?.live;
  await win(eel, OWN);
  await play(eel.ready);
  bus.emit(ConstantVals.PLAY_EXCELLENT, 5000);
  await play(1);
  expect(isCounted()).toBe(false);
  tap();
  await play(0.5);
  expect(isCounted()).toBe(true);
});

const AIMED = [WEAPONS[0], WEAPONS[3]].filter(({ type }) => isKnown(type));
base.each(AIMED)('who aims the $name loses no time while a boss has the stage', async (weapon) => {
  const { shots } = await win(weapon, OWN);
  await play(weapon.ready + 1);
  const left = () => Number(stage.scene!.getBelow(Aim)!.timeLabel.text);
  const before = left();
  Spotlight.instance!.darken(5);
  await play(5);
  expect(before - left()).toBeLessThanOrEqual(1);
  await play(before - 1);
  expect(sent(GAMESERVER_FISHFIRE)).toHaveLength(shots);
  await play(3);
  expect(sent(GAMESERVER_FISHFIRE)).toHaveLength(shots + 1);
});

base.each(AIMED)('wherever the $name is aimed, the words that say how leave its line free', async (weapon) => {
  await win(weapon, OWN);
  await play(weapon.ready + 1);
  const { node, arrows } = stage.scene!.getBelow(Aim)!;
  const covered = () => {
    const { x, y, width, height } = boxOf(node)!;
    return arrows.filter((one) => one.active && one.x > x && one.x < x + width && one.y > y && one.y < y + height);
  };
  touches.down(1, SEA);
  for (let degrees = 0; degrees < 360; degrees += 4) {
    const way = degrees * DEGREE;
    touches.move(1, { x: CENTRE.x + 300 * Math.cos(way), y: CENTRE.y + 300 * Math.sin(way) });
    await play(0.02);
    const { y } = node;
    await play(0.02);
    expect([covered().length, node.y]).toEqual([0, y]); // nor do they jump to and fro
  }
});

base.runIf(isKnown(211))('wherever its lightning is aimed, the mouth of the eel is on the line at once', async () => {
  const eel = WEAPONS[3];
  await win(eel, OWN);
  await play(eel.ready + 1);
  const { arrows } = stage.scene!.getBelow(Aim)!;
  const coil = stage.scene!.findBelow('coil') as Node & { mouthIn(node: Node): Point };
  touches.down(1, SEA);
  for (let degrees = 0; degrees < 360; degrees += 45) {
    const way = degrees * DEGREE;
    touches.move(1, { x: CENTRE.x + 200 * Math.cos(way), y: CENTRE.y + 200 * Math.sin(way) });
    await play(0.02);
    const { x, y } = arrows[0]!;
    const length = distance(arrows[0]!, CENTRE);
    const mouth = coil.mouthIn(arrows[0]!.parent!);
    const onLine = { x: CENTRE.x + ((x - CENTRE.x) / length) * 100, y: CENTRE.y + ((y - CENTRE.y) / length) * 100 };
    expect(distance(mouth, onLine), `${degrees}°`).toBeLessThan(20);
  }
});

base.runIf(isKnown(211))(
  'lightning strikes first who is nearest to where it is aimed, then one fish after the other, but none behind the eel',
  async () => {
    const eel = WEAPONS[3];
    await openGame(eel.room, [eel.type, PREY, PREY, PREY]);
    const before = { shots: sent(GAMESERVER_FISHFIRE).length, hits: sent(GAMESERVER_CATCH_FISH).length };
    const ends = sent(DRILL_BULLET_REMOVE).length;
    await land(OWN, 1, eel.type, 0);
    await play(eel.ready);
    await loaded(eel);
    const behind = { x: CENTRE.x + 50, y: CENTRE.y + 170 }; // it rises there to hunt
    for (const [i, { x, y }] of [{ x: 250, y: 450 }, { x: 900, y: 450 }, behind].entries()) {
      const fish = FishLayer.instance.getFishByMainID(2 + i, 0)!;
      fish.get(FishTrack)!.pause();
      fish.at(x, y);
    }
    tap({ x: 250, y: 450 });
    await play(0.1);
    const { bulletId } = sent(GAMESERVER_FISHFIRE)[before.shots]!;
    line().answer(GAMESERVER_FISHFIRE, { ...shot(eel, OWN), bulletId });
    line().tell(GAMESERVER_CATCH_FISH, { bulletId, chairId: OWN, drillKillScore: 640, gameServerFishFishState: [] });
    await play(4.2);
    const struck = sent(GAMESERVER_CATCH_FISH).slice(before.hits);
    const ids = struck.map(({ catchFishItems }) => catchFishItems!.map(({ mainId }) => mainId));
    expect(ids).toEqual([[2], [2], [3], [2], [3]]); // aimed, from there on, and once around
    expect(stage.scene!.findBelow('ShotScore')!.opacity).toBe(255); // its sum stands close below it, and is never hidden by it
    await burst(ends, 900);
    await play(0.1);
    const told: string[] = [];
    stage.scene!.walk((it) => void (it instanceof Label && told.push(`${it.text}`)));
    expect(told).toContain('+260'); // at once, not only beside the whole sum
    const last = sent(DRILL_BULLET_REMOVE).at(-1)!.catchFishItems!;
    expect(last.map(({ mainId }) => mainId).sort()).toEqual([2, 3, 4]); // at the end, it finds who is near, and then who is further away
  },
);

base.runIf(isKnown(211))('the discharge falls silent when its player leaves', async () => {
  const eel = WEAPONS[3];
  const began = vi.spyOn(audio, 'playEffect').mockImplementation((_, { loop } = {}) => (loop ? 5 : 1));
  const stopped = vi.spyOn(audio, 'stopEffect');
  await win(eel, OTHER);
  await play(5);
  line().tell(GAMESERVER_FISHFIREOTHER, shot(eel, OTHER));
  await play(0.2);
  expect(began.mock.results.filter(({ value }) => value === 5)).toHaveLength(1);
  expect(stopped).not.toHaveBeenCalledWith(5);
  line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
  await play(0.2);
  expect(stopped).toHaveBeenCalledWith(5);
});

base('an invitation to another room waits until no boss has the stage', async () => {
  await openGame(1, [PREY]);
  const staged = vi.spyOn(turns, 'isStaged').mockReturnValue(true);
  line().tell(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW, { flags: [{ roomType: GameTypeId.bomb, show: true }] });
  const isInvited = async (after = 5) => {
    await play(after);
    return stage.scene!.getBelow(RoomInvitation)!.button.live;
  };
  const during = await isInvited();
  staged.mockRestore();
  expect([during, await isInvited()]).toEqual([false, true]);
  vi.spyOn(turns, 'isInTheWay').mockReturnValue(true); // who has just found it can tap it, whoever swims behind it
  expect(await isInvited(1)).toBe(true);
});
