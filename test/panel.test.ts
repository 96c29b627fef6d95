// The buttons and drawers over the sea: each room and seat has its own, and the player can always leave.

import { create } from '@bufbuild/protobuf';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { BARS_REACH, BUTTONS_REACH } from '#core/fish/openField';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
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
import type { TaskConfRow } from '#features/tasks/NewTaskConf';
import { openTasks } from '#features/tasks/openTasks';
import { AutoFire } from '#scenes/table/panel/AutoFire';
import { BtnPanel } from '#scenes/table/panel/BtnPanel';
import { guests, openFromTable } from '#scenes/table/panel/panelButtons';
import { CANNON_TABLE, SECONDARY_CANNON_TABLE } from '#server/tables/cannons';
import { SKILLS as ALL_SKILLS } from '#server/tables/skills';
import { Hint } from '#ui/table';
import { tap } from './engine/stage';
import { OTHER, OWN, openGame, openServices, playTable } from './helpers/gameScene';
import { called, calls, line, webAnswer } from './helpers/outside';
import { switchOff } from './helpers/scene';
import { sent } from './helpers/table';

const { DRAW_INFO, GAMESERVER_CATCH_FISH, GAMESERVER_BOMB_FISH, GAMESERVER_UNLOCK_CANNON_LIST } = ClientCmd;
const { GAME_LEAVE_ROOM, GAMESERVER_FISHFIRE, WEB_TASK_LIST, WEB_TASK_STATUS } = ClientCmd;
const { QUERY_MATCH_INFO, GAME_MATCH_INFO_LIST } = ClientCmd;

/** A place where no button is. */
const SEA = { x: 500, y: 400 };

/** Stands for the parts that other features put into the drawers. */
class Widget extends Component {
  show = vi.fn(() => 0);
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
  await playTable(2); // until then, no drawer opens by itself
  return panel();
}

// ── what there is ──

const SIDES = ['buyBtn', 'freeBtn', 'giftNode', 'firstChargeNode', 'button_batteryUp', 'buildNode', 'button_lottery'];
const OF_ROOMS = ['batteryGiftNode', 'conversionNode', 'btn_integralShop', 'integralRank'];

const LEFT = ['buyBtn', 'freeBtn', 'giftNode', 'firstChargeNode'];

test.each<[string, roomType: number, cannon: number, shown: string[]]>([
  ['a classic room', 2, 100, [...LEFT, 'button_batteryUp', 'button_lottery', 'batteryGiftNode']],
  [
    'a classic room, with a cannon from the forge',
    4,
    3000,
    [...LEFT, 'button_batteryUp', 'buildNode', 'button_lottery', 'batteryGiftNode'],
  ],
  ['a contest', 10, 3000, ['buyBtn', 'firstChargeNode']],
  ['the bomb room', 12, 3000, [...LEFT, 'button_lottery']],
  ['the energy room', 13, 100, ['buyBtn', 'firstChargeNode', 'buildNode', 'conversionNode']],
  ['the glacier', 14, 100, [...LEFT, 'button_batteryUp', 'btn_integralShop']],
  ['the tribal war', 15, 3000, [...LEFT, 'button_batteryUp', 'buildNode', 'integralRank']],
])('the buttons of %s', async (_, roomType, unlockedCannon, shown) => {
  await open(roomType);
  PlayerData.decode({ unlockedCannon });
  await playTable(3);
  expect([...SIDES, ...OF_ROOMS].filter((name) => find(name).live)).toEqual(shown);
});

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
  await playTable(1);
  const seats = [OWN, OTHER].map((chair) => stage.scene!.findBelow(`chairId${chair}`)!.findBelow('goldLabel')!.parent!);
  const shown = [...LEFT, 'button_batteryUp', 'button_lottery', 'autoFireNode', 'button_bullet']
    .map(find)
    .filter((it) => it.live);
  expect(shown.length).toBeGreaterThan(5);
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
  await playTable(0.1);
  expect(find('firstChargeNode').live).toBe(false);
});

