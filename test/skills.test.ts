// The player's skills: each tap has an effect at once, the player reads what a skill costs and why it is refused, and when it
// has ended, he controls the cannon again.

import { beforeAll, beforeEach, expect, test } from 'vitest';
import { ConstantVals as E } from '#core/base/ConstantVals';
import { getJsonByFileName } from '#core/base/tables';
import { isKnown } from '#core/fish/looks';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Skill } from '#core/proto/enums';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { platform } from '#engine/platform';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import { Label } from '#engine/text/label';
import { touches } from '#engine/touch';
import { FrameComponent } from '#scenes/table/FrameComponent';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { SeatCannon } from '#scenes/table/seats/SeatCannon';
import { BulletLayer } from '#scenes/table/shots/BulletLayer';
import type { RageSkill } from '#scenes/table/skills/RageSkill';
import { SkillBase } from '#scenes/table/skills/SkillBase';
import { ROOM_TABLE } from '#server/tables/rooms';
import { SKILLS } from '#server/tables/skills';
import { tap } from './engine/stage';
import { OTHER, OWN, openGame, openServices, playTable } from './helpers/gameScene';
import { called, clock, line } from './helpers/outside';
import { sent } from './helpers/table';

const { SKILL_USE, SKILL_STATUS_LIST, GAMESERVER_FISHFIRE, GAMESERVER_USE_SKILL_OTHER } = ClientCmd;
const { GAMESERVER_OUT_FISH, GAMESERVER_CATCH_FISH_OTHER } = ClientCmd;
// the server's answers
const STARTED = 6;
const TOO_EARLY = 4;
// items
const DIAMOND = 100002;
const LOCK = 100011;
const FREEZE = 100010;
const RAGE = 100012;
const LAMP = 100013;
const cdOf = (id: string) => SKILLS.find((skill) => skill.id === id)!.cd;

/** Everything that was told on the event bus since the scene has opened. */
const told: unknown[][] = [];
const toldOf = (event: string) => told.filter(([name]) => name === event).map(([, ...values]) => values);

beforeAll(async () => {
  await openServices();
  const rooms = getJsonByFileName('roombaseinfo');
  const tableText = JSON.stringify(ROOM_TABLE);
  await called('loadConfForVersion').reply(JSON.stringify({ tableName: 'roombaseinfo.csv', tableText }));
  await rooms;
  const { SKILL_CD, PAUSE_FISH, CRAZY_OTHER_STOP, END_OTHER_LOCK_SKILL, NORMAL_BOMB, OPEN_CONVERSIONLAYER } = E;
  const events = [SKILL_CD, PAUSE_FISH, CRAZY_OTHER_STOP, END_OTHER_LOCK_SKILL, NORMAL_BOMB, OPEN_CONVERSIONLAYER];
  for (const name of events) bus.on(name, (...values: unknown[]) => told.push([name, ...values]));
});

beforeEach(() => {
  GameUtil.instance.setSkillAutoFire('on');
  platform.storage.removeItem('skillNoTips');
});

interface Wealth {
  readonly items?: Readonly<Record<number, number>>;
  readonly vip?: number;
  readonly room?: number;
  readonly gold?: number;
}

/** Sits down at a table with three fish. Unless told otherwise, the player has one item for each skill. */
async function sitDown({ items = { [LOCK]: 1, [FREEZE]: 1, [RAGE]: 1 }, vip = 9, room = 2, gold = 1e6 }: Wealth = {}) {
  await openGame(room, [87, 87, 87], { gold });
  const all = { [DIAMOND]: 0, [LOCK]: 0, [FREEZE]: 0, [RAGE]: 0, ...items };
  PlayerData.decode({
    score: gold,
    toolsChange: Object.entries(all).map(([id, count]) => ({ id: Number(id), count })),
  });
  PlayerData.decode({ vipLevel: vip, unlockedCannon: 3000 });
  line().answer(SKILL_STATUS_LIST, { items: [...SKILLS] });
  await playTable(0.1);
  line().sent.length = 0;
  told.length = 0;
}

