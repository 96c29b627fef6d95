// Which way an upright figure looks on its track. It is mirrored to turn round, which should be rare: who only drifts to and fro,
// as bosses do between the cannons, keeps looking the same way.
import type { Track } from '#core/fish/tracks/index';

/** So many units has it to swim back before that counts as another direction. */
const TRAVELS = 200;

/** From that frame on it looks to that side: 1 is right, -1 is left. */
type Turn = readonly [frame: number, side: number];

const known = new WeakMap<Track, readonly Turn[]>();

function turnsOf(track: Track) {
  const turns: Turn[] = [];
  if (track.length === Number.POSITIVE_INFINITY) return turns; // it stays at its place
  let side = 0;
  /** The frames in which it is furthest to the right and to the left since it last turned round. */
  let [right, left] = [0, 0];
  const x = (frame: number) => track.at(frame)![0];
  for (let i = 1; i < track.length; i++) {
    if (x(i) > x(right)) right = i;
    if (x(i) < x(left)) left = i;
    if (side <= 0 && x(i) - x(left) >= TRAVELS) {
      turns.push([left, (side = 1)]);
      right = i;
    } else if (side >= 0 && x(right) - x(i) >= TRAVELS) {
      turns.push([right, (side = -1)]);
      left = i;
    }
  }
  return turns;
}

/** The side to which it looks in that frame; 0 on a track that leads nowhere. */
export function sideOn(track: Track, frame: number) {
  let turns = known.get(track);
  if (!turns) known.set(track, (turns = turnsOf(track)));
  return (turns.findLast(([from]) => from <= frame) ?? turns[0])?.[1] ?? 0;
}
