// Who comes in: visitors by their device, others by nickname and password; then the socket, by token.
import { isNickNameOk, isPasswordOk } from '#core/base/texts';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ErrorCode } from '#core/proto/ErrorCode';
import { LoginType } from '#core/proto/enums';
import { sealed } from '../core/accounts';
import { prove } from '../core/codes';
import { type Ask, feature } from '../core/feature';
import { Guesses } from '../core/guesses';
import { Newcomers } from '../core/newcomers';
import type { Player } from '../core/player';
import { type Language, Refusal } from '../core/refusal';
import { signedPlayer } from '../core/signedPage';
import { standingOf } from '../core/standing';
import { guidesOf } from '../core/tour';
import { userOf } from '../core/userOf';
import type { World } from '../core/world';

const LANGUAGES = new Map<string, Language>([
  ['1', 'zh'],
  ['2', 'zh_tw'],
  ['3', 'en'],
]);

function visit({ world, body, language, address = '' }: Ask<typeof ClientCmd.USER_LOGIN>) {
  const machineId = body.machineID;
  if (machineId.length < 8 || machineId.length > 64)
    throw new Refusal('login_failed', [], ErrorCode.LOGIN_ACCOUNT_NULLITY);
  // the account has got a password meanwhile: the client has to ask for it, instead of opening a new account
  const own = world.accounts.get(body.userId);
  if (own?.saved.password && world.accounts.cameFrom(own, machineId)) return { account: own.name };
  const known = world.accounts.onDevice(machineId);
  if (!known) newcomers.count(address, world.now());
  const player = known ?? world.accounts.create(freeName(world, language), { machineId });
  return { accessToken: world.accounts.admit(player, machineId), isFirstLogin: !known };
}

function byPage(ask: Ask<typeof ClientCmd.USER_LOGIN>) {
  const { account: openid, thirdId: unionid, loginPass: sign } = ask.body;
  return fromOutside(ask, signedPlayer(ask.world.options.pageKey, { unionid, openid, sign }));
}

/**
 * Login through another company's account. The phone for developers stands in for these, so nobody can be asked whose id it is:
 * the ids are random, and as secret as those of devices.
 */
function byChannel(ask: Ask<typeof ClientCmd.USER_LOGIN>) {
  const { thirdId } = ask.body;
  return fromOutside(ask, /^[\dA-F]{32}$/.test(thirdId) ? `channel ${thirdId}` : undefined);
}

/** `id` is a secret of the player. Once he has a password, he needs that instead. */
function fromOutside({ world, body, language, address = '' }: Ask<typeof ClientCmd.USER_LOGIN>, id?: string) {
  if (!id) throw new Refusal('login_failed', [], ErrorCode.LOGIN_ACCOUNT_NULLITY);
  const known = world.accounts.openedWith(id);
  if (known?.saved.password) return { account: known.name };
  if (known && !world.accounts.mayPlayOn(known, body.machineID)) throw new Refusal('account_otherDevice');
  if (!known) newcomers.count(address, world.now());
  const player = known ?? world.accounts.create(freeName(world, language), { machineId: id });
  return admit(world, player, body.machineID, !known);
}

/** What new players are called until they choose a name. */
const NAMES: Record<Language, readonly string[]> = {
  zh: ['海风', '珊瑚', '浪花', '深蓝', '星沙', '潮汐'],
  zh_tw: ['海風', '珊瑚', '浪花', '深藍', '星沙', '潮汐'],
  en: ['Breeze', 'Coral', 'Wave', 'Reef', 'Pearl', 'Tide'],
};

function freeName(world: World, language: Language) {
  for (;;) {
    const name = `${world.pick(NAMES[language])}${world.dice(1000, 99999)}`;
    if (!world.accounts.named(name)) return name;
  }
}

/** Refuses a name that nobody may have, such as one with letters that only look like others, or that somebody else has. */
export function checkNewName(world: World, name: string, player?: Player) {
  if (!/^[a-z\d\u4e00-\u9fa5]+$/i.test(name) || !isNickNameOk(name)) throw new Refusal('nickname_limit');
  const owner = world.accounts.named(name);
  if (owner && owner !== player) {
    throw new Refusal('login_nameTaken', [], ErrorCode.REGISTER_SYSTEM_FORBID_ACCOUNTS_REG);
  }
}

export function checkNewPassword(password: string) {
  if (!isPasswordOk(password)) throw new Refusal('password_limit');
}

/** Who guesses on the player's own device, wherever that is. */
const OWN_DEVICE = 'his own device';
const guesses = new Guesses();
const newcomers = new Newcomers();

async function byName(ask: Ask<typeof ClientCmd.USER_LOGIN>) {
  const { world, body } = ask;
  const player = world.accounts.named((body.account || body.nickName).trim());
  const isHim = player && (await provesIdentity(player, ask));
  if (!isHim) throw new Refusal('login_wrongPassword', [], ErrorCode.LOGIN_ACCOUNT_PASSWORD_ERROR);
  if (!world.accounts.mayPlayOn(player, body.machineID)) throw new Refusal('account_otherDevice');
  const admission = admit(world, player, body.machineID);
  // without a bound address, the password proves who he is; otherwise only a code to that address does
  if (!body.loginToken && !standingOf(player).email) prove(player, world);
  return admission;
}