function buttonOf(id: string): SkillBase {
  const found: SkillBase[] = [];
  stage.scene!.walk((node) => found.push(...[node.get(SkillBase)].filter((skill) => skill !== undefined)));
  return found.find(({ skillId }) => skillId === id)!;
}

const answer = (id: string, status = STARTED) => line().answer(SKILL_USE, { id, status });

async function start(id: string) {
  tap(buttonOf(id));
  answer(id);
  await playTable(0.05);
}

const shots = () => sent(GAMESERVER_FISHFIRE);
/** The words in the open message boxes. */
function words() {
  const found: string[] = [];
  stage.scene!.find('Canvas/content')!.walk((node) => node instanceof Label && found.push(node.text));
  return found.join();
}
const lineOf = (chair = OWN) => stage.scene!.findBelow(`guideLine${chair}`);
const skills = () => [GameUtil.instance.isInLockTime, GameUtil.instance.isInRageTime];

const nothing = () => {};
const unlock = (unlockedCannon: number) => PlayerData.decode({ unlockedCannon });
const armWarhead = () => {
  GameUtil.instance.isNormalTime = true;
};

// ── lock-on and crazy fire ──

test('a lock shoots at one fish after the other until its time is over, though its button is hidden', async () => {
  await sitDown();
  const button = buttonOf(Skill.lock);
  tap(button);
  tap(button);
  expect(sent(SKILL_USE)).toMatchObject([{ id: Skill.lock }]);
  answer(Skill.lock);
  await playTable(0.05);
  button.node.parent!.active = false;
  await playTable(2); // until the fish can be hit
  const first = shots().at(-1)!;
  expect([skills(), shots().length > 3, first.mainId > 0, !!lineOf()]).toEqual([[true, false], true, true, true]);

  FishLayer.instance.fishEnd(FishLayer.instance.getFishByMainID(first.mainId, 0)!);
  await playTable(1);
  const next = shots().at(-1)!.mainId;
  expect([next, first.mainId].sort()).not.toEqual([next, next]);

  await playTable(cdOf(Skill.lock) - 3.5);
  expect(skills()).toEqual([true, false]);
  await playTable(1);
  const { length } = shots();
  await playTable(1);
  expect([skills(), shots().length, lineOf()]).toEqual([[false, false], length, undefined]);
});

test('where skills do not fire by themselves, a lock only aims, until the player touches a fish', async () => {
  await sitDown();
  GameUtil.instance.setSkillAutoFire('off');
  await start(Skill.lock);
  await playTable(1);
  expect([!!lineOf(), shots()]).toEqual([true, []]);
  const other = FishLayer.instance.fishArray.find((node) => !node.get(Fish)!.isLocked)!;
  other.emit('touchend');
  await playTable(1);
  const { mainId } = other.get(Fish)!.getFishMainAndSubId();
  expect([...new Set(shots().map((shot) => shot.mainId))]).toEqual([mainId]);
});

test('crazy fire pays for two or four shots at a time, pauses at will, and keeps a lock waiting', async () => {
  await sitDown();
  await start(Skill.lock);
  await start(Skill.crazy);
  const crazy = buttonOf(Skill.crazy) as RageSkill;
  const multiples = async () => {
    await playTable(0.1); // a last shot may still be fired
    line().sent.length = 0;
    await playTable(1);
    return [...new Set(shots().map(({ multiple }) => multiple))];
  };
  expect([await multiples(), crazy.rageNode.live, crazy.node.live]).toEqual([[2], true, false]);
  tap(crazy.quadrupleBtn);
  expect(await multiples()).toEqual([4]);
  tap(crazy.pauseBtn);
  expect([await multiples(), lineOf()]).toEqual([[], undefined]);
  tap(crazy.pauseBtn);
  expect(await multiples()).toEqual([4]);
  bus.emit(E.PIRANHA_COMING, true);
  tap(crazy.quadrupleBtn);
  expect(await multiples()).toEqual([2]);
  await playTable(cdOf(Skill.crazy) - 5.5);
  expect([await multiples(), skills(), crazy.node.live]).toEqual([[1], [true, false], true]); // the lock still runs
});

