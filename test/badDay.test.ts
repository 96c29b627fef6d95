// The worst day that a player can have: connections that are lost for a second or ten minutes, a server that is killed, two
// tabs at once, and midnight in the middle of it. In the end, he has everything that he has paid for, and every number is
// right. `MINUTES=60 SEED=7 npx vitest run test/badDay.test.ts` plays a longer day, and another one.
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { GameTypeId } from '#core/player/room';
import { booksOf } from '#server/core/sold';
import { tellFreeRun, winShots } from '#server/sea/specialShots';
import { goods } from '#server/tables/shop';
import { pointsForVip } from '#server/tables/vip';
import { dice, SEED } from './helpers/broken';
import {
  comeBack,
  errors,
  type Game,
  killServer,
  lastShot,
  placeOf,
  playGames,
  server,
  startGames,
  useServer,
} from './helpers/fourGames';

const VIP = 4;
const MINUTES = Number(process.env.MINUTES ?? 5);
const save = join(mkdtempSync(join(tmpdir(), 'gunners-')), 'accounts.json');
/** Midnight in China, when the server's day ends. */
const MIDNIGHT = Date.UTC(2026, 5, 1, 16);

useServer(
  {
    balances: { [ITEM.gold]: 30_000_000, [ITEM.diamond]: 3000, [ITEM.horn]: 50 },
    cannon: 2000,
    vip: VIP,
    contest: 180,
    robots: true,
    save,
  },
  new Date(MIDNIGHT - (MINUTES / 2) * 60_000),
);

/** A pack with essence, which nothing else gives in this test. So each purchase can be counted. */
const PACK = { id: 'ZP_03', essence: 10 };
const PAYMENTS = ['pay', 'slow', 'late'];
const ROOMS = [2, 3, 4, GameTypeId.bigAwardArena];

/** Fish whose prize takes a while: one brings the free gun, the other a drill. */
const PRIZES = [210, 206];
const SKILLS = ['LightSkill', 'FishSkill', 'FrozenBtn', 'RageSkill', 'LockBtn'];

const roll = dice();

/** Lets the player catch one of those fish, unless he still has shots from the last one. */
function winSomething(game: Game) {
  const { seat, table } = placeOf(game) ?? {};
  if (!seat || table!.contest) return;
  const now = Date.now();
  const rest = winShots(seat, table!, PRIZES[roll(PRIZES.length)]!, seat.multiple, now);
  if (!rest) tellFreeRun(table!, seat, now);
}

function live(game: Game) {
  const { touches, press } = game;
  const whim = roll(10_000);
  if (game.views().includes('storeCounter')) press(PAYMENTS[roll(PAYMENTS.length)]!);
  else if (whim < 1000) press('sure');
  else if (whim < 2000) comeBack(game);
  else if (whim < 2030) game.cutLine(10 ** (roll(278) / 100));
  else if (whim < 2060) game.buy(PACK.id);
  else if (whim < 2120) comeBack(game, ROOMS[roll(ROOMS.length)]!);
  else if (whim < 2130) void game.awaitMatch();
  else if (whim < 2140) winSomething(game);
  else if (whim < 2200) press(SKILLS[roll(SKILLS.length)]!);
  else if (whim < 6000) touches.down(1, { x: roll(1136), y: 100 + roll(500) });
  else if (whim < 6200) touches.up(1);
}

/** Closes all windows, and goes back to the table. */
function rest(game: Game) {
  game.rest();
  game.press('sure');
  comeBack(game);
}

const isQuiet = (game: Game) => !!placeOf(game) && !game.views().length && !game.held()[0];

test(`a bad day of ${MINUTES} minutes ends with every number right (seed: ${SEED})`, {
  timeout: 3600_000,
}, async () => {
  const games = await startGames(['anna', 'anna', 'ben'].map((name) => `the device of ${name}`));
  const [anna, secondTab, ben] = games as [Game, Game, Game];
  for (const end = Date.now() + MINUTES * 60_000; Date.now() < end; ) {
    await playGames(games, 30 + roll(180), live);
    const revive = await killServer();
    await playGames(games, roll(20), live);
    await revive();
  }

  secondTab.hide(true);
  secondTab.cutLine(Number.POSITIVE_INFINITY);
  const people = [anna, ben];
  for (const game of people) game.cutLine();
  for (let [quiet, seconds] = [0, 0]; quiet < 30 && seconds < 600; seconds++) {
    await playGames(people, 1, rest);
    quiet = people.every(isQuiet) ? quiet + 1 : 0;
  }
  for (const game of people) {
    const player = game.player();
    const { sold, waiting } = booksOf(player);
    const { saved, gold, diamond } = player;
    const orders = sold[PACK.id] ?? 0;
    // a tap on OK may also have bought what was on offer in that window
    const yuan = Object.entries(sold).reduce((sum, [id, count]) => sum + count * goods(id)!.amount, 0);
    expect([waiting, player.count(ITEM.essence), saved.payAmountSum]).toEqual([
      [],
      orders * PACK.essence,
      pointsForVip(VIP) + yuan,
    ]);
    expect([game.scene(), game.views(), game.held()[0], game.owns()]).toEqual(['Game', [], 0, { gold, diamond }]);
    expect(saved.features).toMatchObject({ wonShots: { runs: [] }, bitten: { gold: 0 } });
    for (const { player, chairId } of placeOf(game)!.table.seats)
      if (player) expect(game.shown(chairId)).toBe(player.gold);
  }
  expect(server.world.rooms.tables.length).toBeLessThanOrEqual(people.length);
  const shots = people.map(lastShot);
  await playGames(people, 2, ({ touches }) => touches.down(1, { x: 500, y: 400 }));
  for (const [i, game] of people.entries()) expect(lastShot(game)).toBeGreaterThan(shots[i]!);
  expect(errors).toEqual([]);
});
