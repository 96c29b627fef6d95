/*
 * Builds the node trees of the daily gift window and ties them to the components that drive them.
 * Each factory makes its parts, stacks them and returns them under the names by which its
 * component reaches them; `it` is that component, used only inside click handlers. The window at
 * the end creates the free page and the pay page once, both hidden, and hands over the tab prefab
 * for the component to fill the empty column. Positions count from the middle of the parent, with
 * y growing upwards.
 */
import { probability } from '#core/popups/Probability';
import type { Item } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  amount,
  button,
  column,
  face,
  floating,
  glow,
  glowing,
  group,
  icon,
  LARGE,
  markDot,
  moving,
  panel,
  pill,
  pressable,
  pulse,
  rays,
  redTag,
  row,
  rowGround,
  spin,
  text,
  tick,
  wordsOf,
} from '#ui';
import { rowFace, tabFace } from '#ui/surfaces';
import { chest } from '#ui/table';
import { DailyFreePage } from '../../../../daily/DailyFreePage';
import { DailyGiftIcon } from '../../../../daily/DailyGiftIcon';
import { DailyGiftLayer } from '../../../../daily/DailyGiftLayer';
import { DailyGiftLeftBtn } from '../../../../daily/DailyGiftLeftBtn';
import { DailyGiftPage } from '../../../../daily/DailyGiftPage';

const TAB = [196, 82] as const;
/**
 * Three days with gaps of 12 take 3 * 196 + 2 * 12 = 612, which just fits the page width of 624.
 */
const DAY = [196, 322] as const;
/** What a day stands on, with words that tell when it can be bought. */
const PEDESTAL = [176, 40] as const;
/**
 * The pedestal reaches from -154 to -114, so it stays 7 above the lower edge of a day, which is at
 * -161.
 */
const PEDESTAL_Y = -134;
/**
 * Three rewards with gaps of 6 are 3 * 72 + 2 * 6 = 228 high. Hung from 114 they end at -114,
 * exactly where the pedestal begins, so a greater height here would cover the status.
 */
const AWARD = [176, 72] as const;
/** The size of the page beside the tabs. */
const PAGE = [624, 340] as const;
/**
 * The page spans -208 to 416, and the tabs at -318 span -416 to -220. That leaves a gap of 12 and
 * equal margins on both sides of the window.
 */
const PAGE_X = 104;
const PAGE_Y = 42;
/** From the chest to the rewards on both sides of it. */
const ASIDE = 196;
/**
 * The button is 66 high and so reaches up to -173, while the page ends at -128; the countdown, 52
 * above this line, stands in between.
 */
const ACTION_Y = -206;

const leftButton = prefab(DailyGiftLeftBtn, (it) => {
  // The component picks a ground from this list by its index, so the order matters. The tab starts
  // with the second one.
  const freeBtnSpList = [tabFace(true), tabFace(false), rowFace('ready', TAB[1])] as const;
  const ground = face(freeBtnSpList[1], TAB);
  const payLabel = text('', 24, { style: 'white', maxWidth: 118 }).at(0, 10);
  const leftTimeLabel = text('', 18, { style: 'white', maxWidth: 144 }).at(0, -20);
  const upNode = moving(redTag('dailyGift_goOn', 24), pulse(1.08, 0.9)).at(44, 38);
  const redPointNode = markDot().at(TAB[0] / 2 - 6, TAB[1] / 2 - 6);
  const pictures = {
    1: icon('dailyPack', 44).at(-72, 4), // leaves room for the countdown
    2: chest(52, 'wood', 'full').at(-62, 0),
    3: chest(56, 'blue', 'full').at(-62, 0),
    4: chest(60, 'violet', 'full').at(-62, 0),
    5: group([64, 56], moving(glow(40), glowing(1.6)), icon('chestGolden', 58)).at(-62, 0),
  };
  const body = group(TAB, ground, ...Object.values(pictures), payLabel, leftTimeLabel, upNode, redPointNode);
  return {
    node: pressable(body, () => it.clickListener()).node,
    ground,
    freeBtnSpList,
    payLabel,
    leftTimeLabel,
    pictures,
    upNode,
    redPointNode,
  };
});

