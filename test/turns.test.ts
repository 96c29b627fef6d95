// Things that appear by themselves are shown one after the other, never over a window, and are dropped if they come too late.
import { beforeEach, expect, test, vi } from 'vitest';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { stage } from '#engine/stage';
import { pass } from './engine/stage';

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
    pass(0.1);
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

test('the first in the queue that may be shown is shown; what has waited too long is dropped, but never a prize', async () => {
  const told = [
    turns.take(show('whale', 3), { patience: 4 }),
    turns.take(show('prize', 2), { isLarge: true }),
    turns.take(show('news'), { patience: 4 }),
    turns.take(show('more news'), { patience: 8 }),
  ];
  await play(2.5);
  expect([shown, turns.isTaken, turns.isCovered]).toEqual([['whale'], true, false]);
  await play(1);
  expect([shown, turns.isCovered]).toEqual([['whale', 'prize'], true]);
  await play(4);
  expect(shown).toEqual(['whale', 'prize', 'more news']);
  expect([await Promise.all(told), turns.isTaken]).toEqual([[true, true, false, true], false]);
});

test('nothing comes over a window, nor right after it', async () => {
  isWindowOpen = true;
  void turns.take(show('sum'));
  await play(2);
  isWindowOpen = false;
  await play(0.2);
  expect(shown).toEqual([]);
  await play(0.3);
  expect(shown).toEqual(['sum']);
});

test('while the tour is teaching, banners wait or are dropped, and prizes come', async () => {
  const taught = vi.spyOn(turns, 'isTeaching').mockReturnValue(true);
  void turns.take(show('whale'), { patience: 2 });
  void turns.take(show('news'), { patience: 20 });
  void turns.take(show('prize'));
  await play(4);
  expect(shown).toEqual(['prize']);
  taught.mockRestore();
  await play(1);
  expect(shown).toEqual(['prize', 'news']);
});

test('a prize keeps its place from the catch on, and waits for the window that has opened meanwhile', async () => {
  void turns.take(show('prize', 1), { isLarge: true, isUrgent: true, after: 1 });
  void turns.take(show('news'), { patience: 20 });
  await play(0.5);
  isWindowOpen = true;
  await play(2);
  isWindowOpen = false;
  await play(0.2);
  expect(shown).toEqual([]);
  await play(2);
  expect(shown).toEqual(['prize', 'news']);
});

test('a free gun ends only what may be interrupted', async () => {
  const giveWay = vi.fn();
  void turns.take(show('whale'));
  void turns.take(show('task done'), { giveWay });
  await play(0.5);
  turns.takeScreen()();
  expect(giveWay).not.toHaveBeenCalled();
  await play(1);
  turns.takeScreen();
  expect([shown, giveWay.mock.calls.length]).toEqual([['whale', 'task done'], 1]);
});

test('while a gun is played, bosses are announced and sums are shown; all else waits until its own sum is read', async () => {
  void turns.take(show('level'), { isLarge: true, after: 3 });
  void turns.take(show('task done'), { patience: 4, giveWay: () => {} });
  await play(1.2);
  const endShot = turns.takeScreen();
  void turns.take(show('another task done'), { patience: 4, giveWay: () => {} });
  void turns.take(show('whale'), { patience: 1.2 });
  await play(6);
  expect([turns.isCovered, turns.isSeaHidden]).toEqual([true, false]);
  void turns.take(show('sum', 2), { patience: 8 });
  endShot();
  await play(2.3);
  expect(shown).toEqual(['task done', 'whale', 'sum']);
  await play(0.4);
  expect(shown).toEqual(['task done', 'whale', 'sum', 'level']);
});

test('a prize begins in time, while the boss who pays it still has the stage', async () => {
  const staged = vi.spyOn(turns, 'isStaged').mockReturnValue(true);
  void turns.take(show('jackpot', 4), { isLarge: true, isUrgent: true, after: 0.7 });
  await play(0.9);
  expect(shown).toEqual(['jackpot']);
  staged.mockRestore();
});

test('a prize that the player is just winning is shown before earlier rewards', async () => {
  void turns.take(show('level'), { isLarge: true, after: 3 });
  await play(2.5);
  void turns.take(show('jackpot', 4), { isLarge: true, isUrgent: true, after: 0.7 });
  await play(1);
  expect(shown).toEqual(['jackpot']);
  await play(5);
  expect(shown).toEqual(['jackpot', 'level']);
});

test('nothing comes before a prize that waits for its turn', async () => {
  const end = turns.takeScreen(0);
  void turns.take(show('prize', 2), { isLarge: true, isUrgent: true, after: 1 });
  await play(0.5);
  void turns.take(show('whale'), { patience: 9 });
  await play(3);
  expect(shown).toEqual([]);
  end();
  await play(0.3);
  expect(shown).toEqual(['prize']);
  await play(2);
  expect(shown).toEqual(['prize', 'whale']);
});

