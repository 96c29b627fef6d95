// Who a player is: his profile, his level, what he has paid, and what he is told when he comes.
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LoginType } from '#core/proto/enums';
import { SWITCHES } from '#core/proto/switches';
import { feature } from '../../core/feature';
import { flagsOf, greetingsOf } from '../../core/notices';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import type { Session } from '../../core/session';
import { hadFirstCharge } from '../../core/sold';
import { nobleDays, standingOf } from '../../core/standing';
import type { World } from '../../core/world';
import { levelOf } from '../../tables/levels';
import { moneyToNextVip, vipLevelOf } from '../../tables/vip';
import { photoAt } from './phonePhotos';

const paidToday = (player: Player) => player.today('paid', () => ({ yuan: 0 }));

/** Items that a player is told of even when he has none. */
const ALWAYS_TOLD: readonly number[] = [ITEM.diamond, ITEM.ticket];

/** Everything that he owns besides gold. */
export const belongings = (player: Player) =>
  [...new Set([...ALWAYS_TOLD, ...Object.keys(player.saved.items).map(Number)])]
    .map((toolsId) => ({ toolsId, count: player.count(toolsId) }))
    .filter(({ toolsId, count }) => toolsId !== ITEM.gold && (count > 0 || ALWAYS_TOLD.includes(toolsId)));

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
    loginType: saved.password ? LoginType.account : LoginType.device,
    item: belongings(player),
    countedAt: player.countedAt,
    IsFirstRecharge: hadFirstCharge(player),
    email,
    bindMachine: !!saved.trusted,
    isNickName: isNamed || !!saved.password,
    redPointResp: { redpoints: flagsOf(player, world) },
  };
}

/** Whether he can pay so much more today, by the limit that he has set himself. */
export const mayPay = (player: Player, yuan: number) => paidToday(player).yuan + yuan <= standingOf(player).dailyLimit;

/** Counts a payment; the result is what the notice of a purchase says about it. */
export function pay(player: Player, rmb: number, product: string) {
  player.saved.payAmountSum += rmb;
  player.saved.payPointSum += rmb;
  paidToday(player).yuan += rmb;
  player.did('paid', { yuan: rmb, product });
  return { rmb, lastPayPoint: rmb, vip: vipLevelOf(player), rmbToNextVip: moneyToNextVip(player) };
}

/**
 * Which features are open: one character each, "1" for open. Real names are verified by Chinese identity cards, so this is off
 * for players of other languages. Updates are never forced: the settings offer new versions instead.
 */
function switchesFor({ language }: Session, { options }: World) {
  const hasCards = language === 'zh' || !!options.realName;
  const switches = Array.from({ length: Math.max(...Object.values(SWITCHES)) + 1 }, () => '1');
  switches[SWITCHES.checkForceUpdateOpen] = '0';
  if (!hasCards) switches[SWITCHES.checkServerControlRealNameCertify] = '0';
  return switches.join('');
}

export default feature({
  commands: {
    [ClientCmd.UPDATE_USER_FACEICON]: ({ player, body }) => {
      const faceIconUrl = photoAt(player, body.faceIconUrl) ?? body.faceIconUrl;
      // only pictures that this server keeps: an address from outside would tell its owner who looks at it
      if (!/^(\/\w+)*\/faces\/[0-9a-f]{32}\.jpg$/.test(faceIconUrl)) throw new Refusal('common_serverError');
      player.saved.faceIcon = faceIconUrl;
      return { faceIconUrl };
    },

    [ClientCmd.USER_PROFILE_DISPLAY]: ({ player, world }) => profileOf(player, world),
    [ClientCmd.ONLINE_SYNC_USERSTATES]: ({ player, world }) => ({ state: greetingsOf(player, world) }),
  },
  welcome: (session, world) => {
    session.push(ClientCmd.SYSTEM_CONF, {
      systemConfItems: [{ key: 'sysConfOpen', value: JSON.stringify({ open: switchesFor(session, world) }) }],
    });
  },
});
