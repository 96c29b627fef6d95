// An answer takes longer than the player waits. Whatever he asks for after that is a new wish, with the real game and the real server.
import { beforeAll, expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Skill } from '#core/proto/enums';
import { Transfer } from '#features/bag/rules';
import { sendMail } from '#server/core/mailBox';
import { savingsOf } from '#server/core/savings';
import { type Game, playGames, server, startGames, useServer } from './helpers/fourGames';

const LATE = 12_000;

useServer({ balances: { [ITEM.gold]: 1_000_000, [ITEM.diamond]: 5000, [ITEM.freeze]: 10 }, cannon: 1000, vip: 5 });

let game: Game;
let ask: typeof import('#core/net/requests').ask;
let token: string;
beforeAll(async () => {
  [game] = (await startGames(['the device of anna'])) as [Game];
  await until(isHere);
  ({ ask } = await import('#core/net/requests')); // the game's own copy
  token = (await import('#core/player/GameUtil')).GameUtil.instance.token!;
});

/** Asks, and hears nothing until the player has given up. */
async function inVain(act: () => unknown) {
  const { options } = server.world;
  const { faults } = options;
  Object.assign(options, { faults: { ...faults, delay: [LATE, LATE] } });
  void act();
  await playGames([game], 2);
  Object.assign(options, { faults });
  await playGames([game], 12);
}

/** Plays until it is so: a busy machine takes longer. After a minute, it never will be. */
async function until(isSo: () => boolean) {
  for (let second = 0; second < 60; second++) {
    await playGames([game], 1);
    if (isSo()) return;
  }
}

/** Gives the answer as soon as it is there. */
async function now<Answer>(asked: Promise<Answer>) {
  let isAnswered = false;
  void asked.then(() => (isAnswered = true));
  await until(() => isAnswered);
  return asked;
}

const player = () => game.player();
const isHere = () => !!player() && !!server.world.sessionOf(player());
const seat = () => server.world.sessionOf(player())?.place?.seat;
const sitDown = async () => {
  await now(ask(ClientCmd.GAME_LOGIN_GAME_SERVER, { serverId: 201, token }));
  await now(ask(ClientCmd.GAME_SIT_DOWN, {}));
};

test('who leaves two tables sits at none', async () => {
  await sitDown();
  await inVain(() => ask(ClientCmd.GAME_LEAVE_ROOM));
  await sitDown();
  expect(!!seat()).toBe(true);
  await now(ask(ClientCmd.GAME_LEAVE_ROOM));
  expect(!!seat()).toBe(false);
});

test('a skill that is used twice works twice', async () => {
  await sitDown();
  const before = player().count(ITEM.freeze);
  const freeze = () => ask(ClientCmd.SKILL_USE, { id: Skill.freeze });
  await inVain(freeze);
  await playGames([game], 20);
  await now(freeze());
  expect(player().count(ITEM.freeze)).toBe(before - 2);
});

test('a cannon that is turned down twice goes down twice', async () => {
  const turn = (addCannon: boolean) => ask(ClientCmd.GAMESERVER_FISHCHANGE_CANNON, { addCannon });
  const multiple = seat()!.multiple;
  await inVain(() => turn(false));
  await now(turn(true));
  await now(turn(false));
  expect(seat()!.multiple).toBeLessThan(multiple);
  await now(ask(ClientCmd.GAME_LEAVE_ROOM));
});

test('gold that is put away again is there', async () => {
  savingsOf(player()).openedIn = player().logins;
  const move = (type: number) => ask(ClientCmd.IN_OUT_USER_ITEMS_STORANGE, { type, items: `${ITEM.gold},500` });
  await inVain(() => move(Transfer.putIn));
  await now(move(Transfer.takeOut));
  await now(move(Transfer.putIn));
  expect(savingsOf(player()).items[ITEM.gold]).toBe(500);
});

test('who signs up for a match again after a cut is in it', async () => {
  await inVain(() => ask(ClientCmd.GAME_MATCH_SINGUP));
  game.cutLine();
  await playGames([game], 5);
  await until(isHere);
  await now(ask(ClientCmd.GAME_MATCH_SINGUP));
  expect((await now(ask(ClientCmd.GAME_MATCH_CANCEL)))?.result).toBe(1);
});

test('who looks again sees what is new', async () => {
  await inVain(() => ask(ClientCmd.USER_EMAIL_INFO));
  sendMail(player(), server.world, { words: 'mail_welcome' });
  expect((await now(ask(ClientCmd.USER_EMAIL_INFO)))?.item).toHaveLength(2);
});

test('a match that he has signed up for is not sold to him again', async () => {
  // the game's own copies
  const { stage } = await import('#engine/stage');
  const { BIG_AWARD } = await import('#features/arena/contestKinds');
  const { ContestPage } = await import('#features/arena/ContestPage');
  const { openContest } = await import('#features/arena/openContests');
  openContest(BIG_AWARD);
  await until(() => !!stage.scene!.getBelow(ContestPage));
  const words = () => stage.scene!.getBelow(ContestPage)!.challengeBtn.label.text;
  expect(words()).toBe('免费参赛');
  await inVain(() => game.press('challengeBtn'));
  expect(words()).toBe('继续比赛');
});
