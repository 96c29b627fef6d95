// What a skill shows while it rests: a veil that opens like a clock, and the seconds.
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { Dial, text } from '../../../../ui';
import { BulletProgress } from '../../../skills/BulletProgress';

/** For a round button of that radius. */
export const coolDown = (radius: number) =>
  prefab(BulletProgress, () => {
    const progressBar = new Dial(radius);
    const secondsLabel = text('', radius * 0.8, { style: 'white' });
    return { node: new Node().add(progressBar, secondsLabel), progressBar, secondsLabel };
  })();
