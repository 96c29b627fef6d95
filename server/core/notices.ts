// What a player is told about himself: red marks on buttons, pop-ups that greet him in the hall, flags of his profile. Each
// feature names its own, in `notices`.
import { dayOf } from '../../src/core/base/days';
import { ClientCmd } from '../../src/core/proto/ClientCmd';
import { StateIdEnum } from '../../src/core/proto/enums';
import { RedPointID, type RedPointType } from '../../src/core/proto/RedPointID';
import type { Player } from './player';
import type { World } from './world';

type Tell<T> = (player: Player, world: World) => T;

export interface Notices {
  /** Whether a red mark is lit. A list of what is new lights it, too, and stands beside it. */
  readonly marks?: { readonly [id in RedPointID]?: Tell<boolean | readonly number[]> };
  /** Whether a pop-up is due when the player comes into the hall. */
  readonly greetings?: { readonly [state in StateIdEnum]?: Tell<boolean> };
  /** A flag of the profile; a text raises it and stands beside it. */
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

/** Letters come last: some of the others only notice now that a day is over, and send one. */
const MARKS = [...idsOf<RedPointID>(RedPointID).filter((id) => id !== RedPointID.RP_Email), RedPointID.RP_Email];

export const marksOf = (player: Player, world: World) => MARKS.map((id) => markOf(player, world, id));

/** Then nothing greets him but his gift: a newcomer finds his way to a table undisturbed. */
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

/** Tells a player who is here that a red mark may have changed. */
export function refreshMark(player: Player, world: World, id?: RedPointID) {
  if (!id) return;
  world.sessionOf(player)?.push(ClientCmd.REDPOINT_REFRESH, { id, redpoint: markOf(player, world, id) });
}