test('in the novice room, buttons come with the tour, and it unfolds the bar to point at a skill', async () => {
  const steps: number[] = [];
  bus.on(ConstantVals.GUIDE_EVENT, ({ id }: { id: number }) => steps.push(id), steps);
  const shown = () => ['button_batteryUp', 'batteryGiftNode', 'button_lottery'].filter((name) => find(name).live);
  PlayerData.setGuideData({ id: 5 });
  await open(1);
  await playTable(1);
  expect(shown()).toEqual([]);
  pressFold();
  items({ 100013: 1 });
  PlayerData.setGuideData({ id: 12 });
  await playTable(0.1);
  expect([steps, find('bottomNode').height, shown()]).toEqual([[12], 153, ['button_batteryUp', 'batteryGiftNode']]);
  PlayerData.setGuideData({ id: 14 });
  bus.emit(ConstantVals.CAN_GET_AWARD, true);
  expect([steps, shown()]).toEqual([
    [12, 14],
    ['button_batteryUp', 'batteryGiftNode', 'button_lottery'],
  ]);
  await playTable(8); // during the tour, the drawer stays open until the player taps it
  expect(panel().lottery.node.x).toBe(240);
  bus.offTarget(steps);
});

test('a button tells its name for as long as a finger asks for it', async () => {
  await open(2);
  const { tag } = find('buyBtn').get(Hint) as unknown as { tag: Node };
  const isRead = async (seconds: number) => {
    await playTable(seconds);
    return tag.opacity > 200;
  };
  const seen = [await isRead(1)];
  touches.down(0, find('buyBtn').toWorld(0, 0));
  seen.push(await isRead(1));
  touches.cancelAll();
  seen.push(await isRead(0.5));
  expect(seen).toEqual([false, true, false]);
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
  ['a trial, firing', true, {}, 50, 1, false, '02：30'],
  ['a trial that ends soon, firing', true, {}, 20, 1, false, '01：00', true],
  ['nothing left', false, {}, -1, 0, true],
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
    await playTable(0.1);
    expect(left()).toBe(expected);
  }
});

test('at midnight, the trial of automatic fire is whole again, and the card has a day less', async () => {
  await open(2, { tiyanLeftBullet: 0, tiyanMaxBullet: 100 });
  PlayerData.decode({ timeOfNoble: 1 });
  line().tell(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints: [] });
  await playTable(0.1);
  webAnswer(ClientCmd.USER_PROFILE_DISPLAY, { userScore: 1000, timeOfNoble: 0 });
  await playTable(0.1);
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
  if (taskId) bus.emit(ConstantVals.PUSH_TASK_SET_TASKID, taskId);
  openTasks();
  const list = { queryTask: [{ moduleId: 'MR' }, { moduleId: 'CZ' }] };
  await webAnswer(WEB_TASK_LIST, list);
  await playTable(0.1);
  expect(decodeRequest(WEB_TASK_STATUS, called(`${WEB_TASK_STATUS}`).options!.body as Uint8Array)).toMatchObject({
    moduleId,
  });
  await webAnswer(WEB_TASK_STATUS, { webTaskStatus: [] });
  await playTable(0.1);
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
  await playTable(0.1);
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
  await playTable(1);
  expect([lottery.node.x, lottery.lotteryLabel.live]).toEqual([240, true]);
  tap(lottery.content); // the pool's content isn't known yet, so the game asks for it
  await playTable(1);
  expect([views.mock.calls, lottery.node.x, lottery.content.active]).toEqual([[], 461, false]);

  line().tell(DRAW_INFO, { value: 100, killBonusFish: 3, fishCount: 5 });
  await playTable(0.1);
  const bonus = create(FishStateItemSchema, { addToDrawPool: 20 });
  const plain = create(FishStateItemSchema);
  PlayerData.setGuideData({ id: 12 }); // before the tour explains bonus fish, they add gold to the pool but don't count
  line().tell(GAMESERVER_CATCH_FISH, { chairId: OWN, gameServerFishFishState: [bonus] });
  await playTable(0.1);
  PlayerData.setGuideData({ id: -1 });
  line().tell(GAMESERVER_CATCH_FISH, { chairId: OWN, gameServerFishFishState: [bonus, plain] });
  for (const chairId of [OWN, OTHER]) line().tell(GAMESERVER_BOMB_FISH, { chairId, gameServerFishFishState: bonus });
  await playTable(0.1);
  press('button_lottery');
  await playTable(0.2);
  tap(lottery.content);
  expect(views.mock.calls[0]).toMatchObject([
    ViewConstantVals.LotteryLayer,
    { refreshData: { value: 160, killBonusFish: 5 } },
  ]);
  press('button_lottery');
  await playTable(5);
  expect(lottery.node.x).toBe(240);
  await playTable(1);
  expect(lottery.node.x).toBe(461);
});

