// The free gun that a caught turtle brings: it fires for nothing as long as the server says, and afterwards the player has his
// cannon back, with everything that has happened to it meanwhile.
import { create } from '@bufbuild/protobuf';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { getJsonByFileName } from '#core/base/tables';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { AnswerFields } from '#core/proto/messages';
import { FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { stage, WIDTH } from '#engine/stage';
import { Label } from '#engine/text/label';
import { touches } from '#engine/touch';
import { Badge } from '#scenes/table/effects/Badge';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { Spotlight } from '#scenes/table/sea/Spotlight';
import { GatlingScorePanel } from '#scenes/table/seats/GatlingScorePanel';
import { SeatLayer } from '#scenes/table/seats/SeatLayer';
import { Bullet } from '#scenes/table/shots/Bullet';
import { BulletLayer } from '#scenes/table/shots/BulletLayer';
import { wordsOf } from '#ui';
import { errors } from '../engine/stage';
import { OTHER, OWN, openGame, openServices, play } from '../helpers/gameScene';
import { called, line, webAnswer } from '../helpers/outside';
import { seatOf, sent } from '../helpers/table';

const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER, GAMESERVER_FISHFIRE } = ClientCmd;
const { KILL_FREEBULLET_FISH, ENTERROOM_SYNC_FREEBULLET, GAMESERVER_OTHER_CHANGE_CANNON_SKIN } = ClientCmd;
const TURTLE = 210;
const SEA = { x: 500, y: 300 };
/** Seconds from the catch until the gun is there. */
const ARRIVES = 2.85;
/** Seconds for which it fires. */
const LASTS = 20;
const SKINS = { 1: { picIcon: 'p_cannon_1' }, 2: { picIcon: 'p_cannon_2' }, 3: { picIcon: 'p_cannon_3' } };

/** Lets the game load the table of skins again. The function that it returns answers that request. */
function skinsOnTheirWay() {
  void getJsonByFileName('cannon_skin_list', true);
  const call = called('loadConfForVersion');
  return () => call.reply(JSON.stringify({ tableName: 'cannon_skin_list.csv', tableText: JSON.stringify(SKINS) }));
}

beforeAll(openServices);
beforeEach(async () => {
  await skinsOnTheirWay()();
});

const cannon = (chair = OWN) => stage.scene!.getBelow(SeatLayer)!.cannonOf(chair)!;
const gatling = (chair = OWN) => cannon(chair).gatling;
const textOf = (name: string) => (stage.scene!.findBelow(name)?.findBelow('label') as Label | undefined)?.text;
const panel = (chair = OWN) => textOf(`gatlingScorePanel${chair}`);
const badge = () => stage.scene!.getBelow(Badge)?.label.text;
/** The shots that are left, as its field shows them. */
const shotsLeft = () => Number(gatling().shotsLabel.text);
/** The seconds that the countdown shows. */
const seconds = () => Math.round(Number(gatling().countDownLabel.text));

const runOf = (chairId: number, wait = 2.6, gotScore = 0) => ({
  chairId,
  beginTime: PlayerData.getServerTime() + wait * 1000,
  durationSecs: LASTS,
  gotScore,
  shotsLeft: 200,
});

/** The turtle with that id has been caught by a seat, and the server tells the run that it brings. */
function catchTurtle(mainId: number, chairId = OWN, run: ReturnType<typeof runOf> | null = runOf(chairId)) {
  const dead = create(FishStateItemSchema, { catchFishItem: { mainId, subId: 0, fishType: TURTLE }, scoreType: 1 });
  const fishscore = chairId === OWN ? PlayerData.getGold() : 500;
  const reply = { bulletId: 1, chairId, fishscore, gameServerFishFishState: [dead] };
  line().tell(chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER, reply);
  if (run) line().tell(KILL_FREEBULLET_FISH, { freeBullet: run });
}

