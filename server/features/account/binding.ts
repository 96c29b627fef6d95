// The address or phone that belongs to an account: codes that go there prove that its owner is playing.
import { isOnlyEmailAddr, isPhoneNumber } from '#core/base/texts';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { checkCode, needProof, prove, sendCode } from '../../core/codes';
import { feature } from '../../core/feature';
import { isFirstDay } from '../../core/notices';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import { standingOf } from '../../core/standing';
import type { World } from '../../core/world';
import { type Items, itemList } from '../../tables/amounts';
import { knowsPassword } from '../login';
import { checkIdentity } from './realName';

/** For the first address that an account gets. */
const GIFT: Items = [
  [ITEM.gold, 20_000],
  [ITEM.lock, 10],
  [ITEM.freeze, 5],
];

/** Refuses whoever cannot read what is sent to the account's own address. */
export function checkContactCode(player: Player, world: World, code: string) {
  const { email } = standingOf(player);
  if (!email) throw new Refusal('GiftShopLayer_bindEmail');
  checkCode(player, world, email, code);
}

/**
 * Refuses a stranger who would bind his own address, and so take the account over. Where one is bound, a code to it is needed;
 * until then, the password. A visitor has neither.
 */
async function needRight(player: Player, world: World, password: string) {
  const isBound = !!standingOf(player).email;
  const isVisitor = !player.saved.password;
  if (isVisitor && !isBound) return;
  if (isBound || !password) return needProof(player, world);
  if (!(await knowsPassword(world, player, password))) throw new Refusal('account_wrongPassword');
}

/** The first one is rewarded. */
function bind(player: Player, contact: string) {
  const standing = standingOf(player);
  standing.email = contact;
  if (standing.hadBindingGift) return undefined;
  standing.hadBindingGift = true;
  return { rewards: itemList(GIFT), tr: player.give(GIFT) };
}

export default feature({
  notices: {
    marks: {
      [RedPointID.RP_BindPhone]: (player, world) => {
        const { email, hadBindingGift } = standingOf(player);
        return !email && !hadBindingGift && !isFirstDay(player, world);
      },
    },
  },
  commands: {
    [ClientCmd.SEND_EMAIL_CODE]: ({ player, world, body: { emailAddress } }) => {
      if (!isOnlyEmailAddr(emailAddress)) throw new Refusal('pd_emailTips1');
      return { result: sendCode(player, world, emailAddress) };
    },

    [ClientCmd.SEND_PHONE_CODE]: ({ player, world, body: { phoneNumber } }) => {
      // `email` is whatever the account is bound to, a phone as well
      const isKnown = !!phoneNumber && phoneNumber === standingOf(player).email;
      if (!isKnown && !isPhoneNumber(phoneNumber)) throw new Refusal('phone_number_length_error');
      return { result: sendCode(player, world, phoneNumber) };
    },

    [ClientCmd.CHECK_EMAIL_CODE]: async ({ player, world, body: { emailAddress, code, password } }) => {
      await needRight(player, world, password);
      checkCode(player, world, emailAddress, code);
      const reward = bind(player, emailAddress);
      prove(player, world);
      return { emailAddress, reward };
    },

    [ClientCmd.VERIFY_EMAIL_CODE]: ({ player, world, body: { emailAddress, code } }) => {
      if (emailAddress !== standingOf(player).email) throw new Refusal('account_notBound');
      checkCode(player, world, emailAddress, code);
      prove(player, world);
      return { emailAddress };
    },

    [ClientCmd.CHECK_OLD_BIND]: async ({ player, world, body: { idCard, phone, code } }) => {
      if (phone !== standingOf(player).email) throw new Refusal('account_notBound');
      checkCode(player, world, phone, code);
      await checkIdentity(player, idCard);
      prove(player, world);
      return { result: 1 };
    },

    [ClientCmd.CHECK_REVISE_BIND]: async ({ player, world, body: { phone, code, idCard } }) => {
      needProof(player, world);
      if (!isPhoneNumber(phone)) throw new Refusal('phone_number_length_error');
      checkCode(player, world, phone, code);
      if (idCard) await checkIdentity(player, idCard); // one of the two forms has this field
      bind(player, phone);
      return { phone };
    },
  },
});
