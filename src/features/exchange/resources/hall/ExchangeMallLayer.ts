/*
 * Builds the box for exchanging one fixed prize, whose picture and name are set here, while the
 * icon and the amount of the price are left for the component to fill. The two lower buttons open
 * their windows directly through the popup helper, without a method of the component; closing does
 * go through it.
 */
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { to } from '#core/popups/ways';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { box, button, floating, glow, glowing, group, moving, row, text } from '#ui';
import { ExchangeMallLayer } from '../../phoneBill/ExchangeMallLayer';

const SIZE = [560, 400] as const;

export default prefab(ExchangeMallLayer, (it) => {
  const costIcon = new Sprite(undefined, [38, 38]);
  const costLabel = text('', 26, { style: 'white' });
  const card = group(
    [160, 160],
    moving(glow(92, '255,214,110', 0.8), glowing(2.2)),
    moving(new Sprite('common/propicon/icon_44', [124, 124]), floating(5)),
  );
  const records = button('blue', 'giftShop_records', to(ViewConstantVals.exchangeRecordLayer), 'large').node;
  const exchange = button('green', 'giftShop_exchange', to(ViewConstantVals.InputPhoneNumLayer), 'large').node;
  return {
    node: box(
      'giftShop_exchange',
      [
        card.at(0, 52),
        text('item_100044', 22, { style: 'white' }).at(0, -30),
        row(8, [costIcon, costLabel]).at(0, -62),
        records.at(-112, -144),
        exchange.at(112, -144),
      ],
      () => it.closeBtnClick(),
      SIZE,
    ),
    costIcon,
    costLabel,
  };
});