/** The old price, crossed out. */
function former() {
  // The line follows the label: whenever new words change its size, the line becomes 6 wider, so
  // it sticks out by 3 on each side. Its 40 is only the width before the first price is set.
  const disLabel = text('', 16, { style: 'ink', maxWidth: 90 });
  const line = pill([40, 2], { fill: '#d8301c', line: '#d8301c', lineWidth: 1 });
  disLabel.on('sizechange', () => void (line.width = disLabel.width + 6));
  return { disLabel, node: group([90, 20], disLabel, line) };
}

const award = prefab(DailyGiftIcon, () => {
  // The picture ends at -50 + 29 = -21, and a price of the full 100 begins at 30 - 50 = -20, so
  // the longest price just misses it.
  const iconSprite = new Sprite(undefined, [58, 58]).at(-50, 0);
  const priceLabel = amount('', 25, { maxWidth: 100 }).at(30, 0);
  const { disLabel, node: disNode } = former();
  const ground = pill(AWARD, { fill: 'rgba(255,255,255,.5)', line: 'rgba(255,255,255,.8)', radius: 14 });
  return {
    node: group(AWARD, ground, iconSprite, priceLabel, disNode.at(30, -20)),
    iconSprite,
    priceLabel,
    disNode,
    disLabel,
  };
});

/**
 * The words contain the number of the day, so they are filled in first and then set on the
 * finished label. Days count from 1.
 */
const dayName = (day: number) => {
  const name = text('', 21, { style: 'ink', maxWidth: 150 });
  name.text = wordsOf('invest_day', [day]);
  return name;
};

/** The page of a pack, with the three days of a row. */
const payPage = prefab(DailyGiftPage, () => {
  // The floors below begin with the second of these pictures; both have the height of the
  // pedestal, so they can be swapped without stretching.
  const floorSpriteList = [rowFace('ready', PEDESTAL[1]), rowFace('open', PEDESTAL[1])] as const;
  const days = [1, 2, 3].map((day) => {
    const floor = face(floorSpriteList[1], PEDESTAL);
    // The column is empty until rewards made from `iconPrefab` are put in. Its anchor is at the
    // top, so it grows downwards from under the name, however many rewards there are.
    const awards = column(6);
    awards.setAnchor(0.5, 1);
    const status = text('', 18, { style: 'ink', maxWidth: PEDESTAL[0] - 12 });
    const node = group(
      DAY,
      rowGround(DAY, 'open'),
      dayName(day).at(0, 137),
      awards.at(0, 114),
      floor.at(0, PEDESTAL_Y),
      status.at(0, PEDESTAL_Y),
    );
    return { node, floor, awards, status };
  });
  // It is listed before the days, yet z 1 lifts it over them. A day that should stand out from the
  // shade needs a z above 1.
  const maskNode = pill(PAGE, { fill: 'rgba(6,28,70,.5)', lineWidth: 0, radius: 20 }).place({ z: 1 });
  return {
    node: group(PAGE, maskNode, ...days.map(({ node }, i) => node.at((i - 1) * (DAY[0] + 12), 0))),
    maskNode,
    iconPrefab: award,
    layoutNodeArr: days.map((one) => one.awards),
    desNodeArr: days.map(({ status }) => status),
    floorSpList: days.map(({ floor }) => floor),
    nodeZindexList: days.map(({ node }) => node),
    floorSpriteList,
  };
});

