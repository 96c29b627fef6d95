// Codes to the address or phone that a player has bound, or is about to.
import { ClientCmd } from '../../src/proto/ClientCmd';
import { checkCode, sendCode } from '../codes';
import { feature } from '../feature';
import type { Player } from '../player';
import { Refusal } from '../refusal';
import type { World } from '../world';
import { standingOf } from './profile';

/** Refuses whoever cannot read what is sent to the account's own address. */
export function checkContactCode(player: Player, world: World, code: string) {
  const { email } = standingOf(player);
  if (!email) throw new Refusal('GiftShopLayer_bindEmail');
  checkCode(player, world, email, code);
}

export default feature({
  commands: {
    [ClientCmd.SEND_PHONE_CODE]: ({ player, world, body: { phoneNumber } }) => {
      if (phoneNumber !== standingOf(player).email && !/^1\d{10}$/.test(phoneNumber)) {
        throw new Refusal('phone_number_length_error');
      }
      return { result: sendCode(player, world, phoneNumber) };
    },
  },
});
