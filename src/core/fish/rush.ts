// Bosses and special fish with a debut rush in: as soon as a wide phone shows them, they are ahead of their time, at a place
// where everybody can see them. There they show off, and then swim slowly until their time has caught up with them. All
// seats and the server see it alike, since it is a part of their way.
import { sineOut } from '#engine/ease';
import { HEIGHT, lerp, WIDTH } from '#engine/geometry';
import { noseIn } from './coming';
import { FishConfig } from './FishConfig';
import { speciesWith } from './species';
import type { Track, TrackPoint } from './tracks/curve';

/** Seconds in which a boss rushes in, and in which it shows off after that. */
export const RUSH = 0.7;
export const SHOW = 2.2;
/** How much more than the sea a wide phone shows at each side. */
const ASIDE = 130;
/** Frames by which a boss can rush ahead at most, and how near it comes to the middle of the sea. */
const FAR = 170;
const NEAR = { x: 190, y: 150 };
/** Frames a second in which its time catches up: while it shows off, it hardly moves; then it swims at half its speed. */
const STANDS = 17;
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
  let [far, least] = [0, Number.POSITIVE_INFINITY];
  for (let frames = 0; frames <= FAR && least; frames++) {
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
