// Tracks that are calculated instead of drawn.
import { FishConfig } from './FishConfig';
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
