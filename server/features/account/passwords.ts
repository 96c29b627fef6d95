// Names and passwords of accounts: a visitor's becomes one that can be opened anywhere, and a lost one comes back.
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { sealed } from '../../core/accounts';
import { checkCode, needProof, sendCode } from '../../core/codes';
import { feature } from '../../core/feature';
import { isFirstDay } from '../../core/notices';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import { standingOf } from '../../core/standing';
import type { World } from '../../core/world';
import { checkNewName, checkNewPassword, knowsPassword } from '../login';

/** A visitor who has bound an address has to prove that it is his. Before that, he has nothing to prove with. */
function needOwner(player: Player, world: World) {
  if (standingOf(player).email) needProof(player, world);
}

/**
 * Gives a visitor's account a name and a password, once. The result logs his device in again. If the answer was lost, the same
 * request gets it again.
 */
export async function nameAccount(player: Player, world: World, name: string, password: string) {
  const { accounts } = world;
  if (player.saved.password) {
    const isAgain = player.name === name && (await knowsPassword(world, player, password));
    if (!isAgain) throw new Refusal('account_named');
    return accounts.remember(player);
  }
  needOwner(player, world);
  checkNewPassword(password);
  const kept = await sealed(password);
  if (player.saved.password) throw new Refusal('account_named'); // by another request meanwhile
  giveName(player, world, name);
  accounts.setPassword(player, kept);
  return accounts.remember(player);
}

/** A name can be chosen once. */
function giveName(player: Player, world: World, name: string) {
  const standing = standingOf(player);
  if (standing.isNamed && player.name !== name) throw new Refusal('account_named');
  checkNewName(world, name, player);
  world.accounts.rename(player, name);
  standing.isNamed = true;
}

/** The owner of an account whose password is forgotten, and where his codes go. */
function forgetful(world: World, name: string) {
  const player = world.accounts.named(name.trim());
  const contact = player && standingOf(player).email;
  if (!contact) throw new Refusal('account_noContact');
  return { player, contact };
}

export default feature({
  notices: {
    marks: {
      // without a name and a password, all that he has is lost with his device
      [RedPointID.RP_SetNick]: (player, world) =>
        !player.saved.password && !standingOf(player).isNamed && !isFirstDay(player, world),
    },
  },
  commands: {
    [ClientCmd.SITE_NICKNAME_PORT]: ({ player, world, body }) => {
      if (player.saved.password) throw new Refusal('account_named');
      needOwner(player, world);
      giveName(player, world, body.nickName.trim());
      return { result: true };
    },

    [ClientCmd.SITE_NICKNAME_PWD]: async ({ player, world, body }) => ({
      result: true,
      loginToken: await nameAccount(player, world, body.nickName.trim(), body.passWord),
    }),

    /** Everybody who plays with this account has to log in anew. */
    [ClientCmd.CHECK_REVISE_PWD]: async ({ player, world, body: { password, phoneNumber, code } }) => {
      checkNewPassword(password);
      if (code && phoneNumber === standingOf(player).email) checkCode(player, world, phoneNumber, code);
      else needProof(player, world);
      world.accounts.setPassword(player, await sealed(password));
      world.accounts.endLogins(player);
      return {};
    },

    [ClientCmd.USER_FPWD_SENDCODE_EMAIL]: ({ world, body, address }) => {
      const { player, contact } = forgetful(world, body.nickname);
      sendCode(player, world, contact, 'forgotten', address);
      return undefined;
    },

    /** All devices have to log in anew, and none is trusted any more: one may have been stolen. */
    [ClientCmd.USER_FPWD_CHECKCODE_EMAIL]: async ({ world, body, address }) => {
      const { player, contact } = forgetful(world, body.account);
      checkNewPassword(body.newPwd);
      checkCode(player, world, contact, body.code, 'forgotten', address);
      world.accounts.setPassword(player, await sealed(body.newPwd));
      world.accounts.trustDevice(player, false);
      world.accounts.endLogins(player);
      world.sessionOf(player)?.dismiss();
      return {};
    },
  },
});