/** By the token that his device was given, or by his password. */
function provesIdentity(player: Player, { world, body, address = '' }: Ask<typeof ClientCmd.USER_LOGIN>) {
  const { machineID, loginToken, loginPass } = body;
  if (loginToken) return world.accounts.remembers(player, machineID, loginToken);
  return knowsPassword(world, player, loginPass, world.accounts.wasOn(player, machineID) ? OWN_DEVICE : address);
}

/** Each wrong password makes the next try wait longer, wherever it is asked for. A new password begins anew. */
export async function knowsPassword(world: World, player: Player, password: string, who = OWN_DEVICE) {
  const guesser = `${who} ${player.saved.password}`;
  guesses.begin(player, world.now(), guesser);
  const known = await world.accounts.checkPassword(player, password);
  if (known) guesses.forget(player, guesser);
  return known;
}

const admit = (world: World, player: Player, machineId: string, isFirstLogin = false) => ({
  accessToken: world.accounts.admit(player, machineId),
  loginToken: world.accounts.remember(player),
  isFirstLogin,
});

/** The socket shows the token that the web login gave. */
function enter({ world, session, body }: Ask<typeof ClientCmd.GAME_LOGIN_LGOIN_SERVER>) {
  const player = world.accounts.byToken(body.token);
  if (!session || !player) throw new Refusal('login_again', [], ErrorCode.SYS_SESSION_EXPIRY);
  return session.admit(player, body.token);
}

/** `result` of the version query. */
const GO = 1;

export default feature({
  pages: {
    /** Whether this version may go on. */
    [ClientCmd.CLIENT_HOT_UPDATE]: () => ({
      result: GO,
      desc: JSON.stringify({ jsVersion: '1.0.0', httpstr: [], socketStr: [] }),
    }),
    /** Nobody has a newer app than this server's players. */
    Update: () => ({ status: 'success', updateMode: '0' }),
    /** What the login screen shows. Phones don't show the code for installing: nobody can scan his own screen. */
    [ClientCmd.LOGIN_BEFORE_OPEN]: (query, { options }) => {
      const hasCode = !!options.install && !/Android|iPhone|iPad/.test(query.get('platform') ?? '');
      return { confTxt: JSON.stringify({ loginBeforeOpen: `${Number(hasCode)}0` }) };
    },
    /** The address to install the game from, which the code stands for. */
    [ClientCmd.GET_GAME_DOWNLOAD_URL]: (_query, { options }) => ({ url: options.install }),
    saveExceptionLog: (query, world) => {
      world.warn(`a client reports: ${(query.get('log') ?? '').replace(/[^\x20-\x7e]/g, '').slice(0, 300)}`);
      return {};
    },
  },
  commands: {
    [ClientCmd.USER_LOGIN]: (ask) => {
      const { body } = ask;
      if (body.loginType === LoginType.account) return byName(ask);
      if (body.loginType === LoginType.device) return visit(ask);
      if (body.loginType === LoginType.channel) return byChannel(ask);
      if (body.loginType === LoginType.page) return byPage(ask);
      throw new Refusal('login_failed', [], ErrorCode.LOGIN_ACCOUNT_NULLITY);
    },

    [ClientCmd.USER_REGISTE]: async ({ world, body, address = '' }) => {
      const name = body.Account.trim();
      const known = world.accounts.named(name);
      // the same device asks again, since the first answer was lost
      const isHis = known && world.accounts.wasOn(known, body.MachineID);
      if (isHis && (await knowsPassword(world, known, body.LoginPass)))
        return admit(world, known, body.MachineID, true);
      checkNewPassword(body.LoginPass);
      checkNewName(world, name);
      newcomers.count(address, world.now());
      const password = await sealed(body.LoginPass);
      checkNewName(world, name); // somebody may have been faster
      return admit(world, world.accounts.create(name, { password }), body.MachineID, true);
    },

    [ClientCmd.GAME_LOGIN_LGOIN_SERVER]: (ask) => {
      const session = enter(ask);
      const { player } = session;
      const { world } = ask;
      session.serverId = 0;
      world.tell((one) => one.welcome?.(session, world));
      const { step, modules, triggers } = guidesOf(player, world);
      const { saved } = player;
      return {
        user: userOf(player),
        newPlayerGuide: step,
        moduleGuideInfo: modules,
        touchGuideInfo: triggers,
        cannonInfo: { unlockedCannon: saved.unlockedCannon, curSkin: saved.curSkin },
        secondaryCannonInfo: {
          unlockedSecondaryCannon: saved.unlockedSecondaryCannon,
          curSecondarySkin: saved.curSecondarySkin,
        },
      };
    },

    [ClientCmd.HEART]: ({ world }) => ({ now: world.now() }),

    [ClientCmd.LANGUAGE_CODE]: ({ session, body }) => {
      if (session) session.language = LANGUAGES.get(body.languageCode) ?? 'zh';
      return undefined;
    },
  },
});
