/** What each command carries, and the way from its fields to bytes and back. */
import {
  create,
  type DescMessage,
  fromBinary,
  type MessageInitShape,
  type MessageShape,
  toBinary,
} from '@bufbuild/protobuf';
import { ClientCmd } from './ClientCmd';
import { checkPacket } from './checkPacket';
import * as m from './schema';

/** By command: the message that asks, and the one that answers or comes unasked. Null is no body, or one that nobody reads. */
export const commands = {
  [ClientCmd.HEART]: [null, m.GameHeartRespSchema],
  [ClientCmd.ERROR_OR_EXCEPTION]: [null, m.ErrorMsgSchema],
  [ClientCmd.USER_REGISTE]: [m.RegisterAccountReqSchema, m.RegisterAccountResponseSchema],
  [ClientCmd.USER_LOGIN]: [m.LoginReqSchema, m.LoginResponseSchema],
  [ClientCmd.USER_EVERY_SIGN]: [null, m.SignWheelIndexRespSchema],
  [ClientCmd.USER_EVERY_SIGN_RECV]: [null, m.SignWheelRunRespSchema],
  [ClientCmd.CODE_RED_PACK]: [m.RedPackCodeReqSchema, m.RedPackCodeRespSchema],
  [ClientCmd.LANGUAGE_CODE]: [m.ClientLanguageCodeSchema, null],
  [ClientCmd.VIP_LUCKY_WHEEL_SHOW]: [null, m.VipLuckyWheelIndexRespSchema],
  [ClientCmd.VIP_LUCKY_WHEEL_RECV]: [null, m.VipLuckyWheelRunRespSchema],
  [ClientCmd.EVERY_DAYS_TASK_SHOW]: [null, m.EveryDaysTaskRespSchema],
  [ClientCmd.EXCNANGE_CODE_PACK]: [m.ExchangeCodeReqSchema, m.ExchangeCodeRespSchema],
  [ClientCmd.CODE_RED_PACK_PEOPLE_COUNT]: [null, m.RedPackCodePeopleRespSchema],
  [ClientCmd.CODE_RED_PACK_TASK]: [null, m.RedPackCodeItemRespSchema],
  [ClientCmd.CODE_RED_PACK_TASK_REWARD]: [m.RedPackCodeRewardReqSchema, m.RedPackCodeRewardRespSchema],
  [ClientCmd.COORDINATIONSERVER_SERVER_MESSAGE]: [null, m.BroadcastNewsSchema],
  [ClientCmd.QUERY_MATCH_INFO]: [m.MatchInfoReqSchema, m.MatchinfoRespSchema],
  [ClientCmd.GAME_SING_UP]: [m.ArenaSignUpReqSchema, m.ArenaSignUpRespSchema],
  [ClientCmd.GAME_ARENA_DJS_RESULT]: [null, m.DJSArenaResultInfoSchema],
  [ClientCmd.GAME_ARENA_QMS_RESULT]: [null, m.QMSArenaResultInfoSchema],
  [ClientCmd.GAME_ARENA_INTEGRAL_AWARD]: [null, m.IntegralAwardRespSchema],
  [ClientCmd.GAME_ARENA_TAKE_INTEGRAL_AWARD]: [null, m.TaskAwardRespSchema],
  [ClientCmd.GAME_ARENA_RESULT]: [null, null],
  [ClientCmd.GAME_MATCH_INFO_LIST]: [null, m.MatchinfoListRespSchema],
  [ClientCmd.GAME_ARENA_SELF_RANK_REWARD]: [m.MatchRewardRankReqSchema, m.MatchRewardRankRespSchema],
  [ClientCmd.GAME_ARENA_TAKE_RANK_REWARD]: [m.TakeMatchRewardRankReqSchema, m.TakeMatchRewardRankRespSchema],
  [ClientCmd.GAME_ARENA_TAKE_OFFER_TASK_REWARD]: [null, m.ReceiveArenaOfferRewardTaskRespSchema],
  [ClientCmd.GAME_ARENA_TAKE_GIVE_UP]: [null, null],
  [ClientCmd.GAME_MATCH_CHANGE_COUNT]: [null, m.PkMatchCountRespSchema],
  [ClientCmd.GAME_MATCH_CHANGE_RANK]: [null, m.PKMatchIntegralRankRespSchema],
  [ClientCmd.GAME_MATCH_BEGIN]: [null, m.MatchBeginRespSchema],
  [ClientCmd.GAME_MATCH_SINGUP]: [m.MatchOperationReqSchema, m.MatchOperationRespSchema],
  [ClientCmd.GAME_MATCH_RESULT]: [null, m.MatchResultRespSchema],
  [ClientCmd.GAME_MATCH_INFO]: [null, m.PkMatchInfoSchema],
  [ClientCmd.GAME_MATCH_CANCEL]: [m.MatchOperationReqSchema, m.MatchOperationRespSchema],
  [ClientCmd.GAME_MATCH_ENTER_INFO]: [null, m.MatchRoomInfoRespSchema],
  [ClientCmd.GAME_MATCH_TAKE_AWARD]: [m.TakeMatchAwardReqSchema, m.TakeMatchAwardRespSchema],
  [ClientCmd.GAME_SIT_INFO_REQ]: [m.AreaInfoReqSchema, m.AreaInfoRespSchema],
  [ClientCmd.GAME_SIT_INFO_SELECT]: [m.SelectReqSchema, m.SelectRespSchema],
  [ClientCmd.GAME_SIT_INFO_SYN_COUNT]: [null, m.SycTableCountRespSchema],
  [ClientCmd.GAME_LOGIN_LGOIN_SERVER]: [m.UserLoginReqSchema, m.UserLoginRespSchema],
  [ClientCmd.GAME_LOGIN_GAME_SERVER]: [m.UserLoginReqSchema, m.UserLoginRespSchema],
  [ClientCmd.GAME_SIT_DOWN]: [m.GameServerEnterRoomReqSchema, m.GameServerEnterRoomRespSchema],
  [ClientCmd.GAME_SIT_DOWN_OTHER]: [null, m.GameServerEnterRoomRespSchema],
  [ClientCmd.GAME_LEAVE_ROOM]: [null, m.GameServerStandUpRespSchema],
  [ClientCmd.GAME_LEAVE_ROOM_OTHER]: [null, m.GameServerStandUpRespSchema],
  [ClientCmd.GAMESERVER_FISHFIRE]: [m.FishFireReqSchema, m.FishFireRespSchema],
  [ClientCmd.GAMESERVER_FISHFIREOTHER]: [null, m.FishFireRespSchema],
  [ClientCmd.GAMESERVER_CATCH_FISH]: [m.CatchFishReqSchema, m.CatchFishRespSchema],
  [ClientCmd.GAMESERVER_OUT_FISH]: [null, m.OutFishRespSchema],
  [ClientCmd.GAMESERVER_SYNC]: [m.SyncLogincFrameReqSchema, m.SyncLogincFrameRespSchema],
  [ClientCmd.GAMESERVER_CATCH_SPE_FISH]: [m.CatchSpecialFishReqSchema, m.GameServerFishCatchSpecialFishDeathRespSchema],
  [ClientCmd.GAMESERVER_CATCH_SPE_FISH_OTHER]: [null, m.GameServerFishCatchSpecialFishDeathRespSchema],
  [ClientCmd.GAMESERVER_CATCH_FISH_OTHER]: [null, m.CatchFishRespSchema],
  [ClientCmd.GAMESERVER_BOMB_FISH]: [m.BombFishReqSchema, m.BombFishRespSchema],
  [ClientCmd.GAMESERVER_BOMB_FISH_OTHER]: [null, m.BombFishRespSchema],
  [ClientCmd.GAMESERVER_CALL_SD_FISH]: [null, m.CallOutFishRespSchema],
  [ClientCmd.GAMESERVER_USE_SKILL_OTHER]: [null, m.SkillUseBeginSchema],
  [ClientCmd.GAMESERVER_UNLOCK_CANNON]: [m.UnlockCannonReqSchema, m.UnlockCannonRespSchema],
  [ClientCmd.GAMESERVER_UNLOCK_CANNON_LIST]: [null, m.UnlockCannonListRespSchema],
  [ClientCmd.GAMESERVER_NOW_ENTER_ROOM]: [null, null],
  [ClientCmd.GAMESERVER_FISHARRAY_COMING]: [null, null],
  [ClientCmd.GAMESERVER_FISHCHANGE_CANNON]: [
    m.GameServerFishChangeCannonReqSchema,
    m.GameServerFishChangeCannonRespSchema,
  ],
  [ClientCmd.GAMESERVER_FISHCHANGE_CANNON_OTHER]: [null, m.GameServerFishChangeCannonRespSchema],
  [ClientCmd.GAMESERVER_SYNCFISH]: [null, m.SyncFishRespSchema],
  [ClientCmd.GAMESERVER_PROPDROP]: [null, m.GameServerPropDropRespSchema],
  [ClientCmd.GAMESERVER_QUER_FISHSCORE]: [null, m.GameServerGetUserFishScoreRespSchema],
  [ClientCmd.TREASURE_UPDATE_NOTIFY]: [null, m.TreasureUpdateSchema],
  [ClientCmd.GAMESERVER_ECONOMY_EXCHANGE]: [m.EconomyExchangeReqSchema, m.EconomyExchangeRespSchema],
  [ClientCmd.DRAW_STATIC]: [null, m.DrawConfigSchema],
  [ClientCmd.DRAW_INFO]: [null, m.DrawUserInfoSchema],
  [ClientCmd.DRAW_RAFFLE]: [m.DrawRaffleReqSchema, m.DrawRaffleRespSchema],
  [ClientCmd.DRAW_RAFFLEING]: [null, m.DrawRafflingMsgSchema],
  [ClientCmd.GAMESERVER_OTHER_CHANGE_CANNON_SKIN]: [null, m.OtherUseCannonSkinRespSchema],
  [ClientCmd.GAMESERVER_CANNON_SKIN_LIST]: [null, m.CannonSkinListRespSchema],
  [ClientCmd.GAMESERVER_CANNON_SKIN_USE]: [m.UseCannonSkinReqSchema, m.UseCannonSkinRespSchema],
  [ClientCmd.GAMESERVER_FORGING_CANNON_LIST]: [m.ForgingCannonReqSchema, m.UnlockCannonRespSchema],
  [ClientCmd.SKILL_STATUS_LIST]: [null, m.SkillListRespSchema],
  [ClientCmd.SKILL_USE]: [m.SkillUseReqSchema, m.SkillUseRespSchema],
  [ClientCmd.GAME_SERVER_LEVEL_UP]: [null, m.PushLevelUpMsgSchema],
  [ClientCmd.GAME_SERVER_LEVEL_EXP_REFRSH]: [null, m.LevelExpSchema],
  [ClientCmd.REALNAME_PORT]: [m.RealNameAuthReqSchema, m.RealNameAuthRespSchema],
  [ClientCmd.REALNAME_ALERT]: [null, m.RealNameAlertRespSchema],
  [ClientCmd.REALNAME_ENTER_GUEST]: [null, null],
  [ClientCmd.SITE_NICKNAME_PORT]: [m.UserSiteNcikNameReqSchema, m.UserSiteNcikNameRespSchema],
  [ClientCmd.SITE_NICKNAME_PWD]: [m.UserSiteNcikNameReqSchema, m.UserSiteNcikNameRespSchema],
  [ClientCmd.NEWANDOLD_SECONDPWD]: [m.UserModifySecondPWDReqSchema, m.UserModifySecondPWDRespSchema],
  [ClientCmd.OLD_PLAYER_RETURN]: [null, m.LoginQueryActivityRespSchema],
  [ClientCmd.WECHAT_BINDSTATUS]: [null, m.WeChatPublicRespSchema],
  [ClientCmd.WECHAT_RECV]: [null, m.WeChatPublicAwardRespSchema],
  [ClientCmd.SUPER_PACK_LIST]: [null, m.LoginQueryActivityRespSchema],
  [ClientCmd.OLD_PLAYER_EMAILER]: [null, null],
  [ClientCmd.SEVEN_SIGN_SHOW]: [null, m.SevenSignRespSchema],
  [ClientCmd.SEVEN_SIGN_RECV]: [m.SignSevenIndexReqSchema, m.SignRecvRespSchema],
  [ClientCmd.SIGN_NEW_PLAYER]: [m.SignNewPlayerReqSchema, m.SignNewPlayerRespSchema],
  [ClientCmd.WEB_TASK_LIST]: [null, m.QueryTaskRespSchema],
  [ClientCmd.WEB_TASK_STATUS]: [m.QueryTaskInfoReqSchema, m.QueryTaskStatusSchema],
  [ClientCmd.WEB_TASK_REWARDS]: [m.TaskRewardReqSchema, m.TaskRewardRespSchema],
  [ClientCmd.WEB_TASK_GROW_COMPLETE]: [null, m.GroupCompleteRespSchema],
  [ClientCmd.PUSH_TASK_REWARDS_STATUS]: [null, m.QueryTaskStatusSchema],
  [ClientCmd.UPDATE_USER_FACEICON]: [m.UserFaceIconReqSchema, m.UserFaceIconRespSchema],
  [ClientCmd.LOGIN_UPLOAD_TOKEN]: [m.LoginGetUploadTokenReqSchema, m.LoginGetUploadTokenRespSchema],
  [ClientCmd.GAMESERVER_SECONDARY_CANNON]: [m.SecondaryCannonReqSchema, m.UnlockCannonRespSchema],
  [ClientCmd.USER_CHANGE_GUIDE]: [m.UserGuideReqSchema, null],
  [ClientCmd.USER_GUIDE_TASK]: [m.UserGuideTaskReqSchema, m.UserGuideRespSchema],
  [ClientCmd.GUIDE_UNLOCK_CANNON_REWARD]: [m.UserGuideTaskReqSchema, m.UserGuideRespSchema],
  [ClientCmd.GAME_ROOM_TYPE_LIST]: [null, m.LoginServerGameTypeItemRespSchema],
  [ClientCmd.GAME_ROOM_INFO]: [null, m.LoginServerGameServerRoomRespSchema],
  [ClientCmd.GAME_ARENA_TASK]: [m.ArenaSignUpReqSchema, m.MatchTaskRespSchema],
  [ClientCmd.GAME_ARENA_CHAMPION_RANK]: [m.ArenaSignUpReqSchema, m.DayKempsRespSchema],
  [ClientCmd.GAME_ARENA_DAY_MATCH_RANK]: [m.ArenaSignUpReqSchema, m.DayRanksRespSchema],
  [ClientCmd.GAME_ARENA_MY_HONOR]: [m.ArenaSignUpReqSchema, m.DayRanksRespSchema],
  [ClientCmd.GAME_TASK_STATUS]: [null, m.TaskStatusSchema],
  [ClientCmd.GAME_TASK_ACCEPT]: [null, m.AcceptTaskRespSchema],
  [ClientCmd.GAME_TASK_RECEIVE]: [m.ReceiveRewardTaskReqSchema, m.ReceiveRewardTaskRespSchema],
  [ClientCmd.GAME_OFFER_TASK_STATUS]: [null, m.OfferTaskStatusSchema],
  [ClientCmd.GAME_OFFER_TASK_ACCEPT]: [null, m.AcceptOfferTaskRespSchema],
  [ClientCmd.GAME_OFFER_TASK_RECEIVE]: [null, m.ReceiveOfferRewardTaskRespSchema],
  [ClientCmd.GAME_OFFER_TASK_RANK]: [null, m.OfferTaskRankRespSchema],
  [ClientCmd.GAME_TRIBAL_WAR_RANK]: [null, m.TribalWarArenaInfoSchema],
  [ClientCmd.SAILING_PACKAGE]: [null, m.WebSailingPackageRespSchema],
  [ClientCmd.ACTIVITY_LIST]: [null, m.LoginQueryActivityRespSchema],
  [ClientCmd.ACTIVITY_ONLY_INFO]: [m.LoginServerQueryActivityReqSchema, m.LoginServerQueryActivityRespSchema],
  [ClientCmd.ACTIVITY_ONLY_REWARD]: [m.ActivityRewardReqSchema, m.ActivityRewardRespSchema],
  [ClientCmd.HALL_MALL]: [null, m.hallMallResponseSchema],
  [ClientCmd.BACKPACK_INFORMATION_DISPLAY]: [null, m.UserBackPackRespSchema],
  [ClientCmd.USER_PROFILE_DISPLAY]: [null, m.UserProfileRespSchema],
  [ClientCmd.EXCHANGE_MALL]: [m.ExchangeReqSchema, null],
  [ClientCmd.EXCHANGE_MALL_RECORD]: [null, m.ExchangeRecordsRespSchema],
  [ClientCmd.USER_EMAIL_INFO]: [null, m.EmailRespSchema],
  [ClientCmd.GET_USER_EMAIL_ACCESSORY]: [m.GetEmailAccessoryReqSchema, m.GetEmailAccessoryRespSchema],
  [ClientCmd.DEL_USER_EMAIL]: [m.DelUserEmailReqSchema, m.DelUserEmailRespSchema],
  [ClientCmd.HALL_MALL_PAY_SUCCESS]: [null, m.PayOkRespSchema],
  [ClientCmd.READ_USER_EMAIL]: [m.ReadUserEmailReqSchema, m.ReadUserEmailRespSchema],
  [ClientCmd.SEND_CHAT_MESSAGE]: [m.ChatMessageSchema, m.ChatMessageSchema],
  [ClientCmd.USER_VERIFIED]: [m.RealNameAuthReqSchema, m.RealNameAuthRewordRespSchema],
  [ClientCmd.IN_OUT_USER_ITEMS_STORANGE]: [m.InAndOutUserItemStorageReqSchema, m.InAndOutUserItemStorageRespSchema],
  [ClientCmd.SEND_PHONE_CODE]: [m.UserPhoneReqSchema, m.UserPhoneRespSchema],
  [ClientCmd.SPECIAL_ITEM_HANDLE]: [m.specialItemHandleReqSchema, m.specialItemHandleRespSchema],
  [ClientCmd.MODIFY_SECOND_PASSWORD]: [m.UserModifySecondPWDReqSchema, m.UserModifySecondPWDRespSchema],
  [ClientCmd.RELIEFFUND_HAPPEN]: [m.ReliefFundHappenSchema, null],
  [ClientCmd.SYNC_RELIEFFUND_INFO]: [null, m.ReliefFundInfoSchema],
  [ClientCmd.REQ_GET_RELIEFFUND]: [null, null],
  [ClientCmd.RET_GET_RELIEFFUND]: [null, m.GetReliefFundRetSchema],
  [ClientCmd.BOSSFISH_OUT_PREWARN]: [null, m.BossFishOutWarningSchema],
  [ClientCmd.FISH_ATTACK_PLAYER]: [m.FishAttackPlayerSchema, m.FishAttackPlayerRespSchema],
  [ClientCmd.GOLDPIRANHA_RETURN_SCORE]: [null, m.GoldPiranhaReturnScoreSchema],
  [ClientCmd.WORLDBOSS_SYNC_HP]: [null, m.syncWorldBossHPSchema],
  [ClientCmd.CHECK_REVISE_PWD]: [m.ReviseLoginPasswordReqSchema, m.ReviseLoginPasswordRespSchema],
  [ClientCmd.CHECK_OLD_BIND]: [m.UserOldBindReqSchema, m.UserOldBindRespSchema],
  [ClientCmd.CHECK_REVISE_BIND]: [m.UserReviseBindReqSchema, m.UserReviseBindRespSchema],
  [ClientCmd.CHECK_EVERYDAY_MONEY]: [m.UserModifyLimitMoneyReqSchema, m.UserModifyLimitMoneyRespSchema],
  [ClientCmd.USER_BIND_MINCHINE]: [m.UserBindMachinaReqSchema, m.UserBindMachinaRespSchema],
  [ClientCmd.USER_FEEDBACK]: [m.UserFeedBackReqSchema, m.UserFeedBackRespSchema],
  [ClientCmd.WORLDBOSS_DEATH_ACCOUNT]: [null, m.showWorldBossDieAwardListSchema],
  [ClientCmd.WORLDBOSS_DIE]: [null, m.syncWorldBossDieSchema],
  [ClientCmd.REDPOINT_ONLINE_SYNC]: [null, m.onlineSyncRedPointsSchema],
  [ClientCmd.REDPOINT_REFRESH]: [null, m.refreshRedPointSchema],
  [ClientCmd.REDPOINT_CANCEL_SHOW]: [m.hideRedPointReqSchema, null],
  [ClientCmd.BOMBBOSS_SYNC_FLAGSHOW]: [null, m.syncBombBossShowFlagSchema],
  [ClientCmd.BOMBBOSS_SYNC_BOMBDROPS]: [null, m.syncUserDropBombsSchema],
  [ClientCmd.BOMBBOSS_NOTIFY_KILLAWARD]: [null, m.bombBossKillAwardSchema],
  [ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD]: [null, m.syncWorldBossAwardSchema],
  [ClientCmd.SYSTEM_CONF]: [null, m.SystemConfSchema],
  [ClientCmd.DRAWRAFFLE_ACTION]: [m.DrawRaffleActionReqSchema, m.DrawRaffleActionReqSchema],
  [ClientCmd.CHARGE_DAYGIFT_INFO_REQ]: [null, m.ChargeDayGiftRespSchema],
  [ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET]: [null, m.GetFreeGiftRespSchema],
  [ClientCmd.CHARGE_CANNON_DIRECTUP]: [null, m.UnlockCannonRespSchema],
  [ClientCmd.GIFTMALL_REQ_JQ_STOREINFO]: [null, m.JqGoodsListRespSchema],
  [ClientCmd.GIFTMALL_REQ_DIAMOND_STOREINFO]: [null, m.DiamondGoodsListRespSchema],
  [ClientCmd.GIFTMALL_REFRESH_DIAMOND_STORE]: [m.refreshDiamonStoreGoodsSchema, m.DiamondGoodsListRespSchema],
  [ClientCmd.GIFTMALL_BUY_GOODS]: [m.buyGoodsReqSchema, m.buyGoodsRespSchema],
  [ClientCmd.GIFTMALL_SYNC_BOUGHT_RECORDS]: [null, m.userBoughtRecordsRespSchema],
  [ClientCmd.ONLINE_SYNC_USERSTATES]: [null, m.onlineSyncUserStateInfosSchema],
  [ClientCmd.SYNC_USERSTATES_CHANGE]: [null, m.refreshUserStateInfoSchema],
  [ClientCmd.READ_ITEMS_STORANGE]: [m.InAndOutUserItemStorageReqSchema, m.InAndOutUserItemStorageRespSchema],
  [ClientCmd.REQ_SECURITYBOX_RECORDS]: [null, m.SecurityBoxRecordsRespSchema],
  [ClientCmd.REQ_SECURITYBOX_PUTITEMS]: [m.SecurityBoxInReqSchema, m.SecurityBoxInRespSchema],
  [ClientCmd.REQ_SECURITYBOX_FETCH]: [m.SecurityBoxOutReqSchema, m.SecurityBoxOutRespSchema],
  [ClientCmd.SYNC_TREASURETHIEF_MUL]: [m.pushTreasureThiefMul2OthersSchema, m.pushTreasureThiefMul2OthersSchema],
  [ClientCmd.CHANGE_SECONDCANNON_MUL]: [
    m.GameServerFishChangeCannonReqSchema,
    m.GameServerChangeSecondCannonRespSchema,
  ],
  [ClientCmd.CHANGE_SECONDCANNON_MUL_OTHER]: [null, m.GameServerChangeSecondCannonRespSchema],
  [ClientCmd.USER_UNLOCK_CANNON_INFO]: [null, m.UnlockCannonRespSchema],
  [ClientCmd.INTEGRAL_MALL_INFO]: [null, m.integralMallInfoRespSchema],
  [ClientCmd.INTEGRAL_MALL_BUYGOODS]: [m.integralMallBuyReqSchema, m.integralMallBuyRespSchema],
  [ClientCmd.DRILL_BULLET_REMOVE]: [m.drillBombRemoveSchema, m.drillBombRemoveSchema],
  [ClientCmd.SYNC_GOBLIN_POOLSCORE]: [null, m.syncGoblinScorePoolSchema],
  [ClientCmd.NOTIFY_GOBLIN_OUT_SCREEN]: [null, null],
  [ClientCmd.CANCEL_BOMB_EQUIPED_STATE]: [null, m.cancelBombSkillRespSchema],
  [ClientCmd.KILL_FREEBULLET_FISH]: [null, m.killFreeBulletFishSchema],
  [ClientCmd.ENTERROOM_SYNC_FREEBULLET]: [null, m.syncTableMatesFreeBulletsSchema],
  [ClientCmd.SEND_EMAIL_CODE]: [m.UserEmailReqSchema, m.UserEmailRespSchema],
  [ClientCmd.CHECK_EMAIL_CODE]: [m.UserCheckEmailReqSchema, m.UserCheckEmailRespSchema],
  [ClientCmd.VERIFY_EMAIL_CODE]: [m.UserCheckEmailReqSchema, m.UserCheckEmailRespSchema],
  [ClientCmd.USER_FPWD_SENDCODE_EMAIL]: [m.FpwdSendCodeReqSchema, null],
  [ClientCmd.USER_FPWD_CHECKCODE_EMAIL]: [m.FPwdCheckCodeEmailReqSchema, m.FPwdCheckCodeEmailRespSchema],
  [ClientCmd.OWN_REQUEST]: [m.OwnReqSchema, m.OwnRespSchema],
} satisfies Partial<Record<ClientCmd, [DescMessage | null, DescMessage | null]>>;

