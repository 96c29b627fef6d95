// How far each player has come in the tour for newcomers, and which guides of windows and controls he has seen.
import type { Player } from './player';
import type { World } from './world';

interface Guides {
  step: string;
  modules: string;
  triggers: string;
}

/** In place of a step or a list: he needs no more of them. */
export const OVER = '-1';
/** The first step after the last lesson. */
const THROUGH = 22;
const NEW: Guides = { step: '1', modules: '', triggers: '' };
const TOURED: Guides = { step: OVER, modules: OVER, triggers: OVER };

export const guidesOf = (player: Player, { options }: World) =>
  player.keep<Guides>('tour', () => ({ ...(options.toured ? TOURED : NEW) }));

/** Whether he is at that step of the tour, or beyond it. */
export function hasReached(player: Player, from: number, world: World) {
  const { step } = guidesOf(player, world);
  return step === OVER || Number(step) >= from;
}

export const isThroughLessons = (player: Player, world: World) => hasReached(player, THROUGH, world);
