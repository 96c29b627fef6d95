// Features that the server switches on and off: one character each in a text of "0" and "1".

import { tellScreens } from '../base/screens';
import { RedPointID as Red } from '../proto/RedPointID';
import type { SystemConf } from '../proto/schema';
import { closeRedPoints } from './redPoints';

/** Where each feature stands in the text. */
const positions = {
  /** Paying without a verified name. */
  checkServerCharge: 0,
  /** Codes that invite to red envelopes. */
  checkRedOpen: 1,
  /** Nickname and password of the account. */
  checkNickOpen: 2,
  /** Redeem codes. */
  checkExchangeOpen: 3,
  checkSafetyCenter: 4,
  checkTwoPassword: 5,
  checkChangePassword: 6,
  checkChangePhone: 7,
  checkBindPhone: 8,
  /** Exchange shop and fish tickets. */
  checkExchangeShop: 9,
  checkExchange30RMB: 10,
  checkMoneyLimit: 11,
  checkTrustPhone: 12,
  checkOnlineServer: 13,
  checkServerControlRealNameCertify: 14,
  checkActivityOpen: 16,
  checkForceUpdateOpen: 21,
  checkTaskDailyOpen: 23,
  checkTaskGroupOpen: 24,
  checkLuckyStarOpen: 25,
  checkGiftShopFishTicketOpen: 26,
  checkGiftShopDiamondOpen: 27,
  checkFollowGiftOpen: 29,
  /** Gifts for those who come back. */
  checkComebackOpen: 30,
  checkAddDeskIconOpen: 31,
  checkJDCardRedBagOpen: 32,
  /** Cannons that upgrade themselves. */
  checkAutoUpBatteryOpen: 33,
  /** Vibration, in the settings. */
  checkShakeOptionOpen: 34,
  checkChatOpen: 35,
  checkSafeBoxOpen: 36,
  /** These two share one. */
  checkLanguageOpen: 37,
  checkValuePacksOpen: 37,
} as const;

/** Tasks of any kind. */
const TASKS = 22;

/** Off until the server has spoken; everything else is on. */
const LATE: readonly number[] = [
  positions.checkTwoPassword,
  positions.checkChangePassword,
  positions.checkBindPhone,
  positions.checkExchangeShop,
  positions.checkFollowGiftOpen,
  positions.checkLanguageOpen,
];

/** Red marks that stay dark while a feature is off. Those with a bare number switch nothing else. */
const marks: Record<number, readonly number[]> = {
  [positions.checkRedOpen]: [Red.RP_CodeRedPack],
  [positions.checkNickOpen]: [Red.RP_SetNick],
  [positions.checkBindPhone]: [Red.RP_BindPhone],
  [positions.checkExchangeShop]: [Red.RP_GIFTMALL],
  [positions.checkActivityOpen]: [Red.RP_NoticeUnread, Red.RP_New_Activity],
  [TASKS]: [Red.RP_DAILY_TASK, Red.RP_GROW_TASK],
  [positions.checkTaskDailyOpen]: [Red.RP_DAILY_TASK],
  [positions.checkTaskGroupOpen]: [Red.RP_GROW_TASK],
  15: [Red.RP_STOREAPP_TIPS, Red.RP_STOREAPP_ENABLE, Red.RP_GUANZHU_TIPS, Red.RP_GUANZHU_ENABLE, Red.RP_WEIXIN_BIND],
  17: [Red.RP_STOREAPP_TIPS, Red.RP_STOREAPP_ENABLE],
  18: [Red.RP_GUANZHU_TIPS, Red.RP_GUANZHU_ENABLE],
  20: [Red.RP_WEIXIN_BIND, Red.RP_RECHARGE_1BY2],
};

/** What the server has configured, by key. It holds for everybody, so it outlives a change of account. */
const configured = new Map<string, unknown>();

const switchText = () => (configured.get('sysConfOpen') as { open?: string } | undefined)?.open ?? '';

function getServerControl(position: number) {
  const text = switchText();
  if (text) return text[position] ?? '1';
  return LATE.includes(position) ? '0' : '1';
}

const isOn = (position: number) => getServerControl(position) === '1';

const checks = Object.fromEntries(
  Object.entries(positions).map(([check, position]) => [check, () => isOn(position)]),
) as { readonly [Check in keyof typeof positions]: () => boolean };

export const switches = {
  ...checks,
  checkTaskOpen: () => isOn(TASKS) && (checks.checkTaskDailyOpen() || checks.checkTaskGroupOpen()),
  /** Codes that lead to the game are on in every build. */
  checkShowQRCodeOpen: () => true,
  getServerControl,
  /** Whether the server has spoken. */
  areSwitchesKnown: () => !!switchText(),

  /** Takes what the server has configured, then tells the screens and the red marks. */
  receiveServerControl(message: SystemConf) {
    for (const { key, value } of message.systemConfItems) {
      try {
        configured.set(key, JSON.parse(value));
      } catch {
        console.warn(`The configuration ${key} is no JSON and stays as it was`);
      }
    }
    tellScreens(message);
    const off = [...switchText()].flatMap((state, position) => (state === '0' ? (marks[position] ?? []) : []));
    closeRedPoints(off);
  },
};
