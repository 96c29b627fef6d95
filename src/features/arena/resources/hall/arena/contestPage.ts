// What the page of a contest looks like.

import { redMark } from '../../../../../core/redMarks/RedPointNode';
import { prefab } from '../../../../../engine/prefab';
import { Sprite } from '../../../../../engine/sprite';
import { amount, button, glow, group, icon, LARGE, panel, pill, row, type Size, text } from '../../../../../ui';
import { pages } from '../../../../../ui/lists/PageView';
import { ContestPage } from '../../../ContestPage';
import { figure } from '../../../contestArt';
import { type ContestKind, marksOf } from '../../../contestKinds';
import createPage, { PAGE } from './arenaBigAwardMatchItem';

const CHAMPION: Size = [390, 84];
const SIDE = [138, 52, 21] as const;

export const contestPage = (contest: ContestKind) =>
  prefab(ContestPage, (it) => {
    const [rank, score, time] = [
      figure('arena_myRank', [118, 66]),
      figure('arena_myScore', [142, 66]),
      figure('arena_openTime', [146, 66]),
    ];
    const championName = text('', 20, { style: 'white', align: 0, maxWidth: 150 }).at(-106, 2);
    const championScore = amount('', 20, { align: 0, maxWidth: 150 }).at(-106, -24);
    const championIcon = new Sprite(undefined, [58, 58]).at(84, -2);
    const championPrize = amount('', 21, { align: 0, maxWidth: 74 }).at(116, -4);
    const champion = group(
      CHAMPION,
      pill(CHAMPION, { fill: 'rgba(104,48,190,.8)', line: '#ffd764', lineWidth: 2.5, radius: 20 }),
      glow(50).at(-146, 0),
      icon('trophy', 70).at(-146, 2),
      text('arena_weekChampion', 18, { colour: '#ffe27a', align: 0, maxWidth: 176 }).at(-106, 26),
      championName,
      championScore,
      championIcon,
      championPrize,
    );
    const headline = text('', 18, { style: 'white', maxWidth: 830 });
    const pageView = pages(createPage, { size: PAGE, dotsY: -PAGE[1] / 2 - 4 });
    const challengeBtn = button('green', 'arena_challenge', () => it.sendJoinMatch(), [206, 70, 31]);
    const priceIcon = new Sprite(undefined, [34, 34]);
    const priceLabel = text('', 22, { style: 'ice' });
    const getAward = button('yellow', 'arena_rewards', () => it.showGetAwardListener(), SIDE).node;
    const all = button('blue', 'arena_all', () => it.showAll(), [150, 44, 20]).node;
    all.put(redMark(marksOf(contest)).at(68, 16));
    if (contest.mark) getAward.put(redMark([contest.mark]).at(SIDE[0] / 2 - 8, SIDE[1] / 2 - 6));
    const node = panel(
      contest.title,
      LARGE,
      [
        champion.at(-212, 170),
        row(
          10,
          [rank, score, time].map((one) => one.node),
        ).at(208, 170),
        all.at(-344, 246, { name: 'allBtn' }),
        headline.at(0, 112),
        pageView.at(0, -20),
        getAward.at(-338, -216, { name: 'getAwardBtn' }),
        button('blue', 'arena_tasks', () => it.showTask(), SIDE).node.at(-186, -216, { name: 'taskBtn' }),
        challengeBtn.node.at(0, -216, { name: 'challengeBtn' }),
        button('blue', 'arena_rules', () => it.showRule(), SIDE).node.at(186, -216, { name: 'ruleBtn' }),
        button('blue', 'arena_champions', () => it.everyDailyRank(), SIDE).node.at(338, -216, { name: 'championBtn' }),
        row(4, [priceIcon, priceLabel]).at(0, -168),
      ],
      () => it.closeBtnListener(),
    );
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
