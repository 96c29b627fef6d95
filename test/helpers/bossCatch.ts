// Lets players catch bosses, with prizes that the server's own rules have drawn.
import { create } from '@bufbuild/protobuf';
import { expect } from 'vitest';
import { zIndexes } from '#core/fish/fishOfRooms';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema, ToolItemSchema } from '#core/proto/schema';
import type { Prize } from '#server/core/caught';
import { catchOf } from '#server/sea/catching';
import { kindOf } from '#server/sea/prizeKinds';
import { seededRandom } from '#ui/paint';
import { OWN } from './gameScene';
import { line } from './outside';

const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER } = ClientCmd;
const chance = seededRandom(7);

/** Tells the game that the boss with the id 1 has been caught, and which balance the seat has then. */
export function catchBoss(fishType: number, room: number, chairId = OWN) {
  const [{ state }] = catchOf(room, [{ mainId: 1, subId: 0, fishType }], 10, chance, 1) as [
    ReturnType<typeof catchOf>[0],
  ];
  const fishscore = (chairId === OWN ? 1000 : 500) + state.fishScore;
  const cmd = chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER;
  const tell = () => line().tell(cmd, { bulletId: 1, chairId, fishscore, gameServerFishFishState: [state] });
  tell();
  return { ...(state as typeof state & Prize), balance: fishscore, again: tell };
}

/**
 * Tells the game of a catch that pays 300 gold and some items (two warheads, if none are named). The balances have them
 * already, as they do on the real server.
 */
export function catchWith(fishType: number, chairId: number, things = [{ id: 100007, count: 2 }], mainId = 1) {
  const dropItems = things.map((thing) => create(ToolItemSchema, thing));
  const catchFishItem = { mainId, subId: 0, fishType };
  const won = { fishScore: 300, fishDeadMultiple: 1234, addIntegral: 10, fishExtraMul: 20 };
  const state = create(FishStateItemSchema, { catchFishItem, scoreType: 1, ...won, dropItems });
  const fishscore = (chairId === OWN ? 1000 : 500) + 300;
  const cmd = chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER;
  line().tell(cmd, { bulletId: 1, chairId, fishscore, gameServerFishFishState: [state] });
}

/**
 * Draws a thousand prizes for a boss. Each has to be one that the pay table promises, and their average has to be the one that
 * the odds are made for.
 */
export function thousandPrizes(fishType: number, room: number) {
  const { mean, draw } = kindOf(room, fishType);
  const [low, high] = zIndexes[room]![fishType]![0].split('-').map(Number) as [number, number];
  const prizes = Array.from({ length: 1000 }, () => draw(chance));
  const multiples = prizes.map(({ fishDeadMultiple }) => fishDeadMultiple);
  expect(multiples.every((multiple) => multiple >= low && multiple <= high)).toBe(true);
  expect(Math.abs(sumOf(multiples) / 1000 / mean - 1)).toBeLessThan(0.06);
  return prizes;
}

export const sumOf = (numbers: readonly number[]) => numbers.reduce((sum, one) => sum + one, 0);
