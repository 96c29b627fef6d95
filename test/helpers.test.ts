// Functions that many screens use: geometry, states, labels that count, and buttons.
import { beforeEach, expect, test, vi } from 'vitest';
import { StateMachine } from '#core/base/StateMachine';
import { contentsOf } from '#core/items/contentsOf';
import { probability } from '#core/popups/Probability';
import { frame } from '#engine/frame';
import { DEGREE, getAngleChange, type Point } from '#engine/geometry';
import { moveTo, scaleTo } from '#engine/motion';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { stage } from '#engine/stage';
import { touches } from '#engine/touch';
import { ArcLabel } from '#spare/ArcLabel';
import { CustomBtn2 } from '#spare/CustomBtn2';
import { FitDevices } from '#spare/FitDevices';
import { HandleFit, HandleFitR } from '#spare/HandleFit';
import * as MathUtil from '#spare/MathUtil';
import * as PureUtils from '#spare/PureUtils';
import { RenderChange } from '#spare/RenderChange';
import { ToolsUtil } from '#spare/ToolsUtil';
import { CustomBtn, CustomBtn3, clicks, group, text } from '#ui';
import { AnimationUtil } from '#ui/AnimationUtil';
import { playFrames } from './engine/stage';

beforeEach(() => stage.world.clear());

const at = (x: number, y: number): Point => ({ x, y });
const { PI } = Math;

test.each([
  [10, 350, -20],
  [350, 10, 20],
  [-30, 30, 60],
  [0, 180, 180],
  [720, 0, 0],
  [-400, 0, 40],
])('from %d to %d degrees a fish turns by %d', (from, to, turn) => {
  expect(getAngleChange(from, to)).toBe(turn);
});

test.each([
  ['right', at(5, 0), 0, 0, 0],
  ['down', at(0, -5), PI / 2, 90, -PI / 2],
  ['left', at(-5, 0), PI, -180, PI],
  ['up', at(0, 5), (PI * 3) / 2, -90, PI / 2],
  ['down to the right', at(5, -5), PI / 4, 45, -PI / 4],
])('headings run clockwise from the right: %s', (_, to, heading, degrees, light) => {
  const from = at(0, 0);
  expect(MathUtil.getHeading(from, to)).toBeCloseTo(heading);
  expect(MathUtil.getCannonRadian(from, to)).toBeCloseTo(heading);
  expect(MathUtil.angleCalc(to, from)).toBeCloseTo(degrees);
  expect(MathUtil.getDirection(from, to)).toBeCloseTo(light);
});

test.each([
  ['right', 0, at(1056, 300), PI],
  ['down', PI / 2, at(500, 80), (PI * 3) / 2],
  ['left', PI, at(80, 300), 0],
  ['up', (PI * 3) / 2, at(500, 560), PI / 2],
  ['to the floor', PI / 4, at(720, 80), (PI * 7) / 4],
  ['to the left wall', PI - 0.1, at(80, 300 - 420 * Math.tan(0.1)), 0.1],
  ['to the ceiling', PI * 1.25, at(240, 560), PI * 0.75],
  ['nowhere', PI * 2, at(0, 0), PI * 2],
])('a bullet that flies %s bounces off where it meets the edge', (_, heading, { x, y }, next) => {
  const hit = MathUtil.getBulletTargetPoint(at(500, 300), heading);
  expect([hit.x, hit.y, hit.heading].map((value) => value.toFixed(6))).toEqual([x, y, next].map((v) => v.toFixed(6)));
});

test('tracks have their length, whatever they are made of', () => {
  const straight = [at(0, 0), at(100, 0), at(200, 0), at(300, 0)];
  const lengths = [1, 2, 3, 4].map((count) => MathUtil.getFishPathLength(straight.slice(0, count)));
  lengths.forEach((length, i) => expect(length).toBeCloseTo([0, 100, 200, 300][i]!));
  // the control points that come nearest to a quarter of a circle
  const bend = 100 * 0.5523;
  expect(MathUtil.getFishPathLength([at(100, 0), at(100, bend), at(bend, 100), at(0, 100)])).toBeCloseTo(50 * PI, 0);
  expect(MathUtil.getCLength(at(0, 0), at(0.000001, 5))).toBe(5);
});

