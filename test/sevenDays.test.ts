// A player comes every morning for a week: what greets him, what he gets, and that his daily tasks begin anew.
import { expect, test } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum } from '#core/proto/enums';
import { greetingsOf } from '#server/core/notices';
import { FREE_GIFTS_A_DAY } from '#server/features/giftPacks/dailyGifts';
import { Guest, openWorld } from './helpers/gameServer';

const { SAILING_PACKAGE, CHARGE_DAYGIFT_INFO_REQ, CHARGE_DAYGIFT_FREEAWARD_GET } = ClientCmd;
const { WEB_TASK_STATUS, WEB_TASK_REWARDS, ACTIVITY_ONLY_INFO, ACTIVITY_ONLY_REWARD, DRAW_RAFFLE } = ClientCmd;
const DAY = 24 * 3600_000;
/** A daily task: to draw from the prize pool. */
const DRAW = 'MR_10009';
/** Another one: to catch two hundred fish. */
const CATCH = 'MR_10010';
/** The chest that opens with the points of both daily tasks. */
const CHEST = 'MR_10018';
// the first growth task of each chain
const DRAWN = 'CZ_10039';
const CAUGHT = 'CZ_10001';
// states of tasks
const UNFINISHED = 0;
const FINISHED = 1;
const WEEKLY_CATCH = 110;

test('each of seven mornings brings the right greetings, gifts and tasks', () => {
  const { world, clock } = openWorld(); // eight in the morning of a Wednesday
  const anna = new Guest(world, 'anna');
  const visit = (way: 'welcome' | 'goodbye') => {
    for (const one of world.features) one[way]?.(anna.session, world);
  };
  const statuses = (moduleId: string) =>
    new Map(anna.ask(WEB_TASK_STATUS, { moduleId }).webTaskStatus.map((task) => [task.taskId, task]));

  const morning = () => {
    const due = greetingsOf(anna.player, world).filter(({ showFlag }) => showFlag);
    const daily = [...statuses('MR').values()];
    return {
      greetings: due.map(({ stateId }) => StateIdEnum[stateId]!.replace('State_', '')),
      freeGifts: anna.ask(CHARGE_DAYGIFT_INFO_REQ, null).tasks[0]!.leftTime,
      finished: daily.filter(({ status }) => status !== UNFINISHED).map(({ taskId }) => taskId),
      weekly: anna.ask(ACTIVITY_ONLY_INFO, { activityId: WEEKLY_CATCH }).ctivityBaseInfo[0]!.curVal,
    };
  };

  /** Lets the player take the free gift, draw once, catch two hundred fish, and claim these tasks. */
  const play = (claims: readonly string[]) => {
    anna.ask(CHARGE_DAYGIFT_FREEAWARD_GET, null);
    anna.session.serverId = 101;
    anna.ask(ClientCmd.GAME_SIT_DOWN, {});
    const pool = anna.player.keep('pool', () => ({}));
    Object.assign(pool, { value: 1e6, killBonusFish: 5 });
    anna.ask(DRAW_RAFFLE, { stage: 2 });
    for (let i = 0; i < 200; i++) anna.player.did('caught', { room: 1, fishType: 84, multiple: 2, score: 500 });
    anna.ask(ACTIVITY_ONLY_INFO, { activityId: 103 }); // the player opens the board
    anna.ask(ClientCmd.REDPOINT_CANCEL_SHOW, { id: 118, para: '3' });
    expect([DRAW, CATCH].map((id) => statuses('MR').get(id)!.status)).toEqual([FINISHED, FINISHED]);
    expect(claims.map((taskId) => anna.refused(WEB_TASK_REWARDS, { taskId }))).toEqual(claims.map(() => undefined));
  };

  // features that can be deleted may greet the player, too
  const greetings = expect.arrayContaining(['DailyGift']);
  const quiet = { greetings, freeGifts: FREE_GIFTS_A_DAY, finished: [] };
  const week = [
    { ...quiet, greetings: ['NewPlayer'], weekly: 0 },
    { ...quiet, weekly: 100_000 },
    // the draw of the day before can still be claimed
    { ...quiet, finished: [DRAW], weekly: 200_000 },
    { ...quiet, weekly: 300_000 },
    { ...quiet, weekly: 400_000 },
    // on Monday, the activities of the week begin anew
    { ...quiet, weekly: 0 },
    { ...quiet, weekly: 100_000 },
  ];
  week.forEach((expected, day) => {
    visit('welcome');
    expect(morning(), `day ${day + 1}`).toEqual(expected);
    if (!day) anna.ask(SAILING_PACKAGE, null);
    if (day === 2) expect(anna.refused(WEB_TASK_REWARDS, { taskId: DRAW })).toBeUndefined();
    play(day === 1 ? [CATCH] : [CATCH, DRAW, CHEST]);
    visit('goodbye');
    clock.now += DAY;
  });

  // growth tasks count over all days
  const growth = statuses('CZ');
  expect([DRAWN, CAUGHT].map((id) => [growth.get(id)!.curVal, growth.get(id)!.status])).toEqual([
    [7, FINISHED],
    [1400, FINISHED],
  ]);
  expect(anna.refused(ACTIVITY_ONLY_REWARD, { activityId: WEEKLY_CATCH, stage: 1 })).toBe('activity_ahead');
});
