import { prefab } from '../../../../../engine/prefab';
import { button, panel, text } from '../../../../../ui';
import { StoreCounter } from '../../../StoreCounter';

const SIZE = [560, 356] as const;
/** The ends of a payment that a developer can choose, other than paying. */
const OTHERS = [
  ['slow', 'blue', 'store_slow'],
  ['late', 'blue', 'store_later'],
  ['refuse', 'red', 'store_refuse'],
] as const;

export default prefab(StoreCounter, (it) => {
  const goodsLabel = text('', 30, { style: 'gold', maxWidth: 470 }).at(0, 90);
  const pay = button('green', '', () => it.choose('pay'), [280, 66, 32]);
  pay.node.name = 'pay';
  const others = OTHERS.map(([how, colour, words], i) =>
    button(colour, words, () => it.choose(how), [154, 48, 21]).node.at((i - 1) * 166, -112, { name: how }),
  );
  const note = text('store_note', 17, { wrap: 450 }).at(0, 42);
  const items = [goodsLabel, note, pay.node.at(0, -32), ...others];
  return { node: panel('store_title', SIZE, items, () => it.choose('cancel')), goodsLabel, payLabel: pay.label };
});
