/*
 * Builds the window of the value packs: a row of tabs over two pages, one for the growth pack and
 * one for the investments. Small prefabs for a prize, a column and a day are made first, and the
 * pages use them, either directly or by handing them to a list or a component that creates as many
 * as the data needs. Labels whose words depend on data start empty, and marks that exclude each
 * other lie on the same spot until a component chooses. Both pages start hidden, and a click on a
 * tab calls `show` with its pack.
 */
import { Status } from '#core/base/status';
import { RedPointID as Red } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  amount,
  aura,
  button,
  clip,
  face,
  glowing,
  group,
  icon,
  LARGE,
  later,
  moving,
  panel,
  pill,
  popOut,
  row,
  type Size,
  tab,
  tabGroup,
  text,
  tick,
  wobble,
} from '#ui';
import { wideList } from '#ui/lists/ListViewCtrlHorizontal';
import { rowFace } from '#ui/surfaces';
import { ValuePack } from '../../openValuePacks';
import { GrowthPack } from '../../value/GrowthPack';
import { GrowthPackItem } from '../../value/GrowthPackItem';
import { InvestmentItem } from '../../value/InvestmentItem';
import { InvestmentPage } from '../../value/InvestmentPage';
import { RewardCell } from '../../value/RewardCell';
import { ValuePacksLayer } from '../../value/ValuePacksLayer';

/**
 * The components look up a ground by the status of the prize, so each status needs an entry here.
 * The height is fixed when the pictures are made, so cells of different heights need sets of their
 * own.
 */
const groundsOf = (height: number) => ({
  [Status.claimed]: rowFace('done', height),
  [Status.ahead]: rowFace('open', height),
  [Status.ready]: rowFace('ready', height),
});

// ── the growth pack ──

/** The size of a prize: five columns fill the list exactly. */
const CELL = [100, 112] as const;
/**
 * The free prize spans 100 to -12 and the paid one -20 to -132, which leaves 8 between them; the
 * name plate lies above, from 139 to 109.
 */
const COLUMN = [104, 288] as const;
/** How far above the middle of a column its parts stand. */
const ABOVE_MIDDLE = { freePrize: 44, paidPrize: -76, name: 124 } as const;

const rewardOf = ([width, height]: Size) =>
  prefab(RewardCell, () => {
    const grounds = groundsOf(height);
    const ground = face(grounds[Status.ahead], [width, height]);
    // It cannot be called `icon` here, as that is the function that draws the padlock below; it
    // goes out under that name all the same.
    const itemIcon = new Sprite(undefined, [62, 62]).at(0, 12);
    const countLabel = amount('', 22, { maxWidth: width - 12 }).at(0, -36);
    const tickMark = tick(34).at(width / 2 - 18, height / 2 - 18);
    // It is the first child, so it glows from behind the ground and only its rim is seen.
    const claimableMark = moving(aura(width, height, 12), glowing(1.2));
    // As the last child it covers the whole prize. `GrowthPackItem.playUnLockAnim` fades it out,
    // padlock included, since both are in one group.
    const dimMask = group(
      [width, height],
      pill([width, height], { fill: 'rgba(6,24,60,.86)', line: '#ffd764', radius: 20 }),
      icon('padlock', 46),
    );
    return {
      node: group([width, height], claimableMark, ground, itemIcon, countLabel, tickMark, dimMask),
      ground,
      grounds,
      icon: itemIcon,
      countLabel,
      tickMark,
      claimableMark,
      dimMask,
    };
  });
const reward = rewardOf(CELL);

const growthColumn = prefab(GrowthPackItem, () => {
  const [free, paid] = [reward(), reward()];
  const titleLabel = text('', 19, { style: 'white', maxWidth: 92 });
  // Red in spite of its name. It has the size and place of the blue plate and lies over it, so
  // switching it on for a great cannon is enough to change the colour.
  const blueBg = pill([CELL[0], 30], { fill: '#e0402c', line: '#ffd764' });
  const node = group(
    COLUMN,
    pill([CELL[0], 30], { fill: '#0f4a8c', line: '#9fe0ff' }).at(0, ABOVE_MIDDLE.name),
    blueBg.at(0, ABOVE_MIDDLE.name),
    titleLabel.at(0, ABOVE_MIDDLE.name),
    free.node.at(0, ABOVE_MIDDLE.freePrize),
    paid.node.at(0, ABOVE_MIDDLE.paidPrize),
  );
  return { node, titleLabel, blueBg, free, paid };
});

