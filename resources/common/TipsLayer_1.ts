import { TipsLayer } from '#core/popups/TipsLayer';
import { prefab } from '#engine/prefab';
import { box, button, icon, row, text } from '#ui';

const MESSAGE = { wrap: 460 } as const;

export default prefab(TipsLayer, (tips) => {
  const cancel = button('blue', 'common_cancel', () => tips.cancelBtnEvent(), 'large');
  const sure = button('yellow', 'common_ok', () => tips.sureBtnEvent(), 'large');
  const priceLabel = text('', 32, { style: 'white' });
  const priceNode = sure.face.put(row(8, [icon('gem', 40), priceLabel])).at(0, 2, { active: false });
  const btnCancel = cancel.node.at(-116, -94);
  const btnSure = sure.node.at(116, -94);
  const label_content = text('', 25, MESSAGE).at(0, 28);
  const richtext_Content = text('', 25, { ...MESSAGE, rich: true }).at(0, 28);
  const node = box('common_tips', [label_content, richtext_Content, btnCancel, btnSure], () => tips.closeBtnEvent());
  const labels = {
    sureLabel: sure.label,
    priceNode,
    priceLabel,
    cancelLabel: cancel.label,
    label_content,
    richtext_Content,
  };
  return { node, btnSure, btnCancel, btnClose: node.find('close')!, ...labels };
});
