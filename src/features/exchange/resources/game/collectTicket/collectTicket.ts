/*
 * Builds the box that shows how many tickets the player has and a row of pictures of what they can
 * buy. The number starts empty and is handed back as ticketLabel for the component to fill. The
 * blue button and the closing of the box both lead to continueClick, so leaving either way has the
 * same effect.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { box, button, floating, glow, glowing, group, moving, row, text } from '#ui';
import { CollectTicket } from '../../../giftShop/CollectTicket';

const SIZE = [600, 400] as const;
/** Pictures of what tickets can buy. */
const GIFTS = ['icon_01', 'icon_02', 'icon_13', 'icon_44'];

export default prefab(CollectTicket, (it) => {
  const ticketLabel = text('', 40, { style: 'gold', maxWidth: 160 });
  const tickets = row(12, [
    text('giftShop_youHave', 22, { style: 'white' }),
    new Sprite('common/propicon/icon_03', [56, 56]),
    ticketLabel,
  ]);
  // Each glow comes before its picture in the group, so that it shines from behind.
  const gifts = GIFTS.map((path) =>
    group([84, 84], moving(glow(46), glowing(2)), moving(new Sprite(`common/propicon/${path}`, [70, 70]), floating(4))),
  );
  const look = button('yellow', 'giftShop_look', () => it.checkAwardClick(), 'large').node;
  const go = button('blue', 'game_playOn', () => it.continueClick(), 'large').node;
  return {
    node: box(
      'giftShop_tickets',
      [
        tickets.at(0, 106),
        text('giftShop_collect', 18, { colour: '#bfeaff', wrap: 520 }).at(0, 52),
        row(16, gifts).at(0, -16),
        go.at(-116, -144),
        look.at(116, -144),
      ],
      () => it.continueClick(),
      SIZE,
    ),
    ticketLabel,
  };
});
