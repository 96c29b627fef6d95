// Whoever has paid for a contest plays it, is asked in the hall whether he does, or finds "Continue" on its page: with answers that come late,
// a line that breaks, and a player who changes his mind. The real game and the real server.
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { GameTypeId } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { EightState } from '#core/proto/enums';
import type { Label } from '#engine/text/label';
import { BIG_AWARD } from '#features/arena/contestKinds';
import { EIGHT } from '#server/features/arena/eightRules';
import { matchOf } from '#server/features/arena/matches';
import { matchInfoOf } from '#server/features/arena/matchOfEight';
import { type Game, placeOf, playGames, server, startGames, useServer } from './helpers/fourGames';
import { Guest } from './helpers/gameServer';

useServer({ balances: { [ITEM.gold]: 1_000_000, [ITEM.diamond]: 5000 }, cannon: 1000, robots: true });

/** Seconds that the answers of the server take. */
const LATE = [1, 3, 6, 12];
/** Seconds after which the game no longer waits for one. */
const PATIENCE = 10;

let game: Game;
/** Waits for the match of eight with him, so that it soon begins. */
let ben: Guest;
let openMatchOfEight: () => void;
let openBigAward: typeof import('#features/arena/openContests').openBigAward;
let gotoScene: typeof import('#core/session/changeScene').gotoScene;
let tell: typeof import('#core/net/requests').tell;
/** Whether these words stand on the screen. */
let reads: (words: string) => boolean;
beforeAll(async () => {
  [game] = (await startGames(['the device of anna'])) as [Game];
  ben = new Guest(server.world, 'ben');
  Object.assign(server.world.options, { contest: 60 }); // so long, a match of eight lasts from now on
  // the game's own copies
  const { Language } = await import('#core/base/Language');
  const { PopLayerManager } = await import('#core/popups/PopLayerManager');
  const { ViewConstantVals } = await import('#core/popups/ViewConstantVals');
  const { stage } = await import('#engine/stage');
  ({ gotoScene } = await import('#core/session/changeScene'));
  ({ openBigAward } = await import('#features/arena/openContests'));
  ({ tell } = await import('#core/net/requests'));
  openMatchOfEight = () => {
    PopLayerManager.popView(ViewConstantVals.ArenaEightMatchLayer, matchOfEight() as never);
  };
  reads = (words) => {
    const texts: unknown[] = [];
    stage.scene!.walk((node) => void texts.push((node as Label).text));
    return texts.includes(Language.lang(words));
  };
});

const play = (seconds: number) => playGames([game], seconds);
const delay = (seconds: number) => {
  const ms = seconds * 1000;
  Object.assign(server.world.options, { faults: { delay: [ms, ms], drop: 0, cut: 0 } });
};

/** Plays until it is so, for two minutes at most. At a table, he taps the button of each box that he has read. */
async function until(isSo: () => boolean) {
  for (let i = 0; i < 480 && !isSo(); i++) {
    await play(0.25);
    if (game.scene() === 'Game' && game.views().at(-1) === 'TipsLayer_1') game.press('btnSure');
  }
  expect(isSo()).toBe(true);
}

const playsIn = (room: GameTypeId) => placeOf(game)?.table.roomType === room && !game.views().length;
const isAsked = () => game.scene() === 'Hall' && reads('arena_goesOn');

/** Closes whatever is open, until he is in the hall. */
beforeEach(async () => {
  delay(0);
  for (let i = 0; i < 20 && (i < 3 || game.scene() !== 'Hall' || game.views().length); i++) {
    if (game.scene() === 'Game') void gotoScene('Hall');
    else if (game.scene() === 'Login') game.login();
    for (const button of ['close', 'btnSure']) game.press(button);
    await play(5);
  }
});

// ── the match of eight, which does not wait ──

const matchOfEight = () => matchInfoOf(game.player(), server.world);

const WHEN_CALLED = {
  'waits for it': () => {},
  'taps "Cancel"': () => game.press('cancelBtn'),
  'closes its page': () => game.press('close'),
  'goes to the hall': () => void gotoScene('Hall'),
  'loses his line': () => game.cutLine(),
};

test.each(LATE.flatMap((late) => Object.entries(WHEN_CALLED).map(([deed, act]) => [late, deed, act] as const)))(
  'with answers after %s seconds, who %s as his match of eight calls him plays it, or is asked until it is over',
  async (late, _, act) => {
    ben.ask(ClientCmd.GAME_MATCH_SINGUP, {});
    await until(() => matchOfEight().manCount === EIGHT.players - 1);
    openMatchOfEight();
    await play(0.5);
    delay(late);
    game.press('signBtn');
    await until(() => matchOfEight().type === EightState.plays);
    act();
    const plays = () => playsIn(GameTypeId.otherArena);
    await until(() => plays() || isAsked());
    if (late < PATIENCE) {
      if (isAsked()) game.press('btnSure');
      await until(plays);
    }
    await until(() => matchOfEight().type !== EightState.plays);
    await play(late + 1);
    expect(isAsked()).toBe(false);
  },
);

// ── the others, which wait for their player ──

const hasMatch = () => !!matchOf(game.player(), BIG_AWARD);

/** With a good line again, he goes wherever his match is offered, and plays it for what he has paid. Then he gives it up. */
async function playFor(diamond: number) {
  const plays = () => playsIn(GameTypeId.bigAwardArena);
  delay(0);
  await play(15);
  if (!plays()) {
    while (game.views().at(-1) === 'TipsLayer_1') {
      game.press('btnSure');
      await play(2);
    }
    if (!game.views().length) openBigAward();
    await play(2);
    expect(reads('arena_continue')).toBe(true);
    game.press('challengeBtn');
    await until(plays);
  }
  expect(game.player().diamond).toBe(diamond);
  tell(ClientCmd.GAME_ARENA_TAKE_GIVE_UP);
  await until(() => game.views().includes('ArenaBigResultLayer'));
  await play(2);
}

const WHEN_SIGNED_UP = {
  'waits for it': () => {},
  'closes its page': () => game.press('close'),
  'loses his line': () => game.cutLine(),
  'gets no seat': () => delay(12),
};

test.each(LATE.flatMap((late) => Object.entries(WHEN_SIGNED_UP).map(([deed, act]) => [late, deed, act] as const)))(
  'with answers after %s seconds, who has paid for the Grand Prix and %s does not pay again',
  async (late, _, act) => {
    openBigAward();
    await play(2);
    delay(late);
    game.press('challengeBtn');
    await until(hasMatch);
    const { diamond } = game.player();
    act();
    await play(40);
    await playFor(diamond);
  },
);

test.each([0.25, 1.25, 2.5])(
  'who signs up again at the table, and hears nothing from %s seconds on, finds his match from the hall',
  async (seconds) => {
    openBigAward();
    await play(2);
    game.press('challengeBtn');
    await until(hasMatch);
    await playFor(game.player().diamond);
    delay(1);
    game.press('againBtn');
    await until(hasMatch);
    const { diamond } = game.player();
    await play(seconds);
    delay(12);
    await until(() => game.scene() === 'Hall');
    await playFor(diamond);
  },
);
