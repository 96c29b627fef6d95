// Bosses and special fish with a debut rush in: as soon as a wide phone shows them, they are ahead of their time, at a place
// where everybody can see them. There they show off, and then swim slowly until their time has caught up with them. All
// seats and the server see it alike, since it is a part of their way.
import { sineInOut, sineOut } from '#engine/ease';
import { clamp, DEGREE, HEIGHT, lerp, WIDTH } from '#engine/geometry';
import { noseIn } from './coming';
import { roomBosses } from './endsOfFish';
import { FishConfig } from './FishConfig';
import { LOOKS } from './looks';
import { speciesWith } from './species';
import { bent, type Track, type TrackPoint } from './tracks/curve';

/** Seconds in which a boss rushes in. */
export const RUSH = 0.7;
/** Seconds in which it shows off after that. */
export const SHOW = 2.2;
/** How much more than the sea a wide phone shows at each side. */
const ASIDE = 130;
/** Within so much of the middle of the sea, a boss has come far enough, and by so many frames it can rush ahead at most. */
const NEAR = { x: 190, y: 150, ahead: 170 };
/** The same for whoever stands high above his name: there he has to be between the cannons, which would hide his crown. */
const BETWEEN_CANNONS = { x: 30, y: 150, ahead: 320 };
/** A serpent is still half outside then. It swims on to the middle, where it is seen whole, in so many seconds. */
const WHOLE = { x: 0, y: 150, ahead: 320 };
const COMES_ON = 3;
/** Frames a second by which its time catches up while it shows off: of the 20 that pass, it swims only 3. */
const STANDS = 17;
/** The same after that, when it swims at half its speed. */
const STROLLS = 10;
/** With so many frames left, it begins to take up its usual speed, little by little: at once would be a jerk. */
const HASTENS = 20;

/** By type: how it shows off. */
export const DEBUTS = speciesWith('debut');
const TALL = speciesWith('isTall');
const ROAMERS = speciesWith('roams');
/** So much of the ups and downs of its way is left to whoever is tall: at both edges of the sea are buttons. */
const TALL_STRAYS = 0.5;

const flattened = (angle?: number) =>
  angle === undefined
    ? undefined
    : Math.atan2(Math.sin(angle * DEGREE) * TALL_STRAYS, Math.cos(angle * DEGREE)) / DEGREE;

const levelled = ([x, y, angle]: TrackPoint): TrackPoint => [x, lerp(HEIGHT / 2, y, TALL_STRAYS), flattened(angle)];

/** Who roams between the cannons swims up to so much further to both sides than drawn, and turns round there: else he would hang in the middle. */
const CROSSES = 115;
/** So far from the middle he is out of sight, and back on the way as drawn. Any sooner, he would be seen to dart off at the edge. */
const OUT_OF_SIGHT = 850;

function crossing([x, y, angle]: TrackPoint): TrackPoint {
  const aside = Math.PI * clamp((x - WIDTH / 2) / OUT_OF_SIGHT, -1, 1);
  return [x + (CROSSES / 1.3) * Math.sin(aside) * (1 + Math.cos(aside)), y, angle]; // the two waves together rise to 1.3
}

/** Where the track is at a frame, or between two. */
function between(track: Track, frame: number): TrackPoint | undefined {
  const [here, next] = [track.at(Math.floor(frame)), track.at(Math.ceil(frame))];
  const part = frame % 1;
  return here && next && [lerp(here[0], next[0], part), lerp(here[1], next[1], part), here[2]];
}

/** The way of a fish of that type: for most, the track itself. */
export function wayOf(type: number, drawn: Track): Track {
  const level = TALL[type] ? bent(drawn, levelled) : drawn;
  const track = ROAMERS[type] ? bent(level, crossing) : level;
  if (!DEBUTS[type]) return track;
  const starts = noseIn(type, track, 0, 0, ASIDE);
  const rushes = framesToMiddle(track, starts, roomBosses.has(type) ? BETWEEN_CANNONS : NEAR);
  const isLong = !!LOOKS[type]?.nose;
  const goesOn = isLong ? Math.max(0, framesToMiddle(track, starts, WHOLE) - rushes) : 0;
  // half-way up, even the largest is clear of buttons and cannons at all seats
  const lift = HEIGHT / 2 - (track.at(starts + rushes)?.[1] ?? HEIGHT / 2);
  return {
    length: track.length,
    at(frame) {
      const seconds = (frame - starts) / FishConfig.FramesPerSecond;
      const toEnd = track.length - 1 - frame;
      const ahead = Math.min(aheadAfter(seconds, rushes, goesOn), toEnd);
      const place = ahead > 0 ? between(track, frame + ahead) : undefined;
      return place ? [place[0], place[1] + (lift * ahead) / rushes, place[2]] : track.at(frame);
    },
  };
}

/** From its start, so many frames bring a fish near the middle of the sea, or as near as it comes. */
function framesToMiddle(track: Track, starts: number, near: typeof NEAR) {
  let best = 0;
  let least = Number.POSITIVE_INFINITY;
  for (let frames = 0; frames <= near.ahead && least; frames++) {
    const place = track.at(starts + frames);
    if (!place) break;
    const x = Math.abs(place[0] - WIDTH / 2);
    const y = Math.abs(place[1] - HEIGHT / 2);
    const away = Math.max(0, x - near.x) + Math.max(0, y - near.y);
    if (away >= least) continue;
    best = frames;
    least = away;
  }
  return best;
}

/**
 * Frames by which a boss is ahead of its time, so many seconds after it came into sight. It rushes ahead by `rushes`, and swims on
 * by `goesOn` frames once it has shown off.
 */
function aheadAfter(seconds: number, rushes: number, goesOn: number) {
  if (seconds <= 0 || !rushes) return 0;
  if (seconds < RUSH) return rushes * sineOut(seconds / RUSH);
  const shows = Math.min(seconds - RUSH, SHOW);
  const after = Math.max(0, seconds - RUSH - SHOW);
  const comesOn = goesOn ? Math.min(COMES_ON, after) : 0;
  const gained = goesOn * sineInOut(comesOn / COMES_ON) - comesOn * FishConfig.FramesPerSecond;
  const left = rushes - shows * STANDS + gained - (after - comesOn) * STROLLS;
  return left < HASTENS ? Math.max(0, left + HASTENS) ** 2 / (4 * HASTENS) : left;
}
