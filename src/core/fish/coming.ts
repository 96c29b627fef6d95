// Calculates when a fish comes into sight. Its announcement ends at that moment: the server tells of the fish early
// enough, and the client waits.
import { entranceOf, FishConfig } from './FishConfig';
import { LOOKS } from './looks';
import { speciesWith } from './species';
import { outside, type Track } from './tracks/curve';

/** Seconds that an announcement takes. */
export const ANNOUNCED = 2.6;
/** An announcement may begin so many seconds late. After that, it is left out. */
export const LATE = 1.2;

/** By type: seconds after which a boss drives the other fish away. */
export const CLEARS = speciesWith('clears');

/** Frames from the start of a fish until its nose can be seen. 0 for a fish that appears inside the screen. */
export function unseenFor(type: number, track: Track, iX = 0, iY = 0) {
  const nose = (LOOKS[type]?.size ?? 0) / 2;
  if (FishConfig.showTimeConfig[type]) return 0;
  for (let frame = 0; frame < track.length; frame++) {
    const [x, y] = track.at(frame)!;
    if (outside(x + iX, y + iY) < nose) return frame && frame + entranceOf(type);
  }
  return track.length;
}

/** Frames from the start of a boss until the other fish leave; undefined if it does not drive them away. */
export function clearsAfter(type: number, track: Track) {
  const seconds = CLEARS[type];
  return seconds === undefined ? undefined : unseenFor(type, track) + seconds * FishConfig.FramesPerSecond;
}