/** Tells the game that a free shot of that seat has caught something. */
const wins = (chairId: number, drillKillScore: number) =>
  line().tell(GAMESERVER_CATCH_FISH_OTHER, { bulletId: 9, chairId, fishscore: 500, drillKillScore });

/** The kinds of all shots that are fired in a second while a finger is held down. */
async function shotsOfASecond() {
  const before = sent(GAMESERVER_FISHFIRE).length;
  touches.down(1, SEA);
  await play(1);
  touches.up(1);
  return sent(GAMESERVER_FISHFIRE)
    .slice(before)
    .map(({ bulletType }) => bulletType);
}

test('the free gun fires fast and for nothing, even with an empty purse, until its time is over', async () => {
  await openGame(1, [TURTLE], { gold: 5 });
  catchTurtle(1);
  await play(1);
  const words: string[] = [];
  stage.scene!.walk((node) => node instanceof Label && words.push(node.text));
  expect(words).toContain(wordsOf('gatling_won', [200, LASTS])); // he reads it while the turtle dies
  expect(await shotsOfASecond()).toEqual([]); // the gun is still on its way
  await play(ARRIVES - 2);
  expect([gatling().isInGatling, seconds(), shotsLeft(), panel()]).toEqual([true, LASTS, 200, '0']);
  const shots = await shotsOfASecond();
  expect(shotsLeft()).toBe(200 - shots.length);
  expect(shots.length).toBeGreaterThanOrEqual(9);
  expect([new Set(shots), PlayerData.getGold(), BulletLayer.instance.getOffsetItem().score]).toEqual([
    new Set([5]),
    5,
    0,
  ]);
  expect(gatling().bulletShell.active).toBe(true);

  await play(8.5);
  expect(gatling().countDownLabel.style).toBe(gatling().gatlingFonts[0]);
  await play(1);
  expect(gatling().countDownLabel.style).toBe(gatling().gatlingFonts[1]);
  expect(gatling().bulletShell.active).toBe(false);

  await play(LASTS - 10.5);
  expect([gatling().countDownLabel.text, fireStops.any]).toEqual(['0.0', true]);
  const told = vi.fn();
  bus.on(ConstantVals.SHOW_TORTOISE_TURNTABLE, told, told);
  // the server pays the shots that were left
  line().tell(ClientCmd.TREASURE_UPDATE_NOTIFY, { isSelf: 1, score: 905 });
  await webAnswer(ClientCmd.OWN_REQUEST, { fields: JSON.stringify({ shots: 90, rest: 900 }) });
  await play(0.3);
  expect([shotsLeft(), Number(panel())]).toEqual([90, expect.toSatisfy((one) => one > 0 && one < 900)]);
  await play(0.5);
  const left = wordsOf('gatling_rest', [90, '900']);
  const { label, restLabel } = stage.scene!.getBelow(GatlingScorePanel)!;
  expect([shotsLeft(), label.text, restLabel.text]).toEqual([90, '900', left]);
  const announced = vi.fn();
  void turns.take(announced, { giveWay: () => {} });
  expect(await shotsOfASecond()).toEqual([]); // his sum comes before his next shot
  expect(announced).not.toHaveBeenCalled(); // and before anybody else
  bus.offTarget(told);
  expect([gatling().isInGatling, panel(), told.mock.calls]).toEqual([
    false,
    undefined,
    [[OWN, 900, TURTLE, 0, left.replace('\n', ' ')]],
  ]);
  await play(5); // the sum covers the table
  expect([fireStops.any, new Set(await shotsOfASecond())]).toEqual([false, new Set([0])]);
  expect(cannon().multipleNode.active).toBe(true);
});

test('a second gun counts its own shots, even if the pay for those of the first has come late', async () => {
  await openGame(1, [TURTLE, TURTLE]);
  catchTurtle(1);
  await play(ARRIVES + LASTS + 1.5);
  expect(gatling().isInGatling).toBe(false);
  await webAnswer(ClientCmd.OWN_REQUEST, { fields: JSON.stringify({ shots: 90, rest: 900 }) });
  catchTurtle(2);
  await play(ARRIVES + 0.5);
  expect([gatling().isInGatling, shotsLeft()]).toEqual([true, 200]);
});

