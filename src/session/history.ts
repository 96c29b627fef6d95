// The logins that this device remembers, newest first. No password is among them: an account that has one is opened again
// by what the server gave in its place.

import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { stored } from '../base/stored';
import { platform } from '../engine/platform';
import { GameUtil } from '../player/GameUtil';
import { tellPlayer } from '../popups/messageBox';

export interface LoginHistoryEntry {
  nickName: string;
  machineId: string;
  userId: string;
  /** "1" name and password, "4" this device, "5" an outside channel. */
  loginType: string;
  /** The name that it logs in with. */
  account: string | null;
  /** Opens the account again, from this device only. */
  loginToken?: string;
  /** Only in lists of older versions; good for one more login. */
  pwd?: string | null;
}

const MOST_LOGINS = 10;

/** Reads the list and shows it to the rest of the game; one that cannot be read counts as none. */
export function readHistory() {
  return (GameUtil.instance.historyLoginItem = stored<LoginHistoryEntry[]>(ConstantVals.HISTORY_RECORD, []));
}

function writeHistory(entries: LoginHistoryEntry[]) {
  const kept = entries.map(({ pwd: _, ...entry }) => entry);
  platform.storage.setItem(ConstantVals.HISTORY_RECORD, JSON.stringify(kept));
  GameUtil.instance.historyLoginItem = kept;
}

/** Puts a login first, in the way in which it has just worked: a visitor's account may have got a password meanwhile. */
export function remember(login: LoginHistoryEntry) {
  const entries = readHistory();
  const known = entries.find((entry) => entry.userId === login.userId);
  writeHistory([login, ...entries.filter((entry) => entry !== known)]);
}

/** Those logins open with something else from now on. */
export function changeLogins(areMeant: (entry: LoginHistoryEntry) => boolean, changes: Partial<LoginHistoryEntry>) {
  writeHistory(readHistory().map((entry) => (areMeant(entry) ? { ...entry, ...changes } : entry)));
}

/** Whether there is room for another account; if not, the player is told. */
export function checkLoginRecord() {
  const free = readHistory().length < MOST_LOGINS;
  if (!free) tellPlayer(Language.lang('account_limit'));
  return free;
}

export function deleteLoginRecord(userId: number | string) {
  writeHistory(readHistory().filter((entry) => entry.userId !== String(userId)));
}
