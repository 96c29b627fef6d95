// How far each player has come in the tour, and which guides of windows and controls he has seen.
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../core/feature';
import { Refusal } from '../core/refusal';
import { guidesOf, OVER } from '../core/tour';

/** What the client calls them. */
const KINDS = { 1: 'step', 2: 'modules', 3: 'triggers' } as const;

export default feature({
  commands: {
    [ClientCmd.USER_CHANGE_GUIDE]: ({ player, world, body: { guideType, guideInfo } }) => {
      const kind = KINDS[guideType as keyof typeof KINDS];
      if (!kind || !/^[-\d|]{0,400}$/.test(guideInfo)) throw new Refusal('common_serverError');
      const guides = guidesOf(player, world);
      if (guides[kind] !== OVER) guides[kind] = guideInfo;
      return undefined;
    },
  },
});
