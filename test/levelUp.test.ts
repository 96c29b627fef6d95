// The window for a new level is shown when nothing else is, and its awards are added to the balances when it closes.
import { beforeAll, expect, test, vi } from 'vitest';
import { ConstantVals as E } from '#core/base/ConstantVals';
import { Packs } from '#core/items/Packs';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LevelUpSourceType } from '#core/proto/enums';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import { probedViews } from '#engine/probe';
import { HEIGHT, stage, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { endReading } from '#scenes/table/effects/boardPlaces';
import { SOLID } from '#scenes/table/effects/places';
import { LevelNote } from '#scenes/table/levels/LevelNote';
import { LevelUpAward } from '#scenes/table/levels/LevelUpAward';
import { NewLevelAward } from '#scenes/table/levels/NewLevelAward';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { NormalBullet } from '#scenes/table/shots/Missile';
import { tap } from './engine/stage';
import { OTHER, OWN, openGame, openServices, play } from './helpers/gameScene';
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
const BOSS = 30;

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
  await play(0.8);
  expect([open(), gems()]).toEqual([[], 0]); // the coins still fly
  await play(3);
  const { nodeList, nameList, desNode } = popUp()!;
  const row = nodeList.filter(({ active }) => active).map(({ x }, i) => [x, nameList[i]!.text]);
  expect(row).toEqual([
    [-120, '3'],
    [0, '2'],
    [120, '5级礼包'],
  ]);
  expect([fireStops.any, desNode.active]).toEqual([true, false]);
  tap({ x: 300, y: 500 }); // too early: the window is still falling in
  await play(2);
  expect([open(), desNode.active, gems()]).toEqual([['LevelExpLayer'], true, 0]);
  tap({ x: 300, y: 500 });
  await play(1.5);
  expect([open(), fireStops.any, gems()]).toEqual([[], false, 3]);
});

test('the window for a new level closes by itself, and two levels at the same time share one', async () => {
  await openGame(2);
  rise([[GEMS, 3]]);
  await play(0.05);
  rise([[FREEZE, 2]], { newLevel: 6 });
  await play(5);
  expect([
    open(),
    popUp()!
      .nameList.slice(0, 2)
      .map(({ text }) => text),
  ]).toEqual([['LevelExpLayer'], ['3', '2']]);
  await play(8);
  expect([open(), gems()]).toEqual([[], 3]);
});

test('levels of others, and those that bring nothing, open nothing', async () => {
  await openGame(2);
  rise([[GEMS, 3]], { userid: 999 });
  rise([]);
  await play(0.5);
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
  await play(4); // until the fish can be hit
  dropWarhead();
  rise([], { userid: 999, sourceType: Bomb_FishDie }); // a neighbour has reached the same level
  rise([[GEMS, 3]], { sourceType: Bomb_FishDie });
  await play(0.3);
  expect([!!stage.scene!.getBelow(NormalBullet), open(), gems(), PlayerData.getDiamond()]).toEqual([true, [], 0, 3]);
  for (let seconds = 0; seconds < 20 && stage.scene!.getBelow(NormalBullet); seconds++) await play(0.5);
  await play(0.8);
  expect([open(), gems()]).toEqual([['LevelExpLayer'], 0]);
});

test('a level that a warhead brings is shown although its fish has just gone', async () => {
  await openGame(2, []);
  dropWarhead();
  rise([[GEMS, 3]], { sourceType: Bomb_FishDie });
  await play(4);
  expect(open()).toEqual(['LevelExpLayer']);
  await play(8);
  expect([open(), gems()]).toEqual([[], 3]);
});

test('a player who leaves while his warhead flies sees in the hall which level it has brought', async () => {
  await openGame(2, [GOLDEN]);
  await play(4);
  dropWarhead();
  rise([[GEMS, 3]], { sourceType: Bomb_FishDie });
  await play(0.3);
  await openScene('Hall');
  await play(5);
  expect(open()).toEqual(['LevelExpLayer']);
  await play(8);
});

test('more awards than the pop-up has room for come as a list, and fly into the seat', async () => {
  await openGame(2);
  rise([[GEMS, 3], ...[LOCK, FREEZE, 100007, 100008, 100012, 100013].map((id) => [id, 1] as const)]);
  await play(3.8);
  const list = stage.scene!.getBelow(LevelUpAward)!;
  expect(list.itemList).toHaveLength(7);
  list.sureBtnListener();
  await play(1.5);
  expect([open(), gems(), heldBack.amount(OWN, FREEZE)]).toEqual([[], 3, 0]);
});

test('while a boss swims, a new level comes on a small board and stops no shot; the window waits for one that is dying', async () => {
  await openGame(2, [BOSS]);
  const before = gems();
  rise([[GEMS, 3]]);
  await play(4.5);
  const note = () => stage.scene!.getBelow(LevelNote);
  expect([open(), !!note(), note()?.levelLabel.text, fireStops.any]).toEqual([[], true, '5', false]);
  await play(4);
  expect([!!note(), gems() - before]).toEqual([false, 3]);
  const { instance: sea } = FishLayer;
  const [boss] = sea.fishArray;
  rise([[GEMS, 3]], { newLevel: 6 });
  sea.dieAndRemoveFish(boss!, OTHER);
  await play(0.5);
  expect([boss!.live, open()]).toEqual([true, []]);
  await play(4);
  expect([boss!.live, open()]).toEqual([false, ['LevelExpLayer']]);
});

test('the awards fly home also from a board that has to make room before anybody has seen it', async () => {
  await openGame(2, [BOSS]);
  const everywhere = new Node().place({ name: SOLID });
  everywhere.setSize(WIDTH, HEIGHT);
  FishLayer.instance.effectLayer.put(everywhere.at(WIDTH / 2, HEIGHT / 2));
  const landed = vi.fn();
  bus.on(E.GOLD_RETURN_CIRCLE, landed, landed);
  rise([[GEMS, 3]]);
  await play(4.5);
  const note = stage.scene!.getBelow(LevelNote)!;
  const isSeen = note.node.live;
  endReading();
  await play(2);
  expect([isSeen, note.isValid, landed.mock.calls.length]).toEqual([false, false, 1]);
});

test('if the player leaves the table before the window for his new level has come, it comes in the hall', async () => {
  await openGame(2);
  rise([[GEMS, 3]]);
  await play(0.5);
  await openScene('Load');
  await play(5);
  expect(open()).toEqual([]);
  await openScene('Hall');
  await play(0.5);
  expect(open()).toEqual(['LevelExpLayer']);
  await play(8);
});

test('the window for a new level is not shown to the next player after a logout', async () => {
  await openGame(2);
  rise([[GEMS, 3]]);
  await play(0.5);
  await openScene('Login');
  await play(5);
  expect(open()).toEqual([]);
  await openGame(2);
  rise([[FREEZE, 2]]);
  await play(5);
  expect([open(), popUp()!.nameList[0]!.text]).toEqual([['LevelExpLayer'], '2']);
});
