// Plays the death animations that some bosses have of their own.
import { Animation, type Key, type Track } from '#engine/clips';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { clip } from '#ui';
import type { BlastKind } from '#ui/table';
import type { Fish } from './Fish';
import { FishUtil } from './FishUtil';
import { burstOn, looksRight, putBehind } from './fireworks';

export interface Finale {
  /** Moves the body. The track is written for a boss that looks to the left. */
  readonly body: Track;
  /** Creates nodes behind the body, which animate by themselves. */
  readonly behind?: () => readonly Node[];
  readonly bursts?: readonly (readonly [after: number, radius: number, kind: BlastKind])[];
}

/** The same track for a boss that looks to the right. */
function mirrored(track: Track): Track {
  const turned = (all: readonly Key[] = [[0, 0]]) => all.map(([time, value, ease]): Key => [time, -value, ease]);
  return { ...track, x: turned(track.x), angle: turned(track.angle) };
}

/** Plays a death animation, then removes the fish. */
export function perform(fish: Fish, { body, behind, bursts = [] }: Finale) {
  const { node, fishNode } = fish;
  if (behind) putBehind(fish, behind());
  for (const [after, radius, kind] of bursts) {
    frame.after(after, () => burstOn(fish, { radius, kind, isBehind: true }), node);
  }
  const animation = fishNode.addComponent(new Animation({ finale: clip(looksRight(fish) ? mirrored(body) : body) }));
  animation.once('finished', () => FishUtil.removeFish(node));
  animation.play('finale');
}