/**
 * The exact type of the table, from which the types below are drawn. It works because `commands`
 * ends in `satisfies` and has no type annotation: an annotation would widen each pair to
 * `DescMessage | null`, and the link between a command and its own message would be lost. Place 0
 * is what the client sends and place 1 what the server sends, so
 * `Commands[ClientCmd.USER_LOGIN][0]` is the type of `LoginReqSchema`. The order matters: a
 * swapped pair also satisfies the constraint and compiles, but turns both directions round for
 * that command.
 */
type Commands = typeof commands;
/**
 * Turns a place of the table into the complete message that a handler receives. A schema gives its
 * `MessageShape`; a null place fails the test and gives null, which matches what `read` returns
 * for it. For `ClientCmd.HEART`, whose pair is `[null, m.GameHeartRespSchema]`, `Request` is
 * therefore null and `Answer` is the heartbeat message. The condition is worked out for each
 * member of a union, so a command type that covers several commands gives the union of their
 * messages, with null among them if one of them has no body.
 */
type Message<T> = T extends DescMessage ? MessageShape<T> : null;
/**
 * The counterpart for sending. `MessageInitShape` takes a plain object in which the fields are
 * optional, nested messages included, or a finished message of that type. A field that the sender
 * forgets is therefore no compile error. For a null place the type is null, so the compiler
 * rejects an object of fields for a command without a body: `encodeRequest(ClientCmd.HEART)`
 * compiles, while the same call with `{ id: 1 }` as a second argument does not.
 */
