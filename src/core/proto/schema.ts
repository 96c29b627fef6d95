/**
 * Every message of the schema: `LoginReq` is its type, `LoginReqSchema` what `create` takes.
 *
 * A field that was not sent reads as 0, false or '' but is no property of its own. So copy a message with `clone`:
 * a spread or `structuredClone` loses those values.
 */
export * from './gen/account_pb';
export * from './gen/activity_pb';
export * from './gen/arena_pb';
export * from './gen/bag_pb';
export * from './gen/boss_pb';
export * from './gen/cannon_pb';
export * from './gen/common_pb';
export * from './gen/envelope_pb';
export * from './gen/fishing_pb';
export * from './gen/login_pb';
export * from './gen/mail_pb';
export * from './gen/player_pb';
export * from './gen/room_pb';
export * from './gen/shop_pb';
export * from './gen/skill_pb';
export * from './gen/task_pb';