/** A seat has caught the fish with that id for so much gold, which is a tenth as many times the shot. */
function catchFor(mainId: number, fishType: number, fishScore: number, chairId = OWN) {
  const fish = { catchFishItem: { mainId, subId: 0, fishType }, scoreType: 1, fishScore };
  const state = create(FishStateItemSchema, { ...fish, fishDeadMultiple: fishScore / 10 });
  const reply = { bulletId: 9, chairId, fishscore: 500, drillKillScore: fishScore, gameServerFishFishState: [state] };
  line().tell(chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER, reply);
}

test('of what the free gun catches, only what is worth a shot has a sum in the sea; the counter has all', async () => {
  await openGame(1, [TURTLE, 52, 52]);
  catchTurtle(1);
  await play(ARRIVES);
  const { effectNode2 } = FishLayer.instance.effectLayer.get(EffectLayer)!;
  const sums = () => effectNode2.children.flatMap((one) => (one instanceof Label ? one.text : []));
  catchFor(2, 52, 70);
  await play(1.2);
  expect([sums(), panel()]).toEqual([[], '70']);
  catchFor(3, 52, 600);
  await play(1.2);
  expect([sums(), panel()]).toEqual([['+600'], '600']);
});

test("a neighbour's second turtle pays him gold while his gun fires, and a plate says so", async () => {
  await openGame(1, [TURTLE, TURTLE]);
  catchTurtle(1, OTHER);
  await play(ARRIVES + 5);
  catchFor(2, TURTLE, 1100, OTHER);
  await play(1.8);
  expect([gatling(OTHER).isInGatling, badge()]).toEqual([true, '1100']);
});

test('the player reads what a turtle pays that his last free shots have caught, before the sum of the gun', async () => {
  await openGame(1, [TURTLE, TURTLE]);
  catchTurtle(1);
  await play(ARRIVES + LASTS + 0.6);
  const told = vi.fn();
  bus.on(ConstantVals.SHOW_TORTOISE_TURNTABLE, told, told);
  catchFor(2, TURTLE, 2200);
  await play(1.2);
  const words: string[] = [];
  stage.scene!.walk((node) => node instanceof Label && words.push(node.text));
  expect([words.includes(wordsOf('gatling_paid', [200, '2200'])), told.mock.calls]).toEqual([true, []]);
  await play(1.2);
  bus.offTarget(told);
  expect(told.mock.calls).toEqual([[OWN, 2200, TURTLE, 1, '']]);
});

test('the counter of the free gun can be seen through while a fish worth hunting is behind it', async () => {
  await openGame(1, [TURTLE, TURTLE]);
  const other = FishLayer.instance.fishArray[1]!;
  other.get(FishTrack)!.enabled = false; // it stays where it is put
  other.at(100, 500);
  catchTurtle(1);
  await play(ARRIVES + 1);
  const { body } = stage.scene!.getBelow(GatlingScorePanel)!;
  const { x, y } = body.toWorld(0, 0);
  const opacities = [];
  for (const place of [y, y + 300]) {
    other.at(x, place);
    await play(0.8);
    opacities.push(body.children[0]!.opacity);
  }
  expect(opacities).toEqual([expect.toSatisfy((one: number) => one < 128), 255]);
});

test('who has automatic fire on when he wins the gun need not tap', async () => {
  await openGame(1, [TURTLE], { seat: { tiyanLeftBullet: 100 } });
  bus.emit(ConstantVals.AUTO_FIRE_OPEN);
  catchTurtle(1);
  await play(ARRIVES);
  expect(stage.scene!.getBelow(GatlingScorePanel)!.invitation.active).toBe(false);
  const before = sent(GAMESERVER_FISHFIRE).length;
  await play(3);
  const shots = sent(GAMESERVER_FISHFIRE).slice(before);
  expect([new Set(shots.map(({ bulletType }) => bulletType)), shots.length]).toEqual([new Set([5]), 30]);
});

