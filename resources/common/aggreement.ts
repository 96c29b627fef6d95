import { prefab } from '../../src/engine/prefab';
import { button, group, pill, webPage } from '../../src/ui';
import { CommonWebView } from '../../src/util/CommonWebView';

export default prefab(CommonWebView, (page) => {
  const mWebView = webPage([1100, 582]).at(0, -29);
  const ground = pill([1136, 640], { fill: '#0e3f82', radius: 24 });
  const back = button('blue', 'common_back', () => page.backClick());
  return { node: group([1136, 640], ground, mWebView, back.at(-491, 291)), mWebView };
});
