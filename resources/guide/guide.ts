/*
 * Sets up the stage of the guide: an empty node for its steps, the highlights added after it, and
 * the prefab from which a step is made.
 */
import { Highlights } from '../../src/engine/highlight';
import { Node } from '../../src/engine/node';
import { prefab } from '../../src/engine/prefab';
import { guide } from '../../src/guide/guide';
import guidePrefab from './guideStep';

export default prefab(guide, () => {
  const [guideNode, highlights] = [new Node().place({ name: 'guideSteps' }), new Highlights()];
  return { node: new Node().add(guideNode, highlights), guidePrefab, guideNode, highlights };
});
