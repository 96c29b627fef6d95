// The buttons and drawers over the sea: each room and seat has its own, and the player can always leave.

import { create } from '@bufbuild/protobuf';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { BARS_REACH, BUTTONS_REACH } from '#core/fish/openField';
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId, room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { decodeRequest } from '#core/proto/messages';
import { FishStateItemSchema, SkillListRespSchema } from '#core/proto/schema';
import * as changeScene from '#core/session/changeScene';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { pressKey } from '#engine/keys';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { probedViews } from '#engine/probe';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { touches } from '#engine/touch';
import { GrowthTasksGame } from '#features/tasks/GrowthTasksGame';
import { NewTaskConf, setTasks } from '#features/tasks/NewTaskConf';
import { openTasks } from '#features/tasks/openTasks';
import { sendHome } from '#scenes/table/bosses/winWithWarheads';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { gamesAt } from '#scenes/table/effects/Prize';
import { overlaps } from '#scenes/table/effects/places';
import { AutoFire } from '#scenes/table/panel/AutoFire';
import { BtnPanel } from '#scenes/table/panel/BtnPanel';
import { guests, openFromTable } from '#scenes/table/panel/panelButtons';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { NormalTask } from '#scenes/table/taskBar/NormalTask';
import { CANNON_TABLE, SECONDARY_CANNON_TABLE } from '#server/tables/cannons';
import { SKILLS as ALL_SKILLS } from '#server/tables/skills';
import { TASK_TABLE } from '#server/tables/tasks';
import { CustomBtn } from '#ui';
import { Hint } from '#ui/table';
import { tap } from './engine/stage';
import { catchBoss } from './helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, play } from './helpers/gameScene';
import { called, calls, line, webAnswer } from './helpers/outside';
import { switchOff } from './helpers/scene';
import { sent } from './helpers/table';

const { DRAW_INFO, GAMESERVER_CATCH_FISH, GAMESERVER_BOMB_FISH, GAMESERVER_UNLOCK_CANNON_LIST } = ClientCmd;
const { GAME_TASK_ACCEPT, GAME_LEAVE_ROOM, GAMESERVER_FISHFIRE, WEB_TASK_LIST, WEB_TASK_STATUS } = ClientCmd;
const { QUERY_MATCH_INFO, GAME_MATCH_INFO_LIST, BOMBBOSS_SYNC_FLAGSHOW } = ClientCmd;

/** A place where no button is. */
const SEA = { x: 500, y: 400 };

/** Stands for the parts that other features put into the drawers. */
class Widget extends Component {
  show = vi.fn(() => 0);
  fold = vi.fn();
}
const widget = async () => ({ default: prefab(Widget, () => ({ node: new Node() })) });

/** The skills as the server lists them: the first in the list is crazy fire, and room 3 has no freeze. */
const SKILLS = create(SkillListRespSchema, {
  items: ['103', '102', '101', '104', '105', '110'].map((id, sort) => ({
    id,
    sort,
    hiddenPoses: id === '102' ? '3,9' : '',
  })),
});

/** Waits for a table of the game to be loaded, and hands it out like the server. */
async function know(name: string, table: object, asked: Promise<unknown>) {
  const answer = { tableName: `${name}.csv`, tableText: JSON.stringify(table) };
  await called('loadConfForVersion').reply(JSON.stringify(answer));
  await asked;
}

beforeAll(async () => {
  await openServices();
  await know('cannon_list', CANNON_TABLE, PlayerData.getNextLockedCannonJson());
  await know('secondary_cannon_conf', SECONDARY_CANNON_TABLE, PlayerData.getNextLockedSecondaryCannonJson());
  const { LotteryLayer, newTaskLayer } = ViewConstantVals;
  const paths = [guests.awardUpdate, guests.NextCannon, LotteryLayer.path, newTaskLayer.path];
  resources.mount(Object.fromEntries(paths.map((path) => [`resources/${path}.ts`, widget])));
});

beforeEach(() => {
  PlayerData.setGuideData({ id: -1 });
  switchOff();
  room.skillData = SKILLS;
});

const panel = () => stage.scene!.getBelow(BtnPanel)!;
const find = (name: string) => panel().node.findBelow(name)!;
const press = (name: string) => tap(find(name));
/** Taps the handle of the lower bar, which hangs below its node. */
function pressFold() {
  const { x, y } = find('bottomBackBtn').toWorld(0, -25);
  tap({ x, y });
}

