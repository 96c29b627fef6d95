// How far the player's guides have come: the current step of the first tour, and the lists of finished small ones.

import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { ConstantVals } from '../base/ConstantVals';
import { StorageKeys } from '../base/StorageKeys';
import { account } from './account';

declare module '#engine/events' {
  interface Payloads {
    GUIDE_EVENT_ID: [step: number | string];
    /** The guides that are finished, joined by "|". */
    MODULE_EVENT_ID: [ids: string];
    TRIGGER_GUIDE_EVENT_ID: [ids: number | string];
  }
}

/** In place of a step, or of a list: all is finished. */
export const FINISHED = -1;
/** The first steps run by themselves; the tour proper begins here. */
const FIRST_STEP = 3;

export const guide = {
  getGuideData: () => account.guide,

  /** The step is told to those who upload it, and remembered on this device. */
  setGuideData(record: { id: number | string }) {
    account.guide = record;
    bus.emit(ConstantVals.GUIDE_EVENT_ID, record.id);
    remember(StorageKeys.LOCAL_GUIDE_ID, record.id);
  },

  getGuideId: () => Number.parseInt(String(account.guide?.id ?? FINISHED), 10),

  /** Whether that step of the tour is due. */
  checkGuideById(step: number) {
    if (step < FIRST_STEP) return true;
    if (!account.guide) return step === FIRST_STEP;
    const id = guide.getGuideId();
    if (id === FINISHED) return false;
    return step === id || (step === FIRST_STEP && id < FIRST_STEP);
  },

  /** Spare: nothing uses it at present. */
  getModuleData: () => account.moduleData,
  setModuleData(ids: string) {
    account.moduleData = ids;
    bus.emit(ConstantVals.MODULE_EVENT_ID, ids);
    remember(StorageKeys.LOCAL_MODULE_ID, ids);
  },
  addModuleData: (id: number | string) => add(id, account.moduleData, guide.setModuleData),
  /** Whether that guide has not been shown yet. */
  checkModuleGuideById: (id: number | string) => isDue(id, account.moduleData),

  /** Spare: nothing uses it at present. */
  getTriggerData: () => account.triggerData,
  setTriggerData(ids: string | number) {
    account.triggerData = String(ids);
    bus.emit(ConstantVals.TRIGGER_GUIDE_EVENT_ID, ids);
    remember(StorageKeys.LOCAL_TRIGGER_ID, ids);
  },
  addTriggerData: (id: number | string) => add(id, account.triggerData, guide.setTriggerData),
  checkTriggerGuideById: (id: number | string) => isDue(id, account.triggerData),

  /** 1 for a step of the tour, 2 for a feature's guide, 3 for one that something sets off. */
  checkGuideTypeById(id: number) {
    if (id > 0 && id < 10_000) return 1;
    if (id >= 10_000 && id < 19_999) return 2;
    if (id >= 20_000 && id < 29_999) return 3;
    return undefined;
  },
};

const remember = (key: string, value: number | string) =>
  platform.storage.setItem(`${key}${account.userId}`, String(value));

const includes = (list: string, id: number | string) => list.split('|').includes(String(id));

const isDue = (id: number | string, list: string) => !includes(list, FINISHED) && !includes(list, id);

function add(id: number | string, list: string, set: (ids: string) => void) {
  if (!list) set(String(id));
  else if (!includes(list, id)) set(`${list}|${id}`);
}
