// Calculates when a fish comes into sight. The server tells of it early enough for its announcement.
import { entranceOf, FishConfig } from './FishConfig';
import { LOOKS } from './looks';
import { outside, type Track } from './tracks/curve';

/** Seconds that an announcement takes. */
export const ANNOUNCED = 2.6;

/** On a wide phone, a boss is seen so many seconds earlier: the window shows more at both sides. */
export const WIDER = 0.9;

/** Frames from the start of a fish until its nose can be seen. 0 for a fish that appears inside the screen. */
export function unseenFor(type: number, track: Track, iX = 0, iY = 0) {
  if (FishConfig.showTimeConfig[type]) return 0;
  const { size = 0, nose = 0.5 } = LOOKS[type] ?? {};
  for (let frame = 0; frame < track.length; frame++) {
    const [x, y] = track.at(frame)!;
    const away = outside(x + iX, y + iY);
    // a fish that starts outside is too small to be seen until it has grown
    if (away < size * nose) return frame || away > 0 ? frame + entranceOf(type) : 0;
  }
  return track.length;
}
