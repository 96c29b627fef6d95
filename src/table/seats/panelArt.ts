// What the balance panels of the seats are made of.
import { Sprite } from '../../engine/sprite';
import { amount, glow, group, icon, type PictureName, pill, text } from '../../ui';

const SIZE = [166, 66] as const;

/** The first picture is what the room is played with: a name, or a path. */
export function seatPanel(coin: PictureName | (string & {})) {
  const goldLabel = amount('', 20, { align: 0, maxWidth: 118 }).at(-42, 14);
  const diamondLabel = text('', 17, { style: 'ice', align: 0, maxWidth: 118 }).at(-42, -15);
  const lightNode = glow(46).at(0, 14, { opacity: 0, scale: [1.8, 0.8] });
  const lightNode1 = glow(40, '140,210,255').at(0, -15, { opacity: 0, scale: [1.8, 0.8] });
  const ownGround = pill(SIZE, { fill: 'rgba(16,70,150,.9)', line: '#ffd764', lineWidth: 2.5, radius: 18 });
  const first = coin.includes('/') ? new Sprite(coin, [34, 34]) : icon(coin, 30);
  const icons = [first, icon('gem', 26)] as const;
  return {
    node: group(
      SIZE,
      pill(SIZE, { radius: 18 }),
      ownGround,
      lightNode,
      lightNode1,
      icons[0].at(-62, 14),
      icons[1].at(-62, -15),
      goldLabel,
      diamondLabel,
    ),
    goldLabel,
    diamondLabel,
    lightNode,
    lightNode1,
    ownGround,
    /** What the two numbers count. */
    icons,
  };
}
