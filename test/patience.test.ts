// Bosses follow each other closely, guns are won, windows open and close: whatever a player is told at his table comes all the same.
import { beforeEach, expect, test, vi } from 'vitest';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { frame } from '#engine/frame';
import { seededRandom } from '#ui/paint';

const SEEDS = 40;
/** Seconds that each player sits at his table. */
const PLAYS = 600;
const STEP = 0.25;

/** What is told, how often in a minute, for how long, and how many seconds it may wait. Nobody waits longer for a boss than for two. */
const TOLD = {
  sum: { each: 4, lasts: 2, wish: {}, soon: 60 },
  level: { each: 1, lasts: 5, wish: { isLarge: true, waitsFor: 'calm', after: 3, small: true }, soon: 90 },
  task: { each: 1, lasts: 2.4, wish: { waitsFor: 'calm', giveWay: () => {} }, soon: 90 },
  bounty: { each: 0.5, lasts: 2.4, wish: { waitsFor: 'gold', giveWay: () => {} }, soon: 90 },
  offer: { each: 0.2, lasts: 6, wish: { isLarge: true, waitsFor: 'calm' }, soon: 240 },
} as const;

let [isWindowOpen, isStaged, isLed] = [false, false, false];

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(PopLayerManager, 'isAnyOpen').mockImplementation(() => isWindowOpen);
  vi.spyOn(turns, 'isStaged').mockImplementation(() => isStaged);
  vi.spyOn(turns, 'leader').mockImplementation(() => (isLed ? 'boss' : undefined));
  return () => vi.useRealTimers();
});

const wait = (seconds: number) => new Promise<void>((over) => frame.after(seconds, over));

test('nothing that is told waits for ever', async () => {
  const waits: Record<string, number> = {};
  for (let seed = 1; seed <= SEEDS; seed++) {
    turns.clear();
    [isWindowOpen, isStaged, isLed] = [false, false, false];
    const random = seededRandom(seed);
    const between = (least: number, most: number) => least + random() * (most - least);
    const ends = frame.time + PLAYS;
    const isOn = () => frame.time < ends;

    const bosses = async () => {
      while (isOn()) {
        await wait(between(0, 40));
        turns.expectBoss(4);
        isStaged = true;
        await wait(between(3, 6));
        isStaged = false;
        isLed = true;
        await wait(between(10, 130));
        isStaged = random() < 0.6;
        if (isStaged && random() < 0.5) {
          const plays = between(5, 30);
          void turns.take(() => wait(plays), { isLarge: true, isUrgent: true, after: 0.7, longest: 60 });
        }
        if (isStaged) turns.countGold(7.5);
        await wait(isStaged ? 3 : 0);
        isStaged = isLed = false;
      }
    };
    const guns = async () => {
      while (isOn()) {
        await wait(between(10, 60));
        const end = turns.takeScreen();
        await wait(between(3, 20));
        end();
      }
    };
    const windows = async () => {
      while (isOn()) {
        await wait(between(10, 90));
        isWindowOpen = true;
        await wait(between(1, 8));
        isWindowOpen = false;
      }
    };
    const open = new Map<object, readonly [name: string, asked: number]>();
    const tell = async (name: keyof typeof TOLD) => {
      const { each, lasts, wish } = TOLD[name];
      while (isOn()) {
        await wait(between(0, 120 / each));
        const one = {};
        open.set(one, [name, frame.time]);
        const show = () => {
          waits[name] = Math.max(waits[name] ?? 0, frame.time - open.get(one)![1]);
          open.delete(one);
          return wait(lasts);
        };
        void turns.take(show, { ...wish, small: 'small' in wish ? show : undefined });
      }
    };
    void bosses();
    void guns();
    void windows();
    for (const name of Object.keys(TOLD) as (keyof typeof TOLD)[]) void tell(name);
    while (isOn()) {
      frame.step(STEP);
      await vi.advanceTimersByTimeAsync(STEP * 1000);
    }
    for (const [name, asked] of open.values()) waits[name] = Math.max(waits[name] ?? 0, frame.time - asked);
  }
  const late = Object.entries(TOLD).filter(([name, { soon }]) => !(waits[name]! < soon));
  expect(late.map(([name]) => [name, waits[name]])).toEqual([]);
});
