// The three rings around the largest bosses: each sinks, passes in front of the body below its face, and rises again behind it.
import { Animation, type Key, type Track } from '#engine/clips';
import { sineInOut } from '#engine/ease';
import type { Node } from '#engine/node';
import { ThreeCircle } from '#scenes/table/sea/ThreeCircle';
import { landingRing } from '#ui/table';

/** Seconds in which a ring goes down and comes up again. */
const ROUND = 4.5;
const COLOURS = ['255,214,90', '120,225,255', '255,140,190'];

/** The parts of a round between which a ring is in front of the body: it is highest at 0, and lowest at 0.5. */
const FRONT = { from: 0.3, to: 0.5 };
type Turn = 'up0' | 'up1' | 'up2' | 'deep0' | 'deep1' | 'deep2';

/** `ahead` is the part of a round that the ring has behind it at the start. */
function rising(reach: number, ahead: number): Key[] {
  const at = (time: number) => (time / ROUND + ahead) % 1;
  return Array.from({ length: 19 }, (_, i) => {
    const time = (i / 18) * ROUND;
    return [time, Math.cos(at(time) * Math.PI * 2) * reach, sineInOut];
  });
}

/** Adds the rings around the body of a fish, which has to be a child of the same node. */
export function addRings(node: Node, body: Node) {
  const circles = COLOURS.map((colour, i) => {
    const ring = landingRing(body.width * 1.15, colour).place({ name: `circleNode${i}`, scale: [1, 0.26] });
    return node.put(ring);
  });
  const rings = node.addComponent(new ThreeCircle(body, circles));
  const tracks: Record<string, Track> = {};
  for (const i of circles.keys()) tracks[`circleNode${i}`] = { y: rising(body.height * 0.4, i / 3) };
  const events = circles.flatMap((_, i) => {
    const when = (part: number) => ((part - i / 3 + 1) % 1) * ROUND;
    const isInFront = i / 3 >= FRONT.from && i / 3 < FRONT.to;
    return [
      [0, `${isInFront ? 'up' : 'deep'}${i}`],
      [when(FRONT.from), `up${i}`],
      [when(FRONT.to), `deep${i}`],
    ] as [number, Turn][];
  });
  const clip = { length: ROUND, loop: true, tracks, events: events.sort(([a], [b]) => a - b) };
  node.addComponent(new Animation({ circling: clip }, rings)).autoplay = true;
}
