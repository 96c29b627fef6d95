// What a player is told about himself: red marks on buttons, pop-ups that greet him in the hall, flags of his profile. Each
// feature names its own, in `notices`.
import { dayOf } from '#core/base/days';
import { StateIdEnum } from '#core/proto/enums';
import { RedPointID, type RedPointType } from '#core/proto/RedPointID';
import type { Player } from './player';
import type { World } from './world';

type Tell<T> = (player: Player, world: World) => T;

export interface Notices {
  /**
   * Whether a red mark is lit: only where something waits for the player, is new to him or would be lost, not for whatever is for
   * sale. A list of new things lights it when it isn't empty, and is sent along.
   */
  readonly marks?: { readonly [id in RedPointID]?: Tell<boolean | readonly number[]> };
  /** A client tells that the player has looked at what a mark was lit for, or at one thing of its list. */
  readonly seen?: { readonly [id in RedPointID]?: (player: Player, thing: string) => void };
  /** Whether a pop-up is due when the player comes into the hall. */
  readonly greetings?: { readonly [state in StateIdEnum]?: Tell<boolean> };
  /** Whether a flag of the profile is raised. A text raises it, too, and is sent along. */
  readonly flags?: { readonly [name in keyof typeof RedPointType]?: Tell<boolean | string> };
}

const idsOf = <T extends number>(names: object) => Object.values(names).filter((id): id is T => typeof id === 'number');

function markOf(player: Player, world: World, id: RedPointID) {
  const told = world.features.flatMap<boolean | number>(
    ({ notices }) => notices?.marks?.[id]?.(player, world) ?? false,
  );
  const news = told.filter((one) => typeof one === 'number');
  const para = news.length ? JSON.stringify(news.map((paraValue) => ({ paraValue }))) : '';
  return { id, show: news.length > 0 || told.includes(true), para };
}

/** The mail's mark is worked out last: while the others are, features may notice that a day is over, and send letters. */
const MARKS = [...idsOf<RedPointID>(RedPointID).filter((id) => id !== RedPointID.RP_Email), RedPointID.RP_Email];

export const marksOf = (player: Player, world: World) => MARKS.map((id) => markOf(player, world, id));

/** On his first day, a newcomer sees no pop-ups in the hall except his gift: he should get to a table undisturbed. */
export const isFirstDay = (player: Player, world: World) => dayOf(player.saved.created) === dayOf(world.now());

export const greetingsOf = (player: Player, world: World) =>
  idsOf<StateIdEnum>(StateIdEnum).map((stateId) => ({
    stateId,
    showFlag: world.features.some(({ notices }) => notices?.greetings?.[stateId]?.(player, world)),
  }));

export const flagsOf = (player: Player, world: World) =>
  world.features.flatMap(({ notices }) =>
    Object.entries(notices?.flags ?? {}).map(([type, tell]) => {
      const told = tell?.(player, world) ?? false;
      return { type, red: told !== false, ext: typeof told === 'string' ? told : '' };
    }),
  );
