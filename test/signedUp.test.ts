// The way into a match of eight, with answers that come late, a line that breaks, and a player who changes his mind. The real game and the
// real server.
import { afterEach, beforeAll, expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { EightState } from '#core/proto/enums';
import { matchInfoOf } from '#server/features/arena/matchOfEight';
import { type Game, playGames, server, startGames, useServer } from './helpers/fourGames';

useServer({ balances: { [ITEM.gold]: 1_000_000, [ITEM.diamond]: 5000 }, cannon: 1000 });

let game: Game;
let openPage: () => Promise<void>;
let gotoScene: typeof import('#core/session/changeScene').gotoScene;
beforeAll(async () => {
  [game] = (await startGames(['the device of anna'])) as [Game];
  // the game's own copies
  ({ gotoScene } = await import('#core/session/changeScene'));
  const { ask } = await import('#core/net/requests');
  const { PopLayerManager } = await import('#core/popups/PopLayerManager');
  const { ViewConstantVals } = await import('#core/popups/ViewConstantVals');
  openPage = async () => {
    const contests = ask(ClientCmd.GAME_MATCH_INFO_LIST);
    PopLayerManager.popView(
      ViewConstantVals.ArenaEightMatchLayer,
      contests.then((all) => all?.pkMatchInfo),
    );
    await play(2);
  };
});

const play = (seconds: number) => playGames([game], seconds);
/** Milliseconds that each answer of the server takes from now on. */
const delay = (ms: number) => Object.assign(server.world.options, { faults: { delay: [ms, ms], drop: 0, cut: 0 } });
const isSignedUp = () => matchInfoOf(game.player(), server.world).type !== EightState.notSignedUp;
/** Where he is, and whether he waits for a match. */
const state = () => [game.scene(), game.views(), isSignedUp()];

const HALL = ['Hall', [], false];
const WAITS = ['Game', ['ArenaEightWaitLayer'], true];

afterEach(async () => {
  delay(0);
  for (let i = 0; i < 20 && (game.scene() !== 'Hall' || game.views().length); i++) {
    for (const button of ['btnSure', 'cancelBtn', 'close']) game.press(button);
    await play(2);
  }
  expect(state()).toEqual(HALL);
});

test.each([
  [3, 1],
  [12, 1],
  [12, 11], // he has read by then that no answer came
])(
  'who hears after %s seconds that he is signed up, and has closed the page after %s, has his fee back',
  async (answers, closes) => {
    await openPage();
    delay(answers * 1000);
    game.press('signBtn');
    await play(closes);
    game.press('close');
    await play(answers + 5);
    expect(state()).toEqual(HALL);
  },
);

test('who signs up once more before he has heard of the first time keeps his place', async () => {
  await openPage();
  delay(3000);
  game.press('signBtn');
  await play(1);
  game.press('close');
  delay(0);
  await openPage();
  game.press('signBtn');
  await play(10);
  expect(state()).toEqual(WAITS);
});

test.each([0.5, 1.5, 2.5, 3.5, 5])(
  'who goes to the hall %s seconds after he has signed up at a table has his fee back',
  async (seconds) => {
    game.goTo(2);
    await play(5);
    await openPage();
    delay(1000);
    game.press('signBtn');
    await play(0.25);
    game.press('btnSure');
    await play(seconds);
    void gotoScene('Hall');
    await play(20);
    expect(state()).toEqual(HALL);
  },
);

test.each([0, 1000])(
  'who goes from the waiting room to a table sits there, and has his fee back, with answers after %s ms',
  async (ms) => {
    await openPage();
    game.press('signBtn');
    await play(5);
    expect(state()).toEqual(WAITS);
    delay(ms);
    game.goTo(2);
    await play(10);
    expect(state()).toEqual(['Game', [], false]);
    expect(server.world.sessionOf(game.player())?.place?.table.roomType).toBe(2);
    void gotoScene('Hall');
    await play(10);
  },
);

test.each([0.25, 1, 2, 4])(
  'who loses his line for a moment, %s seconds after he has signed up, learns that his place is lost',
  async (seconds) => {
    const atOnce = game.loadSlowly();
    await openPage();
    game.press('signBtn');
    await play(seconds);
    game.cutLine();
    await play(10);
    atOnce();
    expect(state()).toEqual(['Game', ['ArenaEightWaitLayer', 'TipsLayer_1'], false]);
    game.press('btnSure');
    await play(5);
    expect(state()).toEqual(HALL);
  },
);

test('who signs up just as his line breaks, and gets it back late, has not signed up, and is not logged out', async () => {
  await openPage();
  delay(12_000);
  game.cutLine();
  await play(0.25);
  game.press('signBtn');
  await play(1);
  delay(0);
  await play(30);
  expect(state()).toEqual(HALL);
});

test('who goes on with a match that ends at this moment pays for no other one', async () => {
  const { commands } = server.world;
  const { [ClientCmd.GAME_MATCH_INFO_LIST]: list } = commands;
  const before: typeof list = async (ask) => {
    const contests = (await list!(ask))!;
    Object.assign(contests.pkMatchInfo!, { type: EightState.plays });
    return contests;
  };
  Object.assign(commands, { [ClientCmd.GAME_MATCH_INFO_LIST]: before });
  await openPage();
  game.press('signBtn');
  await play(5);
  Object.assign(commands, { [ClientCmd.GAME_MATCH_INFO_LIST]: list });
  expect(state()).toEqual(['Hall', ['TipsLayer_1'], false]);
});
