// The parts that all balance panels of the seats share.
import { Sprite } from '#engine/sprite';
import { amount, glow, group, icon, type PictureName, pill, text } from '#ui';

/** Of the whole panel; its ground may be narrower. */
const SIZE = [152, 56] as const;
/** From the longer number to the end of the ground. */
const EDGE = 14;
/** Where both icons begin, and both numbers: x from the middle of the panel. */
const COLUMNS = { icons: -59, numbers: -42 };
/** The two lines: y from its middle. */
const LINES = { upper: 12, lower: -14 };

/** `coin` is the picture of the room's currency: a name, or a path. */
export function seatPanel(coin: PictureName | (string & {})) {
  const goldLabel = amount('', 21, { align: 0, maxWidth: 112 }).at(COLUMNS.numbers, LINES.upper);
  const diamondLabel = text('', 18, { style: 'ice', align: 0, maxWidth: 112 }).at(COLUMNS.numbers, LINES.lower);
  const lightNode = glow(46).at(0, LINES.upper, { opacity: 0, scale: [1.6, 0.7] });
  const lightNode1 = glow(40, '140,210,255').at(0, LINES.lower, { opacity: 0, scale: [1.6, 0.7] });
  const ownGround = pill(SIZE, { fill: 'rgba(16,70,150,.9)', line: '#ffd764', lineWidth: 2.5, radius: 16 });
  const ground = pill(SIZE, { radius: 16 });
  ground.setAnchor(0, 0.5);
  ground.x = -SIZE[0] / 2;
  const needed = () => COLUMNS.numbers + SIZE[0] / 2 + Math.max(goldLabel.width, diamondLabel.width) + EDGE;
  // whoever has little leaves more of the water to the others
  const fit = () => void (ground.width = Math.min(SIZE[0], needed()));
  for (const label of [goldLabel, diamondLabel]) label.on('sizechange', fit);
  fit();
  const first = coin.includes('/') ? new Sprite(coin, [30, 30]) : icon(coin, 27);
  const icons = [first, icon('gem', 23)] as const;
  return {
    node: group(
      SIZE,
      ground,
      ownGround,
      lightNode,
      lightNode1,
      icons[0].at(COLUMNS.icons, LINES.upper),
      icons[1].at(COLUMNS.icons, LINES.lower),
      goldLabel,
      diamondLabel,
    ),
    goldLabel,
    diamondLabel,
    lightNode,
    lightNode1,
    ownGround,
    /** Icons of the two numbers. */
    icons,
  };
}