test('the next cannon stays out for as long as the player can pay for it', async () => {
  await open(2);
  const { unlock } = panel();
  const steps = [
    { num: 200, costDiamond: 80, status: 1 },
    { num: 300, costDiamond: 90 },
  ];
  items({ 100002: 79 });
  line().tell(GAMESERVER_UNLOCK_CANNON_LIST, { items: steps });
  await playTable(1);
  expect(unlock.node.x).toBe(61);
  items({ 100002: 80 });
  await playTable(10);
  expect(unlock.node.x).toBe(-160);
  tap(unlock.content); // the touch leads to help, since no cannon has been unlocked
  await playTable(0.5);
  expect([(unlock.guest.it as Widget).show.mock.calls.length, unlock.node.x]).toEqual([1, 61]);
  items({ 100002: 80 });
  await playTable(6);
  items({ 100002: 10 });
  await playTable(0.5);
  expect(unlock.node.x).toBe(61);
});

// ── the way out ──

const views = () => probedViews.names();

test.each(['answers', 'is silent', 'has ended his match'])(
  'from the menu to the hall, though the server %s',
  async (what) => {
    const go = vi.spyOn(changeScene, 'loginOut').mockReturnValue();
    await open(2);
    GameUtil.instance.netClose = what === 'has ended his match';
    line().sent.length = 0;
    expect(find('exitBtn').live).toBe(false);
    press('handleBtn');
    press('exitBtn');
    await playTable(0.5);
    expect([views(), find('menuPanelNode').active, sent(GAME_LEAVE_ROOM)]).toEqual([['TipsLayer_1'], false, []]);
    tap(stage.scene!.findBelow('btnSure')!);
    await playTable(0.5);
    expect([sent(GAME_LEAVE_ROOM).length, GameUtil.instance.netClose, go.mock.calls]).toEqual([1, true, []]);
    if (what !== 'is silent') line().answer(GAME_LEAVE_ROOM, {});
    await playTable(what === 'is silent' ? 11 : 0.1);
    expect(go).toHaveBeenCalledTimes(1);
  },
);

test('the open menu lies above the banner of a finished task', async () => {
  await open(2);
  const task = { id: 'CZ_10001', point: 1, name: '', describes: '', awards: '' } as TaskConfRow;
  await PopLayerManager.showGrowthTasksGame([task]);
  await playTable(1);
  press('handleBtn');
  const exit = find('exitBtn');
  tap(exit.toWorld(exit.width / 2 - 10, 0)); // the banner begins in the middle of the button
  await playTable(0.5);
  expect(views()).toEqual(['TipsLayer_1']);
});

test('the back key asks once, with the menu closed; who stays has his menu back', async () => {
  vi.stubGlobal('navigator', { userAgent: 'Linux; Android 14' });
  await open(2);
  line().sent.length = 0;
  press('handleBtn');
  pressKey('Escape');
  pressKey('Escape');
  await playTable(0.5);
  expect([views(), find('menuPanelNode').active, find('handleBtn').live]).toEqual([['TipsLayer_1'], false, false]);
  tap(stage.scene!.findBelow('btnCancel')!);
  await playTable(0.5);
  expect([views(), find('handleBtn').live, sent(GAME_LEAVE_ROOM)]).toEqual([[], true, []]);
  vi.unstubAllGlobals();
});

test('buttons keep clear of a notch, and the drawer behind them', async () => {
  await open(2);
  stage.resize(1500, 640, 40);
  await playTable(0.1);
  const at = (name: string) => Math.round(find(name).toWorld(0, 0).x);
  expect([at('handleBtn'), at('buyBtn'), at('button_lottery')]).toEqual([-182 + 80, -182 + 80, 1136 + 182 - 80]);
  expect(panel().lottery.content.toWorld(0, 0).x - 1136).toBeCloseTo(30 + 182 - 40);
  stage.resize(1136, 640);
  await playTable(0.1);
  expect(at('buyBtn')).toBe(40);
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
