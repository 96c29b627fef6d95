// Bombs at the table: every player sees a bomb wait, fly and hit, the gold is shown when it has landed, and the cannon can
// always fire afterwards.
import { beforeAll, expect, test, vi } from 'vitest';
import { ConstantVals as E } from '#core/base/ConstantVals';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LevelUpSourceType, Skill } from '#core/proto/enums';
import type { AnswerFields } from '#core/proto/messages';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import { BulletItem } from '#scenes/table/panel/BulletItem';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { NuclearMark } from '#scenes/table/seats/NuclearMark';
import { SeatCannon } from '#scenes/table/seats/SeatCannon';
import { WarheadMark } from '#scenes/table/seats/WarheadMark';
import { BulletLayer } from '#scenes/table/shots/BulletLayer';
import { NormalBullet } from '#scenes/table/shots/Missile';
import { SKILLS } from '#server/tables/skills';
import { tap } from './engine/stage';
import { OTHER, OWN, openGame, openServices, playTable, shown } from './helpers/gameScene';
import { clock, line } from './helpers/outside';
import { seatOf, sent } from './helpers/table';

const { SKILL_USE, SKILL_STATUS_LIST, GAMESERVER_USE_SKILL_OTHER, CANCEL_BOMB_EQUIPED_STATE } = ClientCmd;
const { GAMESERVER_BOMB_FISH, GAMESERVER_BOMB_FISH_OTHER, GAMESERVER_FISHFIRE, ERROR_OR_EXCEPTION } = ClientCmd;
const { GAMESERVER_CATCH_SPE_FISH, GAMESERVER_CATCH_SPE_FISH_OTHER, GAME_SERVER_LEVEL_UP, GAME_SIT_DOWN_OTHER } =
  ClientCmd;

const WARHEAD = '106';
const BRONZE = 100005;
const STARTED = 6;
/** The type of a golden fish. */
const GOLDEN = 52;
const SEA = { x: 700, y: 500 };

beforeAll(openServices);

/** Sits down at a table with two golden fish. The player may come back to a seat where his bomb is ready. */
async function sitDown(bombSkill = '') {
  await openGame(2, [GOLDEN, GOLDEN], { seat: { bombSkill } });
  line().answer(SKILL_STATUS_LIST, { items: [...SKILLS] });
  PlayerData.decode({ score: 1000, toolsChange: [{ id: BRONZE, count: 2 }] });
  await playTable(4); // the fish need so long to leave the area below the buttons, where they can't be hit
  line().sent.length = 0;
}

const cannon = (chair = OWN) => stage.scene!.findBelow(`battery${chair}`)!.get(SeatCannon)!;
const fish = (id = 1) => FishLayer.instance.getFishByMainID(id, 0);

async function arm(id: string) {
  line().tell(SKILL_USE, { id, status: STARTED });
  await playTable(0.1);
}

const state = (mainId: number) => ({
  catchFishItem: { mainId, subId: 0, fishType: GOLDEN },
  scoreType: 1,
  fishScore: 300,
  fishDeadMultiple: 150,
});
const hit = (chairId = OWN) => ({ chairId, skillId: WARHEAD, fishscore: 1300, gameServerFishFishState: state(1) });
const nuclear = (chairId = OWN) => ({
  ...{ bulletId: -110, chairId, bombx: 300, bomby: 500, fishscore: 1600, nuclearScore: 600 },
  catchFishItems: [state(1), state(2)],
});

/** Lets the server refuse a request, and closes the message that tells the player so. */
async function refuse(cmd: ClientCmd) {
  const { id } = line().sent.findLast((packet) => packet.code === cmd)!;
  line().tell(ERROR_OR_EXCEPTION, { errorcode: 99, cmd, msg: 'no' }, id);
  await playTable(0.1);
  PopLayerManager.closeView(ViewConstantVals.TipsLayer_1);
  await playTable(0.5);
}

const cancelled = (chairId = OWN) => line().tell(CANCEL_BOMB_EQUIPED_STATE, { chairId });

