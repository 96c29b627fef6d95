// The pop-ups: under which name each lives, which prefab builds it, and how it appears.

/**
 * What each of them is opened with. The file of a view adds its own line; a view without one takes anything:
 * `declare module './ViewConstantVals' { interface ViewData { MailLayer: Mails } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: only an interface can be added to
export interface ViewData {}

/** A view that takes `Data`; without one, any view. */
export interface ViewEntry<Data = never> {
  /** Names the view's node, and the event that closes it. */
  name: string;
  path: string;
  /** Without the two bubbles at its corners. */
  isHideBubble?: boolean;
  /** Opens without a sound. */
  isHidePopAudio?: boolean;
  /** False: there at once, instead of growing. */
  runAction?: boolean;
  /** Touches reach what lies beneath. */
  touchDownSide?: boolean;
  /** Spare: nothing reads it at present. */
  isMiddle?: boolean;
  /** For the compiler alone: what the view is opened with. */
  takes?: (data: Data) => void;
}

const views = {
  // Everywhere
  ShopLayer: { path: '/common/mall/MallLayer' },
  SevenGiftLayer: { path: '/common/sevendaysgift/7days_sign', isHideBubble: true },
  SetUpLayer: { path: '/common/NewSetUpLayer' },
  TipsLayer_1: { path: '/common/TipsLayer_1' },
  CongratulationsLayer: {
    path: 'common/CongratulationsNode/congratulations_achieve',
    isHideBubble: true,
    isHidePopAudio: true,
    runAction: false,
  },
  RechargeSuccessLayer: { path: 'common/recharge_success', isHideBubble: true, isHidePopAudio: true, runAction: false },
  reconnect: { path: 'common/reconnect', isHidePopAudio: true },
  PropToPackAnimNode: {
    path: '/common/PropToPackAnimNode',
    isHideBubble: true,
    isHidePopAudio: true,
    runAction: false,
  },
  RealNameTips1: { path: '/common/RealNameTips1', isHideBubble: true },
  AntiAddictionTips1: { name: 'AntiAddictionTips', path: '/common/AntiAddictionTips', isHideBubble: true },
  VIPLevelLayer: { path: 'common/vip_level_up', isHideBubble: true },

  // The hall
  VipGiftLayer: { path: '/hall/VipNewGiftLayer' },
  VipPrivilegeLayer: { path: '/hall/VipPrivilegeLayer' },
  ExchangeMallLayer: { path: '/hall/ExchangeMallLayer', isMiddle: true },
  exchangeRecordLayer: { path: '/hall/exchangeRecordLayer', isHideBubble: true, isMiddle: true },
  InputPhoneNumLayer: { path: '/hall/InputPhoneNumLayer', isHideBubble: true, isMiddle: true },
  ExchangeCodeLayer: { path: '/hall/ExchangeCodeLayer' },
  newTaskLayer: { path: '/hall/new_task_layer/newTaskLayer', isHideBubble: true },
  growthTasksGame: {
    name: 'growthTasksGame',
    path: '/hall/new_task_layer/growthTasksGame',
    isHideBubble: true,
    isHidePopAudio: true,
    touchDownSide: true,
  },
  redBagLayer: { path: '/hall/redbag/redBagLayer' },
  RedBagCodeInputLayer: { path: '/hall/redbag/RedBagCodeInputLayer' },
  RedBagCodeShareLayer: { path: '/hall/redbag/RedBagCodeShareLayer' },
  RedBagCodeReceiveLayer: { path: '/hall/redbag/RedBagCodeReceiveLayer' },
  MailLayer: { path: '/hall/MailLayer' },
  ComebackGiftLayer: { path: '/hall/return_gift/node/return_gift', isHideBubble: true },
  ComebackLetterLayer: { path: '/hall/return_gift/node/ComebackLetterLayer', isHideBubble: true, isHidePopAudio: true },
  LuckyStarLayer: { path: '/hall/LuckyStarLayer', isHideBubble: true },
  rankListLayer: { path: '/hall/rankListLayer' },
  realAuthLayer: { path: '/hall/realAuthLayer' },
  realAuthLayer2: { path: '/hall/realAuthLayer2' },
  firstChargeLayer: { path: '/hall/new_firstCharge/new_firstCharge' },
  SignTurnTableLayer: { path: '/hall/SignTurnTableLayer', isHideBubble: true },
  VipTurnTableLayer: { path: '/hall/VipTurnTableLayer', isHideBubble: true },
  VipTurnTableTipNode: { path: '/hall/VipTurntableTip', isHideBubble: true },
  StartGiftLayer: { path: '/hall/StartGiftLayer', isHidePopAudio: true },
  StartAwardLayer: {
    name: 'StartGift',
    path: '/hall/sailing_benefits/sailing_benefits',
    isHideBubble: true,
    runAction: false,
  },
  BuildLayer: { path: '/hall/BuildLayer' },
  BuildMainLayer: { path: '/hall/BuildMainLayer' },
  BuildViceLayer: { path: '/hall/BuildViceLayer', isHideBubble: true },
  valuePacksLayer: { name: 'valuePacksLayer', path: '/hall/valuePacksLayer', runAction: false },
  bagItemLayer: { path: 'hall/BagItemLayer', isHideBubble: true },
  nobleAwardLayer: { path: '/hall/VipGiftNode', isMiddle: true },
  ChargeTips: { path: 'hall/charge/chargeTips', isHidePopAudio: true },
  ArenaLayer: { path: 'hall/arena/arenaMainLayer', runAction: false },
  ArenaBigAwardMatchLayer: { path: 'hall/arena/arenaBigAwardMatchLayer' },
  ArenaAllPeopleMatchLayer: { path: 'hall/arena/arenaAllPeopleMatchLayer' },
  ArenaGetAwardLayer: { path: 'hall/arena/arenaGetAwardLayer', isHideBubble: true },
  ArenaEightMatchLayer: { path: 'hall/eightArena/arenaEightMatchLayer', isHideBubble: true },
  ArenaEightWaitLayer: { path: 'hall/eightArena/arenaEightWaitLayer', isHideBubble: true, runAction: false },
  ArenaEightResultLayer: { path: 'hall/eightArena/arenaEightResultLayer', isHideBubble: true, runAction: false },
  ChooseSeatLayer: { path: 'hall/chooseseat/ChooseSeatLayer' },
  ArenaAllPeopleDailyChampion: { path: 'hall/arena/web/arenaAllPeopleDailyChampion', isHideBubble: true },
  ArenaAllPeopleDailyRule: { path: 'hall/arena/web/arenaAllPeopleDailyRule', isHideBubble: true },
  ArenaAllPeopleDailyTask: { path: 'hall/arena/web/arenaAllPeopleDailyTask', isHideBubble: true },
  ArenaAllPeopleDailyRank: { path: 'hall/arena/web/arenaAllPeopleDailyRank', isHideBubble: true },
  ArenaMyHonor: { path: 'hall/arena/web/arenaMyHonor', isHideBubble: true },
  ArenaEightRule: { path: 'hall/arena/web/arenaEightRule', isHideBubble: true },
  CustomerServer: { path: '/hall/CustomerServer' },
  FileComplaintsNode: { path: '/hall/FileComplaintsNode' },
  BindPhoneNumLayer: { path: '/hall/accountsafetycenter/BindPhoneNumLayer' },
  AccountSafetyCenter: { path: '/hall/accountsafetycenter/AccountSafetyCenter' },
  followGiftLayer: { path: '/hall/followGiftLayer', isHideBubble: true },
  PublicAnnouncement: { path: '/hall/publicannouncement/PublicAnnouncement' },
  SetNickNameLayer: { path: '/hall/SetNickNameLayer', isHideBubble: true },
  SetAccountPassword: { path: 'hall/accountsafetycenter/newlayers/SetAccountPassword' },
  BindPhoneNumLayer1: { path: '/hall/accountsafetycenter/BindPhoneNumLayer1' },
  RoomIntroduceLayer: { path: '/hall/RoomIntroduce' },
  DailyGiftLayer: { path: 'hall/daily_gift_package/node/daily_gift_package' },
  GiftShopLayer: { path: 'hall/giftShop/GiftShopLayer', isHideBubble: true, runAction: false },
  GiftShopExchangeLayer: { path: 'hall/giftShop/GiftShopExchangeLayer' },
  PersonalInformation: { path: 'hall/PersonalInformation' },
  BoundPhoneLayer: { path: 'hall/accountsafetycenter/newlayers/BoundPhoneLayer' },
  SafetyCenter: { path: 'hall/accountsafetycenter/newlayers/SafetyCenter' },
  ChangeLoginPasswordLayer: { path: 'hall/accountsafetycenter/newlayers/ChangeLoginPasswordLayer' },
  ChangeWarehousePasswordLayer: { path: 'hall/accountsafetycenter/newlayers/ChangeWarehousePasswordLayer' },
  TrustMachineLayer: { path: 'hall/accountsafetycenter/newlayers/TrustMachineLayer' },
  ChangeBindPhoneLayer: { path: 'hall/accountsafetycenter/newlayers/ChangeBindPhoneLayer' },
  BagLayer: { path: '/hall/bag/BagLayer' },
  BagItemUseLayer: { path: 'hall/bag/BagItemUseLayer' },
  InputSecPasswordLayer: { path: 'hall/bag/InputSecPasswordLayer' },
  AccessLayer: { path: 'hall/bag/AccessLayer' },
  SafeBoxAccessLayer: { path: 'hall/bag/SafeBoxAccessLayer' },
  SaveToBoxSuccessLayer: { path: 'hall/bag/SaveToBoxSuccessLayer' },
  StoringRecordsLayer: { path: 'hall/bag/StoringRecordsLayer' },
  SetSecPasswordLayer: { path: 'hall/bag/SetSecPasswordLayer' },
  ChoosePhotoLayer: { path: 'hall/ChoosePhotoLayer', isHideBubble: true, isHidePopAudio: true, runAction: false },
  GiftShopPhoneBind: { path: 'hall/giftShop/GiftShopPhoneBind' },
  InstallCodeLayer: { path: 'hall/InstallCodeLayer' },
  AddDeskIconLayer: { path: 'hall/AddDeskIconLayer' },

  // The table
  goblinIntroduce: { path: 'game/goblin_imgs/goblinIntroduce' },
  LotteryLayer: { path: '/game/table/LotteryLayer' },
  changeBattery: { path: '/game/table/changeBattery' },
  bossFishAwardList2: { path: 'game/boss_arrival_warning/bossFishAwardList2' },
  LotteryAwardAnimation: { path: '/game/table/LotteryAwardAnimation', isHideBubble: true, isHidePopAudio: true },
  levelUpBattery: { path: '/game/table/levelUpBattery/levelUpBattery' },
  levelUpSource: { path: '/game/table/levelUpBattery/tipLayer' },
  ChatLayer: { path: 'game/table/ChatLayer' },
  LevelExpLayer: { path: 'game/levelExp/level_up_fish2/level_up_fish2', isHideBubble: true },
  ArenaResultLayer: { path: 'game/arena/ArenaResultLayer', isHideBubble: true },
  ArenaBigResultLayer: { path: 'game/arena/ArenaBigAwardResultLayer', isHideBubble: true },
  collectTicket: { path: '/game/collectTicket/collectTicket' },
  BatteryGiftLayer: { path: 'game/table/BatteryGiftLayer' },
  ConversionLayer: { path: 'game/table/ConversionLayer', isHideBubble: true, runAction: false },
  IntegralShop: { path: 'game/table/IntegralShop', isHideBubble: true },
  IntegralShopConversion: { path: 'game/table/IntegralShopConversion', isHideBubble: true },
  PlayRulesIntroduce: { path: 'game/playrulesintroduce/PlayRulesIntroduce', isHideBubble: true },
  FishListLayer: { path: 'game/fish_list/FishListLayer', isHideBubble: true },

  // Login
  SwitchAccountLayer: { name: 'ChangeAccountLayer', path: 'login/ChangeAccountLayer' },
  CreateAccountLayer: { name: 'createAccount', path: 'login/createAccount' },
  NickNameLoginLayer: { path: 'login/NickNameLoginLayer' },
  UserProtocol: { path: '/login/UserProtocol' },
  ForgetPassword: { path: '/login/ForgetPassword' },

  // Guide
  GuideNewRoom: { path: 'guide/newroom_open', isHideBubble: true },

  // Spare: nothing in the game opens these at present. What they were for has a window of another name, or none.
  SetTwoPasswordLayer: { path: '/hall/accountsafetycenter/SecLvPasswordNode02', isHideBubble: true },
  fishList: { path: 'game/fish_list/FishList', isHideBubble: true },
  fishList2: { path: 'game/fish_list/FishList', isHideBubble: true },
  toast: { path: 'common/toast', isHidePopAudio: true },
  bagItemOpenLayer: { path: 'hall/BagItemOpenLayer', isHideBubble: true },
  BagExchangeItemLayer: { path: '/hall/BagExchangeItemLayer', isHideBubble: true },
  bagItemSendLayer: { path: 'hall/BagItemSendLayer', isHideBubble: true },
  ArenaEightRankLayer: { name: 'ArenaEightRank', path: 'game/eightArena/eightArenaRank', isHideBubble: true },
  todayRule: { path: '/game/get_today/todayRule' },
  ForceUpdate: { path: '/hot/forceHot', isHideBubble: true },
  downAPK: { path: '/hot/downAPK', isHideBubble: true, isHidePopAudio: true },
} satisfies Record<string, Omit<ViewEntry, 'name' | 'takes'> & { name?: string }>;

type DataOf<View> = View extends keyof ViewData ? ViewData[View] : unknown;
type Views = { readonly [View in keyof typeof views]: Readonly<ViewEntry<DataOf<View>>> };

/** By key. An entry that gives no name of its own is named after its key. */
export const ViewConstantVals = Object.fromEntries(
  Object.entries(views).map(([key, view]) => [key, { name: key, ...view }]),
) as Views;

/** A view that is not in the list above: its prefab's path says it all. */
export const viewAt = <Data = undefined>(path: string, look: Omit<ViewEntry, 'name' | 'path' | 'takes'> = {}) =>
  ({ name: path.split('/').pop()!, path, ...look }) as Readonly<ViewEntry<Data>>;
