// What players say and throw at each other: everybody at the table gets it, with the name of the real sender, and throws have
// to be paid.
import { expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Guest, openWorld } from './helpers/gameServer';

const { SEND_CHAT_MESSAGE, TREASURE_UPDATE_NOTIFY } = ClientCmd;
// kinds of messages
const TEXT = 1;
const EMOJI = 2;
const MAGIC = 3;

function sitDown(room = 2) {
  const { world } = openWorld({ balances: { [ITEM.gold]: 300, [ITEM.magicStone]: 300 } });
  return { anna: new Guest(world, 'anna', room), ben: new Guest(world, 'ben', room) };
}

test('words reach the whole table under their speaker’s own name, as long as they may be', () => {
  const { anna, ben } = sitDown();
  const content = `  ${'鱼'.repeat(25)}`;
  const said = anna.ask(SEND_CHAT_MESSAGE, { fromid: ben.player.id, contentType: TEXT, content, emojiId: '99' });
  const expected = { fromid: anna.player.id, fromName: 'anna', content: '鱼'.repeat(20), channel: 3, emojiId: '' };
  expect(said).toMatchObject(expected);
  expect(ben.heardOf(SEND_CHAT_MESSAGE)).toEqual([said]);
  expect(anna.heardOf(SEND_CHAT_MESSAGE)).toEqual([]);
  expect(anna.player.gold).toBe(300);
});

test.each([
  [2, ITEM.gold, 'common_goldNotEnough'],
  [13, ITEM.magicStone, 'common_notEnough'],
])('in room %i a throw costs 200 of %i, and is refused to whoever has less', (room, coin, refusal) => {
  const { anna, ben } = sitDown(room);
  const egg = { toid: ben.player.id, contentType: MAGIC, emojiId: '1' };
  expect(anna.ask(SEND_CHAT_MESSAGE, egg)).toMatchObject({ ...egg, fromid: anna.player.id });
  expect([anna.player.count(coin), anna.heardOf(TREASURE_UPDATE_NOTIFY).length]).toEqual([100, 1]);
  expect(anna.refused(SEND_CHAT_MESSAGE, egg)).toBe(refusal);
  expect([anna.player.count(coin), ben.heardOf(SEND_CHAT_MESSAGE).length]).toEqual([100, 1]);
});

test('a message that no client can show is not passed on', () => {
  const { anna, ben } = sitDown();
  const messages = [
    { contentType: TEXT, content: ' ' },
    { contentType: EMOJI, emojiId: '8' },
    { contentType: MAGIC, emojiId: '<b>', toid: ben.player.id },
    { contentType: MAGIC, emojiId: '1', toid: anna.player.id },
    { contentType: MAGIC, emojiId: '1', toid: 12345 },
    { contentType: 4 },
  ];
  expect(messages.map((message) => !!anna.refused(SEND_CHAT_MESSAGE, message))).toEqual(messages.map(() => true));
  expect([ben.heardOf(SEND_CHAT_MESSAGE), anna.player.gold]).toEqual([[], 300]);
});
