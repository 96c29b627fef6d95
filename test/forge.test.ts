// The forge's windows: what they say a forging takes, that the server is asked once, and that the next forging can always
// begin.
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { getJsonByFileName } from '#core/base/tables';
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId, room } from '#core/player/room';
import { fireStops } from '#core/popups/fireStops';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { probedViews } from '#engine/probe';
import { stage } from '#engine/stage';
import { Label } from '#engine/text/label';
import { BuildMainLayer } from '#features/cannons/forge/BuildMainLayer';
import { BuildViceLayer } from '#features/cannons/forge/BuildViceLayer';
import type { GuideStep } from '#features/guide/guideEvents';
import { CRYSTALS } from '#server/tables/amounts';
import { CANNON_TABLE, SECONDARY_CANNON_TABLE } from '#server/tables/cannons';
import { SKIN_TABLE } from '#server/tables/skins';
import { tap } from './engine/stage';
import { openGame, openServices, playTable } from './helpers/gameScene';
import { called, line } from './helpers/outside';
import { hasToured, OWN_ID, sent } from './helpers/table';

const { GAMESERVER_FORGING_CANNON_LIST: FORGE, GAMESERVER_SECONDARY_CANNON: FORGE_SECOND } = ClientCmd;
const { GUIDE_UNLOCK_CANNON_REWARD } = ClientCmd;
const { BuildMainLayer: MAIN, BuildViceLayer: VICE } = ViewConstantVals;

/** Seconds in which the hammer and the result have been shown. */
const SHOW = 4.5;

/** What the first forging takes, together with the item that makes it always succeed. */
const ENOUGH = { ...Object.fromEntries(CRYSTALS.map((id) => [id, 10])), [ITEM.diamond]: 20, [ITEM.essence]: 3 };

beforeAll(async () => {
  await openServices();
  const tables = {
    cannon_list: CANNON_TABLE,
    secondary_cannon_conf: SECONDARY_CANNON_TABLE,
    cannon_skin_list: SKIN_TABLE,
  };
  for (const [name, rows] of Object.entries(tables)) {
    const asked = getJsonByFileName(name);
    const answer = { tableName: `${name}.csv`, tableText: JSON.stringify(rows) };
    await called('loadConfForVersion').reply(JSON.stringify(answer));
    await asked;
  }
});

beforeEach(() => openGame(4));

const own = (items: Readonly<Record<number, number>>) =>
  PlayerData.decode({
    score: 1000,
    toolsChange: Object.entries(items).map(([id, count]) => ({ id: Number(id), count })),
  });

const views = () => probedViews.names();
const find = (name: string) => stage.scene!.findBelow(views()[0]!)!.findBelow(name)!;
const words = (name: string) => (find(name) as Label).text;

async function press(name: string) {
  tap(find(name));
  await playTable(0.3);
}

/** Lets the server refuse a request, and closes the message that tells the player so. */
async function refuse(cmd: ClientCmd) {
  const { id } = line().sent.findLast(({ code }) => code === cmd)!;
  line().tell(ClientCmd.ERROR_OR_EXCEPTION, { errorcode: 99, cmd, msg: 'no' }, id);
  await playTable(0.2);
  PopLayerManager.closeView(ViewConstantVals.TipsLayer_1);
  await playTable(0.5);
}

// ── the main cannon ──

async function openMain(items: Readonly<Record<number, number>> = ENOUGH, unlockedCannon = 3000) {
  PlayerData.decode({ unlockedCannon });
  own({ ...ENOUGH, ...items });
  line().sent.length = 0;
  PopLayerManager.popView(MAIN);
  await playTable(0.5);
  return stage.scene!.getBelow(BuildMainLayer)!;
}

test('the forge shows what the next cannon takes, and how much of that the player has', async () => {
  const forge = await openMain({ [CRYSTALS[3]]: 9 });
  const shown = () => [words('curCannon'), words('nextCannon'), words('diamondLabel'), words('successRate')];
  expect(shown()).toEqual(['3000', '3500', '20', '60%']);
  const counts = () => forge.itemNumList.map(({ text, style }) => [text, style.fill]);
  const [enough, lacking] = [['#00ff00'], ['#ff0000']];
  expect(counts()).toEqual([...Array(3).fill(['10/10', enough]), ['9/10', lacking]]);
  own({ [CRYSTALS[3]]: 10 });
  PlayerData.decode({ unlockedCannon: 10_000 });
  await playTable(0.1);
  expect(shown()).toEqual(['10000', '10000', '100', '0%']);
});

test.each<[string, Record<number, number>, unlocked: number, view: string, words: string]>([
  ['a material too few', { [CRYSTALS[3]]: 9, [ITEM.diamond]: 0 }, 3000, 'levelUpSource', '锻造材料不足'],
  ['a diamond too few', { [ITEM.diamond]: 19 }, 3000, 'levelUpSource', '钻石不足'],
  ['nothing left to forge', {}, 10_000, 'TipsLayer_1', '最高倍炮台'],
])('with %s, it says so and asks nothing', async (_, items, unlocked, view, text) => {
  await openMain(items, unlocked);
  await press('buildBtn');
  expect([views(), sent(FORGE)]).toEqual([['BuildMainLayer', view], []]);
  const told: string[] = [];
  stage.scene!.findBelow(view)!.walk((node) => void (node instanceof Label && told.push(node.text)));
  expect(told.join()).toContain(text);
});

