// Timers, alarms and motions, with a clock that the test controls.
import { expect, test, vi } from 'vitest';
import { Component } from '#engine/component';
import { frame } from '#engine/frame';
import {
  call,
  delay,
  forever,
  jumpBy,
  type Motion,
  moveBy,
  moveTo,
  parallel,
  repeat,
  rotateTo,
  sequence,
} from '#engine/motion';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { errors, playFrames, show } from './stage';

class Plain extends Component {}

const component = () => show(new Node()).addComponent(new Plain());

test.each([
  ['each second', 1, 1 / 60, 5, 5],
  ['with the remainder carried', 0.1, 0.06, 6, 60],
  ['at most once a frame', 0.01, 0.1, 1, 10],
  ['in every frame', 0, 0.1, 1, 10],
])('a timer is called %s', (_, interval, dt, seconds, calls) => {
  const it = component();
  const tick = vi.fn();
  it.schedule(tick, interval);
  playFrames(seconds, dt);
  expect(tick).toHaveBeenCalledTimes(calls);
});

test('a timer tells the time since its last call, repeats as often as asked, and can end itself', () => {
  const it = component();
  const tick = vi.fn();
  it.schedule(tick, 0.5, 1, 2);
  const once = vi.fn(() => it.unschedule(once));
  it.schedule(once, 0.1);
  playFrames(5, 0.25);
  expect(tick.mock.calls).toEqual([[2], [0.5]]);
  expect(once).toHaveBeenCalledOnce();
});

test('while a node is hidden its timers and motions stand still, but alarms ring', () => {
  const it = component();
  const [timer, alarm, orphan] = [vi.fn(), vi.fn(), vi.fn()];
  it.scheduleOnce(timer, 1);
  it.node.run(moveBy(1, 100, 0));
  frame.after(1, alarm, it);
  playFrames(0.5);
  it.node.active = false;
  playFrames(3);
  expect([timer.mock.calls.length, alarm.mock.calls.length, Math.round(it.node.x)]).toEqual([0, 1, 50]);
  it.node.active = true;
  playFrames(0.55);
  expect([timer.mock.calls.length, Math.round(it.node.x)]).toEqual([1, 100]);
  frame.after(1, orphan, it);
  it.node.destroy();
  playFrames(2);
  expect(orphan).not.toHaveBeenCalled();
});

test('an alarm that is set while the page is hidden counts from then on, not with the first frame back from before', () => {
  let now = 0;
  vi.spyOn(platform, 'ticks').mockImplementation(() => now);
  const [before, within] = [vi.fn(), vi.fn()];
  frame.after(25, before);
  now += 20_000;
  frame.after(10, within);
  now += 5000;
  frame.step(25);
  expect([before.mock.calls.length, within.mock.calls.length]).toEqual([1, 0]);
  playFrames(4.9);
  expect(within).not.toHaveBeenCalled();
  playFrames(0.2);
  expect(within).toHaveBeenCalledOnce();
});

test('timers and motions that begin during a frame run from the next one on', () => {
  const it = new Plain();
  const rung = vi.fn();
  it.update = () => {
    it.enabled = false;
    it.scheduleOnce(rung);
    frame.after(0, rung);
    it.node.run(moveTo(0, 9, 9));
  };
  show(new Node()).addComponent(it);
  playFrames(0.1, 0.1);
  expect([rung.mock.calls.length, it.node.x]).toEqual([0, 0]);
  playFrames(0.1, 0.1);
  expect([rung.mock.calls.length, it.node.x]).toEqual([2, 9]);
});

test.each<[string, Motion, number, [x: number, y: number]]>([
  ['time left over goes to the next step', sequence(moveBy(0.25, 10, 0), moveBy(0.75, 0, 30)), 0.5, [10, 10]],
  ['relative moves add up', parallel(moveBy(1, 10, 0), moveBy(1, 10, 40), moveBy(1, 0, -20)), 1, [20, 20]],
  ['a repeated move goes on from where it is', repeat(3, moveBy(0.1, 5, 0)), 1, [15, 0]],
  ['rounds follow without a gap', forever(moveBy(0.3, 3, 0)), 1.5, [15, 0]],
  ['a jump lands where it leads', jumpBy(1, 50, 0, 80, 3), 1, [50, 0]],
  ['a parallel lasts as long as its longest', sequence(parallel(delay(0.2), delay(0.6)), moveBy(0, 7, 0)), 0.5, [0, 0]],
])('%s', (_, motion, seconds, place) => {
  const node = show(new Node());
  node.run(motion);
  playFrames(seconds, 0.1);
  expect([node.x, node.y].map((value) => Math.round(value * 1000) / 1000)).toEqual(place);
});

test('a turn keeps its whole turns', () => {
  const node = show(new Node());
  node.run(rotateTo(1, 720));
  playFrames(0.5);
  expect(node.angle).toBeCloseTo(360);
});

test('a loop without length runs once a frame, and a long pause is not made up for', () => {
  const node = show(new Node());
  const [empty, slow] = [vi.fn(), vi.fn()];
  node.run(forever(call(empty)));
  node.run(forever(sequence(delay(1), call(slow))));
  playFrames(0.5, 0.1);
  expect(empty).toHaveBeenCalledTimes(5);
  playFrames(600, 600);
  expect(slow).toHaveBeenCalledOnce();
});

test('a motion stopped by one of its own steps takes no further one', () => {
  const node = show(new Node());
  const [once, never] = [vi.fn((node: Node) => node.stop(3)), vi.fn()];
  node.run(forever(sequence(call(once), call(never))), 3);
  node.run(moveBy(1, 10, 0), 4);
  playFrames(1);
  expect([once.mock.calls.length, never.mock.calls.length, Math.round(node.x)]).toEqual([1, 0, 10]);
});

test('a failing step is reported once, and the next one comes', () => {
  const node = show(new Node());
  const fail = () => {
    throw new Error('no prize');
  };
  node.run(sequence(call(fail), moveBy(0, 5, 0)));
  playFrames(0.1);
  expect(node.x).toBe(5);
  expect(errors.splice(0)).toEqual([new Error('no prize')]);
});
