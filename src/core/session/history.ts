// The logins that this device remembers, newest first. No password is among them: an account that has one is opened again
// by what the server gave in its place. Lists of older versions have some: they move to where they are protected.

import { browserStorage, platform } from '#engine/platform';
import { Language } from '../base/Language';
import { StorageKeys } from '../base/StorageKeys';
import { stored } from '../base/stored';
import { GameUtil } from '../player/GameUtil';
import { tellPlayer } from '../popups/messageBox';

export interface LoginHistoryEntry {
  nickName: string;
  machineId: string;
  userId: string;
  /** The address of his own picture; "0" for none. Lists of older versions lack it. */
  faceIcon?: string;
  /** A `LoginType`, as text. */
  loginType: string;
  /** The name that it logs in with. */
  account: string | null;
  /** The outside channel that says who plays; without one, the app's own does. */
  channel?: string;
  /** Opens the account again, from this device only. */
  loginToken?: string;
  /** Only in lists of older versions, until it has moved. */
  pwd?: string | null;
}

const MOST_LOGINS = 10;

const onDisk = () => stored<LoginHistoryEntry[]>(StorageKeys.HISTORY_RECORD, []);

/** Reads the list and shows it to the rest of the game; one that cannot be read counts as none. */
export function readHistory() {
  const entries = onDisk();
  if (entries.some(({ pwd }) => pwd)) void protectPasswords(entries);
  return (GameUtil.instance.historyLoginItem = entries);
}

function writeHistory(entries: LoginHistoryEntry[]) {
  platform.storage.setItem(StorageKeys.HISTORY_RECORD, JSON.stringify(entries));
  GameUtil.instance.historyLoginItem = entries;
}

/** Whether the next page will know them, too: some browsers keep nothing. */
export const areKept = () =>
  browserStorage('localStorage').getItem(StorageKeys.HISTORY_RECORD) ===
  platform.storage.getItem(StorageKeys.HISTORY_RECORD);

// ── passwords of older lists ──

const passwordOf = (userId: string) => `password of ${userId}`;

/** Where the browser protects nothing, they stay as they are: nobody loses his way in. */
async function protectPasswords(entries: readonly LoginHistoryEntry[]) {
  try {
    for (const { userId, pwd } of entries) if (pwd) await platform.secrets.keep(passwordOf(userId), pwd);
    writeHistory(onDisk().map(({ pwd: _, ...entry }) => entry));
  } catch (error) {
    console.warn('Passwords of an older version cannot be protected here', error);
  }
}

/** What an older version has kept for this login; nothing once it has been used. */
export const oldPassword = async ({ userId, pwd }: LoginHistoryEntry) =>
  pwd || platform.secrets.read(passwordOf(userId)).catch(() => undefined);

const forgetPassword = (userId: string) => void platform.secrets.forget(passwordOf(userId)).catch(() => {});

// ── changes ──

/** Puts a login first, in the way in which it has just worked: a visitor's account may have got a password meanwhile. */
export function remember(login: LoginHistoryEntry) {
  const entries = readHistory();
  const known = entries.find((entry) => entry.userId === login.userId);
  writeHistory([login, ...entries.filter((entry) => entry !== known)]);
  forgetPassword(login.userId);
}

/** Changes what this device remembers of the accounts that are meant. */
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
  forgetPassword(String(userId));
}
