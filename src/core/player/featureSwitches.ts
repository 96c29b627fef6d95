// Features that the server switches on and off: one character each in a text of "0" and "1".

import { tellScreens } from '../base/screens';
import { RedPointID as Red } from '../proto/RedPointID';
import type { SystemConf } from '../proto/schema';
import { SWITCHES } from '../proto/switches';
import { closeRedPoints } from './redPoints';

/** Tasks of any kind. */
const TASKS = 22;

// these darken red marks, and switch nothing else
const REWARDS_ELSEWHERE = 15;
const APP_STORE = 17;
const FOLLOWING = 18;
const MESSENGER = 20;

/** Off until the server has spoken; everything else is on. */
const LATE: readonly number[] = [
  SWITCHES.checkTwoPassword,
  SWITCHES.checkChangePassword,
  SWITCHES.checkBindPhone,
  SWITCHES.checkExchangeShop,
  SWITCHES.checkFollowGiftOpen,
  SWITCHES.checkLanguageOpen,
];

/** Red marks that stay dark while a feature is off. */
const marks: Record<number, readonly number[]> = {
  [SWITCHES.checkRedOpen]: [Red.RP_CodeRedPack],
  [SWITCHES.checkNickOpen]: [Red.RP_SetNick],
  [SWITCHES.checkBindPhone]: [Red.RP_BindPhone],
  [SWITCHES.checkExchangeShop]: [Red.RP_GIFTMALL],
  [SWITCHES.checkActivityOpen]: [Red.RP_NoticeUnread, Red.RP_New_Activity],
  [TASKS]: [Red.RP_DAILY_TASK, Red.RP_GROW_TASK],
  [SWITCHES.checkTaskDailyOpen]: [Red.RP_DAILY_TASK],
  [SWITCHES.checkTaskGroupOpen]: [Red.RP_GROW_TASK],
  [REWARDS_ELSEWHERE]: [
    Red.RP_STOREAPP_TIPS,
    Red.RP_STOREAPP_ENABLE,
    Red.RP_GUANZHU_TIPS,
    Red.RP_GUANZHU_ENABLE,
    Red.RP_WEIXIN_BIND,
  ],
  [APP_STORE]: [Red.RP_STOREAPP_TIPS, Red.RP_STOREAPP_ENABLE],
  [FOLLOWING]: [Red.RP_GUANZHU_TIPS, Red.RP_GUANZHU_ENABLE],
  [MESSENGER]: [Red.RP_WEIXIN_BIND, Red.RP_RECHARGE_1BY2],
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
  Object.entries(SWITCHES).map(([check, position]) => [check, () => isOn(position)]),
) as { readonly [Check in keyof typeof SWITCHES]: () => boolean };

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
