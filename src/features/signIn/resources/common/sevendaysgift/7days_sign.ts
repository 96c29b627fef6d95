/*
 * Builds the sign-in window for `NewSevenGiftLayer`: seven day cards, the month's bar with its
 * chests, the VIP card and the button for signing. `dayOf` and `chestOf` each make one cell and
 * hand its nodes to a `SignDay` or `SignChest`; `vipCard` returns its node and its parts apart,
 * and the prefab at the end puts them all together. Nothing here reads the player's state: labels
 * for changing values start blank or at zero, and nodes that share a place are left for the
 * component to switch. Taps go the other way, to methods of the component.
 */
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { Particles } from '#engine/particles';
import { built, prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  amount,
  aura,
  bar,
  bounce,
  button,
  buttonLook,
  clip,
  face,
  floating,
  glow,
  glowing,
  group,
  icon,
  LARGE,
  moving,
  onField,
  panel,
  pill,
  popOut,
  pressable,
  row,
  type Size,
  text,
  tick,
} from '#ui';
import { rowFace, sparkleFace } from '#ui/surfaces';
import { chestFace } from '#ui/table';
import { NewSevenGiftLayer } from '../../../NewSevenGiftLayer';
import { SignChest } from '../../../SignChest';
import { SignDay } from '../../../SignDay';

// sizes of the cards
const DAY = [148, 124] as const;
/**
 * Two columns and the gap between them: 148 + 8 + 148 = 304.
 */
const LAST_DAY = [304, 124] as const;
/** Where the seven days stand. */
const PLACES = [-340, -184, -28, 128].map((x) => [x, 26] as const);
/**
 * The wide seventh card stands at 50, midway between the columns at -28 and 128, so it reaches
 * from -102 to 202 like the two cards above it.
 */
const SECOND_ROW = [-340, -184, 50].map((x) => [x, -109] as const);

/**
 * Each day gets the parts for all its states at once, such as the tick, the ribbon for tomorrow
 * and the spin button, so a change of state means switching nodes and not building the card again.
 */
const dayOf = (day: number, size: Size) =>
  built(SignDay, (it) => {
    const [width, height] = size;
    // Compares the array itself, not its numbers: a caller has to pass the constant `LAST_DAY`,
    // since an equal copy such as [304, 124] would be laid out as an ordinary day.
    const isLast = size === LAST_DAY;
    const ground = face(rowFace('open', height), size);
    const picture = new Sprite(undefined, isLast ? [84, 84] : [56, 56]);
    const amountLabel = amount('', isLast ? 30 : 23, { maxWidth: width / 2 });
    // Picture and amount share a node, so that they can be moved or hidden as one. On an ordinary
    // day the amount stands below the picture, on the wide card beside it.
    const reward = new Node().add(
      picture.at(isLast ? -50 : 0, isLast ? -8 : 7),
      amountLabel.at(isLast ? 46 : 0, isLast ? -8 : -35),
    );
    const light = moving(aura(width, height, 12), glowing(1.2));
    const nobleWords = text('sign_vipDouble', 17, { style: 'white', maxWidth: 72 });
    const nobleMark = onField(nobleWords, 24, { fill: '#9440e0', line: '#ffd764' });
    const shade = group(size, pill(size, { fill: 'rgba(8,30,72,.62)', line: 'rgba(0,0,0,0)', radius: 20 }), tick(46));
    const tomorrowNode = group(
      [width - 30, 24],
      pill([width - 30, 24], { fill: '#e0402c', line: '#ffd764' }),
      text('tomorrow_get_gift', 14, { style: 'white', maxWidth: width - 44 }),
    );
    // the whole day can be tapped, since the button alone is too small for a finger
    const multiply = buttonLook('yellow', text('sign_newDouble', 18, { style: 'white', maxWidth: 100 }), [116, 30]);
    // `onSpin` is looked up at the moment of the tap, so it may be set after the card is built,
    // and without it a tap does nothing.
    const spinBtn = pressable(group(size, multiply.at(0, 17 - height / 2)), () => it.onSpin?.());
    const multipleLabel = text('', 40, { style: 'bigWin' });
    const handNode = moving(icon('pointer', 34), floating(6, 0.8));
    // Has no opacity at first, so it doesn't cover the reward before `burst` is played.
    const flash = glow(70).place({ opacity: 0 });
    const burst = flash.addComponent(new Animation({ burst: clip({ ...popOut(0.45) }) }));
    // Later children lie over earlier ones: `shade` comes last so that it covers the whole card,
    // the spin button included. `nobleMark` is placed by its measured width, so its right edge
    // juts 6 beyond the card however wide the words come out.
    const node = group(
      size,
      light,
      ground,
      reward,
      text(`day${day}`, 18, { style: 'ink', align: 0, maxWidth: 62 }).at(12 - width / 2, height / 2 - 16),
      nobleMark.at((width - nobleMark.width) / 2 + 6, height / 2 - 9),
      tomorrowNode.at(0, 5 - height / 2, { active: false }),
      flash,
      multipleLabel.at(0, 6),
      spinBtn.node,
      handNode.at(62, 14 - height / 2),
      shade,
    ).place({ name: `day${day}` });
    return {
      node,
      ground,
      reward,
      icon: picture,
      amountLabel,
      shade,
      light,
      nobleMark,
      tomorrowNode,
      spinBtn,
      multipleLabel,
      handNode,
      burst,
    };
  });