type Fields<T> = T extends DescMessage ? MessageInitShape<T> : null;

/** A command that can be sent or handled. */
export type Command = keyof Commands;

/** What a handler on the server gets. */
export type Request<C extends Command> = Message<Commands[C][0]>;

/** What a handler on the client gets. */
export type Answer<C extends Command> = Message<Commands[C][1]>;

/** The fields that a client may set when it asks. */
export type RequestFields<C extends Command> = Fields<Commands[C][0]>;

/** The fields that a server may set when it answers. */
export type AnswerFields<C extends Command> = Fields<Commands[C][1]>;

/**
 * Requests by name, which need neither a command nor a message of the schema. The file of the feature adds its own:
 * `declare module '#core/proto/messages' { interface Requests { 'diary.write': { asks: { line: string }; gets: Diary } } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: only an interface can be added to
export interface Requests {}
/**
 * Looks up what a request by name sends. With the entry from the example above,
 * `Asks<'diary.write'>` is `{ line: string }`. An entry that has no `asks`, misspells it or marks
 * it optional fails the test and gives `never`, so the mistake shows up where the type is used and
 * not where the entry is declared. `Fields` after `infer` is a new type variable that holds what
 * was found; it has nothing to do with the `Fields<T>` used for commands. `keyof Requests` is
 * empty until a feature merges its entries in.
 */
