// The shuffle before a draw: the cards are turned over and gather in the middle, some of them dart to both sides, and all
// return to their places.

import { AudioManager } from '#core/sound/AudioManager';
import type { Component } from '#engine/component';
import { pause } from '#engine/frame';
import { delay, type Motion, moveTo, repeat, sequence } from '#engine/motion';
import type { DrawCard } from './DrawCard';

/** Seconds of half a turn of each card. */
const TURNS = 0.3;
/** Seconds for which they lie there. */
const RESTS = 0.3;
/** Speed of the cards on their way to the middle, in units a second. */
const GATHERS = 500;
/** Their speed back to their places. */
const DEALS = 1500;
/** The cards that dart aside, by index, in the order in which they leave. The first two cards stay in the middle. */
const DARTING = [5, 4, 3, 2];
/** Seconds between two of them. */
const FOLLOWS = 0.1;
/** How far they go to each side. */
const ASIDE = 300;
/** Seconds from the middle to there. */
const DARTS = 0.2;
/** How often each of them goes to both sides. */
const ROUNDS = 3;

type Move = readonly [seconds: number, motion: Motion];

/** Ends when all cards are back. If the owner is destroyed before, it never does. */
export async function shuffle(cards: readonly DrawCard[], owner: Component) {
  const places = cards.map(({ node }) => node.x);
  const y = cards[0]!.node.y;
  const to = (seconds: number, x: number) => moveTo(seconds, x, y);
  /** Moves all cards at once, and waits for the last one. */
  const all = async (moveOf: (i: number) => Move) => {
    const moves = cards.map((_, i) => moveOf(i));
    moves.forEach(([, motion], i) => cards[i]!.node.run(motion));
    await pause(Math.max(...moves.map(([seconds]) => seconds)), owner);
  };

  for (const card of cards) card.turn(false, TURNS);
  await pause(TURNS * 2 + RESTS, owner);
  await all((i) => {
    const seconds = Math.abs(places[i]!) / GATHERS;
    return [seconds, to(seconds, 0)];
  });

  AudioManager.instance.playEffect(AudioManager.LOTTERY_WASH);
  await all((i) => {
    const turn = DARTING.indexOf(i);
    if (turn < 0) return [0, to(0, 0)];
    const waits = FOLLOWS * turn;
    const side = turn % 2 ? -ASIDE : ASIDE;
    const round = sequence(to(DARTS, side), to(DARTS * 2, -side), to(DARTS, 0));
    return [waits + DARTS * 4 * ROUNDS, sequence(delay(waits), repeat(ROUNDS, round))];
  });

  await all((i) => {
    const fromMiddle = Math.floor(Math.abs(i - (cards.length - 1) / 2));
    const waits = 0.2 * fromMiddle; // those for the places in the middle leave first
    const seconds = Math.abs(places[i]!) / DEALS;
    return [waits + seconds, sequence(delay(waits), to(seconds, places[i]!))];
  });
}
