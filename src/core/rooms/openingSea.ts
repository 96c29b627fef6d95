// The sea in which a table opens: one of the room's own, by chance. The way there shows it already, so that no other has to be
// fetched and painted before the first shot.
import { platform } from '#engine/platform';
import { backgroundsOf } from '../fish/roomSeas';

let chosen: string | undefined;

export function anyBackground(room: number) {
  const all = backgroundsOf(room);
  return all[Math.floor(platform.random() * all.length)]!;
}

/** On the way into a room. */
export function chooseBackground(room: number) {
  chosen = anyBackground(room);
  return chosen;
}

/** What has been chosen on the way, for the table that opens now. */
export function openingBackground(room: number) {
  const background = chosen ?? anyBackground(room);
  chosen = undefined;
  return background;
}
