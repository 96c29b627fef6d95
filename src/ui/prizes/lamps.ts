// Lamps round a rim: half of them are lit, and then the others.
import { call, delay, forever, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { face } from '../basics';

/** Shows these pictures of the lamps in turn, each for so many seconds. */
export function blinking(pictures: readonly Picture[], seconds: number) {
  const lamps = pictures.map((picture) => face(picture));
  const light = (lit: Node) =>
    call(() => {
      for (const one of lamps) one.active = one === lit;
    });
  const node = new Node().add(...lamps);
  node.run(forever(sequence(...lamps.flatMap((one) => [light(one), delay(seconds)]))));
  return node;
}