/** Checks that nothing waits on the cannon, and that a tap fires it. */
async function isFree() {
  const { figure, marks } = cannon();
  const { checkBomb } = BulletLayer.instance.bombs;
  const waits = [figure.active, marks.bombs.cancelNode.active, checkBomb, GameUtil.instance.isNormalTime];
  line().sent.length = 0;
  tap(SEA);
  await playTable(0.1);
  return { waits, shots: sent(GAMESERVER_FISHFIRE).length };
}
const FREE = { waits: [true, false, false, false], shots: 1 };

function drop(id: string) {
  tap(id === WARHEAD ? fish()! : SEA);
  return playTable(0.1);
}

test.each<[string, id: string, end: () => Promise<unknown>]>([
  ['a warhead that hits', WARHEAD, async () => line().answer(GAMESERVER_BOMB_FISH, hit())],
  [
    'a warhead whose fish has gone meanwhile',
    WARHEAD,
    async () => {
      FishLayer.instance.clearFish();
      line().answer(GAMESERVER_BOMB_FISH, hit());
    },
  ],
  [
    'a warhead that the server does not know of',
    WARHEAD,
    async () => {
      cancelled();
      await refuse(GAMESERVER_BOMB_FISH);
    },
  ],
  [
    'a warhead that was refused, and put away then',
    WARHEAD,
    async () => {
      await refuse(GAMESERVER_BOMB_FISH);
      tap(cannon().marks.bombs.cancelNode);
      line().answer(CANCEL_BOMB_EQUIPED_STATE, { chairId: OWN });
    },
  ],
  ['a nuclear bomb that falls', Skill.nuke, async () => line().answer(GAMESERVER_CATCH_SPE_FISH, nuclear())],
  [
    'a nuclear bomb that nobody answers for',
    Skill.nuke,
    async () => {
      await playTable(12);
      tap(cannon().marks.bombs.cancelNode);
      line().answer(CANCEL_BOMB_EQUIPED_STATE, { chairId: OWN });
    },
  ],
])('the cannon is free after %s', async (_, id, end) => {
  await sitDown();
  await arm(id);
  expect(cannon().marks.bombs.cancelNode.active).toBe(true);
  await drop(id);
  await drop(id); // a second touch changes nothing
  expect(sent(id === WARHEAD ? GAMESERVER_BOMB_FISH : GAMESERVER_CATCH_SPE_FISH).length).toBe(1);
  expect(sent(GAMESERVER_FISHFIRE)).toEqual([]);
  await end();
  await playTable(14);
  expect(await isFree()).toEqual(FREE);
  expect(heldBack.amount(OWN, 100001)).toBe(0);
});

test('a warhead turns its cannon, flies after its fish, and shows what it has won when it has landed', async () => {
  await sitDown();
  const levels = vi.fn();
  bus.on(E.LEVEL_UP_MSG_KILL_FISH, levels, levels);
  await arm(WARHEAD);
  await drop(WARHEAD);
  line().answer(GAMESERVER_BOMB_FISH, hit());
  const levelUp = { userid: 7, newLevel: 5, awards: [{ id: BRONZE, count: 1 }] };
  for (const sourceType of [LevelUpSourceType.Normal_FishDie, LevelUpSourceType.Bomb_FishDie]) {
    line().tell(GAME_SERVER_LEVEL_UP, { ...levelUp, sourceType });
  }
  await playTable(0.1);
  const { node } = stage.scene!.getBelow(NormalBullet)!;
  const [{ x, y }, { x: toX, y: toY }] = [node, fish()!];
  expect(cannon().figure.aim).toBeCloseTo((Math.atan2(toY - 41.6, toX - 307) * 180) / Math.PI - 90, -1);
  await playTable(0.1);
  expect(Math.hypot(node.x - x, node.y - y)).toBeCloseTo(60);
  expect([shown(), levels.mock.calls.length, !!fish()]).toEqual([1000, 0, true]);
  await playTable(12);
  expect([shown(), fish(), PlayerData.getGold()]).toEqual([1300, null, 1300]);
  expect(levels).toHaveBeenCalledExactlyOnceWith(0, expect.objectContaining({ newLevel: 5 }));
  bus.offTarget(levels);
});

