// An activity: prizes that are claimed stage by stage. A feature that has some exports them as `activities` from the file of
// that name in its folder; `claims.ts` finds them there, lists them to clients, hands out their prizes, and remembers what has
// been claimed.
import { Status } from '#core/base/status';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { AnswerFields } from '#core/proto/messages';
import type { RedPointID } from '#core/proto/RedPointID';
import type { Player } from '../../core/player';
import type { Language } from '../../core/refusal';
import type { World } from '../../core/world';
import type { Items } from '../../tables/amounts';
import type { claimTask } from '../tasks';

/** Something that can be claimed once. */
export interface Prize {
  readonly stage: number;
  /** What a claim has to name besides the stage. */
  readonly str?: string;
  readonly items: Items;
  /** Its time has come. */
  readonly isReached: boolean;
}

export interface Activity {
  /** Which page clients show it on; also its id. */
  readonly type: number;
  /** Which window lists it: the board of all activities, or one of a feature. */
  readonly place: string;
  /** Lit while there is something to claim. */
  readonly mark?: RedPointID;
  /** What has to be bought for a part of the prizes: each once. */
  readonly products?: readonly string[];
  /** What its tab says. */
  readonly name?: string;
  /** Numbers its rounds; what has been claimed is forgotten when a new one begins. */
  readonly round?: (now: number, player: Player) => number;
  readonly prizes: (player: Player, world: World) => readonly Prize[];
  /** Hands out a prize, for activities whose claims are kept elsewhere. */
  readonly claim?: (player: Player, prize: string, world: World) => ReturnType<typeof claimTask>;
  /** What its page shows. */
  readonly page: (
    player: Player,
    statusOf: (prize: Prize) => Status,
    world: World,
    language: Language,
  ) => AnswerFields<typeof ClientCmd.ACTIVITY_ONLY_INFO>;
}

/** When a player got each of the products that activities sell. */
export const boughtAt = (player: Player) => player.keep<Record<string, number>>('activityPacks', () => ({}));

/** What claims and their records call a prize. */
export const nameOf = ({ stage, str = '' }: Pick<Prize, 'stage' | 'str'>) => `${stage}|${str}`;

/** Names of the prizes that he has claimed in a round. */
export const claimedIn = (player: Player, type: number, round: number) =>
  player.during(`activity${type}`, round, () => ({ claimed: [] as string[] })).claimed;

/** How a prize stands, given the names of those that he has claimed. */
export function statusOf(prize: Prize, claimed: readonly string[]) {
  if (claimed.includes(nameOf(prize))) return Status.claimed;
  return prize.isReached ? Status.ready : Status.ahead;
}

/** What he has reached and not claimed. */
export const unclaimed = <P extends Prize>(prizes: readonly P[], claimed: readonly string[]) =>
  prizes.filter((prize) => statusOf(prize, claimed) === Status.ready);
