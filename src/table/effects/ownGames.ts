// What the own player plays on the whole screen, or is about to: games for prizes, and shots that he has won. Whatever would lie
// over them waits until there is none.
import { frame } from '../../engine/frame';

export const ownGames = new Set<Promise<unknown>>();

export function fillScreen(game: Promise<unknown>) {
  ownGames.add(game);
  void game.finally(() => ownGames.delete(game));
}

/** Seconds in which a sum is read, and flies home. */
const READ = 2.5;

/** One begins; the result ends it, and then its player sees what it has brought. */
export function takeScreen() {
  let end!: () => void;
  fillScreen(new Promise<void>((over) => (end = () => void frame.after(READ, over))));
  return end;
}

/** Goes on when there is none: for whatever else wants all of the screen. */
export async function screenIsFree() {
  while (ownGames.size) await Promise.all(ownGames);
}
