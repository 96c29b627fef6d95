/*
 * Builds the popup with a ladder of five cannon cards under the player's balance of gems. A card
 * is made with the parts for all its states at once, such as padlock, tick, price button and the
 * words for an unlocked cannon, and nothing here chooses between them. BatteryUpLayer receives
 * these parts as parallel lists and has to show the cards, which start hidden.
 */
import { prefab } from '#engine/prefab';
import { amount, balance, button, group, icon, LARGE, panel, pill, row, rowGround, text, tick } from '#ui';
import { cannon, coin } from '#ui/table';
import { BatteryUpLayer } from '../../../unlock/BatteryUpLayer';

const CARDS = 5;
const CARD = [156, 356] as const;
/**
 * A card's width of 156 and a space of 8. An outline reaches 6 beyond its card, so those of two
 * neighbours would overlap by 4 if both were shown.
 */
const APART = 164;
const PICTURE = [132, 150] as const;
const FOOT = -142;

function card() {
  const outline = pill([CARD[0] + 12, CARD[1] + 12], {
    fill: 'rgba(255,215,100,.35)',
    line: '#ffe27a',
    lineWidth: 7,
    radius: 26,
  });
  const multiple = amount('', 32, { maxWidth: 116 }).at(0, 143);
  const cannonNode = cannon('starter', 1).at(0, 8);
  // Has the size and place of the picture's ground and is added after the cannon, so it darkens
  // the cannon. The padlock and the tick come later still and stay bright.
  const mask = pill(PICTURE, { fill: 'rgba(8,40,86,.42)', line: 'rgba(8,40,86,0)', radius: 18 }).at(0, 44);
  const lock = icon('padlock', 52).at(0, 34);
  const check = tick(44).at(46, 104);
  const sendNum = amount('', 22, { maxWidth: 78 });
  const reward = row(3, [text('+', 24, { style: 'ink' }), coin(24, 0), sendNum]).at(0, -68);
  const gem = icon('gem', 30);
  const price = text('', 28, { style: 'white', maxWidth: 74 });
  // It gets no handler here. The button goes out through btnList, and what a press does has to be
  // attached there.
  const unlock = button('green', '', undefined, [132, 54]);
  unlock.face.put(row(4, [gem, price]).at(0, 1));
  const done = text('cannon_unlocked', 24, { style: 'white', maxWidth: 130 }).at(0, -104);
  const node = group(
    CARD,
    outline,
    rowGround(CARD),
    pill([124, 44], { fill: '#0c2f66', line: '#f2c34b' }).at(0, 143),
    multiple,
    pill(PICTURE, { fill: 'rgba(20,100,184,.28)', line: 'rgba(255,255,255,.6)', radius: 18 }).at(0, 44),
    cannonNode,
    mask,
    lock,
    check,
    reward,
    unlock.node.at(0, FOOT),
    done,
  ).place({ active: false });
  return { node, outline, multiple, cannonNode, mask, lock, check, reward, sendNum, gem, price, unlock, done };
}

export default prefab(BatteryUpLayer, (it) => {
  const cards = Array.from({ length: CARDS }, card);
  const diamonds = balance('gem', '', 150).at(-322, 192);
  // The cards are centred on the panel: for i from 0 to 4 their middles are at -328, -164, 0, 164
  // and 328.
  const node = panel(
    'cannon_unlockTitle',
    LARGE,
    [
      diamonds,
      text('cannon_ladderHint', 20, { style: 'white', maxWidth: 560 }).at(60, 192),
      ...cards.map((one, i) => one.node.at((i - (CARDS - 1) / 2) * APART, -30)),
    ],
    () => it.onCloseClick(),
  );
  // Index i means the same card in each list. Some names say little about the content: diamondList
  // holds the gem icons on the buttons, lockList the price labels, and sendBgList the whole rows
  // with the gold.
  return {
    node,
    diamonds,
    cardList: cards.map((one) => one.node),
    multipleList: cards.map(({ multiple }) => multiple),
    outlineList: cards.map(({ outline }) => outline),
    checkList: cards.map(({ check }) => check),
    cannonList: cards.map(({ cannonNode }) => cannonNode),
    maskList: cards.map(({ mask }) => mask),
    sendBgList: cards.map(({ reward }) => reward),
    sendNumList: cards.map(({ sendNum }) => sendNum),
    btnList: cards.map(({ unlock }) => unlock),
    lockImgList: cards.map(({ lock }) => lock),
    lockSuccessImgList: cards.map(({ done }) => done),
    diamondList: cards.map(({ gem }) => gem),
    lockList: cards.map(({ price }) => price),
  };
});
