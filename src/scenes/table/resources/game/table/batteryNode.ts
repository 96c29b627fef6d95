// The cannon of a seat, with all its marks. Its origin is at the edge of the sea, and it points into the sea.

import { PIVOT } from '#core/fish/seats';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { CoinFountain } from '#scenes/table/seats/CoinFountain';
import { CANNON_SIZE, SeatCannon } from '#scenes/table/seats/SeatCannon';
import { SeatCard } from '#scenes/table/seats/SeatCard';
import { amount, button, glow, group, icon, pill, pressable, sparkle, text } from '#ui';
import { cannon, landingRing } from '#ui/table';
import effectGold from '../effect/effectGold';
import magicCard from '../playerInfo/magicCard';
import plainCard from '../playerInfo/plainCard';
import gatlingParts from './gatling';
import prizeMarks from './prizeMarks';
import menuPrefab from './seatMenu';
import skillMarks from './skillMarks';

/** Size of the sign that tells why the multiple is being lowered. */
const TIP = [270, 46] as const;

/** Opens the player's card or the menu above the cannon. */
const seatCard = prefab(SeatCard, () => ({ node: new Node(), plainCard, magicCard, menuPrefab }));

export default prefab(SeatCannon, (it) => {
  const figure = cannon('starter', CANNON_SIZE).at(0, PIVOT);
  const changeFlash = new Node().add(glow(90), sparkle(56)).at(0, PIVOT + 40, { active: false });
  const multipleLabel = amount('', 23, { maxWidth: 84 }).at(0, 16);
  const plate = pill([98, 28], { fill: '#0c2f66', line: '#f2c34b' }).at(0, 16);
  const addBtn = button('yellow', '+', () => it.btnAddClick(), [50, 46, 34]).node.at(80, 29);
  const subBtn = button('yellow', '−', () => it.btnSubClick(), [50, 46, 34]).node.at(-80, 29);
  const lockGround = pill([54, 54], { fill: 'rgba(6,20,50,.8)', radius: 27 });
  const padlock = icon('padlock', 38).at(0, 2);
  const lockedIcon = group([54, 54], lockGround, padlock).at(0, PIVOT + 16, { active: false });
  pressable(lockedIcon, () => it.offerUnlocking());
  const lack = text('batteryNode_tips', 20, { style: 'white', maxWidth: 250 });
  const forceChangeTip = group(TIP, pill(TIP), lack).at(0, 170, { active: false });
  const ownHalo = landingRing(128).at(0, PIVOT, { opacity: 150, active: false });
  const multipleNode = new Node().add(plate, multipleLabel, subBtn, addBtn, lockedIcon);
  const gatling = gatlingParts();
  const card = seatCard();
  const marksOfPrizes = prizeMarks();
  const touched = group([92, 104]).at(0, 52, { name: 'seatTouch' });
  pressable(touched, () => card.showPlayerInfo());
  const risingNode = new Node().add(ownHalo, figure, changeFlash, touched, multipleNode, gatling);
  const marks = skillMarks();
  const bankruptcyNode = new Node().at(0, 40);
  const fountain = new Node().addComponent(Object.assign(new CoinFountain(), { effectGold }));
  const node = new Node().add(risingNode, fountain, bankruptcyNode, forceChangeTip, marks, marksOfPrizes, card);
  return {
    node,
    figure,
    risingNode,
    multipleNode,
    multipleLabel,
    addBtn,
    subBtn,
    ownHalo,
    lockedIcon,
    changeFlash,
    forceChangeTip,
    bankruptcyNode,
    gatling,
    marks,
    prizeMarks: marksOfPrizes,
    card,
    fountain,
  };
});
