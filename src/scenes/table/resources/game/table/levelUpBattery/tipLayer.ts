// A message box with a single button.

import { TipLayer } from '#core/popups/TipLayer';
import { prefab } from '#engine/prefab';
import { box, button, text } from '#ui';

export default prefab(TipLayer, (tip) => {
  const content = text('', 24, { wrap: 430 }).at(0, 26);
  const sure = button('yellow', 'common_ok', () => tip.sureBtnEvent(), 'large');
  const node = box(
    'common_tips',
    [content, sure.node.place({ name: 'btnSure' }).at(0, -80)],
    () => tip.close(),
    [508, 270],
  );
  return { node, btnClose: node.find('close')!, content };
});
