// The classic bosses: what their tables say is what they pay, and whatever happens to a game, each seat has what the server says.
import { beforeAll, describe, expect, test } from 'vitest';
import { oddsOf, strike } from '../server/sea/catching';
import { SHIELDS } from '../server/sea/plan';
import { kindOf } from '../server/sea/prizeKinds';
import { paybackOf } from '../server/tables/rooms';
import { bus } from '../src/engine/events';
import { APP_HIDE, APP_SHOW, stage } from '../src/engine/stage';
import { heldBack } from '../src/player/heldBack';
import { ClientCmd } from '../src/proto/ClientCmd';
import type { AnswerFields } from '../src/proto/messages';
import { AngelRoller, FACTORS as OUTER } from '../src/table/bosses/dragonKing/AngelRoller';
import { bandOf } from '../src/table/bosses/furnace/BaiBaoLuLayer';
import { RenYuRoller } from '../src/table/bosses/mermaid/RenYuRoller';
import { ZhangYuRoller } from '../src/table/bosses/octopusCaptain/ZhangYuRoller';
import { fireStops } from '../src/table/fireStops';
import { newLevelAward } from '../src/table/levels/newLevelAward';
import { Fish } from '../src/table/sea/Fish';
import { FishLayer } from '../src/table/sea/FishLayer';
import { seededRandom } from '../src/ui/paint';
import type { WheelRing } from '../src/ui/table';
import { tap } from './engine/stage';
import { OTHER, OWN, openGame, openServices, play, shown } from './gameScene';
import { clock, line } from './outside';
import { OWN_ID, seatOf, sent } from './table';

const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER, GAME_LEAVE_ROOM_OTHER, GAME_SIT_DOWN_OTHER } = ClientCmd;
const { SYNC_TREASURETHIEF_MUL } = ClientCmd;
const GOLD = 100001;

/** By type: a room that it lives in, and what its board says there. */
const BOSSES = [
  ['the treasure bowl', 25, 2, 300, 500],
  ['the octopus captain', 26, 2, 300, 500],
  ['the dragon king', 17, 3, 800, 5000],
  ['the mermaid', 14, 2, 400, 800],
  ['the unicorn', 65, 2, 500, 1000],
  ['the furnace', 44, 2, 600, 1000],
] as const;

beforeAll(openServices);

test.each(BOSSES)('a thousand catches of %s pay what the tables say', (_, fishType, room, low, high) => {
  const chance = seededRandom(fishType);
  const prey = { mainId: 1, subId: 0, fishType };
  const catches = Array.from({ length: 1000 }, () => strike(room, [prey], 10, chance, 1)[0]!.state);
  const { mean } = kindOf(room, fishType);
  const paid = catches.reduce((sum, { fishScore }) => sum + fishScore, 0) / 10_000;
  expect(Math.abs(paid / mean - 1)).toBeLessThan(0.06);
  for (const { fishDeadMultiple: total, ...prize } of catches) {
    expect(total).toBeGreaterThanOrEqual(low);
    expect(total).toBeLessThanOrEqual(high);
    const { fishExtraMul: base, fishDeadSubMuls: parts } = prize as {
      fishExtraMul?: number;
      fishDeadSubMuls?: number[];
    };
    if (parts) expect([parts.reduce((sum, part) => sum + part, 0), parts.length <= 15]).toEqual([total, true]);
    // what the wheels show is in tenths, the factor of the unicorn is whole
    if (base)
      expect((total / base) * (fishType === 65 ? 1 : 10)).toBeCloseTo(
        Math.round((total / base) * (fishType === 65 ? 1 : 10)),
      );
  }
});

test('a shot at the shield of the mermaid is worth as much as any other', () => {
  const shield = SHIELDS[14]!;
  const prey = { mainId: 1, subId: 0, fishType: 14, shield };
  const { state } = strike(2, [prey], 10, () => 0, 1)[0]!;
  expect(state).toMatchObject({ curShield: shield - 1 });
  expect((oddsOf(2, [prey], 10) * state.fishScore) / 10).toBeCloseTo(paybackOf(2));
});

// ── at the table ──

const chance = seededRandom(7);
const prizeOf = (fishType: number, room: number) =>
  strike(room, [{ mainId: 1, subId: 0, fishType }], 10, chance, 1)[0]!.state;

/** The catch of fish 1, with the balance that the seat has then. */
function caught(fishType: number, room: number, chairId = OWN) {
  const state = prizeOf(fishType, room);
  const fishscore = (chairId === OWN ? 1000 : 500) + state.fishScore;
  const cmd = chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER;
  const tell = () => line().tell(cmd, { bulletId: 1, chairId, fishscore, gameServerFishFishState: [state] });
  tell();
  return { ...state, balance: fishscore, again: tell };
}

/** Nothing of a game or of its boss is left. */
function expectPeace(fishType: number) {
  expect(FishLayer.instance.fishArray.some((node) => node.get(Fish)!.fishData.iFishType === fishType)).toBe(false);
  expect([heldBack.amount(OWN, GOLD), heldBack.amount(OTHER, GOLD), fireStops.any]).toEqual([0, 0, false]);
  const effects = stage.scene!.findBelow('effectLayer')!;
  expect(effects.children.filter(({ zIndex }) => zIndex >= 50)).toEqual([]);
}