export type Asks<Name extends keyof Requests> = Requests[Name] extends { asks: infer Fields } ? Fields : never;
/**
 * Looks up the reply in the same way, and independently of `Asks`: for the example it is `Diary`,
 * and an entry that declares `gets` alone still has a usable type here while its `Asks` is
 * `never`. Both are types and vanish at run time. Unlike an entry of `commands`, which holds a
 * schema that `read` can decode with, an entry of `Requests` leaves nothing behind that could
 * check a value when it arrives.
 */
export type Gets<Name extends keyof Requests> = Requests[Name] extends { gets: infer Fields } ? Fields : never;

/** Whether a number off the wire is a command at all. */
export const isCommand = (code: number): code is Command => code in commands;

/** The body to ask with. */
export const encodeRequest = <C extends Command>(cmd: C, fields?: RequestFields<C>) => write(commands[cmd][0], fields);

/** What was asked; throws when the body is broken. */
export const decodeRequest = <C extends Command>(cmd: C, body: Uint8Array) =>
  read(commands[cmd][0], body) as Request<C>;

/** The body to answer with, or to push. */
export const encodeAnswer = <C extends Command>(cmd: C, fields?: AnswerFields<C>) => write(commands[cmd][1], fields);

/** What was answered or pushed; throws when the body is broken. */
export const decodeAnswer = <C extends Command>(cmd: C, body: Uint8Array) => read(commands[cmd][1], body) as Answer<C>;

