// The warhead room: players at other tables are invited when its bosses come, and whoever catches one gets an award.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { isBoss } from '#core/fish/species';
import { ITEM } from '#core/items/ids';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { PlayerData } from '#core/player/PlayerData';
import * as box from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { invitation } from '#features/newsStrip/invitation';
import { newsStrip } from '#features/newsStrip/newsStrip';
import { RoomInvitation } from '#features/newsStrip/RoomInvitation';
import { seaOf } from '#server/sea/sea';
import { tellGains } from '#server/sea/shooting';
import { refusalOf, roomRow } from '#server/tables/rooms';
import { Guest, openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const ROOM = 12;

interface Owned {
  level?: number;
  cannon?: number;
  gold?: number;
}

beforeEach(() => vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout'] }));
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** What the room asks for. */
const RICH = { vip: 3, cannon: 1000, balances: { [ITEM.gold]: 50_000 } };

function openRooms(rooms: readonly number[], options = RICH) {
  const { world, clock } = openWorld(options);
  const guests = rooms.map((room) => new Guest(world, `guest${room}`, room));
  const pass = (seconds: number) => {
    for (let second = 0; second < seconds; second++) {
      clock.now += 1000;
      vi.advanceTimersByTime(1000);
    }
    return guests.map((guest) => guest.heardOf(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW).length);
  };
  const bossesAt = ({ table }: Guest) => seaOf(table, world).swimmers.filter(({ fishType }) => isBoss(fishType)).length;
  return { world, guests, pass, bossesAt };
}

test('players at other tables are invited, but not again at once, and not from the first room', () => {
  const { guests, pass } = openRooms([1, 2]);
  expect(pass(120)).toEqual([0, 1]);
  expect(guests[1]!.heardOf(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW)).toMatchObject([
    { flags: [{ roomType: ROOM, show: true }] },
  ]);
});

test('nobody is invited who may not enter', () => {
  expect(openRooms([2], { ...RICH, cannon: 999 }).pass(120)).toEqual([0]);
});

test('whoever follows the invitation finds a boss', () => {
  const { world, pass, bossesAt } = openRooms([2]);
  pass(30);
  const first = new Guest(world, 'first', ROOM);
  pass(15);
  expect(bossesAt(first)).toBe(1);

  // he has just been caught: the next invitation waits for the next boss
  const late = new Guest(world, 'late', 2);
  const invitations = () => late.heardOf(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW).length;
  for (const fish of seaOf(first.table, world).swimmers) seaOf(first.table, world).strike(fish, true);
  pass(30);
  expect([bossesAt(first), invitations()]).toEqual([0, 0]);
  while (!bossesAt(first)) pass(1);
  pass(2);
  expect(invitations()).toBe(1);
});

test('the room lets in every player who has what its refusal asks for', () => {
  const door = roomRow(ROOM)!;
  const rich = { vip: 3, cannon: 1000, gold: 50_000, topGold: 0 };
  expect([refusalOf(door, rich), refusalOf(door, { ...rich, gold: 49_999 })?.key]).toEqual([
    undefined,
    'enterRoom_error8',
  ]);
});

test('the whole table hears of the award for a boss', () => {
  const { world } = openWorld();
  const [anna, ben] = [new Guest(world, 'anna', ROOM), new Guest(world, 'ben', ROOM)];
  const caught = (fishType: number) => ({
    state: { catchFishItem: { mainId: 1, subId: 0, fishType }, scoreType: 1, fishDeadMultiple: 10, fishScore: 500 },
    loot: [{ id: 100005, count: 2 }],
  });
  tellGains(world, anna.table, anna.seat, [caught(802), caught(31)] as never);
  expect(ben.heardOf(ClientCmd.BOMBBOSS_NOTIFY_KILLAWARD)).toMatchObject([
    { userID: anna.player.id, bombs: [{ id: 100005, count: 2 }] },
  ]);
});

test.each([
  ['leads there', {}, undefined],
  ['says what VIP level it takes', { level: 2, cannon: 10 }, 'todayBomb_vipErr'],
  ['says what cannon it takes', { cannon: 900, gold: 10 }, 'todayBomb_unlockErr'],
  ['says what gold it takes', { gold: 49_999 }, 'todayBomb_goldErr'],
])('the invitation %s', async (_, { level = 3, cannon = 1000, gold = 50_000 }: Owned, words) => {
  vi.useRealTimers();
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(() => false);
  const content = await openScene('Game');
  vi.spyOn(PlayerData, 'getVipLevel').mockReturnValue(level);
  vi.spyOn(PlayerData, 'getUnLockedCannon').mockReturnValue(cannon);
  vi.spyOn(PlayerData, 'getGold').mockReturnValue(gold);
  const told = vi.spyOn(box, 'openBox').mockReturnValue(undefined as never);
  const jumped = vi.fn();
  bus.on(ConstantVals.JUMP_ROOM_IN_ROOM, jumped, jumped);
  const strip = content.put(newsStrip('Game'));
  const invited = content.put(invitation(strip)).get(RoomInvitation)!;
  invited.go();
  await playScene(0.5);
  bus.offTarget(jumped);
  expect(told.mock.calls.map(([{ text }]) => text)).toEqual(words ? [Language.lang(words)] : []);
  expect(jumped.mock.calls).toEqual(words ? [] : [[ROOM]]);
});
