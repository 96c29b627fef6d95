// Calculates when a fish comes into sight. Its announcement ends at that moment: the server tells of the fish early
// enough, and the client waits.
import { entranceOf, FishConfig } from './FishConfig';
import { LOOKS } from './looks';
import { speciesWith } from './species';
import { outside, type Track } from './tracks/curve';

/** Seconds that an announcement takes. */
export const ANNOUNCED = 2.6;

/** By type: seconds after which a boss drives the other fish away. */
export const CLEARS = speciesWith('clears');

/** On a wide phone, a boss is seen so many seconds earlier: the window shows more at both sides. */
export const WIDER = 0.9;

/** The first frame of a track in which a fish's nose is in the window, which shows so much more than the sea at each side. */
function noseIn(type: number, track: Track, aside: number, iX: number, iY: number) {
  const { size = 0, nose = 0.5 } = LOOKS[type] ?? {};
  let frame = 0;
  for (; frame < track.length; frame++) {
    const [x, y] = track.at(frame)!;
    if (outside(x + iX, y + iY, aside) < size * nose) break;
  }
  return frame;
}

/** Frames from the start of a fish until its nose can be seen. 0 for a fish that appears inside the screen. */
export function unseenFor(type: number, track: Track, iX = 0, iY = 0, aside = 0) {
  if (FishConfig.showTimeConfig[type]) return 0;
  const frame = noseIn(type, track, aside, iX, iY);
  if (frame === track.length) return frame;
  const [x, y] = track.at(frame)!;
  // a fish that starts outside is too small to be seen until it has grown
  return frame || outside(x + iX, y + iY) > 0 ? frame + entranceOf(type) : 0;
}

/** Frames from the start of a boss until the other fish leave; undefined if it does not drive them away. */
export function clearsAfter(type: number, track: Track) {
  const seconds = CLEARS[type];
  return seconds === undefined ? undefined : unseenFor(type, track) + seconds * FishConfig.FramesPerSecond;
}
