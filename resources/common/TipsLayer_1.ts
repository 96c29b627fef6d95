import { prefab } from '../../src/engine/prefab';
import { TipsLayer } from '../../src/popups/TipsLayer';
import { box, button, text } from '../../src/ui';

const MESSAGE = { wrap: 460 } as const;

export default prefab(TipsLayer, (tips) => {
  const btnCancel = button('blue', 'common_cancel', () => tips.cancelBtnEvent(), 'large').node.at(-116, -94);
  const btnSure = button('yellow', 'common_ok', () => tips.sureBtnEvent(), 'large').node.at(116, -94);
  const label_content = text('', 25, MESSAGE).at(0, 28);
  const richtext_Content = text('', 25, { ...MESSAGE, rich: true }).at(0, 28);
  const node = box('common_tips', [label_content, richtext_Content, btnCancel, btnSure], () => tips.closeBtnEvent());
  return { node, btnSure, btnCancel, btnClose: node.find('close')!, label_content, richtext_Content };
});