const items = (counts: Record<number, number>) =>
  PlayerData.decode({
    score: 1000,
    toolsChange: Object.entries(counts).map(([id, count]) => ({ id: Number(id), count })),
  });

async function open(roomType: number, seat = {}) {
  await openGame(roomType, [], { seat });
  await play(2); // until then, no drawer opens by itself
  return panel();
}

// ── what there is ──

const SIDES = ['buyBtn', 'freeBtn', 'giftNode', 'firstChargeNode', 'unlockBtn', 'buildNode', 'button_lottery'];
const OF_ROOMS = ['batteryGiftNode', 'conversionNode', 'btn_integralShop', 'integralRank'];

const LEFT = ['buyBtn', 'freeBtn', 'giftNode', 'firstChargeNode'];

test.each<[string, roomType: number, cannon: number, shown: string[]]>([
  ['a classic room', 2, 100, [...LEFT, 'unlockBtn', 'button_lottery', 'batteryGiftNode']],
  [
    'a classic room, with a cannon from the forge',
    4,
    3000,
    [...LEFT, 'buildNode', 'button_lottery', 'batteryGiftNode'],
  ],
  ['a contest', 10, 3000, ['buyBtn', 'firstChargeNode']],
  ['the bomb room', 12, 3000, [...LEFT, 'button_lottery']],
  ['the energy room', 13, 100, ['buyBtn', 'firstChargeNode', 'buildNode', 'conversionNode']],
  ['the glacier', 14, 100, [...LEFT, 'unlockBtn', 'button_lottery', 'btn_integralShop']],
  ['the tribal war', 15, 3000, [...LEFT, 'buildNode', 'button_lottery', 'integralRank']],
])('the buttons of %s', async (_, roomType, unlockedCannon, shown) => {
  await open(roomType);
  PlayerData.decode({ unlockedCannon });
  await play(3);
  expect([...SIDES, ...OF_ROOMS].filter((name) => find(name).live)).toEqual(shown);
});

test.each([2, 12, 13, 14, 15])(
  'in room %i, a draw is only announced beside its button, and not for long',
  async (type) => {
    await open(type);
    bus.emit(ConstantVals.ENOUGH_LOTTERY, true);
    const [{ content }, button] = [panel().lottery, find('button_lottery')];
    const seen: number[] = [];
    for (let i = 0; i < 60; i++) {
      await play(0.25);
      if (content.live) seen.push(Math.abs(content.toWorld(0, 0).y - button.toWorld(0, 0).y));
    }
    expect([seen.length > 8, seen.length < 16]).toEqual([button.live, true]);
    expect(Math.max(0, ...seen)).toBeLessThan(20);
  },
);

/** How far a button reaches into the part of the sea that belongs to the fish. */
function reachIn({ worldBox: { x, y, width, height } }: Node) {
  const places = [0, 0.25, 0.5, 0.75, 1].flatMap((i) =>
    [0, 0.5, 1].map((j) => [x + i * width, y + j * height] as const),
  );
  const depth = ([x, y]: readonly [number, number]) =>
    Math.min(x - BUTTONS_REACH, 1136 - BUTTONS_REACH - x, y - BARS_REACH, 640 - BARS_REACH - y);
  return Math.max(...places.map(depth));
}

test('the controls leave the open field to the fish', async () => {
  await open(2);
  pressFold();
  await play(1);
  const seats = [OWN, OTHER].map((chair) => stage.scene!.findBelow(`chairId${chair}`)!.findBelow('goldLabel')!.parent!);
  const shown = [...LEFT, 'unlockBtn', 'button_lottery', 'batteryGiftNode', 'autoFireNode', 'button_bullet']
    .map(find)
    .filter((it) => it.live);
  expect(shown.length).toBeGreaterThan(6);
  for (const node of [...shown, ...seats]) expect([node.name, reachIn(node) <= 1]).toEqual([node.name, true]);
});

