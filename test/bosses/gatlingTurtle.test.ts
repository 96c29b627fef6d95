// The free gun that a caught turtle brings: it fires for nothing as long as the server says, and afterwards the player has his
// cannon back, with everything that has happened to it meanwhile.
import { create } from '@bufbuild/protobuf';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { getJsonByFileName } from '#core/base/tables';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { AnswerFields } from '#core/proto/messages';
import { FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { touches } from '#engine/touch';
import { Badge } from '#scenes/table/effects/Badge';
import { SeatLayer } from '#scenes/table/seats/SeatLayer';
import { BulletLayer } from '#scenes/table/shots/BulletLayer';
import { errors } from '../engine/stage';
import { OTHER, OWN, openGame, openServices, playTable } from '../helpers/gameScene';
import { called, clock, line } from '../helpers/outside';
import { seatOf, sent } from '../helpers/table';

const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER, GAMESERVER_FISHFIRE } = ClientCmd;
const { KILL_FREEBULLET_FISH, ENTERROOM_SYNC_FREEBULLET, GAMESERVER_OTHER_CHANGE_CANNON_SKIN } = ClientCmd;
const TURTLE = 210;
const SEA = { x: 500, y: 300 };
/** Seconds from the catch until the gun is there. */
const ARRIVES = 2.25;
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
/** The seconds that the countdown shows. */
const seconds = () => Math.round(Number(gatling().countDownLabel.text));