test('bombs of other seats are seen there, and leave the own one alone', async () => {
  await sitDown();
  line().tell(GAMESERVER_USE_SKILL_OTHER, { id: WARHEAD, chairId: OTHER });
  line().tell(GAMESERVER_BOMB_FISH_OTHER, hit(OTHER));
  await playTable(0.1);
  expect([shown(OTHER), !!fish()]).toEqual([1000, true]);
  await playTable(10);
  expect([shown(OTHER), shown(), fish()]).toEqual([1300, 1000, null]);

  const flight = vi.fn();
  bus.on(E.COLLECT_GOLD_TO_BATTERY, flight, flight);
  await arm(Skill.nuke);
  line().tell(GAMESERVER_USE_SKILL_OTHER, { id: Skill.nuke, chairId: OTHER });
  await playTable(0.1);
  const barrels = () => [OWN, OTHER].map((chair) => cannon(chair).figure.active);
  expect([barrels(), cannon(OTHER).marks.bombs.cancelNode.active]).toEqual([[false, false], false]);
  line().tell(GAMESERVER_CATCH_SPE_FISH_OTHER, nuclear(OTHER));
  await playTable(3);
  expect([barrels(), fish(1), fish(2)]).toEqual([[false, true], null, null]);
  // for players at the upper edge, the sea is turned round
  expect(flight.mock.calls.map(([from, chair]) => [from, chair])).toEqual([[{ x: 836, y: 140 }, OTHER]]);
  cannon().btnAddClick();
  expect([sent(ClientCmd.GAMESERVER_FISHCHANGE_CANNON), cannon().marks.bombs.cancelNode.active]).toEqual([[], true]);
  cancelled(OTHER);
  cancelled();
  await playTable(0.1);
  expect([barrels(), await isFree()]).toEqual([[true, true], FREE]);
  bus.offTarget(flight);
});

test('a player who sits down later sees the bombs that are ready', async () => {
  await sitDown();
  for (const [chair, bombSkill] of [
    [0, Skill.nuke],
    [3, WARHEAD],
  ] as const) {
    line().tell(
      GAME_SIT_DOWN_OTHER,
      seatOf(chair, chair + 100, { bombSkill }) as AnswerFields<typeof GAME_SIT_DOWN_OTHER>,
    );
  }
  await playTable(0.5);
  const waiting = (chair: number) => {
    const { node } = cannon(chair);
    return [!!node.getBelow(NuclearMark), !!node.getBelow(WarheadMark)];
  };
  expect([waiting(0), waiting(3)]).toEqual([
    [true, false],
    [false, true],
  ]);
});

test('a bomb that a neighbour has put away while the page was hidden is not there when it is back', async () => {
  await sitDown();
  bus.emit(APP_HIDE);
  const seat = seatOf(0, 100, { bombSkill: WARHEAD });
  line().tell(GAME_SIT_DOWN_OTHER, seat as AnswerFields<typeof GAME_SIT_DOWN_OTHER>);
  await clock.pass(1000);
  cancelled(0);
  bus.emit(APP_SHOW);
  await playTable(0.5);
  expect(cannon(0).node.getBelow(WarheadMark)?.node.active).toBeFalsy();
});

test.each([
  [WARHEAD, GAMESERVER_BOMB_FISH],
  [Skill.nuke, GAMESERVER_CATCH_SPE_FISH],
] as const)('who comes back to his seat can drop the bomb %s that waits there', async (id, cmd) => {
  await sitDown(id);
  expect(cannon().marks.bombs.cancelNode.active).toBe(true);
  await drop(id);
  expect([sent(cmd).length, sent(GAMESERVER_FISHFIRE)]).toEqual([1, []]);
});

test('a lost connection ends a bomb that was ready: the next table begins without it', async () => {
  await sitDown();
  await arm(WARHEAD);
  bus.emit(E.GAME_NET_CUTDOWN);
  await sitDown();
  expect(await isFree()).toEqual(FREE);
});

// ── marks ──

/** The two glows at a seat, one near the barrel and one further out. */
const glows = (chair: number) => {
  const { rage_glow_front, rage_glow_back } = cannon(chair).marks;
  return [rage_glow_front.active, rage_glow_back.active];
};

