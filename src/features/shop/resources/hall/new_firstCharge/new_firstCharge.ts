/*
 * Builds the window of the first purchase, where the player chooses between two packs side by
 * side. One function makes both cards, and the id decides their colours and whether a cannon or a
 * chest is shown. Contents, names and prices are empty here, and each pack is returned with its id
 * so that the component can fill the right one.
 */
import { prefab } from '#engine/prefab';
import { propOf } from '#resources/common/propPrefab';
import {
  button,
  floating,
  glow,
  grid,
  group,
  LARGE,
  moving,
  panel,
  pill,
  rays,
  rowGround,
  type Size,
  spin,
  text,
} from '#ui';
import { cannon, chest } from '#ui/table';
import { type FirstPack, NewFirstCharge } from '../../../NewFirstCharge';

const CARD: Size = [402, 356];
/** The items of a pack, a little smaller than elsewhere. */
const thing = propOf(0.83);

export default prefab(NewFirstCharge, (it) => {
  // `x` is the middle of the card: at -210 and 210, cards of 402 leave 18 between them.
  const pack = (id: FirstPack['id'], x: number) => {
    const isGreat = id === 'SC_02';
    const contents = grid(2, 5);
    const cannonLabel = text('', 23, { style: 'white', maxWidth: 350 });
    const buy = button(isGreat ? 'green' : 'yellow', '', () => it.pay(id), [230, 62, 32]);
    // The button is named after the product, so the two can be told apart.
    buy.node.name = id;
    // Wrapped in a group below, so that the floating moves the group and the cannon keeps its
    // place at -34.
    const treasure = isGreat ? cannon('blaze', 1.1).at(0, -34) : chest(112, 'violet', 'full');
    const node = group(
      CARD,
      rowGround(CARD, isGreat ? 'ready' : 'open'),
      pill([380, 38], { fill: isGreat ? '#b8243c' : '#1459a8', line: '#ffe27a', radius: 16 }).at(0, 150),
      cannonLabel.at(0, 150),
      moving(rays(86), spin(20)).at(-126, 4),
      glow(70, '255,205,90', 0.8).at(-126, 4),
      moving(group([10, 10], treasure), floating(5)).at(-126, 6),
      contents.at(84, 2),
      buy.node.at(0, -166),
    );
    return { id, contents, cannonLabel, node: node.at(x, -6), price: buy.label };
  };
  // The order matters: `firstCharge1Lb` and `firstCharge2Lb` below are taken by position. As a
  // tuple, both places are known to be filled.
  const packs = [pack('SC_01', -210), pack('SC_02', 210)] as const;
  const node = panel(
    'firstCharge_title',
    LARGE,
    [
      text('firstCharge_des', 23, { style: 'gold', maxWidth: 520 }).at(-130, 200),
      text('firstCharge_or', 19, { style: 'white', maxWidth: 240 }).at(270, 200),
      ...packs.map((one) => one.node),
      text('firstChargeTips', 16, { maxWidth: 800 }).at(0, -234),
    ],
    () => it.closeBtnListener(),
  );
  return { node, firstCharge1Lb: packs[0].price, firstCharge2Lb: packs[1].price, packs, itemPrefab: thing };
});
