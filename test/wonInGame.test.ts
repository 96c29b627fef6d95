// A player who wins the free gun during a prize game has its full time after the game.
import { expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { runOf } from '#server/sea/specialShots';
import { comeBack, errors, type Game, pass, placeOf, startGames, useServer } from './helpers/fourGames';
import { hunt } from './helpers/hunting';

const ROOM = 4;
// types of fish
const MERMAID = 14;
const TURTLE = 210;
useServer({ balances: { [ITEM.gold]: 10_000_000 }, cannon: 1000, luck: 0, room: ROOM });

test('a free gun that is won during a prize game begins after it', async () => {
  const games = await startGames();
  const anna = games[0]!;
  await pass(games, 8, (game) => comeBack(game, ROOM));
  const doAs = (act: (game: Game) => void) => (game: Game) => void (game === anna && act(game));
  for (const type of [MERMAID, TURTLE]) {
    const script = hunt(type, anna);
    for (let isOver = false; !isOver; )
      await pass(
        games,
        0.25,
        doAs(() => (isOver = !!script.next().done)),
      );
  }
  const gun = () => runOf(placeOf(anna)!.seat, placeOf(anna)!.table, Date.now());

  let [waited, left] = [0, 0];
  const fire = doAs(({ touches }) => touches.down(1, { x: 500, y: 400 }));
  for (; !gun() && waited < 60; waited++) await pass(games, 1, fire);
  for (let run = gun(); run; run = gun()) {
    left = run.shotsLeft;
    await pass(games, 1, fire);
  }
  expect(waited).toBeGreaterThan(2); // it would begin at once without the game
  expect(left).toBeLessThan(200 - 60); // one leaves in a frame, and there are four in each of its twenty seconds
  expect(errors).toEqual([]);
});