test('a cannon glows for as long as one of its skills runs', async () => {
  await sitDown();
  const steps = [
    [E.RAGE_SKILL_EVENT, [true, true], [true, true]],
    [E.OTHER_LOCK_SKILL, [true, true], [true, true]],
    [E.RAGE_SKILL_DOWN, [true, false], [true, false]],
    [E.END_OTHER_LOCK_SKILL, [false, false], [false, false]],
    // the player's own freeze is seen in the sea, and not at his cannon
    [E.USE_FROZEN_SKILL, [false, false], [true, false]],
    [E.END_FROZEN_SKILL, [false, false], [false, false]],
  ] as const;
  for (const [event, own, other] of steps) {
    for (const chair of [OWN, OTHER]) bus.emit(event, chair);
    expect([event, glows(OWN), glows(OTHER)]).toEqual([event, own, other]);
  }
});

test('a tip closes after its time, which begins again when it is shown again', async () => {
  await sitDown();
  const { skillCDNode, frozenNode } = cannon(OTHER).marks;
  bus.emit(E.SKILL_CD, OTHER);
  bus.emit(E.USE_FROZEN_SKILL, OTHER);
  await playTable(1.9);
  expect([skillCDNode.active, frozenNode.active]).toEqual([true, true]);
  bus.emit(E.SKILL_CD, OTHER);
  await playTable(2.8);
  expect([skillCDNode.active, frozenNode.active, cannon().marks.skillCDNode.active]).toEqual([true, false, false]);
  await playTable(0.3);
  expect(skillCDNode.active).toBe(false);
});

test('while a seat has a drill, another cannon stands for the own one', async () => {
  await sitDown();
  const { node } = cannon(OTHER);
  const init = vi.fn();
  const cannonPrefab = Object.assign(() => Object.assign(plainPrefab(() => new Node())(), { init }), {
    isPrefab: true as const,
  });
  const withDrill = () => node.parent!.children.filter(({ name }) => name === 'Plain');
  for (let drill = 0; drill < 2; drill++) {
    bus.emit(E.PREFAB_BULLETFISH_BATTERY, { chairId: OTHER, cannonPrefab });
    expect([node.active, withDrill().map(({ x, y, active, scale }) => [x, y, active, scale])]).toEqual([
      false,
      [[node.x, node.y, true, node.scale]],
    ]);
    bus.emit(E.BOMB_BULLET_FIRE, OTHER);
    expect([node.active, withDrill()[0]!.active]).toEqual([true, false]);
  }
  expect(init.mock.calls).toEqual([
    [OTHER, 0],
    [OTHER, 0],
  ]);
  const seats = node.parent!;
  line().tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
  await playTable(0.1);
  expect(seats.children.some(({ name }) => name === 'Plain')).toBe(false);
});

// ── the panel ──

test('the panel holds what there is, and arms one warhead at a time', async () => {
  await sitDown();
  const panel = stage.scene!.getBelow(BulletItem)!;
  const slots = () => panel.bulletList.filter(({ node }) => node.active);
  const medicine = { ...SKILLS.find(({ id }) => id === '111')!, skillGroup: 5 };
  const of = (id: string) => SKILLS.find((skill) => skill.id === id)!;
  bus.emit(E.SKILL_LIST_MESSAGE, { items: [of('106'), medicine, of('107'), of('108')] } as never);
  expect(slots().map(({ itemNum }) => itemNum.text)).toEqual(['2', '0', '0', '0']);
  const notice = vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);
  const press = (slot: number) => {
    line().sent.length = 0;
    notice.mockClear();
    panel.bulletListener(slot);
    return [sent(SKILL_USE).map(({ id }) => id), notice.mock.calls.length > 0];
  };
  expect([press(1), press(0)]).toEqual([
    [[], true], // nothing left of it
    [['106'], false],
  ]);
  line().answer(SKILL_USE, { id: '106', status: STARTED });
  await playTable(0.1);
  const rests = () => slots().map(({ coolDown }) => coolDown.checkCD());
  expect([rests(), press(0)]).toEqual([
    [true, true, false, true], // the third slot belongs to another group
    [[], false],
  ]);
  await playTable(6);
  expect([rests(), press(0)]).toEqual([
    [false, false, false, false],
    [[], true], // a bomb waits on the barrel already
  ]);
  cancelled();
  await playTable(0.1);
  bus.emit(E.PIRANHA_COMING, true);
  expect(press(0)).toEqual([[], true]);
  bus.emit(E.PIRANHA_COMING, false);
  expect(press(0)).toEqual([['106'], false]);
});
