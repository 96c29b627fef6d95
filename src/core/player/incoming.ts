// Each packet passes here first: what it says about the player is in place before anybody handles it.

import { bus } from '#engine/events';
import { guarded } from '#engine/frame';
import { ConstantVals } from '../base/ConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import { type Answer, type Command, decodeAnswer } from '../proto/messages';
import { account, enterAccount, PROPERTIES } from './account';
import { items } from './items';
import { properties } from './properties';
import { redPoints } from './redPoints';

declare module '#engine/events' {
  interface Payloads {
    TREASURE_UPDATE_NOTIFY: [change: Answer<ClientCmd.TREASURE_UPDATE_NOTIFY>];
  }
}

/** Commands whose last message is kept for those who come later. */
const kept = new Set<Command>();

export const messages = {
  /** From now on keeps the last message of a command; `clear` forgets the one kept so far. */
  registerData(cmd: Command, clear = false) {
    kept.add(cmd);
    if (clear) account.messages.delete(cmd);
  },

  getDataByCmd: <C extends Command>(cmd: C) => (account.messages.get(cmd) ?? null) as Answer<C> | null,
};

/** These tell about other players, or are taken over by whoever shows the purchase. */
const NOT_OURS: readonly Command[] = [ClientCmd.GAME_SIT_DOWN_OTHER, ClientCmd.HALL_MALL_PAY_SUCCESS];

/** At a table, balances follow the table's own messages. */
const NOT_AT_TABLE: readonly Command[] = [
  ClientCmd.WEB_TASK_REWARDS,
  ClientCmd.SEVEN_SIGN_RECV,
  ClientCmd.ACTIVITY_ONLY_INFO,
  ClientCmd.ACTIVITY_ONLY_REWARD,
  ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET,
];

/** Throws when the body is broken. */
export function receiveData(cmd: Command, body: Uint8Array, atTable = false) {
  const message = decodeAnswer(cmd, body);
  if (!message) return;
  if (isOf(ClientCmd.GAME_LOGIN_LGOIN_SERVER, cmd, message) && message.user) {
    const { user } = message;
    enterAccount(user.userId);
    if (Object.hasOwn(user, 'userScore')) account.data.score = user.userScore;
  }
  if (kept.has(cmd)) account.messages.set(cmd, message);
  if (isOf(ClientCmd.REDPOINT_ONLINE_SYNC, cmd, message)) redPoints.initRedPoint(message);
  if (isOf(ClientCmd.REDPOINT_REFRESH, cmd, message)) redPoints.refreshRedPoint(message);
  if (NOT_OURS.includes(cmd) || (atTable && NOT_AT_TABLE.includes(cmd))) return;
  // before the change is taken over: who hears of it can still see the former balance
  if (isOf(ClientCmd.TREASURE_UPDATE_NOTIFY, cmd, message)) {
    guarded(() => bus.emit(ConstantVals.TREASURE_UPDATE_NOTIFY, message));
  }
  if (isOf(ClientCmd.USER_PROFILE_DISPLAY, cmd, message)) takeProfile(message);
  else properties.decode(message);
}

const isOf = <C extends Command>(wanted: C, cmd: Command, message: unknown): message is Answer<C> => cmd === wanted;

/** The profile is complete: what it does not name is 0. */
function takeProfile(profile: Answer<ClientCmd.USER_PROFILE_DISPLAY>) {
  const { userScore, item, channelItem, countedAt, curLevelExp } = profile;
  items.initItem({ score: userScore, item, channelItem, countedAt });
  const names = Object.keys(PROPERTIES).filter((name) => name in profile);
  const told = Object.fromEntries(names.map((name) => [name, profile[name as never]]));
  const { curLevel, curExp } = curLevelExp ?? {};
  properties.refresh({ ...told, ...(curLevelExp && { curLevel, curExp }) });
}
