// The card of a skin, with its cannon, its shot and its net.
import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { button, clip, group, icon, pill, row, rowGround, type Size, styled, text, tick, wobble } from '#ui';
import { bullet, cannon, net } from '#ui/table';
import { LevelUpBatteryItem } from '../../../../skins/LevelUpBatteryItem';

/**
 * The list of skins uses this too: the width as the width of an item, and the height for its
 * visible part, 396 + 28 = 424. That leaves room for the frame, which is 406 high.
 */
export const CARD: Size = [146, 396];
const PICTURE: Size = [128, 214];
const FOOT = -152;
/** The seconds from one shake of the lock to the next. */
const SHAKES = 2.4;

export default prefab(LevelUpBatteryItem, (it) => {
  // Lies behind the card and shows 5 at each side. The list sets cards 10 apart, so a wider frame
  // would run into the next card.
  const equipNode = pill([CARD[0] + 10, CARD[1] + 10], {
    fill: 'rgba(255,215,100,.35)',
    line: '#ffe27a',
    lineWidth: 7,
    radius: 25,
  });
  const nameLabel = text('', 18, { style: { ...styled('white', 18), lineHeight: 1.1 }, wrap: 132, align: 0.5 });
  const netSprite = net('starter', 40);
  const shotSprite = bullet();
  const cannonNode = cannon('starter', 0.9);
  const lock = icon('padlock', 46);
  lock.addComponent(new Animation({ lock: clip(wobble(), { loop: true, length: SHAKES }) }));
  const putOnNode = row(6, [tick(28), text('cannon_equipped', 24, { style: 'white', maxWidth: 90 })]);
  const haveNode = button('green', 'cannon_equip', () => it.putOnListener(), [124, 54]).node;
  const vipLabel = text('', 18, { style: { ...styled('ink', 18), lineHeight: 1.1 }, wrap: 132 });
  const source = button('blue', 'vip_check', () => it.sourceBtnListener(), [124, 54, 22]);
  // The group has no size of its own, so its middle is the button's. The label stands 52 above it,
  // at -100 on the card, between the picture's edge at -71 and the button's at -125.
  const noHaveNode = group([0, 0], vipLabel.at(0, 52), source);
  // The last three parts share one place at the foot, and none is hidden here: LevelUpBatteryItem
  // must leave only one of them visible.
  const node = group(
    CARD,
    equipNode,
    rowGround(CARD),
    pill([136, 48], { fill: '#0c2f66', line: '#f2c34b', radius: 16 }).at(0, 168),
    nameLabel.at(0, 168),
    pill(PICTURE, { fill: 'rgba(20,100,184,.9)', line: 'rgba(255,255,255,.6)', radius: 18 }).at(0, 36),
    netSprite.at(0, 96),
    shotSprite.at(0, 104),
    cannonNode.at(0, -34),
    lock.at(40, -44),
    putOnNode.at(0, FOOT),
    haveNode.at(0, FOOT),
    noHaveNode.at(0, FOOT),
  );
  // lockImg is the animation on the padlock and not the padlock itself. The lookup relies on the
  // component added above.
  return {
    node,
    cannonNode,
    shotSprite,
    netSprite,
    nameLabel,
    equipNode,
    putOnNode,
    haveNode,
    noHaveNode,
    vipLabel,
    lockImg: lock.get(Animation)!,
  };
});