const runOf = (chairId: number, wait = 2, gotScore = 0) => ({
  chairId,
  beginTime: PlayerData.getServerTime() + wait * 1000,
  durationSecs: LASTS,
  gotScore,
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
  await playTable(1);
  touches.up(1);
  return sent(GAMESERVER_FISHFIRE)
    .slice(before)
    .map(({ bulletType }) => bulletType);
}

test('the free gun fires fast and for nothing, even with an empty purse, until its time is over', async () => {
  await openGame(1, [TURTLE], { gold: 5 });
  catchTurtle(1);
  await playTable(1);
  expect(await shotsOfASecond()).toEqual([]); // the gun is still on its way
  await playTable(ARRIVES - 2);
  expect([gatling().isInGatling, seconds(), panel()]).toEqual([true, LASTS, '000000000']);
  const shots = await shotsOfASecond();
  expect(shots.length).toBeGreaterThanOrEqual(9);
  expect([new Set(shots), PlayerData.getGold(), BulletLayer.instance.getOffsetItem().score]).toEqual([
    new Set([5]),
    5,
    0,
  ]);
  expect(gatling().bulletShell.active).toBe(true);

  await playTable(8.5);
  expect(gatling().countDownLabel.style).toBe(gatling().gatlingFonts[0]);
  await playTable(1);
  expect(gatling().countDownLabel.style).toBe(gatling().gatlingFonts[1]);
  expect(gatling().bulletShell.active).toBe(false);

  await playTable(LASTS - 10.5);
  expect([gatling().countDownLabel.text, fireStops.any]).toEqual(['0.0', true]);
  await playTable(1);
  expect([gatling().isInGatling, fireStops.any, panel()]).toEqual([false, false, undefined]);
  PlayerData.decode({ score: 1000, toolsChange: [] });
  expect(new Set(await shotsOfASecond())).toEqual(new Set([0]));
  expect(cannon().multipleNode.active).toBe(true);
});

test('the panel rolls to each new sum, and its badge tells the last one', async () => {
  await openGame(1, [TURTLE, TURTLE]);
  catchTurtle(1);
  catchTurtle(2, OTHER);
  await playTable(ARRIVES);
  wins(OTHER, 1003);
  wins(OWN, 0);
  await playTable(0.5);
  expect([Number(panel(OTHER)) % 100, panel(OWN)]).toEqual([0, '000000000']);
  await playTable(1);
  expect(panel(OTHER)).toBe('000001003');
  wins(OTHER, 12_345_678_901);
  await playTable(1.25);
  expect(panel(OTHER)).toBe('12345678901');
  wins(OTHER, 20_000); // for the next gun
  await playTable(0.5);
  expect(panel(OTHER)).toBe('12345678901');
  await playTable(LASTS - 2.5);
  expect([panel(OTHER), panel(OWN), badge()]).toEqual([undefined, undefined, '12345678901']);
});

test('skins and a second gun wait for the first, and the old skin is back before them', async () => {
  const skinsArrive = skinsOnTheirWay();
  await openGame(1, [TURTLE, TURTLE], { seat: { cannonSkin: 1 } });
  const wear = (skinId: number) => line().tell(GAMESERVER_OTHER_CHANGE_CANNON_SKIN, { chairId: OWN, skinId });
  const worn: string[] = [];
  const { figure, switches } = cannon();
  bus.on(`${ConstantVals.LAZY_SWITCH_TO_GATLING}${OWN}`, () => worn.push(figure.skin), worn);
  wear(2);
  await playTable(0.25);
  expect([switches.finishedInit, worn]).toEqual([false, []]);
  await skinsArrive();
  await playTable(0.25);
  expect([switches.finishedInit, worn.splice(0)]).toEqual([true, ['wave', 'blossom']]);

  const [first, second] = [runOf(OWN), runOf(OWN, LASTS + 3)];
  catchTurtle(1, OWN, first);
  catchTurtle(2, OWN, second);
  await playTable(ARRIVES);
  wear(3);
  await playTable(5);
  expect([figure.skin, worn, fireStops.any]).toEqual(['gatling', [], false]);
  wins(OWN, 70);
  await playTable(LASTS - 3);
  expect([figure.skin, worn, panel(), badge()]).toEqual(['gatling', ['blossom'], '000000000', '70']);
  expect(new Set(await shotsOfASecond())).toEqual(new Set([5]));
  await playTable(LASTS + 1);
  expect([figure.skin, worn, gatling().isInGatling]).toEqual(['jade', ['blossom', 'blossom', 'jade'], false]);
  bus.offTarget(worn);
});

test('the turtle of another seat leaves the own cannon alone, whether its gun comes or not', async () => {
  await openGame(1, [TURTLE, TURTLE, TURTLE]);
  catchTurtle(1);
  await playTable(ARRIVES);
  catchTurtle(2, OTHER);
  catchTurtle(3, OTHER, null); // the server knows nothing of this gun
  await playTable(ARRIVES);
  expect([gatling(OTHER).isInGatling, gatling(OTHER).gatling_countDown.active]).toEqual([true, false]);
  expect(await shotsOfASecond()).toContain(5);
  line().tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
  await playTable(0.5);
  expect([panel(OTHER), panel(), gatling().isInGatling]).toEqual([undefined, '000000000', true]);
  expect(errors.splice(0)).toEqual(['打死加特林龟没收到killFreeBulletFishResp']);
});

test('without a word from the server, the own cannon fires again as before', async () => {
  await openGame(1, [TURTLE]);
  catchTurtle(1, OWN, null);
  await playTable(ARRIVES);
  const shots = await shotsOfASecond();
  expect([new Set(shots), shots.length]).toEqual([new Set([0]), 6]);
  expect(errors.splice(0)).toEqual(['打死加特林龟没收到killFreeBulletFishResp']);
});

test('a gun whose turtle nobody has seen comes all the same, and the time in the background counts', async () => {
  await openGame(1);
  line().tell(KILL_FREEBULLET_FISH, { freeBullet: runOf(OWN) });
  touches.down(1, SEA);
  await playTable(4);
  expect([gatling().isInGatling, seconds(), gatling().bulletShell.active]).toEqual([true, LASTS - 2, true]);
  touches.up(1);
  const run = runOf(OWN, -LASTS - 2);
  Object.assign(gatling(), { run }); // as if the page had been hidden until now
  bus.emit(ConstantVals.GAME_EVENT_SHOW);
  await playTable(0.5);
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
  await playTable(0.25);
  expect([gatling(0).isInGatling, panel(0)]).toEqual([isSeen, isSeen ? '000001500' : undefined]);
  await playTable(left + 2);
  expect(gatling(0).isInGatling).toBe(false);
});

test('who wins a gun, loses his line and comes back while the page is hidden leaves no panel behind', async () => {
  await openGame(1, [TURTLE]);
  const run = runOf(OTHER);
  catchTurtle(1, OTHER, run);
  await playTable(1);
  bus.emit(APP_HIDE);
  line().tell(ClientCmd.GAME_SIT_DOWN_OTHER, seatOf(OTHER) as AnswerFields<typeof ClientCmd.GAME_SIT_DOWN_OTHER>);
  line().tell(ENTERROOM_SYNC_FREEBULLET, { freeBullets: run });
  await clock.pass((LASTS + 5) * 1000);
  bus.emit(APP_SHOW);
  await playTable(5);
  expect([gatling(OTHER).isInGatling, panel(OTHER)]).toEqual([false, undefined]);
});