const freePage = prefab(DailyFreePage, (it) => {
  const basicLabel = amount('', 34, { maxWidth: 150 });
  const extraLabel = amount('', 34, { maxWidth: 150 });
  // The picture and the label must arrive already placed, since only the heading gets its position
  // in here.
  const reward = (words: string, picture: Item, label: Item) =>
    group(
      [180, 132],
      pill([180, 132], { radius: 20 }),
      text(words, 19, { style: 'white', maxWidth: 166 }).at(0, 44),
      picture,
      label,
    );
  const promise = row(6, [
    text('everyday', 26, { style: 'white' }),
    text('threetimes', 34, { style: 'gold' }),
    text('freereceive', 26, { style: 'white' }),
  ]);
  // The order is the stacking: the rays come before the chest so that they turn behind it. The
  // rewards are 180 wide and stand 196 from the middle, which leaves 18 between them and the
  // chest.
  return {
    node: group(
      PAGE,
      promise.at(0, 140),
      text('getExtraAward', 21, { style: 'ice' }).at(0, 104),
      moving(rays(170).at(0, -34), spin(26)),
      moving(chest(176, 'wood', 'full').at(0, -40), floating(8, 2.6)),
      reward('dailyGift_basic', icon('coin', 46).at(-58, -10), basicLabel.at(20, -10)).at(-ASIDE, -24),
      reward('dailyGift_extra', icon('crown', 46).at(-58, -10), extraLabel.at(20, -10)).at(ASIDE, -24),
      probability().node.at(-ASIDE, -128),
      button('blue', 'dailyGift_vip', () => it.vipBtnListener(), [180, 50, 22]).node.at(ASIDE, -128),
    ),
    basicLabel,
    extraLabel,
  };
});

export default prefab(DailyGiftLayer, (it) => {
  const leftTabNode = column(8);
  const [free, pay] = [freePage(), payPage()];
  const getNode = button('green', '', () => it.btnListener(), [250, 66, 30]);
  const getNodeLabel = text('', 24, { style: 'gold' });
  const left = row(6, [text('dailyGift_left', 18, { style: 'white', maxWidth: 110 }), getNodeLabel]);
  // The count of what is left hangs on the button itself, so it appears and disappears together
  // with it.
  getNode.node.put(left.at(204, 0));
  const leftTimeLabel = text('', 22, { style: 'gold' });
  const notEnoughNode = row(6, [leftTimeLabel, text('dailyGift_countDown', 18, { style: 'white', maxWidth: 164 })]);
  const noNode = row(10, [tick(34), text('dailyGift_bought', 28, { style: 'white' })]);
  const limitNode = row(10, [tick(34), text('dailyGift_limit', 28, { style: 'white' })]);
  const rules = text('dailyGift_rules', 18, { wrap: 430 });
  // The height follows the wrapped text, so a longer translation makes a taller bubble. The
  // margins are 17 above and below and 20 at the sides.
  const bubble = [470, rules.height + 34] as const;
  const desNode = group(
    bubble,
    pill(bubble, { fill: 'rgba(6,33,74,.96)', line: '#ffd764', radius: 18 }),
    rules,
  ).blocks();
  // The button, the bought note and the limit note share one place and all start hidden, so no
  // more than one of them may be active at a time. The countdown stands higher and can be shown
  // along with any of them. The explanation has z 2 to lie over the page.
  const node = panel(
    'dailyGift_title',
    LARGE,
    [
      leftTabNode.at(-318, -16),
      free.node.at(PAGE_X, PAGE_Y, { active: false }),
      pay.node.at(PAGE_X, PAGE_Y, { active: false }),
      getNode.node.at(PAGE_X, ACTION_Y, { active: false }),
      notEnoughNode.at(PAGE_X, ACTION_Y + 52, { active: false }),
      noNode.at(PAGE_X, ACTION_Y, { active: false }),
      limitNode.at(PAGE_X, ACTION_Y, { active: false }),
      button('blue', '?', () => it.desListener(), [44, 44, 26]).node.at(PAGE_X - 280, ACTION_Y),
      desNode.at(PAGE_X - 70, ACTION_Y + 84, { active: false, z: 2 }),
    ],
    () => it.closeBtnListener(),
  );
  return {
    node,
    leftTabNode,
    leftBtnPrefab: leftButton,
    freePage: free,
    payPage: pay,
    getNode,
    getNodeLabel,
    noNode,
    limitNode,
    desNode,
    notEnoughNode,
    leftTimeLabel,
  };
});
