// Builds the cards of players: the plain one, and the one with things to throw.

import { MAGIC_PRICE } from '#core/fish/throws';
import { Sprite } from '#engine/sprite';
import { MAGICS } from '#scenes/table/seats/emojis';
import { grid, group, icon, pill, plate, pressable, row, type Size, text, well, wordsOf } from '#ui';

/** Width of both cards. */
const WIDTH = 330;
/** Height of the part about the player. */
const ABOUT = 132;
/** Height of the part with things to throw. */
const THROWS = 168;

/** A caption with a value beside it. */
function entry(caption: string) {
  const value = text('', 17, { style: 'white', maxWidth: 120 });
  const node = row(6, [text(caption, 18, { colour: '#a9dcff', maxWidth: 130 }), value]);
  node.setAnchor(0, 0.5);
  return { node, value };
}

function about(top: number) {
  const playerHeadIcon = new Sprite(undefined, [62, 62]);
  const head = group([74, 74], pill([74, 74], { fill: '#1a63b8', line: '#ffd764', radius: 16 }), playerHeadIcon);
  const vipLabel = text('', 16, { style: 'gold' });
  const name = entry('nickname');
  const level = entry('levelnum');
  const cannon = entry('gunrating');
  const id = entry('gameid');
  const entries = [name, level, cannon, id];
  entries.forEach(({ node }, i) => {
    node.setPosition(-64, top - 28 - i * 26);
  });
  return {
    items: [head.at(-112, top - 52), vipLabel.at(-112, top - 104), ...entries.map(({ node }) => node)],
    labels: {
      playerHeadIcon,
      vipLabel,
      nicknameLabel: name.value,
      levelLabel: level.value,
      cannonLabel: cannon.value,
      userIdLabel: id.value,
    },
  };
}

/** The background of a card. Touches don't go through it to the sea. */
function ground(size: Size) {
  return group(size, pill(size, { fill: 'rgba(8,40,92,.94)', line: '#ffd764', lineWidth: 2.5, radius: 24 })).blocks();
}

export function plainCard() {
  const { items, labels } = about(ABOUT / 2);
  const bgNode = ground([WIDTH, ABOUT]).add(...items);
  return { node: group([0, 0], bgNode), bgNode, ...labels };
}

function cost(coin: Sprite) {
  const node = row(5, [text(wordsOf('magic_cost', [MAGIC_PRICE]), 15, { style: 'gold', maxWidth: 120 }), coin]);
  node.setAnchor(1, 0.5);
  return node;
}

export function magicCard() {
  const height = ABOUT + THROWS;
  const { items, labels } = about(height / 2);
  const magicBtns = MAGICS.map(({ thrown }) => pressable(plate(thrown, 54)));
  const costGoldText = cost(icon('coin', 22));
  const costEnergyText = cost(icon('stoneViolet', 22));
  const foot = THROWS - height / 2;
  const bgNode = ground([WIDTH, height]).add(
    ...items,
    well([WIDTH - 20, THROWS - 10]).at(0, foot - THROWS / 2),
    text('Magicemoji', 17, { style: 'white', align: 0, maxWidth: 130 }).at(-142, foot - 22),
    ...[costGoldText, costEnergyText].map((it) => it.at(142, foot - 22)),
    grid(4, [18, 5], magicBtns).at(0, foot - 93),
  );
  return { node: group([0, 0], bgNode), bgNode, ...labels, magicBtns, costGoldText, costEnergyText };
}
