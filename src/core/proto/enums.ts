/** The pop-ups that may greet the player in the hall: `stateId` of `StateInfo`. */
export enum StateIdEnum {
  State_NewPlayer = 1,
  State_RealNameVerify = 2,
  State_NewPlayer_Guide = 3,
  State_Day_FirstLogin = 4,
  State_OldPlayer_Return = 5,
  State_MonthCardAward = 6,
  State_SevenDay_SignUp = 7,
  State_ReliefFund = 8,
  State_DailyGift = 9,
  State_LoginQuery = 10,
  State_Activity = 11,
  State_FirstCharge = 12,
  State_MonthCard = 13,
  State_Announcement = 14,
  State_Invest = 15,
}

/** Where a login comes from. Spare: nothing uses it at present. */
export enum LoginSourceType {
  Type_Others = 1000,
  Type_WXTinyProg = 1001,
  Type_PublicAccount = 1035,
  Type_WXTinyProg_2 = 1089,
}

/** Ways to log in: `loginType` of requests and of the profile. */
export const LoginType = { account: 1, device: 4, channel: 5, page: 6 } as const;

/** What has become of the items in a mail: `isItemReceived`. */
export const MailItems = { none: 0, wait: 1, taken: -1 } as const;

/** Notices about real names: their `code`. */
export const RealNameNotice = {
  /** The player goes on as a guest. */
  guest: -1,
  /** He is asked for his name, but may play without it. */
  remind: 1,
  /** He is asked for it, and logged out after a while. */
  ask: 2,
  /** Children may not play at this hour. */
  night: 3,
  /** The same as `ask`. */
  askAgain: 4,
  /** There is nothing to say. */
  goOn: 100,
} as const;

/** How the player may enter a contest: `type` of what the server says of it. */
export const ContestEntry = {
  free: 1,
  /** He has a match to go on with. */
  goesOn: 2,
  forFee: 3,
  /** He sits at one of its tables. The server does not send this: the page finds it out by itself. */
  plays: 4,
} as const;

/** What another match of a contest costs: `type` of a match's result. */
export const NextMatch = { free: 1, forFee: 2 } as const;

/** Where the player stands in the match of eight: `type` of what the server says of it. */
export const EightState = { notSignedUp: 1, waits: 2, plays: 3 } as const;

/** Whether a contest has a goal left to reach: `isAward` of what the server says of it. */
export const Goals = { allReached: 1, oneAhead: 2 } as const;

/** What a player does at the prize pool: `action` of what the others at the table hear. */
export const AtPool = { draws: 1, isDone: 2 } as const;

/** The directions of an exchange in the energy room: `exType`. */
export const EnergyExchange = { toWarhead: 1, toStones: 2 } as const;

/** Kinds of daily gifts: their `type`. */
export const DayGiftKind = { free: 0, paid: 1 } as const;

/** What has become of an order in the gift mall: its `orderStatus`. */
export const OrderStatus = { new: 1, sent: 2, done: 3, cancelled: 4 } as const;

/** What raised the level: `sourceType` of `PushLevelUpMsg`. */
export enum LevelUpSourceType {
  Normal_FishDie = 1,
  Bomb_FishDie = 2,
  Nuclear_FishDie = 3,
}

/** Whether a request was met. Spare: nothing uses it at present. */
export enum ResponseEnum {
  SUCCESS = 1,
  FAILED = -1,
}

/** Why balances changed: `type` of `TreasureUpdate`. */
export enum TreasureChangeType {
  Type_Recharge = 1,
}

/** Where a tap on the news leads to: `contentType` of `BroadcastNews`. */
export const NewsTarget = { activities: 1, mall: 2, vipGift: 3, nowhere: 4, bag: 5, contests: 6 } as const;

/** The same for those that lead into a room, by the kind of the room. */
export const RoomNews: Readonly<Record<number, number>> = { 1: 7, 2: 8, 3: 9, 4: 10 };

/** The same for news that no strip shows. */
export enum ContentTypeEnum {
  Content_BombBossOut = 100,
}

/** Which strips show the news: `messagetype` of `BroadcastNews`. */
export const NewsPlace = { everywhere: 1, hall: 2, table: 3, alsoTable: 4 } as const;

/** What goods of the gift mall cost. */
export enum GoodsTypeEnum {
  /** Fish tickets. */
  Type_JiangQuan = 1,
  Type_Diamond = 2,
}

/** What goods of the gift mall are. */
export enum GoodsKindEnum {
  Kind_GameItem = 0,
  Kind_Cards = 1,
  Kind_Life = 2,
  Kind_Electronic = 3,
  Kind_GameProduct = 4,
  Kind_Others = 5,
}

/** Where the relief for a broke player stands: `state` of `ReliefFundInfo`. */
export enum ReliefState {
  State_NORMAL = 0,
  /** He is broke: gold waits for him, or soon will. */
  State_POCHAN = 1,
  /** He has claimed it. */
  State_RERICH = 2,
}

/** Who hears a chat message. */
export enum ChatChannelType {
  Channel_ALL = 1,
  Channel_ROOM = 2,
  Channel_TABLE = 3,
  Channel_PRIVATE = 4,
}

/** What a chat message holds: text, an emoji, or something thrown at another player. */
export enum ChatContentType {
  Content_TEXT = 1,
  Content_EMOJI = 2,
  Content_MAGIC = 3,
}

/** Kinds of shots. */
export enum BulletType {
  normal = 0,
  drill = 3,
  totem = 4,
  free = 5,
  electric = 6,
  auto = 7,
}

/** What has happened to a fish that was hit. */
export enum ScoreType {
  killed = 1,
  /** The fish has lost a layer of its shield, and lives on. */
  shieldHit = 2,
}

/** The status of a skin. */
export const SkinStatus = { worn: -1, locked: 0, owned: 1 } as const;

/** What has become of a skill that a player wants to use: `status` of the answer. */
export const SkillStatus = { tooEarly: 4, alsoTooEarly: 5, started: 6 } as const;

/** Skills of the table, by their id. */
export const Skill = { lock: '101', freeze: '102', crazy: '103', lamp: '104', horn: '105', nuke: '110' } as const;

/** `type` of a claim for all prizes of an activity that are ready. */
export const ALL_READY = 1;
