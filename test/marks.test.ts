// Red marks are lit while something new waits, and not longer.
import { beforeEach, expect, test, vi } from 'vitest';
import { Packs } from '#core/items/Packs';
import { PlayerData } from '#core/player/PlayerData';
import { RedPointID } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import { RedPointManager, RedPointScript } from '#spare/RedPointManager';
import { pass, show } from './engine/stage';

const ID = RedPointID.RP_BindPhone;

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
    pass(0.1);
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
