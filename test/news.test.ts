// The news that players read about each other, and the feedback that they send.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { resources } from '#engine/resources';
import { ScrollView } from '#engine/scroll';
import { CustomerServer } from '#features/help/CustomerServer';
import { newsStrip } from '#features/newsStrip/newsStrip';
import { SystemMessageNode } from '#features/newsStrip/SystemMessageNode';
import { ENERGY_ROOM } from '#server/tables/rooms';
import { Guest, openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const { COORDINATIONSERVER_SERVER_MESSAGE: NEWS, USER_FEEDBACK } = ClientCmd;

beforeEach(() => vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

const catchOf = (fishDeadMultiple: number, fishScore: number) =>
  [{ state: { catchFishItem: { mainId: 1, subId: 0, fishType: 17 }, fishDeadMultiple, fishScore }, loot: [] }] as never;

test("a great win is told at other tables, and markup in the winner's name has no effect", () => {
  const { world } = openWorld();
  const [anna, ben] = [new Guest(world, '<size=99>anna', 1), new Guest(world, 'ben', 2)];
  const land = (shots: number, gold: number) => {
    for (const one of world.features) one.landed?.(anna.seat, anna.table, catchOf(shots, gold), world);
  };
  land(50, 90_000);
  land(200, 50_000);
  land(200, 60_000); // too soon after the last one
  const told = ben.heardOf(NEWS);
  expect([anna.heardOf(NEWS), told.length]).toEqual([[], 1]);
  expect(told[0]!.message).toContain('＜size=99＞anna');
  expect(told[0]!.message).toContain('50000');
});

test('in a room that is played with magic essence, that is what has been won', () => {
  const { world } = openWorld();
  const [anna, ben] = [new Guest(world, 'anna', ENERGY_ROOM), new Guest(world, 'ben')];
  for (const one of world.features) one.landed?.(anna.seat, anna.table, catchOf(200, 50_000), world);
  expect(ben.heardOf(NEWS)[0]!.message.replace(/<.*?>/g, '')).toMatch(/50000 魔晶！$/);
});

test('feedback is kept within bounds, and an empty one is none', () => {
  const { world } = openWorld();
  const anna = new Guest(world, 'anna');
  expect(anna.refused(USER_FEEDBACK, { text: '  ' })).toBe('emptyInput');
  for (let i = 0; i < 10; i++) anna.ask(USER_FEEDBACK, { uid: 1, text: '好'.repeat(2000), version: '1' });
  expect(anna.refused(USER_FEEDBACK, { text: 'more' })).toBe('feedback_enough');
  const { messages } = world.shared.keep('feedback', () => ({ messages: [] as { userId: number; text: string }[] }));
  expect([messages.length, messages[0]!.userId, messages[0]!.text.length]).toEqual([10, anna.player.id, 1000]);
});

test('each question of the help centre unfolds an answer that can be read', async () => {
  vi.useRealTimers();
  holdOutside();
  await openScene();
  await resources.load(ViewConstantVals.CustomerServer.path);
  const help = PopLayerManager.popView(ViewConstantVals.CustomerServer)!;
  await playScene(0.5);
  const questions = help.getBelow(CustomerServer)!;
  const list = help.getBelow(ScrollView)!.node.worldBox;
  for (const [i, answer] of questions.AnswerNodes.entries()) {
    questions.fold(i);
    await playScene(0.5);
    const { y, height } = answer.worldBox;
    expect([i, Math.round(y) >= list.y && y + height < list.y + list.height]).toEqual([i, true]);
  }
});

// ── the strip ──

test.each([
  ['Hall', ['A', 'A', 'B', 'B'], true],
  ['Game', ['A', 'B'], false],
] as const)('in the scene %s, the news run as %j', async (scene, runs, stays) => {
  vi.useRealTimers();
  holdOutside();
  const dispatcher = HandleMsgPack.getHandleMsgPack();
  dispatcher.init(() => false);
  const content = await openScene(scene);
  let hear = (_news: object) => {};
  vi.spyOn(dispatcher, 'regCmd').mockImplementation(((_target: unknown, _cmd: number, handler: typeof hear) => {
    hear = handler;
  }) as never);
  const strip = content.put(newsStrip(scene)).get(SystemMessageNode)!;
  const { textLabel } = strip;
  const seen: string[] = [];
  const run = textLabel.run.bind(textLabel);
  textLabel.run = (motion) => {
    seen.push(textLabel.text);
    run(motion);
  };
  const everywhere = { contentType: 4, messagetype: 1 };
  hear({ ...everywhere, message: 'A' });
  hear({ ...everywhere, message: 'elsewhere', messagetype: scene === 'Hall' ? 3 : 2 });
  hear({ ...everywhere, message: 'hidden', contentType: 100 });
  await playScene(2);
  hear({ ...everywhere, message: 'B' });
  await playScene(20);
  expect([seen, strip.messageBgNode.active]).toEqual([runs, stays]);
});