test('a show that hangs or fails does not block the next ones, and what waited at another table never comes', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  void turns.take(() => new Promise(() => {}), { longest: 2 });
  void turns.take(() => Promise.reject(new Error('no art')));
  void turns.take(show('after them'));
  await play(2.5);
  expect(shown).toEqual(['after them']);
  const over = vi.fn();
  void turns.take(show('former table')).then(over);
  turns.clear();
  void turns.take(show('next table'));
  await play(3);
  expect([shown, over.mock.calls]).toEqual([['after them', 'next table'], []]);
});

test("whatever can wait least is shown first, and the text of a task makes room for what can't wait at all", async () => {
  let end = () => {};
  const words = () => {
    shown.push('new task');
    return new Promise<void>((over) => (end = over));
  };
  void turns.take(words, { patience: 4, giveWay: () => end() });
  const told = [turns.take(show('sum'), { patience: 8 }), turns.take(show('whale'), { patience: 1.2 })];
  await play(1);
  expect(shown).toEqual(['new task']);
  await play(2.5);
  expect([shown, await Promise.all(told)]).toEqual([
    ['new task', 'whale', 'sum'],
    [true, true],
  ]);
});

test('things that can wait are shown after a boss has left the stage, however long he was there', async () => {
  let isStaged = true;
  vi.spyOn(turns, 'isStaged').mockImplementation(() => isStaged);
  void turns.take(show('news'), { patience: 2 });
  void turns.take(show('his banner'), { isOfStage: true });
  void turns.take(show('offer'), { isLarge: true, waitsFor: 'calm', patience: 10 });
  void turns.take(show('level'), { isLarge: true });
  await play(3);
  expect(shown).toEqual(['his banner']);
  isStaged = false;
  await play(6);
  expect(shown).toEqual(['his banner', 'news', 'level', 'offer']);
});

test('the gold of a boss is counted before anything else is told; the seconds on his stage make nobody late', async () => {
  let isStaged = true;
  vi.spyOn(turns, 'isStaged').mockImplementation(() => isStaged);
  void turns.take(show('bounty', 0.5), { waitsFor: 'gold', patience: 20 });
  void turns.take(show('level'), { isLarge: true, waitsFor: 'calm' });
  await play(6);
  isStaged = false;
  turns.countGold(3);
  void turns.take(show('his sum'), { patience: 4 });
  await play(2.8);
  expect([shown, turns.isCalm]).toEqual([['his sum'], false]);
  await play(6);
  expect(shown).toEqual(['his sum', 'bounty', 'level']);
  // one boss after the other: nobody waits for ever
  for (let second = 0; second < 6; second++) {
    if (!second) void turns.take(show('news'), { waitsFor: 'gold' });
    turns.countGold(3);
    await play(1);
  }
  expect(shown).toContain('news');
});

test('an offer does not cover what has just been announced', async () => {
  void turns.take(show('whale'), { patience: 4 });
  void turns.take(show('offer'), { isLarge: true, waitsFor: 'calm', patience: 10 });
  await play(4);
  expect(shown).toEqual(['whale']);
  await play(2);
  expect(shown).toEqual(['whale', 'offer']);
});

test('a great win is enjoyed before an offer comes, however long that has waited for it', async () => {
  const endGun = turns.takeScreen();
  void turns.take(show('offer'), { isLarge: true, waitsFor: 'calm' });
  await play(20);
  endGun();
  void turns.take(show('sum', 4), { patience: 8, isUrgent: true });
  await play(7.5);
  expect(shown).toEqual(['sum']);
  await play(1);
  expect(shown).toEqual(['sum', 'offer']);
});

test('a window of the player outlasts the table where it has waited, but not his stay', async () => {
  const isAtTable = vi.spyOn(room, 'checkInGame').mockReturnValue(true);
  for (const scene of ['Hall', 'Login']) {
    stage.sceneName = 'Game';
    isWindowOpen = true;
    turns.open(show(`reminder in ${scene}`));
    await play(1);
    turns.clear();
    stage.sceneName = scene;
    isWindowOpen = false;
    await play(2);
  }
  isAtTable.mockRestore();
  stage.sceneName = '';
  expect(shown).toEqual(['reminder in Hall']);
});

test('a table that closes takes what belongs to it, but whoever shows something of the player hears that it is over', async () => {
  const heard: string[] = [];
  for (const outlasts of [true, false]) {
    void turns.take(show('gift'), { outlasts }).then(() => heard.push(`outlasts: ${outlasts}`));
    await play(0.5);
    turns.clear();
    await play(2);
  }
  expect(heard).toEqual(['outlasts: true']);
});