const chestOf = (place: number) =>
  built(SignChest, () => {
    // One colour for each of the `CHESTS`, from left to right. A further chest needs an entry
    // here, because the `!` would hide a missing one from the type check.
    const colour = (['wood', 'wood', 'blue', 'violet'] as const)[place]!;
    // Both pictures are made in advance, so opening a chest only takes a change of `picture`.
    const faces = { closed: chestFace(colour, 'closed'), open: chestFace(colour, 'open') };
    const picture = new Sprite(faces.closed, [62, 62]);
    const beckon = picture.addComponent(new Animation({ hop: { ...clip(bounce(10, 0.9)), loop: true } }));
    const light = moving(glow(48), glowing(1.2));
    const shade = tick(26);
    const readyLabel = text('common_claimable', 17, { style: 'gold', maxWidth: 100 });
    const dayLabel = text('', 17, { style: 'white', maxWidth: 100 });
    // The two labels stand at the same place, so they can be read only while one of them is
    // hidden.
    const node = group(
      [90, 104],
      light.at(0, 16),
      picture.at(0, 16),
      shade.at(22, 6),
      readyLabel.at(0, -44),
      dayLabel.at(0, -44),
    ).place({ name: `chest${place}` });
    return { node, picture, faces, beckon, light, shade, readyLabel, dayLabel };
  });

const MONTH = [832, 108] as const;
const BAR = 568;
const CHESTS = 4;
const VIP = [190, 338] as const;

/** The gold for VIP players. */
function vipCard(it: NewSevenGiftLayer) {
  const vipAwardCountNode = amount('', 46, { maxWidth: 160 });
  const lockNode = icon('padlock', 42);
  const vipMaxAwardNode = text('sign_vipMost', 16, { style: 'white', wrap: 166 });
  const vipTodayRecvNode = text('sign_vipToday', 16, { style: 'white', wrap: 166 });
  const vipReceivedNode = row(6, [tick(26), text('common_claimed', 19, { style: 'white', maxWidth: 120 })]);
  const claimLook = buttonLook('green', text('common_claim', 25, { style: 'white', maxWidth: 130 }), [150, 50]);
  const sparks = group([10, 10]);
  const sparkles = sparks.addComponent(
    new Particles({
      pictures: [sparkleFace('#fff6c0')],
      rate: 9,
      life: [0.7, 1.3],
      x: [-80, 80],
      y: [-30, 60],
      speedY: [12, 34],
      scale: [0.15, 0.4],
      spin: [-60, 60],
    }),
  );
  const question = pressable(
    group([40, 40], pill([30, 30], { fill: '#1459a8', line: '#ffd764' }), text('?', 20, { style: 'white' })),
    () => it.clickVipAwardTips(),
  );
  // Two pairs share a place: the lines about the most and about today's gold at -72, and the
  // claimed mark and the claim button at -124. One of each pair has to be inactive; here only the
  // claimed mark starts that way.
  const node = group(
    VIP,
    pill(VIP, { fill: 'rgba(104,48,190,.88)', line: '#ffd764', radius: 20 }),
    text('sign_vipTitle', 19, { style: 'gold', maxWidth: 140 }).at(-17, 145),
    question.at(74, 145),
    moving(glow(76), glowing(2.4)).at(0, 54),
    icon('crown', 92).at(0, 58),
    sparks.at(0, 40),
    lockNode.at(42, 26),
    vipAwardCountNode.at(0, -24),
    vipMaxAwardNode.at(0, -72),
    vipTodayRecvNode.at(0, -72),
    vipReceivedNode.at(0, -124, { active: false }),
    claimLook.at(0, -124),
  );
  // The whole card takes the tap; `claimLook` only looks like a button and has no action of its
  // own.
  const rightPart = pressable(node, () => it.clickVipSignBtn());
  const parts = {
    rightPart,
    claimLook,
    lockNode,
    vipMaxAwardNode,
    vipTodayRecvNode,
    vipReceivedNode,
    vipAwardCountNode,
    sparkles,
  };
  return { node, parts };
}

