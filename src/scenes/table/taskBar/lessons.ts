// Four tasks belong to the tour: with them, the player learns how to claim a reward.

import { PlayerData } from '#core/player/PlayerData';
import type { Node } from '#engine/node';
import { farewell } from '#features/guide/GameSceneGuide';
import { guideEventClose, guideEventTrigger } from '#features/guide/guideEvents';

/**
 * Steps of the tour for each task: one asks the player to claim the reward, the other is open while the reward
 * flies.
 */
const STEPS: Readonly<Record<string, readonly [invites: number, flies: number]>> = {
  XS_10001: [6, 7],
  XS_10002: [10, 11],
  XS_10003: [16, 17],
  XS_10004: [19, 20],
};
const LAST_LESSON = 'XS_10004';
/** Who gets an ordinary task before this step of the tour has skipped the first lessons. */
const FIRST_LEARNT = 10;
/** The step at which the tour goes on for him. */
const SKIPPED_TO = 22;
/** Stands for the step of a player who has the whole tour behind him. */
const OVER = -1;

export const isLesson = (taskId: string) => taskId in STEPS;

function open(id: number, goFunc = () => {}, highlightNode?: Node) {
  if (PlayerData.checkGuideById(id)) guideEventTrigger({ id, goFunc, highlightNode });
}

export const lessons = {
  areOver: () => PlayerData.getGuideId() === OVER,

  skip() {
    const step = PlayerData.getGuideId();
    if (step !== OVER && step < FIRST_LEARNT) PlayerData.setGuideData({ id: SKIPPED_TO });
  },

  /** The task is done: shows the player where to tap. */
  invite(taskId: string, bar: Node, claim: () => void) {
    const [invites] = STEPS[taskId] ?? [];
    if (invites) open(invites, claim, bar);
  },

  claimed(taskId: string) {
    const [invites, flies] = STEPS[taskId] ?? [];
    if (!invites || !flies) return;
    guideEventClose(invites);
    open(flies);
  },

  landed(taskId: string) {
    const [, flies] = STEPS[taskId] ?? [];
    if (!flies) return;
    guideEventClose(flies);
    if (taskId === LAST_LESSON) farewell();
  },
};
