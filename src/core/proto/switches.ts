// Features that the server switches on and off in a text of "0" and "1": where each stands in it.
export const SWITCHES = {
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