/** The explanation beside the tabs. */
const rules = (words: string) => text(words, 18, { wrap: 286 }).at(268, 188);

/** The name of a row of prizes. */
const side = (words: string) =>
  group([108, CELL[1]], pill([108, CELL[1]], { radius: 20 }), text(words, 18, { style: 'white', maxWidth: 88 }));

const growthPage = prefab(GrowthPack, (it) => {
  // Five columns of 104 with gaps of 7 take 548 of the 560, and the remaining 12 are for the
  // light. A change to the column width or the spacing has to keep this sum.
  const scrollView = wideList(growthColumn, {
    size: [560, 305], // the last column's light needs some room, too
    itemWidget: COLUMN[0],
    spacing: 7,
    spawnCount: 9,
    rightNowLoad: true,
  });
  // The same prefab as in the list, so the prizes beside it look alike; `GrowthPack.showPrices`
  // fills them without a status.
  const [icon1, icon2] = [reward(), reward()];
  const titleLabel = text('', 19, { style: 'gold', maxWidth: 134 });
  const remainingPrice = button('yellow', '', () => it.rightBtnClick(), [126, 46, 25]);
  // one more column of the list, so that its prizes are not taken for what the price below them buys
  const rightNode = group(
    [150, 305],
    pill([150, 394], { fill: 'rgba(104,48,190,.85)', line: '#e0b8ff', radius: 20 }).at(0, -45),
    titleLabel.at(0, ABOVE_MIDDLE.name),
    icon1.node.at(0, ABOVE_MIDDLE.freePrize),
    icon2.node.at(0, ABOVE_MIDDLE.paidPrize),
    remainingPrice.node.at(0, -200),
  );
  // The clip finds its targets by name: the empty path is this node and `bolt` is the padlock, so
  // a new name has to be changed in both places. The node wobbles for 0.7 seconds, then the
  // padlock pops out for 0.3, which together give the clip its length of 1.
  const lock = new Node().add(icon('padlock', 44).place({ name: 'bolt' }));
  const addedValueLock = lock.addComponent(
    new Animation({ open: clip({ '': wobble(18, 0.7), bolt: later(0.7, popOut(0.3)) }, { length: 1 }) }),
  );
  // Shares its place with the bought note below; `GrowthPack.showBought` always shows one and
  // hides the other.
  const buyBtn = button('green', '', () => it.buyOperation(), [220, 62, 28]);
  const boughtBtn = row(10, [tick(34), text('common_bought', 28, { style: 'white' })]);
  const oneKeyGetAllBtn = button('yellow', 'common_claimAll', () => it.oneKeyGetAll(), [196, 62, 28]);
  // There is nothing to claim before the first data arrive; `GrowthPack.show` then decides each
  // time.
  oneKeyGetAllBtn.interactable = false;
  // The list stands at this height, and what lies beside it adds the same value, so the row names
  // stay level with the prizes: 38 for the free ones and -82 for the paid ones.
  const middle = -6;
  return {
    node: new Node().add(
      side('valuePack_freeReward').at(-364, middle + ABOVE_MIDDLE.freePrize),
      side('valuePack_paidReward').at(-364, middle + ABOVE_MIDDLE.paidPrize),
      lock.at(-324, middle + ABOVE_MIDDLE.paidPrize + 44),
      scrollView.at(-27, middle),
      rightNode.at(332, middle),
      rules('growth_rules'),
      buyBtn.node.at(-130, -212),
      boughtBtn.at(-130, -212),
      oneKeyGetAllBtn.node.at(130, -212),
    ),
    scrollView,
    rightNode,
    titleLabel,
    icon1,
    icon2,
    remainingPrice,
    oneKeyGetAllBtn,
    buyBtn,
    boughtBtn,
    addedValueLock,
  };
});

