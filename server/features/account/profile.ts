// Who a player is: his profile, his level, what he has paid, and what he is told when he comes.
import { ClientCmd } from '../../../src/core/proto/ClientCmd';
import { LevelUpSourceType } from '../../../src/core/proto/enums';
import { feature } from '../../core/feature';
import { badgesOf, flagsOf, greetingsOf } from '../../core/notices';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import type { Session } from '../../core/session';
import { hadFirstCharge } from '../../core/sold';
import type { World } from '../../core/world';
import { changes, ITEM, type Items, itemList, levelGift } from '../../tables/ids';
import { levelAwards, levelOf } from '../../tables/levels';
import { moneyToNextVip, vipLevelOf } from '../../tables/vip';
import { photoAt } from './phonePhotos';

const DAY = 86400_000;

/** What other features keep for the profile to show. */
interface Standing {
  /** A verified name. */
  realName: boolean;
  /** The name is one that he has chosen, and stays. */
  isNamed: boolean;
  /** The e-mail address or phone that belongs to the account. */
  email: string;
  hadBindingGift: boolean;
  /** The most that he lets himself pay a day, in yuan. */
  dailyLimit: number;
  /** Until when the monthly card and the golden frame last. */
  nobleUntil: number;
  frameUntil: number;
}

export const standingOf = (player: Player) =>
  player.keep<Standing>('standing', () => ({
    realName: false,
    isNamed: false,
    email: '',
    hadBindingGift: false,
    dailyLimit: 10_000,
    nobleUntil: 0,
    frameUntil: 0,
  }));

const paidToday = (player: Player) => player.today('paid', () => ({ yuan: 0 }));

/** Days left of the monthly card, with today. */
export const nobleDays = (player: Player, now: number) =>
  Math.max(0, Math.ceil((standingOf(player).nobleUntil - now) / DAY));

/** Everything that he owns besides gold. Diamonds and fish tickets are told even when there are none. */
export const belongings = ({ saved }: Player) =>
  Object.entries({ [ITEM.diamond]: 0, [ITEM.ticket]: 0, ...saved.items })
    .map(([id, count]) => ({ toolsId: Number(id), count }))
    .filter(
      ({ toolsId, count }) =>
        toolsId !== ITEM.gold && (count > 0 || toolsId === ITEM.diamond || toolsId === ITEM.ticket),
    );

function profileOf(player: Player, world: World) {
  const { saved } = player;
  const { realName, isNamed, email, dailyLimit, frameUntil } = standingOf(player);
  const level = levelOf(saved.exp);
  return {
    userId: player.id,
    userScore: player.gold,
    nickName: player.name,
    faceIcon: saved.faceIcon,
    realNameCertify: realName,
    level: level.curLevel,
    curTotalExp: saved.exp,
    curLevelExp: level,
    vipLevel: vipLevelOf(player),
    vipExp: saved.payAmountSum,
    payAmountSum: saved.payAmountSum,
    payPointSum: saved.payPointSum,
    nowPayMoney: paidToday(player).yuan,
    LimitMoneyOfDay: dailyLimit,
    timeOfNoble: nobleDays(player, world.now()),
    payFaceEndTime: frameUntil,
    loginType: saved.password ? 1 : 4,
    item: belongings(player),
    countedAt: player.countedAt,
    IsFirstRecharge: hadFirstCharge(player),
    email,
    bindMachine: !!saved.trusted,
    isNickName: isNamed || !!saved.password,
    redPointResp: { redpoints: flagsOf(player, world) },
  };
}

/** Whether so much more keeps within what the player lets himself pay a day. */
export const mayPay = (player: Player, yuan: number) => paidToday(player).yuan + yuan <= standingOf(player).dailyLimit;

/** Counts a payment; the result is what the notice of a purchase says about it. */
export function pay(player: Player, rmb: number, product: string) {
  player.saved.payAmountSum += rmb;
  player.saved.payPointSum += rmb;
  paidToday(player).yuan += rmb;
  player.did('paid', { yuan: rmb, product });
  return { rmb, lastPayPoint: rmb, vip: vipLevelOf(player), rmbToNextVip: moneyToNextVip(player) };
}

/** Adds experience. Each level reached gives what its pack holds; the player is told at once. */
export function gainExp(player: Player, amount: number, world: World, sourceType = LevelUpSourceType.Normal_FishDie) {
  const before = levelOf(player.saved.exp).curLevel;
  player.saved.exp += amount;
  player.touch();
  const level = levelOf(player.saved.exp);
  const session = world.sessionOf(player);
  session?.push(ClientCmd.GAME_SERVER_LEVEL_EXP_REFRSH, level);
  if (level.curLevel === before) return;

  const reached = Array.from({ length: level.curLevel - before }, (_, i) => before + 1 + i);
  const gains = changes(reached.flatMap(levelAwards));
  // the packs of these levels open now, also those that one of them has just brought
  for (const pack of reached.map(levelGift)) gains[pack] = -player.count(pack);
  const awards: Items = Object.entries(gains)
    .map(([id, count]) => [Number(id), count] as const)
    .filter(([, count]) => count > 0);
  const tr = player.trade(gains);
  session?.push(ClientCmd.GAME_SERVER_LEVEL_UP, {
    userid: player.id,
    newLevel: level.curLevel,
    sourceType,
    awards: itemList(awards),
    gold: player.gold,
    tr,
  });
  // the others see it on his card
  const { table, seat } = session?.seat ?? {};
  table?.tell(ClientCmd.GAME_SERVER_LEVEL_UP, { userid: player.id, newLevel: level.curLevel, sourceType }, seat);
}

/** Forced updates: while they are off, the settings offer what is new. */
const FORCED = 21;
const REAL_NAMES = 14;

/**
 * One character a feature, "1" for open. Real names are those on Chinese identity cards: who reads another language has
 * none to show, and must not need one.
 */
function switchesFor({ language }: Session, { options }: World) {
  const hasCards = language === 'zh' || !!options.realName;
  const isOff = (place: number) => place === FORCED || (place === REAL_NAMES && !hasCards);
  return Array.from({ length: 38 }, (_, place) => (isOff(place) ? '0' : '1')).join('');
}

export default feature({
  commands: {
    [ClientCmd.UPDATE_USER_FACEICON]: ({ player, body }) => {
      const faceIconUrl = photoAt(player, body.faceIconUrl) ?? body.faceIconUrl;
      // only pictures that this server keeps: an address from outside would tell its owner who looks at it
      if (!/^(\/\w+)*\/faces\/[0-9a-f]{32}\.jpg$/.test(faceIconUrl)) throw new Refusal('common_serverError');
      player.saved.faceIcon = faceIconUrl;
      player.touch();
      return { faceIconUrl };
    },

    [ClientCmd.USER_PROFILE_DISPLAY]: ({ player, world }) => profileOf(player, world),
    [ClientCmd.ONLINE_SYNC_USERSTATES]: ({ player, world }) => ({ state: greetingsOf(player, world) }),
  },
  welcome: (session, world) => {
    const player = session.player!;
    session.push(ClientCmd.SYSTEM_CONF, {
      systemConfItems: [{ key: 'sysConfOpen', value: JSON.stringify({ open: switchesFor(session, world) }) }],
    });
    session.push(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints: badgesOf(player, world) });
  },
});
