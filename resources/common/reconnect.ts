import { prefab } from '../../src/engine/prefab';
import { LoginNetCutScript } from '../../src/login/LoginNetCutScript';
import { group, pill, text, waitingSign } from '../../src/ui';

export default prefab(LoginNetCutScript, () => {
  const timeOutLabel = text('30', 26, { style: 'white' });
  const words = text('networkdibreak', 22, { maxWidth: 380 });
  const ground = pill([440, 170], { fill: 'rgba(6,33,74,.94)', line: '#ffd764', lineWidth: 2.5, radius: 28 });
  const node = group([440, 170], ground, waitingSign(84).at(0, 26), timeOutLabel.at(0, 26), words.at(0, -52));
  return { node, timeOutLabel };
});