test.each([Skill.lock, Skill.crazy])('a lost connection ends skill %s at once', async (id) => {
  await sitDown();
  await start(id);
  await playTable(1);
  bus.emit(E.GAME_NET_CUTDOWN);
  const { length } = shots();
  await playTable(2);
  expect([skills(), shots().length, lineOf()]).toEqual([[false, false], length, undefined]);
});

test.runIf(isKnown(3))('a skill that ends while the page is hidden is over when the page comes back', async () => {
  await sitDown({ room: 4 });
  await start(Skill.crazy);
  await playTable(1);
  line().sent.length = 0;
  bus.emit(APP_HIDE);
  line().tell(GAMESERVER_USE_SKILL_OTHER, { id: Skill.horn, chairId: OTHER });
  const iActFrame = FrameComponent.getInstance().getClientFrame();
  const piranha = { iMainID: 50, iFishType: 3, iActFrame, iTrackOrScriptID: 20001, lifeTime: 209 };
  line().tell(GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...piranha, bornTime: PlayerData.getServerTime() }] });
  const catchFishItem = { mainId: 50, subId: 0, fishType: 3 };
  const state = { catchFishItem, scoreType: 1, fishScore: 100, fishDeadMultiple: 10 };
  line().tell(GAMESERVER_CATCH_FISH_OTHER, { chairId: OTHER, fishscore: 500, gameServerFishFishState: [state] });
  await clock.pass(1000);
  clock.now += 20_000;
  bus.emit(APP_SHOW);
  frame.step(20);
  await playTable(1);
  expect([skills(), shots()]).toEqual([[false, false], []]);
  tap(buttonOf(Skill.freeze));
  expect(sent(SKILL_USE)).toMatchObject([{ id: Skill.freeze }]);
});

test('skills that begin while the page is hidden last as long as they should', async () => {
  await sitDown();
  tap(buttonOf(Skill.crazy));
  bus.emit(APP_HIDE);
  clock.now += 20_000;
  answer(Skill.crazy);
  line().tell(GAMESERVER_USE_SKILL_OTHER, { id: Skill.crazy, chairId: OTHER });
  await clock.pass(5000);
  bus.emit(APP_SHOW);
  frame.step(25);
  const state = () => [skills()[1], stage.scene!.findBelow(`battery${OTHER}`)!.get(SeatCannon)!.checkCrazy];
  await playTable(cdOf(Skill.crazy) - 5.5);
  expect(state()).toEqual([true, true]);
  const { progressBar, secondsLabel } = (buttonOf(Skill.crazy) as RageSkill).downProgress;
  expect([progressBar.progress > 0, secondsLabel.text]).toEqual([true, '1']);
  await playTable(1);
  expect(state()).toEqual([false, false]);
});

test('in the energy room, crazy fire offers stones once when they do not pay for all its shots', async () => {
  await sitDown({ room: 13 });
  const { nowCannoon } = GameUtil.instance.myChairInfo!;
  PlayerData.decode({ score: 1e6, toolsChange: [{ id: 100023, count: nowCannoon * 1.5 }] });
  await start(Skill.crazy);
  await playTable(1);
  expect([shots(), toldOf(E.OPEN_CONVERSIONLAYER).length]).toEqual([[], 1]);
});

test("while a bomb is ready, skills don't use the cannon", async () => {
  await sitDown();
  await start(Skill.lock);
  await playTable(1);
  bus.emit(E.FISH_BOMB, { id: Skill.nuke });
  await playTable(0.1); // a last shot may still be fired
  line().sent.length = 0;
  await playTable(1);
  expect([shots(), !!lineOf()]).toEqual([[], true]);
  bus.emit(E.CANCEL_EQUIP_STATE, { chairId: OWN });
  await playTable(1);
  expect([shots().length > 3, !!lineOf()]).toEqual([true, true]);
});

// ── what a use costs, and why it is refused ──

