// What the own player plays on the whole screen, or is about to: games for prizes, and shots that he has won. Whatever would lie
// over them waits until there is none.
export const ownGames = new Set<Promise<unknown>>();

export function fillScreen(game: Promise<unknown>) {
  ownGames.add(game);
  void game.finally(() => ownGames.delete(game));
}

/** The same for one that ends when the result is called. */
export function takeScreen() {
  let end!: () => void;
  fillScreen(new Promise<void>((over) => (end = over)));
  return end;
}

/** Goes on when there is none: for whatever else wants all of the screen. */
export async function screenIsFree() {
  while (ownGames.size) await Promise.all(ownGames);
}