test('switches and the first purchase take buttons away, and the rest closes up', async () => {
  switchOff(22, 37);
  await open(2);
  const unfolded = () => ['sevenGift', 'taskNode', 'dailyGift', 'growthGift'].filter((name) => find(name).live);
  press('freeBtn');
  expect(unfolded()).toEqual(['sevenGift']);
  press('giftNode'); // the other group of gifts folds, since there is room for only one
  expect(unfolded()).toEqual(['dailyGift']);
  press('giftNode');
  expect(unfolded()).toEqual([]);
  expect(find('firstChargeNode').live).toBe(true);
  PlayerData.decode({ IsFirstRecharge: true });
  await play(0.1);
  expect(find('firstChargeNode').live).toBe(false);
});

test('in the novice room, buttons come with the tour, and it unfolds the bar to point at a skill', async () => {
  const steps: number[] = [];
  bus.on(ConstantVals.GUIDE_EVENT, ({ id }: { id: number }) => steps.push(id), steps);
  const shown = () => ['unlockBtn', 'batteryGiftNode', 'button_lottery'].filter((name) => find(name).live);
  PlayerData.setGuideData({ id: 5 });
  await open(1);
  await play(1);
  expect(shown()).toEqual([]);
  pressFold();
  items({ 100013: 1 });
  PlayerData.setGuideData({ id: 12 });
  expect([steps, find('bottomNode').height, shown()]).toEqual([[12], 153, ['unlockBtn', 'batteryGiftNode']]);
  PlayerData.setGuideData({ id: 14 });
  bus.emit(ConstantVals.CAN_GET_AWARD, true);
  expect([steps, shown()]).toEqual([
    [12, 14],
    ['unlockBtn', 'batteryGiftNode', 'button_lottery'],
  ]);
  await play(8); // during the tour, the drawer stays open until the player taps it
  expect(panel().lottery.node.x).toBe(240);
  bus.offTarget(steps);
});

test('buttons tell their names after the tour, and for as long as a finger asks for them', async () => {
  await open(2);
  const seen = (name: string) => find(name).get(Hint)!.label.parent!.opacity > 200;
  const names = () => ['buyBtn', 'button_bullet'].map(seen);
  expect(names()).toEqual([false, false]);
  bus.emit('SHOW_NAMES');
  await play(1);
  expect(names()).toEqual([true, false]);
  await play(6);
  expect(names()).toEqual([false, false]);
  pressFold(); // the skills have folded, since nobody shoots
  for (const [finger, name] of ['buyBtn', 'button_bullet'].entries()) touches.down(finger, find(name).toWorld(0, 0));
  await play(1);
  expect(names()).toEqual([true, true]);
  touches.cancelAll();
  await play(0.5);
  expect(names()).toEqual([false, false]);
});

// ── the bar ──

/** What stands in the lower and in the upper row, from left to right. */
function rows() {
  const { autoFireNode, skills, freeBottomNode } = panel().bar;
  const all = Object.entries({ auto: autoFireNode, ...skills, warheads: freeBottomNode });
  const row = (height: number) => all.filter(([, { y }]) => y === height).sort(([, a], [, b]) => a.x - b.x);
  return [0, 72].map((height) => row(height).map(([name]) => name));
}

test.each([
  ['left', 1, 2, ['auto', '103', '102', '101'], ['104', '105', '110', 'warheads']],
  ['right', 0, 2, ['101', '102', '103', 'auto'], ['warheads', '110', '105', '104']],
  ['left, without freeze', 1, 3, ['auto', '103', '101', '104'], ['105', '110', '102', 'warheads']],
])('the bar begins at the own cannon: %s', async (_, chairId, roomType, ...expected) => {
  await open(roomType, { chairId });
  expect(rows()).toEqual(expected);
});

test('the first shot folds the bar, and no later one does anything to it', async () => {
  await open(2);
  const { bar, bulletPanel } = panel();
  const news: boolean[] = [];
  bus.on(ConstantVals.CHANGE_GATLING_SCORE_PANEL_Y, (isUp: boolean) => news.push(isUp), news);
  press('button_bullet');
  const looks = () => [bar.bottomNode.height, bar.skills[110].live, bar.skills[101].live, bulletPanel.active];
  expect(looks()).toEqual([153, true, true, true]);
  tap(SEA);
  expect(looks()).toEqual([82, false, true, false]);
  pressFold();
  tap(SEA);
  expect([looks(), news]).toEqual([
    [153, true, true, false],
    [false, true],
  ]);
  bus.offTarget(news);
});

