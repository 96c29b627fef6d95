// Cannons that diamonds unlock, one after the other. Each gives gold back.

import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ErrorCode } from '#core/proto/ErrorCode';
import { feature } from '../../core/feature';
import { Refusal } from '../../core/refusal';
import { placeOf } from '../../core/table';
import { isForged, nextCannon, unlockSteps } from '../../tables/cannons';

const { GAMESERVER_UNLOCK_CANNON, GAMESERVER_UNLOCK_CANNON_LIST } = ClientCmd;

export default feature({
  commands: {
    [GAMESERVER_UNLOCK_CANNON_LIST]: ({ player }) => ({ items: unlockSteps(player.saved.unlockedCannon) }),

    [GAMESERVER_UNLOCK_CANNON]: ({ player, session, body: agreed }) => {
      const { table, seat } = placeOf(session);
      const { saved, id: userid } = player;
      const best = saved.unlockedCannon;
      const next = nextCannon(best);
      if (!next || isForged(next)) throw new Refusal('cannon_forgeNext', [], ErrorCode.UNLOCK_CANNON_ALREADY);
      const { num: cannon, diamondCost, winGold } = next;
      // another cannon may have come while this one was asked for, and the one after it costs more
      const isAgreed = agreed.cannon === cannon && agreed.costDiamond === diamondCost;
      if (agreed.cannon && !isAgreed) throw new Refusal('cannon_otherPrice', [cannon, diamondCost]);
      const tr = player.trade({ [ITEM.diamond]: -diamondCost, [ITEM.gold]: winGold });
      saved.unlockedCannon = cannon;
      table.tell(GAMESERVER_UNLOCK_CANNON, { userid, cannon }, seat);
      return { userid, cannon, tr };
    },
  },
});