test('the panel rolls to each new sum, and its badge tells the last one', async () => {
  await openGame(1, [TURTLE, TURTLE]);
  catchTurtle(1);
  catchTurtle(2, OTHER);
  await play(ARRIVES);
  wins(OTHER, 1003);
  wins(OWN, 0);
  await play(0.5);
  expect([Number(panel(OTHER)) % 100, panel(OWN)]).toEqual([0, '0']);
  await play(1);
  expect(panel(OTHER)).toBe('1003');
  wins(OTHER, 12_345_678_901);
  await play(1.25);
  expect(panel(OTHER)).toBe('123,4567,8901');
  wins(OTHER, 20_000); // for the next gun
  await play(0.5);
  expect(panel(OTHER)).toBe('123,4567,8901');
  await play(LASTS - 2.5);
  expect([panel(OTHER), panel(OWN), badge()]).toEqual([undefined, undefined, '123,4567,8901']);
});

test("what a neighbour's gun has won is told after the boss who comes as it ends", async () => {
  await openGame(1, [TURTLE]);
  catchTurtle(1, OTHER);
  await play(ARRIVES);
  wins(OTHER, 1003);
  await play(LASTS - 0.5);
  Spotlight.instance!.darken(5);
  await play(4);
  expect([panel(OTHER), badge()]).toEqual([undefined, undefined]);
  await play(2);
  expect(badge()).toBe('1003');
});

test('skins and a second gun wait for the first, and the old skin is back before them', async () => {
  const skinsArrive = skinsOnTheirWay();
  await openGame(1, [TURTLE, TURTLE], { seat: { cannonSkin: 1 } });
  const wear = (skinId: number) => line().tell(GAMESERVER_OTHER_CHANGE_CANNON_SKIN, { chairId: OWN, skinId });
  const worn: string[] = [];
  const { figure, switches } = cannon();
  bus.on(`${ConstantVals.LAZY_SWITCH_TO_GATLING}${OWN}`, () => worn.push(figure.skin), worn);
  wear(2);
  await play(0.25);
  expect([switches.finishedInit, worn]).toEqual([false, []]);
  await skinsArrive();
  await play(0.25);
  expect([switches.finishedInit, worn.splice(0)]).toEqual([true, ['wave', 'blossom']]);

  const [first, second] = [runOf(OWN), runOf(OWN, LASTS + 3)];
  catchTurtle(1, OWN, first);
  catchTurtle(2, OWN, second);
  await play(ARRIVES);
  wear(3);
  await play(5);
  expect([figure.skin, worn, fireStops.any]).toEqual(['gatling', [], false]);
  wins(OWN, 70);
  await play(LASTS - 3);
  expect([figure.skin, worn, panel(), badge()]).toEqual(['gatling', ['blossom'], '0', '70']);
  expect(new Set(await shotsOfASecond())).toEqual(new Set([5]));
  await play(LASTS + 1);
  expect([figure.skin, worn, gatling().isInGatling]).toEqual(['jade', ['blossom', 'blossom', 'jade'], false]);
  bus.offTarget(worn);
});

test('the turtle of another seat leaves the own cannon alone, whether its gun comes or not', async () => {
  await openGame(1, [TURTLE, TURTLE, TURTLE]);
  catchTurtle(1);
  await play(ARRIVES);
  catchTurtle(2, OTHER);
  await play(0.8);
  expect(badge()).toBe(wordsOf('gatling_won', [200, LASTS])); // all read who has caught it, and what that brings
  catchTurtle(3, OTHER, null); // the server knows nothing of this gun
  await play(ARRIVES);
  expect([gatling(OTHER).isInGatling, gatling(OTHER).gatling_countDown.active]).toEqual([true, false]);
  expect(await shotsOfASecond()).toContain(5);
  line().tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
  await play(0.5);
  expect([panel(OTHER), panel(), gatling().isInGatling]).toEqual([undefined, '0', true]);
});