const refusals: [string, string, Wealth, before: () => unknown, words: string][] = [
  ['while the piranha is called', Skill.freeze, {}, () => bus.emit(E.PIRANHA_COMING, true), '任务进行中'],
  ['during a hunt', Skill.freeze, {}, () => bus.emit(E.START_GOLD_TASK), '海盗悬赏'],
  ['below its rank', Skill.crazy, { vip: 0 }, nothing, '贵族3'],
  ['with a small cannon', Skill.crazy, { items: {} }, () => unlock(50), '100倍炮台'],
  ['without diamonds', Skill.crazy, { items: {} }, nothing, '钻石不足'],
  ['beside a warhead', Skill.nuke, {}, () => armWarhead(), '先使用当前技能'],
];
if (isKnown(3)) refusals.push(['in a room without it', Skill.horn, {}, nothing, '深渊']);

test.each(refusals)('no use of a skill %s, and the player reads why', async (_, id, wealth, before, expected) => {
  await sitDown(wealth);
  before();
  buttonOf(id).btnClickListener();
  await playTable(1);
  expect([sent(SKILL_USE), words()]).toEqual([[], expect.stringContaining(expected)]);
});

test('beside a won gun, rage is covered, and a tap on it opens nothing over the sea', async () => {
  await sitDown();
  await playTable(12); // until all uses of the tests before have ended
  const { mask, node } = buttonOf(Skill.crazy);
  const arm = (isFree: boolean) => {
    BulletLayer.instance.isFreeBullet = isFree;
    bus.emit(`FREE_GUN${OWN}`, isFree);
    return mask.active;
  };
  expect(arm(true)).toBe(true);
  tap(node);
  await playTable(1);
  expect([sent(SKILL_USE), words()]).toEqual([[], '']);
  expect(arm(false)).toBe(false);
});

test.each([
  [3, 17, 0],
  [4, 3, 0],
  [12, 802, 0],
  [13, 17, 0],
  [2, 3, 1], // called by a horn
  [3, 804, 1],
])('in room %i, while boss %i is there, a lamp is used %i times', async (room, type, times) => {
  await sitDown({ room, items: { [LAMP]: 1 } });
  FishLayer.instance.fishArray[0]!.get(Fish)!.fishData.iFishType = type;
  buttonOf(Skill.lamp).btnClickListener();
  await playTable(0.5);
  expect(sent(SKILL_USE).length).toBe(times);
});

test('diamonds are spent when the player agrees, each time; without a question only after he has ticked that', async () => {
  await clock.pass(12_000); // nothing is said any more of what earlier tests have asked
  await sitDown({ items: { [DIAMOND]: 50 } });
  const crazy = buttonOf(Skill.crazy);
  const [own, price] = [crazy.itemNum, crazy.secondNum];
  expect([own.active, price.active, price.text]).toEqual([false, true, '10']);
  const press = async (box?: string, ticks = false) => {
    tap(crazy);
    await playTable(1);
    const { length } = sent(SKILL_USE);
    if (!box) return length;
    if (ticks) tap(stage.scene!.findBelow('toggleNode')!);
    tap(stage.scene!.findBelow(box)!);
    await playTable(0.5);
    return [length, sent(SKILL_USE).length];
  };
  expect(await press('btnCancel')).toEqual([0, 0]);
  expect(await press('btnSure')).toEqual([0, 1]);
  answer(Skill.crazy, TOO_EARLY);
  await playTable(0.1);
  expect(await press('btnSure', true)).toEqual([1, 2]);
  answer(Skill.crazy, TOO_EARLY);
  await playTable(0.1);
  expect(toldOf(E.SKILL_CD)).toEqual([[OWN], [OWN]]);
  expect(await press()).toBe(3);
  tap(buttonOf(Skill.freeze));
  await playTable(1);
  expect([sent(SKILL_USE).length, words()]).toEqual([4, '']); // the answer counts for all skills
});

