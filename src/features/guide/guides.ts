// How far the player has come in the tutorial: kept on the device and by the server, and brought together at each login.

import { ConstantVals } from '../../core/base/ConstantVals';
import { ask } from '../../core/net/requests';
import { PlayerData } from '../../core/player/PlayerData';
import { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';
import { platform } from '../../engine/platform';

/** What the server calls the current step, the guides of features that are done, and those that something set off. */
const STEP = 1;
const FEATURES = 2;
const TRIGGERS = 3;

/** The step when the tutorial is over. */
const OVER = -1;

/** What the server knows already, so that it isn't told twice. */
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

/** Takes the further progress of both sides, and tells the server what it did not know. */
export function mergeGuides(server: Progress) {
  queue = [];
  const { LOCAL_GUIDE_ID, LOCAL_MODULE_ID, LOCAL_TRIGGER_ID } = ConstantVals;
  mergeStep(stored(LOCAL_GUIDE_ID), Number(server.newPlayerGuide));
  mergeList(FEATURES, stored(LOCAL_MODULE_ID), server.moduleGuideInfo, (list) => PlayerData.setModuleData(list));
  mergeList(TRIGGERS, stored(LOCAL_TRIGGER_ID), server.touchGuideInfo, (list) => PlayerData.setTriggerData(list));
}

const stored = (key: string) => platform.storage.getItem(key + PlayerData.userId);

function mergeStep(here: string | null, there: number) {
  const steps = [there, Number(here ?? there)];
  const step = steps.includes(OVER) ? OVER : Math.max(...steps);
  told[STEP] = String(step);
  PlayerData.setGuideData({ id: step });
  if (step !== there) upload(STEP, String(step));
}

function mergeList(guideType: number, here: string | null, there: string, keep: (list: string) => void) {
  const list = here === null ? there : [...new Set([...here.split('|'), ...there.split('|')])].join('|');
  told[guideType] = list;
  keep(list);
  if (list !== there) upload(guideType, list);
}