test("a contest has no warheads, and doesn't offer any", async () => {
  room.skillData = create(SkillListRespSchema, { items: [...ALL_SKILLS] });
  const offered = async (roomType: number) => {
    const table = await open(roomType);
    table.bulletBtnClick();
    return [table.bar.warheadMask.active, table.bulletPanel.active];
  };
  expect([await offered(10), await offered(2)]).toEqual([
    [true, false],
    [false, true],
  ]);
});

const CARD = { timeOfNoble: 4 };
const RED = ['#ff6a55'];

test.each<
  [string, on: boolean, player: object, shots: number, look: number, free: boolean, words?: string, red?: true]
>([
  ['a card', false, CARD, 0, 0, false, '4天'],
  ['a card that ends soon', false, { timeOfNoble: 3 }, 0, 0, false, '3天', true],
  ['a card, firing', true, CARD, 0, 0, false],
  ['a trial', false, {}, 100, 1, true],
  ['a trial, firing', true, {}, 50, 1, false, '02:30'],
  ['a trial that ends soon, firing', true, {}, 20, 1, false, '01:00', true],
  ['nothing left', false, {}, -1, 0, false],
])('automatic fire with %s', async (_, isOn, player, tiyanLeftBullet, look, free, words, isRed) => {
  await open(2, { tiyanLeftBullet, tiyanMaxBullet: 100 });
  PlayerData.decode({ timeOfNoble: 0, ...player });
  GameUtil.instance.isInAutoFire = isOn;
  bus.emit(ConstantVals.REFRESH_AUTOFIRE);
  const { autoFireLight, lightSprite, lightPictures, freeNode, timeNode, timeLabel } = panel().node.getBelow(AutoFire)!;
  expect([autoFireLight.active, lightPictures.indexOf(lightSprite.picture), freeNode.active, timeNode.active]).toEqual([
    isOn,
    look,
    free,
    !!words,
  ]);
  if (words) expect([timeLabel.text, String(timeLabel.style.fill) === String(RED)]).toEqual([words, !!isRed]);
});

test('trial shots are counted down by the server, and never up', async () => {
  await open(2, { tiyanLeftBullet: 50, tiyanMaxBullet: 100 });
  const left = () => GameUtil.instance.myChairInfo!.tiyanLeftBullet;
  for (const [bulletType, tiyanLeftBullet, expected] of [
    [7, 60, 50],
    [0, 10, 50],
    [7, 40, 40],
  ] as const) {
    line().tell(GAMESERVER_FISHFIRE, { bulletType, tiyanLeftBullet });
    await play(0.1);
    expect(left()).toBe(expected);
  }
});

test('at midnight, the trial of automatic fire is whole again, and the card has a day less', async () => {
  await open(2, { tiyanLeftBullet: 0, tiyanMaxBullet: 100 });
  PlayerData.decode({ timeOfNoble: 1 });
  line().tell(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints: [] });
  await play(0.1);
  webAnswer(ClientCmd.USER_PROFILE_DISPLAY, { userScore: 1000, timeOfNoble: 0 });
  await play(0.1);
  const { freeNode, timeNode } = panel().node.getBelow(AutoFire)!;
  expect([GameUtil.instance.myChairInfo!.tiyanLeftBullet, freeNode.active, timeNode.active]).toEqual([
    100,
    true,
    false,
  ]);
});

// ── tasks ──

test.each([
  ['the tasks of the day', '', 'MR', false],
  ['the growth task that a banner has told of', 'CZ_10001', 'CZ', true],
])('the task window opens with %s', async (_, taskId, moduleId, isGrowth) => {
  await open(2);
  const views = vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);
  openTasks(taskId);
  const list = { queryTask: [{ moduleId: 'MR' }, { moduleId: 'CZ' }] };
  await webAnswer(WEB_TASK_LIST, list);
  await play(0.1);
  expect(decodeRequest(WEB_TASK_STATUS, called(`${WEB_TASK_STATUS}`).options!.body as Uint8Array)).toMatchObject({
    moduleId,
  });
  await webAnswer(WEB_TASK_STATUS, { webTaskStatus: [] });
  await play(0.1);
  const [[view, handed] = []] = views.mock.calls;
  expect(view).toBe(ViewConstantVals.newTaskLayer);
  expect(await handed).toMatchObject({ tabs: list.queryTask, isGrowth, taskId });
});

