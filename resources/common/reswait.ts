import { prefab } from '../../src/engine/prefab';
import { button, group, pill, text, veil, waitingSign } from '../../src/ui';
import { ResLoadLayer } from '../../src/util/ResLoadLayer';

const SIZE = [460, 210] as const;

export default prefab(ResLoadLayer, (wait) => {
  const resourceLabel = text('loading_resources', 20, { maxWidth: 420 }).at(0, -50);
  const p_loadNode = group(SIZE, waitingSign(84).at(0, 28), resourceLabel);
  const p_loadEndNode = group(
    SIZE,
    text('LoadingError', 21, { wrap: 400 }).at(0, 36),
    button('blue', 'common_cancel', () => wait.cancelClick(), 'middle').at(-96, -52),
    button('yellow', 'loading_reload', () => wait.reloadClick(), 'middle').at(96, -52),
  ).place({ active: false });
  const dusk = veil().place({ opacity: 160 });
  dusk.setSize(3000, 3000);
  const ground = pill(SIZE, { fill: 'rgba(6,33,74,.94)', line: '#ffd764', lineWidth: 2.5, radius: 28 });
  return {
    node: group([3000, 3000], dusk, ground, p_loadNode, p_loadEndNode),
    p_loadNode,
    p_loadEndNode,
    resourceLabel,
  };
});
