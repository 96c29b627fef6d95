/** The client's own red mark: a new app may be installed. */
export const NEW_APP = 138;

/** The red marks that the server switches on and off. What their names don't say in English stands beside them. */
export enum RedPointID {
  RP_SetNick = 101,
  RP_BindPhone = 102,
  RP_Pack = 103,
  RP_Email = 104,
  RP_QuanMinMatch = 105, // the all-player contest
  RP_DaJiangMatch = 106, // the Grand Prix
  RP_QuanMinReward = 107, // prizes of the all-player contest
  RP_DaJiangReward = 108, // prizes of the Grand Prix
  RP_CodeRedPack = 109,
  RP_UnLockCannon = 110,
  RP_DailyTask = 111,
  RP_SevenDaysPackage = 112,
  RP_CannonSkin = 113,
  RP_BUG_Activity = 114, // activity 101 of the board
  RP_GZH_Activity = 115, // activity 102
  RP_JSDR_Activity = 116, // activity 103
  RP_SLBX_Activity = 117, // activity 104
  RP_NoticeUnread = 118,
  RP_New_Activity = 119,
  RP_STOREAPP_TIPS = 120,
  RP_STOREAPP_ENABLE = 121,
  RP_GUANZHU_TIPS = 122, // following the game
  RP_GUANZHU_ENABLE = 123,
  RP_WEIXIN_BIND = 124,
  RP_RECHARGE_1BY2 = 125, // the packs for the first charge
  RP_DAYGIFT_FREE = 126,
  RP_DAYGIFT_UPLEVEL = 127,
  RP_OLDPLAYER_BUTTON = 128, // gifts for those who come back
  RP_OLDPLAYER_LEIDENG = 129, // their days of logging in
  RP_OLDPLAYER_PRITASK = 130, // their tasks
  RP_OLDPLAYER_ERZHE = 131, // their offers
  RP_WEIXIN_BIND_RECV = 132,
  RP_SUPER_PACK_BUTTON = 133,
  RP_SP_GROW_PACK = 134,
  RP_SP_INVEST_PLAN = 135,
  RP_GIFTMALL = 136,
  RP_SEVEN_SIGN = 137,
  RP_DAILY_TASK = 139,
  RP_GROW_TASK = 140,
  RP_SECONDARY_CANNON = 141,
  RP_ACT_DAILY_SCORE = 142,
  RP_ACT_SETDAY_RECHARGE = 143,
  RP_ACT_DAILY_RECHARGE = 144,
  RP_ACT_SETDAY_SCORE = 145,
  RP_DAY_FIRST_ACT = 146,
}

/** What the profile says about the player. Its entries carry the name, not the number. */
export enum RedPointType {
  RD_IsFirstRecharge = 1,
  RD_IsFirstLogin = 2,
  RD_IsSign = 3,
  RD_IsSevenDaysPack = 4,
  RD_IsTodayFirstLogin = 5,
  RD_IsRecMonthCardAward = 6,
  RD_IsLuckyStarPack = 7,
  RD_IsTwoPassword = 8,
  RD_IsGotStoreAppAward = 9,
  RD_IsGotGuanzhuAward = 10,
  RD_IsOldPlayerSystem = 11,
  RD_IsWeChatPublic = 12,
}
