// What a skill shows while it rests: a veil that opens like a clock, and the seconds.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { bulletProgress } from '../../../src/table/skills/bulletProgress';
import { Dial, text } from '../../../src/ui';

/** For a round button of that radius. */
export const coolDown = (radius: number) =>
  prefab(bulletProgress, () => {
    const progressBar = new Dial(radius);
    const secondsLabel = text('', radius * 0.8, { style: 'white' });
    return { node: new Node().add(progressBar, secondsLabel), progressBar, secondsLabel };
  })();
