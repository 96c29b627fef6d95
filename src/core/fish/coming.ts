// When a fish comes into sight. What announces it ends at that moment: the server tells of it in time, and the screen waits.
import { entranceOf, FishConfig } from './FishConfig';
import { LOOKS } from './looks';
import { speciesWith } from './species';
import { outside, type Track } from './tracks/curve';

/** Seconds of whatever announces a fish. */
export const ANNOUNCED = 2.6;
/** Seconds by which that may begin too late; after them, nobody needs to hear any more that it is coming. */
export const LATE = 1.2;

/** By type: who wants the sea for itself. */
export const CLEARS = speciesWith('clears');

/** Frames from its start until its nose can be seen. Who makes an entrance, or grows out of the haze inside, is there at once. */
export function unseenFor(type: number, track: Track, iX = 0, iY = 0) {
  const nose = (LOOKS[type]?.size ?? 0) / 2;
  if (FishConfig.showTimeConfig[type]) return 0;
  for (let frame = 0; frame < track.length; frame++) {
    const [x, y] = track.at(frame)!;
    if (outside(x + iX, y + iY) < nose) return frame && frame + entranceOf(type);
  }
  return track.length;
}

/** Frames from its start until all who were there before it withdraw; undefined when it shares the sea with them. */
export function clearsAfter(type: number, track: Track) {
  const seconds = CLEARS[type];
  return seconds === undefined ? undefined : unseenFor(type, track) + seconds * FishConfig.FramesPerSecond;
}
