/*
 * Builds the node of Guide from an empty holder for steps and the highlights, and hands over the
 * step prefab along with them.
 */
import { Highlights } from '#engine/highlight';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Guide } from '../../Guide';
import guidePrefab from './guideStep';

export default prefab(Guide, () => {
  const guideNode = new Node().place({ name: 'guideSteps' });
  const highlights = new Highlights();
  return { node: new Node().add(guideNode, highlights), guidePrefab, guideNode, highlights };
});
