// The three rings around the largest bosses: each sinks in front of the body and rises again behind it.
import { Animation, type Key, type Track } from '#engine/clips';
import { sineInOut } from '#engine/ease';
import type { Node } from '#engine/node';
import { ThreeCircle } from '#scenes/table/sea/ThreeCircle';
import { landingRing } from '#ui/table';

/** Seconds in which a ring goes down and comes up again. */
const ROUND = 4.5;
const COLOURS = ['255,214,90', '120,225,255', '255,140,190'];

/** `later` is the part of the round by which the ring is behind the others. */
function rising(reach: number, later: number): Key[] {
  const at = (time: number) => (time / ROUND + later) % 1;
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
  // a ring is highest at the start of its round: there it comes to the front, and half a round later it goes behind the
  // body
  const turn = (part: number) => (((part % 1) + 1) % 1) * ROUND;
  const events = [
    [turn(0), 'up0'],
    [turn(0.5), 'deep0'],
    [turn(-1 / 3), 'up1'],
    [turn(0.5 - 1 / 3), 'deep1'],
    [turn(-2 / 3), 'up2'],
    [turn(0.5 - 2 / 3), 'deep2'],
  ] as const;
  const clip = { length: ROUND, loop: true, tracks, events: [...events].sort(([a], [b]) => a - b) };
  node.addComponent(new Animation({ circling: clip }, rings)).autoplay = true;
}
