// What a boss tells the rest of the table. Every fish that does more than swim and die has a folder beside this file.
// It contains the fish's class, which says what the fish itself does (`leave`, `die`), and this record, which says what
// happens while there is no fish: as it is announced, after its catch, and when it has gone.
// Shared code only asks `bossOf(type)` and never names a boss, so deleting the folder removes the boss.

import type { ClientFish } from '#core/fish/FishDataTransfer';
import type { DropItem } from '#core/proto/schema';
import type { Component } from '#engine/component';
import type { EffectLayer } from '../effects/EffectLayer';
import type { Prize } from '../effects/Prize';
import type { CaughtFish } from '../sea/caught';
import type { Fish } from '../sea/Fish';
import type { FishLayer } from '../sea/FishLayer';

export interface Boss {
  readonly type: number;
  /** Without a class of its own, the boss swims and dies like any fish. */
  readonly Fish?: new () => Fish;
  /** A component on the effect layer that exists as long as the table, for the boss's server messages or its weapon. */
  readonly Part?: new (
    hub: EffectLayer,
  ) => Component;

  // ── the boss comes ──

  /** The boss is not shown if it has hardly any time left. */
  readonly needsTime?: true;
  /** The sound when the boss comes. */
  readonly greeting?: string;
  /** The music while the boss is there. */
  readonly music?: string;
  /** Path of the boss's bar, if it does more than count down. */
  readonly countDown?: string;
  /** Whatever else happens when the boss comes. Return false if it is not to be shown after all. */
  readonly arrive?: (sea: FishLayer, fish: ClientFish) => unknown;

  // ── the boss is in the sea ──

  /** Sounds that the boss makes now and then. */
  readonly sayings?: readonly string[];
  /** Rings turn around the boss, and while it has a shield, that is hit first. */
  readonly hasRings?: true;

  // ── the boss has gone ──

  /**
   * Called however the boss has gone, and also if it did not come after all. Its music, background and bar have ended
   * by then, and so has any stop of the cannons under its id.
   */
  readonly farewell?: (fish: ClientFish) => void;

  // ── the boss has been caught ──

  /** Called as soon as the server says so, whether or not the boss is still on this screen. */
  readonly caught?: (fish: CaughtFish) => void;
  /**
   * Shows the dropped items itself. Each one is kept out of the shown balance until its `SHOW_DROP_OUT_PROP` has
   * landed.
   */
  readonly letsFall?: (things: readonly DropItem[], chairId: number) => void;
  /** Each layer of the shield pays when it breaks. */
  readonly isPaidByLayer?: true;
  /**
   * Games for the prize, one after the other; `prizeGames.ts` makes the usual ones. Without any, the gold flies as for other
   * fish.
   */
  readonly prize?: readonly PrizeGame[];
}

/** One part of a boss's prize, with its own game and its own payment. */
export interface PrizeGame {
  /** Seconds from the catch, or from the end of the last game. */
  readonly after: number;
  /** The game is ended after so many seconds. A game that waits for its player has to go on by itself earlier. */
  readonly longest?: number;
  /** Path of what the winner's game shows first. It is fetched while the boss dies, so that the game comes without a pause. */
  readonly opens?: string;
  /** The winner's game. The server has already decided its result. */
  readonly play?: (prize: Prize) => Promise<unknown>;
  /** What the other players see at the winner's seat. It waits for `prize.settled` and then shows the result. */
  readonly watch?: (prize: Prize) => Promise<unknown>;
  /** The winner's client does not report the end of this game. For the others, it ends with what they see. */
  readonly isUntold?: true;
  /** Items that balances show after this game; everything that is left if this is missing. */
  readonly pays?: readonly number[];
  /** Shows the gain in another way than by coins. `landed` makes the balance show it. */
  readonly pay?: (prize: Prize, landed: () => void) => unknown;
}
