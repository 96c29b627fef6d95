/*
 * Builds both forms of a hint, a small pill with words and a bouncing finger. GuideTrigger.show
 * later activates the one that matches the type of the row, and fills the label if there are
 * words.
 */
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { bounce, floating, group, icon, moving, pill, text } from '#ui';
import { GuideTrigger } from '../../GuideTrigger';

const SIZE = [116, 34] as const;

export default prefab(GuideTrigger, () => {
  const titleLabel = text('', 16, { style: 'ink', maxWidth: 100 });
  const ground = pill(SIZE, { fill: 'rgba(255,243,207,.97)', line: '#f2b53b', lineWidth: 3 });
  const guideNode1 = moving(group(SIZE, ground, titleLabel), floating(5, 1.2));
  const guideNode2 = moving(icon('pointer', 46), bounce(-9, 0.9));
  return { node: new Node().add(guideNode1, guideNode2), guideNode1, titleLabel, guideNode2 };
});