test('numbers are written and read as the game does', () => {
  expect(['1234', '12345', '12345678', '123456789', '-1234'].map(MathUtil.addComma)).toEqual([
    '1234',
    '1,2345',
    '1234,5678',
    '1,2345,6789',
    '-1234',
  ]);
  expect(contentsOf('100001,5;100002,1')).toEqual([
    { itemId: 100001, count: 5 },
    { itemId: 100002, count: 1 },
  ]);
  expect(contentsOf('0')).toEqual([]);
  expect(['', '120', '12a'].map(MathUtil.checkNumber)).toEqual([true, true, false]);
  expect(PureUtils.transferTimeInSecToDayHourMinSecond(86400 + 3600 + 60 + 1)).toEqual({
    day: 1,
    hour: 1,
    minute: 1,
    second: 1,
    display: '1天01小时01分钟',
  });
});

test('chance is fair and stays within its bounds', () => {
  const random = vi.spyOn(platform, 'random');
  const drawn = [0, 0.17, 0.5, 0.999].map((chance) => {
    random.mockReturnValue(chance);
    return [MathUtil.randomInteger(1, 6), PureUtils.fairlyRandom('a', 'b', 'c'), PureUtils.fairlyRandom()];
  });
  random.mockRestore();
  expect(drawn).toEqual([
    [1, 'a', undefined],
    [2, 'a', undefined],
    [4, 'b', undefined],
    [6, 'c', undefined],
  ]);
});

test('a count-down that was held up catches up', () => {
  const now = vi.spyOn(platform, 'now').mockReturnValue(1000);
  const owner = stage.world.put(new Node()).addComponent(new FitDevices());
  const told: number[] = [];
  MathUtil.cutDownTime(owner, 5, 1, (left) => told.push(left));
  for (const time of [1900, 2000, 2100, 5000, 9000, 12000]) {
    now.mockReturnValue(time);
    frame.step(0.1);
  }
  now.mockRestore();
  expect(told).toEqual([4, 1, 0]);
});

test('long work is spread over frames and ends with its owner', async () => {
  const ticks = vi.spyOn(platform, 'ticks');
  let time = 0;
  ticks.mockImplementation(() => time);
  const owner = { isValid: true };
  const done: number[] = [];
  const work = (i: number) => {
    time += 3;
    done.push(i);
  };
  const half = PureUtils.frameRun(7, work, owner, 4).then(() => done.length);
  const counts = [1, 2, 3].map(() => {
    frame.step(0.02);
    return done.length;
  });
  expect(counts).toEqual([3, 6, 7]);
  await half;

  const ended = PureUtils.frameRun(100, work, owner);
  owner.isValid = false;
  frame.step(0.02);
  await ended;
  expect(done).toHaveLength(7);
  ticks.mockRestore();
});

test('states change as the tree says, and tell where from and where to', () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  const log: string[] = [];
  const fish = { name: 'fish' };
  const machine = new StateMachine<typeof fish, 'idle' | 'swim' | 'leave' | 'gone'>(fish, 'idle');
  machine.registerState('swim');
  expect([machine.checkStateExists('swim'), errors.mock.calls.length]).toEqual([false, 1]);

  machine.setStateTreeInArrMap({ idle: ['swim'], swim: ['leave'], leave: ['gone'], gone: [] });
  for (const state of ['idle', 'swim', 'leave', 'gone'] as const) {
    machine.registerState(state, {
      onEnter(from) {
        log.push(`${this.name} ${from} > ${state}`);
        if (state === 'leave') machine.changeState('gone');
      },
      update: () => log.push(state),
      onExit: (to) => log.push(`${state} < ${to}`),
    });
  }
  machine.update(1);
  expect([machine.getCurrentState(), log]).toEqual(['idle', []]);
  expect([machine.changeState('idle'), machine.changeState('swim'), machine.changeState('leave')]).toEqual([
    false,
    true,
    true,
  ]);
  machine.update(1); // the state `leave` leads on to `gone` at once
  expect(log.splice(0)).toEqual([
    'idle < swim',
    'fish idle > swim',
    'swim < leave',
    'fish swim > leave',
    'leave < gone',
    'fish leave > gone',
    'gone',
  ]);

  errors.mockClear();
  expect([machine.checkStateCanSwitch('swim'), machine.changeState('swim'), errors.mock.calls.length]).toEqual([
    false,
    true,
    1,
  ]);
  errors.mockRestore();
});

