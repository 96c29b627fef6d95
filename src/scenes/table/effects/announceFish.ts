// Announces a fish in its turn. Whoever could not be announced, because the player was reading what he had won or another fish
// came first, is named later: see `FishNames.ts`.
import { turns } from '#core/popups/turns';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';

declare module '#engine/events' {
  interface Payloads {
    /** Nobody has read who has come. `promise` is what it pays, if its own words don't say so. */
    bannerMissed: [fishId: string, promise?: string];
  }
}

type Wish = NonNullable<Parameters<typeof turns.take>[1]>;

/** Seconds in which a banner is read. */
const READ = 1.8;

/** `show` resolves to true when the banner is over. It never lies across what the player has won. */
export async function announceFish(
  fishId: string,
  show: () => Promise<boolean> | undefined,
  wish: Wish,
  promise?: string,
) {
  let readAt = 0;
  let isRead = false;
  let isHidden = false;
  // a win that comes meanwhile covers it
  const giveWay = () => {
    if (turns.isCovered && frame.time < readAt) isHidden = true;
  };
  const announce = async () => {
    const over = show();
    readAt = frame.time + READ;
    isRead = !!(await over) && !isHidden;
  };
  await turns.take(announce, { ...wish, isPunctual: true, giveWay });
  if (!isRead) bus.emit('bannerMissed', fishId, promise);
}