test.each([
  ['the contest for all players', 9, QUERY_MATCH_INFO, 1],
  ['the contest for the great prize', 10, QUERY_MATCH_INFO, 2],
  ['any other room', 2, GAME_MATCH_INFO_LIST, undefined],
] as const)('in %s, the right contests are asked for', async (_, roomType, cmd, type) => {
  await open(roomType);
  openFromTable('arenaBtnListener');
  await play(0.1);
  const { url, options } = calls.at(-1)!;
  expect(url).toContain(`/${cmd}`);
  if (type) expect(decodeRequest(QUERY_MATCH_INFO, options!.body as Uint8Array)).toMatchObject({ type });
});

// ── the drawers ──

test('the prize pool comes out when a draw is ready, and goes back by itself; a touch leads to the draw', async () => {
  await open(2);
  const { lottery } = panel();
  expect(sent(DRAW_INFO)).not.toEqual([]);
  const views = vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);
  bus.emit(ConstantVals.ENOUGH_LOTTERY, true);
  bus.emit(ConstantVals.CAN_GET_AWARD, true);
  await play(1);
  expect([lottery.node.x, lottery.lotteryLabel.live]).toEqual([240, true]);
  tap(lottery.content); // the pool's content isn't known yet, so the game asks for it
  await play(1);
  expect([views.mock.calls, lottery.node.x, lottery.content.active]).toEqual([[], 461, false]);

  line().tell(DRAW_INFO, { value: 100, killBonusFish: 3, fishCount: 5 });
  await play(0.1);
  const bonus = create(FishStateItemSchema, { addToDrawPool: 20, catchFishItem: { fishType: 87 } });
  const plain = create(FishStateItemSchema);
  PlayerData.setGuideData({ id: 12 }); // before the tour explains bonus fish, they add gold to the pool but don't count
  line().tell(GAMESERVER_CATCH_FISH, { chairId: OWN, gameServerFishFishState: [bonus] });
  await play(0.1);
  PlayerData.setGuideData({ id: -1 });
  line().tell(GAMESERVER_CATCH_FISH, { chairId: OWN, gameServerFishFishState: [bonus, plain] });
  for (const chairId of [OWN, OTHER]) line().tell(GAMESERVER_BOMB_FISH, { chairId, gameServerFishFishState: bonus });
  await play(1.5);
  expect(stage.scene!.getBelow(BtnPanel)!.drawMark.active).toBe(true); // also when the drawer has closed
  press('button_lottery');
  await play(0.5);
  tap(lottery.content);
  expect(views.mock.calls[0]).toMatchObject([
    ViewConstantVals.LotteryLayer,
    { refreshData: { value: 160, killBonusFish: 5 } },
  ]);
  press('button_lottery');
  await play(5);
  expect(lottery.node.x).toBe(240);
  await play(1);
  expect(lottery.node.x).toBe(461);
});

test('of a whole shoal that counts for a draw, one face of each kind flies to the button', async () => {
  await open(2);
  const sea = FishLayer.instance.effectLayer.get(EffectLayer)!.effectNode2; // there, numbers lie before them
  const before = sea.children.length;
  const bonus = [15, 15, 15, 87].map((fishType, mainId) =>
    create(FishStateItemSchema, { addToDrawPool: 20, catchFishItem: { mainId, fishType } }),
  );
  line().tell(GAMESERVER_CATCH_FISH, { chairId: OWN, gameServerFishFishState: bonus });
  await play(0.1);
  expect(sea.children.length - before).toBe(2);
});

test('a player who is firing shoots the fish behind an open drawer; one tap opens it when he has stopped', async () => {
  await open(2);
  const views = vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);
  line().tell(DRAW_INFO, { value: 100, killBonusFish: 5, fishCount: 5 });
  press('button_lottery');
  await play(1);
  const { content } = panel().lottery;
  line().sent.length = 0;
  tap(SEA);
  for (let i = 0; i < 4; i++) {
    await play(0.4);
    tap(content);
  }
  expect([sent(GAMESERVER_FISHFIRE).length, views.mock.calls]).toEqual([4, []]);
  await play(0.7);
  tap(content);
  expect(views).toHaveBeenCalledOnce();
});

