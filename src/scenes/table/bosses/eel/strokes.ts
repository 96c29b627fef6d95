// What is seen when the eel strikes: its lightning, and the light around the struck fish. Both leave by themselves.
import { distance, type Point } from '#engine/geometry';
import { delay, leave, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { glow } from '#ui';
import { landingRing, strike } from '#ui/table';
import { passing } from '../../effects/passing';
import { FishUtil } from '../../sea/FishUtil';

/** Colour of the lightning that it throws. */
const BLUE = '50,140,255';
/** Seconds for which there is light around whom it strikes. */
const MARKED = 0.65;
/** Width of the ring around whom it strikes. */
const RING = 130;

/** Lightning that it throws from one place to another, seen for so many seconds. */
export function thrown(from: Readonly<Point>, to: Readonly<Point>, seconds: number) {
  const bolt = strike(BLUE, seconds, 1.6);
  const long = distance(from, to);
  const angle = FishUtil.getFireDegree(to, from);
  const scale: [number, number] = [long / bolt.width, Math.min(1, 0.3 + long / 600)];
  const node = new Node().add(bolt).at((from.x + to.x) / 2, (from.y + to.y) / 2, { angle, scale });
  node.run(sequence(delay(seconds), leave()));
  return node;
}

/** The light around whom it strikes. */
export function struck() {
  const light = new Node().add(glow(RING * 0.7, BLUE, 0.6), landingRing(RING, '235,250,255'));
  const node = new Node().add(passing(light, MARKED));
  node.run(sequence(delay(MARKED), leave()));
  return node;
}
