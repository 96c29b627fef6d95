// What the energy room is played with: warheads turn into magic stones, and most of them back again, one at a time.

import { EXCHANGED, ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { EnergyExchange } from '#core/proto/enums';
import { feature } from '../../core/feature';
import { Refusal } from '../../core/refusal';
import { placeOf } from '../../core/table';
import { readItems } from '../../tables/amounts';
import { ENERGY_ROOM } from '../../tables/rooms';
import { FIRST_WARHEAD, WARHEADS, warheadOf } from '../../tables/warheads';

/** The warhead that is meant: only one is exchanged at a time. */
function wanted(text: string) {
  const [[item = 0, count] = [], ...more] = readItems(text);
  const warhead = warheadOf(item);
  if (!warhead || count !== 1 || more.length) throw new Refusal('common_serverError');
  return warhead;
}

export default feature({
  commands: {
    [ClientCmd.GAMESERVER_ECONOMY_EXCHANGE]: ({ player, session, body: { economy, exchangeBomb, exType } }) => {
      if (placeOf(session).table.roomType !== ENERGY_ROOM) throw new Refusal('common_notOpen');
      const { item, worth, exchange } = wanted(exchangeBomb);
      // the player has been shown another rate
      if (economy !== worth) throw new Refusal('convert_newRate');
      if (exType === EnergyExchange.toStones) {
        if (!player.count(item)) throw new Refusal('Conversion_Bomb_Insufficient');
        return { tr: player.trade({ [item]: -1, [ITEM.magicStone]: worth }) };
      }
      if (exType !== EnergyExchange.toWarhead || exchange !== EXCHANGED.bothWays)
        throw new Refusal('common_serverError');
      if (player.count(ITEM.magicStone) < worth) throw new Refusal('Conversion_Mj_Insufficient');
      return { tr: player.trade({ [item]: 1, [ITEM.magicStone]: -worth }) };
    },
  },

  // on his first visit he gets something to exchange, or he could not fire a shot
  seated: ({ player }, { roomType }) => {
    if (!player || roomType !== ENERGY_ROOM) return;
    const visits = player.keep('energyRoom', () => ({ known: false }));
    if (visits.known) return;
    visits.known = true;
    const owns = [ITEM.magicStone, ...WARHEADS.map(({ item }) => item)].some((item) => player.count(item));
    if (!owns) player.give(FIRST_WARHEAD);
  },
});
