// Gains that are still flying: they are held back from the balance, and counted exactly once.
import { beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { fireStops } from '#core/popups/fireStops';
import { bus, type EventName } from '#engine/events';
import { playFrames } from './engine/stage';

const { RESERVE_ITEM_ADD, RESERVE_ITEM_SUB, RESERVE_ITEM_OTHER_ADD, RESERVE_ITEM_OTHER_SUB } = ConstantVals;
// items
const GOLD = 100001;
const GEMS = 100002;
// chairs
const OWN = 2;
const OTHER = 0;
const held = (chair = OWN) => [heldBack.amount(chair, GOLD), heldBack.amount(chair, GEMS)];

heldBack.init();

beforeEach(() => {
  heldBack.releaseAll();
  GameUtil.instance.myChairId = OWN;
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

test('a gain is released once, in parts or as a whole, and everybody is told the same', () => {
  const told: unknown[] = [];
  const listen = (name: EventName) => bus.on(name, (...args) => told.push([name, ...args]), told);
  for (const name of [RESERVE_ITEM_ADD, RESERVE_ITEM_SUB, RESERVE_ITEM_OTHER_SUB]) listen(name);
  const prize = heldBack.hold(OWN, { [GOLD]: 300, [GEMS]: 2 });
  const others = heldBack.hold(OTHER, { [GOLD]: 70 });
  expect([held(), held(OTHER)]).toEqual([
    [300, 2],
    [70, 0],
  ]);
  prize.release({ [GOLD]: 100 });
  expect(held()).toEqual([200, 2]);
  prize.release({ [GOLD]: 900 }); // more than was held back
  prize.release();
  prize.release();
  others.release();
  expect([...held(), ...held(OTHER)]).toEqual([0, 0, 0, 0]);
  expect(told).toEqual([
    [RESERVE_ITEM_ADD, { [GOLD]: 300, [GEMS]: 2 }],
    [RESERVE_ITEM_SUB, { [GOLD]: 100 }],
    [RESERVE_ITEM_SUB, { [GOLD]: 200 }],
    [RESERVE_ITEM_SUB, { [GEMS]: 2 }],
    [RESERVE_ITEM_OTHER_SUB, OTHER, { [GOLD]: 70 }],
  ]);
  bus.offTarget(told);
});

test('amounts that events hold back are released by their counterparts, and never those that a prize still holds', () => {
  const prize = heldBack.hold(OWN, { [GOLD]: 1000 });
  bus.emit(RESERVE_ITEM_ADD, { [GOLD]: 50 });
  bus.emit(RESERVE_ITEM_ADD, { [GOLD]: 30 });
  bus.emit(RESERVE_ITEM_SUB, { [GOLD]: 60 });
  expect(held()).toEqual([1020, 0]);
  bus.emit(RESERVE_ITEM_SUB, { [GOLD]: 60 }); // the same amount a second time
  expect(held()).toEqual([1000, 0]);
  bus.emit(RESERVE_ITEM_OTHER_ADD, OTHER, { [GEMS]: 5 });
  bus.emit(RESERVE_ITEM_OTHER_SUB, OTHER, { [GEMS]: 5 });
  prize.release();
  expect([...held(), ...held(OTHER)]).toEqual([0, 0, 0, 0]);
});

test('a gain that nothing releases is counted when the scene ends, when the player leaves, or after a while', () => {
  heldBack.hold(OTHER, { [GOLD]: 5 });
  heldBack.hold(OWN, { [GOLD]: 7 });
  heldBack.releaseAll(OTHER);
  expect([held()[0], held(OTHER)[0]]).toEqual([7, 0]);
  heldBack.releaseAll();
  expect(held()).toEqual([0, 0]);
  heldBack.hold(OWN, { [GOLD]: 7 });
  playFrames(181, 1);
  expect(held()).toEqual([0, 0]);
});

test('the cannon fires again when the last of those who stopped it is done', () => {
  const view = { isValid: true };
  fireStops.hold(view);
  fireStops.hold('piranha');
  fireStops.hold('piranha');
  fireStops.release('eel');
  fireStops.release('piranha');
  expect(fireStops.any).toBe(true);
  view.isValid = false; // the view has closed without releasing anything
  expect(fireStops.any).toBe(false);
});
