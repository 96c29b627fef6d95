// Stores how far the player has come in the guide, on the device and on the server, and merges both at each login.

import { StorageKeys } from '#core/base/StorageKeys';
import { ask } from '#core/net/requests';
import { FINISHED } from '#core/player/guide';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { platform } from '#engine/platform';

// the numbers by which the server stores each part of the progress
/** The step of the tour. */
const STEP = 1;
/** The windows that have been explained. */
const FEATURES = 2;
/** The hints that have been shown. */
const TRIGGERS = 3;

/** What the server has stored already, so that nothing is sent twice. */
const told: Record<number, string> = {};

// ── telling the server: one at a time, steps first ──

let queue: { guideType: number; guideInfo: string }[] = [];
let sending = false;

function upload(guideType: number, guideInfo: string) {
  told[guideType] = guideInfo;
  queue.push({ guideType, guideInfo });
  queue.sort((a, b) => a.guideType - b.guideType);
  void sendAll();
}

async function sendAll() {
  if (sending) return;
  sending = true;
  for (let next = queue.shift(); next; next = queue.shift()) await ask(ClientCmd.USER_CHANGE_GUIDE, next);
  sending = false;
}

const onChange = (guideType: number) => (progress: number | string) => {
  if (String(progress) !== told[guideType]) upload(guideType, String(progress));
};

export const guideEvent = onChange(STEP);
export const moduleEvent = onChange(FEATURES);
export const triggerEvent = onChange(TRIGGERS);

// ── at a login ──

type Progress = Pick<
  Answer<ClientCmd.GAME_LOGIN_LGOIN_SERVER>,
  'newPlayerGuide' | 'moduleGuideInfo' | 'touchGuideInfo'
>;

/** Takes the progress of the device or of the server, whichever is further, and sends the server the lists of the device. */
export function mergeGuides(server: Progress) {
  queue = [];
  const { LOCAL_GUIDE_ID, LOCAL_MODULE_ID, LOCAL_TRIGGER_ID } = StorageKeys;
  mergeStep(stored(LOCAL_GUIDE_ID), Number(server.newPlayerGuide));
  mergeList(FEATURES, stored(LOCAL_MODULE_ID), server.moduleGuideInfo, (list) => PlayerData.setModuleData(list));
  mergeList(TRIGGERS, stored(LOCAL_TRIGGER_ID), server.touchGuideInfo, (list) => PlayerData.setTriggerData(list));
}

const stored = (key: string) => platform.storage.getItem(key + PlayerData.userId);

function mergeStep(here: string | null, there: number) {
  const steps = [there, Number(here ?? there)];
  const step = steps.includes(FINISHED) ? FINISHED : Math.max(...steps);
  told[STEP] = String(step);
  PlayerData.setGuideData({ id: step });
  if (step !== there) upload(STEP, String(step));
}

function mergeList(guideType: number, here: string | null, there: string, keep: (list: string) => void) {
  const list = here === null ? there : [...new Set([...here.split('|'), ...there.split('|')])].join('|');
  told[guideType] = guideType === TRIGGERS && here !== null ? here : list; // a longer list of hints is told by itself, too
  keep(list);
  if (here !== null) upload(guideType, list);
}