/** The fields that a message carries, or a plain record. Those that were not sent are left out; lists never are. */
export const carried = (record: object): [string, unknown][] =>
  Object.entries(record).filter(([name]) => !name.startsWith('$'));

/**
 * The common end of `encodeRequest` and `encodeAnswer`, which differ in the place of the pair they
 * pass: 0 or 1. The types are loose here because the schema is known only at run time; the exact
 * check of the fields has already been made by the signatures of those two callers, so new code
 * should go through them. The result is the body alone: the number of the command is not in it,
 * and whoever sends it has to carry that number along, since the bytes do not tell which schema
 * decodes them.
 */
function write(type: DescMessage | null, fields?: Record<string, unknown> | null) {
  // A null schema gives an array of length 0, whatever `fields` holds: for
  // `ClientCmd.GAME_LEAVE_ROOM`, place 0 is null, so the request is 0 bytes long. With a schema,
  // `create` first builds a real message, because `toBinary` needs one and not a plain object.
  // `fields` may be undefined, when the caller leaves it out, or null, which the types allow for
  // commands without a body; `??` turns both into an empty object, so `create` is not handed null.
  // Values such as 0, false or '' are not replaced, as they sit inside the object.
  return type ? toBinary(type, create(type, fields ?? {})) : new Uint8Array();
}

