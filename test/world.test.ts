// Seas, figures and effects also run without a browser, and leave nothing behind.
import { expect, test } from 'vitest';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { type Item, Node, nodeOf } from '#engine/node';
import { stage } from '#engine/stage';
import * as look from '#ui';
import * as tableLook from '#ui/table';

const ui = { ...look, ...tableLook };

const run = (seconds: number) => {
  for (let time = 0; time < seconds; time += 0.05) frame.step(0.05);
};

const PIECES: Record<string, () => Item> = {
  sea: () => ui.sea('reef'),
  fish: () => ui.fish('octopus', 100, { glow: '255,170,60', shield: true, blinks: true }),
  puppet: () => ui.puppet('egyptQueen', 200),
  serpent: () => ui.serpent('twoHeadedDragon', 300),
  cannon: () => ui.cannon('emperor'),
  riches: () => new Node().add(ui.coin(30), ui.coinHeap('bag', 90), ui.chest(90, 'blue', 'full')),
  tokens: () => new Node().add(ui.medal(7), ui.cardBack(), ui.targetRing(60)),
  room: () => ui.roomCard('classic', [342, 372], 'Classic', 'Four seas'),
  rain: () => ui.shower({ what: 'confetti', rate: 100 }),
};

test.each(Object.entries(PIECES))('%s lives and ends', (_, make) => {
  const [handlers, moving, updating] = [bus.size, frame.moving.size, frame.updating.size];
  const node = nodeOf(stage.world.put(make()));
  run(2);
  expect(node.isValid).toBe(true);
  node.destroy();
  run(0.1);
  expect([bus.size, frame.moving.size, frame.updating.size]).toEqual([handlers, moving, updating]);
});

test('a lucky wheel stops with the chosen field below its pointer, and tells once', () => {
  const wheel = stage.world.put(
    ui.wheel(180, [
      [10, 20, 30, 40, 50, 60, 70, 80],
      ['×1', '×2', '×3'],
    ]),
  );
  const [ring] = wheel.rings;
  for (const field of [3, 0, 7]) {
    let told = 0;
    ring!.spinTo(field, 2, () => told++);
    run(3);
    expect(told).toBe(1);
    const place = ring!.fields[field]!;
    const { x, y } = wheel.toLocal(place.toWorld(0, 0));
    expect(x).toBeCloseTo(0);
    expect(y).toBeGreaterThan(0);
  }
  wheel.destroy();
});

test('a great win counts up to exactly its sum', () => {
  const win = ui.bigWin(1234567, { seconds: 1, above: new Node() });
  stage.world.put(win);
  run(0.5);
  expect(Number(win.sum.text)).toBeLessThan(1234567);
  run(1);
  expect(win.sum.text).toBe('1234567');
  win.destroy();
});

test('a muzzle stays at the end of its barrel, and flashes for a moment with each shot', () => {
  const cannon = stage.world.put(ui.cannon('starter').at(300, 20));
  cannon.aim = 90;
  expect(cannon.muzzle.x).toBeLessThan(220);
  expect(cannon.muzzle.y).toBeCloseTo(20);
  const flash = cannon.barrel.find('flash')!;
  const seen = [flash.live];
  for (const seconds of [0.05, 0.2]) {
    if (seen.length === 1) cannon.fire();
    run(seconds);
    seen.push(flash.live);
  }
  expect(seen).toEqual([false, true, false]);
  cannon.destroy();
});

test('an explosion clears itself away', () => {
  const blast = stage.world.put(ui.explosion(50));
  run(1.5);
  expect(blast.isValid).toBe(false);
});