test('a player who is firing shoots the great fish behind a button; one tap opens it when he has stopped', async () => {
  await open(2);
  const views = vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);
  const behind = vi.spyOn(FishLayer.instance, 'isCoveredBy').mockReturnValue(true);
  await play(1);
  line().sent.length = 0;
  tap(SEA);
  await play(0.4);
  press('buyBtn');
  await play(0.1);
  expect([sent(GAMESERVER_FISHFIRE).length, views.mock.calls]).toEqual([2, []]);
  await play(0.7);
  press('buyBtn');
  expect(views).toHaveBeenCalledOnce();
  behind.mockRestore();
});

test('a drawer that he has opened closes when his weapon goes to work, and the taps of his last shots open none', async () => {
  await open(2);
  const { content } = panel().lottery;
  press('button_lottery');
  await play(1);
  expect(content.live).toBe(true);
  tap(SEA);
  const ends = turns.takeScreen();
  await play(0.5);
  expect(content.live).toBe(false);
  press('button_lottery');
  await play(0.7);
  expect(content.live).toBe(false);
  press('button_lottery'); // this one is meant
  await play(0.5);
  expect(content.live).toBe(true);
  ends();
});

test('a player who is firing does not unfold an invitation that has come under his finger', async () => {
  await open(2);
  line().tell(BOMBBOSS_SYNC_FLAGSHOW, { flags: [{ roomType: GameTypeId.bomb, show: true }] });
  await play(5);
  const [button, sign] = [find('warheadRoom'), find('btn_goNow')];
  expect(button.live).toBe(true);
  tap(SEA);
  for (let i = 0; i < 3; i++) {
    await play(0.4);
    tap(button);
  }
  expect(sign.live).toBe(false);
  await play(0.7);
  tap(button);
  expect(sign.live).toBe(true);
});

test('one thing at a time asks for a tap, and each has its turn', async () => {
  await open(2);
  setTasks(TASK_TABLE);
  line().tell(GAME_TASK_ACCEPT, {
    taskId: 'a',
    ShowType: 1,
    notice: '{0}',
    totalVal: 1,
    awards: [{ id: 100001, count: 9 }],
  });
  line().tell(ClientCmd.GAME_TASK_STATUS, { taskId: 'a', count: 1, status: 1 });
  bus.emit(ConstantVals.ENOUGH_LOTTERY, true);
  await PopLayerManager.showGrowthTasksGame([NewTaskConf.data.CZ_10001]);
  const banner = PopLayerManager.isGrowthTasksGameExists()!.get(GrowthTasksGame)!;
  const task = stage.scene!.getBelow(NormalTask)!;
  const asks = {
    hand: () => task.handNode.live,
    drawer: () => panel().lottery.content.live,
    banner: () => banner.isValid && banner.touchNode.live,
  };
  const seen = new Set<string>();
  for (let i = 0; i < 120; i++) {
    await play(0.25);
    const now = Object.entries(asks).flatMap(([name, isSeen]) => (isSeen() ? name : []));
    expect(now.length, now.join()).toBeLessThan(2);
    for (const name of now) seen.add(name);
  }
  expect([...seen].sort()).toEqual(Object.keys(asks).sort());
});

test('the reward on the button of the tasks makes way for fish as the button does', async () => {
  await open(2);
  setTasks(TASK_TABLE);
  await PopLayerManager.showGrowthTasksGame([NewTaskConf.data.CZ_10001]);
  const banner = PopLayerManager.isGrowthTasksGameExists()!.get(GrowthTasksGame)!;
  while (!banner.touchNode.live) await play(0.1);
  const button = find('freeBtn');
  button.opacity = 120;
  button.get(CustomBtn)!.takes = () => false;
  await play(0.1);
  tap(banner.touchNode);
  expect([banner.touchNode.opacity, banner.isValid]).toEqual([120, true]);
  button.get(CustomBtn)!.takes = () => true;
  tap(banner.touchNode);
  expect(banner.isValid).toBe(false);
});

test('a ready draw is told though the neighbour beside the drawer plays on; his game is hidden meanwhile', async () => {
  const [dragonKing, upperRight] = [17, 3];
  await openGame(3, [dragonKing]);
  catchBoss(dragonKing, 3, upperRight);
  await play(12);
  const game = stage.scene!.findBelow(gamesAt(upperRight))!;
  bus.emit(ConstantVals.ENOUGH_LOTTERY, true);
  const seen: unknown[] = [];
  for (const seconds of [2, 3.5, 4]) {
    await play(seconds);
    seen.push([panel().lottery.lotteryLabel.live, game.opacity]);
  }
  expect(seen).toEqual([
    [false, 255],
    [true, 0],
    [false, 255],
  ]);
});