test.each([
  ['success', 3500, 'forging_success1'],
  ['failure', 3000, 'forging_fail1'],
])('two taps forge once; after the hammer comes %s, then the next may begin', async (_, cannon, scene) => {
  const forge = await openMain();
  tap(find('buildBtn'));
  await press('buildBtn');
  expect(sent(FORGE)).toMatchObject([{ cannon: 3500, streng: false }]);
  line().answer(FORGE, { userid: OWN_ID, cannon });
  await playTable(1);
  expect([find('forging').live, find(scene).live]).toEqual([true, false]);
  await playTable(1.2);
  expect([find('forging').live, find(scene).live, forge.buildBtn.interactable]).toEqual([false, true, false]);
  await playTable(SHOW);
  expect([find(scene).live, forge.buildBtn.interactable]).toEqual([false, true]);
  expect([PlayerData.getUnLockedCannon(), words('curCannon')]).toEqual([cannon, String(cannon)]);
});

test('a refusal leaves the forge ready', async () => {
  const forge = await openMain();
  await press('buildBtn');
  expect(forge.buildBtn.interactable).toBe(false);
  await refuse(FORGE);
  expect([forge.buildBtn.interactable, find('forging').live]).toEqual([true, false]);
});

test('a player who closes the forge before the answer still gets his cannon, and can fire', async () => {
  await openMain();
  expect(fireStops.any).toBe(true);
  await press('buildBtn');
  await press('close');
  line().answer(FORGE, { userid: OWN_ID, cannon: 3500 });
  await playTable(0.5);
  expect([views(), PlayerData.getUnLockedCannon(), fireStops.any]).toEqual([[], 3500, false]);
});

test('after a cut, a forging is told as it has ended, though the login has brought the new cannon already', async () => {
  await openMain();
  await press('buildBtn');
  await playTable(12);
  PlayerData.decode({ unlockedCannon: 3500 });
  line().answer(FORGE, { userid: OWN_ID, cannon: 3500 });
  await playTable(0.5);
  const told: string[] = [];
  stage.scene!.findBelow('TipsLayer_1')!.walk((node) => void (node instanceof Label && told.push(node.text)));
  expect(told).toContain('锻造成功');
});

test('essence goes in only if there is enough, and once', async () => {
  const forge = await openMain({ [ITEM.essence]: 2 });
  await press('checkBox');
  expect([forge.checkBox.isChecked, views()]).toEqual([false, ['BuildMainLayer', 'levelUpSource']]);
  PopLayerManager.closeView(ViewConstantVals.levelUpSource);
  own({ [ITEM.essence]: 3 });
  await playTable(0.5);
  await press('checkBox');
  expect([forge.checkBox.isChecked, words('successRate')]).toEqual([true, '100%']);
  await press('buildBtn');
  expect(sent(FORGE)).toMatchObject([{ streng: true }]);
  line().answer(FORGE, { userid: OWN_ID, cannon: 3500 });
  await playTable(SHOW);
  expect(forge.checkBox.isChecked).toBe(false);
});

test('the guide gives what the first forging takes, then it points at the button', async () => {
  PlayerData.setModuleData('');
  const steps: GuideStep[] = [];
  bus.on(ConstantVals.MODULE_EVENT, (step: GuideStep) => void steps.push(step), steps);
  const forge = await openMain({ [CRYSTALS[0]]: 0 });
  steps[0]!.goFunc();
  await playTable(0.1);
  expect(sent(GUIDE_UNLOCK_CANNON_REWARD)).toMatchObject([{ guideTaskId: 'MK', guideInfo: '10014' }]);
  const present = [{ id: CRYSTALS[0], count: 10 }];
  const giveUserAward = { rewards: present, tr: { score: 1000, toolsChange: present } };
  line().answer(GUIDE_UNLOCK_CANNON_REWARD, { result: '1', giveUserAward });
  await playTable(2);
  expect([views(), steps.length]).toEqual([['BuildMainLayer', 'CongratulationsLayer'], 1]);
  await playTable(4); // the pop-up with the award has closed by itself
  expect([steps[1]?.id, steps[1]?.highlightNode === forge.buildBtn.node]).toEqual([10015, true]);
  steps[1]!.goFunc();
  bus.offTarget(steps);
  expect(sent(FORGE)).toMatchObject([{ cannon: 3500 }]);
  hasToured();
});

// ── the second cannon ──

async function openVice(spirits: number, diamonds = 20, unlockedSecondaryCannon = 100) {
  PlayerData.decode({ unlockedSecondaryCannon });
  own({ [ITEM.spirit]: spirits, [ITEM.diamond]: diamonds });
  line().sent.length = 0;
  PopLayerManager.popView(VICE);
  await playTable(0.5);
  return stage.scene!.getBelow(BuildViceLayer)!;
}

