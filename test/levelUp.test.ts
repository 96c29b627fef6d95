// A new level opens its window at once, and its awards are added to the balances when it closes.
import { beforeAll, expect, test } from 'vitest';
import { ConstantVals as E } from '#core/base/ConstantVals';
import { Packs } from '#core/items/Packs';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LevelUpSourceType } from '#core/proto/enums';
import { bus } from '#engine/events';
import { probedViews } from '#engine/probe';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { LevelUpAward } from '#scenes/table/levels/LevelUpAward';
import { NewLevelAward } from '#scenes/table/levels/NewLevelAward';
import { NormalBullet } from '#scenes/table/shots/Missile';
import { tap } from './engine/stage';
import { OWN, openGame, openServices, playTable } from './helpers/gameScene';
import { line } from './helpers/outside';
import { openScene } from './helpers/scene';
import { OWN_ID } from './helpers/table';

const { GAME_SERVER_LEVEL_UP } = ClientCmd;
const { Normal_FishDie, Bomb_FishDie } = LevelUpSourceType;
// items
const GEMS = 100002;
const LOCK = 100011;
const FREEZE = 100010;
const PACK = 300005;

// types of fish
const GOLDEN = 52;

beforeAll(openServices);

/** Tells the game of a new level. The server has added the awards to the balances already. */
function rise(awards: readonly (readonly [id: number, count: number])[], more: object = {}) {
  const all = awards.map(([id, count]) => ({ id, count }));
  const tr = { uid: OWN_ID, isSelf: 1, score: 1000, toolsChange: all };
  line().tell(GAME_SERVER_LEVEL_UP, {
    ...{ userid: OWN_ID, newLevel: 5, sourceType: Normal_FishDie, awards: all, tr },
    ...more,
  });
}

const popUp = () => stage.scene!.getBelow(NewLevelAward);
const gems = () => Number((stage.scene!.findBelow(`chairId${OWN}`)!.findBelow('diamondLabel') as Label).text);
const open = () => probedViews.names!();

test('awards stand in a row, packs last, until a tap counts them in', async () => {
  await openGame(2);
  Object.assign(Packs.data, { [PACK]: { type: 7, name: '5级礼包', icon: 'icon_00' } });
  rise([
    [PACK, 1],
    [GEMS, 3],
    [LOCK, 2],
  ]);
  await playTable(0.5);
  const { nodeList, nameList, desNode } = popUp()!;
  const row = nodeList.filter(({ active }) => active).map(({ x }, i) => [x, nameList[i]!.text]);
  expect(row).toEqual([
    [-120, '3'],
    [0, '2'],
    [120, '5级礼包'],
  ]);
  expect([fireStops.any, desNode.active]).toEqual([true, false]);
  tap({ x: 300, y: 500 }); // too early: the window is still falling in
  await playTable(2);
  expect([open(), desNode.active, gems()]).toEqual([['LevelExpLayer'], true, 0]);
  tap({ x: 300, y: 500 });
  await playTable(1.5);
  expect([open(), fireStops.any, gems()]).toEqual([[], false, 3]);
});

test('the window for a new level closes by itself, or when the next one opens', async () => {
  await openGame(2);
  rise([[GEMS, 3]]);
  await playTable(2);
  expect([open(), gems()]).toEqual([['LevelExpLayer'], 0]);
  rise([[FREEZE, 2]], { newLevel: 6 });
  await playTable(2);
  expect([open(), popUp()!.nameList[0]!.text, gems()]).toEqual([['LevelExpLayer'], '2', 3]);
  await playTable(8);
  expect([open(), heldBack.amount(OWN, FREEZE)]).toEqual([[], 0]);
});

test('levels of others, and those that bring nothing, open nothing', async () => {
  await openGame(2);
  rise([[GEMS, 3]], { userid: 999 });
  rise([]);
  await playTable(0.5);
  expect([open(), heldBack.amount(OWN, GEMS)]).toEqual([[], 0]);
});

/** The player's warhead hits the only fish at the table. */
function dropWarhead() {
  const hit = {
    ...{ catchFishItem: { mainId: 1, subId: 0, fishType: GOLDEN }, scoreType: 1 },
    ...{ fishScore: 300, fishDeadMultiple: 150 },
  };
  bus.emit(E.FINISH_NORMAL_BOMB, { chairId: OWN, fishscore: 1300, gameServerFishFishState: hit } as never);
}

test('the awards of a level that a warhead brings are held back until it has hit', async () => {
  await openGame(2, [GOLDEN]);
  await playTable(4); // until the fish can be hit
  dropWarhead();
  rise([], { userid: 999, sourceType: Bomb_FishDie }); // a neighbour has reached the same level
  rise([[GEMS, 3]], { sourceType: Bomb_FishDie });
  await playTable(0.3);
  expect([!!stage.scene!.getBelow(NormalBullet), open(), gems(), PlayerData.getDiamond()]).toEqual([true, [], 0, 3]);
  for (let seconds = 0; seconds < 20 && stage.scene!.getBelow(NormalBullet); seconds++) await playTable(0.5);
  await playTable(0.8);
  expect([open(), gems()]).toEqual([['LevelExpLayer'], 0]);
});

test('a level that a warhead brings is shown although its fish has just gone', async () => {
  await openGame(2, []);
  dropWarhead();
  rise([[GEMS, 3]], { sourceType: Bomb_FishDie });
  await playTable(4);
  expect(open()).toEqual(['LevelExpLayer']);
  await playTable(8);
  expect([open(), gems()]).toEqual([[], 3]);
});

test('a player who leaves while his warhead flies has the awards of his new level', async () => {
  await openGame(2, [GOLDEN]);
  await playTable(4);
  dropWarhead();
  rise([[GEMS, 3]], { sourceType: Bomb_FishDie });
  await playTable(0.3);
  expect(heldBack.amount(OWN, GEMS)).toBe(3);
  await openScene('Hall');
  expect([open(), heldBack.amount(OWN, GEMS)]).toEqual([[], 0]);
});

test('more awards than the pop-up has room for come as a list, and fly into the seat', async () => {
  await openGame(2);
  rise([[GEMS, 3], ...[LOCK, FREEZE, 100007, 100008, 100012, 100013].map((id) => [id, 1] as const)]);
  await playTable(3.8);
  const list = stage.scene!.getBelow(LevelUpAward)!;
  expect(list.itemList).toHaveLength(7);
  list.sureBtnListener();
  await playTable(0.8);
  expect([open(), gems()]).toEqual([[], 0]);
  await playTable(0.7); // the first one has landed
  expect([gems(), heldBack.amount(OWN, FREEZE)]).toEqual([3, 0]);
});

test('the window for a new level is not shown to the next player after a logout', async () => {
  await openGame(2);
  rise([[GEMS, 3]]);
  await playTable(0.5);
  await openScene('Login');
  await playTable(5);
  expect(open()).toEqual([]);
  await openGame(2);
  rise([[FREEZE, 2]]);
  await playTable(5);
  expect([open(), popUp()!.nameList[0]!.text]).toEqual([['LevelExpLayer'], '2']);
});

test('who leaves the table before his new level could be shown reads of its awards in the hall', async () => {
  await openGame(2);
  tellPlayer('');
  await playTable(0.5);
  rise([[GEMS, 3]]);
  await playTable(0.5);
  expect(open()).toEqual(['TipsLayer_1']);
  await openScene('Hall');
  await playTable(0.5);
  expect([open(), heldBack.amount(OWN, GEMS)]).toEqual([['CongratulationsLayer'], 0]);
});