test('the next cannon stays out as a tag for as long as the player can pay for it, and unfolds at a tap', async () => {
  await open(2);
  const { unlock } = panel();
  const steps = [
    { num: 200, costDiamond: 80, status: 1 },
    { num: 300, costDiamond: 90 },
  ];
  items({ 100002: 79 });
  line().tell(GAMESERVER_UNLOCK_CANNON_LIST, { items: steps });
  await play(1);
  expect(unlock.node.x).toBe(61);
  items({ 100002: 80 });
  await play(2);
  const tag = unlock.content.width;
  expect(unlock.node.x).toBe(-160);
  press('unlockBtn');
  await play(1);
  expect([unlock.node.x, unlock.content.width > 2 * tag]).toEqual([-160, true]);
  tap(unlock.content); // the touch leads to help, since no cannon has been unlocked
  await play(0.5);
  expect([(unlock.guest.it as Widget).show.mock.calls.length, unlock.node.x]).toEqual([1, 61]);
  items({ 100002: 80 });
  await play(6);
  items({ 100002: 10 });
  await play(0.5);
  expect(unlock.node.x).toBe(61);
});

test('the next cannon leaves when the player has a weapon in the sea, and stays away whatever he earns meanwhile', async () => {
  await open(2);
  const { unlock } = panel();
  items({ 100002: 80 });
  line().tell(GAMESERVER_UNLOCK_CANNON_LIST, { items: [{ num: 200, costDiamond: 80, status: 1 }] });
  await play(1);
  expect(unlock.node.x).toBe(-160);
  const weaponGone = turns.takeScreen(0);
  for (let earned = 81; earned < 90; earned++) {
    await play(0.1);
    items({ 100002: earned });
  }
  expect(unlock.node.x).toBe(61);
  weaponGone();
  await play(1);
  expect(unlock.node.x).toBe(-160);
});

// ── the way out ──

const views = () => probedViews.names();

test.each(['answers', 'is silent', 'has ended his match'])(
  'from the menu to the hall, though the server %s',
  async (what) => {
    const go = vi.spyOn(changeScene, 'gotoScene').mockResolvedValue();
    await open(2);
    GameUtil.instance.netClose = what === 'has ended his match';
    line().sent.length = 0;
    expect(find('exitBtn').live).toBe(false);
    press('handleBtn');
    press('exitBtn');
    await play(0.5);
    expect([views(), find('menuPanelNode').active, sent(GAME_LEAVE_ROOM)]).toEqual([['TipsLayer_1'], false, []]);
    tap(stage.scene!.findBelow('btnSure')!);
    await play(0.5);
    expect([sent(GAME_LEAVE_ROOM).length, GameUtil.instance.netClose, go.mock.calls]).toEqual([1, true, []]);
    if (what !== 'is silent') line().answer(GAME_LEAVE_ROOM, {});
    await play(what === 'is silent' ? 11 : 0.1);
    expect(go.mock.calls).toEqual([['Hall']]);
  },
);

test('the back key asks once, with the menu closed; who stays has his menu back', async () => {
  vi.stubGlobal('navigator', { userAgent: 'Linux; Android 14' });
  await open(2);
  line().sent.length = 0;
  press('handleBtn');
  pressKey('Escape');
  pressKey('Escape');
  await play(0.5);
  expect([views(), find('menuPanelNode').active, find('handleBtn').live]).toEqual([['TipsLayer_1'], false, false]);
  tap(stage.scene!.findBelow('btnCancel')!);
  await play(0.5);
  expect([views(), find('handleBtn').live, sent(GAME_LEAVE_ROOM)]).toEqual([[], true, []]);
  vi.unstubAllGlobals();
});