const SLOTS = ['leftSprite', 'topSprite', 'rightSprite'];
const filled = () => SLOTS.filter((name) => find(name).active);
const pressSlot = async (name: string) => {
  tap(find(name).parent!);
  await playTable(0.3);
};

test.each<[spirits: number, before: string[], after: string[], rate: string]>([
  [0, [], [], '0%'],
  [1, [], ['leftSprite'], '40%'],
  [1, ['rightSprite'], ['rightSprite'], '40%'],
  [2, ['rightSprite'], ['leftSprite', 'rightSprite'], '80%'],
  [2, [], ['leftSprite', 'topSprite'], '80%'],
  [5, ['topSprite'], SLOTS, '100%'],
])('with %i spirits and %j filled, "put all" fills %j', async (spirits, before, after, rate) => {
  await openVice(spirits);
  for (const name of before) await pressSlot(name);
  await press('putAllBtn');
  expect([filled(), words('successRate')]).toEqual([after, rate]);
});

test('a slot takes no spirit that the player does not have, and gives its own back', async () => {
  await openVice(1);
  await pressSlot('topSprite');
  await pressSlot('leftSprite');
  expect([filled(), views()]).toEqual([['topSprite'], ['BuildViceLayer', 'TipsLayer_1']]);
  PopLayerManager.closeView(ViewConstantVals.TipsLayer_1);
  await playTable(0.5);
  await pressSlot('topSprite');
  expect([filled(), words('successRate')]).toEqual([[], '0%']);
});

test.each([
  ['success', 200, '300b', 'successAnimNode'],
  ['failure', 100, '200b', 'failedAnimNode'],
])('%s of the second cannon empties the slots', async (_, cannon, next, scene) => {
  await openVice(5);
  await press('putAllBtn');
  tap(find('buildBtn'));
  await press('buildBtn');
  await pressSlot('leftSprite'); // while the server has not answered
  await press('buildBtn');
  expect(sent(FORGE_SECOND)).toMatchObject([{ secondaryCannon: 200, needItem: `${ITEM.spirit},3` }]);
  line().tell(FORGE_SECOND, { userid: OWN_ID + 1, cannon: 5000 }); // another player has forged something
  await playTable(0.2);
  expect([filled().length, PlayerData.getUnLockedSecondaryCannon()]).toEqual([2, 100]);
  const tr = { score: 1000, toolsChange: [{ id: ITEM.spirit, count: 2 }] };
  line().answer(FORGE_SECOND, { userid: OWN_ID, cannon, tr });
  await playTable(0.2);
  expect([find(scene).live, filled()]).toEqual([true, []]);
  await playTable(SHOW);
  expect([find(scene).live, words('cannonMultiple'), words('magicStoneCount')]).toEqual([false, next, '2']);
});

test('too few diamonds, a refusal, and the last of the second cannons', async () => {
  const forge = await openVice(5, 19);
  await press('putAllBtn');
  await press('buildBtn');
  expect([views(), sent(FORGE_SECOND)]).toEqual([['BuildViceLayer', 'TipsLayer_1'], []]);
  PopLayerManager.closeView(ViewConstantVals.TipsLayer_1);
  own({ [ITEM.diamond]: 20 });
  await playTable(0.5);
  await press('buildBtn');
  await refuse(FORGE_SECOND);
  expect([forge.buildBtn.interactable, filled()]).toEqual([true, SLOTS]);
  await press('buildBtn');
  line().answer(FORGE_SECOND, { userid: OWN_ID, cannon: 10_000 });
  await playTable(SHOW);
  expect([find('buildBtn').live, find('putAllBtn').live, words('successRate')]).toEqual([false, false, '0%']);
  await pressSlot('topSprite');
  expect([views(), filled()]).toEqual([['BuildViceLayer', 'TipsLayer_1'], []]);
});

// ── the way there and back ──

test.each<[string, Record<number, number>, main: boolean, second: boolean]>([
  ['all that it takes', {}, true, true],
  ['a crystal too few', { [CRYSTALS[3]]: 9 }, false, true],
  ['no spirit', { [ITEM.spirit]: 0 }, true, false],
  ['a diamond too few', { [ITEM.diamond]: 19 }, false, false],
])('with %s, the menu marks what can be forged', async (_, items, main, second) => {
  PlayerData.decode({ unlockedCannon: 3000, unlockedSecondaryCannon: 100 });
  own({ ...ENOUGH, [ITEM.spirit]: 1, ...items });
  PopLayerManager.popView(ViewConstantVals.BuildLayer);
  await playTable(0.5);
  expect([find('mainRedDot').active, find('viceRedDot').active]).toEqual([main, second]);
  await press('cannonNode');
  expect(views()).toEqual(['BuildMainLayer']);
});

test.each([MAIN, VICE])('in a room, closing $name leads back to the table; in the hall, to the menu', async (view) => {
  PopLayerManager.popView(view);
  await playTable(0.5);
  await press('close');
  expect(views()).toEqual([]);
  room.gameTypeId = GameTypeId.none;
  PopLayerManager.popView(view);
  await playTable(0.5);
  await press('close');
  expect(views()).toEqual(['BuildLayer']);
});
