// What fills the screen comes one at a time: prize games first, then windows that open by themselves, and nothing over an open
// window.
import { beforeEach, expect, test, vi } from 'vitest';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { playFrames } from './engine/stage';

let shown: string[] = [];
let isWindowOpen = false;

/** Something that is shown for so many seconds. */
const show =
  (name: string, seconds = 1) =>
  () => {
    shown.push(name);
    return new Promise<void>((over) => setTimeout(over, seconds * 1000));
  };

async function play(seconds: number) {
  for (let time = 0; time < seconds - 1e-6; time += 0.1) {
    await vi.advanceTimersByTimeAsync(100);
    playFrames(0.1);
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  turns.clear();
  shown = [];
  isWindowOpen = false;
  vi.spyOn(PopLayerManager, 'isAnyOpen').mockImplementation(() => isWindowOpen);
  return () => vi.useRealTimers();
});

test('one comes after the other, and prizes before windows', async () => {
  const over = vi.fn();
  void turns.take(show('level'));
  void turns.take(show('winners'));
  void turns.take(show('wheel', 2), true).then(over);
  void turns.take(show('coins'), true);
  await play(0.5);
  expect([shown, turns.isCovered]).toEqual([['level'], true]);
  await play(2);
  expect([shown, over.mock.calls.length]).toEqual([['level', 'wheel'], 0]);
  await play(3);
  expect([shown, over.mock.calls.length]).toEqual([['level', 'wheel', 'coins', 'winners'], 1]);
  expect(turns.isCovered).toBe(false);
});

test('nothing opens over a window', async () => {
  isWindowOpen = true;
  void turns.take(show('wheel'), true);
  await play(2);
  expect(shown).toEqual([]);
  isWindowOpen = false;
  await play(0.2);
  expect(shown).toEqual(['wheel']);
});

test('what has to come now does not wait, but all others do until it is over', async () => {
  isWindowOpen = true;
  void turns.take(show('level'));
  void turns.now(show('end'));
  isWindowOpen = false;
  await play(0.5);
  expect(shown).toEqual(['end']);
  await play(1);
  expect(shown).toEqual(['end', 'level']);
});

test('what fails keeps nobody waiting', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  void turns.take(() => Promise.reject(new Error('lost')));
  void turns.take(() => {
    throw new Error('broken');
  });
  void turns.take(show('level'));
  await play(0.5);
  expect(shown).toEqual(['level']);
});

test('what a closed table has shown keeps nobody waiting', async () => {
  void turns.take(() => new Promise(() => {}), true);
  void turns.take(show('level'));
  await play(1);
  turns.clear();
  await play(0.2);
  expect(shown).toEqual(['level']);
});

test('a prize that still waited when its table closed does not come at the next one', async () => {
  void turns.take(() => new Promise(() => {}), true);
  void turns.take(show('wheel'), true);
  await play(1);
  turns.clear();
  void turns.take(show('coins'), true);
  await play(0.5);
  expect(shown).toEqual(['coins']);
});
