// Announces a fish in its turn. Whoever could not be announced, because the player was reading what he had won or another fish
// came first, is named later: see `FishNames.ts`.
import { turns } from '#core/popups/turns';
import { bus } from '#engine/events';

declare module '#engine/events' {
  interface Payloads {
    /** Nobody has read who has come. `promise` is what it pays, if its own words don't say so. */
    bannerMissed: [fishId: string, promise?: string];
  }
}

type Wish = NonNullable<Parameters<typeof turns.take>[1]>;

/** `show` resolves to true if the player could read the banner to its end. */
export async function announceFish(
  fishId: string,
  show: () => Promise<boolean> | undefined,
  wish: Wish,
  promise?: string,
) {
  let isRead = false;
  await turns.take(async () => (isRead = !!(await show())), wish);
  if (!isRead) bus.emit('bannerMissed', fishId, promise);
}
