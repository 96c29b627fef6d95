// What a boss is to the rest of the table. Every fish that does more than swim and die has a folder beside this file: its
// class, with what it does while it is there, and a record with what happens while it is not: before it comes, and after its
// catch. Shared code asks `bossOf(type)` and names no boss; a folder that is deleted takes all of its boss along.

import type { ClientFish } from '../../../core/fish/FishDataTransfer';
import type { DropItem } from '../../../core/proto/schema';
import type { Component } from '../../../engine/component';
import type { EffectLayer } from '../effects/EffectLayer';
import type { Prize } from '../effects/prizeRoad';
import type { CaughtFish } from '../sea/caught';
import type { Fish } from '../sea/Fish';
import type { FishLayer } from '../sea/FishLayer';

export interface Boss {
  readonly type: number;
  /** Without one, it swims and dies like any fish. */
  readonly Fish?: new () => Fish;
  /** Lives with the table, on the node of the effects: server messages, a weapon of its own. */
  readonly Part?: new (
    hub: EffectLayer,
  ) => Component;

  // ── it comes; with hardly any time left, it does not ──

  readonly isNeverLate?: true;
  /** What it says, and its music. */
  readonly greeting?: string;
  readonly music?: string;
  /** The prefab of its bar, if that does more than count. */
  readonly countDown?: string;
  /** What else happens; false when it does not come after all. */
  readonly arrive?: (sea: FishLayer, fish: ClientFish) => unknown;
  /** Its entrance, which ends as it comes into sight. */
  readonly enter?: (fish: ClientFish) => void;
  /** It has been built; false when there is no place for it any more. */
  readonly appear?: (fish: ClientFish) => unknown;

  // ── it is there ──

  /** Sounds that it makes now and then. */
  readonly sayings?: readonly string[];
  /** Its shield is hit in its stead. */
  readonly isShielded?: true;

  // ── its time is over: what happens beside its own `leave`; `isSeen` is false behind a hidden page ──

  readonly end?: (sea: FishLayer, fish: Fish, isSeen: boolean) => void;

  // ── it has gone in whatever way, or did not come after all: music, background, bar and a stop of the cannons that bears
  //    its id are gone by then ──

  readonly farewell?: (fish: ClientFish) => void;

  // ── it has been caught ──

  /** As soon as the server says so, whether or not it is still here. */
  readonly caught?: (fish: CaughtFish) => void;
  /** Shows itself what falls from it; each thing is held back until its `SHOW_DROP_OUT_PROP` has landed. */
  readonly letsFall?: (things: readonly DropItem[], chairId: number) => void;
  /** Lets its gold fly itself, with `flyGold`, when it has shown what that is for. */
  readonly paysItself?: true;
  /** Each layer of its shield is paid as it breaks. */
  readonly isPaidByLayer?: true;
  /** The balances of other seats wait for the end of its games, too. */
  readonly othersWait?: true;
  /** Games for its prize, one after the other. Without any, its gold flies like that of other fish. */
  readonly prize?: readonly PrizeGame[];
}

/** A part of a boss's prize: played, settled and paid by itself. */
export interface PrizeGame {
  /** Seconds from the catch, or from the game before. */
  readonly after: number;
  /** Seconds that it may take: one that waits for its player goes on by itself some time before. */
  readonly longest?: number;
  /** What the winner plays; it leads to what the server has already decided. */
  readonly play?: (prize: Prize) => Promise<unknown>;
  /** What the others see at his seat: it waits for `prize.settled`, then it shows the outcome. */
  readonly watch?: (prize: Prize) => Promise<unknown>;
  /** Nobody is told that it is over: for the others, it ends with what they see. */
  readonly isUntold?: true;
  /** The items that balances show from now on; all that is left, if none are named. */
  readonly pays?: readonly number[];
  /** The coins come from where the fish was, and not from the middle of the sea. */
  readonly fromFish?: true;
  /** How the gain flies home, in place of coins; `landed` shows it in the balance. */
  readonly pay?: (prize: Prize, landed: () => void) => unknown;
}
