import { Toast } from '../../src/commonpopview/Toast';
import { prefab } from '../../src/engine/prefab';
import { badge, group, pill, text, tick, waitingSign } from '../../src/ui';

export default prefab(Toast, () => {
  const ground = pill([300, 48], { fill: 'rgba(6,33,74,.94)', line: '#ffd764', lineWidth: 2.5, radius: 24 });
  const contentLabel = text('', 20);
  const signs = { wait: waitingSign(40), done: tick(), fail: badge('!', 26) };
  return { node: group([300, 48], ground, ...Object.values(signs), contentLabel), ground, contentLabel, signs };
});
