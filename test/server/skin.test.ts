// The rules of the server for skins: VIP levels bring them, and the table sees who wears which.
import { expect, test } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { marksOf } from '#server/core/notices';
import { Guest, openWorld } from '../helpers/gameServer';

const { GAMESERVER_CANNON_SKIN_LIST: LIST, GAMESERVER_CANNON_SKIN_USE: USE } = ClientCmd;
const { GAMESERVER_OTHER_CHANGE_CANNON_SKIN: CHANGED } = ClientCmd;

function sitDown() {
  const { world } = openWorld();
  const [anna, ben] = [new Guest(world, 'anna'), new Guest(world, 'ben')];
  anna.player.saved.payPointSum = 500; // VIP 3
  return { anna, ben };
}

/** Whether the player has a new skin that he has not looked at. */
const hasNews = ({ player, world }: Guest) =>
  marksOf(player, world).find(({ id }) => id === RedPointID.RP_CannonSkin)!.show;

const statuses = (guest: Guest) => guest.ask(LIST, null).items.map(({ status }) => status);

test('a skin that the player owns is put on before the eyes of the table', () => {
  const { anna, ben } = sitDown();
  expect([hasNews(anna), hasNews(ben)]).toEqual([true, false]);
  expect(statuses(anna)).toEqual([-1, 1, 1, 1, 0, 0, 0, 0, 0, 0]);
  expect(hasNews(anna)).toBe(false);
  expect(anna.ask(USE, { skinId: 3 }).curSkin).toBe(3);
  expect(statuses(anna)).toEqual([1, 1, 1, -1, 0, 0, 0, 0, 0, 0]);
  expect(ben.heardOf(CHANGED)).toMatchObject([{ chairId: anna.seat.chairId, skinId: 3 }]);
  expect(anna.heardOf(CHANGED)).toEqual([]);
});

test.each([
  ['a skin of a higher VIP level', 4, 'cannon_skinVip'],
  ['a skin that does not exist', 99, 'common_serverError'],
  ['a negative one', -1, 'common_serverError'],
])('%s is refused, and the table is not told', (_, skinId, words) => {
  const { anna, ben } = sitDown();
  expect(anna.refused(USE, { skinId })).toBe(words);
  expect([anna.player.saved.curSkin, ben.heardOf(CHANGED)]).toEqual([0, []]);
});
