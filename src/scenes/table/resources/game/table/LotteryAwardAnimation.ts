// The draw from the prize pool: six cards, a count-down and a button.

import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { DrawCard } from '#scenes/table/prizePool/DrawCard';
import { LotteryAwardAnimation } from '#scenes/table/prizePool/LotteryAwardAnimation';
import {
  amount,
  aura,
  button,
  glowing,
  group,
  icon,
  moving,
  pill,
  pressable,
  pulse,
  rays,
  ribbonTitle,
  row,
  spin,
  text,
} from '#ui';
import { cardBack, cardGround } from '#ui/table';

/** Height of a card. */
const HEIGHT = 189;
/** x of each card. */
const SLOTS = [-400.5, -240.5, -80.5, 78.5, 238.5, 398.5];

const drawCard = prefab(DrawCard, () => {
  const ground = cardGround(HEIGHT);
  const size = [ground.width, HEIGHT] as const;
  const icon = new Sprite(undefined, [92, 92]).at(0, 26);
  const num = amount('', 28, { maxWidth: size[0] - 26 }).at(0, -38);
  const itemName = text('', 17, { style: 'ink', maxWidth: size[0] - 26 }).at(0, -68);
  const cover = pill(size, { fill: 'rgba(6,20,54,.62)', line: 'rgba(6,20,54,0)', radius: 18 }).place({ active: false });
  const front = group(size, ground, icon, num, itemName, cover);
  const back = cardBack(HEIGHT).place({ active: false });
  const body = group(size, front, back);
  const light = moving(aura(...size, 22).place({ active: false }), glowing(1));
  const shine = moving(rays(170).place({ active: false }), spin(14));
  const node = group(size, shine, light, body);
  const touch = pressable(node);
  touch.interactable = false;
  return { node, touch, body, front, back, icon, num, itemName, cover, light, shine };
});

export default prefab(LotteryAwardAnimation, (it) => {
  const cardList = SLOTS.map(() => drawCard());
  for (const card of cardList) card.touch.onClick = () => it.openItem(card);
  const timeLabel = text('', 30, { style: 'gold' });
  const timeNode = row(6, [icon('clock', 30), timeLabel]).at(0, -242, { active: false });
  const pickLabel = moving(text('lottery_pick', 30, { style: 'white' }), pulse(1.06, 1.2)).at(0, -156, {
    active: false,
  });
  const sureBtn = button('yellow', 'lottery_shuffle', () => it.startGacha(), [230, 72, 34]);
  const node = group(
    [1136, 640],
    ribbonTitle('lottery_title').at(0, 232),
    timeNode,
    ...cardList.map(({ node: card }, i) => card.at(SLOTS[i]!, 0)),
    pickLabel,
    sureBtn.node.at(0, -176, { name: 'sureBtn', active: false }),
  );
  return { node, cardList, timeNode, timeLabel, pickLabel, sureBtn };
});
