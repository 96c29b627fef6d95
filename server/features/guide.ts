// How far each player has come in the tour, and which guides of windows and controls he has seen.
import { ClientCmd } from '../../src/core/proto/ClientCmd';
import { feature } from '../core/feature';
import type { Player } from '../core/player';
import { Refusal } from '../core/refusal';
import type { World } from '../core/world';

interface Guides {
  step: string;
  modules: string;
  triggers: string;
}

const OVER = '-1';
/** The last lesson lies behind him. */
const THROUGH = 22;
const NEW: Guides = { step: '1', modules: '', triggers: '' };
const TOURED: Guides = { step: OVER, modules: OVER, triggers: OVER };

export const guidesOf = (player: Player, { options }: World) =>
  player.keep<Guides>('tour', () => ({ ...(options.toured ? TOURED : NEW) }));

/** Whether he has come to that step of the tour, or has it behind him. */
export function hasReached(player: Player, from: number, world: World) {
  const { step } = guidesOf(player, world);
  return step === OVER || Number(step) >= from;
}

export const isThroughLessons = (player: Player, world: World) => hasReached(player, THROUGH, world);

/** What the client calls them. */
const KINDS = { 1: 'step', 2: 'modules', 3: 'triggers' } as const;

export default feature({
  commands: {
    [ClientCmd.USER_CHANGE_GUIDE]: ({ player, world, body: { guideType, guideInfo } }) => {
      const kind = KINDS[guideType as keyof typeof KINDS];
      if (!kind || !/^[-\d|]{0,400}$/.test(guideInfo)) throw new Refusal('common_serverError');
      const guides = guidesOf(player, world);
      if (guides[kind] !== OVER) guides[kind] = guideInfo;
      player.touch();
      return undefined;
    },
  },
});
