// Players who have been away for two weeks get gifts, tasks and offers for seven days.
import { expect, test } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum } from '#core/proto/enums';
import { flagsOf, greetingsOf } from '#server/core/notices';
import { COMEBACK_DAYS } from '#server/features/comeback/activities';
import { changes, readItems } from '#server/tables/amounts';
import { taskAwards, taskRow } from '#server/tables/tasks';
import { Guest, openWorld } from '../helpers/gameServer';

const { OLD_PLAYER_RETURN: ACTIVITIES, ACTIVITY_ONLY_INFO: INFO, ACTIVITY_ONLY_REWARD: CLAIM } = ClientCmd;
const DAY = 24 * 3600_000;
// ids of activities
const GIFTS = 201;
const TASKS = 202;
const OFFERS = 203;

function arrive() {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna');
  const comeIn = () => anna.comeIn();
  const leave = () => world.features.forEach((one) => void one.goodbye?.(anna.session, world));
  comeIn();
  /** The player was away for so many days. */
  const back = (days: number) => {
    leave();
    clock.now += days * DAY;
    comeIn();
  };
  const stages = (activityId: number) => anna.ask(INFO, { activityId }).ctivityBaseInfo;
  const statuses = (activityId: number) => stages(activityId).map(({ status }) => status);
  const buy = (product: string) => {
    const before = anna.player.gold;
    world.pages.standInStore!(new URLSearchParams({ product }), world, anna.player, 'zh');
    return anna.player.gold - before;
  };
  const letter = () => {
    const flag = flagsOf(anna.player, world).find(({ type }) => type === 'RD_IsOldPlayerSystem')!;
    const { showFlag } = greetingsOf(anna.player, world).find(
      ({ stateId }) => stateId === StateIdEnum.State_OldPlayer_Return,
    )!;
    return [showFlag, flag.red && JSON.parse(flag.ext)];
  };
  return { anna, clock, back, stages, statuses, buy, letter };
}

test('after two weeks a letter waits, until it has been read; the welcome lasts seven days', () => {
  const { anna, clock, back, letter } = arrive();
  back(13);
  expect([letter(), anna.refused(ACTIVITIES, null)]).toEqual([[false, false], 'comeback_over']);
  back(14);
  expect(letter()).toEqual([true, { countdownTime: 7 * 86400, status: '0' }]);
  anna.ask(ClientCmd.OLD_PLAYER_EMAILER, null);
  clock.now += 7 * DAY - 1000;
  expect(letter()).toEqual([false, { countdownTime: 1, status: '1' }]);
  expect(anna.ask(ACTIVITIES, null).LoginQueryActivity.map(({ activityType }) => activityType)).toEqual([
    GIFTS,
    TASKS,
    OFFERS,
  ]);
  clock.now += 1000;
  expect([letter(), anna.refused(ACTIVITIES, null)]).toEqual([[false, false], 'comeback_over']);
});

test('each day here brings a gift, once, also when midnight passes meanwhile', () => {
  const { anna, clock, back, statuses } = arrive();
  const claim = (stage: number) => anna.refused(CLAIM, { activityId: GIFTS, stage });
  expect([statuses(GIFTS)[0], claim(1)]).toEqual([0, 'activity_ahead']);
  back(20);
  expect([claim(1), claim(1), claim(2), statuses(GIFTS)]).toEqual([
    undefined,
    'activity_claimed',
    'activity_ahead',
    [-1, 0, 0, 0, 0, 0],
  ]);
  clock.now += DAY;
  expect(statuses(GIFTS)).toEqual([-1, 1, 0, 0, 0, 0]);
  back(2); // a day without a visit doesn't count
  expect(statuses(GIFTS)).toEqual([-1, 1, 1, 0, 0, 0]);
  back(30); // after another long time, it begins anew
  expect(statuses(GIFTS)).toEqual([1, 0, 0, 0, 0, 0]);
});

test('rewards that a returning player has not claimed in time come by mail, once', () => {
  const { anna, clock, back } = arrive();
  const letters = () => {
    const { item } = anna.ask(ClientCmd.USER_EMAIL_INFO, null);
    return item.flatMap(({ content }) => {
      const { txt, accessory } = JSON.parse(content);
      return txt.includes('老友回归') ? accessory : [];
    });
  };
  back(20);
  anna.refused(CLAIM, { activityId: GIFTS, stage: 1 });
  back(1);
  for (let i = 0; i < 20; i++) anna.player.did('usedSkill', { skill: '101' });
  expect(letters()).toEqual([]);
  clock.now += 7 * DAY; // the seven days end while the player is there
  for (let i = 0; i < 500; i++) anna.player.did('caught', { room: 1, fishType: 52, multiple: 2, score: 2 });
  back(1);
  const [gifts] = letters();
  const owed = changes([...COMEBACK_DAYS[1]!, ...taskAwards(taskRow('HG_10005')!)]);
  expect(changes(readItems(gifts))).toEqual(owed);
  back(1);
  back(30);
  expect(letters()).toEqual([gifts]);
});

test('his tasks count from his return, and their chests count the tasks', () => {
  const { anna, back, stages } = arrive();
  const skill = (times: number) => {
    for (let i = 0; i < times; i++) anna.player.did('usedSkill', { skill: '101' });
  };
  const task = (id: string) => stages(TASKS).find(({ type }) => type === id);
  const claim = (str: string) => anna.refused(CLAIM, { activityId: TASKS, stage: -1, str });
  skill(20);
  expect([task('HG_10005'), claim('HG_10005')]).toEqual([undefined, 'common_serverError']);
  back(20);
  expect([task('HG_10005'), claim('HG_10005')]).toMatchObject([{ curVal: 0, status: 0 }, 'task_notYet']);
  skill(20);
  const before = anna.player.diamond;
  expect([claim('HG_10005'), claim('HG_10005'), anna.player.diamond - before]).toEqual([undefined, 'task_taken', 30]);
  expect([task('HG_10006'), claim('HG_10006')]).toMatchObject([{ curVal: 1, status: 0 }, 'task_notYet']);
  back(8);
  expect(claim('HG_10005')).toBe('common_serverError');
});

test('an offer is sold once for each return, and to nobody else', () => {
  const { back, buy, statuses } = arrive();
  expect(buy('HG_01')).toBe(0);
  back(20);
  expect([buy('HG_01'), buy('HG_01'), statuses(OFFERS)]).toEqual([300_000, 0, [-1, 1, 1]]);
  back(8);
  expect(buy('HG_03')).toBe(0);
  back(20);
  expect([statuses(OFFERS), buy('HG_01')]).toEqual([[1, 1, 1], 300_000]);
});
