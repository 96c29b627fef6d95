// Bosses and special fish with a debut rush in: as soon as a wide phone shows them, they are ahead of their time, at a place
// where everybody can see them. There they show off, and then swim slowly until their time has caught up with them. All
// seats and the server see it alike, since it is a part of their way.
import { sineOut } from '#engine/ease';
import { HEIGHT, lerp, WIDTH } from '#engine/geometry';
import { noseIn } from './coming';
import { FishConfig } from './FishConfig';
import { speciesWith } from './species';
import type { Track, TrackPoint } from './tracks/curve';

/** Seconds in which a boss rushes in. */
export const RUSH = 0.7;
/** Seconds in which it shows off after that. */
export const SHOW = 2.2;
/** How much more than the sea a wide phone shows at each side. */
const ASIDE = 130;
/** Frames by which a boss can rush ahead at most. */
const MOST_AHEAD = 170;
/** Within so much of the middle of the sea, it has come far enough. */
const NEAR = { x: 190, y: 150 };
/** Frames a second by which its time catches up while it shows off: of the 20 that pass, it swims only 3. */
const STANDS = 17;
/** The same after that, when it swims at half its speed. */
const STROLLS = 10;

/** By type: how it shows off. */
export const DEBUTS = speciesWith('debut');

/** Between two frames, too. */
function between(track: Track, frame: number): TrackPoint | undefined {
  const [here, next] = [track.at(Math.floor(frame)), track.at(Math.ceil(frame))];
  const part = frame % 1;
  return here && next && [lerp(here[0], next[0], part), lerp(here[1], next[1], part), here[2]];
}

/** The way of a fish of that type: for most, the track itself. */
export function wayOf(type: number, track: Track): Track {
  if (!DEBUTS[type]) return track;
  const starts = noseIn(type, track, ASIDE);
  // as many frames ahead as bring it nearest to the middle
  let [far, least] = [0, Number.POSITIVE_INFINITY];
  for (let frames = 0; frames <= MOST_AHEAD && least; frames++) {
    const place = track.at(starts + frames);
    if (!place) break;
    const [x, y] = [Math.abs(place[0] - WIDTH / 2), Math.abs(place[1] - HEIGHT / 2)];
    const away = Math.max(0, x - NEAR.x) + Math.max(0, y - NEAR.y);
    if (away < least) [far, least] = [frames, away];
  }
  // half-way up, even the largest is clear of buttons and cannons at all seats
  const lift = HEIGHT / 2 - (track.at(starts + far)?.[1] ?? HEIGHT / 2);
  return {
    length: track.length,
    at(frame) {
      const time = (frame - starts) / FishConfig.FramesPerSecond;
      const rests = Math.max(0, time - RUSH);
      const caughtUp = Math.min(rests, SHOW) * STANDS + Math.max(0, rests - SHOW) * STROLLS;
      const lead =
        time > 0 ? Math.min(far * sineOut(Math.min(1, time / RUSH)) - caughtUp, track.length - 1 - frame) : 0;
      const place = lead > 0 ? between(track, frame + lead) : undefined;
      return place ? [place[0], place[1] + (lift * lead) / far, place[2]] : track.at(frame);
    },
  };
}