describe.each(BOSSES)('the game of %s', (_, fishType, room) => {
  test('keeps the prize back until it is won, and is told once', async () => {
    await openGame(room, [fishType]);
    const before = sent(SYNC_TREASURETHIEF_MUL).length;
    const { balance } = caught(fishType, room);
    await play(3);
    expect(shown()).toBe(1000);
    await play(57);
    expect(shown()).toBe(balance);
    expect(sent(SYNC_TREASURETHIEF_MUL).length - before).toBe(fishType === 44 ? 0 : 1);
    expectPeace(fishType);
  });

  test.each<[string, (again: () => void, balance: number) => unknown]>([
    ['the page is hidden for a while', hideForAWhile],
    ['the reply comes again', (again) => again()],
    ['the table is left, and entered anew', (_again, gold) => openGame(room, [], { gold })],
  ])('ends well when %s', async (_what, happens) => {
    await openGame(room, [fishType]);
    const { balance, again } = caught(fishType, room);
    await play(chance() * 20);
    await happens(again, balance);
    await play(60);
    expect(shown()).toBe(balance);
    expectPeace(fishType);
  });

  test('is seen by the others, and a winner who leaves takes his prize along', async () => {
    await openGame(room, [fishType]);
    const { balance } = caught(fishType, room, OTHER);
    await play(8);
    line().tell(SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId: '1_0' });
    await play(30);
    expect([shown(OTHER), shown()]).toEqual([balance, 1000]);
    expectPeace(fishType);

    await openGame(room, [fishType]);
    caught(fishType, room, OTHER);
    await play(chance() * 10);
    line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    line().tell(GAME_SIT_DOWN_OTHER, seatOf(OTHER, 9) as AnswerFields<typeof GAME_SIT_DOWN_OTHER>);
    await play(20);
    expect([shown(OTHER), shown()]).toEqual([500, 1000]);
    expectPeace(fishType);
  });
});

async function hideForAWhile() {
  bus.emit(APP_HIDE);
  await clock.pass(20_000);
  bus.emit(APP_SHOW);
}

/** The number below the pointer. */
function standing(ring: WheelRing) {
  const count = ring.fields.length;
  const field = ((Math.round((ring.angle * count) / 360) % count) + count) % count;
  return Number((ring.fields[field] as unknown as { text: string }).text);
}

test('both wheels stop where the server has decided, and start at once when the player says so', async () => {
  await openGame(3, [17]);
  const dragon = caught(17, 3);
  await play(3);
  const roller = stage.scene!.getBelow(AngelRoller)!;
  tap(roller.startBtn.node);
  await play(13.2);
  const [outer, inner] = roller.wheel.rings as [WheelRing, WheelRing];
  const { fishExtraMul: base = 0, fishDeadMultiple: total } = dragon as {
    fishExtraMul?: number;
    fishDeadMultiple: number;
  };
  expect(OUTER).toContain(standing(outer));
  expect([standing(inner), standing(inner) * standing(outer)]).toEqual([base, expect.closeTo(total)]);

  await openGame(2, [26]);
  const captain = caught(26, 2) as { fishExtraMul?: number };
  await play(7.6);
  expect(standing(stage.scene!.getBelow(ZhangYuRoller)!.zhuanPan.rings[0]!)).toBe(captain.fishExtraMul);
});

test('a level that a boss has brought is celebrated when its game is over', async () => {
  await openGame(2, [14]);
  const { balance } = caught(14, 2);
  const awards = [{ id: 100002, count: 3 }];
  const tr = { uid: OWN_ID, isSelf: 1, score: balance, toolsChange: awards };
  line().tell(ClientCmd.GAME_SERVER_LEVEL_UP, { userid: OWN_ID, newLevel: 5, sourceType: 1, awards, tr });
  const isCelebrated = () => !!stage.scene!.getBelow(newLevelAward);
  await play(6);
  expect([!!stage.scene!.getBelow(RenYuRoller), isCelebrated()]).toEqual([true, false]);
  await play(10);
  expect(isCelebrated()).toBe(true);
});

test('no shot is wasted behind the furnace, which covers the sea', async () => {
  await openGame(2, [44]);
  caught(44, 2);
  await play(3);
  expect(fireStops.any).toBe(true);
});

test('prizes of the furnace look like what they are worth', () => {
  expect([30, 31, 1200, 1201, 0].map(bandOf)).toEqual([0, 1, 8, 9, 9]);
});

test('piranhas bite at their own seats, and each client tells of those at its own', async () => {
  await openGame(4);
  const waits = { iFishType: 6, iActFrame: 1010, iTrackOrScriptID: -1, bornTime: 0, lifeTime: 3600 };
  const fishItemProtos = [OWN, OTHER].map((chair, i) => ({ ...waits, iMainID: i + 1, position: chair * 10 }));
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos });
  await play(10);
  expect(sent(ClientCmd.FISH_ATTACK_PLAYER)).toMatchObject([{ fishId: 1 }]);
});
