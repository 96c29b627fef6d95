// Tracks that are calculated instead of drawn.
import type { Point } from '#engine/geometry';
import { FishConfig } from './FishConfig';
import { PIRANHA_FISH_POS } from './seats';
import { listed, type Track, type TrackPoint } from './tracks/curve';
import { WAY_OUT } from './tracks/paths';

export const SpecialTrackEnum = {
  CycleType: { StopToDeath: 20000, GoRightAndTurnLeft: 20001, StopThenDoExists_109_Track: 20002 },
} as const;

const { GoRightAndTurnLeft, StopThenDoExists_109_Track } = SpecialTrackEnum.CycleType;

const MIDDLE: TrackPoint = [568, 320, 0];

/** A track that stays at one point for ever. */
export const standing = (point: TrackPoint): Track => ({
  length: Number.POSITIVE_INFINITY,
  at: (frame) => (frame >= 0 ? point : undefined),
});

/** How a fish swims on the spot: so many seconds to and fro, and how far it gets from its place. */
const PROWLS = { seconds: 4.6, aside: 34, up: 10 };
/** So many units further right, or higher, another one is a whole round later: rows don't turn round like soldiers. */
const ROUND_LATER = { right: 3000, higher: 400 };

/** A track to and fro around a place for ever. `since`: the sea's frame in which it begins: whoever shares that sea swims alongside. */
const prowling = ({ x, y }: Readonly<Point>, since: number): Track => ({
  length: Number.POSITIVE_INFINITY,
  at(frame) {
    if (frame < 0) return undefined;
    const rounds =
      (since + frame) / FishConfig.FramesPerSecond / PROWLS.seconds - x / ROUND_LATER.right - y / ROUND_LATER.higher;
    const turn = 2 * Math.PI * rounds;
    return [x + PROWLS.aside * Math.sin(turn), y + PROWLS.up * Math.sin(2 * turn), 0];
  },
});

/** The track of a piranha before a seat, for the server as for all who see it. `position`: chair * 10 + slot. */
export function prowlingAtSeat(position: number, since: number) {
  const place = PIRANHA_FISH_POS[Math.floor(position / 10)]?.[position % 10];
  return place && prowling(place, since);
}

/** A track that repeats a cycle, and follows `way` out of the sea after so many frames. */
const cycling = (cycle: readonly TrackPoint[], leaveFrame: number, way: Track): Track => ({
  length: leaveFrame + way.length,
  at(frame) {
    if (frame > leaveFrame) return way.at(frame - leaveFrame);
    return frame < 0 ? undefined : cycle[frame % cycle.length];
  },
});

/** Points without an angle keep the one before. */
const line = (count: number, x: number, step: number) =>
  Array.from({ length: count }, (_, i): TrackPoint => [x + step * i, 320]);

const turning = (x: number, from: number) =>
  Array.from({ length: 10 }, (_, i): TrackPoint => [x, 320, (from + 18 * (i + 1)) % 360]);

/** A track to the right edge, to the left one and back, for three and a half minutes. */
function toAndFro() {
  const cycle: TrackPoint[] = [
    [577, 320, 0],
    ...line(39, 586, 9),
    ...turning(928, 0),
    ...line(80, 919, -9),
    ...turning(208, 180),
    ...line(40, 217, 9),
  ];
  const away = line(68, 937, 9).map(([x, y]): TrackPoint => [x, y, 0]);
  return cycling(cycle, 209 * FishConfig.FramesPerSecond, listed(away));
}

/** Seconds for which a fish that a lamp has called stands still. */
export const LAMP_STAYS = 45;

/** The calculated track with that number, if there is one. */
export function generatedTrack(id: number, trackOf: (id: number) => Track): Track | undefined {
  if (id === GoRightAndTurnLeft) return toAndFro();
  if (id !== StopThenDoExists_109_Track) return undefined;
  return cycling([MIDDLE], LAMP_STAYS * FishConfig.FramesPerSecond, trackOf(WAY_OUT));
}
