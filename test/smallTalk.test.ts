// Robots say something now and then, but not too often.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { hearThrow } from '#server/features/chat/smallTalk';
import { Guest, openWorld } from './helpers/gameServer';

const { SEND_CHAT_MESSAGE } = ClientCmd;

beforeEach(() => vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

/** A catch so large that a robot may say something about it. */
const GREAT = [
  { state: { catchFishItem: { mainId: 1, subId: 0, fishType: 17 }, fishDeadMultiple: 200, fishScore: 10 }, loot: [] },
] as never;

/** Sits down at a table with a robot. The timers of the server run with the test's clock. */
function sitWithRobot() {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna');
  const userInfo = { userId: 77, nickName: '老陈', userScore: 5000, vipLevel: 0, level: { level: 3 } };
  const robot = { chairId: 3, robot: userInfo, multiple: 1 };
  world.rooms.sit(anna.table, robot);
  const pass = (seconds: number) => {
    for (let i = 0; i < seconds * 2; i++) {
      clock.now += 500;
      vi.advanceTimersByTime(500);
    }
  };
  return { world, anna, robot, pass };
}

test('a robot greets a newcomer once, minds what is thrown at it, and is quiet otherwise', () => {
  const { world, anna, robot, pass } = sitWithRobot();
  const said = () => anna.heardOf(SEND_CHAT_MESSAGE).length;
  pass(10);
  expect(said()).toBe(1);
  for (let i = 0; i < 20; i++) {
    for (const one of world.features) one.landed?.(anna.seat, anna.table, GREAT, world);
    pass(1);
  }
  expect(said()).toBeLessThan(4);
  const before = said();
  hearThrow(world, anna.table, robot.robot.userId, '3');
  pass(5);
  expect(anna.heardOf(SEND_CHAT_MESSAGE).slice(before)).toMatchObject([{ fromid: 77, fromName: '老陈' }]);
});

test('robots congratulate when the game for the prize has been played, not before', () => {
  const { world, anna, pass } = sitWithRobot();
  const said = () => anna.heardOf(SEND_CHAT_MESSAGE).length;
  pass(30);
  const before = said();
  for (let i = 0; i < 10 && said() === before; i++) {
    for (const one of world.features) one.landed?.(anna.seat, anna.table, GREAT, world);
    pass(5.5);
    expect(said()).toBe(before);
    pass(6.5);
  }
  expect(said()).toBe(before + 1);
});