test.each([
  ['in the time it is given', 'playLabelRolling', 0, 100_000, 2, [50_000, 100_000]],
  ['by whole units a millisecond, so it may take longer', 'playLabelRolling', 10, 3000, 2, [1010, 2010]],
  ['sooner when it is small', 'playLabelRolling', 0, 150, 3.5, [150, 150]],
  ['with a leading zero', 'playLabelRollingAddZero', 5, 37, 2, ['042', '042']],
  ['not at all when nothing is added', 'playLabelRollingAddZero', 7, 0, 2, ['07', '07']],
] as const)('a number counts up %s', (_, roll, start, delta, seconds, shown) => {
  const label = stage.world.put(text('', 20));
  AnimationUtil.instance.playLabelRolling(label, 1, 5000, 5); // a new count replaces the one that still runs
  AnimationUtil.instance[roll](label, start, delta, seconds);
  const seen = [1, 2].map(() => {
    frame.step(1);
    return label.text;
  });
  expect(seen).toEqual(shown.map(String));
});

test('directions run backwards from 0 to -360; fish without a row in the pay table have no picture there', () => {
  const corners = [at(1, 0), at(0, 1), at(-1, 0), at(0, -1)];
  expect(corners.map(({ x, y }) => Math.round(ToolsUtil.getAngle(x, y)) || 0)).toEqual([0, -90, -180, -270]);
  expect([ToolsUtil.radToDegree(PI), ToolsUtil.degreeToRad(180)].map((angle) => angle.toFixed(7))).toEqual([
    '180.0000031',
    '3.1415926',
  ]);
  expect([0, 1, 5].map(ToolsUtil.factorial)).toEqual([1, 1, 120]);
  expect([1, Number.NaN, '1'].map(ToolsUtil.isNumber)).toEqual([true, false, false]);
  expect(ToolsUtil.getFishSpriteByFishIdAndRoomId(99_999, 1)).toBeNull();
});

test('letters stand upright on their arc', () => {
  const arc = stage.world.put(new Node().addComponent(new ArcLabel('abc', { radius: 100 })));
  expect(arc.node.children.map(({ name, angle }) => [name, angle])).toEqual([
    ['label0', 7.5],
    ['label1', 0],
    ['label2', -7.5],
  ]);
  expect(arc.node.children[0]!.x).toBeCloseTo(100 * Math.cos(97.5 * DEGREE));
  arc.setText('x1.5');
  expect(arc.node.children.map(({ angle }) => angle)).toEqual([11.25, 4.75, -1.75, -8.25]);
});

test('lifted nodes keep their looks, and go home when their container is hidden', () => {
  const [behind, child] = [new Node(), new Node().at(10, 0, { name: 'child', scale: 2, z: 3 })];
  const container = new Node().at(100, 50, { scale: 0.5, opacity: 102 }).add(child);
  stage.world.add(behind, container);
  const change = container.addComponent(new RenderChange());
  change.init(container.children, { child: -1 });
  for (let round = 0; round < 3; round++) {
    frame.step(0.02);
    expect(stage.world.children).toEqual([child, behind, container]);
    expect([child.x, child.y, child.scale, child.opacity]).toEqual([105, 50, 1, 102]);
    container.active = false;
    expect([child.parent, child.x, child.scale, child.opacity, child.zIndex]).toEqual([container, 10, 2, 255, 3]);
    container.active = true;
  }
  frame.step(0.02);
  container.destroy();
  expect(child.isValid).toBe(false);
});

