// Four players at one table tap everything for ten minutes, while their connections are slow and break.
import { expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { NO_FAULTS } from '#server/core/options';
import { dice } from './helpers/broken';
import {
  comeBack,
  errors,
  type Game,
  lastShot,
  placeOf,
  playGames,
  server,
  startGames,
  useServer,
} from './helpers/fourGames';

useServer({ balances: { [ITEM.gold]: 100_000 } });

const roll = dice();

/** Touches the screen at random, wherever an angry player could. */
function rage(game: Game) {
  const { touches, press, scene } = game;
  const whim = roll(100);
  if (whim < 3) return comeBack(game);
  if (scene() !== 'Game') return;
  const place = { x: roll(1136), y: 60 + roll(580) };
  if (whim < 30) touches.down(1, place);
  else if (whim < 60) touches.move(1, place);
  else if (whim < 66) touches.up(1);
  else if (whim < 68) press(whim % 2 ? 'addBtn' : 'subBtn');
  else if (whim < 69) press('autoFireNode');
}

/** Players have the cannons up to this multiple. */
const UNLOCKED = 100;

/**
 * Fires, as soon as nothing covers the sea. If the cannon is still locked, the multiple is lowered first, since a tap would
 * only open a window.
 */
function fire(game: Game) {
  const seat = placeOf(game)?.seat;
  if (game.views().length) game.press('sure'); // what he has bought
  if (!seat || game.views().length) comeBack(game);
  else if (seat.multiple > UNLOCKED) game.press('subBtn');
  else game.touches.down(1, { x: 500, y: 400 });
}

const isQuiet = (game: Game) => !!placeOf(game) && game.held().every((count) => count === 0);

/** Brings all players back to the table, and waits until every coin has landed. */
async function settle(games: readonly Game[]) {
  let quiet = 0;
  for (let seconds = 0; quiet < 3 && seconds < 90; seconds++) {
    await playGames(games, 1, (game) => {
      game.rest();
      comeBack(game);
    });
    quiet = games.every(isQuiet) ? quiet + 1 : 0;
  }
}

/**
 * Brings all players to the hall by the button, and returns how many nodes and listeners there are when it has come to rest.
 */
async function leave(games: readonly Game[]) {
  const isBack = ({ scene, hasNews }: Game) => scene() === 'Hall' && !hasNews();
  for (let [quiet, seconds] = [0, 0]; quiet < 4 && seconds < 60; seconds++) {
    await playGames(games, 1, ({ press, scene }) => {
      press('btnSure');
      // the menu may be open already, or a message may lie over it
      if (scene() === 'Game') for (const button of ['exitBtn', 'handleBtn', 'exitBtn']) press(button);
    });
    quiet = games.every(isBack) ? quiet + 1 : 0;
  }
  return games.map(({ scene, lives }) => ({ scene: scene(), ...lives() }));
}

test('after ten wild minutes, all balances are right, all cannons fire, and nothing is left behind', async () => {
  const games = await startGames();
  for (const game of games) game.unlock(UNLOCKED);
  await playGames(games, 5, (game) => comeBack(game));
  const before = await leave(games);
  expect(before.map(({ scene }) => scene)).toEqual(games.map(() => 'Hall'));

  server.world.options.faults = { delay: [0, 400], drop: 0, cut: 0.0002 };
  await playGames(games, 600, rage);
  server.world.options.faults = NO_FAULTS;
  await settle(games);

  for (const game of games) {
    const { seats } = placeOf(game)!.table;
    expect(seats.map(({ chairId }) => game.shown(chairId))).toEqual(seats.map(({ player }) => player!.gold));
    expect(game.held()).toEqual([0, 0]);
  }

  const shots = games.map(lastShot);
  await playGames(games, 5, fire);
  for (const [i, game] of games.entries()) expect(lastShot(game)).toBeGreaterThan(shots[i]!);
  for (const { touches } of games) touches.up(1);
  expect(await leave(games)).toEqual(before);
  expect(errors).toEqual([]);
});
