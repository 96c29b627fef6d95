// What nobles get every day: the award of the monthly card, and the crystals and gold of their VIP level, all in one.
import { ClientCmd } from '../../src/proto/ClientCmd';
import { StateIdEnum } from '../../src/proto/enums';
import { feature } from '../feature';
import type { Player } from '../player';
import { Refusal } from '../refusal';
import { changes, ITEM, type Items } from '../tables/ids';
import { NOBLE_CARD } from '../tables/items';
import { dailyVipGift, vipLevelOf } from '../tables/vip';
import { nobleDays } from './profile';

const USE = 7;

const taken = (player: Player) => player.today('nobleAward', () => ({ card: false, vip: false }));

/** What of it still waits today. */
function due(player: Player, now: number) {
  const { card, vip } = taken(player);
  const ofCard: Items = !card && nobleDays(player, now) > 0 ? NOBLE_CARD.daily : [];
  const ofLevel: Items = vip ? [] : dailyVipGift(vipLevelOf(player), player.gold);
  return { ofCard, ofLevel, all: [...ofCard, ...ofLevel] };
}

export default feature({
  commands: {
    [ClientCmd.SPECIAL_ITEM_HANDLE]: ({ player, world, body: { itemId, type } }) => {
      if (itemId !== ITEM.nobleCard || type !== USE) throw new Refusal('common_notOpen');
      const { ofCard, ofLevel, all } = due(player, world.now());
      // the game asks by itself: who has had it all today need not be told
      if (!all.length) return { result: false, itemid: itemId };
      const record = taken(player);
      if (ofCard.length) record.card = true;
      if (ofLevel.length) record.vip = true;
      const item = Object.entries(changes(all)).map(([id, count]) => ({ toolsId: Number(id), count }));
      return { result: true, itemid: itemId, item, tr: player.give(all) };
    },
  },
  notices: {
    greetings: { [StateIdEnum.State_MonthCardAward]: (player, world) => due(player, world.now()).all.length > 0 },
  },
});
