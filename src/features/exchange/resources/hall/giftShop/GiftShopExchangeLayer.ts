/*
 * Builds the frame of the exchange window with an empty place for a form, and hands over the form
 * builders keyed by FORM for the component to choose from.
 */
import { prefab } from '#engine/prefab';
import { group, panel } from '#ui';
import { GiftShopExchangeLayer } from '../../../giftShop/GiftShopExchangeLayer';
import { FORM } from '../../../giftShop/giftRows';
import { addressForm, cardForm, FORM_SIZE, itemForm } from './forms';

export default prefab(GiftShopExchangeLayer, (it) => {
  const formNode = group(FORM_SIZE);
  return {
    node: panel('giftShop_exchange', [760, 520], [formNode.at(0, -16)], () => it.closeBtnListener()),
    formNode,
    forms: { [FORM.address]: addressForm, [FORM.delivered]: itemForm, [FORM.topUp]: cardForm },
  };
});
