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
export function takeScreen(among?: Set<Promise<unknown>>) {
  let end!: () => void;
  const game = new Promise<void>((over) => (end = () => void frame.after(READ, over)));
  fillScreen(game);
  among?.add(game);
  void game.then(() => among?.delete(game));
  return end;
}

/** Guns, drills and lightning that he has won: the games wait for them, so that he sees and uses them to the end. */
const shots = new Set<Promise<unknown>>();
export const takeShot = () => takeScreen(shots);

export async function shotsAreOver() {
  while (shots.size) await Promise.all(shots);
}

/** A table opens or closes: nothing is played. */
export function clearGames() {
  ownGames.clear();
  shots.clear();
}

/** Goes on when there is none: for whatever else wants all of the screen. */
export async function screenIsFree() {
  while (ownGames.size) await Promise.all(ownGames);
}
