// Skins of the main cannon: each comes with its VIP level, and the whole table sees which one a player wears.

import { ClientCmd } from '#core/proto/ClientCmd';
import { ErrorCode } from '#core/proto/ErrorCode';
import { SkinStatus } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import { SKINS, type SkinRow, skinRow } from '../../tables/skins';
import { vipLevelOf } from '../../tables/vip';

/**
 * Shows a player the skins with their status, and lets him put one on. Which ones he owns is not
 * stored but worked out from his VIP level at each request; only the worn one is saved, in
 * `curSkin`. Opening the list also notes his VIP level, which takes the red point away until that
 * level rises further.
 */
const { GAMESERVER_CANNON_SKIN_LIST, GAMESERVER_CANNON_SKIN_USE, GAMESERVER_OTHER_CHANGE_CANNON_SKIN } = ClientCmd;

/** The VIP level up to which he has seen the skins. */
const wardrobeOf = (player: Player) => player.keep('wardrobe', () => ({ seenVip: 0 }));

const owns = (player: Player, { vip }: SkinRow) => vipLevelOf(player) >= vip;

/**
 * The worn skin is tested first, so it shows as worn even if his VIP level does not reach it.
 */
function statusOf(player: Player, skin: SkinRow) {
  if (skin.id === player.saved.curSkin) return SkinStatus.worn;
  return owns(player, skin) ? SkinStatus.owned : SkinStatus.locked;
}

export default feature({
  notices: {
    marks: { [RedPointID.RP_CannonSkin]: (player) => vipLevelOf(player) > wardrobeOf(player).seenVip },
  },
  commands: {
    [GAMESERVER_CANNON_SKIN_LIST]: ({ player }) => {
      wardrobeOf(player).seenVip = vipLevelOf(player);
      return { items: SKINS.map((skin) => ({ skinId: skin.id, status: statusOf(player, skin) })) };
    },

    [GAMESERVER_CANNON_SKIN_USE]: ({ player, session, body: { skinId } }) => {
      const skin = skinRow(skinId);
      if (!skin) throw new Refusal('common_serverError', [], ErrorCode.CANNON_SKIN_NOT_FOUND);
      if (!owns(player, skin)) throw new Refusal('cannon_skinVip', [skin.vip], ErrorCode.VIP_LOW);
      // Both refusals come before this, so a refused request leaves the old skin on. Without a
      // seat the choice is saved all the same, and just the message to the table is left out.
      player.saved.curSkin = skinId;
      const { table, seat } = session?.place ?? {};
      if (seat) table?.tell(GAMESERVER_OTHER_CHANGE_CANNON_SKIN, { chairId: seat.chairId, skinId }, seat);
      return { curSkin: skinId };
    },
  },
});
