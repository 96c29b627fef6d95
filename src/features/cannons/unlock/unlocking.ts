// Unlocking the next cannon. The request says which, and at what price; and nothing is bought until the server has told how the
// last purchase ended.

import { ask } from '../../../core/net/requests';
import { PlayerData } from '../../../core/player/PlayerData';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import { platform } from '../../../engine/platform';

export type Ladder = Answer<ClientCmd.GAMESERVER_UNLOCK_CANNON_LIST>;
export type Step = Ladder['items'][number];

/** Milliseconds after an unlocking in which a touch is still meant for the cannon that has just come. */
const CELEBRATION = 1500;

/** The state of the step that comes next; those before it are taken. */
const NEXT = 1;

export const isNext = ({ status }: Step) => status === NEXT;

export const canPay = ({ costDiamond }: Step) => PlayerData.getDiamond() >= costDiamond;

/** The cannon that has been asked for, until a later list tells whether the player has it. */
let wanted = 0;
let celebratedUntil = 0;

/** Nothing can be bought now. */
export const isBusy = () => !!wanted || platform.ticks() < celebratedUntil;

/** At a new table nothing is on its way: what comes first is the list. */
export function forgetWanted() {
  wanted = 0;
}

/** Asks for the ladder as it is now. */
export async function learnSteps() {
  const about = wanted;
  const ladder = await ask(ClientCmd.GAMESERVER_UNLOCK_CANNON_LIST);
  if (!ladder || !about || about !== wanted) return;
  wanted = 0;
  const isOpen = ladder.items.some((step) => isNext(step) && step.num === about);
  if (!isOpen) know(about); // the answer was lost, the cannon is his
}

/** Buys that step, at the price that the player has seen. */
export async function unlock({ num, costDiamond }: Step) {
  if (isBusy() || num <= PlayerData.getUnLockedCannon()) return learnSteps();
  wanted = num;
  const answer = await ask(ClientCmd.GAMESERVER_UNLOCK_CANNON, { cannon: num, costDiamond });
  if (!answer) return learnSteps();
  celebratedUntil = platform.ticks() + CELEBRATION;
  know(answer.cannon);
}

/** Who has left the table before the answer has his cannon, too. */
function know(cannon: number) {
  if (cannon > PlayerData.getUnLockedCannon()) PlayerData.decode({ unlockedCannon: cannon });
}
