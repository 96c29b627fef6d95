// What the server keeps about each player: his level, his payments, and which features have news for him.
import { beforeEach, expect, test, vi } from 'vitest';
import { SECOND } from '#core/base/days';
import { ITEM, levelGift } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum } from '#core/proto/enums';
import type { AnswerFields, Command } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { gainExp } from '#server/core/experience';
import { type Feature, feature, type Handler } from '#server/core/feature';
import { NO_FAULTS } from '#server/core/options';
import type { Player } from '#server/core/player';
import type { Admitted } from '#server/core/session';
import { World } from '#server/core/world';
import profile, { pay } from '#server/features/account/profile';
import redMarks from '#server/features/redMarks';
import { LEVELS, TOP_LEVEL } from '#server/tables/levels';
import { STARTING_BALANCES } from '#server/tables/start';
import { Guest, holdTimers, openWorld } from './helpers/gameServer';

const MINUTE = 60_000;
const GOLD_AT_FIRST = STARTING_BALANCES[ITEM.gold];
let now: number;
let world: World;
let player: Player;
let push: ReturnType<typeof vi.fn>;
let session: Admitted;

function open(...others: Feature[]) {
  world = new World({ port: 0, balances: {}, faults: NO_FAULTS }, [profile, ...others], () => now);
  player = world.accounts.create('浪花1234', {});
  push = vi.fn();
  session = { player, serverId: 0, push } as unknown as Admitted;
  world.sessions.set(player.id, session);
}

beforeEach(() => {
  now = Date.UTC(2026, 5, 1, 4);
  open();
});

const ask = <C extends Command>(cmd: C) =>
  (world.commands[cmd] as unknown as Handler<C>)({
    world,
    player,
    session,
    language: 'zh',
    body: {} as never,
  }) as AnswerFields<C>;
const told = (cmd: Command) => push.mock.calls.filter(([code]) => code === cmd).map(([, fields]) => fields);

test('a level opens its pack and brings the next one', () => {
  player.trade({ [levelGift(2)]: 1 });
  const diamonds = player.diamond;
  gainExp(player, LEVELS[0]!.exp + LEVELS[1]!.exp, world);
  const [levelUp] = told(ClientCmd.GAME_SERVER_LEVEL_UP);
  expect(levelUp).toMatchObject({ userid: player.id, newLevel: 3, tr: { score: GOLD_AT_FIRST } });
  expect(levelUp.awards).toEqual([
    { id: ITEM.diamond, count: 40 },
    { id: ITEM.freeze, count: 2 },
    { id: ITEM.lock, count: 4 },
    { id: levelGift(4), count: 1 },
  ]);
  expect([2, 3, 4].map((level) => player.count(levelGift(level)))).toEqual([0, 0, 1]);
  expect(player.diamond).toBe(diamonds + 40);
  gainExp(player, 1, world);
  expect(told(ClientCmd.GAME_SERVER_LEVEL_UP)).toHaveLength(1);
});

test('high levels, which have no packs, take nothing out of the bag', () => {
  const { diamondWarhead, supremeWarhead } = ITEM;
  player.trade({ [diamondWarhead]: 3, [supremeWarhead]: 2 });
  for (let i = 1; i < TOP_LEVEL; i++) gainExp(player, LEVELS[i - 1]!.exp, world);
  expect([diamondWarhead, supremeWarhead].map((id) => player.count(id))).toEqual([3, 2]);
});

test('the table hears of a new level, and nothing of what it brings', () => {
  const { world } = openWorld();
  const [anna, ben] = [new Guest(world, 'anna'), new Guest(world, 'ben')];
  gainExp(anna.player, 5000, world);
  const [own] = anna.heardOf(ClientCmd.GAME_SERVER_LEVEL_UP);
  const [news] = ben.heardOf(ClientCmd.GAME_SERVER_LEVEL_UP);
  expect(own!.awards.length).toBeGreaterThan(0);
  expect(news).toMatchObject({ userid: anna.player.id, newLevel: own!.newLevel, awards: [] });
  expect([news!.tr, news!.gold]).toEqual([undefined, 0]);
});

test('the profile follows payments, and a new day begins at nothing paid', () => {
  expect(ask(ClientCmd.USER_PROFILE_DISPLAY)).toMatchObject({
    vipLevel: 0,
    IsFirstRecharge: false,
    userScore: GOLD_AT_FIRST,
  });
  expect(pay(player, 128, 'CZ_01')).toEqual({ rmb: 128, lastPayPoint: 128, vip: 2, rmbToNextVip: 372 });
  const profileNow = ask(ClientCmd.USER_PROFILE_DISPLAY);
  expect(profileNow).toMatchObject({
    vipLevel: 2,
    payAmountSum: 128,
    nowPayMoney: 128,
    IsFirstRecharge: false,
  });
  expect(profileNow?.item).toContainEqual({ toolsId: ITEM.ticket, count: 0 });
  now += 24 * 60 * MINUTE;
  expect(ask(ClientCmd.USER_PROFILE_DISPLAY)).toMatchObject({ nowPayMoney: 0, payPointSum: 128 });
});

test('features light marks, greet in the hall and raise flags', () => {
  let mails = 1;
  holdTimers();
  open(
    redMarks,
    feature({
      notices: {
        marks: { [RedPointID.RP_Email]: () => mails > 0 },
        greetings: { [StateIdEnum.State_DailyGift]: () => true },
        flags: { RD_IsLuckyStarPack: () => '7200', RD_IsTwoPassword: () => false },
      },
    }),
  );
  redMarks.welcome!(session, world);
  const lit = told(ClientCmd.REDPOINT_ONLINE_SYNC)[0].redpoints.filter(({ show }: { show: boolean }) => show);
  expect(lit).toMatchObject([{ id: RedPointID.RP_Email, show: true }]);
  mails = 0;
  vi.advanceTimersByTime(SECOND);
  expect(told(ClientCmd.REDPOINT_REFRESH)[0].redpoint.show).toBe(false);

  const due = ask(ClientCmd.ONLINE_SYNC_USERSTATES)?.state?.filter(({ showFlag }) => showFlag);
  expect(due).toEqual([{ stateId: StateIdEnum.State_DailyGift, showFlag: true }]);
  expect(ask(ClientCmd.USER_PROFILE_DISPLAY)?.redPointResp?.redpoints).toEqual([
    { type: 'RD_IsLuckyStarPack', red: true, ext: '7200' },
    { type: 'RD_IsTwoPassword', red: false, ext: '' },
  ]);
});