test('a button counts what has arrived, but a press spends what the player has', async () => {
  await sitDown({ items: { [LOCK]: 3, [DIAMOND]: 9 } });
  const lock = buttonOf(Skill.lock);
  const held = heldBack.hold(OWN, { [LOCK]: 2 });
  expect(lock.itemNum.text).toBe('1');
  const more = heldBack.hold(OWN, { [LOCK]: 5 });
  expect([lock.itemNum.active, lock.secondNum.text]).toEqual([false, '2']);
  tap(lock);
  expect(sent(SKILL_USE)).toMatchObject([{ id: Skill.lock }]);
  more.release();
  held.release();
  expect([lock.itemNum.active, lock.itemNum.text]).toEqual([true, '3']);
});

test('held for a second, a skill uses itself again and again, until it is pressed or refused', async () => {
  await sitDown({ items: { [LOCK]: 9 } });
  const lock = buttonOf(Skill.lock);
  const uses = () => sent(SKILL_USE).length;
  touches.down(1, lock.node.toWorld(0, 0));
  await playTable(1.1);
  touches.up(1);
  answer(Skill.lock);
  await playTable(cdOf(Skill.lock) + 0.5);
  expect([lock.autoUse, uses()]).toEqual([true, 2]);
  answer(Skill.lock);
  await playTable(0.1);
  tap(lock);
  await playTable(cdOf(Skill.lock) + 0.5);
  expect([lock.autoUse, uses(), skills()]).toEqual([false, 2, [false, false]]);

  touches.down(1, lock.node.toWorld(0, 0));
  touches.up(1, undefined, true); // another touch has replaced this one, which still counts as a tap
  answer(Skill.lock);
  await playTable(0.1);
  lock.autoUse = true;
  lock.btnClickListener();
  expect([lock.autoUse, uses(), toldOf(E.SKILL_CD)]).toEqual([false, 3, [[OWN]]]);
});

test.each([
  ['ends where gold pays for shots', 2, false],
  ['goes on where magic stones do', 13, true],
  ['goes on in a contest that brings bullets', 9, true],
])('when the last gold is spent, a skill that uses itself %s', async (_, room, goesOn) => {
  await sitDown({ room });
  const lock = buttonOf(Skill.lock);
  lock.autoUse = true;
  PlayerData.decode({ score: 0, toolsChange: [] });
  expect(lock.autoUse).toBe(goesOn);
});

test('in a contest, crazy fire may be free, and keeps the lock busy, too', async () => {
  await sitDown({ room: 9, items: {}, vip: 0 });
  const crazy = buttonOf(Skill.crazy) as RageSkill;
  crazy.setFree(2);
  crazy.refresh();
  await start(Skill.crazy);
  expect([crazy.itemNum.text, crazy.rageNode.live, skills()]).toEqual(['1', false, [false, true]]);
  expect(buttonOf(Skill.lock).coolDown.checkCD()).toBe(true);
  await playTable(cdOf(Skill.crazy) + 0.5);
  expect(buttonOf(Skill.lock).coolDown.checkCD()).toBe(false);
});

// ── the others at the table ──

test('skills of other seats are shown until the last of their uses is over', async () => {
  await sitDown();
  const use = (id: string) => line().tell(GAMESERVER_USE_SKILL_OTHER, { id, chairId: OTHER });
  for (const id of [Skill.crazy, Skill.lock, Skill.freeze, '107']) use(id);
  await playTable(5);
  use(Skill.crazy);
  await playTable(cdOf(Skill.crazy) - 0.5);
  expect([toldOf(E.CRAZY_OTHER_STOP), toldOf(E.PAUSE_FISH)]).toEqual([[], [[cdOf(Skill.freeze)]]]);
  await playTable(1);
  expect(toldOf(E.CRAZY_OTHER_STOP)).toEqual([[OTHER]]);
  expect([toldOf(E.END_OTHER_LOCK_SKILL), toldOf(E.NORMAL_BOMB)]).toMatchObject([[[OTHER]], [[{ id: '107' }, OTHER]]]);
  expect([sent(SKILL_USE), skills()]).toEqual([[], [false, false]]);
});
