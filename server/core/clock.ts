// The server's time. It goes on from where it was when the machine's clock is set back: cannons and skills would otherwise rest
// until that time has come again, and a day's gifts would be given twice.

/** How fast it runs until the clock has caught up: nobody notices, and an hour is made good in four days. */
const SLOWER = 0.99;

/** Reads a clock. */
export function neverBack(clock: () => number) {
  let last = clock();
  let time = last;
  return () => {
    const now = clock();
    time = Math.max(now, time + Math.max(0, now - last) * SLOWER);
    last = now;
    return Math.floor(time);
  };
}
