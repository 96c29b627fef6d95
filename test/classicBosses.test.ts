// The classic bosses: they pay what their tables say, and however a prize game ends, each seat has the balance that the server
// has told.
import { beforeAll, describe, expect, test } from 'vitest';
import { heldBack } from '#core/player/heldBack';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { AnswerFields } from '#core/proto/messages';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { catchOf } from '#server/sea/catching';
import { kindOf } from '#server/sea/prizeKinds';
import { seededRandom } from '#ui/paint';
import { catchBoss } from './helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, playTable, shown } from './helpers/gameScene';
import { living } from './helpers/living';
import { clock, line } from './helpers/outside';
import { seatOf, sent } from './helpers/table';

const { GAME_LEAVE_ROOM_OTHER, GAME_SIT_DOWN_OTHER, SYNC_TREASURETHIEF_MUL } = ClientCmd;
const GOLD = 100001;

/** For each type of boss, a room that it lives in, and what the pay table there says. */
const BOSSES = living([
  ['the treasure bowl', 25, 2, 300, 500],
  ['the octopus captain', 26, 2, 300, 500],
  ['the dragon king', 17, 3, 800, 5000],
  ['the mermaid', 14, 2, 400, 800],
  ['the unicorn', 65, 2, 500, 1000],
  ['the furnace', 44, 2, 600, 1000],
] as const);

beforeAll(openServices);

test.each(BOSSES)('a thousand catches of %s pay what the tables say', (_, fishType, room, low, high) => {
  const chance = seededRandom(fishType);
  const prey = { mainId: 1, subId: 0, fishType };
  const catches = Array.from({ length: 1000 }, () => catchOf(room, [prey], 10, chance, 1)[0]!.state);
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
    // the wheels show tenths, but the unicorn's factor is a whole number
    if (base)
      expect((total / base) * (fishType === 65 ? 1 : 10)).toBeCloseTo(
        Math.round((total / base) * (fishType === 65 ? 1 : 10)),
      );
  }
});

// ── at the table ──

const chance = seededRandom(7);

/** Checks that nothing of the boss or of its prize game is left on the table. */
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
    const { balance } = catchBoss(fishType, room);
    await playTable(3);
    expect(shown()).toBe(1000);
    await playTable(57);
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
    const { balance, again } = catchBoss(fishType, room);
    await playTable(chance() * 20);
    await happens(again, balance);
    await playTable(60);
    expect(shown()).toBe(balance);
    expectPeace(fishType);
  });

  test('is seen by the others, and a winner who leaves takes his prize along', async () => {
    await openGame(room, [fishType]);
    const { balance } = catchBoss(fishType, room, OTHER);
    await playTable(8);
    line().tell(SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId: '1_0' });
    await playTable(30);
    expect([shown(OTHER), shown()]).toEqual([balance, 1000]);
    expectPeace(fishType);

    await openGame(room, [fishType]);
    catchBoss(fishType, room, OTHER);
    await playTable(chance() * 10);
    line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    line().tell(GAME_SIT_DOWN_OTHER, seatOf(OTHER, 9) as AnswerFields<typeof GAME_SIT_DOWN_OTHER>);
    await playTable(20);
    expect([shown(OTHER), shown()]).toEqual([500, 1000]);
    expectPeace(fishType);
  });
});

test('the prize game of a neighbour goes on when the page was hidden for a moment', async () => {
  await openGame(2, [25]);
  const { balance } = catchBoss(25, 2, OTHER);
  await playTable(5);
  const game = () => stage.scene!.findBelow('effectLayer')!.children.find(({ name }) => name.startsWith('games'));
  const before = game();
  bus.emit(APP_HIDE);
  await clock.pass(1000);
  bus.emit(APP_SHOW);
  await playTable(1);
  expect([!!before, game()]).toEqual([true, before]);
  line().tell(SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId: '1_0' });
  await playTable(30);
  expect(shown(OTHER)).toBe(balance);
  expectPeace(25);
});

async function hideForAWhile() {
  bus.emit(APP_HIDE);
  await clock.pass(20_000);
  bus.emit(APP_SHOW);
  frame.step(20); // the first frame counts the whole time
}