export default prefab(NewSevenGiftLayer, (it) => {
  const dayNodes = [...PLACES, ...SECOND_ROW].map(([x, y], i) => {
    const cell = dayOf(i + 1, i === 6 ? LAST_DAY : DAY);
    cell.node.at(x, y);
    return cell;
  });

  const monthlyNodes = Array.from({ length: CHESTS }, (_, place) => chestOf(place));
  const monthlyProgress = bar([BAR, 16], 0, undefined, 'gold');
  const daysCount = text('0', 42, { style: 'gold' });
  const barMiddle = 84;
  // The bar starts at 84 - 284 = -200, and each chest stands 8 left of the end of its quarter: the
  // first at -200 + 142 - 8 = -66, the last at 360. Equal steps are needed because
  // `monthlyProgress` in signIn.ts gives each chest an equal share of the bar.
  const month = group(
    MONTH,
    pill(MONTH, { fill: 'rgba(72,74,206,.85)', line: '#8fe0ff', radius: 20 }),
    text('sign_total', 17, { style: 'white', maxWidth: 176 }).at(-312, 30),
    daysCount.at(-312, -12),
    monthlyProgress.at(barMiddle, -20),
    ...monthlyNodes.map(({ node }, i) => node.at(barMiddle - BAR / 2 + (BAR * (i + 1)) / CHESTS - 8, 4)),
  );

  const vip = vipCard(it);
  const tipsText = text('', 17, { align: 0 });
  const tips = [354, 138] as const;
  const vipAwardTipsNode = group(
    tips,
    pill(tips, { fill: 'rgba(6,33,74,.96)', line: '#ffd764', radius: 18 }),
    tipsText,
  );
  // Leaves a margin of 22 at the left edge of the box: 22 - 177 = -155.
  tipsText.at(22 - tips[0] / 2, 0);

  const allSignBtn = button('green', 'sign_now', () => void it.clickAllSignBtn(), [230, 66, 34]);
  // Takes no taps until the component makes it interactable.
  allSignBtn.interactable = false;
  // Stands exactly where the green button does, so only one of the two may be active. It has no
  // action, and just its node is handed on.
  const greyed = button('grey', 'sign_done', undefined, [230, 66, 30]);
  greyed.interactable = false;
  const graySignBtn = greyed.node.place({ active: false });

  // `toReversed` copies, so the component still gets `dayNodes` from day 1 to day 7. The box with
  // the tips comes last in order to lie over the cards.
  const node = panel(
    'sign_title',
    LARGE,
    [
      month.at(0, 156),
      ...dayNodes.toReversed(), // drawn from last to first, so that what hangs below a day lies over the next row
      vip.node.at(320, -84),
      allSignBtn.node.at(-106, -212),
      graySignBtn.at(-106, -212),
      vipAwardTipsNode.at(80, 40, { active: false }),
    ],
    () => it.closeBtnClick(),
  );
  return {
    ...vip.parts,
    node,
    dayNodes,
    monthlyNodes,
    daysCount,
    monthlyProgress,
    allSignBtn,
    graySignBtn,
    vipAwardTipsNode,
    tipsText,
  };
});
