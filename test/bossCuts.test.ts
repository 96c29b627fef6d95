// Players catch each boss at a table of four, and lose their connection at some moment of the prize game, in one of several
// ways. However the game ends, all screens show what the server says, and every cannon can fire.
import { isDeepStrictEqual } from 'node:util';
import { expect, test } from 'vitest';
import { zIndexes } from '#core/fish/fishOfRooms';
import { ITEM } from '#core/items/ids';
import { coinOf } from '#server/tables/rooms';
import { dice } from './helpers/broken';
import { comeBack, errors, type Game, lastShot, placeOf, playGames, startGames, useServer } from './helpers/fourGames';
import { hunt, type Script } from './helpers/hunting';

const RICH = 10_000_000;
useServer({ balances: { [ITEM.gold]: RICH, [ITEM.magicStone]: RICH }, cannon: 2000, vip: 5 });

/** The rooms that these players may enter. */
const ROOMS = [3, 4, 12, 13, 14, 15];
/** Seconds from a catch until the connection is lost, at most. */
const LATEST = 10;
/** Seconds for which a page is hidden, at most. */
const HIDDEN = 10;
/** Seconds in which all prize games have to end. */
const LONGEST = 180;

const roll = dice();

function* spend(seconds: number, act = () => {}): Script {
  for (const end = Date.now() + seconds * 1000; Date.now() < end; yield) act();
}

function* leave({ scene, press }: Game): Script {
  for (; scene() === 'Game'; yield)
    for (const button of ['btnSure', 'close', 'exitBtn', 'handleBtn', 'exitBtn']) press(button);
}

const CUTS = {
  *'loses the line'(game: Game): Script {
    game.cutLine();
    yield;
  },
  *'hides the page'(game: Game): Script {
    game.hide(true);
    yield* spend(1 + roll(HIDDEN));
    game.hide(false);
  },
  'leaves for a moment': leave,
  'leaves for good': leave,
};
type Way = keyof typeof CUTS;
const GONE: Way = 'leaves for good';

/** Plays on, or comes back after a cut: closes what is in the way, and touches the places that a prize game may ask for. */
function play(game: Game, room: number) {
  const { isStopped, rest, touches, views } = game;
  rest();
  comeBack(game, room);
  if (views().length || !isStopped()) return;
  touches.down(1, { x: 250 + roll(640), y: 150 + roll(350) });
  touches.up(1);
}

/** Brings up to four bosses to one table, for a different player each. The next one comes when the last has been caught. */
async function cutShort(games: readonly Game[], room: number, bosses: readonly number[]) {
  const isHere = (game: Game) => placeOf(game)?.table.roomType === room;
  for (let seconds = 0; seconds < 60 && !games.every(isHere); seconds++) {
    await playGames(games, 1, (game) => play(game, room));
  }
  const { table } = placeOf(games[0]!)!;
  const ways = shuffled(Object.keys(CUTS) as Way[]);
  const cuts = bosses.map((type, i) => ({ type, way: ways[i]!, after: roll(LATEST * 4) / 4 }));
  const what = `in room ${room}, ${cuts.map(({ type, way, after }) => `who has ${type} ${way} after ${after} s`).join(', ')}`;

  let [caught, done] = [0, 0];
  function* script(game: Game, i: number): Script {
    const goOn = () => play(game, room);
    const cut = cuts[i];
    if (cut) {
      for (; caught < i; yield) goOn();
      yield* hunt(cut.type, game);
      caught++;
      yield* spend(cut.after, goOn);
      yield* CUTS[cut.way](game);
      done++;
      if (cut.way === GONE) return;
    }
    for (; ; yield) goOn();
  }

  const stay = games.filter((_, i) => cuts[i]?.way !== GONE);
  const onScreen = () =>
    stay.map((game) => ({
      balances: table.seats.map(({ chairId }) => game.shown(chairId)),
      heldBack: game.held()[0],
      isStopped: game.isStopped(),
      isHere: placeOf(game)?.table === table,
    }));
  const right = () => {
    const balances = table.seats.map(({ player }) => player!.count(coinOf(room)));
    return stay.map(() => ({ balances, heldBack: 0, isStopped: false, isHere: true }));
  };
  const scripts = new Map(games.map((game, i) => [game, script(game, i)]));
  for (let [seconds, quiet] = [0, 0]; seconds < LONGEST && quiet < 2; seconds++) {
    await playGames(games, 1, (game) => void scripts.get(game)!.next());
    quiet = done === cuts.length && isDeepStrictEqual(onScreen(), right()) ? quiet + 1 : 0;
  }
  expect(done, what).toBe(cuts.length);
  expect(onScreen(), what).toEqual(right());

  // while a player fires a drill or a hammer, his cannon rests
  const before = new Map(stay.map((game) => [game, lastShot(game)]));
  const silent = () => stay.filter((game) => lastShot(game) === before.get(game));
  for (let seconds = 0; seconds < 40 && silent().length; seconds++) {
    await playGames(games, 1, (game) => void (before.has(game) && game.touches.down(1, { x: 500, y: 400 })));
  }
  expect(silent().length, `silent cannons: ${what}`).toBe(0);
  expect(errors, what).toEqual([]);
}

function shuffled<T>(all: readonly T[]) {
  const left = [...all];
  return all.map(() => left.splice(roll(left.length), 1)[0]!);
}

test('however the prize game of a boss is interrupted, all screens show what the server says', async () => {
  const games = await startGames();
  const bosses = games[0]!.bosses();
  const roomOf = (type: number) => ROOMS.findLast((room) => type in zIndexes[room]!);
  // these players are too rich for the first two rooms
  expect(bosses.filter((type) => ![1, 2, ...ROOMS].some((room) => type in zIndexes[room]!))).toEqual([]);
  for (const room of ROOMS) {
    const left = shuffled(bosses.filter((type) => roomOf(type) === room));
    while (left.length) await cutShort(games, room, left.splice(0, games.length));
  }
});
