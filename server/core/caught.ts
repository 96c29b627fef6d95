// What a hit has caught, as the table is told and as features hear of it.
import type { ScoreType } from '#core/proto/enums';
import type { FishStateItem } from '#core/proto/schema';

/** What a fish pays. Numbers beside the total tell a prize game how it came about. */
export interface Prize extends Partial<Pick<FishStateItem, 'fishExtraMul' | 'fishDeadSubMuls' | 'addIntegral'>> {
  fishDeadMultiple: number;
  speMuls?: { mul: number; color: number }[];
}

export interface Caught {
  readonly state: Prize & {
    catchFishItem: { mainId: number; subId: number; fishType: number };
    scoreType: ScoreType;
    fishScore: number;
    /** Layers that are left. */
    curShield?: number;
    /** The things that its prize game shows. */
    dropItems?: Caught['loot'];
  };
  /** The things that fall from it. */
  readonly loot: { id: number; count: number }[];
  readonly cardId?: number;
}
