// The server's time. It goes on from where it was when the machine's clock is set back: cannons and skills would otherwise rest
// until that time has come again, and a day's gifts would be given twice.

/** Reads a clock. Both agree again as soon as that clock has caught up, or when the server is started anew. */
export function neverBack(clock: () => number) {
  let last = clock();
  let ahead = 0;
  return () => {
    const time = clock();
    // set back: the time that was reached goes on from there, until the clock has caught up
    ahead = time >= last ? 0 : Math.max(ahead, last - time);
    last = time + ahead;
    return last;
  };
}
