// The games for prizes that fill the own screen, or are about to. Whatever would lie over them waits until there is none.
export const ownGames = new Set<Promise<unknown>>();

export function fillScreen(game: Promise<unknown>) {
  ownGames.add(game);
  void game.finally(() => ownGames.delete(game));
}

/** Goes on when there is none: for whatever else wants all of the screen. */
export async function screenIsFree() {
  while (ownGames.size) await Promise.all(ownGames);
}