test('buttons keep clear of a notch, and the drawer behind them', async () => {
  await open(2);
  stage.resize(1500, 640, 40);
  await play(0.1);
  const at = (name: string) => Math.round(find(name).toWorld(0, 0).x);
  expect([at('handleBtn'), at('buyBtn'), at('button_lottery')]).toEqual([-182 + 80, -182 + 80, 1136 + 182 - 80]);
  expect(panel().lottery.content.toWorld(0, 0).x - 1136).toBeCloseTo(30 + 182 - 40);
  stage.resize(1136, 640);
  await play(0.1);
  expect(at('buyBtn')).toBe(40);
});

test('on a tablet, the rim of the table holds what stands in the water elsewhere', async () => {
  await open(2);
  line().tell(GAME_TASK_ACCEPT, { taskId: 'one', ShowType: 2, totalVal: 1 });
  await play(5); // the task is announced first
  const { autoFireNode, skills, freeBottomNode } = panel().bar;
  const [own, other, task] = [`chairId${OWN}`, `chairId${OTHER}`, 'awardNumLabel'].map(
    (name) => stage.scene!.findBelow(name)!,
  );
  const shown = [autoFireNode, ...Object.values(skills), freeBottomNode, own!, other!, task!.parent!];
  const places = () => shown.map(({ live, worldBox }) => ({ live, ...worldBox }));
  const before = places();
  for (const size of [
    [1024, 768],
    [1180, 820],
  ] as const) {
    stage.resize(size[0], size[1]);
    const rim = (stage.visibleHeight - 640) / 2;
    const boxes = places();
    const isOnRim = ({ live, x, y, width, height }: (typeof boxes)[number]) =>
      live && x > 0 && x + width < 1136 && y > -rim && y + height < 640 + rim && (y + height < 0 || y > 640);
    expect(boxes.filter((box) => !isOnRim(box))).toEqual([]);
    expect(
      boxes.filter((box, i) => boxes.slice(i + 1).some((next) => overlaps({ ...box, width: box.width - 1 }, next))),
    ).toEqual([]);
  }
  stage.resize(960, 600); // here it is too low
  expect(places()).toEqual(before);
  stage.resize(1136, 640);
});

test('everything can be put back to its side', async () => {
  await open(2);
  const places = () => ['leftBtnNode', 'handleBtn', 'button_lottery'].map((name) => [find(name).x, find(name).scaleX]);
  const before = places();
  panel().recordNodePos();
  for (const name of ['leftBtnNode', 'handleBtn', 'button_lottery']) Object.assign(find(name), { x: 7, scaleX: -1 });
  panel().resetNodePos();
  expect(places()).toEqual(before);
});

test('won warheads go where the player finds them later: the folded row opens, their button counts them, and it folds again', async () => {
  const { bar } = await open(12);
  const warhead = { id: '106', skillGroup: 2, itemCosts: '100007,1' };
  room.skillData = create(SkillListRespSchema, { items: [...SKILLS.items, warhead] });
  items({ 100007: 15 });
  await play(8); // until then, the row is open by itself
  expect(bar.freeBottomNode.live).toBe(false);
  sendHome(stage.scene!.getBelow(EffectLayer)!, [{ id: 100007, count: 12 }], OWN);
  expect([bar.freeBottomNode.live, bar.warheadCount.text]).toEqual([true, '3']);
  await play(2);
  expect([bar.warheadPlate.live, bar.warheadCount.text]).toEqual([true, '15']);
  await play(2);
  expect([bar.freeBottomNode.live, bar.warheadPlate.active]).toEqual([false, false]);
});

test('what a boss pays beside warheads is not counted at their button, and opens no row for it', async () => {
  const { bar } = await open(4);
  const warhead = { id: '106', skillGroup: 2, itemCosts: `${ITEM.goldWarhead},1` };
  room.skillData = create(SkillListRespSchema, { items: [...SKILLS.items, warhead] });
  items({ [ITEM.goldWarhead]: 2, [ITEM.spirit]: 1 });
  await play(8);
  const hub = stage.scene!.getBelow(EffectLayer)!;
  const spirit = { id: ITEM.spirit, count: 1 };
  sendHome(hub, [spirit], OWN);
  await play(2);
  expect([bar.freeBottomNode.live, bar.warheadPlate.active]).toEqual([false, false]);
  sendHome(hub, [spirit, { id: ITEM.goldWarhead, count: 2 }], OWN);
  expect(bar.warheadCount.text).toBe('0');
  await play(2);
  expect(bar.warheadCount.text).toBe('2');
});
