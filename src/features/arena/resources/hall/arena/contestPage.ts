// Builds the page of a contest.

import type { RedPointID } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  amount,
  button,
  column,
  evenLetters,
  floating,
  glow,
  group,
  icon,
  LARGE,
  moving,
  panel,
  pill,
  row,
  type Size,
  text,
} from '#ui';
import { pages } from '#ui/lists/PageView';
import { ContestPage } from '../../../ContestPage';
import { figure } from '../../../contestArt';
import { type ContestKind, marksOf } from '../../../contestKinds';
import createPage, { PAGE } from './arenaBigAwardMatchItem';

/** The middle of the column with buttons that lead to other windows. */
const WAYS = -352;
/** The middle of the column with what there is to know of the contest. */
const ABOUT = 82;
/**
 * The head is 664 wide, and the headline below it wraps at 80 less, so 584, to stay inside the
 * head's edges.
 */
const HEAD: Size = [664, 96];
/**
 * Width and height come first, and the red marks are placed from these two, so they follow when
 * the buttons change size.
 */
const WAY = [128, 56, 23] as const;

/** Between the figures of the head. */
const rule = () =>
  pill([2, 60], { fill: 'rgba(224,184,255,.5)', line: 'rgba(224,184,255,.5)', lineWidth: 0, radius: 1 });

/**
 * Everything is built once for the given contest. The handlers only call `it` when a button is
 * pressed, so the parts may be created before the component has received them.
 */
export const contestPage = (contest: ContestKind) =>
  prefab(ContestPage, (it) => {
    // These three keep their order in the row at the right of the head, with a rule before each
    // one.
    const [rank, score, time] = [
      figure('arena_myRank', [84, 72], false),
      figure('arena_myScore', [138, 72], false),
      figure('arena_openTime', [132, 72], false),
    ];
    // The champion's name, score, icon and prize start blank and are handed out below, because the
    // contest alone does not tell who has won.
    const championName = text('', 20, { style: 'white', align: 0, maxWidth: 130 }).at(-242, 3);
    const championScore = amount('', 20, { align: 1, maxWidth: 50 }).at(-66, 3);
    const championIcon = new Sprite(undefined, [36, 36]).at(-225, -26);
    const championPrize = amount('', 22, { align: 0, maxWidth: 110 }).at(-202, -27);
    const head = group(
      HEAD,
      pill(HEAD, { fill: 'rgba(104,48,190,.85)', line: '#e0b8ff', radius: 20 }),
      glow(52).at(-286, 0),
      icon('trophy', 74).at(-286, 1),
      text('arena_weekChampion', 18, { colour: '#ffe27a', align: 0, maxWidth: 168 }).at(-242, 30),
      championName,
      championScore,
      championIcon,
      championPrize,
      row(4, [rule(), rank.node, rule(), score.node, rule(), time.node]).at(134, 0),
    );
    const headline = text('', 18, { style: 'white', wrap: HEAD[0] - 80 });
    const pageView = pages(createPage, { size: PAGE, arrows: 331 });
    const challengeBtn = button('green', 'arena_challenge', () => it.sendJoinMatch(), [236, 68, 31]);
    const priceIcon = new Sprite(undefined, [34, 34]);
    const priceLabel = text('', 22, { style: 'ice' });
    // Makes one button of the side column. A button with marks turns yellow and carries a red
    // mark, one without stays blue. The name is set on the node, not on the label.
    const way = (words: string, name: string, go: () => void, marks: readonly RedPointID[] = []) => {
      const one = button(marks.length ? 'yellow' : 'blue', words, go, WAY);
      // Measured from the button's middle: 128 / 2 - 8 = 56 to the right and 56 / 2 - 6 = 22 up,
      // so the mark sits on the upper right corner.
      if (marks.length) one.node.put(redMark(marks).at(WAY[0] / 2 - 8, WAY[1] / 2 - 6));
      one.node.place({ name });
      return one;
    };
    // A contest without a mark passes an empty list, and its rewards button is then blue like the
    // others.
    const ways = [
      way('arena_rewards', 'getAwardBtn', () => it.showGetAwardListener(), contest.mark ? [contest.mark] : []),
      way('arena_tasks', 'taskBtn', () => it.showTask()),
      way('arena_rules', 'ruleBtn', () => it.showRule()),
      way('arena_champions', 'championBtn', () => it.everyDailyRank()),
    ];
    // Kept out of `ways` because it stands alone below the contest's figure. It gets its mark
    // separately, from `marksOf`, and therefore stays blue although it has one.
    const all = way('arena_all', 'allBtn', () => it.showAll());
    // All five labels go in together, so the button that stands apart is matched with the four in
    // the column.
    evenLetters([...ways, all].map(({ label }) => label));
    all.node.put(redMark(marksOf(contest)).at(WAY[0] / 2 - 8, WAY[1] / 2 - 6));
    const node = panel(
      contest.title,
      LARGE,
      [
        column(12, ways).at(WAYS, 82),
        moving(icon(contest.figure, 124), floating(5, 3)).at(WAYS, -130),
        all.node.at(WAYS, -220),
        head.at(ABOUT, 168),
        headline.at(ABOUT, 90),
        pageView.at(ABOUT, -48),
        challengeBtn.node.at(ABOUT, -214, { name: 'challengeBtn' }),
        row(4, [priceIcon, priceLabel]).at(ABOUT + 190, -214),
      ],
      () => it.closeBtnListener(),
    );
    // Of the three figures only the labels are handed out, since their nodes already have their
    // place in the head.
    return {
      node,
      contest,
      rankLabel: rank.label,
      scoreLabel: score.label,
      timeLabel: time.label,
      headline,
      championName,
      championScore,
      championPrize,
      championIcon,
      pageView,
      challengeBtn,
      priceLabel,
      priceIcon,
    };
  });
