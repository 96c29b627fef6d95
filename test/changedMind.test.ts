// A player begins something, and wants something else before it has happened: the latest wish holds. The real game and the real server.
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { type Game, playGames, server, startGames, useServer } from './helpers/fourGames';

useServer({ balances: { [ITEM.gold]: 1_000_000, [ITEM.diamond]: 5000 }, cannon: 1000 });

let game: Game;
let backToLogin: typeof import('#core/line/backToLogin').backToLogin;
let httpLogin: typeof import('#core/line/road').httpLogin;
let stage: typeof import('#engine/stage').stage;
let Button: typeof import('#engine/button').Button;
let askToLeave: typeof import('#scenes/hall/leaveHall').askToLeave;
let whenOpen: typeof import('#scenes/login/checked').whenOpen;
beforeAll(async () => {
  [game] = (await startGames(['the device of anna'])) as [Game];
  // the game's own copies
  ({ backToLogin } = await import('#core/line/backToLogin'));
  ({ httpLogin } = await import('#core/line/road'));
  ({ stage } = await import('#engine/stage'));
  ({ Button } = await import('#engine/button'));
  ({ askToLeave } = await import('#scenes/hall/leaveHall'));
  ({ whenOpen } = await import('#scenes/login/checked'));
});

const play = (seconds: number) => playGames([game], seconds);
/** Milliseconds that each answer of the server takes from now on. */
const delay = (ms: number) => Object.assign(server.world.options, { faults: { delay: [ms, ms], drop: 0, cut: 0 } });
const isSeated = () => !!server.world.sessionOf(game.player())?.place;

async function exit() {
  for (let node = stage.scene!.findBelow('exitBtn'); node?.parent; node = node.parent) node.active = true;
  game.press('exitBtn');
  await play(0.25);
  game.press('btnSure');
}

beforeEach(async () => {
  delay(0);
  if (game.scene() === 'Login') game.login();
  if (game.scene() === 'Game') await exit();
  await play(15);
  expect([game.scene(), isSeated()]).toEqual(['Hall', false]);
});

test.each([0.5, 1.5, 2.5, 3.5, 5])(
  'who taps "Exit" %s seconds after he has gone to another table sits at none',
  async (seconds) => {
    game.goTo(2);
    await play(5);
    expect([game.scene(), isSeated()]).toEqual(['Game', true]);
    delay(1000);
    game.goTo(3);
    await play(seconds);
    exit();
    await play(20);
    expect([game.scene(), isSeated()]).toEqual(['Hall', false]);
  },
);

test('who is logged out just as the server has heard that he leaves his table stays at the login', async () => {
  game.goTo(2);
  await play(5);
  const out = vi.fn(() => void (out.mock.calls.length === 1 && backToLogin()));
  game.hears(ClientCmd.GAME_LEAVE_ROOM, out);
  await exit();
  await play(10);
  expect([out.mock.calls.length > 0, game.scene()]).toEqual([true, 'Login']);
});

test('who waits too long for his seat gives it back, and reads why he has none', async () => {
  const { commands } = server.world;
  const { [ClientCmd.GAME_SIT_DOWN]: sitDown } = commands;
  const slowly: typeof sitDown = (ask) => {
    delay(12_000);
    Object.assign(commands, { [ClientCmd.GAME_SIT_DOWN]: sitDown });
    return sitDown!(ask);
  };
  Object.assign(commands, { [ClientCmd.GAME_SIT_DOWN]: slowly });
  game.goTo(2);
  await play(1);
  expect(isSeated()).toBe(true);
  delay(0);
  await play(15);
  expect([game.scene(), isSeated(), game.views().includes('TipsLayer_1')]).toEqual(['Hall', false, true]);
  game.press('btnSure');
});

test('who is logged out on the way to a table or into the hall stays at the login', async () => {
  game.goTo(2);
  await play(0.5);
  void backToLogin();
  await play(5);
  expect(game.scene()).toBe('Login');
  delay(1000);
  game.login();
  await play(0.5);
  void backToLogin();
  await play(10);
  expect(game.scene()).toBe('Login');
});

test('who leaves the hall is not called back to a table that lets him in meanwhile', async () => {
  const painting = vi.spyOn(stage as unknown as { prepare(): boolean }, 'prepare').mockReturnValue(false); // as on a slow phone
  delay(1000);
  game.goTo(2);
  await play(1.5);
  const box = askToLeave(() => {});
  await play(0.25);
  box!.findBelow('close')!.getBelow(Button)!.click();
  await play(10);
  painting.mockRestore();
  expect(game.scene()).toBe('Login');
});

test('who is logged out while the game asks whether he may come in does not come in', async () => {
  void backToLogin();
  await play(3);
  const login = vi.fn();
  void whenOpen(login);
  void backToLogin();
  await play(3);
  expect(login).not.toHaveBeenCalled();
});

test('a login that another one has overtaken makes nobody somebody else', async () => {
  void backToLogin();
  await play(3);
  delay(3000);
  httpLogin('the device of somebody else');
  await play(0.5);
  delay(0);
  httpLogin('the device of anna');
  await play(10);
  const [anna] = server.world.accounts.all;
  expect([game.scene(), game.player().name]).toEqual(['Hall', anna!.name]);
});

test('who loses his line while he changes tables reads so once', async () => {
  game.goTo(2);
  await play(5);
  delay(1000);
  game.goTo(3);
  await play(0.5);
  game.cutLine(3);
  await play(15);
  expect(game.views()).toEqual(['TipsLayer_1']);
  game.press('btnSure');
  await play(3);
  expect(game.scene()).toBe('Hall');
});

test('who goes to the hall after a cut leaves the seat that a contest is just giving him', async () => {
  game.goTo(2);
  await play(5);
  game.cutLine();
  await play(3);
  delay(1000);
  game.goTo(10);
  await play(3.5);
  expect([game.views(), isSeated()]).toEqual([['TipsLayer_1'], true]);
  game.press('btnSure');
  await play(5);
  expect([game.scene(), isSeated()]).toEqual(['Hall', false]);
});

/** The hall offers him the seat that is kept for him, and he takes it. */
async function goBackToSeat() {
  expect([game.scene(), game.views()]).toEqual(['Hall', ['TipsLayer_1']]);
  game.press('btnSure');
  await play(10);
  expect([game.scene(), game.views(), isSeated()]).toEqual(['Game', [], true]);
}

test('who loses his line for a moment while his table loads reads so once, and goes back to his seat', async () => {
  const atOnce = game.loadSlowly();
  game.goTo(2);
  await play(1.5);
  game.cutLine();
  await play(30);
  atOnce();
  expect([game.scene(), game.views()]).toEqual(['Game', ['TipsLayer_1']]);
  game.press('btnSure');
  await play(5);
  await goBackToSeat();
});

test('who loses his line just as he gets his seat is there with a tap', async () => {
  delay(500);
  game.goTo(2);
  while (!isSeated()) await play(0.25);
  game.cutLine();
  await play(3);
  await goBackToSeat();
});

test('after a long cut one box says so, and its button leads to the login, however often it is tapped', async () => {
  game.goTo(2);
  await play(5);
  game.cutLine(200);
  await play(130);
  const boxes = game.views().filter((name) => name === 'TipsLayer_1');
  for (const _ of boxes) game.press('btnSure');
  await play(10);
  expect([boxes.length, game.scene()]).toEqual([1, 'Login']);
});
