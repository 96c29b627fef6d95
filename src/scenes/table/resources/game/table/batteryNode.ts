// The cannon of a seat, with all its marks. Its origin is at the edge of the sea, and it points into the sea.

import { PIVOT } from '#core/fish/seats';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { CoinFountain } from '#scenes/table/seats/CoinFountain';
import { HoldMark } from '#scenes/table/seats/HoldMark';
import { CANNON_SIZE, SeatCannon } from '#scenes/table/seats/SeatCannon';
import { SeatCard } from '#scenes/table/seats/SeatCard';
import { amount, button, disc, glow, group, icon, pill, pressable, sparkle, text } from '#ui';
import { cannon, Hint } from '#ui/table';
import effectGold from '../effect/effectGold';
import magicCard from '../playerInfo/magicCard';
import plainCard from '../playerInfo/plainCard';
import gatlingParts from './gatling';
import prizeMarks from './prizeMarks';
import menuPrefab from './seatMenu';
import skillMarks from './skillMarks';

/** Size of the disc on which the player's own cannon stands: pale, since several cannons are dark, with a rim for bright seas. */
const STAND = 138;
/** That of a neighbour's: dark and small, so that his cannon is found among the fish, but doesn't call. */
const STAND_BESIDE = 112;
/** Size of the sign that tells what the player lacks. */
const TIP = [270, 46] as const;
/** What a player can do whose cannon is locked: as wide as there is room beside the tray of skills. */
const ADVICE = [220, 60] as const;
/** The sign on a cannon that can't fire. It is small, so that it does not cover buttons and badges. */
const SIGN = [104, 34] as const;

/** Opens the player's card or the menu above the cannon. */
const seatCard = prefab(SeatCard, () => ({ node: new Node(), plainCard, magicCard, menuPrefab }));

export default prefab(SeatCannon, (it) => {
  const figure = cannon('starter', CANNON_SIZE).at(0, PIVOT);
  const changeFlash = new Node().add(glow(90), sparkle(56)).at(0, PIVOT + 40, { active: false });
  const multipleLabel = amount('', 21, { maxWidth: 84 }).at(0, 16);
  const plate = pill([98, 28], { fill: '#0c2f66', line: '#f2c34b' }).at(0, 16);
  const addBtn = button('yellow', '+', () => it.btnAddClick(), [50, 46, 34]).node.at(80, 29);
  // above the gains, which rise from the purse
  const biggerHint = addBtn.addComponent(
    new Hint(text('battery_bigger', 18, { style: 'white' }), { right: -25, above: 102 }),
  );
  const subBtn = button('yellow', '−', () => it.btnSubClick(), [50, 46, 34]).node.at(-80, 29);
  const lockGround = pill([54, 54], { fill: 'rgba(6,20,50,.8)', radius: 27 });
  const advice = group(ADVICE, pill(ADVICE), text('battery_locked', 20, { style: 'white', wrap: 204 })).at(0, 65);
  const padlock = icon('padlock', 38).at(0, 2);
  const lockedIcon = group([54, 54], lockGround, padlock, advice).at(0, PIVOT + 16, { active: false });
  pressable(lockedIcon, () => it.offerUnlocking());
  const forceChangeLabel = text('', 20, { style: 'white', maxWidth: 250 });
  const forceChangeTip = group(TIP, pill(TIP), forceChangeLabel).place({ active: false });
  const ownStand = disc(STAND, 'rgba(190,232,255,.9)', '#ffb92e', 7);
  ownStand.at(0, PIVOT, { active: false });
  const standBeside = disc(STAND_BESIDE, 'rgba(8,38,92,.72)', 'rgba(160,220,255,.8)', 4);
  standBeside.at(0, PIVOT, { active: false });
  const multipleNode = new Node().add(plate, multipleLabel, subBtn, addBtn, lockedIcon);
  const gatling = gatlingParts();
  const card = seatCard();
  const marksOfPrizes = prizeMarks();
  const touched = group([92, 104]).at(0, 52, { name: 'seatTouch' });
  pressable(touched, () => card.showPlayerInfo());
  const risingNode = new Node().add(ownStand, standBeside, figure, changeFlash, touched, multipleNode, gatling);
  const marks = skillMarks();
  const bankruptcyNode = new Node().at(0, 40);
  const words = text('', 19, { maxWidth: 94 });
  const sign = group(SIGN, pill(SIGN), words).at(0, 56, { active: false });
  const node = new Node().add(risingNode, bankruptcyNode, forceChangeTip, marks, marksOfPrizes, sign, card);
  node.addComponent(Object.assign(new HoldMark(), { sign, words, figure, cannon: it }));
  const fountain = node.addComponent(Object.assign(new CoinFountain(), { effectGold }));
  return {
    node,
    figure,
    risingNode,
    multipleNode,
    multipleLabel,
    addBtn,
    biggerHint,
    subBtn,
    ownStand,
    standBeside,
    lockedIcon,
    changeFlash,
    forceChangeTip,
    forceChangeLabel,
    bankruptcyNode,
    gatling,
    marks,
    prizeMarks: marksOfPrizes,
    card,
    fountain,
  };
});