// ── the investments ──

const DAY = [112, 164] as const;

const investmentDay = prefab(InvestmentItem, (it) => {
  const grounds = groundsOf(DAY[1]);
  const smallBg = face(grounds[Status.ahead], DAY);
  const dayLabel = text('', 19, { style: 'ink', maxWidth: 98 });
  const propSprite = new Sprite(undefined, [58, 58]);
  const propCount = amount('', 23, { maxWidth: 100 });
  // The callbacks are looked up at the click, not now, because the page assigns them only after
  // the cell has been made. Until then a click does nothing.
  const claimBtn = button('green', 'common_claim', () => it.onClaim?.(), [98, 40, 21]);
  const buyNode = button('yellow', '', () => it.onBuy?.(), [98, 40, 22]);
  const done = (words: string) => row(4, [tick(22), text(words, 15, { style: 'ink', maxWidth: 68 })]);
  const [claimedIcon, boughtIcon] = [done('common_claimed'), done('common_bought')];
  const lockNode = icon('padlock', 34);
  // All five marks share one place; `setItemData` switches on one of them at most.
  const marks = [claimBtn.node, buyNode.node, claimedIcon, boughtIcon, lockNode].map((mark) => mark.at(0, -55));
  return {
    node: group(DAY, smallBg, dayLabel.at(0, 61), propSprite.at(0, 24), propCount.at(0, -20), ...marks),
    grounds,
    smallBg,
    dayLabel,
    propSprite,
    propCount,
    claimBtn,
    buyNode,
    claimedIcon,
    boughtIcon,
    lockNode,
  };
});

const investmentPage = prefab(InvestmentPage, () => {
  // Both rows stay empty here. `InvestmentPage.fill` clears them and puts in new cells from
  // `itemPrefab` each time, the first row for the first plan and the second for the other.
  const [content1, content2] = [row(6), row(6)];
  const name = (words: string, picture: 'bag' | 'crown') =>
    row(8, [icon(picture, 30), text(words, 22, { style: 'gold' })]);
  return {
    node: new Node().add(
      rules('invest_rules'),
      name('invest_title1', 'bag').at(0, 142),
      content1.at(0, 42),
      name('invest_title2', 'crown').at(0, -59),
      content2.at(0, -159),
    ),
    content1,
    content2,
    itemPrefab: investmentDay,
  };
});

// ── the window ──

/** The size of a tab, and that of its letters, at which the longest name still fits. */
const TAB: [number, number] = [126, 22];

/**
 * The mark hangs on the tab, 7 from its right edge (63 - 56), and so moves with it. The pages
 * clear the marks with these same ids once nothing is left to claim.
 */
const marked = (words: string, red: Red, onClick: () => void) => {
  const toggle = tab(words, onClick, TAB);
  toggle.node.put(redMark([red]).at(56, 22));
  return toggle;
};

export default prefab(ValuePacksLayer, (it) => {
  const toggles = {
    [ValuePack.growth]: marked('valuePack_growth', Red.RP_SP_GROW_PACK, () => it.show(ValuePack.growth)),
    [ValuePack.investment]: marked('valuePack_invest', Red.RP_SP_INVEST_PLAN, () => it.show(ValuePack.investment)),
  };
  tabGroup(Object.values(toggles));
  // These keys are spread into the result, so they are also the field names that the window's
  // component gets.
  const pages = { growthPackNode: growthPage(), investmentNode: investmentPage() };
  const tabs = row(8, Object.values(toggles)).at(-413, 190);
  // With the anchor at the left edge, the row starts at -413 and grows to the right, whatever the
  // number and width of the tabs.
  tabs.setAnchor(0, 0.5);
  const node = panel(
    'valuePack_title',
    LARGE,
    [tabs, ...Object.values(pages).map((page) => page.node.place({ active: false }))],
    () => it.closeBtnClick(),
  );
  return { node, ...pages, toggles };
});
