// Unlocks the next cannon. The request names the cannon and its price, and there is never more than one on its way: a second
// one could buy a cannon that the player has not seen.

import { ConstantVals } from '#core/base/ConstantVals';
import { ask } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';

export type Ladder = Answer<ClientCmd.GAMESERVER_UNLOCK_CANNON_LIST>;
export type Step = Ladder['items'][number];

/** A touch within so many milliseconds after an unlocking was meant for that cannon, and buys nothing. */
const CELEBRATION = 1500;

/** The status of the next step on the ladder. */
const NEXT = 1;

export const isNext = ({ status }: Step) => status === NEXT;

export const canPay = ({ costDiamond }: Step) => PlayerData.getDiamond() >= costDiamond;

/**
 * The cannon that has been asked for, or 0. It is kept until the server has answered, or until the ladder tells whether the
 * player has it.
 */
let wanted = 0;
let celebratedUntil = 0;

/** Whether nothing can be bought now. */
export const isBusy = () => !!wanted || platform.ticks() < celebratedUntil;

/** Forgets the request of an earlier table: the ladder is asked for first anyway. */
export function forgetWanted() {
  wanted = 0;
}

/** Asks for the ladder. It also tells how a request has ended whose answer was lost. */
export async function learnSteps() {
  const about = wanted;
  const ladder = await ask(ClientCmd.GAMESERVER_UNLOCK_CANNON_LIST);
  if (!ladder || !about || about !== wanted) return;
  wanted = 0;
  const isOpen = ladder.items.some((step) => isNext(step) && step.num === about);
  if (!isOpen) know(about); // the cannon isn't offered any more: the player has it
}

/** Buys a step at the price that the player has seen. */
export async function unlock({ num, costDiamond, winGold }: Step) {
  if (isBusy() || num <= PlayerData.getUnLockedCannon()) return learnSteps();
  wanted = num;
  const done = ({ cannon }: Answer<ClientCmd.GAMESERVER_UNLOCK_CANNON>) => {
    know(cannon);
    bus.emit(ConstantVals.COLLECT_GOLD_ACT, winGold, false);
  };
  const answer = await ask(ClientCmd.GAMESERVER_UNLOCK_CANNON, { cannon: num, costDiamond }, { done });
  if (!answer) return learnSteps();
  celebratedUntil = platform.ticks() + CELEBRATION;
}

/** Notes that the player has that cannon. When an answer comes late, he may have a greater one already. */
function know(cannon: number) {
  if (cannon > PlayerData.getUnLockedCannon()) PlayerData.decode({ unlockedCannon: cannon });
}
