// Red marks are lit while something new waits, and not longer.
import { beforeEach, expect, test, vi } from 'vitest';
import { Packs } from '#core/items/Packs';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { NEW_APP, RedPointID } from '#core/proto/RedPointID';
import { RedPointNode, redMark } from '#core/redMarks/RedPointNode';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import hallButtons from '#scenes/hall/resources/hall/Btns';
import tableButtons from '#scenes/table/resources/game/btnpanel/BtnPanel';
import { marksOf } from '#server/core/notices';
import { FEATURES } from '#server/features/index';
import { RedPointManager, RedPointScript } from '#spare/RedPointManager';
import { playFrames, show } from './engine/stage';
import { Guest, openWorld } from './helpers/gameServer';

const ID = RedPointID.RP_BindPhone;
const DAY = 24 * 3600_000;

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  PlayerData.userId = 1 + Math.floor(PlayerData.userId);
});

const lit = (mark: ReturnType<typeof redMark>) => mark.children[0]!.active;
const light = (id: number, on: boolean) => {
  PlayerData.refreshRedPoint({ redpoint: { id, show: on } });
  bus.emit('CLIENT_CANCEL_RED');
};

test('a red mark is lit while one of its ids is', () => {
  const [mark, empty] = [show(redMark([ID, 7])), show(redMark([]))];
  expect([lit(mark), lit(empty)]).toEqual([false, false]);
  light(ID, true);
  light(8, true);
  expect([lit(mark), lit(empty)]).toEqual([true, false]);
  light(ID, false);
  expect(lit(mark)).toBe(false);
  mark.destroy();
  light(ID, true);
});

test('no button of the hall or the table waits for a mark that the server never lights', () => {
  const known = FEATURES.flatMap(({ notices }) => Object.keys(notices?.marks ?? {}).map(Number));
  const awaited = new Set<number>();
  for (const { node } of [hallButtons(), tableButtons()])
    node.walk((one) => void one.get(RedPointNode)?.redArr.forEach((id) => awaited.add(id)));
  expect(awaited.size).toBeGreaterThan(20);
  const litHere: number[] = [NEW_APP, RedPointID.RP_Pack]; // an update, and new things in the bag
  expect([...awaited].filter((id) => !litHere.includes(id) && !known.includes(id))).toEqual([]);
});

test('a day calls for what is lost with it, and an offer is news until the player has looked at it', () => {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna');
  anna.player.saved.created = clock.now;
  const { RP_SetNick, RP_BindPhone, RP_RECHARGE_1BY2, RP_SevenDaysPackage, RP_New_Activity } = RedPointID;
  const all = [RP_SetNick, RP_BindPhone, RP_RECHARGE_1BY2, RP_SevenDaysPackage, RP_New_Activity];
  const litNow = () => marksOf(anna.player, world).flatMap(({ id, show }) => (show && all.includes(id) ? [id] : []));
  const first = litNow();
  clock.now += DAY;
  const second = litNow();
  anna.ask(ClientCmd.REDPOINT_CANCEL_SHOW, { id: RP_RECHARGE_1BY2 });
  anna.ask(ClientCmd.SITE_NICKNAME_PORT, { nickName: 'Captain7' });
  clock.now += DAY + 1000;
  expect([first, second, litNow()]).toEqual([
    [],
    [RP_SetNick, RP_BindPhone, RP_New_Activity, RP_RECHARGE_1BY2],
    [RP_BindPhone, RP_SevenDaysPackage, RP_New_Activity],
  ]);
});

test('the bag has a mark for new things that are of use', () => {
  const [bag, other] = [show(redMark([], true)), show(redMark([]))];
  const [prop, card] = ['0', '3'].map(
    (type) => Object.values(Packs.data).find((row) => row.type === Number(type) && row.showPack !== 3)!.id,
  );
  PlayerData.initItem({ item: [] });
  const get = (id: number) => PlayerData.decode({ score: 0, toolsChange: [{ id, count: 1 }] });
  get(card!);
  expect(lit(bag)).toBe(false);
  get(prop!);
  expect([lit(bag), lit(other)]).toEqual([true, false]);
  PlayerData.resetItem();
  expect(lit(bag)).toBe(false);
});

test('a named mark shows what was said of it, also before it was there', () => {
  const mark = (name: string) => {
    const node = show(new Node().place({ name }));
    node.addComponent(new RedPointScript());
    playFrames(0.1);
    return node;
  };
  RedPointManager.setNodeVisibleByKey('mail', true);
  RedPointManager.setNodeVisibleByKey('RD_ROOM_UserCenter', true);
  const [mail, own, bag] = [mark('mail'), mark('RD_ROOM_UserCenter'), mark('bag')];
  expect([mail.active, own.active, bag.active]).toEqual([true, false, false]);
  RedPointManager.setNodeVisibleByKey('bag', true);
  RedPointManager.setNodeVisibleByKey('mail', false);
  expect([mail.active, bag.active, RedPointManager.getRedPointByKey('bag')]).toEqual([false, true, true]);
  RedPointManager.clearMapData();
});
