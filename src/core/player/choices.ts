// Small things that this device remembers about its players; some only until the day is over.

import { platform } from '#engine/platform';
import { StorageKeys } from '../base/StorageKeys';
import { stored } from '../base/stored';
import { account } from './account';

// the names under which this device keeps them
const SKILL_TIPS = 'skillNoTips';
const ROOM_SERVER = 'rightStartId';
const ROOM_TYPES = 'recordGameInfo';

/** The date: a weekday would come again. */
const today = () => new Date(platform.now()).toLocaleDateString('sv');

/** The room type that each player entered last, by user id. */
const roomTypes = () => stored<Record<string, number>>(ROOM_TYPES, {});

export function recordGameInfo(roomType: number) {
  platform.storage.setItem(ROOM_TYPES, JSON.stringify({ ...roomTypes(), [account.userId]: roomType }));
}

/** Null when this player has never entered a room here. Spare: nothing uses it at present. */
export const getGameInfoRecord = () => roomTypes()[account.userId] ?? null;

export class Choices {
  private skillAutoFire?: string;

  /** Whether the player has said today that he need not be asked before a skill costs diamonds. */
  getSkillNoTips() {
    return platform.storage.getItem(SKILL_TIPS) === `${today()},${account.userId}`;
  }
  setSkillNoTips(isQuiet: boolean) {
    platform.storage.setItem(SKILL_TIPS, isQuiet ? `${today()},${account.userId}` : 'no');
  }

  /** The server of the room that this player entered last today, or -1. */
  getRightStartId() {
    const [server, day, user] = (platform.storage.getItem(ROOM_SERVER) || '').split(',');
    return day === today() && user === String(account.userId) ? Number(server) : -1;
  }
  setRightStartId(server: number) {
    platform.storage.setItem(ROOM_SERVER, [server, today(), account.userId].join(','));
  }

  /** Whether a lock fires by itself: "on" or "off", as the player has chosen in the settings, unless `PauseFire` holds it. */
  getSkillAutoFire() {
    this.skillAutoFire ??= platform.storage.getItem(StorageKeys.SKILL_AUTO_FIRE) || 'on';
    return this.skillAutoFire;
  }
  setSkillAutoFire(use: string) {
    this.skillAutoFire = use;
  }

  /** Names, joined by ",". Spare: nothing uses it at present. */
  getSaveSendName = () => platform.storage.getItem(StorageKeys.SEND_NAME_LIST) ?? '';
  /** Spare: nothing uses it at present. */
  setSaveSendName = (names: string) => platform.storage.setItem(StorageKeys.SEND_NAME_LIST, names);
}