test('the explanation of the chances closes by itself, or by a second tap', () => {
  const badge = stage.world.put(probability());
  const shown = (seconds: number) => {
    playFrames(seconds, 0.1);
    return [badge.bgNode.active, badge.bgNode.opacity];
  };
  badge.clickEvent();
  expect([shown(2.9), shown(0.6), shown(0.6)]).toEqual([
    [true, 255],
    [true, expect.closeTo(127.5)],
    [false, expect.anything()],
  ]);
  badge.clickEvent();
  expect(shown(1)).toEqual([true, 255]);
  badge.clickEvent();
  expect(shown(0)).toEqual([false, 255]);
});

test.each([
  ['4:3', 1024, 768, 1136, 0, 0],
  ['16:9', 1920, 1080, 1137.78, 0, 0],
  ['2:1', 2000, 1000, 1280, -32, 67],
  ['a wide phone', 2340, 1080, 1386.67, -85.33, 120.33],
])('a window of %s gives its sides to the game', (_, width, height, wide, left, right) => {
  const fitted = stage.world.put(new Node()).addComponent(new FitDevices()).node;
  stage.resize(width, height);
  const aside = [new HandleFit(), new HandleFitR()].map((it) => stage.world.put(new Node()).addComponent(it).node);
  frame.step(0.02);
  expect([fitted, ...aside].map(({ width: w, x }) => w || x)).toEqual(
    [wide, left, right].map((value) => expect.closeTo(value, 1)),
  );
  stage.resize(1136, 640);
});

test.each([
  ['the standard one', CustomBtn, 0.46, 0.5],
  ['the one of a fixed height', CustomBtn2, 0.85, 1],
  ['the one that can be cleared', CustomBtn3, 0.425, 0.5],
])('a button gives way onto its lower edge: %s', (_, type, pressed, released) => {
  const play = vi.spyOn(clicks, 'play').mockImplementation(() => {});
  const onClick = vi.fn();
  const node = stage.world.put(group([100, 100])).place({ scale: 0.5 });
  const button = node.addComponent(new type(onClick));
  const lower = () => node.worldBox.y;
  for (const finger of [1, 2]) touches.down(finger, at(0, 0));
  expect(node.scaleY).toBeCloseTo(pressed);
  expect(lower()).toBeCloseTo(-25);
  for (const finger of [1, 2]) touches.up(finger, at(0, 0));
  expect([node.scaleY, node.y, onClick.mock.calls.length]).toEqual([released, 0, 1]);

  const beneath = vi.fn();
  stage.world.put(group([100, 100]).place({ z: -1 })).on('touchstart', beneath);
  button.interactable = false;
  play.mockClear();
  touches.down(1, at(0, 0));
  expect(beneath).toHaveBeenCalledOnce();
  for (let i = 0; i < 20; i++) frame.step(0.05);
  expect([node.scaleY < released, play.mock.calls.length > 0]).toEqual(Array(2).fill(type === CustomBtn));
  touches.up(1, at(0, 0));
  frame.step(0.02);
  expect([node.scaleY, onClick.mock.calls.length]).toEqual([released, 1]);
  play.mockRestore();
});

test('a button that is pressed while it grows and moves has its shape and its place afterwards', () => {
  const node = stage.world.put(group([100, 100])).place({ scale: 0.2 });
  node.addComponent(new CustomBtn());
  node.run(scaleTo(0.2, 1));
  node.run(moveTo(0.2, 0, 30));
  playFrames(0.1);
  touches.down(1, at(0, 10));
  playFrames(0.3);
  touches.up(1, at(0, 10));
  expect([node.scaleX, node.scaleY, node.y]).toEqual([1, 1, 30]);
});