/**
 * The common end of `decodeRequest` and `decodeAnswer`. It returns a general message or null, and
 * those two cast it to the type of their command. The cast holds as long as both use the same
 * place of the pair: `decodeRequest` reads with `commands[cmd][0]` and casts to `Request`, which
 * is built from place 0 too. Nothing is caught on the way, so an exception from parsing or from
 * `checkPacket` goes straight to the caller, who gets no half-read message.
 */
function read(type: DescMessage | null, body: Uint8Array) {
  // Without a schema the body is not looked at: even if bytes came along, they are dropped and
  // cannot cause an exception. Null therefore means that the table names no message for this
  // direction, not that the body was empty. `decodeAnswer(ClientCmd.LANGUAGE_CODE, body)` is null
  // for any body. Once a null in the table is replaced by a schema, the bytes that were ignored so
  // far are parsed and checked, and can make the call throw.
  if (!type) return null;
  // Bytes that end in the middle of a field, or break the wire format otherwise, throw here. A
  // body of 0 bytes is valid: it gives a message in which no field was sent, not null. Field
  // numbers that the schema does not know are no error either; the library keeps them under
  // `$unknown`, one of the names with `$` that `carried` filters out.
  const message = fromBinary(type, body);
  // Comes after parsing because it needs the finished message, and before the return so that no
  // handler sees a message that it refuses. Its result is not used, so it can refuse one only by
  // throwing. It runs for requests and answers alike, since both are read here, but not in
  // `write`: what is sent meets this check when the other side decodes it with `read`.
  checkPacket(type, message);
  // This is the object that `fromBinary` built, not a plain record: besides its fields it has
  // `$typeName`, so code that lists its properties should go through `carried`.
  return message;
}
