// The panel with the player's progress in a contest.

import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { rankArrows, rankSigns } from '#features/arena/contestArt';
import { AtEdge } from '#scenes/table/AtEdge';
import { ArenaShowProgress } from '#scenes/table/contest/ArenaShowProgress';
import { SOLID, Standing } from '#scenes/table/effects/places';
import {
  amount,
  aura,
  besideDigits,
  clip,
  glow,
  glowing,
  group,
  ProgressBar,
  pill,
  popIn,
  pulse,
  row,
  type Size,
  styled,
  text,
  wordsOf,
} from '#ui';

/** As wide as the player's purse, above which it stands. */
const SIZE: Size = [152, 178];
/** Width of its lines. */
const WIDE = 134;
/** y of each line, from the middle: the rank is what matters, and what the points are for. */
const LINES = { rank: 60, missing: 26, points: -3, goal: -30, shots: -57, shotsLeft: -73 };
/** Letters of rank, points, and of what is missing to a better rank. */
const DIGITS = { rank: 50, points: 28, missing: 21 };
/** The word stands above the arrow, and both beside the number. */
const BESIDE_RANK = { word: 12, arrow: { x: 20, y: -11, size: 19 } };
/** The bar to the goal, which ends before its prize, and that of the shots. */
const BARS = { goal: [74, 21], shots: [WIDE, 7] } as const;
const QUIET = '#b4d8f8';
/** Size of the sign above it that says when the contest closes. */
const CLOSING: Size = [SIZE[0], 28];
/** Size of its reward, or of the sign of a rank. */
const REWARD = 26;

/** So small, Chinese words take the plain letters, which are bolder than the playful ones: beside the numbers, those are thin. */
const WORD = 19;
const BOLD = { ...styled('ice', WORD), bold: 0.6 };
const word = (key: string, y: number) => text(key, WORD, { style: BOLD, align: 0, maxWidth: 76 }).at(-WIDE / 2, y);
const number = (size: number, y: number) => text('', size, { style: 'white', align: 1, maxWidth: 74 }).at(WIDE / 2, y);
/** As that of the player's purse, but no fish shines through what is written here. */
const ground = (size: Size, line = '#ffd764') => pill(size, { fill: '#1d4f9e', line, lineWidth: 2.5, radius: 14 });

/** Size of the prize of a goal, and how far below the words about it it stands. */
const PRIZE = { size: 84, y: -74 };
/** Between the prize and its count. */
const GAP = 6;
/** No number comes nearer to both than this. */
const AROUND = 16;

/** Around one of the last seconds: a sum beside it would read as one number with it. */
const ALONE: Size = [400, 190];
const digit = (seconds: number) =>
  new Node().add(group(ALONE).place({ name: SOLID }), amount(seconds, 150)).addComponent(new Standing()).node;

function reached(points: number, picture: Picture, count: string) {
  const size: Size = [PRIZE.size, PRIZE.size];
  const prize = group(size, glow(PRIZE.size), new Sprite(picture, size));
  const counted = amount(count, 54);
  const words = text(wordsOf('contest_reached', [points]), 58, { style: 'banner' });
  const room = group([words.width + 2 * AROUND, words.height - PRIZE.y + PRIZE.size / 2]).place({ name: SOLID });
  const node = new Node()
    .place({ name: 'goalReached' })
    .add(
      room.at(0, (words.height + PRIZE.y - PRIZE.size / 2) / 2),
      words,
      prize.at(-(counted.width + GAP) / 2, PRIZE.y),
    )
    .add(counted.at((PRIZE.size + GAP) / 2, PRIZE.y));
  node.addComponent(new Standing());
  return { node, prize };
}

export default prefab(ArenaShowProgress, () => {
  const goldLabel = text('0', DIGITS.points, { style: 'gold', align: 1, maxWidth: WIDE - 68 }).at(
    WIDE / 2,
    LINES.points,
  );
  const rankLabel = number(DIGITS.rank, LINES.rank);
  const { arrow } = BESIDE_RANK;
  const rankArrow = new Sprite(undefined, [arrow.size, arrow.size]).place({ opacity: 0 });
  const missing = text('', DIGITS.missing, { style: besideDigits('gold', DIGITS.missing) });
  const betterIcon = new Sprite(undefined, [22, 22]);
  const betterCount = text('', DIGITS.missing, { style: 'gold', maxWidth: 36 });
  const betterPrize = row(1, [betterIcon, betterCount]);
  const bulletLabel = number(WORD, LINES.shots);
  const shotsLeft = text('contest_shotsLeft', WORD, { style: 'caption', align: 0, maxWidth: 88, colour: QUIET });

  const pointsLight = glow(46, '255,214,90', 0.5).at(WIDE / 2 - 24, LINES.points);
  const awardGlow = pointsLight.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));

  const targetBar = new ProgressBar(BARS.goal, 'green', undefined, 1.5).at((BARS.goal[0] - WIDE) / 2, LINES.goal);
  const progress = text('', WORD, { style: 'white', maxWidth: BARS.goal[0] - 6 }).at(targetBar.x, LINES.goal);
  const effectNode = glow(30, '255,226,122', 0.9);
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const awardLabel = text('', 20, { style: 'gold', align: 1, maxWidth: 38 }).at(WIDE / 2, LINES.goal);
  const awardNode = new Sprite(undefined, [REWARD, REWARD]);
  const rankNode = new Sprite(undefined, [REWARD, REWARD]);
  const rewards = [effectNode, awardNode, rankNode];
  const besideCount = () => {
    for (const one of rewards) one.at(WIDE / 2 - awardLabel.width - REWARD / 2, LINES.goal);
  };
  awardLabel.on('sizechange', besideCount);
  besideCount();
  const target = group(SIZE, targetBar, progress, ...rewards, awardLabel);

  const timeLabel = number(WORD, 0);
  const closing = group(CLOSING, ground(CLOSING, '#6fb4f0'), word('contest_time', 0), timeLabel);
  const bulletProgress = new ProgressBar(BARS.shots, 'blue', undefined, 1).at(0, LINES.shotsLeft);
  const bright = pill(SIZE, { fill: '#2b9dff', line: '#ffe27a', lineWidth: 6, radius: 14 }); // gold would fade to grey on the blue
  const flash = new Node().add(aura(...SIZE, 40), bright).place({ opacity: 0 });
  const content = group(
    SIZE,
    ground(SIZE),
    flash,
    closing.at(0, (SIZE[1] + CLOSING[1]) / 2 + 3),
    pointsLight,
    word('contest_points', LINES.points),
    goldLabel,
    target,
    word('contest_rank', LINES.rank + BESIDE_RANK.word),
    rankArrow.at(arrow.x - WIDE / 2, LINES.rank + arrow.y),
    rankLabel,
    row(4, [missing, betterPrize]).at(0, LINES.missing),
    shotsLeft.at(-WIDE / 2, LINES.shots),
    bulletLabel,
    bulletProgress,
  );
  content.addComponent(new AtEdge());
  content.addComponent(new Standing()); // no sum of a catch stands below it
  return {
    node: group(SIZE, content),
    goldLabel,
    bulletLabel,
    bulletProgress,
    rankLabel,
    rankArrow,
    rankArrows: rankArrows(),
    flash,
    whole: content,
    missing,
    betterPrize,
    betterIcon,
    betterCount,
    timeLabel,
    closing,
    target,
    progress,
    targetBar,
    awardNode,
    awardLabel,
    rankNode,
    rankSpriteFrameList: rankSigns(),
    awardGlow,
    light,
    digit,
    reached,
  };
});
