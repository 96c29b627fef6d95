// Players get everything that they buy and win, wherever they are at that moment.
import { beforeAll, expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { booksOf } from '#server/core/sold';
import { seaOf } from '#server/sea/sea';
import { runOf, tellFreeRun, winShots } from '#server/sea/specialShots';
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

useServer({ balances: { [ITEM.gold]: 30_000_000 }, cannon: 2000, contest: 60, luck: 0 });

const GEMS = 'ZS_01';
const PAYMENTS = ['pay', 'slow', 'late'];
const TURTLE = 210;
const owned = ({ player }: Game) => ({ gold: player().gold, diamond: player().diamond });

let games: Game[];
beforeAll(async () => void (games = (await startGames()).slice(0, 2)), 120_000);

test('gems that are bought while their player waits for a match are there at once', {
  timeout: 300_000,
}, async () => {
  const [anna] = games as [Game];
  await playGames([anna], 5, ({ press }) => press('close'));
  void anna.awaitMatch();
  await playGames([anna], 8);
  expect(anna.scene()).toBe('Game');
  const before = anna.player().diamond;
  anna.buy(GEMS);
  while (anna.player().diamond === before) await playGames([anna], 1, ({ press }) => press('pay'));
  await playGames([anna], 1);
  expect(anna.owns()).toEqual(owned(anna));
});

test('a table waits a minute for whoever was cut off, with its sea and all that he has begun there', {
  timeout: 300_000,
}, async () => {
  const [anna] = games as [Game];
  const sit = async () => {
    while (!placeOf(anna) || !anna.fish()) await playGames([anna], 1, () => comeBack(anna, 3));
    return placeOf(anna)!;
  };
  const { table, seat } = await sit();
  const lamp = seaOf(table, server.world).summon(seat.chairId);
  anna.cutLine();
  await playGames([anna], 1);
  expect(placeOf(anna)).toBeUndefined();
  expect((await sit()).seat === seat).toBe(true);
  expect(anna.sees(lamp)).toBe(true);

  anna.cutLine();
  anna.hide(true);
  await playGames([anna], 50);
  expect(server.world.rooms.tables.includes(table)).toBe(true);
  await playGames([anna], 15);
  expect(server.world.rooms.tables.includes(table)).toBe(false);
  anna.hide(false);
});

/** Gives a player the free gun, as if he had caught its turtle, unless he has a gun. */
function winGun(game: Game) {
  const { seat, table } = placeOf(game) ?? {};
  const now = Date.now();
  if (!seat || runOf(seat, table!, now)) return;
  winShots(seat, table!, TURTLE, seat.multiple, now);
  tellFreeRun(table!, seat, now);
}

test('ten minutes of buying, winning guns, changing rooms and cut lines end with every number right and every cannon firing', {
  timeout: 900_000, // it takes half a minute, but much longer on a busy machine
}, async () => {
  const roll = dice();
  const orders = games.map((game) => booksOf(game.player()).sold[GEMS] ?? 0);
  const bought = games.map(() => 0);
  /** Whose pop-up with a purchase is open, and how many of them each player has seen. */
  const looks = games.map(() => false);
  const seen = games.map(() => 0);

  const look = (game: Game) => {
    const i = games.indexOf(game);
    const isShown = game.views().includes('RechargeSuccessLayer');
    if (isShown && !looks[i]) seen[i]!++;
    looks[i] = isShown;
  };

  const live = (game: Game) => {
    const i = games.indexOf(game);
    const { touches, press } = game;
    const whim = roll(1000);
    if (game.views().includes('storeCounter')) {
      bought[i]!++;
      press(PAYMENTS[roll(PAYMENTS.length)]!);
    } else if (whim < 100) looks[i] && press('sure');
    else if (whim < 200) comeBack(game);
    else if (whim < 206) game.cutLine();
    else if (whim < 216) game.buy(GEMS);
    else if (whim < 222) comeBack(game, 2 + roll(3));
    else if (whim < 230) winGun(game);
    else if (whim < 600) touches.down(1, { x: roll(1136), y: 100 + roll(500) });
    else if (whim < 620) touches.up(1);
  };
  await playGames(games, 600, live, look);

  // requests that still wait don't matter: every ten seconds, the game asks for the server's sea
  const heldBack = (game: Game) => game.held()[0];
  const isQuiet = (game: Game) => !!placeOf(game) && !game.views().length && !heldBack(game);
  for (let [quiet, seconds] = [0, 0]; quiet < 30 && seconds < 300; seconds++) {
    const rest = (game: Game) => {
      game.rest();
      if (looks[games.indexOf(game)]) game.press('sure');
      comeBack(game);
    };
    await playGames(games, 1, rest, look);
    quiet = games.every(isQuiet) ? quiet + 1 : 0;
  }

  for (const [i, game] of games.entries()) {
    const { sold, waiting } = booksOf(game.player());
    expect([sold[GEMS], waiting]).toEqual([orders[i]! + bought[i]!, []]);
    expect(seen[i]).toBeGreaterThanOrEqual(bought[i]!);
    expect(game.player().saved.features.wonShots).toEqual({ runs: [] });
    expect([game.owns(), heldBack(game)]).toEqual([owned(game), 0]);
    const { seats } = placeOf(game)!.table;
    expect(seats.map(({ chairId }) => game.shown(chairId))).toEqual(seats.map(({ player }) => player!.gold));
  }
  const shots = games.map(lastShot);
  await playGames(games, 2, ({ touches }) => touches.down(1, { x: 500, y: 400 }));
  for (const [i, game] of games.entries()) expect(lastShot(game)).toBeGreaterThan(shots[i]!);
  expect(errors).toEqual([]);
});