test("when the time of the player's gun is over, its last shots find a fish before their sum is told", async () => {
  await openGame(1, [TURTLE, TURTLE]);
  const other = FishLayer.instance.fishArray[1]!;
  other.get(FishTrack)!.enabled = false;
  catchTurtle(1);
  await play(ARRIVES + LASTS - 0.5);
  const { x } = BulletLayer.instance.origin();
  other.at(WIDTH - x, 400);
  touches.down(1, { x, y: 500 }); // straight up and down, they would never meet it
  await play(0.2);
  touches.up(1);
  const hits = sent(GAMESERVER_CATCH_FISH).length;
  const flying = () => BulletLayer.instance.hasOwnBullet();
  expect(flying()).toBe(true);
  await play(1.2);
  expect([flying(), sent(GAMESERVER_CATCH_FISH).length > hits]).toEqual([false, true]);
});

test("when a neighbour's gun has gone, its last shots leave the sea, and his cannon's bounce on", async () => {
  await openGame(1, [TURTLE]);
  catchTurtle(1, OTHER);
  const fires = (bulletId: number, bulletType: number) =>
    line().tell(ClientCmd.GAMESERVER_FISHFIREOTHER, {
      ...{ charid: OTHER, bulletId, bulletType, bulletangle: 80, mainId: -1, subId: -1 },
    });
  const flying = () =>
    BulletLayer.instance.node.children.flatMap((one) => (one.active && one.get(Bullet)?.bulletId) || []);
  await play(ARRIVES + LASTS - 0.5);
  fires(7, 5);
  fires(8, 0);
  await play(1);
  expect(flying().sort()).toEqual([7, 8]);
  await play(1.5);
  expect([gatling(OTHER).isInGatling, flying()]).toEqual([false, [8]]);
});

test('without a word from the server, the own cannon fires again as before', async () => {
  await openGame(1, [TURTLE]);
  catchTurtle(1, OWN, null);
  await play(ARRIVES);
  const shots = await shotsOfASecond();
  expect([new Set(shots), shots.length]).toEqual([new Set([0]), 6]);
  await play(11); // the game asks for the gun and gets no answer
  expect(errors.splice(0)).toEqual(['打死加特林龟没收到killFreeBulletFishResp']);
});

test('a gun whose turtle nobody has seen comes all the same, and the time in the background counts', async () => {
  await openGame(1);
  line().tell(KILL_FREEBULLET_FISH, { freeBullet: runOf(OWN) });
  touches.down(1, SEA);
  await play(4.5);
  expect([gatling().isInGatling, seconds(), gatling().bulletShell.active]).toEqual([true, LASTS - 2, true]);
  touches.up(1);
  const run = runOf(OWN, -LASTS - 2);
  Object.assign(gatling(), { run }); // as if the page had been hidden until now
  bus.emit(ConstantVals.GAME_EVENT_SHOW);
  await play(0.5);
  expect([gatling().isInGatling, fireStops.any, BulletLayer.instance.isFreeBullet]).toEqual([false, false, false]);
});

test.each([
  ['that is nearly over', 5, false],
  ['with some time left', 6, true],
])('a player who sits down sees the free gun of another seat %s', async (_, left, isSeen) => {
  await openGame(1);
  const mate = seatOf(0) as AnswerFields<typeof ClientCmd.GAME_SIT_DOWN_OTHER>;
  const news = { freeBullets: runOf(0, left - LASTS, 1500) };
  line().tell(ClientCmd.GAME_SIT_DOWN_OTHER, mate);
  for (let told = 0; told < 2; told++) line().tell(ENTERROOM_SYNC_FREEBULLET, news);
  await play(0.25);
  expect([gatling(0).isInGatling, panel(0)]).toEqual([isSeen, isSeen ? '1500' : undefined]);
  await play(left + 2);
  expect(gatling(0).isInGatling).toBe(false);
});
