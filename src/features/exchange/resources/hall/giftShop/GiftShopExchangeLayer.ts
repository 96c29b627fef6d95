import { prefab } from '#engine/prefab';
import { group, panel } from '#ui';
import { GiftShopExchangeLayer } from '../../../giftShop/GiftShopExchangeLayer';
import { addressForm, bindForm, cardForm, FORM, itemForm } from './forms';

export default prefab(GiftShopExchangeLayer, (it) => {
  const formNode = group(FORM);
  return {
    node: panel('giftShop_exchange', [760, 520], [formNode.at(0, -16)], () => it.closeBtnListener()),
    formNode,
    bindForm,
    forms: { 0: addressForm, 1: addressForm, 2: itemForm, 3: cardForm, 4: itemForm },
  };
});
